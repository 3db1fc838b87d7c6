#include "game/Notifications/PushNotificationManager.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made =
    StartUp::Add(LoadingStepId::InitializeOnlineConnectionDependentSystems, 2, [](SystemManager&) { PushNotificationManager::Create(); });

PushNotificationManager::PushNotificationManager() = default;
void PushNotificationManager::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void PushNotificationManager::SendLanguage() const { NOT_BUILT_YET(""); }
void PushNotificationManager::OnTokenReceived(const std::string&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
