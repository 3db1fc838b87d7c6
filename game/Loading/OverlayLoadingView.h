#pragma once
#include "game/ViewManager/BaseView.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// Holds the whole screen while an answer from outside is awaited. Opened with a text, it shows that.
class OverlayLoadingView final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    bool TransitionIn(const engine::Data& data) override;
    void UpdateView(const engine::Data& data) override;

private:
    void OnBackButtonPressedCallBack() override {}  // it holds that, too
    engine::Label* text = nullptr;
};

}  // namespace Kelvane::Orvo
