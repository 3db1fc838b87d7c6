#pragma once
#include "engine/core/DateTime.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Corporations/Chat/ChatMessageRow.h"

namespace engine {
class Button;
class InputField;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class ChatPlayerInteractionPanel;
class ProfanityDialog;

class ChatMessageScroller final : public PooledScroller<CorpChatMessage, ChatMessageRow> {
public:
    REFLECTED;
    bool IsAtEnd() const;  // else the player reads what was said before
    void ScrollToEnd() { ScrollTo(0); }
};

// The chat on the corporation's page: its lines, the field to write in, and the notice above. While it is seen, all is read.
class CorpChat final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    void UI_SendChatMessage();  // also when the line is entered
    void UI_ToggleImportantMessageField();
    void UI_UpdateImportantMessage();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // a line was pressed

private:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;
    engine::Task<> ShowMessagesFromNextFrameOn();
    void ShowMessages();
    void ShowNotice();
    bool IsClean(engine::InputField& field) const;  // else it is emptied, and says why

    ChatMessageScroller* pooledScroller = nullptr;
    engine::Label* txtNoConversationOngoing = nullptr;
    engine::InputField* chatInputField = nullptr;
    engine::Button* btnSendChatMessage = nullptr;
    engine::Label* txtImportantMessage = nullptr;
    engine::Button* btnImportantMessage = nullptr;  // for those who may change it
    engine::InputField* importantMessageInputField = nullptr;
    ChatPlayerInteractionPanel* chatPlayerInteractionPanel = nullptr;
    ProfanityDialog* profanityDialog = nullptr;

    std::vector<std::string> shownMessages;  // their ids
    engine::DateTime viewOpeningTime;
    int32_t messagesSentCount = 0, messagesReceivedCount = 0;  // since then
};

}  // namespace Kelvane::Orvo
