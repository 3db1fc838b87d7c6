#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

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

VIEW_ID(ScenarioRewardRecapView)

}  // namespace Kelvane::Orvo
