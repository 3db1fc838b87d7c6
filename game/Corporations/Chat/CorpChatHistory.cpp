/*
 * Keeps the chat's lines in the realtime database, each under its message id, with a number beside
 * them that says how many there are. Store writes the player's lines and raises the number, Fetch
 * reads the newest lines back, and PruneIfLong removes the oldest once the number reaches the
 * limit. Each change of the number is a read followed by a write that depends on the answer.
 */
#include "game/Corporations/Chat/CorpChatHistory.h"

#include "engine/core/Numbers.h"
#include "game/Backend/RealtimeData.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Corporations/CorporationManager.h"
#include "services/RealtimeDatabase/RealtimeDatabase.h"

namespace Kelvane::Orvo {
namespace {

std::string PathOf(const std::string& channelName) { return "CorpChatHistory/" + channelName; }
std::string LinesOf(const std::string& channelName) { return PathOf(channelName) + "/chatHistory"; }
std::string CountOf(const std::string& channelName) { return PathOf(channelName) + "/messageCount"; }

const CorpChatParams& Rules() { return CorporationManager::Instance()->Rules().chat; }

// Without an answer nobody is told.
void GetCount(const std::string& channelName, engine::Callback<int32_t> onKnown) {
    // A count that is missing, unreadable or negative becomes 0, so that callers can reckon with
    // it.
    const auto known = [onKnown](const std::string& json) { onKnown(std::max(0, engine::ParseNumber<int32_t>(json).value_or(0))); };
    RealtimeData::Get(CountOf(channelName), {{SocialPlatformsManager::Instance(), known}, {}});
}

}  // namespace

void CorpChatHistory::Fetch(const std::string& channelName,
                            engine::Callback<const std::string&, const std::vector<CorpChatMessage>&> onFetched) {
    SocialPlatformsManager* const player = SocialPlatformsManager::Instance();
    const auto found = [=](const std::vector<std::string>& lines) {
        std::vector<CorpChatMessage> messages;
        // A line that Read refuses is left out, and the others still arrive.
        for (const std::string& line : lines)
            if (const auto message = CorpChatMessage::Read(line)) messages.push_back(*message);
        onFetched(channelName, messages);
    };
    // A failure is answered too, with an empty list, so the receiver needs no second way.
    const auto failed = [=](const std::string&) { onFetched(channelName, std::vector<CorpChatMessage>()); };
    RealtimeData::Find({.path = LinesOf(channelName), .orderBy = "timestamp", .limitToLast = Rules().chatHistoryLength},
                       {{player, found}, {player, failed}});
}

void CorpChatHistory::Store(const std::string& channelName, const std::vector<CorpChatMessage>& ownMessages) {
    if (channelName.empty() || ownMessages.empty()) return;
    // The id is the key: a message stored again takes its own place instead of a second one.
    for (const CorpChatMessage& message : ownMessages)
        RealtimeData::Set(LinesOf(channelName) + "/" + message.messageID, engine::WriteRecord(message));
    GetCount(channelName,
             {SocialPlatformsManager::Instance(), [channelName, added = static_cast<int32_t>(ownMessages.size())](int32_t count) {
                  // A count of 40 and two added lines make 42.
                  RealtimeData::Set(CountOf(channelName), std::to_string(engine::WrapAdd(count, added)));
              }});
}

void CorpChatHistory::PruneIfLong(const std::string& channelName) {
    if (channelName.empty()) return;
    // With a limit of 200 and 50 to prune, a count of 199 changes nothing, while 200 removes the
    // 50 with the lowest timestamps and writes 150. The rules are read when the count is asked
    // for, not when it arrives.
    const auto prune = [channelName, most = Rules().maxNumMessages, surplus = Rules().numMessagesToPrune](int32_t count) {
        if (count < most) return;
        RealtimeData::RemoveFound({.path = LinesOf(channelName), .orderBy = "timestamp", .limitToFirst = surplus});
        // Stays at 0 if more are to be pruned than were counted.
        RealtimeData::Set(CountOf(channelName), std::to_string(std::max(0, count - surplus)));
    };
    GetCount(channelName, {SocialPlatformsManager::Instance(), prune});
}

}  // namespace Kelvane::Orvo
