/*
 * Brings pop-ups when game events happen, one after another, and remembers how often each was
 * shown. Load reads the rows and registers for the types of events that they name. HandleEvent
 * passes an event to ShowFor, which requests the pop-ups that IsAllowed lets through. Requests
 * wait in queue until ShowNext takes the front one, hands it to the panels and counts it in seen.
 * IsTired reads those counts, and CompileSaveData writes them to the save. A direct call of
 * RequestDynamicPopup skips IsAllowed but is counted all the same.
 */
#include "game/DynamicPopups/DynamicPopupSystem.h"

#include <algorithm>
#include <set>

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/DateUtils.h"
#include "game/Core/Time/Now.h"
#include "game/DynamicPopups/ContextualOfferView.h"
#include "game/DynamicPopups/DynamicPopupConditionData.h"
#include "game/DynamicPopups/DynamicPopupSaveData.h"
#include "game/DynamicPopups/DynamicPopupView.h"
#include "game/Engagement/ParkArrival.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkStartUp.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

// The variable exists for its initializer, which adds both functions to the start-up list while
// the program's statics are set up. The first creates and loads the system, the second disposes of
// it.
static const bool made = ParkStartUp::Add(
    ParkStage::Systems, 30, Parks::All,
    [](ParkManager&) { DynamicPopupSystem::Create()->Load(SystemManager::Instance()->StaticGameDataProvider()); },
    [] { DynamicPopupSystem::Instance()->Dispose(); });

// ---- Its life

void DynamicPopupSystem::Load(IGameDataProvider& tables) {
    inTableOrder = tables.GetNonNullInstances<DynamicPopupData>();
    infos = tables.GetNonNullInstances<DynamicPopupInfo>();
    popups.assign(inTableOrder.begin(), inTableOrder.end());
    // Lowest number first, and equal priorities keep their table order: 2, 1, 2 becomes 1 and then
    // the two 2s as they stood. inTableOrder stays unsorted, and ShowFor goes by that.
    std::ranges::stable_sort(popups, {}, &DynamicPopupData::priority);

    if (const auto record = DynamicPopupSaveData::LoadSaveData())
        for (size_t i = 0; i < record->dynamicPopupsID.size(); ++i)
            seen[record->dynamicPopupsID[i]] = {record->timesViewed[i], record->totalTimesViewed[i],
                                                JsonUtilityX::String2DateTime(record->lastViewedTime[i])};

    // A set, because many rows may name events of one type. DynamicPopupEvent is needed whatever
    // the rows say, since OnViewClosed moves the queue on.
    std::set<EventType> types{&engine::EnumOf<GameStateEvent>(), &engine::EnumOf<DynamicPopupEvent>()};
    for (const DynamicPopupData& popup : inTableOrder)
        if (const auto event = EventSystem::TryGetDispatchableEvent(popup.checkConditionOnEvent)) types.insert(event->Type());
    // Registration is by type, so events that no row names arrive as well; ShowFor compares the
    // event itself.
    EventSystem::Register(this, std::vector(types.begin(), types.end()));
}

void DynamicPopupSystem::Dispose() {
    // Comes first, so that no event can request a pop-up once the save is being finished.
    EventSystem::UnregisterFromAll(this);
    save.Finish();
}

void DynamicPopupSystem::WriteRecord() { DynamicPopupSaveData::CreateSaveDataObject(*this)->Save(); }

DynamicPopupSaveData& DynamicPopupSaveData::CompileSaveData(DynamicPopupSystem& popups) {
    // Appends, so the columns must be empty beforehand. Each turn adds one entry to all four,
    // which keeps them as equally long as AfterRead demands.
    for (const auto& [name, times] : popups.seen) {
        dynamicPopupsID.push_back(name);
        timesViewed.push_back(times.timesSeenCount);
        totalTimesViewed.push_back(times.totalTimesSeenCount);
        lastViewedTime.push_back(JsonUtilityX::DateTime2String(times.lastTimeSeen));
    }
    return *this;
}

// ---- When one comes by itself

void DynamicPopupSystem::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    // When the event carries false, the queue is left as it is and its next pop-up keeps waiting.
    if (const bool* const showsNext = gameEvent.Need<DynamicPopupEvent::OnViewClosed>(data); showsNext && *showsNext) ShowNext();
    if (gameEvent != GameStateEvent::ParkEntered) ShowFor(gameEvent);  // who comes in is told by ParkArrival, which keeps the order
}

bool DynamicPopupSystem::ShowFor(const Event& gameEvent) {
    if (ParkManager::HasInstance() && ParkManager::Instance()->IsPreviewPark()) return false;
    bool isShown = false;
    for (const DynamicPopupData& popup : inTableOrder) {
        // A row whose event name is unknown yields no event, equals none and is passed over.
        // IsAllowed comes second, as it searches several tables and may begin a new period in
        // seen.
        if (EventSystem::TryGetDispatchableEvent(popup.checkConditionOnEvent) != gameEvent || !IsAllowed(popup)) continue;
        // The request has to stand before the ||. The other way round, the first success would
        // keep all later pop-ups from being requested.
        isShown = RequestDynamicPopup({.popupName = popup.popupName}) || isShown;
        if (isShown && gameEvent == GameStateEvent::ParkEntered) break;  // who comes in is not besieged
    }
    return isShown;
}

static const bool news = ParkArrival::Add(ArrivalTurn::DynamicPopup, Parks::Played,
                                          [] { return DynamicPopupSystem::Instance()->ShowFor(GameStateEvent::ParkEntered); });

