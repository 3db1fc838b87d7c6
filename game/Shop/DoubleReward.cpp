#include "game/Shop/DoubleReward.h"

#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made =
    StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 17, [](SystemManager&) { DoubleReward::Create(); });

}  // namespace Kelvane::Orvo
