#include "game/Shop/DoubleReward.h"

#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 17,
                                      [](SystemManager& system) { system.doubleReward = engine::Make<DoubleReward>(); });

}  // namespace Kelvane::Orvo
