#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// What a line of the chat tells. The last two are of older versions.
enum class ChatMessageTypeEnum : int32_t {
    None,
    Standard,
    ImportantMessage,
    PromoteMember,
    DemoteMember,
    JoinCorp,
    LeaveCorp,
    RequestCards,
    JoinRequest,
};

// A line of a corporation's chat, as it travels and is kept. All but its sender is only what the sender claims: nothing is decided by it,
// and what would not fit on a line is cut.
struct CorpChatMessage {
    REFLECTED;
    std::string messageID;  // a unique id
    std::string senderID, senderNickname;
    ChatMessageTypeEnum chatMessageType{};
    std::string message;                         // what was typed, or the key of a status line's text
    int64_t timestamp = 0;                       // ticks of the game clock
    std::string corpRank;                        // the sender's role at the time
    std::vector<std::string> chatMessageParams;  // of a status line: names, and for a new rank its role in the middle

    static std::optional<CorpChatMessage> Read(std::string_view json);  // none for what is no valid line, which any member can send
    bool IsTyped() const { return chatMessageType == ChatMessageTypeEnum::Standard; }
    bool IsValid() const;         // its id may become part of a path, and its text has all that it needs
    std::string GetText() const;  // in the player's language

private:
    void AfterRead();
};

}  // namespace Kelvane::Orvo
