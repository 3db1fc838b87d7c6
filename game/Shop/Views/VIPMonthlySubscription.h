#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// The terms of the subscription, to read: from the question before it is bought, and from the settings. The texts are the template's.
class VIPMonthlySubscription final : public BaseView {
public:
    REFLECTED;
    void SeeFullTermsOfUse();  // in the browser
    void UI_Close() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { UI_Close(); }
};

VIEW_ID(VIPMonthlySubscription)

}  // namespace Kelvane::Orvo
