/*
 * Shows a GameDialog on the elements of its template and answers its buttons. UpdateView keeps the
 * dialog and fills texts, price and buttons from it; TransitionIn wires the buttons to
 * AcceptDialog and CloseDialog, and the back button leads to the same two. A callback is emptied
 * before it is called or when the other answer was given, so the TransitionOut that follows finds
 * nothing left to report. This rests on an empty callback doing nothing when called.
 */
#include "game/ViewManager/GameDialogView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Scrollbar.h"
#include "engine/ui/Text.h"
#include "engine/ui/Theme.h"
#include "engine/ui/Toggle.h"
#include "game/Core/DebugTools.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(GameDialogView, title, message, cost, closeButton, acceptButton, buttonIconsGroup, ticket, heart, coin, scrollbar, checkboxGroup,
        checkbox, checkMarkImage)
REFLECT_BASE(GameDialogView, BaseView)
REFLECT(GameOverDialogView)
REFLECT_BASE(GameOverDialogView, GameDialogView)

// ---- Showing

void GameDialogView::UpdateView(const engine::Data& data) {
    if (data.IsNone()) return;
    auto* const shown = data.Need<GameDialog>();
    if (!shown) return;
    dialog = engine::Shared(shown);
    // With -1 the id from the constructor stays. OnBackButtonPressedAction compares this id with
    // SkipTutoPopupView.
    if (dialog->viewId != -1) viewId = dialog->viewId;
    ShowTexts();
    ShowPrice();
    ShowButtons();
    if (scrollbar) StartTask(ScrollToTop());
}

void GameDialogView::ShowTexts() {
    SetTextOrHide(title, dialog->title);
    SetTextOrHide(message, dialog->message);
    if (!message) return;
    // With no accept button the message gets a fixed height. The layout element, if there is one,
    // is given the same height, so that the two agree.
    if (dialog->acceptButtonString.empty()) {
        message->Rect()->SetHeight(MESSAGE_HEIGHT);
        if (auto* const place = message->Host().Get<engine::LayoutElement>()) place->SetPreferredHeight(MESSAGE_HEIGHT);
    }
    const engine::TextAnchor alignment = dialog->alignement;
    const bool isCentred = alignment == engine::TextAnchor::MiddleCenter;
    // Two alignments are supported, MiddleCenter and MiddleLeft; another one is logged and shown
    // as MiddleLeft.
    message->SetAlignment(isCentred ? alignment : engine::TextAnchor::MiddleLeft);
    if (!isCentred && alignment != engine::TextAnchor::MiddleLeft)
        DebugTools::LogError("Unhandled text alignment option {0}, will default to Left aligned.", engine::ToText(alignment));
}

void GameDialogView::ShowPrice() {
    SetShown(ticket, dialog->ticketIconEnabled);
    SetShown(coin, dialog->coinIconEnabled);
    SetShown(heart, dialog->heartIconEnabled);
    SetShown(buttonIconsGroup, dialog->ticketIconEnabled || dialog->coinIconEnabled || dialog->heartIconEnabled);
    SetTextOrHide(cost, dialog->cost);
}

void GameDialogView::ShowButtons() {
    SetShown(closeButton, dialog->closeButtonEnabled);
    SetShown(acceptButton, !dialog->acceptButtonString.empty());
    if (acceptButton) {
        // Inactive objects are searched too, so a label that is switched off still gets its text.
        if (auto* label = acceptButton->Host().GetBelow<engine::Label>(engine::Inactive::Include))
            label->SetText(dialog->acceptButtonString);
        auto* const ground = acceptButton->Host().Get<engine::Image>();
        if (ground && dialog->useRedButton) ground->SetColor(engine::Theme::Current().warningButtonColor);
    }
    if (checkbox) checkbox->OnValueChanged().Add({this, &GameDialogView::ToggleCheckMark});
    SetShown(checkboxGroup, dialog->checkboxEnabled);
}

// The scrollbar knows its size only after the layout.
engine::Task<> GameDialogView::ScrollToTop() {
    for (int i = 0; i < 3; ++i) co_await engine::NextFrame();
    // The value 1 is the top end.
    scrollbar->SetValue(1);
}

void GameDialogView::ToggleCheckMark(bool isOn) {
    // Kept as a field because the accept callback receives this view and can ask
    // IsCheckboxToggleOn.
    isCheckboxToggleOn = isOn;
    SetShown(checkMarkImage, isOn);
}

// ---- Opening and closing

void GameDialogView::TransitionIn() {
    BaseView::TransitionIn();
    SetMultiActionCooldownDuration(MultiActionCooldown::INFINITE_COOLDOWN_DURATION);
    InitButton(acceptButton, {this, &GameDialogView::AcceptDialog});
    InitButton(closeButton, {this, &GameDialogView::CloseDialog});
}

void GameDialogView::TransitionOut(ViewTransitionComplete onOutComplete) {
    // Closed by neither of its buttons.
    if (dialog) std::exchange(dialog->closeButtonCallback, {})(dialog->closeButtonCallbackData);
    BaseView::TransitionOut(std::move(onOutComplete));
}

// The callback is called once the dialog has gone, and may open the next one.
void GameDialogView::AcceptDialog() {
    if (!dialog) return;
    // Must be emptied before Close(), or TransitionOut could report as dismissed a dialog that was
    // accepted.
    dialog->closeButtonCallback = {};
    if (dialog->shouldDismissOnButtonClicked)
        Close();
    else
        DebugTools::LogError("AcceptDialog : Bypassing removal Dialog view.\ndialog.shouldDismissOnButtonClicked is {0}.",
                             dialog->shouldDismissOnButtonClicked);
    // When shouldDismissOnButtonClicked is false the view stays open, but the callback is used up:
    // a second press calls nothing.
    std::exchange(dialog->acceptButtonCallback, {})(dialog->acceptButtonCallbackData, this);
}

// The order is the reverse of AcceptDialog: the callback runs first, then the view closes. While
// closeButtonEnabled is false this does nothing.
void GameDialogView::CloseDialog() {
    if (!dialog || !dialog->closeButtonEnabled) return;
    std::exchange(dialog->closeButtonCallback, {})(dialog->closeButtonCallbackData);
    // From here on a press on the accept button can't call back for a dialog that was dismissed.
    dialog->acceptButtonCallback = {};
    Close();
}

// ---- The back button

void GameDialogView::OnBackButtonPressedCallBack() {
    if (!dialog) return;
    // Back stands for the close button if there is one, otherwise for the accept button. A dialog
    // with no close button, no accept text and no accept callback ignores the press and stays
    // open.
    if (dialog->closeButtonEnabled)
        CloseDialog();
    else if (dialog->acceptButtonCallback || !dialog->acceptButtonString.empty())  // it has one button alone
        AcceptDialog();
}

void GameDialogView::OnBackButtonPressedAction() {
    BaseView::OnBackButtonPressedAction();
    // While this one is open, the base passes no press on, so it takes its own.
    if (viewId != View::SkipTutoPopupView || !dialog) return;
    dialog->closeButtonEnabled ? CloseDialog() : AcceptDialog();
}

}  // namespace Kelvane::Orvo
