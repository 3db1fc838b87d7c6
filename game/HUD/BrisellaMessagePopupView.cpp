/*
 * Shows the advisor's message with its optional rewards and runs an action when the player agrees.
 * Open hands a MessageConfig to the panels manager as view parameters, and UpdateView copies it
 * into config and fills the widgets from it. The button handlers then read config to decide
 * whether the action runs or the popup merely closes.
 */
#include "game/HUD/BrisellaMessagePopupView.h"

#include <utility>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(BrisellaMessagePopupView, messageTitle, messageText, okButtonText, rewardsParent, rewardTicket, rewardHeart, rewardPack, rewardSkin,
        rewardTicketAmountText, rewardHeartAmountText, rewardPackAmountText, rewardSkinAmountText, closeButton)
REFLECT_BASE(BrisellaMessagePopupView, BaseView)
REFLECT_OPERATIONS(BrisellaMessagePopupView, UI_OKPressed, UI_CloseView)

void BrisellaMessagePopupView::Open(MessageConfig message) {
    ModalPanelsManager::Instance()->RequestImmediateDisplay(
        {.viewID = View::BrisellaMessagePopupView, .viewParameters = std::move(message)});
}

void BrisellaMessagePopupView::UpdateView(const engine::Data& data) {
    // Other data leaves config and the texts as they were, while the rewards and the close button
    // below are still refreshed from the config already held.
    if (const auto* const message = data.As<MessageConfig>()) {
        config = *message;
        SetText(messageTitle, Localized(config.titleId));
        SetText(messageText, Localized(config.messageId));
        // Without a key of its own the button keeps the label it has.
        if (!config.okButtonId.empty()) SetText(okButtonText, Localized(config.okButtonId));
    }
    SetShown(rewardsParent, config.showReward);
    const auto show = [](engine::SceneObject* reward, engine::Label* text, int32_t amount) {
        // A reward of 0 or less is hidden on its own, even when the rewards as a whole are shown.
        SetShown(reward, amount > 0);
        SetText(text, std::to_string(amount));
    };
    show(rewardTicket, rewardTicketAmountText, config.rewardTicketAmount);
    show(rewardHeart, rewardHeartAmountText, config.rewardHeartAmount);
    show(rewardPack, rewardPackAmountText, config.rewardPackAmount);
    show(rewardSkin, rewardSkinAmountText, config.rewardSkinAmount);
    SetShown(closeButton, config.OnOkPressedAction && config.showCloseButton);
}

void BrisellaMessagePopupView::UI_OKPressed() {
    // The action is taken out of config first, so a second press finds none. It runs from the
    // local copy after the popup has asked to close, so it may open another message.
    const auto action = std::exchange(config.OnOkPressedAction, {});
    UI_CloseView();
    action();
}
void BrisellaMessagePopupView::UI_CloseView() { Close(); }
// Where closing is allowed, back dismisses the message without its action. Otherwise it counts as
// OK, so the action cannot be skipped.
void BrisellaMessagePopupView::OnBackButtonPressedCallBack() { config.showCloseButton ? UI_CloseView() : UI_OKPressed(); }

}  // namespace Kelvane::Orvo
