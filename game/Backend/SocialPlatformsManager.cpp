/*
 * Holds who the player is at the backend and answers whether the backend can be reached. It also
 * deletes the account, shows the warning about the connection and spaces out the calls for user
 * data. Events of the park's loading drive its two public flags. The listener lists and the times
 * of the last calls stand outside the object, so the static methods work without an instance.
 * Initialize must come before the first event, since HandleEvent uses the save manager.
 */
#include "game/Backend/SocialPlatformsManager.h"

#include "engine/core/Clock.h"
#include "engine/core/PerRun.h"
#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Loading/WifiWarningView.h"
#include "game/Player/SessionReports.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Social/SignIn/SignInNetworks.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {
namespace {

// In seconds, and counted apart for reads and writes: at most 30 reads and 16 writes a minute.
constexpr double DELAY_BETWEEN_GET_USER_DATA_CALLS = 2, DELAY_BETWEEN_UPDATE_USER_DATA_CALLS = 3.75;
constexpr float WIFI_WARNING_SECONDS = 2;

engine::PerRun<engine::CallbackList<bool>> onPlayFabAuthenticated, givePhotoBoothCard;
engine::PerRun<double> lastTimeGetUserDataCalled, lastTimeUpdateUserDataCalled;

// The wait may be over for several at once, so the clock is asked again.
engine::Task<> WaitForTurn(engine::PerRun<double>* lastTime, double delay) {
    // With a delay of 2, a last call at 10 and the clock at 11.5, 0.5 seconds are left. If another
    // waiter takes its turn at 12 meanwhile, the next round finds 2 left and sleeps again. Nothing
    // is awaited between the last look at the clock and the new time being noted, so two waiters
    // can't take the same turn.
    for (double left; (left = delay - (engine::Clock::UnscaledTime() - **lastTime)) >= 0;)
        co_await engine::RealSeconds(static_cast<float>(left));
    **lastTime = engine::Clock::UnscaledTime();
}

}  // namespace

// Both records exist from the start, so the getters of names can use theirs before any login.
SocialPlatformsManager::SocialPlatformsManager()
    : playerBasicInfo(engine::Make<PlayerBasicInfo>()), onlinePlayerBasicInfo(engine::Make<PlayerBasicInfo>()) {}
SocialPlatformsManager::~SocialPlatformsManager() = default;

// The save manager is stored before the object registers, so that no event finds it missing.
void SocialPlatformsManager::Initialize(engine::Ref<SaveManager> saves) {
    saveManager = saves;
    EventSystem::Register<GameStateEvent>(this);
}

void SocialPlatformsManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ParkLoading) {
        saveManager->PreventSaves(false);
        IsInLoadingScreen = true;
    } else if (gameEvent == GameStateEvent::ParkBeingEntered) {
        IsInLoadingScreen = false;
        saveManager->PreventSaves(true);
        SessionReports::SendParkEnteredAnalytics();
        // It is not set back here, so it stays true when the game loads again with the same
        // object.
        hasLoadedAtLeastOnce = true;
    } else if (gameEvent == GameStateEvent::ParkHubEntered) {
        IsInLoadingScreen = false;  // a move to the bigger park that was broken off is uploaded from there
    }
}

engine::CallbackList<bool>& SocialPlatformsManager::OnPlayFabAuthenticated() { return *onPlayFabAuthenticated; }
engine::CallbackList<bool>& SocialPlatformsManager::GivePhotoBoothCard() { return *givePhotoBoothCard; }

// ---- The connection

