/*
 * Runs the player's seasons: enters and leaves the calendar's runs, keeps the way through each of
 * them and pays what was reached but not claimed. Load comes first, as it reads tables and records
 * before it listens for events. From then on Refresh compares the calendar with the current run,
 * called by the timer and by events of the game. The current run, the pointer to its way and the
 * milestone tracker belong together: Enter sets them and Leave clears them, while the ways
 * themselves stay and are saved.
 */
#include "game/Seasonal/SeasonalManager.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Backend/TitleDataManager.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/Timer.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/SaveManager/LateSave.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"
#include "game/Seasonal/SeasonalEventSaveData.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "game/Shop/Shop.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 0, [](SystemManager&) { SeasonalManager::Create()->Load(); });

using engine::DateTime;

DateTime SeasonalManager::Now() { return TimeManager::Instance().GetDateTime(); }

// ---- A season begins and ends

void SeasonalManager::Load() {
    IGameDataProvider& tables = SystemManager::Instance()->StaticGameDataProvider();
    const TitleDataManager& titles = *TitleDataManager::Instance();
    calendar = {tables.GetNonNullInstances<SeasonCalendarData>(), titles.SeasonStartTimeValue(), titles.SeasonalValue()};
    ReadTables(tables);
    // The last session's season is restored before Refresh asks the calendar. Thus the same run
    // simply goes on, and one that has ended meanwhile is stopped and paid like any other.
    LoadSeason();
    // Made only now, but before Refresh, which may have to save. SetCurrentSeason also takes its
    // presence as the sign that the records are read.
    lateSave = engine::Make<LateSave>(engine::Callback<>{this, &SeasonalManager::WriteRecords});
    EventSystem::Register<GameplayEvent, GameStateEvent, UIEvent>(this);
    Refresh();
}

void SeasonalManager::ReadTables(IGameDataProvider& tables) {
    ads = tables.GetNonNullInstances<SeasonalAdData>();
    cardWeights = tables.GetNonNullInstances<SeasonalCardsWeightPercentageData>();
    outOfSeasonDrops = tables.GetNonNullInstances<OutOfSeasonCardDropData>();
}

void SeasonalManager::LoadSeason() {
    const auto kept = SeasonalEventMilestoneTrackerSaveData::LoadSaveData();
    if (kept) ways = kept->seasons;
    const auto record = SeasonalEventSaveData::LoadSaveData();
    if (!record) return;
    lastSeasonalAdClaimTime = JsonUtilityX::String2DateTime(record->lastSeasonalAdClaimTime).value_or(DateTime{});
    const DateTime lastPlayed = JsonUtilityX::String2DateTime(record->lastPlayedSeasonTime).value_or(DateTime{});
    // The record has no id of the run, so the season and the month of the saved date lead back to
    // it.
    const auto run = calendar.Find(record->lastPlayedSeason, lastPlayed.Year(), lastPlayed.Month());
    if (!run || !*run) return;  // its row has gone. What it owes is known
    // Has to be asked before Enter, which adds a way for the run and so makes it known.
    const bool isFromOlderVersion = !IsKnown(*run);
    Enter(*run);
    if (!isFromOlderVersion) return;
    // Replaces the count that Enter has just taken from the account, which would lose the missions
    // done in earlier sessions.
    if (record->seasonalMissionsTrackingInitialValue >= 0) way->missionsBefore = record->seasonalMissionsTrackingInitialValue;
    if (kept && kept->eventSeason == run->season) milestones->TakeOver(*kept);
}

// The operators may have given it another name.
KeptRows<SeasonWay>::const_iterator SeasonalManager::FindWay(const SeasonRun& run) const {
    // A way fits by its season and id. If the calendar no longer has its id, it fits by its season
    // and an end after the run's beginning. For example, a way with a vanished id that ended on 31
    // December 2030 fits a run from 1 December 2030, but not one from 1 December 2031.
    const auto isIt = [&](const auto& kept) {
        const auto& [eventID, past] = kept;
        const bool isNamed = std::ranges::find(calendar.Rows(), eventID, &SeasonCalendarData::eventID) != calendar.Rows().end();
        const auto end = JsonUtilityX::String2DateTime(past.end);
        return past.season == run.season && (eventID == run.eventID || (!isNamed && end && run.begin < *end));
    };
    // The entry under the run's own id goes first; the others are searched only if it is missing
    // or of another season.
    const auto same = ways.find(run.eventID);
    return same != ways.end() && isIt(*same) ? same : std::ranges::find_if(ways, isIt);
}

