#pragma once
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

class TaskRewardPanel;

// On the map between the parks, when the player has come home from a finished scenario: all that it has brought, and the button that pays
// it.
class ScenarioRewardRecapView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void UI_ClaimScenario();

private:
    TaskRewardPanel* reward = nullptr;
};

}  // namespace Kelvane::Orvo
