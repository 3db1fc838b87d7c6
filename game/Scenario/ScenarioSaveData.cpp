/*
 * Copies the state of a scenario, its goals and its research into plain records for three separate
 * files. Each CompileSaveData overwrites the whole record from the living object and returns the
 * record itself, so a call can be chained.
 */
#include "game/Scenario/ScenarioSaveData.h"

#include "game/Core/Time/DateUtils.h"
#include "game/SaveManager/SaveFileNames.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioResearchManager.h"

REFLECT(Kelvane::Orvo::ScenarioSaveData, startTime, status, isEarlyClaimed)
REFLECT(Kelvane::Orvo::ScenarioGoalSaveData, listOfScenarioGoal)
REFLECT(Kelvane::Orvo::ScenarioResearchSaveData, pack, time, videoWatched, researchCount)

namespace Kelvane::Orvo {

std::string ScenarioSaveData::SAVE_PATH() const { return FILENAME_SCENARIO; }
std::string ScenarioGoalSaveData::SAVE_PATH() const { return FILENAME_SCENARIO_GOAL; }
std::string ScenarioResearchSaveData::SAVE_PATH() const { return FILENAME_SCENARIO_RESEARCH; }

ScenarioSaveData& ScenarioSaveData::CompileSaveData(Scenario& scenario) {
    startTime = JsonUtilityX::DateTime2String(scenario.startTime);
    // The file holds the bare number, so the order of the status values must stay as it is, or
    // older files would mean something else.
    status = static_cast<int32_t>(scenario.status);
    isEarlyClaimed = scenario.isEarlyClaimed;
    return *this;
}

ScenarioGoalSaveData& ScenarioGoalSaveData::CompileSaveData(Scenario& scenario) {
    listOfScenarioGoal = scenario.goals;
    return *this;
}

ScenarioResearchSaveData& ScenarioResearchSaveData::CompileSaveData(ScenarioResearchManager& research) {
    pack = research.pack;
    // This is the end without the video's saving. It belongs together with videoWatched: only both
    // give the real end.
    time = JsonUtilityX::DateTime2String(research.time);
    videoWatched = research.videoWatched;
    researchCount = research.researchCount;
    return *this;
}

}  // namespace Kelvane::Orvo
