#include "game/Scenario/ScenarioResearchManager.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void ScenarioResearchManager::Load(IGameDataProvider&) { NOT_BUILT_YET(""); }
void ScenarioResearchManager::Dispose() { NOT_BUILT_YET(""); }
engine::TimeSpan ScenarioResearchManager::GetDuration(const ScenarioResearchTable&) const {
    NOT_BUILT_YET("");
    return {};
}
bool ScenarioResearchManager::Research(size_t) {
    NOT_BUILT_YET("");
    return false;
}
const ScenarioResearchTable* ScenarioResearchManager::GetCurrent() const {
    NOT_BUILT_YET("");
    return nullptr;
}
std::optional<engine::DateTime> ScenarioResearchManager::GetEnd() const {
    NOT_BUILT_YET("");
    return {};
}
bool ScenarioResearchManager::IsReady() const {
    NOT_BUILT_YET("");
    return false;
}
bool ScenarioResearchManager::CanShorten() const {
    NOT_BUILT_YET("");
    return false;
}
engine::Task<> ScenarioResearchManager::Shorten() {
    NOT_BUILT_YET("");
    co_return;
}
void ScenarioResearchManager::GiveReward() { NOT_BUILT_YET(""); }
void ScenarioResearchManager::ReadRecord() { NOT_BUILT_YET(""); }
void ScenarioResearchManager::WriteRecord() { NOT_BUILT_YET(""); }
void ScenarioResearchManager::SetEnd(std::optional<engine::DateTime>) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
