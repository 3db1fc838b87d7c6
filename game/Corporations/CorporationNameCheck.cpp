#include "game/Corporations/CorporationNameCheck.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void CheckCorporationName() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
