/*
 * Reads a chat line from JSON, checks it and makes the text to show. Lines from the service and
 * from the history come in through Read, where names and texts are shortened and whatever does not
 * fit its kind is refused. GetText relies on this: it takes the parameters by index without
 * looking at their number.
 */
#include "game/Corporations/Chat/CorpChatMessage.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "engine/records/Enum.h"
#include "game/Core/Maths/UniqueId.h"
#include "game/Corporations/CorpRoles.h"
#include "game/L10N/Localization.h"

REFLECT_ENUM(Kelvane::Orvo::ChatMessageTypeEnum, None, Standard, ImportantMessage, PromoteMember, DemoteMember, JoinCorp, LeaveCorp,
             RequestCards, JoinRequest)
REFLECT(Kelvane::Orvo::CorpChatMessage, messageID, senderID, senderNickname, chatMessageType, message, timestamp, corpRank,
        chatMessageParams)

namespace Kelvane::Orvo {

// One line of so many characters. A line end or another control character counts as a blank.
static std::string Shorten(std::string text, size_t characters) {
    // Done before trimming, so that a line end at either edge goes with the blanks. Without the
    // cast, a signed char would make the bytes of "é" negative, hence smaller than a blank, and
    // they would be overwritten.
    std::ranges::replace_if(
        text, [](char c) { return static_cast<unsigned char>(c) < ' ' || c == 0x7F; }, ' ');
    return std::string(engine::FirstUnits(engine::Trim(text), characters));
}

void CorpChatMessage::AfterRead() {
    constexpr size_t LONGEST_NAME = 24, LONGEST_TEXT = 200;
    senderNickname = Shorten(senderNickname, LONGEST_NAME);
    message = Shorten(message, LONGEST_TEXT);
    // Role ids are among the parameters, so they too have to fit into 24 to stay whole.
    for (std::string& parameter : chatMessageParams) parameter = Shorten(parameter, LONGEST_NAME);
}

std::optional<CorpChatMessage> CorpChatMessage::Read(std::string_view json) {
    CorpChatMessage message;
    engine::ReadReport faults;  // of the sender's game, not of this one
    // A line is taken whole or not at all: a single reported problem refuses it, even if
    // ReadRecord itself returns true.
    if (!engine::ReadRecord(json, message, &faults) || !faults.problems.empty() || !message.IsValid()) return {};
    return message;
}

bool CorpChatMessage::IsValid() const {
    using enum ChatMessageTypeEnum;
    if (!IsUniqueId(messageID) || senderID.empty() || timestamp <= 0) return false;
    const size_t parameters = chatMessageParams.size();
    switch (chatMessageType) {
        case Standard:
            return !message.empty();
        case ImportantMessage:
            // Needs no text, since the receiver fetches the notice itself from the group.
            return true;
        case PromoteMember:
        case DemoteMember:
            return parameters == 3;
        case JoinCorp:
        case LeaveCorp:
            return parameters == 1;
        default:
            // Kinds without a case, such as RequestCards, are refused, so Read lets none of them
            // through.
            return false;
    }
}

// The kind alone says which text it is: a key that a sender names could be any.
std::string CorpChatMessage::GetText() const {
    using enum ChatMessageTypeEnum;
    const Localization& texts = *Localization::Instance();
    const auto& names = chatMessageParams;
    switch (chatMessageType) {
        // The order is that of TellOfNewRank. The middle one is a role id, which becomes a
        // readable name only here.
        case PromoteMember:
            return texts.GetFormatted("view__clan_chat__log__promote", names[0], CorpRoles::GetName(names[1]), names[2]);
        case DemoteMember:
            return texts.GetFormatted("view__clan_chat__log__demote", names[0], CorpRoles::GetName(names[1]), names[2]);
        case JoinCorp:
            return texts.GetFormatted("view__clan_chat__log__joined", names[0]);
        case LeaveCorp:
            return texts.GetFormatted("view__clan_chat__log__left", names[0]);
        default:
            return message;
    }
}

}  // namespace Kelvane::Orvo
