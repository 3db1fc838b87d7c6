/*
 * Holds the lines of one corporation's chat and moves them between the chat service, the stored
 * history and the screen. Entering a park makes the connection, FollowCorporation gives it the
 * channel, and joining that channel fetches the history and the notice. Lines to be shown go
 * through Take, which drops an id it already holds. What the player writes is shown at once, sent
 * again until the service brings it back, and only then stored in the history.
 */
#include "game/Corporations/Chat/ChatSystem.h"

#include <algorithm>

#include "engine/records/Json.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/UniqueId.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/Chat/ChatConnection.h"
#include "game/Corporations/Chat/CorpChatHistory.h"
#include "game/Corporations/CorpGroups.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/CorporationTypes.h"
#include "services/Chat/ChatService.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 10, [](SystemManager&) {
    if (CorporationManager::IsChatActive()) ChatSystem::Create();
});

static constexpr const char* NOTICE = "ImportantMessage";  // the group's object that holds it
static constexpr float SECONDS_BEFORE_NEXT_TRY = 10;

static std::string Player() { return SocialPlatformsManager::GetPlayerPlayfabId(); }

ChatSystem::ChatSystem() { EventSystem::Register<GameStateEvent, CorporationEvent>(this); }

void ChatSystem::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ParkEntered) Connect();
    if (gameEvent == GameStateEvent::ParkExited && connection) {
        // The lines and the unheard ids stay. A line that has not come back waits in
        // SendUntilHeard and goes out over the next connection.
        connection->Dispose();
        connection.reset();
    }
    // Set before FollowCorporation runs below, so that OnJoined finds it when the new channel has
    // been joined.
    if (gameEvent == CorporationEvent::CorporationJoinedByPlayer) hasJustJoined = true;
    if (gameEvent == CorporationEvent::CorporationJoinedByPlayer || gameEvent == CorporationEvent::PlayerHasCreatedCorp ||
        gameEvent == CorporationEvent::PlayerHasLeftCorp)
        FollowCorporation();
}

void ChatSystem::Connect() {
    if (!connection)
        connection =
            engine::Make<ChatConnection>(engine::Callback<>(this, &ChatSystem::OnJoined),
                                         engine::Callback<const std::vector<services::ChatMessage>&>(this, &ChatSystem::OnReceived));
    FollowCorporation();
}

void ChatSystem::FollowCorporation() {
    const std::string groupId = CorporationManager::Instance()->playerGroupID;
    if (groupId != channel) {
        channel = groupId;
        messages.clear();
        // This ends the SendUntilHeard loops at their next look, so that a line for the old
        // corporation is not repeated in the new one.
        unheard.clear();
        importantMessage.clear();
        SetUnreadCount(0);
        onMessagesChanged();
    }
    // Stands outside the comparison: a connection made a moment ago needs the channel even when
    // the corporation is still the same.
    if (connection) connection->Follow(channel);
}

// Also after a connection that broke off: what was said meanwhile is in the history.
void ChatSystem::OnJoined() {
    CorpChatHistory::Fetch(channel, {this, &ChatSystem::OnHistory});
    FetchImportantMessage();
    // The exchange lets the greeting out once. When the connection is joined again later, the flag
    // is already false.
    if (!std::exchange(hasJustJoined, false)) return;
    Send(ChatMessageTypeEnum::JoinCorp, "view__clan_chat__log__joined", {SocialPlatformsManager::Instance()->GetPlayerName()});
}

// ---- Reading

