/*
 * Sends PlayFab the player's language and the device token for push messages. The constructor
 * subscribes to language changes and to tokenReceived, then sends the current language once; after
 * that SendLanguage and OnTokenReceived run when their events come. Either one returns at once
 * while PlayFab is not connected.
 */
#include "game/Notifications/PushNotificationManager.h"

#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationTypes.h"
#include "game/Notifications/GameNotificationService.h"
#include "services/Notifications/PushMessages.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

static const bool made =
    StartUp::Add(LoadingStepId::InitializeOnlineConnectionDependentSystems, 2, [](SystemManager&) { PushNotificationManager::Create(); });

PushNotificationManager::PushNotificationManager() {
    EventSystem::Register<LocalizationEvent>(this);
    services::PushMessages::Instance().tokenReceived.Add({this, &PushNotificationManager::OnTokenReceived});
    // LanguageChanged tells only of later changes, so the language of now is sent here.
    SendLanguage();
}

void PushNotificationManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == LocalizationEvent::LanguageChanged) SendLanguage();
}

void PushNotificationManager::SendLanguage() const {
    if (!SocialPlatformsManager::IsPlayfabConnected()) return;
    const std::string language = Localization::GetOfficialLanguageCode(Localization::Instance()->CurrentLanguage());
    services::PlayFabClientAPI::Instance().SetProfileLanguage(
        {{SocialPlatformsManager::GetPlayerTitleEntityID(), "title_player_account"}, language}, {}, {});
}

void PushNotificationManager::OnTokenReceived(const std::string& token) {
    // An empty token registers nothing, and one that comes without a connection is not kept for
    // later.
    if (token.empty() || !SocialPlatformsManager::IsPlayfabConnected()) return;
    services::PlayFabClientAPI::Instance().AndroidDevicePushNotificationRegistration(
        {token, "Push notifications registered successfully", false}, {}, {});
}

}  // namespace Kelvane::Orvo
