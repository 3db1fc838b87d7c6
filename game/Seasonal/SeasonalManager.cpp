#include "game/Seasonal/SeasonalManager.h"

#include <algorithm>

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
    LoadSeason();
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
    const auto record = SeasonalEventSaveData::LoadSaveData();
    if (!record) return;
    const int32_t missions = record->seasonalMissionsTrackingInitialValue;
    seasonalMissionsTrackingInitialValue = missions >= 0 ? missions : Account::Instance()->GetRecord().missionsCompletedCount;
    lastSeasonalAdClaimTime = JsonUtilityX::String2DateTime(record->lastSeasonalAdClaimTime).value_or(DateTime{});
    const DateTime lastPlayed = JsonUtilityX::String2DateTime(record->lastPlayedSeasonTime).value_or(DateTime{});
    const auto run = calendar.Find(record->lastPlayedSeason, lastPlayed.Year(), lastPlayed.Month());
    if (!run || !*run) return;  // too long ago: its row has gone
    current = *run;
    milestones = engine::Make<SeasonalEventMilestoneTracker>(current, SystemManager::Instance()->StaticGameDataProvider(), true);
}

void SeasonalManager::Refresh() {
    if (SystemManager::IsInCorpChallenge()) return;
    if (calendar.IsPaused()) {  // as it was before, once the pause is over
        current = {};
        return;
    }
    const bool hasLevel = RequirementPerFeatureManager::Instance()->CanPlayerUseSeasons();
    if (const SeasonRun now = hasLevel ? calendar.At(Now()) : SeasonRun{}; now != current) {
        if (current) StopSeason();
        // There is one record for both: what the player has still to get of the last one comes first, in the main park.
        if (now && !endedMilestones) StartSeason(now);
    } else {
        current = now;  // the operators may have ordered what runs anyway
    }
    ArmTimer();
}

void SeasonalManager::ArmTimer() {
    timer.reset();
    const DateTime now = Now();
    const auto next = calendar.NextChange(current, now);
    if (!next) return;
    timer = Timer::CreateTimer(this, &SeasonalManager::Refresh, *next - now);
    timer->StartGameplayTimer();
}

void SeasonalManager::StartSeason(const SeasonRun& run) {
    current = run;
    seasonalMissionsTrackingInitialValue = Account::Instance()->GetRecord().missionsCompletedCount;
    milestones = engine::Make<SeasonalEventMilestoneTracker>(run, SystemManager::Instance()->StaticGameDataProvider(), false);
    Save();
    EventSystem::Dispatch<SeasonalEvent::SeasonUpdated>(run.season);
}

void SeasonalManager::StopSeason() {
    milestones->Expire();
    WriteRecords();  // who leaves before the main park opens finds the season again, and its end with it
    const auto ended = std::exchange(milestones, nullptr);
    current = {};
    if (!ended->GetUnclaimed(RewardTrack::Free).empty() || !ended->GetUnclaimed(RewardTrack::Paid).empty()) endedMilestones = ended;
    EventSystem::Dispatch<SeasonalEvent::SeasonUpdated>(FilterEnum::None);
    GiveUnclaimedRewards();
}

void SeasonalManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ParkEntered) GiveUnclaimedRewards();
    if (gameEvent == GameStateEvent::ParkEntered || gameEvent == GameStateEvent::ParkHubEntered || gameEvent == GameStateEvent::LevelUp)
        Refresh();
    if (!EventMilestoneTracker() || !SystemManager::IsPlayingMainPark()) return;  // other parks have cards of their own
    if (gameEvent != GameStateEvent::ParkEntered && gameEvent != GameplayEvent::MissionCompleted && gameEvent != UIEvent::CardUpgradeEnded)
        return;
    milestones->RefreshCompletion();
    Save();
}

