#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// The log's newest lines on the screen, for devices without a terminal. Opened by a cheat.
class LogWindow final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void UI_Copy();
    void UI_CloseView() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { UI_CloseView(); }

    engine::Label* lines = nullptr;
};

VIEW_ID(LogWindow)

}  // namespace Kelvane::Orvo
