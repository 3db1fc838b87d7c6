#include "game/Notifications/PushNotificationManager.h"

#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeOnlineConnectionDependentSystems, 2, [](SystemManager& system) {
    system.pushNotificationManager = engine::Make<PushNotificationManager>();
});

}  // namespace Kelvane::Orvo