// All of it is the player's before the pop-up: however it closes, and even if it never opens, nothing is lost.
void SeasonalManager::GiveUnclaimedRewards() {
    DynamicPopupSystem* const popups = DynamicPopupSystem::Instance();
    if (!endedMilestones || !popups || !CardInventory::HasInstance() || !SystemManager::IsPlayingMainPark()) return;
    const auto ended = std::exchange(endedMilestones, nullptr);
    const bool hadPass = CardInventory::Instance()->HasSeasonPass(ended->Run().end, ended->Run().season);
    Reward left = ended->ClaimAll(RewardTrack::Free);
    if (hadPass) left += ended->ClaimAll(RewardTrack::Paid);
    if (left.IsEmpty()) return;

    const auto rows = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<OneTimePopupDisplayData>();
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

void SeasonalManager::WriteRecords() {
    if (!current) return;
    SeasonalEventSaveData::CreateSaveDataObject(*this)->Save();
    milestones->Save();
    Account::Instance()->SaveAccount();
}

SeasonalEventSaveData& SeasonalEventSaveData::CompileSaveData(SeasonalManager& seasons) {
    seasonalMissionsTrackingInitialValue = seasons.seasonalMissionsTrackingInitialValue;
    lastSeasonalAdClaimTime = JsonUtilityX::DateTime2String(seasons.lastSeasonalAdClaimTime);
    lastPlayedSeason = seasons.CurrentSeason();
    // By its month the run is found again. One that ended long ago, or that the operators ordered at another time, must be found too.
    const SeasonRun& run = seasons.Current();
    const DateTime now = SeasonalManager::Now();
    lastPlayedSeasonTime = JsonUtilityX::DateTime2String(run.eventID.empty() ? now : std::clamp(now, run.begin, run.end));
    return *this;
}

void SeasonalManager::SetCurrentSeason(FilterEnum season) {
    if (lateSave) {
        calendar.SetOrder(engine::ToText(season));
        return Refresh();
    }
    current = {.season = season, .isOrdered = true};  // without tables and a player there is nothing to begin
    if (EventSystem::Instance()) EventSystem::Dispatch<SeasonalEvent::SeasonUpdated>(season);
}

// ---- Questions

int32_t SeasonalManager::GetDayOfCurrentSeason() const { return current ? (Now() - current.begin.Date()).Days() + 1 : 0; }

int32_t SeasonalManager::GetCompletedMissionsCount() const {
    return std::max(0, Account::Instance()->GetRecord().missionsCompletedCount - std::max(0, seasonalMissionsTrackingInitialValue));
}

std::string SeasonalManager::GetSeasonLocalizedName(FilterEnum season) const {
    const SeasonCalendarData* const row = calendar.FirstRowOf(season);
    return row ? Localized(row->nameLocId) : "";
}

bool SeasonalManager::TryParseSeason(std::string_view text, FilterEnum& season) {
    const auto found = engine::FindMember<FilterEnum>(text, true);
    season = found.value_or(FilterEnum::None);
    return found.has_value();
}

bool SeasonalManager::TryGetSeasonIfActive(FilterEnum season, int32_t year, int32_t month, DateTime activityDate, int32_t& error,
                                           std::string& errorMessage) const {
    enum { None, NoSuchSeason, NotActive = 4 };
    const auto run = calendar.Find(season, year, month);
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
    const int32_t reached = tracker && SystemManager::IsPlayingMainPark() ? tracker->GetHighestMilestoneNumberCompleted() : 0;
    if (reached == 0) return 0;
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

DateTime SeasonalManager::GetNextAdTime() const {
    const SeasonalAdData* const ad = FindAd(current.season);
    return lastSeasonalAdClaimTime + engine::TimeSpan::FromMinutes(ad ? ad->cooldownInMinutes : 0);
}

void SeasonalManager::GiveSeasonalAdPack(FilterEnum season) {
    const SeasonalAdData* const ad = FindAd(season);
    if (!ad) return DebugTools::LogError("The season {0} has no pack for a video", engine::ToText(season));
    lastSeasonalAdClaimTime = Now();
    Save();
    Reward::Of(RewardEnum::CardPack, 1, ad->rewardPackID).Give(RewardOrigin::Reward, CameraUtils::ScreenCenter());
}

bool SeasonalManager::CanSeasonalCardsDropOutOfSeason(FilterEnum season) const {
    const DateTime now = Now();
    return std::ranges::any_of(outOfSeasonDrops, [&](const auto& row) { return row.HasSeason(season) && row.IsActive(now); }) &&
           RequirementPerFeatureManager::Instance()->CanPlayerUseSeasons();
}

float SeasonalManager::GetSeasonShopCardsWeightBoost(FilterEnum season) const {
    const auto found = std::ranges::find(cardWeights, season, &SeasonalCardsWeightPercentageData::season);
    return found == cardWeights.end() ? 0 : found->percentageTakenFromRegularCards;
}

float SeasonalManager::GetOutOfSeasonCardDropRate() const {
    const DateTime now = Now();
    const auto found = std::ranges::find_if(outOfSeasonDrops, [&](const auto& row) { return row.dropRate != 0 && row.IsActive(now); });
    return found != outOfSeasonDrops.end() && RequirementPerFeatureManager::Instance()->CanPlayerUseSeasons() ? found->dropRate : 0;
}

}  // namespace Kelvane::Orvo
