/*
 * Builds a run of a scenario from its table row and carries its goals forward as the park changes.
 * MakeGoals turns three groups of columns into goals; MeasureGoals then gets current values from
 * ScenarioCriteria and completes goals strictly in order. That order is why a single number, as
 * CountWonGoals gives it, can say which goals are won.
 */
#include "game/Scenario/Scenario.h"

#include <algorithm>
#include <utility>

#include "engine/core/Text.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Park/Landmarks/LandmarksManagerTypes.h"
#include "game/Park/ParkConstants.h"
#include "game/Scenario/ScenarioCriteria.h"
#include "game/Scenario/ScenarioData.h"
#include "game/Scenario/ScenarioManager.h"

namespace Kelvane::Orvo {

std::vector<ScenarioGoal> Scenario::MakeGoals(const ScenarioData& row, int32_t wonGoals) {
    std::vector<ScenarioGoal> result;
    const auto add = [&](const auto& names, const auto& values, const auto& thresholds) {
        ScenarioGoal goal;
        // The size before the push is the index of this goal: with wonGoals 2, goals 0 and 1 start
        // as Claimed and goal 2 as InProgress.
        goal.goalStatus = static_cast<int32_t>(result.size()) < wonGoals ? ScenarioGoalStatus::Claimed : ScenarioGoalStatus::InProgress;
        // Names and values are paired up to the shorter list; a missing threshold becomes 0.
        for (size_t i = 0; i < std::min(names.size(), values.size()); ++i) {
            GoalCriteria criterion;
            criterion.criteriaHash = engine::TextHash(names[i]);
            criterion.goal = values[i];
            criterion.secondGoal = i < thresholds.size() ? thresholds[i] : 0;
            criterion.isNoMoreThanValueGoal = names[i].find("Max") != std::string::npos;
            goal.listOfGoalCriteria.push_back(criterion);
        }
        result.push_back(std::move(goal));
    };
    add(row.goal1Criteria, row.goal1Value, row.goal1SecondValue);
    add(row.goal2Criteria, row.goal2Value, row.goal2SecondValue);
    add(row.goal3Criteria, row.goal3Value, row.goal3SecondValue);
    return result;
}

// Reads through data, since row has been moved from by then. This relies on data being declared
// before the members built from it, and row must not be null.
Scenario::Scenario(ScenarioType scenario, std::shared_ptr<const ScenarioData> row, int32_t wonGoals)
    : id(scenario),
      data(std::move(row)),
      IdentificationName(data->identificationName),
      rules(ScenarioRules::Of(*data)),
      goals(MakeGoals(*data, wonGoals)) {}

// The known ones are small, and their parks have little around them.
static bool IsSmall(const Scenario& scenario) { return engine::FindMember<ScenarioType>(scenario.IdentificationName).has_value(); }

Point Scenario::GetLevelSize() const {
    return IsSmall(*this) ? ParkConstants::LEVEL_SIZE_SMALL_SCENARIO : ParkConstants::LEVEL_SIZE_SCENARIO_PARK;
}

bool Scenario::IsLandmarkAvailable(LandmarkMarkerEnum landmark) const {
    if (IsSmall(*this)) return landmark == LandmarkMarkerEnum::TrainStation || landmark == LandmarkMarkerEnum::Billboard;
    return landmark != LandmarkMarkerEnum::CorpMall && landmark != LandmarkMarkerEnum::ArcadePalace;
}

std::optional<engine::DateTime> Scenario::EndTime() const {
    if (!startTime || !data) return {};
    return *startTime + engine::TimeSpan::FromDays(data->duration);
}

// Completed counts as won just like Claimed: Claimed, Completed, InProgress gives 2. With no open
// goal it is the number of goals.
int32_t Scenario::CountWonGoals() const {
    const auto open = std::ranges::find(goals, ScenarioGoalStatus::InProgress, &ScenarioGoal::goalStatus);
    return static_cast<int32_t>(open - goals.begin());
}

bool Scenario::MeasureGoals() {
    bool isNew = false, isPreviousReached = true;
    for (ScenarioGoal& goal : goals) {
        if (goal.goalStatus == ScenarioGoalStatus::InProgress) {
            bool isReached = isPreviousReached;  // the others are measured all the same, for their bars
            for (GoalCriteria& criterion : goal.listOfGoalCriteria) {
                const std::optional<int32_t> value = ScenarioCriteria::Measure(criterion, *this);
                // A criterion without a value keeps its progress and does not hold the goal back.
                if (!value) continue;
                // The exchange must run every time to store the value, so it may not move behind a
                // short-circuiting ||.
                isNew |= std::exchange(criterion.goalProgress, *value) != *value;
                isReached &= criterion.IsMet();
            }
            if (isReached) goal.goalStatus = ScenarioGoalStatus::Completed;
            // A goal can complete with no number changed, just because the one before it did.
            isNew |= isReached;
        }
        isPreviousReached = goal.goalStatus != ScenarioGoalStatus::InProgress;
    }
    return isNew;
}

std::optional<double> Scenario::DaysSinceStart() const {
    if (!startTime) return {};
    return (TimeManager::Instance().GetDateTime() - *startTime).TotalDays();
}

}  // namespace Kelvane::Orvo
