#include "game/Tutorial/TutorialStateTracker.h"

#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made =
    StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 14, [](SystemManager&) { TutorialStateTracker::Create(); });

}  // namespace Kelvane::Orvo
