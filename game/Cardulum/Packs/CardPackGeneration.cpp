// Fills a pack: first the draws that its row asks for, then others, and at last copies until the total is right.
#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Containers/ListExtensions.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/Player/PlayerLevel.h"
#include "game/Scenario/ScenarioManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr int32_t DRAWS_PER_FRAME = 16, RARITY_DRAWS_PER_FRAME = 4;  // of a delayed pack

template <class T>
CardList<BaseCardData> AsCards(const CardList<T>& list) {
    return {list.begin(), list.end()};
}

// The lists that the draws by kind take from.
struct CoasterLists {
    CardList<BaseCardData> recipeParts, stations, trains;

    CoasterLists() {
        const CardCatalogue& catalogue = CardDatabase::Catalogue();
        for (const CoasterRecipe& row : catalogue.coasterRecipeDatabase)
            if (auto card = CardDatabase::GetCardByIdentificationName(row.card)) recipeParts.push_back(std::move(card));
        // A card that a recipe names counts as a recipe part only, so the lists of stations and
        // trains have no card in common with recipeParts.
        const auto isNoPart = [&](const std::shared_ptr<BaseCardData>& card) { return std::ranges::count(recipeParts, card) == 0; };
        std::ranges::copy_if(AsCards(catalogue.coasterStationDatabase), std::back_inserter(stations), isNoPart);
        std::ranges::copy_if(AsCards(catalogue.coasterTrainDatabase), std::back_inserter(trains), isNoPart);
    }
};

}  // namespace

std::shared_ptr<CardPack> CardPack::CreateCardPack(std::shared_ptr<const CardPack> row) {
    auto pack = engine::Make<CardPack>();
    // Without a delay DelayGenerate passes no co_await and runs to its end in one go.
    // OpenCardPackWithCeremony relies on this, as it opens the pack straight after creating it.
    pack->Generate(std::move(row));
    return pack;
}

void CardPack::Generate(std::shared_ptr<const CardPack> packToGenerate, bool delayGeneration) {
    if (generated || !packToGenerate) return;
    // Set before the coroutine starts, because DelayGenerate reads it to decide whether to wait
    // between draws.
    delayed = delayGeneration;
    generateCoroutine = CoroutineRunner::RunCoroutine(DelayGenerate(std::move(packToGenerate)));
}

// With pLevelScale a multiplier is scaled, rounded down and kept at 1 or more: 3 copies at a level
// multiplier of 1.5 give 4. Legendary gets the lower limit but never grows with the level. Without
// pLevelScale the row's numbers are used as they are, even 0. Rarities without a multiplier in the
// row, such as Special, stay at 1 copy.
CardPack::Multipliers CardPack::GetMultipliers(const CardPack& row, float levelMultiplier) {
    const auto scaled = [&](int32_t multiplier) {
        return row.pLevelScale ? std::max(1, engine::FloorToInteger(levelMultiplier * static_cast<float>(multiplier))) : multiplier;
    };
    Multipliers copies;
    copies.fill(1);
    copies[static_cast<size_t>(CardRarityEnum::Common)] = scaled(row.multiplierCommon);
    copies[static_cast<size_t>(CardRarityEnum::Rare)] = scaled(row.multiplierRare);
    copies[static_cast<size_t>(CardRarityEnum::Epic)] = scaled(row.multiplierEpic);
    copies[static_cast<size_t>(CardRarityEnum::Legendary)] =
        row.pLevelScale ? std::max(1, row.multiplierLegendary) : row.multiplierLegendary;
    return copies;
}

