/*
 * Handles a bundle of what a player can receive: money, experience, a level, card packs, chosen
 * cards, skins and shop packs. Of and += put bundles together, DrawPacks settles what random packs
 * contain, and GetLines describes the content. CanBeGiven is for the caller to ask beforehand, as
 * Give doesn't ask it. Give first credits everything to the wallet, the account and the card
 * inventory, and only then chooses how to show it: pack by pack, or in one recap started by an
 * event.
 */
#include "game/Player/Reward.h"

#include <cmath>

#include "engine/app/Engine.h"
#include "engine/core/Numbers.h"
#include "engine/core/Text.h"
#include "engine/host/Host.h"
#include "engine/records/Enum.h"
#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Packs/BoughtCards.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Gfx/CelebrationFXManager.h"
#include "game/HUD/CurrencyCelebrationData.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Wallet.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/SpecialPacks.h"
#include "game/UI/DataSets/CurrencyImageDataset.h"

REFLECT(Kelvane::Orvo::Reward::ChosenCard, name, copies, level)
REFLECT(Kelvane::Orvo::Reward, money, xp, level, cardPacks, cards, skins, shopPacks)

namespace Kelvane::Orvo {

// ---- Putting it together

CurrencyTypeEnum Reward::CurrencyOf(RewardEnum kind) {
    switch (kind) {
        case RewardEnum::Coins:
            return CurrencyTypeEnum::Coin;
        case RewardEnum::Ticket:
            return CurrencyTypeEnum::Ticket;
        case RewardEnum::Heart:
            return CurrencyTypeEnum::Heart;
        case RewardEnum::FlagToken:
            return CurrencyTypeEnum::QuintoraTokens;
        case RewardEnum::AquaCoins:
            return CurrencyTypeEnum::Fame;
        default:
            // None marks the kinds that aren't money; Of relies on it to stop before it adds an
            // amount.
            return CurrencyTypeEnum::None;
    }
}

// For card packs the name counts and the amount is ignored. For money it is the other way round,
// unless the name is that of a shop pack: then that pack's whole reward takes the place of the
// amount. Coins with 500 and no name give 500 coins; a kind that is neither gives an empty reward.
Reward Reward::Of(RewardEnum kind, int64_t amount, const std::string& pack) {
    Reward reward;
    if (kind == RewardEnum::CardPack || kind == RewardEnum::CardPackSpecial) reward.AddCardPacks(pack);
    const CurrencyTypeEnum currency = CurrencyOf(kind);
    if (currency == CurrencyTypeEnum::None) return reward;
    if (const auto shopPack = pack.empty() ? nullptr : Shop::GetShopPackOfId(pack)) return shopPack->GetReward();
    reward.Add(currency, amount);
    return reward;
}

template <typename T>
static void Append(std::vector<T>& to, std::vector<T> more) {  // a copy: it may be the same list
    to.insert(to.end(), more.begin(), more.end());
}

Reward& Reward::operator+=(const Reward& other) {
    for (const auto& [currency, amount] : other.money) money[currency] += amount;
    xp += other.xp;
    // Amounts add up and lists are joined, but a level is a goal to reach, so the higher one wins:
    // 5 and 8 give 8, not 13.
    level = std::max(level, other.level);
    Append(cardPacks, other.cardPacks);
    Append(cards, other.cards);
    Append(skins, other.skins);
    Append(shopPacks, other.shopPacks);
    return *this;
}

// ---- What is in it

static std::shared_ptr<const CardPack> FindCardPack(const std::string& name) {
    if (auto row = CardPack::GetCardPackOfPackId(name)) return row;
    DebugTools::LogError("There is no card pack \"" + name + "\"");
    // The result is null only if this pack is missing too, which is why the callers still check
    // it.
    return CardPack::GetCardPackOfPackId("Pack_Reward_Large");  // the player gets something all the same
}

// Replaces the packs by the cards drawn from them, so that the content is settled and can be
// shown, stored or given later without another draw.
void Reward::DrawPacks() {
    // The list is taken out first, because the loop may put names back into cardPacks while it
    // runs.
    for (const std::string& name : std::exchange(cardPacks, {})) {
        const auto row = FindCardPack(name);
        if (!row) cardPacks.push_back(name);
        // The conditional makes a vector of its own, which lives as long as the loop, while the
        // pack made within the expression doesn't.
        for (const Card& card : row ? CardPack::CreateCardPack(row)->GetCards() : std::vector<Card>())
            cards.push_back({.name = card.entityData->identificationName, .copies = card.amount});
    }
}

uint64_t Reward::AmountOf(CurrencyTypeEnum currency) const {
    const auto found = money.find(currency);
    // Uses find, so asking for a currency that isn't there adds no entry to the map.
    return found == money.end() ? 0 : found->second;
}

// These packs hold the catalogue's matching colors instead of a draw, so their cards are counted
// from the catalogue and IsDrawn leaves them out.
static bool HasAllColors(const CardPack& row) {
    return row.identificationName == CardPack::PACK_COLORS || row.identificationName == CardPack::PACK_COLORS_50OFF;
}

// Its cards are those that the row names.
static bool IsFixed(const CardPack& row) {
    const int32_t draws[]{row.maxFillerAmount, row.forcedNewCard,     row.forcedCommon,    row.forcedRare,    row.forcedEpic,
                          row.forcedLegendary, row.forcedBaseSet,     row.forcedBlueprint, row.forcedColor,   row.forcedFlatRide,
                          row.forcedProp,      row.forcedResto,       row.forcedShop,      row.forcedStation, row.forcedTrain,
                          row.forcedUtilities, row.forcedSpecialnsert};
    // One count above zero is enough to leave part of the pack to chance, and so is a row that
    // names no card.
    return !row.forcedCardId.empty() && std::ranges::all_of(draws, [](int32_t count) { return count == 0; });
}

// True as soon as one pack's content is left to chance. Chosen cards don't matter here, and a
// reward without packs answers false.
bool Reward::IsDrawn() const {
    return std::ranges::any_of(cardPacks, [](const std::string& name) {
        const auto row = FindCardPack(name);
        return row && !IsFixed(*row) && !HasAllColors(*row);
    });
}

static int32_t CountCards(const CardPack& row) {
    if (HasAllColors(row))
        return static_cast<int32_t>(std::ranges::count_if(CardDatabase::Catalogue().colorDatabase,
                                                          [&](const auto& color) { return CardDatabase::IsInclude(color, &row); }));
    // The -1 asks for the factor at the player's own level. Parts of a card are rounded up: a
    // total of 10 with a factor of 1.25 gives 12.5 and so 13 cards.
    return engine::CeilToInteger(PlayerLevel::GetCardAmountMultiplierForPlayerLevel(&row, -1) * static_cast<float>(row.total));
}

// Adds up the packs of every kind, also those with fixed cards. Cards listed in `cards` are not
// included.
int32_t Reward::CountDrawnCards() const {
    int32_t count = 0;
    for (const std::string& name : cardPacks)
        if (const auto row = FindCardPack(name)) count += CountCards(*row);
    return count;
}

// The text for an amount of it; none for what only has a picture.
static const char* TextOf(CurrencyTypeEnum currency) {
    switch (currency) {
        case CurrencyTypeEnum::Coin:
            return "pack_content__coins";
        case CurrencyTypeEnum::Ticket:
            return "pack_content__tickets";
        case CurrencyTypeEnum::Heart:
            return "pack_content__hearts";
        case CurrencyTypeEnum::Fame:
            return "pack_content__fame";
        case CurrencyTypeEnum::CorpCoin:
            return "pack_content__corp_coins";
        case CurrencyTypeEnum::QuintoraTokens:
            return "pack_content__tokens";
        case CurrencyTypeEnum::StampCommon:
            return "pack_content__stamps_common";
        case CurrencyTypeEnum::StampRare:
            return "pack_content__stamps_rare";
        case CurrencyTypeEnum::StampEpic:
            return "pack_content__stamps_epic";
        default:
            return nullptr;
    }
}

// The lines come in a set order: named cards, the number of other cards, money, experience, level.
// Skins and shop packs get no line. With 3 copies of a chosen card and a random pack of 10, naming
// each card gives a line for the 3 and one for the 10; otherwise there is a single line for 13.
std::vector<Reward::Line> Reward::GetLines(bool namesEachCard) const {
    const Localization& texts = *Localization::Instance();
    std::vector<Line> lines;
    int32_t drawn = 0;
    const auto add = [&](const BaseCardData& card, int32_t copies) {
        if (!namesEachCard) return void(drawn += copies);
        lines.push_back({card.GetImage(), texts.GetFormatted("pack_content__card", Localized(card.locNameId), copies)});
    };
    // Names that the card database doesn't know are left out here, although Give notes them as
    // owed.
    for (const ChosenCard& each : cards)
        if (const auto card = CardDatabase::GetCardByIdentificationName(each.name)) add(*card, each.copies);
    for (const std::string& name : cardPacks) {
        const auto row = FindCardPack(name);
        if (!row) continue;
        // Only a fixed pack can name its cards in advance; making a random one here would show
        // cards other than those the player gets.
        if (!namesEachCard || !IsFixed(*row))
            drawn += CountCards(*row);
        else
            for (const Card& card : CardPack::CreateCardPack(row)->GetCards()) add(*card.entityData, card.amount);
    }
    if (drawn > 0)
        lines.push_back({engine::Assets::Load<engine::Picture>("UI/Pictures/CardPack"),
                         texts.GetFormatted(drawn == 1 ? "shop_button__confirm_purchase__card_pack__main_singular"
                                                       : "shop_button__confirm_purchase__card_pack__main",
                                            texts.StringFormatGameCurrency(static_cast<uint64_t>(drawn)))});
    for (const auto& [currency, amount] : money) {
        const CurrencyImageData* const image = CurrencyImageDataset::GetLoadedDataSet().GetCurrencyImageData(currency);
        const std::string number = texts.StringFormatGameCurrency(amount);
        const char* const text = TextOf(currency);
        // A currency without an image still gets its line, and one without a text shows the bare
        // number.
        lines.push_back({image ? image->CurrencySprite() : nullptr, text ? texts.GetFormatted(text, number) : number});
    }
    if (xp > 0)
        lines.push_back({engine::Assets::Load<engine::Picture>("UI/Pictures/LevelStar"),
                         texts.GetFormatted("pack_content__xp", texts.StringFormatGameCurrency(static_cast<uint64_t>(xp)))});
    if (level > 0)
        lines.push_back({engine::Assets::Load<engine::Picture>("UI/Pictures/LevelStar"), texts.GetFormatted("pack_content__level", level)});
    return lines;
}

std::string Reward::GetSummary() const {
    std::string summary;
    for (const Line& line : GetLines()) summary += (summary.empty() ? "" : ", ") + line.text;
    return summary;
}

// Estimates the odds by making the packs 300 times and counting the rarities of their cards. The
// packs are made but not opened, so the player receives nothing. The names are taken by value
// because the coroutine goes on after the caller's argument may be gone.
engine::Task<std::vector<Reward::Line>> Reward::MeasureOdds(std::vector<std::string> packs) {
    constexpr int32_t DRAWS = 300;
    constexpr double SECONDS_A_FRAME = 0.008;
    const engine::Host& host = engine::Engine::Get().GetHost();
    double started = host.SteadySeconds();
    std::map<CardRarityEnum, int32_t> found;
    int32_t all = 0;
    for (int32_t draw = 0; draw < DRAWS; ++draw) {
        for (const std::string& name : packs)
            if (const auto row = FindCardPack(name))
                for (const Card& card : CardPack::CreateCardPack(row)->GetCards()) {
                    found[card.entityData->cardRarity] += card.amount;
                    all += card.amount;
                }
        // Once the draws have used 8 milliseconds the rest waits for the next frame, so that the
        // screen doesn't freeze. The clock is read between draws, so one long draw can exceed
        // this.
        if (host.SteadySeconds() - started < SECONDS_A_FRAME) continue;
        co_await engine::NextFrame();
        started = host.SteadySeconds();
    }
    std::vector<Line> odds;
    for (const CardRarityEnum rarity : RARITIES_BY_WORTH) {
        // Rarities that never came up get no line. This also keeps the division below from a zero
        // total, since then nothing was found at all.
        if (found[rarity] == 0) continue;
        // Counts in tenths of a percent: 37 of 3000 cards give 12.3, rounded to 12 and shown as
        // 1.2. A single card of 3000 rounds to 0 and is shown as "<" with 0.1, so that a rarity
        // that did come up doesn't read as impossible.
        const double tenths = std::round(1000.0 * found[rarity] / all);
        const std::string rank = engine::ToText(rarity), name = Localized("enum__card_rarity__" + engine::ToLower(rank));
        const Localization& texts = *Localization::Instance();
        const std::string share =
            (tenths < 1 ? "<" : "") + texts.StringFormatFloatPercentage(static_cast<float>(std::max(1.0, tenths) / 10));
        odds.push_back(
            {engine::Assets::Load<engine::Picture>("UI/Pictures/Card" + rank), texts.GetFormatted("pack_content__odds", name, share)});
    }
    co_return odds;
}

// ---- Giving it

bool Reward::CanBeGiven() const {
    if (SystemManager::IsIn(Parks::Preview)) return false;  // nothing that the player gets there is saved
    // The inventory is asked for only if there are cards, so money alone can be given without one.
    if (HasCards() && !CardInventory::HasInstance()) return false;
    const auto isSpecial = [](const std::string& name) { return SpecialPacks::Find(name) != nullptr; };
    const auto special = std::ranges::find_if(shopPacks, isSpecial);
    // A special pack has a condition of its own and must be the only special one in the reward:
    // two are refused even if each could be given alone, and so is the same one twice. Ordinary
    // shop packs don't matter here.
    return special == shopPacks.end() || (SpecialPacks::Find(*special)->canGive() && std::ranges::count_if(shopPacks, isSpecial) == 1);
}

static std::shared_ptr<CardPack> Open(std::shared_ptr<CardPack> pack) {
    pack->OpenPack(true, *CardInventory::Instance());
    return pack;
}

// Puts the chosen cards into a pack made for them, so that they reach the inventory and the screen
// in the same way as drawn cards.
static std::shared_ptr<CardPack> OpenChosen(const std::vector<Reward::ChosenCard>& cards) {
    const auto pack = engine::Make<CardPack>();
    pack->identificationName = "Custom_Gift_Admin_Cards";
    for (const auto& [name, copies, level] : cards) {
        const auto card = CardDatabase::GetCardByIdentificationName(name);
        if (!card) {
            // A card unknown to the database isn't lost: the account notes it as owed, with at
            // least one copy.
            Account::Instance()->OweCardOrPack(name, std::max(1, copies));
            continue;
        }
        if (level > 0) {
            // The card must be owned before its level can be set, as ownedCard is used right
            // after. It is received with 0 copies, so that this step doesn't add to the gift.
            if (!card->IsCardOwned()) CardInventory::Instance()->ReceiveNewCard(card, 0);
            card->ownedCard->SetLevel(level);
            // Clears the copies held so far; the ones given with the level are added when the pack
            // is opened below.
            card->ownedCard->amount = 0;
        }
        pack->AddCard(card, std::max(1, copies));
    }
    return Open(pack);
}

static std::vector<std::shared_ptr<CardPack>> OpenCards(const Reward& reward) {
    std::vector<std::shared_ptr<CardPack>> packs;
    if (!reward.HasCards()) return packs;
    // Opening needs the inventory, so without one the cards are logged as an error and the rest of
    // the reward still goes on.
    if (!CardInventory::HasInstance()) {
        DebugTools::LogError("Cards were given where there are none");
        return packs;
    }
    for (const std::string& name : reward.cardPacks)
        if (const auto row = FindCardPack(name))
            packs.push_back(Open(CardPack::CreateCardPack(row)));
        else
            Account::Instance()->OweCardOrPack(name, 1);
    // The chosen cards form the last pack, after the named ones in their order.
    if (!reward.cards.empty()) packs.push_back(OpenChosen(reward.cards));
    return packs;
}

// What many friends send is shown as one pack of each kind: nobody likes to open the twelfth in a row.
static void ShowTogether(std::vector<std::shared_ptr<CardPack>>& opened) {
    std::vector<std::shared_ptr<CardPack>> kinds;
    for (const auto& pack : opened) {
        // Packs are of the same kind if they share the very same table row, hence the comparison
        // of addresses.
        const auto same = std::ranges::find_if(kinds, [&](const auto& other) { return &other->Row() == &pack->Row(); });
        if (same == kinds.end()) {
            kinds.push_back(pack);
            continue;
        }
        // The first pack of a kind is changed in place and takes in the others. Their cards are in
        // the inventory already, so this alters only what is shown: 2 and 3 copies of a card in
        // two packs appear as 5 in one.
        CardPack& all = **same;
        for (const Card& card : pack->cards) {
            const auto known = std::ranges::find(all.cards, card.entityData, &Card::entityData);
            if (known == all.cards.end()) {
                all.cards.push_back(card);
                continue;
            }
            known->amount += card.amount;
            known->remainingAmount += card.remainingAmount;
            known->convertedCoins += card.convertedCoins;
        }
        all.totalCards += pack->totalCards;
        all.totalConvertedCoins += pack->totalConvertedCoins;
    }
    opened = std::move(kinds);
}

// A new level brings rewards and a celebration of its own. Answers what the player has received in all.
static int32_t GiveExperience(int32_t xp, int32_t level) {
    if (xp <= 0 && level <= 0) return 0;
    Account& account = *Account::Instance();
    if (xp > 0) account.AddXP(xp);
    // Read after the experience was added, because that may have raised the level already.
    const int32_t present = Account::GetPlayerLevel();
    if (level <= present) return xp;
    // The way from the present level to the wanted one, less what the player has gathered within
    // the present one. If level 5 starts at 1000, level 8 at 2500 and the player has 200 in level
    // 5, then 2500 - 1000 - 200 = 1300 are missing.
    const int32_t missing = PlayerLevel::GetPreviousXpNeeded(level) - PlayerLevel::GetPreviousXpNeeded(present) - account.PlayerXP();
    if (missing > 0) account.AddXPFromCustomerCare(missing);
    return xp + std::max(0, missing);
}

static bool IsSeasonPass(const std::shared_ptr<CardPack>& pack) {
    return std::ranges::any_of(pack->cards, [](const Card& card) { return card.entityData->cardType == CardTypeEnum::SeasonPass; });
}

void Reward::Give(RewardOrigin origin, std::optional<engine::Vector3> from) const {
    Wallet& wallet = *Wallet::Instance();
    // Without a starting point nothing can fly across the screen, so the HUD is left out even if
    // it is there.
    MainHUDView* const hud = from ? MainHUDView::Instance() : nullptr;
    const bool isPaid = origin == RewardOrigin::Purchase || origin == RewardOrigin::WebPurchase;
    for (const auto& [currency, amount] : money) {
        const bool flies = hud && hud->HasCounter(currency);
        // Taken before the money is added, since the celebration needs the old amount: with 100
        // coins and 50 more it is handed 100. Where coins fly, the wallet's own change event is
        // held back and the celebration takes its place.
        const uint64_t before = wallet.GetCurrencyOfType(currency);
        wallet.AddCurrencyOfType(currency, amount, {.firesCurrencyChangedEvent = !flies, .isPurchased = isPaid});
        if (flies) hud->StartCurrencyCelebration({{currency, *from, before}});
    }
    if (!skins.empty()) Account::Instance()->AddScenarioCardsToGive(skins);
    // Puts the cards into the inventory at once; the packs returned are needed only for the record
    // of bought cards and for showing.
    auto packs = OpenCards(*this);
    if (isPaid) BoughtCards::Note(packs);
    for (const std::string& name : shopPacks) Shop::NotePackGiven(name);
    if (xp > 0 && hud && CelebrationFXManager::HasInstance())
        CelebrationFXManager::Instance()->PlayMissionXpVFX(
            {.fxOriginPos = *from, .fxDestinationPos = hud->GetXpHUDPos(), .parent = &hud->Host()});
    // Includes the experience added to reach a level, so the recap shows the full amount and not
    // just xp.
    const int32_t experience = GiveExperience(xp, level);

    // From here on all is only shown.
    if (origin == RewardOrigin::OwnScreen) return;
    if (origin == RewardOrigin::Gift) ShowTogether(packs);
    const bool isFromWebStore = origin == RewardOrigin::WebPurchase;
    // Searched after ShowTogether, which replaces the list and would leave an earlier iterator
    // pointing nowhere.
    const auto pass = std::ranges::find_if(packs, &IsSeasonPass);
    // Packs open one after the other if the reward flies from a place or holds nothing but packs
    // without a season pass. Two packs alone give two ceremonies; two packs with 100 coins give
    // one recap. An empty reward ends here too and shows nothing.
    if (from || (money.empty() && experience == 0 && pass == packs.end())) {
        // After a purchase in the game each ceremony answers touch; otherwise just the first does,
        // and only if there is a starting point.
        for (const auto& pack : packs)
            CardInventory::StartOpenPackCeremony(pack, {.answersTouch = origin == RewardOrigin::Purchase || (from && pack == packs.front()),
                                                        .isFromWebStore = isFromWebStore});
        return;
    }
    RecapCeremonyParameters received{.money = money, .xp = experience, .isFromWebStore = isFromWebStore};
    if (pass != packs.end()) {
        // The recap has a field of its own for the pass, so its pack leaves the list. The name
        // must be read before the erase, which invalidates the iterator.
        received.seasonPass = (*pass)->Row().identificationName;
        packs.erase(pass);
    }
    received.packs = std::move(packs);
    // Purchases in the game and from the web store share the last event; isFromWebStore tells them
    // apart.
    if (origin == RewardOrigin::Reward)
        EventSystem::Dispatch<UIEvent::RewardRecapStarted>(received);
    else if (origin == RewardOrigin::Gift)
        EventSystem::Dispatch<UIEvent::GiftRecapStarted>(received);
    else
        EventSystem::Dispatch<UIEvent::PurchaseRecapStarted>(received);
}

}  // namespace Kelvane::Orvo
