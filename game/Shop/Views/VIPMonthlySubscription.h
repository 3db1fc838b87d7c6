#pragma once
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

class PackPrice;

// The terms of the subscription, to read: from the question before it is bought, which can be answered here too, and from the settings. The
// texts are the template's.
class VIPMonthlySubscription final : public BaseView {
public:
    REFLECTED;
    using BaseView::TransitionIn;
    void TransitionIn() override;
    void ConfirmPurchase();
    void SeeFullTermsOfUse();  // in the browser
    void Unsubscribe();        // there too: only the store can end it
    void UI_Close() { Close(); }

private:
    void OnBackButtonPressedCallBack() override { UI_Close(); }

    engine::SceneObject* purchaseButton = nullptr;     // only while the question waits
    engine::SceneObject* unsubscribeButton = nullptr;  // only for subscribers
    PackPrice* cost = nullptr;
};

VIEW_ID(VIPMonthlySubscription)

}  // namespace Kelvane::Orvo
