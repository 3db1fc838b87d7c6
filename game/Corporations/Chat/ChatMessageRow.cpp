#include "game/Corporations/Chat/ChatMessageRow.h"

#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(ChatMessageRow, mainPlayerMessageBubble, otherPlayerMessageBubble, statusLine, txtChatSender, txtCorpRank, txtChatMessage,
        txtTimeSent)
REFLECT_OPERATIONS(ChatMessageRow, UI_PressChatMessage)

void ChatMessageRow::PrepareForRevealAt(int32_t, const CorpChatMessage&) { NOT_BUILT_YET(""); }
void ChatMessageRow::UI_PressChatMessage() { NOT_BUILT_YET(""); }
void ChatMessageRow::OnEnabled() { NOT_BUILT_YET(""); }
engine::Task<> ChatMessageRow::RefreshAge() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
