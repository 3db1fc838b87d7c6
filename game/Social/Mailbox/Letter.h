#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <utility>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/core/Object.h"
#include "game/Social/Mailbox/MailboxRecords.h"

namespace Kelvane::Orvo {

struct CorpData;

// What the player sees as one letter: a message, or all gifts of the same card from a corporation's members.
class Letter final : public engine::Object {
public:
    std::vector<MessageData> messages;  // the oldest first; at least one
    MessageContent content;             // of the first that came here

    MessageTypeEnum Type() const { return messages.front().messageType; }
    bool IsSame(const Letter& other) const;  // fetched again, perhaps with more in it
    bool IsRead() const;
    bool SaysAnything() const;  // else its sender could not write, or a newer game can read it
    std::string GetTitle() const;
    std::string GetText() const;                        // all of it, in the player's language
    std::optional<engine::DateTime> GetExpiry() const;  // game time; none: it stays

    CorpData GetCorporation() const;  // that it is about, as it was then

    // Of given cards
    int32_t CountCards() const;
    std::vector<std::pair<std::string, int32_t>> GetDonors() const;  // their names and how many each gave
};

}  // namespace Kelvane::Orvo
