#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// What each medal of a scenario adds to the value of the player's parks.
class ScenarioMedalsValuesPanel final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void UI_ClosePopup() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { UI_ClosePopup(); }

    engine::Label *bronzeValueLabel = nullptr, *silverValueLabel = nullptr, *goldValueLabel = nullptr;
};

VIEW_ID(ScenarioMedalsValuesPanel)

}  // namespace Kelvane::Orvo
