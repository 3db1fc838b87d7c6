#include "game/Seasonal/SeasonalManager.h"

#include "engine/core/Format.h"
#include "engine/records/Enum.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Seasonal/SeasonalTypes.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 0, [](SystemManager&) {
    if (!SeasonalManager::HasInstance()) SeasonalManager::Create();
});
static const bool left = StartUp::Add(StartUpMoment::Reload, 2, [](SystemManager&) { SeasonalManager::LetGo(); });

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

void SeasonalManager::Load() { NOT_BUILT_YET(""); }
void SeasonalManager::Dispose() { NOT_BUILT_YET(""); }
void SeasonalManager::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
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
void SeasonalManager::Refresh() { NOT_BUILT_YET(""); }
void SeasonalManager::Save() { NOT_BUILT_YET(""); }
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
void SeasonalManager::LoadSeason() { NOT_BUILT_YET(""); }
void SeasonalManager::StartSeason(const SeasonRun&) { NOT_BUILT_YET(""); }
void SeasonalManager::StopSeason() { NOT_BUILT_YET(""); }
void SeasonalManager::ArmTimer() { NOT_BUILT_YET(""); }
float SeasonalManager::GetBoost(RewardEnum) const {
    NOT_BUILT_YET("");
    return 0;
}
void SeasonalManager::GiveUnclaimedRewards() { NOT_BUILT_YET(""); }
void SeasonalManager::WriteRecords() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
