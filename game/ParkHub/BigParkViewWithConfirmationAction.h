#pragma once
#include "engine/core/Callback.h"
#include "game/ViewManager/BaseView.h"

namespace Kelvane::Orvo {

// The base of the bigger park's dialogs. Its update may bring what the confirmation does, an engine::Callback<>;
// anything else takes that away.
class BigParkViewWithConfirmationAction : public BaseView {
public:
    REFLECTED;
    void TransitionIn() override;
    void UpdateView(const engine::Data& data) override;
    virtual void UI_ConfirmationButton();  // closes it first
    void UI_FAQButton();
    void UI_CloseButton();

private:
    void OnBackButtonPressedCallBack() override { UI_CloseButton(); }
    engine::SceneObject* questions = nullptr;  // the button to the support, where there is one
    engine::Callback<> confirmationButtonCallback;
};

}  // namespace Kelvane::Orvo
