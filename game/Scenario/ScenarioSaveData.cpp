#include "game/Scenario/ScenarioSaveData.h"

#include "game/SaveManager/SaveFileNames.h"

REFLECT(Kelvane::Orvo::ScenarioSaveData, startTime, status, isEarlyClaimed)
REFLECT(Kelvane::Orvo::ScenarioGoalSaveData, listOfScenarioGoal)
REFLECT(Kelvane::Orvo::ScenarioResearchSaveData, pack, time, videoWatched, researchCount)

namespace Kelvane::Orvo {

std::string ScenarioSaveData::SAVE_PATH() const { return FILENAME_SCENARIO; }
std::string ScenarioGoalSaveData::SAVE_PATH() const { return FILENAME_SCENARIO_GOAL; }
std::string ScenarioResearchSaveData::SAVE_PATH() const { return FILENAME_SCENARIO_RESEARCH; }

}  // namespace Kelvane::Orvo
