/*
 * Takes a typed friend code and sends a friend request for it. Admit filters the characters,
 * leaving the field groups them with dashes, and the send button strips the text to a clean id
 * before Friends gets it. Success shows a confirmation and closes the dialog; a refusal goes to
 * FriendRefusals and leaves it open.
 */
#include "game/Social/Views/AddFriendCodeDialogView.h"

#include "engine/core/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Friends/PlayfabIDTools.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

REFLECT(AddFriendCodeDialogView, inputText, sendButton)
REFLECT_BASE(AddFriendCodeDialogView, QuestionView)
REFLECT_OPERATIONS(AddFriendCodeDialogView, UI_SendFriendRequestButtonTapped)

// Codes are written in capitals.
static char32_t Admit(char32_t typed) {
    const char32_t c = engine::ToUpper(typed);
    // The test runs on the capital, so 'b' comes back as 'B', while '_' gives 0.
    return c == '-' || (c >= '0' && c <= '9') || (c >= 'A' && c <= 'Z') ? c : 0;
}

void AddFriendCodeDialogView::OnStarted() {
    inputText->SetFilter(&Admit);
    inputText->SetCharacterLimit(PlayfabIDTools::CharacterNumberLimit);
    inputText->OnLeft().Add({this, [this] { inputText->SetText(PlayfabIDTools::PlayfabIDWithDashes(inputText->GetText())); }});
    inputText->Select();
}

void AddFriendCodeDialogView::UI_SendFriendRequestButtonTapped() {
    const auto sent = [this] {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__social__friends_code__confirmation", GameWarningMessageType::Normal);
        UI_CloseView();
    };
    // Cleaned here because the field's text may hold dashes, typed or added on leaving it.
    Friends::Instance()->Add(PlayfabIDTools::GetCleanPlayfabID(inputText->GetText()),
                             Ask<void, FriendCodeErrors>({this, sent}, &FriendRefusals::Show));
}

}  // namespace Kelvane::Orvo
