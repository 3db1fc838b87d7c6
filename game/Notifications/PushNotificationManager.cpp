#include "game/Notifications/PushNotificationManager.h"

#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made =
    StartUp::Add(LoadingStepId::InitializeOnlineConnectionDependentSystems, 2, [](SystemManager&) { PushNotificationManager::Create(); });

}  // namespace Kelvane::Orvo
