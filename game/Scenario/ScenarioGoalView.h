#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class Countdown;
class ScenarioGoalsPanel;

// How far the goals of the scenario are, and how long it goes on. Who has reached one may end it early.
class ScenarioGoalView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void UI_OpenScenarioSummaryPopup();
    void UI_EarlyClaim();  // asks first; says so where no goal is reached yet
    void UI_CloseView() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }
    void Refresh();

    ScenarioGoalsPanel* goals = nullptr;
    Countdown* timer = nullptr;
    engine::Button* earlyClaimButton = nullptr;  // grey while no goal is reached
};

VIEW_ID(ScenarioGoalView)

}  // namespace Kelvane::Orvo
