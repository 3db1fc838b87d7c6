#include "game/Corporations/Chat/CorpChat.h"

#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Corporations/Chat/ChatPlayerInteractionPanel.h"
#include "game/Social/ProfanityDialog.h"

namespace Kelvane::Orvo {

REFLECT(CorpChat, pooledScroller, txtNoConversationOngoing, chatInputField, btnSendChatMessage, txtImportantMessage, btnImportantMessage,
        importantMessageInputField, chatPlayerInteractionPanel, profanityDialog)
REFLECT_OPERATIONS(CorpChat, UI_SendChatMessage, UI_ToggleImportantMessageField, UI_UpdateImportantMessage)
REFLECT(ChatMessageScroller, scrollRect, scrollRectTransform, prefabTemplate, spacer)

void CorpChat::UI_SendChatMessage() { NOT_BUILT_YET(""); }
void CorpChat::UI_ToggleImportantMessageField() { NOT_BUILT_YET(""); }
void CorpChat::UI_UpdateImportantMessage() { NOT_BUILT_YET(""); }
void CorpChat::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void CorpChat::OnEnabled() { NOT_BUILT_YET(""); }
void CorpChat::OnDisabled() { NOT_BUILT_YET(""); }
void CorpChat::ShowMessages() { NOT_BUILT_YET(""); }
bool CorpChat::IsClean(engine::InputField&) const {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
