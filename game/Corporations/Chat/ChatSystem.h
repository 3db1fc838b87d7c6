#pragma once
#include <cstdint>
#include <memory>
#include <set>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Corporations/Chat/CorpChatMessage.h"
#include "game/Corporations/CorpRefusal.h"

namespace services {
struct ChatMessage;
}

namespace Kelvane::Orvo {

class ChatConnection;

// The chat of the player's corporation. It is connected while a park is open, and follows the player from one corporation to the next by
// itself. There is one only where the chat is switched on.
class ChatSystem final : public engine::Object, public IEventObserver, public Manager<ChatSystem, Lifetime::Login> {
public:
    ChatSystem();

    // ---- Reading
    const std::vector<CorpChatMessage>& Messages() const { return messages; }  // the oldest first, with those from before the game began
    engine::CallbackList<> onMessagesChanged;                                  // also the notice, or the corporation is another one
    int32_t UnreadCount() const { return unreadCount; }                        // each change raises CorporationEvent::RefreshUnreadMessages
    void MarkAsRead();

    // ---- Writing. The player sees his own lines at once; they are sent until the others have them. Without a corporation nobody hears them.
    void Say(const std::string& text);
    // Status lines for all members. That the player has joined it tells by itself. Only members may write: who leaves tells it before.
    void TellOfNewRank(const std::string& memberName, const std::string& roleID, bool isPromoted);
    void TellWhoLeft(const std::string& memberName);

    // ---- The notice that hangs over the chat. Who may edit the corporation changes it.
    const std::string& ImportantMessage() const { return importantMessage; }
    void SetImportantMessage(const std::string& text, CorpReply<> reply);

    // Parks that open and close, and corporations joined and left.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void Connect();
    void FollowCorporation();
    void OnJoined();
    void OnReceived(const std::vector<services::ChatMessage>& lines);  // who did not send what he signed is ignored
    void OnHistory(const std::string& channelName, const std::vector<CorpChatMessage>& stored);
    bool Take(CorpChatMessage message);  // false for one that is there already
    void SetUnreadCount(int32_t count);
    void Send(ChatMessageTypeEnum type, const std::string& text, std::vector<std::string> parameters = {});
    engine::Task<> SendUntilHeard(CorpChatMessage message);
    void FetchImportantMessage();

    std::shared_ptr<ChatConnection> connection;  // while a park is open
    std::string channel;                         // the corporation's id; empty: none
    std::vector<CorpChatMessage> messages;
    std::set<std::string> unheard;  // the player's own that have not come back from the service
    std::string importantMessage;
    int32_t unreadCount = 0, numMessagesSent = 0;  // the latter since the history was last pruned
    bool hasJustJoined = false;                    // the corporation, and nobody there knows yet
    bool isFetchingNotice = false;
};

}  // namespace Kelvane::Orvo
