#pragma once
#include "services/PlayFab/Backend.h"

namespace services {

// Brings what the neighbours did up to the present, where there are any. They are pretend players, so that who plays alone meets a living
// world too.
void CatchUp(Backend& backend);

}  // namespace services
