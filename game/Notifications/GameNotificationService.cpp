#include "game/Notifications/GameNotificationService.h"

#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made =
    StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 9, [](SystemManager&) { GameNotificationService::Create(); });

}  // namespace Kelvane::Orvo
