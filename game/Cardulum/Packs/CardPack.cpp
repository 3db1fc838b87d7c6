/*
 * Loads the rows that describe card packs, gathers drawn cards in a pack and hands an opened pack
 * to the player. The rows sit in one list that LoadCardPackDatabase refills, so loading has to
 * come before a lookup by id. A pack is filled through AddCard, which keeps one entry per card and
 * a running totalCards. OpenPack then turns each entry into owned copies and coins, saves the
 * inventory and starts the mission events, which run on over the following frames.
 */
#include "game/Cardulum/Packs/CardPack.h"

#include <algorithm>

#include "engine/core/PerRun.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/GameDatabase/TableFaults.h"
#include "game/HUD/MainHUDView.h"
#include "game/Missions/MissionTypes.h"
#include "game/Player/Wallet.h"

// Only the fields of a row are listed; what a drawn pack gathers, such as cards, totalCards and
// generated, is left out.
REFLECT(Kelvane::Orvo::CardPack, identificationName, packType, locId, packIcon, ceremonyPack, forcedCommon, forcedRare, forcedEpic,
        forcedLegendary, forcedBaseSet, forcedBlueprint, forcedColor, forcedFlatRide, forcedProp, forcedResto, forcedShop,
        forcedSpecialnsert, forcedStation, forcedTrain, forcedUtilities, forcedNewCard, fillerWeightCommon, fillerWeightRare,
        fillerWeightEpic, fillerWeightLegendary, fillerWeightSpecial, multiplierCommon, multiplierRare, multiplierEpic, multiplierLegendary,
        maxFillerAmount, total, pLevelScale, recentUnlockBoost, forcedCardId, season, seasonsToInclude, theme, filter, excludeBaseSet,
        excludeBlueprint, excludeColor, excludeFlatRide, excludeProp, excludeResto, excludeShop, excludeSpecialnsert, excludeStation,
        excludeTrain, excludeUtilities, excludeCompound, includeSkin, excludeCardType, commonRate, rareRate, epicRate, legendaryRate,
        specialRate, shouldShowDropRate, tag)
REFLECT_ROW(Kelvane::Orvo::CardPack, .table = "CardPackData")

namespace Kelvane::Orvo {
namespace {

engine::PerRun<std::vector<std::shared_ptr<const CardPack>>> packs;

}  // namespace

// ---- All rows

void CardPack::LoadCardPackDatabase(IGameDataProvider& dataProvider) {
    packs->clear();
    size_t row = 0;
    for (const std::shared_ptr<CardPack>& pack : dataProvider.GetNonNullInstances<CardPack>().Copies()) {
        // The lookup comes before push_back, or each row would find itself. A repeated row is
        // reported but still added, and GetCardPackOfPackId searches from the front, so the first
        // one answers. An empty name finds nothing and is not reported.
        if (GetCardPackOfPackId(pack->identificationName)) TableFaults::ReportRepeated("CardPackData", row, pack->identificationName);
        packs->push_back(pack);
        ++row;
    }
}
const std::vector<std::shared_ptr<const CardPack>>& CardPack::CardPackDatabase() { return *packs; }

std::shared_ptr<const CardPack> CardPack::GetCardPackOfPackId(const std::string& packId) {
    const auto found = packId.empty() ? packs->end() : std::ranges::find(*packs, packId, &CardPack::identificationName);
    return found == packs->end() ? nullptr : *found;
}

// ---- What is in it

void CardPack::AddCard(const std::shared_ptr<BaseCardData>& card, int32_t amount) {
    if (!card) return;
    const auto entry = std::ranges::find(cards, card->identificationName, [](const Card& c) { return c.entityData->identificationName; });
    if (entry != cards.end())
        entry->amount += amount;
    else
        cards.push_back({card, amount});
    // A draw whose multiplier is 0 adds an entry without copies that still counts here, so
    // totalCards can be above the sum of the amounts.
    totalCards += amount == 0 ? 1 : amount;
}

CardRarityEnum CardPack::GetBestRarity() const {
    const auto isHere = [&](CardRarityEnum rarity) {
        return std::ranges::any_of(cards, [&](const Card& card) { return card.entityData->cardRarity == rarity; });
    };
    const auto best = std::ranges::find_if(RARITIES_BY_WORTH, isHere);
    return best == std::end(RARITIES_BY_WORTH) ? CardRarityEnum::None : *best;
}

const Card* CardPack::GetCardById(const std::string& id) const {
    for (const Card& card : cards)
        if (card.entityData->identificationName == id) return &card;
    return nullptr;
}

SeasonalMatch CardPack::GetSeasonalMatch() const {
    SeasonalMatch match;
    if (season != FilterEnum::None) match.seasons.push_back(season);
    if (theme != FilterEnum::None) match.seasons.push_back(theme);
    // Only the first element is tested: if it is None, nothing of the list is taken.
    if (!seasonsToInclude.empty() && seasonsToInclude.front() != FilterEnum::None)
        match.seasons.insert(match.seasons.end(), seasonsToInclude.begin(), seasonsToInclude.end());
    return match;
}

// ---- Opening

int32_t Card::ConvertExceedsToCoins() {
    const int32_t value = entityData->GetGoldValue();  // none while its rarity's row is missing: then all are kept
    // With 5 copies, room for 3 and a value of 10, 2 copies exceed: remainingAmount becomes 3 and
    // convertedCoins 20. The max keeps the result at 0 while there is still room.
    const int32_t exceeding = value > 0 ? std::max(amount - entityData->GetRemainingStoredSum(), 0) : 0;
    remainingAmount = amount - exceeding;
    convertedCoins = exceeding * value;
    if (convertedCoins >= 1 && Wallet::Instance())
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, static_cast<uint64_t>(convertedCoins));
    return convertedCoins;
}

