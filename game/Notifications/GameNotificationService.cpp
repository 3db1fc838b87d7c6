#include "game/Notifications/GameNotificationService.h"

#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 9, [](SystemManager& system) {
    system.gameNotificationService = engine::Make<GameNotificationService>();
});

}  // namespace Kelvane::Orvo
