/*
 * Ties the mall screen's back button to CloseUi, the same way out that reflection exposes to the
 * interface.
 */
#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// The mall's screen.
class MallView final : public BaseView {
public:
    REFLECTED;
    void TransitionIn() override;
    void CloseUi();

private:
    void OnBackButtonPressedCallBack() override { CloseUi(); }
};

VIEW_ID(MallView)

}  // namespace Kelvane::Orvo