bool SocialPlatformsManager::IsPlayfabConnected() {
    try {
        // A client that throws counts as not connected, which spares the callers a catch of their
        // own.
        return services::PlayFabClientAPI::Instance().IsClientLoggedIn();
    } catch (const std::exception& e) {
        DebugTools::LogError("Playfab exception: {0}", e.what());
        return false;
    }
}
std::string SocialPlatformsManager::GetPlayerPlayfabId() {
    const PlayerBasicInfo* const player = PlayerBasicInfo::Instance();
    // An id that is already known is held back too while the client is not logged in.
    return player && IsPlayfabConnected() ? player->PlayfabId() : PlayerBasicInfo::UNKNOWN_PLAYER_ID;
}
std::string SocialPlatformsManager::GetPlayerTitleEntityID() {
    const PlayerBasicInfo* const player = PlayerBasicInfo::Instance();
    return player && IsPlayfabConnected() ? player->playerTitleEntityID : PlayerBasicInfo::UNKNOWN_PLAYER_ID;
}
// The names come from this object's own record and need no connection, unlike the ids above.
std::string SocialPlatformsManager::GetPlayerName() const { return playerBasicInfo->PlayerName(); }
std::string SocialPlatformsManager::GetFullPlayerName() const { return playerBasicInfo->FullPlayerName(); }

engine::Task<> SocialPlatformsManager::ShowWifiWarning() {
    const engine::Ref<ModalPanelsManager> popups = ModalPanelsManager::Instance();
    popups->RequestImmediateDisplay({View::WifiWarningView, {}, {}, false});
    co_await engine::Seconds(WIFI_WARNING_SECONDS);
    popups->CloseDisplay(View::WifiWarningView);
}

// Works in three steps: run the cloud script, report how the call went, then read the script's own
// verdict. The call can succeed while the script refuses, so true needs both.
engine::Task<bool> SocialPlatformsManager::DeletePlayerAccount() {
    using Result = services::ExecuteCloudScriptResult;
    Coroutine<Result, services::PlayFabError> deletion([](auto onSuccess, auto onFailure) {
        services::PlayFabClientAPI::Instance().ExecuteCloudScript({"DeletePlayerMasterAccount", "", 0}, onSuccess, onFailure);
    });
    co_await deletion;
    // A call that threw has its reason in ExceptionResult, so this is asked before the failure is
    // read.
    const std::string error = deletion.HasThrown()       ? deletion.ExceptionResult()
                              : !deletion.HasSucceeded() ? deletion.FailureResult().GenerateErrorReport()
                                                         : std::string();
    AnalyticsWrapper::SendOnlineResponse(OnlineCall::RemoteProcedureCall, deletion.HasSucceeded(),
                                         deletion.HasSucceeded() ? "Remote execution of DeletePlayerMasterAccount succeeded."
                                                                 : "Remote execution of DeletePlayerMasterAccount failed: " + error);
    if (!deletion.HasSucceeded()) co_return false;
    const Result& result = deletion.SuccessResult();
    const auto answer = engine::ParseJson(result.FunctionResult);
    // Points into `answer`, which must live as long as it is used. Text that is no JSON, or JSON
    // that is no object, gives null.
    const engine::Json* const hasSucceeded = answer && answer->is_object() ? answer->get_object().if_contains("hasSucceeded") : nullptr;
    // Only a JSON true counts. A missing entry, the text "true" or an error of the script all mean
    // that the account was not deleted.
    if (result.Error || !hasSucceeded || !hasSucceeded->is_bool() || !hasSucceeded->get_bool()) {
        DebugTools::LogError("Could not execute cloudscript, response =\n" +
                             (result.Error ? result.Error->Message : result.FunctionResult));
        co_return false;
    }
    // Comes after the verdict, so a failed deletion leaves the player signed in.
    SignInNetworks::Instance().SignOut();
    co_return true;
}

engine::Task<> SocialPlatformsManager::WaitToGetUserData() {
    return WaitForTurn(&lastTimeGetUserDataCalled, DELAY_BETWEEN_GET_USER_DATA_CALLS);
}
engine::Task<> SocialPlatformsManager::WaitToUpdateUserData() {
    return WaitForTurn(&lastTimeUpdateUserDataCalled, DELAY_BETWEEN_UPDATE_USER_DATA_CALLS);
}

}  // namespace Kelvane::Orvo
