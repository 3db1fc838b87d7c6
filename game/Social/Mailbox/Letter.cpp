#include "game/Social/Mailbox/Letter.h"

#include <algorithm>

#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/TimeUtils.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Social/Mailbox/MailboxView.h"

namespace Kelvane::Orvo {

bool Letter::IsRead() const { return std::ranges::all_of(messages, &MessageData::isRead); }

int32_t Letter::CountCards() const {
    int32_t cards = 0;
    for (const MessageData& message : messages) cards += std::max(0, MessageContent::Read(message).amount);
    return cards;
}

std::optional<engine::DateTime> Letter::GetExpiry() const {
    const auto since = TimeUtils::GetTimeLapse(messages.front().timeDelivered);
    const auto rows = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<MailboxExpirationTime>();
    const auto row = std::ranges::find(rows, Type(), &MailboxExpirationTime::messageType);
    if (!since || row == rows.end()) return std::nullopt;
    return TimeManager::Instance().GetDateTime() - *since + engine::TimeSpan(row->expirationTimeInDays * engine::TimeSpan::PER_DAY);
}

std::string Letter::GetTitle() const {
    NOT_BUILT_YET("");
    return {};
}
std::string Letter::GetText() const {
    NOT_BUILT_YET("");
    return {};
}
std::vector<std::pair<std::string, int32_t>> Letter::GetDonors() const {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
