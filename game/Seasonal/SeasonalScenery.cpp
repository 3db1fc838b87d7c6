#include "game/Seasonal/SeasonalScenery.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

// Whoever opens a place waits for this, so it always answers.
static engine::Task<> AnswerInNextFrame(engine::Callback<> onLoaded) {
    co_await engine::NextFrame();
    onLoaded();
}
void SeasonalScenery::LoadSeasonalPark(engine::Callback<> onSeasonalSceneLoaded) {
    NOT_BUILT_YET("the scenery of the seasons: there is none");
    engine::StartTask(AnswerInNextFrame(std::move(onSeasonalSceneLoaded)));
}
void SeasonalScenery::LoadSeasonalParkHub(engine::Callback<> onSeasonalSceneLoaded) { LoadSeasonalPark(std::move(onSeasonalSceneLoaded)); }
void SeasonalScenery::DispatchSeasonalEvent() const {}

bool SeasonalScenery::IsSeasonalFXDisabled() {
    NOT_BUILT_YET("");
    return false;
}
void SeasonalScenery::SetSeasonalFXDisabled(bool) { NOT_BUILT_YET(""); }
void SeasonalScenery::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
std::string SeasonalScenery::ChooseScene() const {
    NOT_BUILT_YET("");
    return {};
}
engine::Task<> SeasonalScenery::Load(std::string, engine::Callback<>) {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> SeasonalScenery::ReloadBehindCurtain() {
    NOT_BUILT_YET("");
    co_return;
}
void SeasonalScenery::ColorGround(FilterEnum) const { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
