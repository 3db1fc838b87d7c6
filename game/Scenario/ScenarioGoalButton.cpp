/*
 * Keeps the goals button up to date in two ways. The countdown and the badge change when the
 * manager reports a change, while the ring is worked out in each update from the time that has
 * passed. Without a played scenario the widgets stay as they are.
 */
#include "game/Scenario/ScenarioGoalButton.h"

#include <algorithm>
#include <cmath>

#include "engine/ui/Image.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioData.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/UI/Widgets/BadgeCounter.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT(Kelvane::Orvo::ScenarioGoalButton, timer, timerImage, badge)

namespace Kelvane::Orvo {

void ScenarioGoalButton::OnEnabled() {
    ScenarioManager::Instance()->onChanged.Add({this, &ScenarioGoalButton::Refresh});
    Refresh();
}
void ScenarioGoalButton::OnDisabled() {
    // The manager may be gone before the button is, so it is checked here, though OnEnabled relies
    // on it.
    if (ScenarioManager* const scenarios = ScenarioManager::Instance()) scenarios->onChanged.Remove({this, &ScenarioGoalButton::Refresh});
}

void ScenarioGoalButton::OnUpdate() {
    constexpr double STEPS = 100;  // only a new one draws the ring again
    const auto run = ScenarioManager::GetPlayedScenario();
    const auto days = run ? run->DaysSinceStart() : std::nullopt;
    // Rounded down to whole hundredths: 2.5 of 7 days is 0.357 and fills 0.35. A duration of 0 is
    // kept out, as it is the divisor.
    if (timerImage && days && run->data->duration > 0)
        timerImage->SetFillAmount(static_cast<float>(std::floor(std::clamp(*days / run->data->duration, 0., 1.) * STEPS) / STEPS));
}

void ScenarioGoalButton::Refresh() {
    const auto run = ScenarioManager::GetPlayedScenario();
    if (!run) return;
    if (timer && run->EndTime()) timer->CountTo(*run->EndTime());
    // Claimed goals don't count, since they were paid by an earlier run.
    const auto reached = std::ranges::count(run->goals, ScenarioGoalStatus::Completed, &ScenarioGoal::goalStatus);
    if (badge) badge->RefreshTextValue(static_cast<int32_t>(reached));
}

}  // namespace Kelvane::Orvo
