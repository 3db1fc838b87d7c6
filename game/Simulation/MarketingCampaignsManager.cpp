/*
 * Runs two timed boosts side by side, a marketing campaign and the guest train, each kept as a
 * start and a length. Starting or stopping one changes the fields first, then saves them with the
 * landmarks and tells the game by events. No timer here ends a boost: the calls that ask for its
 * remaining time do so when they find nothing left, so something has to keep asking. A boost that
 * has ended stays in pastRuns for a while, so that GetBoostedCashFlow can still credit the hours
 * in which it ran.
 */
#include "game/Simulation/MarketingCampaignsManager.h"

#include <algorithm>
#include <optional>
#include <set>

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Now.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Missions/MissionTypes.h"
#include "game/Notifications/NotificationTypes.h"
#include "game/Notifications/Reminders.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Park/Landmarks/LandmarksSaveData.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Shop/SpecialPacks.h"
#include "game/Simulation/MarketingCampaignSaveData.h"
#include "game/Simulation/SimulationData.h"
#include "game/Simulation/SimulationParameters.h"
#include "game/Tutorial/TutorialManager.h"

namespace Kelvane::Orvo {

// The train's table counts in hours, that of the campaigns in minutes.
static engine::TimeSpan TrainLength() { return engine::TimeSpan::FromHours(SimulationParameters::GetPeepTrainBoostValue()->boostDuration); }

static void SaveWithLandmarks() {
    // Without the landmarks there is nothing to save with, and the change stays in memory.
    if (LandmarksManager* const landmarks = LandmarksManager::Instance()) landmarks->SaveLandmarks();
}

static std::string GetParkContext() { return std::string(engine::NameOf(SystemManager::Instance()->CurrentGameStatus())); }

std::optional<engine::DateTime> MarketingCampaignsManager::Boost::End() const {
    // Empty while the boost doesn't run; the reminders below hand this on as it is.
    return start ? std::optional(*start + length) : std::nullopt;
}
// The constant is there for its initializer, which registers both reminders at program start. The
// second is registered only if the first call returns true. The lambdas run later and need a
// manager by then.
static const bool reminders = Reminders::AddOfMainPark("pushnotes__marketing", NotificationChannel::Event,
                                                       [] { return MarketingCampaignsManager::Instance()->CampaignEnd(); }) &&
                              Reminders::AddOfMainPark("pushnotes__peep_train", NotificationChannel::Event,
                                                       [] { return MarketingCampaignsManager::Instance()->TrainEnd(); });

// ---- Its record

// Older files don't tell the end.
MarketingCampaignsManager::Boost MarketingCampaignsManager::Boost::Read(const std::string& start, const std::string& end,
                                                                        engine::TimeSpan lengthToday) {
    // The saved end wins over today's table, so a running campaign keeps its length when the table
    // changes: from 10:00 to 12:00 is two hours, whatever lengthToday says. Without a readable
    // start the boost counts as not running.
    const auto from = engine::ParseDate(start), to = engine::ParseDate(end);
    return {.start = from, .length = from && to ? *to - *from : lengthToday};
}

bool MarketingCampaignsManager::Load(LandmarksSaveData* landmarks) {
    if (!landmarks) return false;
    bool hasMoved = false;
    // A file that can be read replaces the landmarks' four fields, and the caller hears of it by
    // the result.
    if (SaveManager::Instance()->DoesFileExist(FILENAME_MARKETING)) {
        MarketingCampaignSaveData old;
        hasMoved = MarketingCampaignSaveData::LoadSaveData(old);
        if (hasMoved) {
            landmarks->currentMarketingCampaign = old.currentMarketingCampaign;
            landmarks->marketingCampaignStartDateTime = old.marketingCampaignStartDateTime;
            landmarks->isTrainStationCampaignOn = old.isTrainStationCampaignOn;
            landmarks->trainStationStartDateTime = old.trainStationStartDateTime;
        }
        // Deleted even when it could not be read, or each later load would try it again.
        old.Delete();
    }
    // One without a start that can be read is none. A state may also come from a damaged file.
    const MarketingCampaignState state = landmarks->currentMarketingCampaign;
    // Both are emptied first, so that nothing of an earlier load stays when the record has no
    // campaign.
    campaign = train = {};
    // The enum runs from None at 0 to Premium at 3, so a 7 fails here just as None does, and the
    // campaign stays empty.
    if (state >= MarketingCampaignState::Free && state <= MarketingCampaignState::Premium)
        campaign = Boost::Read(landmarks->marketingCampaignStartDateTime, landmarks->marketingCampaignEndDateTime,
                               engine::TimeSpan::FromMinutes(GetCampaignTime(state)));
    // State and start must agree. Starting a campaign tests the state, while ending one tests the
    // start: a state without a start would block every new campaign and could not be stopped.
    currentMarketingState = campaign.start ? state : MarketingCampaignState::None;
    if (landmarks->isTrainStationCampaignOn)
        train = Boost::Read(landmarks->trainStationStartDateTime, landmarks->trainStationEndDateTime, TrainLength());
    return hasMoved;
}

// ---- The campaign

int32_t MarketingCampaignsManager::GetCampaignTime(MarketingCampaignState state) {
    const auto table = SimulationParameters::GetMarketingBonusValue();
    switch (state) {
        case MarketingCampaignState::Free:
            return table->freeTimer;
        case MarketingCampaignState::Paid:
            return table->paidTimer;
        case MarketingCampaignState::Premium:
            return table->premiumTimer;
        default:
            return 0;
    }
}

bool MarketingCampaignsManager::StartMarketingCampaign(MarketingCampaignState state, std::optional<engine::DateTime> startingDate) {
    // The refusal is told by the result alone, before anything has changed.
    if (currentMarketingState != MarketingCampaignState::None || state == MarketingCampaignState::None) return false;
    // State, start and length are all set before the save and the events, so that an observer that
    // asks the manager in answer finds the new campaign.
    currentMarketingState = state;
    campaign.start = startingDate.value_or(Now());
    campaign.length = engine::TimeSpan::FromMinutes(GetCampaignTime(state));
    SaveWithLandmarks();
    EventSystem::Dispatch<ObjectiveEnum::Marketing>();
    const bool isFree = state == MarketingCampaignState::Free;
    AnalyticsWrapper::SendEvent("marketingCampaign", {{"marketingType", isFree ? "VideoAdCampaign" : "TicketCampaign"},
                                                      {"marketingPlayerLevel", Account::GetPlayerLevel()},
                                                      {"marketingParkContext", GetParkContext()}});
    // Raised before the event below, so that an observer that calls TakeForceOpenPopup while
    // handling it gets true.
    forceOpenPopup = true;
    EventSystem::Dispatch<CampaignBoostEvents::OnMarketingCampaignStateChanged>(state);
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();  // more guests come
    return true;
}

void MarketingCampaignsManager::OnMarketingVideoCompleted() { StartMarketingCampaign(MarketingCampaignState::Free); }

void MarketingCampaignsManager::StopCurrentMarketingCampaign() {
    if (!campaign.start) return;
    // This must come before the reset: CampaignRun reads the start and the boosts of the state
    // that the next lines clear.
    NoteEnd(CampaignRun());
    campaign.start.reset();
    currentMarketingState = MarketingCampaignState::None;
    SaveWithLandmarks();
    EventSystem::Dispatch<CampaignBoostEvents::OnMarketingCampaignStateChanged>(MarketingCampaignState::None);
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
}

MarketingCampaignsManager::Run MarketingCampaignsManager::CampaignRun() const {
    // Needs a start. The train is left out by `false`, as it has a run of its own and would count
    // twice in GetBoostedCashFlow.
    return {*campaign.start, *campaign.start + campaign.length, GetCurrentPeepsBoost(false), GetCurrentCoinsBoost(false)};
}
MarketingCampaignsManager::Run MarketingCampaignsManager::TrainRun() const {
    const auto table = SimulationParameters::GetPeepTrainBoostValue();
    return {*train.start, *train.start + train.length, table->peepBoost, table->coinBoost};
}
void MarketingCampaignsManager::NoteEnd(Run run) {
    // A campaign stopped early ends now, while one that is noticed late keeps its true end:
    // started at 10:00 for an hour and noticed at 15:00, it ends at 11:00.
    run.end = std::min(run.end, Now());
    // Keeps the list short: what ended more than a day ago is dropped and no longer counts in
    // GetBoostedCashFlow. The new run is added after this sweep, so even one that ended three days
    // ago stays until the next call.
    std::erase_if(pastRuns, [](const Run& past) { return Now() - past.end > engine::TimeSpan::FromDays(1); });
    pastRuns.push_back(run);
}

// A start in the future comes from a clock that was put right: it begins now.
engine::TimeSpan MarketingCampaignsManager::Boost::Remaining() {
    // Needs a start. Without the correction, a start three hours ahead would make a campaign of
    // two hours last five.
    if (*start > Now()) start = Now();
    return *start + length - Now();
}

std::optional<engine::TimeSpan> MarketingCampaignsManager::GetNextMarketingCampaignTime() {
    // Empty means that the time can't be told. Nothing is ended then, not even a campaign that may
    // be over.
    if (!TimeManager::Instance().IsOnline()) return {};
    // Zero, unlike empty, says for certain that none runs.
    if (!campaign.start) return engine::TimeSpan();
    const engine::TimeSpan remaining = campaign.Remaining();
    // The remaining time was taken before the stop, so the call that ends the campaign still
    // returns zero or less.
    if (remaining <= engine::TimeSpan()) StopCurrentMarketingCampaign();
    return remaining;
}

// ---- The guest train

bool MarketingCampaignsManager::StartTrainStationCampaign() {
    // Only another train stands in the way; a marketing campaign may run at the same time.
    if (IsTrainStationSent()) return false;
    train.start = Now();
    train.length = TrainLength();
    SaveWithLandmarks();
    EventSystem::Dispatch<CampaignBoostEvents::OnTrainStationCampaignStarted>();
    EventSystem::Dispatch<ObjectiveEnum::PeepTrain>();
    AnalyticsWrapper::SendEvent("peepTrain", {{"trainPlayerLevel", Account::GetPlayerLevel()},
                                              {"trainRemainingHearts", static_cast<int64_t>(Wallet::Instance()->GetHeartCurrency())},
                                              {"trainParkContext", GetParkContext()}});
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
    return true;
}

void MarketingCampaignsManager::StopCurrentTrainStationCampaign() {
    if (!IsTrainStationSent()) return;
    // As with the campaign, the run must be noted while the start is still there.
    NoteEnd(TrainRun());
    train.start.reset();
    SaveWithLandmarks();
    EventSystem::Dispatch<CampaignBoostEvents::OnTrainStationCampaignStopped>();
    EventSystem::Dispatch<ParkEditorEvent::ParkChanged>();
}

std::optional<engine::TimeSpan> MarketingCampaignsManager::GetNextTrainStationCampaignTime() {
    // The same answers as for the campaign: empty while offline, zero without a train, and zero or
    // less from the call that ends it.
    if (!TimeManager::Instance().IsOnline()) return {};
    if (!train.start) return engine::TimeSpan();
    const engine::TimeSpan remaining = train.Remaining();
    if (remaining <= engine::TimeSpan()) StopCurrentTrainStationCampaign();
    return remaining;
}

// ---- What they bring

float MarketingCampaignsManager::GetCurrentPeepsBoost(bool includeTrainStation) const {
    const auto table = SimulationParameters::GetMarketingBonusValue();
    // Boosts are added up, not multiplied: a train of 0.2 beside a campaign of 0.5 gives 0.7. With
    // neither, the result is 0.
    float boost = includeTrainStation && IsTrainStationSent() ? SimulationParameters::GetPeepTrainBoostValue()->peepBoost : 0;
    if (currentMarketingState == MarketingCampaignState::Free) boost += table->freePeepBoost;
    if (currentMarketingState == MarketingCampaignState::Paid) boost += table->paidPeepBoost;
    if (currentMarketingState == MarketingCampaignState::Premium) boost += table->premiumPeepBoost;
    return boost;
}

float MarketingCampaignsManager::GetCoinsBoost(MarketingCampaignState state, bool includeTrainStation) const {
    const auto table = SimulationParameters::GetMarketingBonusValue();
    // The state comes from the caller, so a campaign that doesn't run can be asked for as well.
    // The train counts only while it is out.
    float boost = includeTrainStation && IsTrainStationSent() ? SimulationParameters::GetPeepTrainBoostValue()->coinBoost : 0;
    if (state == MarketingCampaignState::Free) boost += table->freeCoinBoost;
    if (state == MarketingCampaignState::Paid) boost += table->paidCoinBoost;
    if (state == MarketingCampaignState::Premium) boost += table->premiumCoinBoost;
    return boost;
}

// From one start or end to the next. Guests whom a campaign has brought go with it.
double MarketingCampaignsManager::GetBoostedCashFlow(engine::DateTime since, double cashFlow, double withoutCampaigns) const {
    const engine::DateTime now = Now();
    // No time has passed, so there is nothing to average, and the division at the end would have
    // no hours to divide by.
    if (since >= now) return cashFlow;
    // A copy, so that the running campaign and train can join the past ones for this calculation
    // only.
    std::vector<Run> runs = pastRuns;
    if (campaign.start) runs.push_back(CampaignRun());
    if (train.start) runs.push_back(TrainRun());
    // The set sorts the moments and drops equal ones, so no stretch is empty. It holds at least
    // `since` and `now`, which differ here, so the loop below has a first pair.
    std::set<engine::DateTime> moments{since, now};
    for (const Run& run : runs)
        for (const engine::DateTime moment : {run.start, run.end})
            if (moment > since && moment < now) moments.insert(moment);
    // A run counts from its start up to, but not including, its end: where one ends just as the
    // next begins, only the next counts.
    const auto boostAt = [&](engine::DateTime moment, float Run::*kind) {
        float sum = 0;
        for (const Run& run : runs)
            if (run.start <= moment && moment < run.end) sum += run.*kind;
        return sum;
    };
    // `cashFlow` belongs to the guests of `since`, so the guest boost of that moment is the
    // measure for all later ones.
    const float guestsThen = boostAt(since, &Run::peeps);
    double earned = 0;
    for (auto from = moments.begin(), to = std::next(from); to != moments.end(); from = to++) {
        // Scales only the guests that campaigns brought. Take a cash flow of 150, 100 of it
        // without campaigns, and a campaign with 0.5 guests and 0.2 coins that ends after the
        // first of two hours. The first hour earns 1.2 * 150 = 180, the second 1 * 100 = 100,
        // which makes 140 an hour. Without a guest boost at `since` the factor stays 1.
        const float guests = guestsThen > 0 ? boostAt(*from, &Run::peeps) / guestsThen : 1;
        earned +=
            (*to - *from).TotalHours() * (1 + boostAt(*from, &Run::coins)) * (withoutCampaigns + guests * (cashFlow - withoutCampaigns));
    }
    return earned / (now - since).TotalHours();
}

// ---- When the player gets them

int32_t MarketingCampaignsManager::GetLevelToUnlockMarketing() { return SimulationParameters::GetMarketingBonusValue()->levelUnlock; }
int32_t MarketingCampaignsManager::GetLevelToUnlockTrainStation() { return SimulationParameters::GetPeepTrainBoostValue()->levelUnlock; }
int32_t MarketingCampaignsManager::GetLevelToUnlockHeartCurrency() { return SimulationParameters::GetPeepTrainBoostValue()->heartUnlock; }

static bool IsNoCampaignRunning() {
    const auto campaigns = MarketingCampaignsManager::Instance();
    // Without a manager the answer is no, so the pack isn't given where no campaign could start.
    return campaigns && campaigns->CurrentMarketingState() == MarketingCampaignState::None;
}
static void StartPremiumCampaign() {
    // The result of the start is dropped, so a refusal would go unnoticed; IsNoCampaignRunning has
    // to be asked before.
    if (const auto campaigns = MarketingCampaignsManager::Instance()) campaigns->StartMarketingCampaign(MarketingCampaignState::Premium);
}
// Registered at program start, before any park is open, which is why both functions look up the
// manager only when called.
static const bool premiumCampaign = SpecialPacks::Add("Campaign_Premium", {.canGive = IsNoCampaignRunning, .give = StartPremiumCampaign});

}  // namespace Kelvane::Orvo
