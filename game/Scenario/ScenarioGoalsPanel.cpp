/*
 * Draws the goals of a scenario in three layers: the panel fills a card for each goal, the card a
 * row for each criterion, and the row turns one criterion into a text and a bar. The lists are
 * resized to the data on each Show. Progress comes from the goals that are handed in and not from
 * the played run, so the caller decides whose goals are seen.
 */
#include "game/Scenario/ScenarioGoalsPanel.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Player/TaskRewardPanel.h"
#include "game/Scenario/RewardDatabase.h"
#include "game/Scenario/ScenarioData.h"
#include "game/Scenario/ScenarioGoal.h"
#include "game/Scenario/ScenariosDatabase.h"
#include "game/UI/Animations/PopAnim.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ScenarioCriterionRow, description, progressText, progress)
REFLECT(Kelvane::Orvo::ScenarioGoalCard, medals, claimedMark, criteria, reward, popAnim)
REFLECT(Kelvane::Orvo::ScenarioGoalsPanel, goals, completionReward, vip)

namespace Kelvane::Orvo {

static std::string Number(int32_t value) {
    // Negative values become 0 first, as the cast to unsigned would make a huge number of -1.
    return Localization::Instance()->StringFormatGameCurrency(static_cast<uint64_t>(std::max(0, value)));
}

void ScenarioCriterionRow::Show(const GoalCriteria& criterion, bool isReached) {
    const std::string key = ScenariosDatabase::GetScenarioGoalLoc(criterion.criteriaHash);
    SetText(description, Localization::Instance()->GetFormatted(key, Number(criterion.goal), Number(criterion.secondGoal)));
    // A reached goal shows its criteria as just met, whatever the measured value is: with a goal
    // of 500 and a progress of 430 it reads 500/500.
    const int32_t value = isReached ? criterion.goal : criterion.goalProgress;
    SetText(progressText, Number(value) + "/" + Number(criterion.goal));
    if (!progress) return;
    // 30 of 120 fills a quarter, and more than the goal stays at 1. A goal of 0 can't be divided
    // by and shows a full bar.
    progress->SetProgressBarFill(criterion.goal > 0 ? std::clamp(static_cast<float>(value) / static_cast<float>(criterion.goal), 0.f, 1.f)
                                                    : 1);
    // The limit itself is still allowed: 10 of at most 10 stays green and 11 turns red. For a
    // reached goal value equals goal, so its bar is never red.
    const bool isOver = criterion.isNoMoreThanValueGoal && value > criterion.goal;
    if (const auto color = engine::Theme::Current().FindColor(isOver ? "rose" : "grass")) progress->SetProgressBarColor(*color);
}

static constexpr float PALE = 0.4f;
void ScenarioGoalCard::Show(const ScenarioGoal& goal, size_t place, const Reward& goalReward) {
    const bool isReached = goal.goalStatus != ScenarioGoalStatus::InProgress, isClaimed = goal.goalStatus == ScenarioGoalStatus::Claimed;
    for (size_t i = 0; i < medals.size(); ++i) {
        // The place picks the one medal that is shown; a place beyond the list shows none. The
        // entries must be set, as SetColor is called on them without a check.
        SetShown(medals[i], i == place);
        medals[i]->SetColor({1, 1, 1, isReached ? 1 : PALE});
    }
    SetShown(claimedMark, isClaimed);
    SetShown(reward, !isClaimed);
    if (reward && !isClaimed) reward->Show(goalReward);
    if (!criteria) return;
    const auto rows = criteria->Resize<ScenarioCriterionRow>(goal.listOfGoalCriteria.size());
    for (size_t i = 0; i < rows.size(); ++i) rows[i]->Show(goal.listOfGoalCriteria[i], isReached);
}
void ScenarioGoalCard::Pop() {
    if (popAnim) popAnim->Replay();
}

void ScenarioGoalsPanel::Show(const ScenarioData& scenario, const std::vector<ScenarioGoal>& scenarioGoals) {
    if (completionReward) completionReward->Show(RewardDatabase::GetReward(scenario.completionReward));
    SetShown(vip, Account::Instance()->IsVIP());
    if (!goals) return;
    const auto cards = goals->Resize<ScenarioGoalCard>(scenarioGoals.size());
    // The place in the list picks both the medal and the column of rewards. Rows that were stored
    // with the goal go before those of the table.
    for (size_t i = 0; i < cards.size(); ++i) cards[i]->Show(scenarioGoals[i], i, scenarioGoals[i].GetReward(scenario.GetGoalRewards(i)));
}
void ScenarioGoalsPanel::Pop() {
    if (!goals) return;
    for (ScenarioGoalCard* const card : goals->Rows<ScenarioGoalCard>()) card->Pop();
}

}  // namespace Kelvane::Orvo
