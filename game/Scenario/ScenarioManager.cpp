#include "game/Scenario/ScenarioManager.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Scenario/Scenario.h"

namespace Kelvane::Orvo {

std::shared_ptr<Scenario> ScenarioManager::GetPlayedScenario() {
    return SystemManager::IsPlayingScenario() && Instance() ? Instance()->currentScenario : nullptr;
}
void ScenarioManager::StartScenario(ScenarioType) { NOT_BUILT_YET("going on with a scenario"); }
bool ScenarioManager::AreRidesUnbreakable() {
    if (GetPlayedScenario()) NOT_BUILT_YET("the twists of scenarios: all rides can break");
    return false;
}
bool ScenarioManager::CanBuildPaths() {
    if (GetPlayedScenario()) NOT_BUILT_YET("the twists of scenarios: paths can be built");
    return true;
}
bool ScenarioManager::ValidatePathBuilding() { return CanBuildPaths(); }
bool ScenarioManager::IsCurrentScenarioCompleted() { return false; }
bool ScenarioManager::CanChangeEntitiesPrice() {
    if (GetPlayedScenario()) NOT_BUILT_YET("the twists of scenarios: prices can be changed");
    return true;
}
bool ScenarioManager::ForceFreeRides() { return false; }
bool ScenarioManager::IsLandmarkAvailable(LandmarkMarkerEnum) { return true; }
std::string ScenarioManager::GetCurrentScenarioIdentificationName() {
    if (Instance() && Instance()->currentScenario) return Instance()->currentScenario->IdentificationName;
    NOT_BUILT_YET("scenarios: none is current");
    return {};
}

}  // namespace Kelvane::Orvo
