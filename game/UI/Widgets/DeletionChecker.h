#pragma once
#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// Asks the player to type a word before something is deleted for good, and then tells how that went. It is opened with an
// engine::Callback<bool>, which hears the choice.
class DeletionChecker final : public BaseView {
public:
    REFLECTED;
    bool TransitionIn(const engine::Data& initData) override;
    void TransitionIn() override;
    void TransitionOut(ViewTransitionComplete onOutComplete) override;
    void ShowSecondStageMessage(bool isSuccess);

    engine::Callback<bool> OnChoiceMade;
    engine::Callback<> OnSuccessProceed, OnFailureProceed;

private:
    void OnBackButtonPressedCallBack() override {}  // only its buttons answer
    bool HasAllParts() const;
    void ShowStage(const engine::SceneObject* stage);
    void DeletionCheck();
    void Cancel();
    void ConfirmOrCancel(bool wasConfirmed);
    void SuccessProceed();
    void FailureProceed();

    engine::Button* deleteButton = nullptr;
    engine::Button* cancelButton = nullptr;
    engine::InputField* inputField = nullptr;
    engine::SceneObject* confirmationWidget = nullptr;
    engine::SceneObject* actionSucceededWidget = nullptr;
    engine::SceneObject* actionFailedWidget = nullptr;
    engine::Button* actionSucceededButton = nullptr;
    engine::Button* actionFailedButton = nullptr;
    std::string deletionCheckValue;  // the word, in lower case; empty: nothing can be confirmed
};

VIEW_ID(ConfirmationView)

}  // namespace Kelvane::Orvo
