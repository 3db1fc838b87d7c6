#include "game/Seasonal/SeasonalManager.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "engine/records/Enum.h"
#include "game/Backend/TitleDataManager.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/Timer.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/SaveManager/LateSave.h"
#include "game/Seasonal/SeasonalEventMilestoneTracker.h"
#include "game/Seasonal/SeasonalEventSaveData.h"
#include "game/Seasonal/SeasonalTypes.h"
#include "game/Shop/Shop.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 0, [](SystemManager&) { SeasonalManager::Create(); });

void SeasonalManager::SetCurrentSeason(FilterEnum season) {
    NOT_BUILT_YET("the calendar of seasons");
    current = {.season = season, .isOrdered = true};
    if (EventSystem::Instance()) EventSystem::Dispatch<SeasonalEvent::SeasonUpdated>(season);
}
bool SeasonalManager::CanSeasonalCardsDropOutOfSeason(FilterEnum) const {
    NOT_BUILT_YET("cards that drop out of season: there are none");
    return false;
}
float SeasonalManager::GetSeasonShopCardsWeightBoost(FilterEnum season) const {
    NOT_BUILT_YET("the seasons' shares of cards: a quarter");
    return season == FilterEnum::None ? 0 : 0.25f;
}
float SeasonalManager::GetOutOfSeasonCardDropRate() const { return 0; }

std::string SeasonalManager::GetSeasonLocalizedName(FilterEnum season) const {
    NOT_BUILT_YET("the names of seasonal events: those of the members");
    return std::string(engine::NameOf(season));
}
bool SeasonalManager::TryParseSeason(std::string_view text, FilterEnum& season) {
    const auto found = engine::FindMember<FilterEnum>(text, true);
    season = found.value_or(FilterEnum::None);
    return found.has_value();
}
bool SeasonalManager::TryGetSeasonIfActive(FilterEnum season, int32_t year, int32_t month, engine::DateTime, int32_t& error,
                                           std::string& errorMessage) const {
    NOT_BUILT_YET("the calendar of seasons: empty");
    error = 1;
    errorMessage = engine::Format(
        "Could not find season : --{0}--\nEither the firstActiveDay or endDate needs to match with month: --{1}-- and year --{2}--\n",
        engine::ToText(season), month, year);
    return false;
}

using engine::DateTime;

// ---- A season begins and ends

void SeasonalManager::Load() {
    IGameDataProvider& tables = SystemManager::Instance()->StaticGameDataProvider();
    const TitleDataManager& titles = *TitleDataManager::Instance();
    calendar = {tables.GetNonNullInstances<SeasonCalendarData>(), titles.SeasonStartTimeValue(), titles.SeasonalValue()};
    ads = tables.GetNonNullInstances<SeasonalAdData>();
    cardWeights = tables.GetNonNullInstances<SeasonalCardsWeightPercentageData>();
    outOfSeasonDrops = tables.GetNonNullInstances<OutOfSeasonCardDropData>();
    LoadSeason();
    lateSave = engine::Make<LateSave>(engine::Callback<>{this, &SeasonalManager::WriteRecords});
    EventSystem::Register<GameplayEvent, GameStateEvent, UIEvent>(this);
    Refresh();
}

void SeasonalManager::LoadSeason() {
    const auto record = SeasonalEventSaveData::LoadSaveData();
    if (!record) return;
    seasonalMissionsTrackingInitialValue = record->seasonalMissionsTrackingInitialValue;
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
    const auto free = ended->GetUnclaimed(RewardTrack::Free),
               paid = hadPass ? ended->GetUnclaimed(RewardTrack::Paid) : std::vector<int32_t>();
    if (free.empty() && paid.empty()) return;

    const auto rows = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<OneTimePopupDisplayData>();
    const auto row = std::ranges::find(rows, "EndOfSeasonRewardClaim", &OneTimePopupDisplayData::methodId);
    // Before the ceremonies of what it tells of, which are as urgent and come behind it.
    if (row == rows.end() || !popups->ShowDynamicPopup({.popupName = row->popupName}, ModalPanelPriorityEnum::Critical))
        DebugTools::LogError("There is no pop-up for the unclaimed rewards of a season");
    for (const int32_t number : free) ended->Claim(number, RewardTrack::Free);
    for (const int32_t number : paid) ended->Claim(number, RewardTrack::Paid);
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

void SeasonalManager::Dispose() { NOT_BUILT_YET(""); }
engine::TimeSpan SeasonalManager::GetCurrentSeasonTimeLeft() const {
    NOT_BUILT_YET("");
    return {};
}
int32_t SeasonalManager::GetDayOfCurrentSeason() const {
    NOT_BUILT_YET("");
    return 0;
}
int32_t SeasonalManager::GetCompletedMissionsCount() const {
    NOT_BUILT_YET("");
    return 0;
}
float SeasonalManager::GetCurrentSeasonalPeepsBoost() const {
    NOT_BUILT_YET("");
    return 0;
}
float SeasonalManager::GetCurrentSeasonalRevenueBoost() const {
    NOT_BUILT_YET("");
    return 0;
}
engine::DateTime SeasonalManager::GetNextAdTime() const {
    NOT_BUILT_YET("");
    return {};
}
void SeasonalManager::GiveSeasonalAdPack() { NOT_BUILT_YET(""); }
engine::DateTime SeasonalManager::Now() {
    NOT_BUILT_YET("");
    return {};
}
float SeasonalManager::GetBoost(RewardEnum) const {
    NOT_BUILT_YET("");
    return 0;
}
}  // namespace Kelvane::Orvo
