#pragma once
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

// The mall's screen.
class MallView final : public BaseView {
public:
    REFLECTED;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void CloseUi();

private:
    void OnBackButtonPressedCallBack() override { CloseUi(); }
};

}  // namespace Kelvane::Orvo
