#pragma once
#include <cstdint>
#include <string>

#include "game/Loading/QuestionView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class InputField;
class Label;
class SceneObject;
}  // namespace engine

namespace Kelvane::Orvo {

class ProfanityDialog;

// The row for what another name costs, in tickets. The first one that a player chooses is free,
// and so is one in place of a name that is not allowed.
struct PlayerNicknameChangePriceData {
    REFLECTED;
    int32_t price = 0;
};

// Lets the player choose the name that others see. It is paid for once the backend has taken it. Its data may be a text, a name from a
// sign-in network that is too long or empty: then the player shortens it for free. Or false: the screen can't be left without a new name.
class EditPlayerNicknameView final : public QuestionView {
public:
    REFLECTED;
    using QuestionView::TransitionIn;
    void TransitionIn() override;
    void UpdateView(const engine::Data& data) override;
    void UI_ConfirmNameChange();

private:
    void OnBackButtonPressedCallBack() override;
    uint64_t GetPrice() const;
    bool IsInputValid() const;  // else the button looks grey, and its press says why
    void ShowWhetherValid();    // by the look of the button

    engine::InputField* userNameInputField = nullptr;
    engine::Button* confirmButton = nullptr;
    engine::SceneObject* price = nullptr;  // on the button; hidden while it is free
    engine::Label* changeCostLabel = nullptr;
    engine::Label* message = nullptr;  // that it is free, what it costs, or what is wrong with the name from the network
    ProfanityDialog* profanityDialog = nullptr;

    bool isNameFromNetwork = false, canLeave = true;
};

VIEW_ID(EditPlayerNicknameView)

}  // namespace Kelvane::Orvo
