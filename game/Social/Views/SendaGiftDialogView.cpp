#include "game/Social/Views/SendaGiftDialogView.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Social/Friends/PlayerRow.h"
#include "game/UI/Widgets/Countdown.h"

namespace Kelvane::Orvo {

REFLECT(SendaGiftDialogView, player, playfabIDText, lastGiftReceived, sendButton, giftPrice, timeToNextGift, message, friendRequestButton,
        removeFriendButton, viewCorporationButton)
REFLECT_BASE(SendaGiftDialogView, QuestionView)
REFLECT_OPERATIONS(SendaGiftDialogView, UI_ConfirmSendGift, UI_SendFriendRequestButton, OnRemoveFriendButtonClicked, UI_ViewCorporation)

void SendaGiftDialogView::Show(const std::string&) { NOT_BUILT_YET(""); }
void SendaGiftDialogView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void SendaGiftDialogView::UI_ConfirmSendGift() { NOT_BUILT_YET(""); }
void SendaGiftDialogView::UI_SendFriendRequestButton() { NOT_BUILT_YET(""); }
void SendaGiftDialogView::OnRemoveFriendButtonClicked() { NOT_BUILT_YET(""); }
void SendaGiftDialogView::UI_ViewCorporation() { NOT_BUILT_YET(""); }
void SendaGiftDialogView::Refresh() { NOT_BUILT_YET(""); }
void SendaGiftDialogView::FindCorporation() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
