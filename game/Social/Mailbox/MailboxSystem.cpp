/*
 * Fetches the player's messages, groups them into letters, and reports what was read, deleted or
 * claimed to the backend. Refresh asks for the messages and Take builds the list anew from the
 * answer; each change ends with an event that carries the unread count. Refresh and Remove both
 * raise the questions counter, so an answer to an earlier request no longer replaces the list.
 * Claim delivers cards under the ids from DeliveryOf, and Take checks the same ids to keep cards
 * that were given from showing up again.
 */
#include "game/Social/Mailbox/MailboxSystem.h"

#include <algorithm>
#include <map>
#include <utility>

#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Backend/CloudFunction.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Social/SocialTypes.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::AllStepsDone, 25, [](SystemManager&) {
    // Asked once, at the end of the start. Without corporations there is no instance, so users
    // have to check for one.
    if (CorporationManager::IsCorpFeatureActive()) MailboxSystem::Create();
});

MailboxSystem::MailboxSystem() { EventSystem::Register<GameStateEvent, GameplayEvent>(this); }

void MailboxSystem::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent == GameStateEvent::ParkEntered || gameEvent == GameplayEvent::TenMinutesPassed) Refresh();
}

static void Call(OnlineCall kind, const char* function, engine::JsonMap arguments, const CloudFunction::Answer& answer = {}) {
    arguments.emplace("playerID", SocialPlatformsManager::GetPlayerPlayfabId());
    CloudFunction::CallAndReport(kind, function, arguments, answer);
}

// Several messages go in one call. The function for a single message, which Claim uses, takes its
// id under another name.
static engine::JsonMap IdsOf(const std::vector<MessageData>& messages) {
    engine::JsonList ids;
    for (const MessageData& message : messages) ids.push_back(message.messageID);
    return {{"messagesToDelete", ids}};
}

void MailboxSystem::Refresh(engine::Reply<> reply) {
    // Each request remembers its own number. If a second one starts before the first is answered,
    // the late answer has 1 while the counter is at 2, so its letters are dropped, though its
    // caller still hears of success.
    const auto answered = [this, reply, question = ++questions](const std::string& json) {
        UserMailboxMessageData mailbox;
        if (!engine::ReadRecord(json, mailbox)) return reply.Fail();  // the letters stay
        if (question == questions) Take(mailbox);
        reply.Succeed();
    };
    Call(OnlineCall::FetchMessage, "GetUserMessages", {}, {{this, answered}, {this, [reply](const std::string&) { reply.Fail(); }}});
}

// Each message that brings cards is a delivery of its own: one more may come to the same letter meanwhile.
static std::string DeliveryOf(const MessageData& message) { return "mail " + std::to_string(message.messageID); }

void MailboxSystem::Take(const UserMailboxMessageData& mailbox) {
    // Letters that a screen still holds live on, but are no longer those in this list. This is why
    // Remove compares message ids and not pointers.
    letters.clear();
    std::map<std::pair<std::string, std::string>, std::shared_ptr<Letter>> givenCards;  // by corporation and card
    std::vector<MessageData> over;  // run out, or its cards are the player's already and only its deletion was lost
    for (const MessageData& message : mailbox.receivedMessages) {
        auto letter = engine::Make<Letter>();
        letter->messages = {message};
        letter->content = MessageContent::Read(message);
        const auto expiry = letter->GetExpiry();
        // A letter whose time is up at this very moment counts as run out. The check comes before
        // the one for unknown cards, so those run out as well.
        if ((expiry && *expiry <= TimeManager::Instance().GetDateTime()) ||
            PurchaseDelivery::Instance()->WasDelivered(DeliveryOf(message))) {
            over.push_back(message);
            continue;
        }
        if (message.messageType == MessageTypeEnum::TradeItemReceived) {
            if (letter->CountCards() == 0) continue;  // the game doesn't know the card today: it waits
            // A new pair gets an empty pointer in the map, which the first message fills further
            // down; later messages for the same pair join that letter.
            std::shared_ptr<Letter>& same = givenCards[{letter->content.corpID, letter->content.tradeItemID}];
            if (same) {
                // Keeps the ids rising whatever order the backend sends: 5 goes between 3 and 8.
                // The front must stay the oldest, since the letter's expiry is taken from it.
                const auto newer = std::ranges::upper_bound(same->messages, message.messageID, {}, &MessageData::messageID);
                same->messages.insert(newer, message);
                continue;
            }
            // The map and the list share this letter, so messages that are merged later show up in
            // the list too.
            same = letter;
        }
        if (letter->SaysAnything()) letters.push_back(letter);
    }
    // Nobody waits for the answer. If the deletion fails, the next fetch finds these messages
    // again and asks once more.
    if (!over.empty()) Call(OnlineCall::DeleteMessage, "DeleteMessages", IdsOf(over));
    EventSystem::Dispatch<MailboxEvent::RefreshMessages>(GetNumUnreadMessages());
}

int32_t MailboxSystem::GetNumUnreadMessages() const {
    // Counts letters, not messages: three unread gifts of one card in the same letter make 1.
    return static_cast<int32_t>(std::ranges::count_if(letters, [](const auto& letter) { return !letter->IsRead(); }));
}

void MailboxSystem::Remove(const Letter& letter) {
    ++questions;                                                                   // an answer that is on its way would bring it back
    std::erase_if(letters, [&](const auto& one) { return one->IsSame(letter); });  // it may have been fetched anew
    EventSystem::Dispatch<MailboxEvent::RefreshMessages>(GetNumUnreadMessages());
}

// The letter leaves the list when the backend has confirmed, so after a failure it is still there
// to try again.
void MailboxSystem::Delete(const Letter& letter, engine::Reply<> reply) {
    const auto deleted = [this, reply, kept = engine::Ref<const Letter>(&letter)](const std::string&) {
        if (kept) Remove(*kept);
        reply.Succeed();
    };
    Call(OnlineCall::DeleteMessage, "DeleteMessages", IdsOf(letter.messages),
         {{this, deleted}, {this, [reply](const std::string&) { reply.Fail(); }}});
}

void MailboxSystem::Claim(const Letter& letter) {
    PurchaseDelivery* const delivery = PurchaseDelivery::Instance();
    // Adds up the cards of the messages whose give step runs, so that they are handed out
    // together. It can be less than the letter's own count.
    int32_t cards = 0;
    for (const MessageData& message : letter.messages)
        PurchaseDelivery::Deliver({.transactionId = DeliveryOf(message),
                                   .isExpected = true,
                                   .give = {delivery, [&] { cards += MessageContent::Read(message).CountCards(); }},
                                   .settle = {delivery, [id = message.messageID] {
                                                  // The id is copied, so this step doesn't depend on
                                                  // the loop's message still being there.
                                                  Call(OnlineCall::DeleteMessage, "DeleteMessage", {{"messageToDeleteID", id}});
                                              }}});
    if (cards > 0) CardInventory::GiveCard(letter.content.tradeItemID, cards);  // within this call: before the delivery is written
    // Doesn't wait for the deletions. Should one be lost, Take sees that the message was delivered
    // and puts it among those to delete.
    Remove(letter);
}

void MailboxSystem::SetAsRead(Letter& letter) {
    for (MessageData& message : letter.messages)
        if (!std::exchange(message.isRead, true))
            Call(OnlineCall::SetMessageAsRead, "SetMessageAsRead", {{"messageID", message.messageID}});
    EventSystem::Dispatch<MailboxEvent::RefreshMessages>(GetNumUnreadMessages());
}

}  // namespace Kelvane::Orvo
