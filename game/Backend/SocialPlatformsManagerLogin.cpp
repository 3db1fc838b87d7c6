// The login to the backend, from the device's identity to the end of the start-up's step.
#include "engine/app/Engine.h"
#include "engine/core/Text.h"
#include "engine/files/Preferences.h"
#include "game/Analytics/AnalyticsSuperParameterProvider.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Backend/SocialPlatformsUtil.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Player/SessionReports.h"
#include "game/Social/SignIn/SignInNetworks.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {
namespace {

using services::LoginResult;
using services::PlayFabClientAPI;
using services::PlayFabError;

// The identity is stored under this key. With another key the stored one would not be found, and
// the device's id would be taken anew.
constexpr const char* PLAYER_LOCAL_ID_KEY = "PlayerLocalID";

// Listeners hear of the failed login before the game is told to close.
void CloseGameAfterLogin(const std::string& message, const std::string& tag) {
    SocialPlatformsManager::OnPlayFabAuthenticated()(false);
    if (SystemManager* const system = SystemManager::Instance()) system->CloseGame(message, tag);
}

}  // namespace

// The first call takes the device's id and stores it, and later calls read the stored one. Should
// the device report another id one day, the player still gets the same account.
std::string SocialPlatformsManager::GetDeviceID() {
    engine::Preferences& preferences = engine::Engine::Get().GetPreferences();
    std::string id = preferences.GetText(PLAYER_LOCAL_ID_KEY);
    if (id.empty()) {
        id = engine::Engine::Get().GetHost().GetDevice().uniqueId;
        preferences.SetText(PLAYER_LOCAL_ID_KEY, id);
    }
    return id;
}

// Goes from preparing the sign-in networks to sending the login, and ends there without waiting
// for the answer. Progress stands at 0.4 from then on and reaches 1 only after a success, once
// `next` has run.
engine::Task<> SocialPlatformsManager::InitializeSocialNetwork(engine::Callback<> next, engine::Callback<float> onProgress) {
    auto preparation = SignInNetworks::Instance().PrepareLogin();
    co_await preparation;
    onProgress(0.4f);
    LoginWithCustomID({this,
                       [=, this](const LoginResult& result) {
                           OnLoginToPlayfabSuccess(result, next);
                           onProgress(1);
                       }},
                      {this, &SocialPlatformsManager::OnLoginToPlayfabFailure});
}

// Always with the same kind of identity: another kind would find, or make, another account.
void SocialPlatformsManager::LoginWithCustomID(engine::Callback<const LoginResult&> onSuccess,
                                               engine::Callback<const PlayFabError&> onFailure) {
    // Covers making and sending the request. What is thrown here closes the game at once and does
    // not go through `onFailure`, while a refusal by the backend does.
    try {
        services::LoginWithCustomIDRequest request;
        request.TitleId = PlayFabClientAPI::Instance().Settings().TitleId;
        request.CustomId = GetDeviceID();
        // An identity that the backend doesn't know gets a new account, so the first start needs
        // no other call.
        request.CreateAccount = true;
        // Asks for the account's details along with the login. OnLoginToPlayfabSuccess takes the
        // display name from them.
        request.InfoRequestParameters.GetUserAccountInfo = true;
        // Each outcome is reported first and handed to the caller after that.
        const PlayFabClientAPI::Success<LoginResult> succeeded{
            this, [onSuccess](const LoginResult& result) {
                AnalyticsWrapper::SendOnlineResponse(OnlineCall::PlayfabLogin, true,
                                                     "LoginWithCustomID succeeded. Player PlayFabId = " + result.PlayFabId + ".");
                onSuccess(result);
            }};
        const PlayFabClientAPI::Failure failed{this, [onFailure](const PlayFabError& error) {
                                                   AnalyticsWrapper::SendOnlineResponse(
                                                       OnlineCall::PlayfabLogin, false,
                                                       "LoginWithCustomID failed\n\tdetails:\n\t" + error.GenerateErrorReport());
                                                   onFailure(error);
                                               }};
        PlayFabClientAPI::Instance().LoginWithCustomID(request, succeeded, failed);
    } catch (const std::exception& e) {
        AnalyticsWrapper::SendOnlineResponse(
            OnlineCall::FetchPlayerId, false,
            engine::Format("[SocialPlatformerManager] Failed to Fetch PlayerID, exception: {0}", e.what()));
        CloseGameAfterLogin("error_title_data_problem", "SocialPlatformsManager:LoginWithCustomID");
    }
}

// Fills the player's record from the answer, then starts the analytics, then lets the start-up go
// on. The later steps rely on the record, so it must be complete before them.
void SocialPlatformsManager::OnLoginToPlayfabSuccess(const LoginResult& result, const engine::Callback<>& next) {
    AnalyticsWrapper::SendOnlineResponse(OnlineCall::PlayfabLogin, true,
                                         "OnLoginToPlayfabSuccess: Player PlayFabId = " + engine::ToUpper(result.PlayFabId) + ".");
    // The details may be absent, and a new account has no display name yet. In both cases the name
    // in the record is left alone.
    if (result.AccountInfo && !result.AccountInfo->TitleInfo.DisplayName.empty())
        playerBasicInfo->SetPlayerName(result.AccountInfo->TitleInfo.DisplayName, false);
    // Must come before InitializeAnalytics, which reads the id from the record.
    playerBasicInfo->SetPlayfabId(result.PlayFabId);
    playerBasicInfo->playerTitleEntityID = result.Entity.Id;
    InitializeAnalytics();
    CompleteInitialization(next);
}

void SocialPlatformsManager::InitializeAnalytics() { AnalyticsSuperParameterProvider::StartAnalytics(playerBasicInfo->PlayfabId()); }

// `next` comes last, so the listeners have heard of the login and the loading event is out before
// the start-up moves on.
void SocialPlatformsManager::CompleteInitialization(const engine::Callback<>& next) {
    OnPlayFabAuthenticated()(true);
    SessionReports::SendGameVersionEvent();
    EventSystem::Dispatch<LoadingEvents::GameDataChecking>();
    next();
}

// `next` is not called on this way, so the start-up ends here.
void SocialPlatformsManager::OnLoginToPlayfabFailure(const PlayFabError& error) {
    DebugTools::LogError("Playfab: Error logging in player with Device ID,\nerror: " + SocialPlatformsUtil::GetPlayfabErrorMessage(error));
    CloseGameAfterLogin("error_title_data_problem", "SocialPlatformsManager:LoginWithDeviceID");
}

// Only a failure does something: it closes the game.
void SocialPlatformsManager::DispatchPlayerSaveGameLoaded(bool success) {
    if (!success) SystemManager::Instance()->CloseGame("error_load_problem", "ParkManager:ContinueToAccountLoadAndParkScene");
}

}  // namespace Kelvane::Orvo
