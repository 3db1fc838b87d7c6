#pragma once
#include "game/ViewManager/BaseView.h"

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

}  // namespace Kelvane::Orvo
