/*
 * Runs a dialog of two stages: a word to type, then a message of success or failure. Opening it
 * with data stores the callback for the choice and goes on to the plain opening, which shows the
 * first stage and sets up the buttons. The right word reports true and cancelling reports false.
 * Nothing here moves on to the second stage by itself: ShowSecondStageMessage has to be called for
 * that, and the buttons of that stage then call OnSuccessProceed or OnFailureProceed.
 */
#include "game/UI/Widgets/DeletionChecker.h"

#include "engine/core/Format.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(DeletionChecker, deleteButton, cancelButton, inputField, confirmationWidget, actionSucceededWidget, actionFailedWidget,
        actionSucceededButton, actionFailedButton, deletionCheckValue)
REFLECT_BASE(DeletionChecker, BaseView)

// ---- Opening and closing

bool DeletionChecker::TransitionIn(const engine::Data& initData) {
    engine::Log("TransitionIn(initData)");
    const auto* const choice = initData.As<engine::Callback<bool>>();
    // Data of another kind empties the callback, so a listener from an earlier opening does not
    // hear this choice.
    OnChoiceMade = choice ? *choice : nullptr;
    TransitionIn();
    return true;
}

void DeletionChecker::TransitionIn() {
    engine::Log("TransitionIn()");
    BaseView::TransitionIn();
    // The base view has opened by now. With a part missing, no stage is chosen and no button is
    // set up in this opening.
    if (!HasAllParts()) return;
    ShowStage(confirmationWidget);
    InitButton(actionSucceededButton, {this, &DeletionChecker::SuccessProceed});
    InitButton(actionFailedButton, {this, &DeletionChecker::FailureProceed});
    deleteButton->Host().SetActive(true);
    cancelButton->Host().SetActive(true);
    InitButton(deleteButton, {this, &DeletionChecker::DeletionCheck});
    InitButton(cancelButton, {this, &DeletionChecker::Cancel});
}

bool DeletionChecker::HasAllParts() const {
    // Untyped pointers let parts of different classes stand in one table.
    const std::pair<const void*, const char*> parts[] = {{deleteButton, "delete"},
                                                         {cancelButton, "cancel"},
                                                         {inputField, "inputField"},
                                                         {confirmationWidget, "confirmationWidget"},
                                                         {actionSucceededWidget, "actionSucceededWidget"},
                                                         {actionSucceededButton, "actionSucceededButton"},
                                                         {actionFailedWidget, "actionFailedWidget"},
                                                         {actionFailedButton, "actionFailedButton"}};
    std::vector<std::string> missing;
    bool hasAll = true;
    for (const auto& [part, label] : parts) {
        // A part that is present adds an empty word, so the log names only the missing ones, with
        // extra spaces between them.
        missing.emplace_back(part ? "" : label);
        hasAll &= part != nullptr;
    }
    if (!hasAll)
        engine::LogError("Some buttons/fields were not specified: " + engine::Join(missing, " ") +
                         ", the confirmation dialog will not work.");
    return hasAll;
}

void DeletionChecker::TransitionOut(ViewTransitionComplete onOutComplete) {
    engine::Log("TransitionOut");
    // The counterpart of the InitButton calls in TransitionIn, for the same four buttons whichever
    // stage is showing.
    for (engine::Button* button : {deleteButton, cancelButton, actionSucceededButton, actionFailedButton}) TerminateButton(button);
    BaseView::TransitionOut(std::move(onOutComplete));
}

void DeletionChecker::ShowStage(const engine::SceneObject* stage) {
    // Compared by address, so showing one stage hides the other two.
    for (engine::SceneObject* widget : {confirmationWidget, actionSucceededWidget, actionFailedWidget})
        if (widget) widget->SetActive(widget == stage);
}

// ---- The choice

void DeletionChecker::DeletionCheck() {
    engine::Log("DelectionCheck() input text: --" + inputField->GetText() + "--");
    // Only the typed text is put in lower case: a stored "abc" accepts "ABC", while a stored "Abc"
    // could never match. Without the check for an empty word, an empty field would confirm.
    const bool isRight = !deletionCheckValue.empty() && engine::ToLower(inputField->GetText()) == deletionCheckValue;
    engine::Log(isRight ? "Successful input." : "A mistake was made.");
    // A wrong word reports nothing; the field is selected for another try.
    isRight ? ConfirmOrCancel(true) : inputField->Select();  // there the word is missing
}

void DeletionChecker::Cancel() {
    engine::Log("Cancel()");
    ConfirmOrCancel(false);
}

void DeletionChecker::ConfirmOrCancel(bool wasConfirmed) {
    engine::Log(engine::Format("ConfirmOrCancel({0})", wasConfirmed));
    // Neither answer closes the dialog or changes its stage; that is left to whoever hears the
    // choice.
    OnChoiceMade(wasConfirmed);
}

// ---- How it went

void DeletionChecker::ShowSecondStageMessage(bool isSuccess) {
    engine::Log(engine::Format("ShowSecondStageMessage({0})", isSuccess));
    ShowStage(isSuccess ? actionSucceededWidget : actionFailedWidget);
}

void DeletionChecker::SuccessProceed() {
    engine::Log("SuccessProceed()");
    OnSuccessProceed();
}

void DeletionChecker::FailureProceed() {
    engine::Log("FailureProceed()");
    OnFailureProceed();
}

}  // namespace Kelvane::Orvo
