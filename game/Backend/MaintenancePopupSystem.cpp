/*
 * Asks the backend for the player's segments and then for the maintenance entries, and works out
 * from both whether the game is closed for this player. At the start, StopStart shows the notice
 * and polls until the game is open, then reloads it. On entering a park or the hub, an event
 * starts a task that polls until the game is closed, waits for a quiet moment and shows the
 * notice. Both ways share the last answer and the time of the last fetch, which spaces the
 * requests.
 */
#include "game/Backend/MaintenancePopupSystem.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/core/Text.h"
#include "engine/core/TimeZone.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/GameServiceFacade.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Backend/TitleDataManager.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {
namespace {

constexpr std::string_view DATETIME_FORMAT = "dd/MM/yyyy HH:mm";
constexpr double METADATA_FETCH_INTERVAL = 5;  // in seconds
constexpr int FRAMES_WITHOUT_POPUP = 10;

void ReportFailure(const std::string& what, const services::PlayFabError& error) {
    const std::string message = "[MaintenancePopupSystem][FetchMaintenanceInfo] - " + what;
    AnalyticsEvent::PlayfabCallFailure(OnlineCall::PlayfabCall, &error, message);
    AnalyticsWrapper::SendGameError(GameErrorCode::PlayFabError, message);
}

// What is missing counts as empty, with an error line.
std::string TakeField(const DataEntries& entries, const char* key, const char* kind) {
    const auto entry = entries.find(key);
    if (entry != entries.end()) return entry->second;
    DebugTools::LogError("[Maintenance Popup System] - {0} field '{1}' not found in Playfab GetTitleDataResult", kind, key);
    return {};
}

// Without a whitelist entry nobody gets past. With one, a segment id of the player has to equal it
// exactly, including the case of its letters.
bool IsPlayerAllowedToBypassMaintenance(const std::vector<std::string>& segmentIds, const DataEntries& entries) {
    const auto whitelist = entries.find("maintenanceWhitelistSegmentIds");
    return whitelist != entries.end() && std::ranges::find(segmentIds, whitelist->second) != segmentIds.end();
}

// The entry is read as universal time and turned into the device's local time: 14:30 becomes 16:30
// on a device two hours ahead. A missing or empty entry gives no end time silently, an unreadable
// one is reported first.
std::optional<engine::DateTime> ReadEndTime(const DataEntries& entries) {
    const auto entry = entries.find("maintenanceTime");
    if (entry == entries.end() || entry->second.empty()) return {};
    const auto universal = engine::ParseDate(entry->second, DATETIME_FORMAT);
    if (universal) return engine::TimeZone::Local().ToLocal(*universal);
    AnalyticsWrapper::SendGameError(GameErrorCode::Debug, "The end of the maintenance is no date: " + entry->second);
    return {};
}

}  // namespace

MaintenancePopupSystem::MaintenancePopupSystem(engine::Ref<ModalPanelsManager> panels) : modalPanelManager(std::move(panels)) {
    EventSystem::Register<GameStateEvent>(this);
}

void MaintenancePopupSystem::FetchMaintenanceInfoAsync(engine::Callback<> next, engine::Callback<float> onProgress) {
    FetchMaintenanceInfo({this, [=] {
                              onProgress(1);
                              next();
                          }});
}

void MaintenancePopupSystem::FetchMaintenanceInfo(engine::Callback<> next) {
    // Taken when the request goes out and not when it is answered, so the calls to FetchIfDue in
    // the following frames don't send more. A fetch at 100 seconds holds back the next until 105,
    // whether or not an answer has come.
    lastMetadataFetch = engine::Clock::UnscaledTime();
    // The segments are fetched first because the analysis needs them. The inner callback keeps its
    // own copy of the list, as the one passed by reference may be gone when the entries arrive.
    const auto onSegments = [=, this](const std::vector<std::string>& segmentIds) {
        const auto onEntries = [=, this](const DataEntries& entries) {
            AnalyzeMaintenanceInfo(segmentIds, entries);
            next();
        };
        const auto onFailed = [=](const services::PlayFabError& error) {
            ReportFailure("Could not obtain maintenance keys from playfab: " + error.ErrorMessage, error);
            next();
        };
        GameServiceFacade::GetCloudDataset(TitleDataManager::MaintenanceKeys(), {this, onEntries}, {this, onFailed});
    };
    const auto onFailed = [=](const services::PlayFabError& error) {
        ReportFailure(engine::Format("Could not get player segment.\n Error Code: {0}.\n Error message: {1}",
                                     engine::ToText(static_cast<services::PlayFabErrorCode>(error.Error)), error.ErrorMessage),
                      error);
        next();
    };
    GameServiceFacade::GetPlayerSegments({this, onSegments}, {this, onFailed});
}

