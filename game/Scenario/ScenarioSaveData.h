#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/SaveManager/SaveData.h"
#include "game/Scenario/ScenarioGoal.h"

// A scenario's own files. They stand in its folder and go with it.
namespace Kelvane::Orvo {

class Scenario;
class ScenarioResearchManager;

struct ScenarioSaveData final : SaveData<Whose::Scenario, Scenario, ScenarioSaveData> {
    REFLECTED;
    std::string startTime;
    int32_t status = 0;  // idle, in progress, completed
    bool isEarlyClaimed = false;

    std::string SAVE_PATH() const override;
    ScenarioSaveData& CompileSaveData(Scenario& scenario);
};

struct ScenarioGoalSaveData final : SaveData<Whose::Scenario, Scenario, ScenarioGoalSaveData> {
    REFLECTED;
    std::vector<ScenarioGoal> listOfScenarioGoal;

    std::string SAVE_PATH() const override;
    ScenarioGoalSaveData& CompileSaveData(Scenario& scenario);
};

struct ScenarioResearchSaveData final : SaveData<Whose::Scenario, ScenarioResearchManager, ScenarioResearchSaveData> {
    REFLECTED;
    std::string pack, time;  // what is researched, and until when
    bool videoWatched = false;
    int32_t researchCount = 0;

    std::string SAVE_PATH() const override;
    ScenarioResearchSaveData& CompileSaveData(ScenarioResearchManager& research);
};

}  // namespace Kelvane::Orvo
