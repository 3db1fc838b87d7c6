/*
 * Shows a card slot and decides what a press on it does. UpdateVisuals stores the slot's state,
 * the state of the one before it and the cost, and derives from them what is visible. OnPressed
 * reads the same fields later and picks the subclass's click action, an error message or a
 * purchase dialog. Accepting the dialog leads to TryUnlockSlot in the subclass.
 */
#include "game/UI/Widgets/UnlockableCardSlot.h"

#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::UnlockableCardSlot, button, slotImage, lockIcon, currencyCostImage, costPrice, price, plusIcon, cardObject,
        lockedByPreviousSlotErrorMessageKey)

namespace Kelvane::Orvo {

void UnlockableCardSlot::OnCreated() {
    // UpdateVisuals goes back to this colour whenever the slot is not active, so it is read before
    // the first change.
    if (slotImage) defaultColor = slotImage->GetColor();
    if (button) button->OnClick().Add({this, &UnlockableCardSlot::OnPressed});
}

void UnlockableCardSlot::UpdateVisuals(SlotState newState, SlotState newPreviousSlotState, const UnlockingCost& newCost) {
    state = newState;
    previousSlotState = newPreviousSlotState;
    cost = newCost;
    // A locked slot is for sale only when the one before it is not locked. In a row of Available,
    // Locked, Locked the second shows its price and the third its lock.
    const bool isLocked = state == SlotState::Locked, canBuy = isLocked && previousSlotState != SlotState::Locked;
    SetShown(lockIcon, isLocked && !canBuy);
    SetShown(price, canBuy);
    SetShown(currencyCostImage, canBuy);
    SetShown(costPrice, canBuy);
    SetShown(plusIcon, state == SlotState::Available);
    SetShown(cardObject, state == SlotState::Active);
    if (slotImage) slotImage->SetColor(state == SlotState::Active ? engine::Color::CLEAR : defaultColor);
    if (canBuy) {
        SetText(costPrice, Localization::Instance()->StringFormatGameCurrency(cost.amount));
        const auto picture = cost.spritePath.empty() ? nullptr : engine::Assets::Load<engine::Picture>(cost.spritePath);
        // Without a path or a loaded picture the image keeps the one it had.
        if (picture && currencyCostImage) currencyCostImage->SetPicture(picture);
    }
    // Comes last, when the card object is already shown.
    if (state == SlotState::Active) ShowActiveState();
}

void UnlockableCardSlot::OnPressed() {
    // Available and Active slots share the subclass's action.
    if (state != SlotState::Locked) return OnClickCallback();
    // The same test as canBuy, so the dialog opens just where a price was shown.
    previousSlotState == SlotState::Locked ? DisplayUnavailableFeatureErrorMessage() : ShowUnlockConfirmationPopup();
}

void UnlockableCardSlot::DisplayUnavailableFeatureErrorMessage() const {
    GameWarningMessageView::ShowGameWarningLocalizedMessage(lockedByPreviousSlotErrorMessageKey, GameWarningMessageType::Warning);
}

void UnlockableCardSlot::ShowUnlockConfirmationPopup() {
    // This local text hides the member of the same name. It is formatted once and used for both
    // the question and the dialog's cost.
    const std::string price = Localization::Instance()->StringFormatGameCurrency(cost.amount);
    const auto dialog = engine::Make<GameDialog>(Localization::Instance()->GetFormatted(confirmPurchaseMessage, price));
    dialog->title = Localized(unlockSlotTitle);
    dialog->acceptButtonString = Localized(unlockButtonMessage);
    dialog->cost = price;
    // A currency that is neither of these two leaves both icons off.
    dialog->ticketIconEnabled = cost.currencyType == CurrencyTypeEnum::Ticket;
    dialog->coinIconEnabled = cost.currencyType == CurrencyTypeEnum::Coin;
    // Nothing is paid before this runs; the dialog's own arguments are not needed.
    dialog->acceptButtonCallback = {this, [this](const engine::Data&, GameDialogView*) { TryUnlockSlot(); }};
    dialog->Show();
}

}  // namespace Kelvane::Orvo
