#pragma once
#include "game/Loading/QuestionView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class InputField;
}

namespace Kelvane::Orvo {

// Sends a friend request to the player whose code is typed. It closes once that is on its way.
class AddFriendCodeDialogView final : public QuestionView {
public:
    REFLECTED;
    void UI_SendFriendRequestButtonTapped();

private:
    void OnStarted() override;  // the field takes letters, digits and dashes, and writes them in groups

    engine::InputField* inputText = nullptr;
    engine::Button* sendButton = nullptr;
};

VIEW_ID(AddFriendCodeDialogView)

}  // namespace Kelvane::Orvo
