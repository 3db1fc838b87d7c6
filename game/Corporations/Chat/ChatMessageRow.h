#pragma once
#include "game/Corporations/Chat/CorpChatMessage.h"
#include "game/UI/Widgets/PooledScroller.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// A line of the chat: a bubble on the player's side or on the others', or a status line in the middle. It is used again for other lines.
class ChatMessageRow final : public BasePooledScrollElement<CorpChatMessage> {
public:
    REFLECTED;
    void PrepareForRevealAt(int32_t index, const CorpChatMessage& element) override;
    int32_t GetIndex() const override { return currentIndex; }
    const CorpChatMessage& Message() const { return message; }
    void UI_PressChatMessage();  // raises CorporationEvent::ChatMessagePressed

private:
    void OnEnabled() override;
    engine::Task<> RefreshAge();  // once a minute

    engine::SceneObject *mainPlayerMessageBubble = nullptr, *otherPlayerMessageBubble = nullptr, *statusLine = nullptr;
    // In each of the bubbles; the status line has the text alone
    std::vector<engine::Label*> txtChatSender, txtCorpRank, txtChatMessage, txtTimeSent;

    CorpChatMessage message;
    int32_t currentIndex = 0;
};

}  // namespace Kelvane::Orvo
