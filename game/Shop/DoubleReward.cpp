#include "game/Shop/DoubleReward.h"

#include "game/Core/StartUp.h"
#include "game/Core/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 17,
                                      [](SystemManager& system) { system.doubleReward = engine::Make<DoubleReward>(); });

}  // namespace Kelvane::Orvo
