#include "game/Tutorial/TutorialStateTracker.h"

#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 15,
                                      [](SystemManager& system) { system.tutorialStateTracker = engine::Make<TutorialStateTracker>(); });

}  // namespace Kelvane::Orvo