void ChatSystem::OnReceived(const std::vector<services::ChatMessage>& lines) {
    std::vector<CorpChatMessage> own;
    int32_t news = 0;
    for (const services::ChatMessage& line : lines) {
        const auto message = CorpChatMessage::Read(line.text);
        if (!message || message->senderID != line.sender) continue;
        if (message->chatMessageType == ChatMessageTypeEnum::ImportantMessage) {
            FetchImportantMessage();  // who may not change it only claims to have done so
            continue;
        }
        const bool isOwn = message->senderID == Player();
        // Erasing the id stops the resending and picks the line for the history. A second copy
        // erases nothing, so it is neither stored nor counted again.
        if (isOwn && unheard.erase(message->messageID) > 0) own.push_back(*message);
        // Two new lines from others, a repeated one and one of the player's own make news 2.
        if (Take(*message) && !isOwn) ++news;
    }
    CorpChatHistory::Store(channel, own);
    SetUnreadCount(unreadCount + news);
    onMessagesChanged();
}

void ChatSystem::OnHistory(const std::string& channelName, const std::vector<CorpChatMessage>& stored) {
    // The answer can arrive after the player has moved to another corporation; the name it was
    // asked with tells.
    if (channelName != channel) return;
    bool isNew = false;
    for (const CorpChatMessage& message : stored) isNew |= Take(message);
    if (!isNew) return;
    // Take appends, so older lines land behind those already here: 50 with 30 and 40 from the
    // history gives 50, 30, 40 until it is sorted. Being stable, the sort leaves lines with equal
    // timestamps in their order.
    std::ranges::stable_sort(messages, {}, &CorpChatMessage::timestamp);
    onMessagesChanged();
}

// The same line can come from Send, from the service and from the history; its id lets it in once.
// The message is passed by value because its timestamp may be lowered here.
bool ChatSystem::Take(CorpChatMessage message) {
    if (message.chatMessageType == ChatMessageTypeEnum::ImportantMessage) return false;  // it hangs above
    if (std::ranges::find(messages, message.messageID, &CorpChatMessage::messageID) != messages.end()) return false;
    message.timestamp = std::min(message.timestamp, TimeManager::Instance().GetDateTime().Ticks());  // no line stays the last one for ever
    messages.push_back(std::move(message));
    // With a limit of 100, the 101st line pushes out the first in the list. A limit of zero or
    // less counts as 1.
    const auto most = static_cast<size_t>(std::max(1, CorporationManager::Instance()->Rules().chat.maxNumMessages));
    if (messages.size() > most) messages.erase(messages.begin());
    return true;
}

void ChatSystem::SetUnreadCount(int32_t count) {
    // The new count is in place before the event goes out, so a listener that asks UnreadCount
    // gets the same number. An unchanged count raises nothing.
    if (std::exchange(unreadCount, count) != count) EventSystem::Dispatch<CorporationEvent::RefreshUnreadMessages>(count);
}
void ChatSystem::MarkAsRead() { SetUnreadCount(0); }

// ---- Writing

void ChatSystem::Say(const std::string& text) { Send(ChatMessageTypeEnum::Standard, text); }

void ChatSystem::TellOfNewRank(const std::string& memberName, const std::string& roleID, bool isPromoted) {
    // The order of the parameters matters: GetText shows the first and the third as they are and
    // turns the second, a role id, into a name. IsValid refuses this kind with any other number
    // than three.
    Send(isPromoted ? ChatMessageTypeEnum::PromoteMember : ChatMessageTypeEnum::DemoteMember,
         isPromoted ? "view__clan_chat__log__promote" : "view__clan_chat__log__demote",
         {memberName, roleID, SocialPlatformsManager::Instance()->GetPlayerName()});
}
void ChatSystem::TellWhoLeft(const std::string& memberName) {
    Send(ChatMessageTypeEnum::LeaveCorp, "view__clan_chat__log__left", {memberName});
}

