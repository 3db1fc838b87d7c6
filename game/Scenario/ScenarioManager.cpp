#include "game/Scenario/ScenarioManager.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Player/TaskReward.h"
#include "game/Scenario/Scenario.h"

namespace Kelvane::Orvo {

std::shared_ptr<Scenario> ScenarioManager::GetPlayedScenario() {
    return SystemManager::IsPlayingScenario() && Instance() ? Instance()->currentScenario : nullptr;
}
void ScenarioManager::StartScenario(ScenarioType) { NOT_BUILT_YET("going on with a scenario"); }
bool ScenarioManager::IsCurrentScenarioCompleted() {
    const auto scenario = GetPlayedScenario();
    return scenario && scenario->status == ScenarioStatus::Completed;
}
bool ScenarioManager::AreRidesUnbreakable() {
    const auto scenario = GetPlayedScenario();
    return scenario && scenario->rules.unbreakableRides;
}
bool ScenarioManager::CanBuildPaths() {
    const auto scenario = GetPlayedScenario();
    return !scenario || scenario->rules.canBuildPaths;
}
bool ScenarioManager::ValidatePathBuilding() {
    if (!CanBuildPaths()) NOT_BUILT_YET("telling that a scenario has no paths to build");
    return CanBuildPaths();
}
bool ScenarioManager::CanChangeEntitiesPrice() {
    const auto scenario = GetPlayedScenario();
    return !scenario || scenario->rules.canChangeEntitiesPrice;
}
bool ScenarioManager::ForceFreeRides() {
    const auto scenario = GetPlayedScenario();
    return scenario && scenario->rules.forceFreeRides;
}
bool ScenarioManager::IsLandmarkAvailable(LandmarkMarkerEnum) { return true; }
void ScenarioManager::SetGatherCoinsAmountGoal(uint64_t) {}
std::string ScenarioManager::GetCurrentScenarioIdentificationName() {
    if (Instance() && Instance()->currentScenario) return Instance()->currentScenario->IdentificationName;
    NOT_BUILT_YET("scenarios: none is current");
    return {};
}

void ScenarioManager::Load() { NOT_BUILT_YET(""); }
void ScenarioManager::Dispose() { NOT_BUILT_YET(""); }
uint64_t ScenarioManager::CountCoinsInPark() {
    NOT_BUILT_YET("");
    return 0;
}
void ScenarioManager::TakeHome() { NOT_BUILT_YET(""); }
bool ScenarioManager::IsReadyToClaim() const {
    NOT_BUILT_YET("");
    return false;
}
TaskReward ScenarioManager::GetReward() const {
    NOT_BUILT_YET("");
    return {};
}
void ScenarioManager::ClaimScenario(const engine::Vector3&) { NOT_BUILT_YET(""); }
void ScenarioManager::CancelScenario() { NOT_BUILT_YET(""); }
int32_t ScenarioManager::GetResult(ScenarioType) {
    NOT_BUILT_YET("");
    return 0;
}
int32_t ScenarioManager::GetCompletedScenarioCount() {
    NOT_BUILT_YET("");
    return 0;
}
ScenarioProgress ScenarioManager::GetProgress(ScenarioType) const {
    NOT_BUILT_YET("");
    return {};
}
void ScenarioManager::OpenScenarioSummaryPopup() { NOT_BUILT_YET(""); }
void ScenarioManager::WatchGoals(bool) { NOT_BUILT_YET(""); }
void ScenarioManager::ReadRecord() { NOT_BUILT_YET(""); }
void ScenarioManager::Save() { NOT_BUILT_YET(""); }
void ScenarioManager::WatchTime() { NOT_BUILT_YET(""); }
void ScenarioManager::Complete() { NOT_BUILT_YET(""); }
void ScenarioManager::End() { NOT_BUILT_YET(""); }
void ScenarioManager::DeleteParkFiles() { NOT_BUILT_YET(""); }
void ScenarioManager::SendReminders(bool) const { NOT_BUILT_YET(""); }
engine::Task<> ScenarioManager::MeasureGoals() {
    NOT_BUILT_YET("");
    co_return;
}
void ScenarioManager::PayFameOfOldRuns() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
