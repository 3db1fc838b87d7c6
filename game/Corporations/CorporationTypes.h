#pragma once
#include <cstdint>
#include <string>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

class ChatMessageRow;

// The player's corporation and its news.
enum class CorporationEvent : int32_t {
    RefreshApplications,
    ChatMessagePressed,
    RefreshUnreadMessages,
    CorporationJoinedByPlayer,
    PlayerHasCreatedCorp,
    PlayerHasLeftCorp,
};
EVENT_DATA(CorporationEvent::RefreshApplications, int32_t)  // how many wait
EVENT_DATA(CorporationEvent::ChatMessagePressed, ChatMessageRow)
EVENT_DATA(CorporationEvent::RefreshUnreadMessages, int32_t)  // how many are unread

// The tabs of a corporation's page.
enum class CorpTab : int32_t { Information, Members, Chat, Donations, Invitations };

// With this the corporation's screen opens to ask its members for a card.
struct CorpCardRequest {
    std::string cardId;
    int32_t amount = 0;
    bool operator==(const CorpCardRequest&) const = default;
};

}  // namespace Kelvane::Orvo