void ChatSystem::Send(ChatMessageTypeEnum type, const std::string& text, std::vector<std::string> parameters) {
    if (channel.empty()) return;
    CorpChatMessage message;
    message.messageID = MakeUniqueId();
    message.senderID = Player();
    message.senderNickname = SocialPlatformsManager::Instance()->GetPlayerName();
    message.chatMessageType = type;
    message.message = text;
    message.timestamp = TimeManager::Instance().GetDateTime().Ticks();
    message.corpRank = CorporationManager::Instance()->OwnRole();
    message.chatMessageParams = std::move(parameters);
    if (Take(message)) onMessagesChanged();
    // Moved only now, after Take has had its copy. Both carry the same id, by which the returning
    // line is recognised.
    engine::StartTask(SendUntilHeard(std::move(message)));
    // With a frequency of 20, the first 19 lines return here; the 20th starts the count again and
    // has the history checked. Status lines count too.
    if (++numMessagesSent < CorporationManager::Instance()->Rules().chat.frequencyToCheckPruning) return;
    numMessagesSent = 0;
    CorpChatHistory::PruneIfLong(channel);
}

// The service says nothing of what it has taken, but the line comes back to its sender too. Whoever gets it twice drops the second one.
engine::Task<> ChatSystem::SendUntilHeard(CorpChatMessage message) {
    // Written once, so each repetition carries the same id and timestamp.
    const std::string text = engine::WriteRecord(message);
    // The id must be in the set before the first sending, since its absence is what ends the loop.
    for (unheard.insert(message.messageID); unheard.contains(message.messageID);) {
        const bool isSent = connection && connection->Say(text);
        // A line that went out gets ten seconds to come back. Without a connection, or when Say
        // returns false, the next try follows after one second.
        co_await engine::RealSeconds(isSent ? SECONDS_BEFORE_NEXT_TRY : 1);
    }
}

// ---- The notice

void ChatSystem::FetchImportantMessage() {
    // One request at a time. The channel is tested first, so that without one the flag stays
    // untouched. Both answers have to clear the flag, or the notice would not be fetched again.
    if (channel.empty() || std::exchange(isFetchingNotice, true)) return;
    const auto known = [this, asked = channel](const std::string& json) {
        isFetchingNotice = false;
        // This answer belongs to the corporation the player has left, so the present one is asked.
        // The flag must be cleared before, or the call would return at once.
        if (asked != channel) return FetchImportantMessage();
        CorpChatMessage notice;  // it is cut like any line
        const auto text = engine::ParseJson(json);
        // SetImportantMessage stores a JSON string, which is unwrapped here; anything else is
        // taken as the raw text.
        engine::ReadRecord(engine::WriteJson(engine::JsonMap{{"message", text && text->is_string() ? *text : engine::Json(json)}}), notice);
        // The exchange returns the old text, and the right side is read through a reference after
        // it, so this compares old with new.
        if (std::exchange(importantMessage, notice.message) != importantMessage) onMessagesChanged();
    };
    CorpGroups::GetObject(channel, NOTICE, {{this, known}, {this, [this](CorpRefusal) { isFetchingNotice = false; }}});
}

void ChatSystem::SetImportantMessage(const std::string& text, CorpReply<> reply) {
    const auto changed = [this, text, reply, changedIn = channel] {
        // If the player has changed corporation meanwhile, the text is not shown here, but the
        // caller still learns that it was stored.
        if (changedIn == channel) {
            importantMessage = text;
            onMessagesChanged();
            if (connection) {  // so that the others look at it
                CorpChatMessage message;
                message.messageID = MakeUniqueId();
                message.senderID = Player();
                message.chatMessageType = ChatMessageTypeEnum::ImportantMessage;
                message.timestamp = TimeManager::Instance().GetDateTime().Ticks();
                // Sent without a text, which IsValid allows for this kind: it only makes the
                // receivers fetch the notice from the group. It is said once and not repeated like
                // a line from Send.
                connection->Say(engine::WriteRecord(message));
            }
        }
        reply.Succeed();
    };
    CorpGroups::SetObject(channel, NOTICE, engine::WriteJson(engine::Json(text)),
                          {{this, changed}, {this, [reply](CorpRefusal why) { reply.Fail(why); }}});
}

}  // namespace Kelvane::Orvo
