#include "game/Social/Views/AddFriendCodeDialogView.h"

#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(AddFriendCodeDialogView, inputText, sendButton)
REFLECT_BASE(AddFriendCodeDialogView, QuestionView)
REFLECT_OPERATIONS(AddFriendCodeDialogView, UI_SendFriendRequestButtonTapped)

void AddFriendCodeDialogView::UI_SendFriendRequestButtonTapped() { NOT_BUILT_YET(""); }
void AddFriendCodeDialogView::OnStarted() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