void SeasonalManager::Enter(const SeasonRun& run) {
    SeasonWay kept;
    kept.season = run.season;
    // The starting point for a new run. A known way brings its own and overwrites this.
    kept.missionsBefore = Account::Instance()->GetRecord().missionsCompletedCount;
    if (const auto known = FindWay(run); known != ways.end()) {
        kept = known->second;
        // Removed under the old id and put back under the present one, so that a renamed run
        // doesn't leave a second way that would be paid as well.
        ways.erase(known);
    }
    // Today's calendar may end the run at another time than the one saved. GiveUnclaimedRewards
    // judges by this text whether it is over.
    kept.end = JsonUtilityX::DateTime2String(run.end);
    // The tracker below gets this very entry and not a copy, so what it notes there is what
    // WriteRecords saves.
    way = &(ways[run.eventID] = std::move(kept));
    current = run;
    milestones = engine::Make<SeasonalEventMilestoneTracker>(run, SystemManager::Instance()->StaticGameDataProvider(), *way);
    // A new way has no pass, so this also takes the last season's pass from the account.
    Account::Instance()->SetHasSeasonPass(way->hasPass);
}

// The way stays among the kept ones, to be resumed by Enter or paid by GiveUnclaimedRewards.
void SeasonalManager::Leave() {
    current = {};
    way = nullptr;
    milestones = nullptr;
}

void SeasonalManager::Refresh() {
    if (SystemManager::IsInCorpChallenge()) return;
    // A pause isn't an end: no event is sent and no reward is paid out.
    if (calendar.IsPaused()) return Leave();  // as it was before, once the pause is over
    SeasonRun now = calendar.At(Now());
    if (!RequirementPerFeatureManager::Instance()->CanPlayerUseSeasons() && !IsKnown(now)) now = {};  // who is in it stays in it
    if (now != current) {
        // The old season stops first, since Enter overwrites the pointers to its way and tracker.
        if (current) StopSeason();
        if (now) StartSeason(now);
    } else {
        current = now;  // the operators may have ordered what runs anyway
    }
    // Armed even if the season stays the same, because its end may have moved.
    ArmTimer();
}

void SeasonalManager::ArmTimer() {
    // The old timer goes even if no change is ahead, or it would still fire for a date that no
    // longer holds.
    timer.reset();
    const DateTime now = Now();
    const auto next = calendar.NextChange(current, now);
    if (!next) return;
    timer = Timer::CreateTimer(this, &SeasonalManager::Refresh, *next - now);
    timer->StartGameplayTimer();
}

// Ordered once more after its end, it begins anew. What is still owed of it is paid first.
void SeasonalManager::StartSeason(const SeasonRun& run) {
    const auto past = FindWay(run);
    const auto isPaid = [](const auto& milestone) { return !milestone.second; };
    // A claimed milestone keeps its entry without a reward, so a way is settled when no entry
    // holds one; a way with no entries counts as settled too. Say a run from 1 to 31 December is
    // ordered on 10 January: with everything claimed its way is erased and it starts from nothing,
    // with one reward open it goes on where it was.
    if (past != ways.end() && run.begin < run.end && run.end < Now() && std::ranges::all_of(past->second.milestones, isPaid) &&
        std::ranges::all_of(past->second.paidMilestones, isPaid))
        ways.erase(past);
    // The event goes out last, so that whoever hears it finds the new season in place.
    Enter(run);
    Save();
    EventSystem::Dispatch<SeasonalEvent::SeasonUpdated>(run.season);
}

void SeasonalManager::StopSeason() {
    // Must come before the payment, which skips the way of the current season and would pass over
    // the one that just ended.
    Leave();
    EventSystem::Dispatch<SeasonalEvent::SeasonUpdated>(FilterEnum::None);
    GiveUnclaimedRewards();
}

void SeasonalManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // Catches up on seasons that ended while the main park wasn't open, when nothing could be
    // paid.
    if (gameEvent == GameStateEvent::ParkEntered) GiveUnclaimedRewards();
    if (gameEvent == GameStateEvent::ParkEntered || gameEvent == GameStateEvent::ParkHubEntered || gameEvent == GameStateEvent::LevelUp)
        Refresh();
    // Asked after Refresh, which may just have begun or ended a season.
    if (!EventMilestoneTracker() || !SystemManager::IsPlayingMainPark()) return;  // other parks have cards of their own
    if (gameEvent != GameStateEvent::ParkEntered && gameEvent != GameplayEvent::MissionCompleted && gameEvent != UIEvent::CardUpgradeEnded)
        return;
    milestones->RefreshCompletion();
    Save();
}

// Reports each reward that is still open and hands them all over together. The reports come first,
// as afterwards the entries have no rewards left to tell by.
static Reward TakeAll(OwedRewards& owed, RewardTrack track) {
    for (const auto& [number, reward] : owed)
        if (reward)
            AnalyticsEvent::SendSeasonEvent("seasonalMilestoneClaimed",
                                            {{"seasonalMilestoneIndex", engine::ParseNumber<int32_t>(number).value_or(0)},
                                             {"isMilestoneSeasonPass", track == RewardTrack::Paid}});
    return owed.TakeAll();
}

// All of it is the player's before the pop-up: however it closes, and even if it never opens, nothing is lost. One whose row has gone too
// early may go on before its end.
void SeasonalManager::GiveUnclaimedRewards() {
    DynamicPopupSystem* const popups = DynamicPopupSystem::Instance();
    // Leaves everything owed if it can't be given and shown here; the next ParkEntered tries
    // again.
    if (!popups || !CardInventory::HasInstance() || !SystemManager::IsPlayingMainPark()) return;
    Reward left;
    for (auto& [eventID, past] : ways) {
        const DateTime end = JsonUtilityX::String2DateTime(past.end).value_or(DateTime{});
        if (&past == way || Now() < end) continue;
        // Either is enough: the purchase noted in the way, or a pass in the card inventory for
        // this season and end.
        const bool hadPass = past.hasPass || CardInventory::Instance()->HasSeasonPass(end, past.season);
        left += TakeAll(past.milestones, RewardTrack::Free);
        // With a pass the paid rewards go to the player here. Without one they reach the line
        // below, which takes them out of the way and drops them.
        if (hadPass) left += TakeAll(past.paidMilestones, RewardTrack::Paid);
        past.paidMilestones.TakeAll();  // there is no pass for it any more
    }
    if (left.IsEmpty()) return;
    // The ways have changed and must be saved, or the next login would find the same rewards owed
    // again.
    lateSave->Request();

    const auto rows = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<OneTimePopupDisplayData>();
    // A missing row or a pop-up that is refused is only logged; the rewards are given below all
    // the same.
    const auto row = std::ranges::find(rows, "EndOfSeasonRewardClaim", &OneTimePopupDisplayData::methodId);
    // Before the ceremonies of what it tells of, which are as urgent and come behind it.
    if (row == rows.end() || !popups->ShowDynamicPopup({.popupName = row->popupName, .turn = Turn::Pack}, ModalPanelPriorityEnum::Critical))
        DebugTools::LogError("There is no pop-up for the unclaimed rewards of a season");
    left.DrawPacks();
    left.Give(RewardOrigin::Reward);
}

void SeasonalManager::Save() {
    if (current && lateSave) lateSave->Request();
}

// The ways are written even without a season, because payments change them after Leave. The record
// of the last played season needs a current one, as compiling it reads the current way unchecked.
void SeasonalManager::WriteRecords() {
    if (current) SeasonalEventSaveData::CreateSaveDataObject(*this)->Save();
    SeasonalEventMilestoneTrackerSaveData::CreateSaveDataObject(*this)->Save();
    Account::Instance()->SaveAccount();
}

void SeasonalManager::NotePass() {
    // The exchange sets the flag and returns its former value, so only the first call for a run
    // saves.
    if (!way || std::exchange(way->hasPass, true)) return;
    Save();
}