// An offer comes only while the shop has its pack.
static bool IsOfferOpen(const DynamicPopupData& popup) {
    const auto offers = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<ContextualPopupInfo>();
    const auto offer = std::ranges::find(offers, popup.popupName, &ContextualPopupInfo::popupName);
    const auto pack = offer == offers.end() ? nullptr : Shop::GetShopPackOfId(offer->packIdentificationName);
    // A pop-up that isn't listed as an offer passes. A listed one fails when its pack is unknown
    // or there is no shop.
    return offer == offers.end() || (pack && Shop::HasInstance() && Shop::Instance()->ShouldShowPack(*pack));
}

bool DynamicPopupSystem::IsAllowed(const DynamicPopupData& popup) {
    const DynamicPopupInfo* const info = GetPopupInfo(popup.popupName);
    // Without an info row the place counts as right; RequestDynamicPopup then refuses the pop-up
    // and logs the missing row.
    const bool isHere = !info || ((info->pointCutLocation != PointCutLocationEnum::MainPark || SystemManager::IsPlayingMainPark()) &&
                                  (info->devicePlatform == DevicePlatformEnum::All || info->devicePlatform == DevicePlatformEnum::Android));
    return !IsTired(popup) && isHere && IsOfferOpen(popup) &&
           ArePopupConditionsMet(popup.popupName, SystemManager::Instance()->StaticGameDataProvider());
}

// So many times within so many hours. They begin anew with the first time after them, and when a clock was wrong that day.
bool DynamicPopupSystem::IsTired(const DynamicPopupData& popup) {
    const auto times = seen.find(popup.popupName);
    if (times == seen.end()) return false;
    Seen& before = times->second;
    // lastTimeSeen holds the first showing of the period. With a count of 2 and 24 hours, showings
    // at hour 0 and hour 5 make the pop-up tired until hour 24, when it starts again from 0. A
    // time in the future also ends the period.
    if (before.lastTimeSeen && before.lastTimeSeen <= Now() && (Now() - *before.lastTimeSeen).TotalHours() < popup.pointcutHours)
        return before.timesSeenCount >= popup.pointcutCount;
    // The total is left alone, because the PopupShown condition asks whether the pop-up was ever
    // seen.
    before.timesSeenCount = 0;
    before.lastTimeSeen.reset();
    return false;
}

// ---- Showing

bool DynamicPopupSystem::RequestDynamicPopup(Request request) {
    // Checked before queueing, so a name without a row never takes a turn in the queue.
    if (!GetPopupInfo(request.popupName)) {
        DebugTools::LogError("There is no pop-up {0}", request.popupName);
        return false;
    }
    queue.push_back(std::move(request));
    // While such a view is open the request waits for OnViewClosed. True is returned in both
    // cases, so it means accepted and not yet shown.
    if (!IsDynamicPopupViewActive()) ShowNext();
    return true;
}

void DynamicPopupSystem::ShowNext() {
    if (queue.empty()) return;
    // Taken out before it is shown, so whatever the showing sets off finds the queue without it.
    const Request next = std::move(queue.front());
    queue.pop_front();
    ShowDynamicPopup(next);
    Seen& times = seen[next.popupName];
    ++times.timesSeenCount;
    ++times.totalTimesSeenCount;
    // Set only when empty: after showings at 10:00 and 12:00 it still says 10:00, which IsTired
    // needs as the start of the period.
    if (!times.lastTimeSeen) times.lastTimeSeen = Now();
    save.Request();
}

bool DynamicPopupSystem::ShowDynamicPopup(const Request& request, ModalPanelPriorityEnum priority) {
    const DynamicPopupInfo* const info = GetPopupInfo(request.popupName);
    if (!info) return false;
    // These two views receive the whole request, which tells them the pop-up's name. Any other
    // view gets just the parameter that came with it.
    const bool isMadeOfRows = info->viewID == View::DynamicPopupView || info->viewID == View::ContextualOfferPopupView;
    const ModalPanelsManager::DisplayRequest display{
        .viewID = info->viewID, .viewParameters = isMadeOfRows ? engine::Data(request) : request.parameter, .turn = request.turn};
    ModalPanelsManager& panels = *ModalPanelsManager::Instance();
    if (priority == ModalPanelPriorityEnum::Immediate)
        panels.RequestImmediateDisplay(display);
    else if (priority == ModalPanelPriorityEnum::None)
        panels.RequestDisplay(display);
    else
        panels.RequestDisplay(display, priority);
    // Tells that the pop-up was handed to the panels; the player's answer is sent by ReportAnswer.
    AnalyticsWrapper::SendEvent("dynamicPopupShown", {{"popupName", request.popupName}});
    return true;
}

void DynamicPopupSystem::ReportAnswer(const std::string& popupName, bool wasAccepted) {
    AnalyticsWrapper::SendEvent("popupTriggered", {{"popupName", popupName}, {"popupResponse", wasAccepted ? "Interacted" : "Closed"}});
}

// ---- Questions

const DynamicPopupInfo* DynamicPopupSystem::GetPopupInfo(const std::string& popupName) const {
    // The pointer leads into infos and holds until Load fills that list again.
    const auto found = std::ranges::find(infos, popupName, &DynamicPopupInfo::popupName);
    return found == infos.end() ? nullptr : &*found;
}

int32_t DynamicPopupSystem::GetTotalTimesSeen(const std::string& popupName) const {
    // find instead of [], which would add an entry for each name asked about, and CompileSaveData
    // would save it.
    const auto times = seen.find(popupName);
    return times == seen.end() ? 0 : times->second.totalTimesSeenCount;
}

bool DynamicPopupSystem::IsDynamicPopupViewActive() {
    const ViewManager& views = ViewManager::Instance();
    // Only these two views hold the queue back. A pop-up whose row names another view doesn't make
    // the next request wait.
    return views.IsActiveView(View::DynamicPopupView) || views.IsActiveView(View::ContextualOfferPopupView);
}

}  // namespace Kelvane::Orvo
