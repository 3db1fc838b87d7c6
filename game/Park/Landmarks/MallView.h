#pragma once
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

class StandardMallView;

// The mall's screen.
class MallView final : public BaseView {
public:
    REFLECTED;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void CloseUi();

private:
    void OnBackButtonPressedCallBack() override { CloseUi(); }
    void OnOrientationChange();  // away from the camera's notch
    StandardMallView* standardMall = nullptr;
};

}  // namespace Kelvane::Orvo