void CardPack::OpenPack(bool openPackMission, CardInventory& cardInventory) {
    int32_t seasonalCards = 0;
    for (Card& card : cards) {
        seasonalCards += card.entityData->seasonal != FilterEnum::None;
        // This and amountBefore describe what the player had before the pack, so both are read
        // before the copies are handed over below.
        card.isNew = !card.entityData->IsCardOwned();
        card.amountBefore = card.isNew ? 0 : card.entityData->ownedCard->amount;
        // Has to run before the copies are handed over, as it sets remainingAmount, the number
        // that the player gets. The coins are paid inside the call; here they are only summed for
        // the pack.
        totalConvertedCoins += static_cast<uint64_t>(std::max(card.ConvertExceedsToCoins(), 0));
        if (card.isNew)
            cardInventory.ReceiveNewCard(card.entityData, card.remainingAmount);
        else
            card.entityData->ownedCard->amount += card.remainingAmount;
    }
    AnalyticsEvent::CardPackOpened(*this, seasonalCards);
    cardInventory.SaveCardInventory();
    CoroutineRunner::RunCoroutine(DispatchMissionEvents(cards, openPackMission));
    MainHUDView::RefreshEntityRedBadge();
}

// Takes the cards by value, so the coroutine has its own copy and does not need the pack to live
// through the frames. Three cards are reported in the first, second and third frame after the
// opening, and OpenPack follows in the fourth.
engine::Task<> CardPack::DispatchMissionEvents(std::vector<Card> cardsForMission, bool openPackMission) {
    co_await engine::NextFrame();
    for (const Card& card : cardsForMission) {
        // Missions count all copies drawn, including those that were turned into coins.
        const auto amount = static_cast<uint64_t>(std::max(card.amount, 0));
        card.entityData->DispatchMissionEvent(ObjectiveEnum::AcquireCard, amount);
        EventSystem::Dispatch<ObjectiveEnum::AcquireCardType>(ObjectiveCardTypeData{amount, card.entityData->cardType});
        co_await engine::NextFrame();
    }
    if (openPackMission) EventSystem::Dispatch<ObjectiveEnum::OpenPack>();
}

}  // namespace Kelvane::Orvo
