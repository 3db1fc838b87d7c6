/*
 * Derives what the mailbox shows of a letter from its messages. Type, expiry and the title's key
 * come from the first message, while the read mark, the card count and the donors go through all
 * of them. GetTitle and GetText choose their text by type and look it up by key, and SaysAnything
 * asks whether there is anything to show beyond the general title. The first message is read
 * without a check, so a letter needs one before these methods are called.
 */
#include "game/Social/Mailbox/Letter.h"

#include <algorithm>

#include "engine/records/Json.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/TimeUtils.h"
#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/CorpRoles.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"

namespace Kelvane::Orvo {

// One unread message is enough to make a merged letter unread, so a new gift brings the mark back.
bool Letter::IsRead() const { return std::ranges::all_of(messages, &MessageData::isRead); }

int32_t Letter::CountCards() const {
    int32_t cards = 0;
    // Each message is limited by itself before it is added. With a limit of 5, amounts of 3 and 9
    // make 3 + 5 = 8.
    for (const MessageData& message : messages) cards += MessageContent::Read(message).CountCards();
    return cards;
}

std::optional<engine::DateTime> Letter::GetExpiry() const {
    const auto since = TimeUtils::GetTimeLapse(messages.front().timeDelivered);
    const auto rows = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<MailboxExpirationTime>();
    const auto row = std::ranges::find(rows, Type(), &MailboxExpirationTime::messageType);
    // No row for this type, or a delivery time that gives no lapse, means no expiry.
    if (!since || row == rows.end()) return std::nullopt;
    // Subtracting the lapse puts the delivery on the game's clock, which callers compare with.
    // Delivered two days ago and kept for seven, a letter runs out five days from now.
    return TimeManager::Instance().GetDateTime() - *since + engine::TimeSpan(row->expirationTimeInDays * engine::TimeSpan::PER_DAY);
}

// One shared id is enough: a letter with messages 4 and 7 is the same as a later one with 4, 7 and
// 9.
bool Letter::IsSame(const Letter& other) const {
    return std::ranges::any_of(messages, [&](const MessageData& one) {
        return std::ranges::find(other.messages, one.messageID, &MessageData::messageID) != other.messages.end();
    });
}

// A failed read isn't reported, so the caller gets a record even where the message holds no
// corporation.
CorpData Letter::GetCorporation() const {
    CorpData corporation;
    (void)engine::ReadRecord(content.corpData, corporation);
    return corporation;
}

static std::string SenderOf(const MessageContent& content) {
    return content.senderNickname.empty() ? content.senderID : PlayerNicknameHandler::RemoveRandomIDFromNickname(content.senderNickname);
}

// Asks for the title's key itself, because GetTitle falls back to a general title and so can't
// tell whether the key is known.
bool Letter::SaysAnything() const { return Localization::Instance()->HasLocKey(messages.front().messageTitle) || !GetText().empty(); }

// Any player can send a title. Only those that the game has are shown.
std::string Letter::GetTitle() const {
    const Localization& texts = *Localization::Instance();
    const std::string& title = messages.front().messageTitle;
    if (!texts.HasLocKey(title)) return Localized("view__mailbox__title");
    if (Type() != MessageTypeEnum::TradeItemReceived) return Localized(title);
    // The title of given cards has a place for the giver. The corporation's name comes first, as
    // several members may share the letter; without one it is the sender's.
    return texts.GetFormatted(title, content.corpID.empty() ? SenderOf(content) : content.corpID);
}

static std::string WriteDonations(const Letter& letter) {
    const Localization& texts = *Localization::Instance();
    const auto card = CardDatabase::GetCardByIdentificationName(letter.content.tradeItemID);
    if (!card) return {};
    std::string text =
        texts.GetFormatted("view__mailbox__desc_rewards_card_donation_details", letter.CountCards(), Localized(card->locNameId));
    // The donors' counts have the same limit as the total above, so they add up to it: gifts of 1
    // and 3 give a total of 4, then a singular and a plural line.
    for (const auto& [name, count] : letter.GetDonors())
        text += "\n" + (count < 2 ? texts.GetFormatted("view__mailbox__desc_donation_details_singular", name)
                                  : texts.GetFormatted("view__mailbox__desc_donation_details_plural", count, name));
    return text;
}

std::string Letter::GetText() const {
    constexpr int32_t INVITATION_HOURS = 24;
    const Localization& texts = *Localization::Instance();
    const std::string sender = SenderOf(content), corporation = GetCorporation().CorpName;
    switch (Type()) {
        case MessageTypeEnum::PromoteMember:
            if (content.newRole == CorpRoles::CEO) return Localized("view__mailbox__desc_news_clan_promotion_CEO");
            // A role other than these two has no text, and the letter shows just its title.
            if (content.newRole != CorpRoles::VICE_PRESIDENT) return {};
            return texts.GetFormatted("view__mailbox__desc_news_clan_promotion_VP", sender);
        case MessageTypeEnum::DemoteMember:
            return texts.GetFormatted("view__mailbox__desc_news_clan_demotion_manager", sender);
        case MessageTypeEnum::FireMember:
            return texts.GetFormatted("view__mailbox__desc_news_clan_fired", corporation);
        case MessageTypeEnum::TradeItemReceived:
            return WriteDonations(*this);
        case MessageTypeEnum::InviteToCorp:
            return texts.GetFormatted("view__mailbox__desc_invitation", corporation, sender, INVITATION_HOURS);
        case MessageTypeEnum::ApplicationAccepted:
            return texts.GetFormatted("view__clan__desc__request_accepted", corporation);
        case MessageTypeEnum::ApplicationRejected:
            return texts.GetFormatted("view__clan__desc__request_denied", corporation);
        case MessageTypeEnum::GenericMessage:
            // The content is taken as a key, and text that isn't one is left out.
            return texts.HasLocKey(content.messageContent) ? Localized(content.messageContent) : "";
        case MessageTypeEnum::None:
        // These have no text. A number outside the enum matches no case and ends at the same empty
        // return.
        case MessageTypeEnum::GiftReceived:
            break;
    }
    return {};
}

std::vector<std::pair<std::string, int32_t>> Letter::GetDonors() const {
    std::vector<std::string> ids;
    std::vector<std::pair<std::string, int32_t>> donors;
    for (const MessageData& message : messages) {
        const MessageContent each = MessageContent::Read(message);
        // The place in ids is also the place in donors, so both must grow together. Senders are
        // compared by id, which keeps two players of the same name apart. Gifts of 1, 2 and 3 from
        // A, B and A become A with 4 and B with 2, in the order of their first gifts.
        const auto known = std::ranges::find(ids, each.senderID);
        if (known != ids.end()) {
            donors[static_cast<size_t>(known - ids.begin())].second += each.CountCards();
            continue;
        }
        ids.push_back(each.senderID);
        donors.emplace_back(SenderOf(each), each.CountCards());
    }
    return donors;
}

}  // namespace Kelvane::Orvo
