/*
 * Holds what the dialogs about the bigger park share, and the button that starts asking for it. By
 * default a confirmation closes the dialog and runs the callback from its latest update. The
 * announcement adds a button that asks the ParkHubManager for the bigger park, and the
 * confirmation dialog replaces the callback with the hub's preview.
 */
#include "game/ParkHub/BigParkViewWithConfirmationAction.h"

#include "engine/scene/SceneObject.h"
#include "game/Park/BigParkConverter.h"
#include "game/ParkHub/BiggerParkExpansionAnnouncementView.h"
#include "game/ParkHub/BiggerParkExpansionConfirmationView.h"
#include "game/ParkHub/BiggerParkExpansionFailedView.h"
#include "game/ParkHub/BiggerParkExpansionSuccessView.h"
#include "game/ParkHub/ButtonDefaultToBigParkConvertion.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/Player/Settings/CustomerSupportView.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(BigParkViewWithConfirmationAction, questions)
REFLECT_BASE(BigParkViewWithConfirmationAction, BaseView)
REFLECT_OPERATIONS(BigParkViewWithConfirmationAction, UI_ConfirmationButton, UI_FAQButton, UI_CloseButton)
REFLECT(BiggerParkExpansionAnnouncementView)
REFLECT_BASE(BiggerParkExpansionAnnouncementView, BigParkViewWithConfirmationAction)
REFLECT_OPERATIONS(BiggerParkExpansionAnnouncementView, UI_ExpandMainPark)
REFLECT(BiggerParkExpansionConfirmationView)
REFLECT_BASE(BiggerParkExpansionConfirmationView, BigParkViewWithConfirmationAction)
REFLECT(BiggerParkExpansionFailedView)
REFLECT_BASE(BiggerParkExpansionFailedView, BigParkViewWithConfirmationAction)
REFLECT(BiggerParkExpansionSuccessView)
REFLECT_BASE(BiggerParkExpansionSuccessView, BigParkViewWithConfirmationAction)
REFLECT(ButtonDefaultToBigParkConvertion)
REFLECT_OPERATIONS(ButtonDefaultToBigParkConvertion, OnClicked)

void BigParkViewWithConfirmationAction::TransitionIn() {
    // The button only shows where the support view is registered with the ViewManager.
    if (questions) questions->SetActive(ViewManager::Instance().IsRegistered(View::CustomerSupportView));
    BaseView::TransitionIn();
}
void BigParkViewWithConfirmationAction::UpdateView(const engine::Data& data) {
    BaseView::UpdateView(data);
    // Each update replaces the callback, so one without a callback leaves an empty one rather than
    // the previous.
    confirmationButtonCallback = data.Or(engine::Callback<>());
}
void BigParkViewWithConfirmationAction::UI_ConfirmationButton() {
    // Copied before closing, so the call doesn't depend on what Close does to this view or its
    // members.
    const engine::Callback<> onConfirmed = confirmationButtonCallback;
    Close();
    onConfirmed();
}
void BigParkViewWithConfirmationAction::UI_FAQButton() { BigParkConverter::Instance()->OpenBiggerParkFAQPage(); }
void BigParkViewWithConfirmationAction::UI_CloseButton() { Close(); }

void BiggerParkExpansionAnnouncementView::UI_ExpandMainPark() {
    // The dialog closes even when there is no hub to ask.
    if (ParkHubManager* const hub = ParkHubManager::Instance()) hub->AskForBiggerPark();
    Close();
}
// Doesn't use the callback from UpdateView: whatever an update brought, confirming here leads to
// the preview.
void BiggerParkExpansionConfirmationView::UI_ConfirmationButton() {
    Close();
    if (ParkHubManager* const hub = ParkHubManager::Instance()) hub->OpenBigParkPreview();
}

// Decided each time the button is enabled. If the upgrade isn't possible, the button switches its
// own object off.
void ButtonDefaultToBigParkConvertion::OnEnabled() { Host().SetActive(BigParkConverter::Instance()->IsUpgradeToBiggerParkPossible()); }
void ButtonDefaultToBigParkConvertion::OnClicked() { ParkHubManager::Instance()->AskForBiggerPark(); }

}  // namespace Kelvane::Orvo