// The row is a shared pointer held by value, so it stays alive while a delayed pack waits between
// frames. The order of the steps is also the order of the cards in the pack.
engine::Task<> CardPack::DelayGenerate(std::shared_ptr<const CardPack> row) {
    cardPackData = row;
    identificationName = row->identificationName;
    const float levelMultiplier = PlayerLevel::GetCardAmountMultiplierForPlayerLevel(row.get(), -1);
    const Multipliers copies = GetMultipliers(*row, levelMultiplier);
    const auto copiesOf = [copies](const BaseCardData& card) { return copies.at(static_cast<size_t>(card.cardRarity)); };

    // Cards that the player does not have
    int32_t notFound = 0;
    // A draw that finds no unowned card is not lost: notFound adds it to the filler draws further
    // down. A delayed pack with 40 such draws waits after the 16th and the 32nd.
    for (int32_t i = 1; i <= row->forcedNewCard; ++i) {
        if (const auto card = CardDatabase::GetWeightedRandomCardNotOwn(row.get(), this))
            AddCard(card, copiesOf(*card));
        else
            ++notFound;
        if (delayed && i % DRAWS_PER_FRAME == 0) co_await engine::NextFrame();
    }

    // By rarity
    const std::pair<CardRarityEnum, int32_t> rarities[]{{CardRarityEnum::Common, row->forcedCommon},
                                                        {CardRarityEnum::Rare, row->forcedRare},
                                                        {CardRarityEnum::Epic, row->forcedEpic},
                                                        {CardRarityEnum::Legendary, row->forcedLegendary}};
    for (const auto& [rarity, draws] : rarities)
        for (int32_t i = 1; i <= draws; ++i) {
            // When no card of the rarity can be drawn, the copies go to cards of that rarity
            // already in the pack. If there are none of those either, nothing is added and
            // AdjustTo has to make up the total.
            if (const auto card = CardDatabase::GetWeightedRandomCardOfRarity(rarity, row.get(), this))
                AddCard(card, copiesOf(*card));
            else
                IncreaseCardsOfRarity(rarity, copies[static_cast<size_t>(rarity)]);
            if (delayed && i % RARITY_DRAWS_PER_FRAME == 0) co_await engine::NextFrame();
        }

    // By kind
    const std::vector<std::pair<CardList<BaseCardData>, int32_t>> kinds = GetForcedKinds(*row);
    for (const auto& [list, draws] : kinds)
        for (int32_t i = 1; i <= draws; ++i) {
            if (const auto card = CardDatabase::GetWeightedRandomCardOfType(list, row.get(), this)) AddCard(card, copiesOf(*card));
            if (delayed && i % DRAWS_PER_FRAME == 0) co_await engine::NextFrame();
        }

    AddColors(*row);
    for (const std::string& id : row->forcedCardId)
        if (const auto card = CardDatabase::GetCardByIdentificationName(id)) AddCard(card, copiesOf(*card));

    // Whatever else comes
    const int32_t target = row->pLevelScale ? engine::CeilToInteger(levelMultiplier * static_cast<float>(row->total)) : row->total;
    for (int32_t draws = row->maxFillerAmount + notFound; totalCards < target && draws > 0; --draws) {
        const auto card = CardDatabase::GetWeightedRandomFiller(row.get(), this);
        // Stops when the gap is smaller than one common draw. With a target of 20, 18 cards so far
        // and 3 copies per common card, the gap of 2 is left to AdjustTo. A rarer card with more
        // copies can still overshoot the target, and AdjustTo then takes the surplus off. A card
        // that would bring no copies also ends the loop, since it would not close the gap.
        if (!card || copiesOf(*card) < 1 || target - totalCards < copies[static_cast<size_t>(CardRarityEnum::Common)]) break;
        AddCard(card, copiesOf(*card));
        if (delayed) co_await engine::NextFrame();
    }
    AdjustTo(target);
    generated = true;
}

std::vector<std::pair<std::vector<std::shared_ptr<BaseCardData>>, int32_t>> CardPack::GetForcedKinds(const CardPack& row) {
    const CardCatalogue& c = CardDatabase::Catalogue();
    std::vector<std::pair<CardList<BaseCardData>, int32_t>> kinds;
    const auto add = [&](const auto& list, int32_t draws) {
        if (draws > 0) kinds.emplace_back(AsCards(list), draws);
    };
    add(c.rideDatabase, row.forcedFlatRide);
    add(c.propDatabase, row.forcedProp);
    add(c.restoDatabase, row.forcedResto);
    add(c.shopDatabase, row.forcedShop);
    add(c.utilityDatabase, row.forcedUtilities);
    const bool needsParts = row.forcedBaseSet > 0 || row.forcedStation > 0 || row.forcedTrain > 0;
    // Building these lists goes through the whole recipe, station and train tables, so it is done
    // only if the row forces one of the three kinds.
    const std::optional<CoasterLists> parts = needsParts ? std::optional(CoasterLists()) : std::nullopt;
    if (parts) add(parts->recipeParts, row.forcedBaseSet);
    add(c.blueprintCoasterDatabase, row.forcedBlueprint);
    add(c.coasterSpecialInsertDatabase, row.forcedSpecialnsert);
    if (parts) add(parts->stations, row.forcedStation);
    if (parts) add(parts->trains, row.forcedTrain);
    return kinds;
}