SeasonalEventMilestoneTrackerSaveData& SeasonalEventMilestoneTrackerSaveData::CompileSaveData(SeasonalManager& manager) {
    seasons = manager.ways;
    // Without a season only the ways are filled in, and the fields for older versions are left as
    // they are.
    if (!manager.way) return *this;
    eventSeason = manager.way->season;
    // The way has an entry for each milestone up to the highest reached, so their number is that
    // milestone: entries 1, 2 and 3 give 3.
    seasonalCompletedBracket = static_cast<int32_t>(manager.way->milestones.size());
    // The table may have become shorter than what was reached. With 10 milestones in it and 12
    // reached there are 12 flags, so that the bracket of 12 doesn't exceed the lists.
    const size_t count = std::max(manager.milestones->Milestones().size(), manager.way->milestones.size());
    for (size_t number = 1; number <= count; ++number) {
        seasonalClaimedMilestones.push_back(manager.way->milestones.IsClaimed(std::to_string(number)));
        seasonPassClaimedMilestones.push_back(manager.way->paidMilestones.IsClaimed(std::to_string(number)));
    }
    return *this;
}

SeasonalEventSaveData& SeasonalEventSaveData::CompileSaveData(SeasonalManager& seasons) {
    seasonalMissionsTrackingInitialValue = seasons.way->missionsBefore;
    lastSeasonalAdClaimTime = JsonUtilityX::DateTime2String(seasons.lastSeasonalAdClaimTime);
    lastPlayedSeason = seasons.CurrentSeason();
    // By its month the run is found again. One that ended long ago, or that the operators ordered at another time, must be found too.
    const SeasonRun& run = seasons.Current();
    const DateTime now = SeasonalManager::Now();
    // A run from 1 to 25 December that is still on by order on 3 January is saved with 25
    // December, so that Find is asked for December and not January. A run without an id gets the
    // present time.
    lastPlayedSeasonTime = JsonUtilityX::DateTime2String(run.eventID.empty() ? now : std::clamp(now, run.begin, run.end));
    return *this;
}

void SeasonalManager::SetCurrentSeason(FilterEnum season) {
    // Once loaded, the order goes through the calendar, so that the way, the tracker and the
    // saving follow as for any season.
    if (lateSave) {
        calendar.SetOrder(engine::ToText(season));
        return Refresh();
    }
    current = {.season = season, .isOrdered = true};  // without tables and a player there is nothing to begin
    if (EventSystem::Instance()) EventSystem::Dispatch<SeasonalEvent::SeasonUpdated>(season);
}

// ---- Questions

int32_t SeasonalManager::GetDayOfCurrentSeason() const { return current ? (Now() - current.begin.Date()).Days() + 1 : 0; }

// An account with 120 missions at the beginning and 125 now has done 5. A total below the starting
// point counts as 0.
int32_t SeasonalManager::GetCompletedMissionsCount() const {
    return way ? std::max(0, Account::Instance()->GetRecord().missionsCompletedCount - way->missionsBefore) : 0;
}

std::string SeasonalManager::GetSeasonLocalizedName(FilterEnum season) const {
    const SeasonCalendarData* const row = calendar.FirstRowOf(season);
    return row ? Localized(row->nameLocId) : "";
}

bool SeasonalManager::TryParseSeason(std::string_view text, FilterEnum& season) {
    const auto found = engine::FindMember<FilterEnum>(text, true);
    // Written on failure too, as None, so callers must go by the result.
    season = found.value_or(FilterEnum::None);
    return found.has_value();
}

bool SeasonalManager::TryGetSeasonIfActive(FilterEnum season, int32_t year, int32_t month, DateTime activityDate, int32_t& error,
                                           std::string& errorMessage) const {
    enum { None, NoSuchSeason, NotActive = 4 };
    const auto run = calendar.Find(season, year, month);
    // The codes are 0 for success, 1 if the calendar has no such run in that month and 4 if the
    // date lies outside it. The run is checked before its dates are read, and the moments of its
    // beginning and end still count as active.
    error = !run ? NoSuchSeason : activityDate < run->begin || activityDate > run->end ? NotActive : None;
    errorMessage = error == NoSuchSeason ? engine::Format(
                                               "Could not find season : --{0}--\nEither the firstActiveDay or endDate needs to "
                                               "match with month: --{1}-- and year --{2}--\n",
                                               engine::ToText(season), month, year)
                   : error == NotActive ? engine::Format("Season \"{0}\" is not currently active.", engine::ToText(season))
                                        : "";
    return error == None;
}

