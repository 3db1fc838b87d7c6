#include "game/Seasonal/SeasonalManager.h"

#include "engine/core/Format.h"
#include "engine/core/Task.h"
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
    currentSeason = season;
    if (EventSystem::Instance()) EventSystem::Dispatch<SeasonalEvent::SeasonUpdated>(season);
}
// Whoever opens a place waits for this, so it always answers.
static engine::Task<> AnswerInNextFrame(engine::Callback<> onLoaded) {
    co_await engine::NextFrame();
    onLoaded();
}
void SeasonalManager::LoadSeasonalPark(engine::Callback<> onSeasonalSceneLoaded) {
    NOT_BUILT_YET("the scenery of the seasons: there is none");
    engine::StartTask(AnswerInNextFrame(std::move(onSeasonalSceneLoaded)));
}
void SeasonalManager::LoadSeasonalParkHub(engine::Callback<> onSeasonalSceneLoaded) {
    LoadSeasonalPark(std::move(onSeasonalSceneLoaded));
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

}  // namespace Kelvane::Orvo