// The packs of colours have all that there are.
void CardPack::AddColors(const CardPack& row) {
    if (row.forcedColor < 1) return;
    // Colours already in the pack are passed over, so this step adds no second pot of one. The
    // shuffle makes the first ones of the list a random choice.
    CardList<ColorData> colors;
    for (const std::shared_ptr<ColorData>& color : CardDatabase::Catalogue().colorDatabase)
        if (CardDatabase::IsInclude(color, &row) && !GetCardById(color->identificationName)) colors.push_back(color);
    ListExtensions::Shuffle(colors);
    const bool hasAll = row.identificationName == PACK_COLORS || row.identificationName == PACK_COLORS_50OFF;
    // A row that forces 3 colours when only 2 are left gets 2.
    const size_t count = hasAll ? colors.size() : std::min(colors.size(), static_cast<size_t>(row.forcedColor));
    for (size_t i = 0; i < count; ++i) AddCard(colors[i], 1);
}

// More copies of what is there already, or fewer. Legendary and special cards stay as they were drawn.
void CardPack::AdjustTo(int32_t target) {
    // Positive when copies lack, negative when there are too many; each rarity moves it towards 0,
    // common first. With a target of 20 and 23 cards it starts at -3: if the common cards have 2
    // copies in all, both go, and one rare copy follows. The total is therefore an upper limit
    // too, and can take back copies that forced draws brought. If only legendary or special cards
    // are left, the target may be missed.
    int32_t missing = target - totalCards;
    for (const CardRarityEnum rarity : {CardRarityEnum::Common, CardRarityEnum::Rare, CardRarityEnum::Epic})
        missing += missing > 0 ? -IncreaseCardsOfRarity(rarity, missing) : RemoveCardsOfRarity(rarity, -missing);
}

// Hands out one copy per card and round, from the last card drawn to the first, so the copies
// spread evenly. Five copies over three cards give the last two 2 each and the first one 1. A
// round that finds no fitting card ends the phase, which prevents an endless loop when the pack
// has none of the rarity.
int32_t CardPack::IncreaseCardsOfRarity(CardRarityEnum rarity, int32_t amount) {
    int32_t added = 0;
    // In a scenario the cards that the player still has a use for come first.
    for (int phase = ScenarioManager::GetPlayedScenario() ? 0 : 1; phase < 2; ++phase)
        for (bool found = true; found && added < amount;) {
            found = false;
            for (size_t i = cards.size(); i-- > 0 && added < amount;) {
                const BaseCardData& card = *cards[i].entityData;
                if (card.cardRarity != rarity || card.cardType == CardTypeEnum::Color) continue;  // one pot of a colour is enough
                if (phase == 0 && card.GetRemainingStoredSum() < 1) continue;
                ++cards[i].amount;
                ++totalCards;
                ++added;
                found = true;
            }
        }
    return added;
}

int32_t CardPack::RemoveCardsOfRarity(CardRarityEnum rarity, int32_t amount) {
    int32_t removed = 0;
    for (bool found = true; found && removed < amount;) {
        found = false;
        // Going backwards makes the erase below harmless to the loop: only entries already visited
        // in this round move down.
        for (size_t i = cards.size(); i-- > 0 && removed < amount;) {
            if (cards[i].entityData->cardRarity != rarity) continue;
            --cards[i].amount;
            --totalCards;
            ++removed;
            found = true;
            // An entry added with 0 copies was counted as one card by AddCard. It falls to -1 here
            // and is erased, which takes that one off totalCards again.
            if (cards[i].amount <= 0) cards.erase(cards.begin() + static_cast<std::ptrdiff_t>(i));
        }
    }
    return removed;
}

}  // namespace Kelvane::Orvo