// ---- What it brings besides

float SeasonalManager::GetBoost(RewardEnum boost) const {
    const SeasonalEventMilestoneTracker* const tracker = EventMilestoneTracker();
    if (!tracker || !SystemManager::IsPlayingMainPark()) return 0;
    // More may have been reached than today's table has. With 12 reached and 10 in the table, the
    // boost of number 10 holds.
    const int32_t reached = std::min(tracker->GetHighestMilestoneNumberCompleted(), static_cast<int32_t>(tracker->Milestones().size()));
    // The first match counts and nothing is added up. The amount is in percent, so 25 gives 0.25;
    // the cast before the division keeps the fraction.
    for (const SeasonReward& reward : tracker->GetRewards(reached))
        if (reward.type == boost || reward.seasonPassType == boost) return static_cast<float>(reward.intAmount) / 100;
    return 0;
}
float SeasonalManager::GetCurrentSeasonalPeepsBoost() const { return GetBoost(RewardEnum::PeepBoost); }
float SeasonalManager::GetCurrentSeasonalRevenueBoost() const { return GetBoost(RewardEnum::RevenueBoost); }

const SeasonalAdData* SeasonalManager::FindAd(FilterEnum season) const {
    const auto found = std::ranges::find(ads, season, &SeasonalAdData::season);
    return found == ads.end() ? nullptr : &*found;
}

// A pack taken at 10:00 with a cooldown of 240 minutes makes the next one due at 14:00. The time
// of the last claim is shared by all seasons, so a new one doesn't shorten the wait.
DateTime SeasonalManager::GetNextAdTime() const {
    const SeasonalAdData* const ad = FindAd(current.season);
    return lastSeasonalAdClaimTime + engine::TimeSpan::FromMinutes(ad ? ad->cooldownInMinutes : 0);
}

void SeasonalManager::GiveSeasonalAdPack(FilterEnum season) {
    const SeasonalAdData* const ad = FindAd(season);
    // Returns before the time is set, so a season without a row doesn't start a wait.
    if (!ad) return DebugTools::LogError("The season {0} has no pack for a video", engine::ToText(season));
    lastSeasonalAdClaimTime = Now();
    Save();
    Reward::Of(RewardEnum::CardPack, 1, ad->rewardPackID).Give(RewardOrigin::Reward, CameraUtils::ScreenCenter());
}

bool SeasonalManager::CanSeasonalCardsDropOutOfSeason(FilterEnum season) const {
    const DateTime now = Now();
    // One row that names the season and is active now is enough, provided that the player may use
    // seasons at all.
    return std::ranges::any_of(outOfSeasonDrops, [&](const auto& row) { return row.HasSeason(season) && row.IsActive(now); }) &&
           RequirementPerFeatureManager::Instance()->CanPlayerUseSeasons();
}

float SeasonalManager::GetSeasonShopCardsWeightBoost(FilterEnum season) const {
    const auto found = std::ranges::find(cardWeights, season, &SeasonalCardsWeightPercentageData::season);
    return found == cardWeights.end() ? 0 : found->percentageTakenFromRegularCards;
}

float SeasonalManager::GetOutOfSeasonCardDropRate() const {
    const DateTime now = Now();
    // Rows with a rate of 0 are passed over, or they would hide an active one behind them: of 0
    // and 0.05 the result is 0.05. Rates of several active rows aren't added, the first one
    // counts.
    const auto found = std::ranges::find_if(outOfSeasonDrops, [&](const auto& row) { return row.dropRate != 0 && row.IsActive(now); });
    return found != outOfSeasonDrops.end() && RequirementPerFeatureManager::Instance()->CanPlayerUseSeasons() ? found->dropRate : 0;
}

}  // namespace Kelvane::Orvo
