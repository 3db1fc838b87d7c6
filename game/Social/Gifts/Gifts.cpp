/*
 * Sends gifts to friends and turns those that wait at the backend into rewards. Send checks the
 * rules, sets the price aside and notes the gift as under way; SendAndPay then calls the backend
 * and pays only after a success. In the other direction, ShowReceived lets Read collect the custom
 * gift and the inventory items, and shows what is left on a screen. Open delivers gifts under
 * their ids, and by the same ids Read recognises one that was opened before and merely uses it up.
 */
#include "game/Social/Gifts/Gifts.h"

#include <algorithm>
#include <set>

#include "engine/core/PerRun.h"
#include "engine/records/Json.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Backend/CloudFunction.h"
#include "game/Backend/PlayfabItemsTools.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Backend/TitleDataManager.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Coroutine.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Missions/MissionTypes.h"
#include "game/Park/ParkStartUp.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/Compression.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Gifts/PlayerGiftingInfo.h"
#include "game/Social/Views/SocialGiftView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/PlayFab/InventoryRecords.h"
#include "services/PlayFab/PlayFabClientAPI.h"

namespace Kelvane::Orvo {

// An id stays here from Send until the last answer, so a second Send to the same player fails at
// once and sets no more money aside.
static engine::PerRun<std::set<std::string>> beingSent;  // to these players

// The parameters are taken by value because the task goes on after Send has returned; references
// to the caller's objects would not outlast the first wait.
static engine::Task<> SendAndPay(std::string playerId, std::shared_ptr<Deposit> payment, engine::Reply<> reply) {
    const bool isXmas = SeasonalManager::HasInstance() && SeasonalManager::Instance()->CurrentSeason() == FilterEnum::Xmas;
    const auto call = [&](auto done, auto failed) {
        CloudFunction::Call(isXmas ? "XmasGiftCardPack" : "GiftCardPack", engine::WriteJson(engine::JsonMap{{"TargetPlayerID", playerId}}),
                            {done, failed},
                            isXmas ? CloudScriptRevision::ChristmasGiftCardRevision() : CloudScriptRevision::GiftCardRevision());
    };
    Coroutine<std::string, std::string> sending(call);
    co_await sending;
    if (!sending.HasSucceeded()) {  // if only the answer was lost, the backend takes the second for the same gift
        sending = Coroutine<std::string, std::string>(call);
        co_await sending;
    }
    // Done for success and failure alike; otherwise a failed gift would block this player for the
    // rest of the run.
    beingSent->erase(playerId);
    // Without an answer it may have arrived. It is sent again later, as after a park that has closed or a game that was loaded anew
    // meanwhile.
    if (!sending.HasSucceeded() || !PlayerGiftingInfo::HasInstance() || !payment->Pay()) co_return reply.Fail();
    // Only here does the gift move from under way to sent. After a failure it stays under way,
    // which is how PlayerGiftingInfo finds it to send it again.
    PlayerGiftingInfo::Instance()->AddPlayerGifted(playerId);
    const CorporationManager* const corporations = CorporationManager::Instance();
    const bool isFellow = corporations && corporations->Own() && corporations->Own()->Find(playerId);
    AnalyticsWrapper::SendEvent("giftIsSent", {{"giftingPlayerLevel", Account::GetPlayerLevel()},
                                               {"giftingNbFriends", static_cast<int32_t>(Friends::Instance()->GetIds().size())},
                                               {"isOtherPlayerPartOfSameCorp", isFellow}});
    EventSystem::Dispatch<ObjectiveEnum::Send>();
    reply.Succeed();
}

void Gifts::Send(const std::string& playerId, engine::Reply<> reply) {
    PlayerGiftingInfo& info = *PlayerGiftingInfo::Instance();
    if (!info.CanGiftPlayer(playerId) || beingSent->contains(playerId)) return reply.Fail();
    // A negative price counts as 0; cast as it is, -1 would become the largest 64-bit number.
    auto payment =
        Wallet::Instance()->SetAside({{info.Rules().giftCostType, static_cast<uint64_t>(std::max(0, info.Rules().giftCostValue))}});
    if (!payment) return reply.Fail();
    beingSent->insert(playerId);
    // The note is saved before the backend is called. If the game ends between the call and the
    // answer, the next start still knows of the gift.
    info.BeginGift(playerId);
    engine::StartTask(SendAndPay(playerId, std::move(payment), std::move(reply)));
}

constexpr const char* CUSTOM_GIFT = "CustomGift";  // the key of the player's data

// Kept for the run once both versions are read; empty means that it has to be loaded.
static engine::PerRun<std::vector<services::CatalogItem>> catalogue;

static engine::Task<> LoadCatalogue() {
    if (!catalogue->empty()) co_return;
    // Both versions go into one list in this order. Read takes the first row that matches, so
    // "0.1" wins where an item is in both.
    for (const char* const name : {"0.1", "Stamps 1.0"}) {
        Coroutine<services::GetCatalogItemsResult, services::PlayFabError> question([&](auto done, auto failed) {
            services::PlayFabClientAPI::Instance().GetCatalogItems({.CatalogVersion = name}, done, failed);
        });
        co_await question;
        if (!question.HasSucceeded()) {
            // With an empty list Read passes over the items and leaves them at the backend, and
            // the next call loads both versions again.
            catalogue->clear();  // a gift that nobody can read would look empty, and be used up
            co_return;
        }
        const auto& items = question.SuccessResult().Catalog;
        catalogue->insert(catalogue->end(), items.begin(), items.end());
    }
}

static void AddMoney(Reward& reward, const std::map<std::string, uint32_t>& amounts) {
    static const std::map<std::string, CurrencyTypeEnum> CURRENCIES{
        {"TK", CurrencyTypeEnum::Ticket},         {"CO", CurrencyTypeEnum::Coin},     {"HE", CurrencyTypeEnum::Heart},
        {"QT", CurrencyTypeEnum::QuintoraTokens}, {"CC", CurrencyTypeEnum::CorpCoin}, {"SC", CurrencyTypeEnum::StampCommon},
        {"SR", CurrencyTypeEnum::StampRare},      {"SE", CurrencyTypeEnum::StampEpic}};
    for (const auto& [code, amount] : amounts) {
        // A code that is not in the table adds nothing and doesn't stop the others.
        if (const auto currency = CURRENCIES.find(code); currency != CURRENCIES.end()) reward.Add(currency->second, amount);
        // The cap keeps the number within int32_t: 3,000,000,000 becomes 1,000,000,000. Even
        // container and bundle together add no more than 2,000,000,000 here.
        if (code == "XA") reward.xp += static_cast<int32_t>(std::min(amount, 1'000'000'000u));
    }
}

static Gift ReadGift(const services::ItemInstance& item, const services::CatalogItem& row) {
    Gift gift{.id = item.ItemInstanceId, .itemId = item.ItemId};
    // The annotation of a gift between players is the sender's id; for an admin gift the sender
    // stays empty.
    if (!PlayfabItemsTools::IsAnAdminGift(item.Annotation)) gift.senderId = item.Annotation;
    // Only the first item in the container counts; without one the content is empty.
    const std::string content = row.Container && !row.Container->ItemContents.empty() ? row.Container->ItemContents.front() : "";
    // A marketing gift brings the campaign's shop pack in place of its content, which is looked at
    // again below.
    const std::string packId = PlayfabItemsTools::IsMarketingGift(item.ItemId) ? "Campaign_Premium" : content;
    const auto shopPack = Shop::GetShopPackOfId(packId);
    if (shopPack) gift.reward = shopPack->GetReward();
    // The content is added as a card pack if no shop pack was found, or if the campaign took its
    // place. Where the content itself was found as a shop pack, adding it here would give it
    // twice.
    if ((!shopPack || packId != content) && CardPack::GetCardPackOfPackId(content)) gift.reward.AddCardPacks(content);
    if (row.Container) {
        const auto& amounts = row.Container->VirtualCurrencyContents;
        AddMoney(gift.reward, amounts);
        // "XP" is a level to reach, not an amount to add. With a highest level of 50 and a player
        // at 10, a 12 gives level 12, while 10 or 51 gives none.
        const auto level = amounts.find("XP");
        const auto highest = static_cast<uint32_t>(std::max(0, PlayerLevel::GetMaxPlayerLevel()));
        if (level != amounts.end() && level->second <= highest && static_cast<int32_t>(level->second) > Account::GetPlayerLevel())
            gift.reward.level = static_cast<int32_t>(level->second);
    }
    if (row.Bundle) AddMoney(gift.reward, row.Bundle->BundledVirtualCurrencies);
    if (item.ItemId == "Gift_Admin_Colors_Pack") gift.reward.shopPacks.push_back(item.ItemId);  // it counts as bought
    return gift;
}

// The player may have risen to it meanwhile: then it brings nothing any more.
static bool BringsLevel(const services::CatalogItem& row) { return row.Container && row.Container->VirtualCurrencyContents.contains("XP"); }

// Without an answer, an entry or a readable record the gift comes back empty, and Read passes over
// it.
engine::Task<Gift> Gifts::ReadCustomGift() {
    Coroutine<services::GetUserDataResult, services::PlayFabError> question([&](auto done, auto failed) {
        services::PlayFabClientAPI::Instance().GetUserPublisherData(
            {.PlayFabId = SocialPlatformsManager::GetPlayerPlayfabId(), .Keys = {CUSTOM_GIFT}}, done, failed);
    });
    co_await question;
    Gift gift;
    if (!question.HasSucceeded()) co_return gift;
    const auto& data = question.SuccessResult().Data;
    const auto entry = data.find(CUSTOM_GIFT);
    CustomGift record;
    if (entry == data.end() || !engine::ReadRecord(Compression::DecompressSaveFileString(entry->second.Value), record)) co_return gift;
    const engine::DateTime time = entry->second.LastUpdated;  // the same once more is another gift
    // The id joins the key, a hash of the content and the time of the change. Reading the same
    // entry twice gives the same id, so it can't be opened twice.
    gift.id = CUSTOM_GIFT + (" " + TitleDataManager::ComputeHash(entry->second.Value)) + " " + std::to_string(time.Ticks());
    gift.itemId = "Custom_Gift_Admin_Cards";
    CustomGift unknown;
    // Cards are split by whether the database has them: known ones go into the reward, at least
    // one of each, the others are set apart. If none is known, the reward stays empty and the
    // entry remains untouched.
    for (const CustomGiftItem& card : record.items)
        if (CardDatabase::GetCardByIdentificationName(card.cardId))
            gift.reward.cards.push_back({card.cardId, std::max(1, card.cardAmount), card.cardLevel});
        else
            unknown.items.push_back(card);
    if (!unknown.items.empty()) gift.rest = Compression::Compress64String(engine::WriteRecord(unknown));
    co_return gift;
}

static void UseUp(const Gift& gift) {
    auto& backend = services::PlayFabClientAPI::Instance();
    // The cards in the reward tell the two kinds apart: with cards it is handled as the entry in
    // the player's data, without them as an inventory item. Where a rest is left, it replaces the
    // entry, and its other content gives it another id next time.
    if (gift.reward.cards.empty())
        backend.ConsumeItem({.ItemInstanceId = gift.id}, {}, {});
    else if (gift.rest.empty())
        backend.UpdateUserPublisherData({.KeysToRemove = {CUSTOM_GIFT}}, {}, {});
    else
        backend.UpdateUserPublisherData({.Data = {{CUSTOM_GIFT, gift.rest}}}, {}, {});
    // What fails comes again with the next inventory, and is only used up then.
}

engine::Task<std::vector<Gift>> Gifts::Read(std::vector<services::ItemInstance> items) {
    std::vector<Gift> gifts;
    const auto wasOpened = [](const Gift& gift) { return PurchaseDelivery::Instance()->WasDelivered(gift.id); };
    auto reading = ReadCustomGift();
    Gift custom = co_await reading;
    auto loading = LoadCatalogue();
    co_await loading;
    if (!PurchaseDelivery::HasInstance()) co_return gifts;  // the game is being loaded again, and asks for them again
    // The custom gift comes first in the list. It has no sender, so it never holds back another
    // gift.
    if (!custom.reward.IsEmpty()) {
        if (wasOpened(custom))
            UseUp(custom);
        else
            gifts.push_back(std::move(custom));
    }
    for (const services::ItemInstance& item : items) {
        const auto row = std::ranges::find(*catalogue, item.ItemId, &services::CatalogItem::ItemId);
        if (row == catalogue->end()) continue;  // a newer game may know it
        Gift gift = ReadGift(item, *row);
        // Gifts without a sender are never held to be from the same one. If a friend has sent two,
        // the first in the inventory is shown and the second stays at the backend.
        const auto isFromSame = [&](const Gift& other) { return !gift.senderId.empty() && other.senderId == gift.senderId; };
        // An opened gift is still in the inventory if using it up failed, so that is tried again
        // here, without giving the reward a second time.
        if (wasOpened(gift) || (gift.reward.IsEmpty() && BringsLevel(*row)))
            UseUp(gift);
        else if (!gift.reward.IsEmpty() &&    // a newer game may know what is in it
                 gift.reward.CanBeGiven() &&  // a campaign while another one runs stays at the backend until its time has come
                 std::ranges::none_of(gifts, isFromSame))
            gifts.push_back(std::move(gift));
    }
    co_return gifts;
}

engine::Task<> Gifts::ShowReceived(std::vector<services::ItemInstance> items) {
    auto reading = Read(std::move(items));
    const std::vector<Gift> gifts = co_await reading;
    if (gifts.empty()) co_return;
    ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::SocialGiftView, .viewParameters = gifts});
    // The request has to come before this wait, which would otherwise end at once.
    co_await engine::Until([] { return !ModalPanelsManager::Instance()->IsRequested(View::SocialGiftView); });
}

void Gifts::Open(const std::vector<Gift>& gifts) {
    PurchaseDelivery* const delivery = PurchaseDelivery::Instance();
    Reward all;
    for (const Gift& gift : gifts) {
        // The sum is tried on a copy, so a gift that doesn't fit leaves the earlier ones as they
        // are. Skipped before its delivery, it is not used up either.
        Reward together = all;
        together += gift.reward;
        if (!together.CanBeGiven()) continue;  // two of them bring a campaign: this one comes again
        // The reward joins the total only when the delivery calls give. That must happen within
        // this turn of the loop, since give refers to locals; settle has its own copy of the gift
        // and may come later.
        PurchaseDelivery::Deliver(
            {.transactionId = gift.id, .isExpected = true, .give = {delivery, [&] { all = together; }}, .settle = {delivery, [gift] {
                                                                                                                       UseUp(gift);
                                                                                                                   }}});
        if (!gift.senderId.empty()) PlayerGiftingInfo::Instance()->AddGiftingPlayer(gift.senderId);
        AnalyticsWrapper::SendEvent(
            "giftIsReceived",
            {{"giftedPlayerLevel", Account::GetPlayerLevel()}, {"giftSender", gift.senderId}, {"giftReceivedId", gift.itemId}});
    }
    // One call gives the sum of all gifts, which is why there is a single recap.
    if (!all.IsEmpty()) all.Give(RewardOrigin::Gift);
}

}  // namespace Kelvane::Orvo
