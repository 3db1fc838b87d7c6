#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class ScenarioGoalsPanel;

// The scenario's time is over: what was reached in it. From here the player goes home with it, or looks at the park once more.
class ScenarioGoalRewardView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void UI_ClaimReward();
    void UI_StartScenarioScreenshotMode();

private:
    ScenarioGoalsPanel* goals = nullptr;
    engine::Label* coinsToCollect = nullptr;  // the cash in the park's buildings
};

VIEW_ID(ScenarioGoalRewardView)

}  // namespace Kelvane::Orvo
