#pragma once
#include "engine/core/Callback.h"
#include "game/Social/Friends/PlayerRow.h"

namespace engine {
class Button;
}

namespace Kelvane::Orvo {

struct FriendRequestInfoItem;

// A friend request, with what the player may do about it: accept or refuse one that came, take back one that was sent.
class FriendRequestCard final : public PlayerRow {
public:
    REFLECTED;
    enum class RequestType { Sent, Received };
    void Show(const FriendRequestInfoItem& request, RequestType requestType);
    void UI_Accept() { onAccept(*this); }
    void UI_Reject() { onReject(*this); }
    void UI_Delete() { onDelete(*this); }

    engine::Callback<FriendRequestCard&> onAccept, onReject, onDelete;

private:
    engine::Label* bottomText = nullptr;  // which of the two it is
    engine::Button *acceptButton = nullptr, *rejectButton = nullptr, *deleteButton = nullptr;
};

}  // namespace Kelvane::Orvo
