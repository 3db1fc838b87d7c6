/*
 * Fills one row of the request list from a request record and its direction. The direction picks
 * the text and the buttons: a received request can be accepted or rejected, a sent one only
 * deleted. Taps go out through the card's callbacks, which its owner sets.
 */
#include "game/Social/Views/FriendRequestCard.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Social/Friends/FriendRecords.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(FriendRequestCard, bottomText, acceptButton, rejectButton, deleteButton)
REFLECT_BASE(FriendRequestCard, PlayerRow)
REFLECT_OPERATIONS(FriendRequestCard, UI_Accept, UI_Reject, UI_Delete)

void FriendRequestCard::Show(const FriendRequestInfoItem& request, RequestType requestType) {
    const bool isReceived = requestType == RequestType::Received;
    ShowPlayer(request.friendId, request.friendNickname);
    SetText(bottomText, Localized(isReceived ? "view__social__request__received" : "view__social__request__sent"));
    SetShown(acceptButton, isReceived);
    SetShown(rejectButton, isReceived);
    SetShown(deleteButton, !isReceived);
}

}  // namespace Kelvane::Orvo