void MaintenancePopupSystem::AnalyzeMaintenanceInfo(const std::vector<std::string>& segmentIds, const DataEntries& entries) {
    // Only the word "true", in any case and with blanks around it, means open. A missing entry is
    // read as empty and so counts as closed.
    const bool isLive = engine::SameIgnoringCase(engine::Trim(TakeField(entries, "isLiveAndroid", "status")), "true");
    isGameInMaintenance = !isLive && !IsPlayerAllowedToBypassMaintenance(segmentIds, entries);
    // Leaving here keeps the earlier texts and end time, and spares the error lines that absent
    // texts would cause while the game is open.
    if (!isGameInMaintenance) return;
    maintenanceTitleLocId = TakeField(entries, "maintenanceTitleLocId", "localization");
    maintenanceMessageLocId = TakeField(entries, "maintenanceMessageLocId", "localization");
    // Assigned even when there is no date, so the end time of an earlier closure doesn't show up
    // in a new notice.
    maintenanceEndTime = ReadEndTime(entries);
}

void MaintenancePopupSystem::HandleEvent(const Event& gameEvent, const engine::Data&) {
    const bool starts = gameEvent == GameStateEvent::ParkEntered || gameEvent == GameStateEvent::ParkHubEntered;
    const bool ends = gameEvent == GameStateEvent::ParkExited || gameEvent == GameStateEvent::ReloadParkRequested ||
                      gameEvent == GameStateEvent::ParkHubExited;
    if (gameEvent == GameStateEvent::ParkLoading) reloadOnceOpen.Stop();  // whoever loads the game again, its start asks anew
    // A start also stops the running task first, so that passing from the hub to a park doesn't
    // leave two of them polling.
    if (starts || ends) fetchInfoAndDisplayIfInMaintenance.Stop();
    if (starts) fetchInfoAndDisplayIfInMaintenance = engine::StartTask(FetchInfoAndDisplayIfInMaintenance());
}

void MaintenancePopupSystem::FetchIfDue(const engine::Callback<>& next) {
    // When it is too early or there is no connection, `next` is dropped and not kept for later.
    // That is why both loops call this again in each frame.
    if (engine::Clock::UnscaledTime() - lastMetadataFetch >= METADATA_FETCH_INTERVAL && SocialPlatformsManager::IsPlayfabConnected())
        FetchMaintenanceInfo(next);
}

engine::Task<> MaintenancePopupSystem::FetchInfoAndDisplayIfInMaintenance() {
    const auto hasFetched = std::make_shared<bool>(false);  // an answer may come when this task has ended
    // The flag alone isn't enough, as it may stem from an earlier fetch; an answer to this task's
    // own request is needed too. A failed request also counts as one, and then the flag from
    // before decides.
    while (!*hasFetched || !isGameInMaintenance) {
        FetchIfDue({this, [hasFetched] { *hasFetched = true; }});
        co_await engine::NextFrame();
    }
    for (int framesWithoutPopup = 0; framesWithoutPopup < FRAMES_WITHOUT_POPUP;) {
        co_await engine::NextFrame();
        // Counts quiet frames in a row: a panel shown after nine of them sets the count back to 0,
        // and ten more are needed. This keeps the notice out of short gaps between panels.
        framesWithoutPopup = modalPanelManager->IsPanelDisplayed() ? 0 : framesWithoutPopup + 1;
    }
    DisplayPopup();
}

void MaintenancePopupSystem::StopStart() {
    DisplayPopup();
    reloadOnceOpen = engine::StartTask(ReloadOnceOpen());
}
// Tables, texts and the player's account may be others by then, so it doesn't go on with those of before.
engine::Task<> MaintenancePopupSystem::ReloadOnceOpen() {
    // Only the flag matters here, so no callback is needed. A failed request leaves it set and the
    // waiting goes on.
    while (isGameInMaintenance) {
        FetchIfDue({});
        co_await engine::NextFrame();
    }
    SystemManager::Instance()->ReloadGame();
}

void MaintenancePopupSystem::DisplayPopup() {
    std::string message = Localized(maintenanceMessageLocId);
    if (maintenanceEndTime)
        message += "\n" + engine::Format(Localized("view__maintenance__time"), engine::ToText(*maintenanceEndTime, DATETIME_FORMAT));
    const auto dialog = GameDialog::Notice(maintenanceTitleLocId, message);
    dialog->viewId = View::GameDialogView_NonScroll;
    dialog->Show(dialog->viewId, true);
    // Ends the polling, so the notice isn't repeated until a park or the hub is entered again.
    // This may run inside that very task, so steps that must still happen belong above it.
    fetchInfoAndDisplayIfInMaintenance.Stop();
}

}  // namespace Kelvane::Orvo
