#include "services/PlayFab/Neighbours.h"

namespace services {

void CatchUp(Backend&) {}

}  // namespace services
