// Draws of single cards by weight: for packs, the mall, the wheel and the trading fair.
#include <algorithm>

#include "engine/core/Random.h"
#include "engine/records/Enum.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Packs/CardWeightCalculator.h"
#include "game/Core/Maths/Random.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Scenario/Scenario.h"
#include "game/Scenario/ScenarioManager.h"
#include "game/Seasonal/SeasonalManager.h"

namespace Kelvane::Orvo {
namespace {

// ---- Which cards may come

bool IsUnlockedFor(const BaseCardData& card, const CardPack* pack) {
    if (card.IsUnlocked()) return true;
    // A locked card has two ways in, and both need a pack: a flag prop comes from a pack whose
    // filter is the flags, and a color from a pack with a forced color. IsInclude turns down every
    // other locked card on this answer.
    if (!pack) return false;
    if (card.cardType == CardTypeEnum::Prop) return card.theme == FilterEnum::Flag && pack->filter == CardDatabase::FLAG;
    return card.cardType == CardTypeEnum::Color && pack->forcedColor != 0;
}

// The pack is asked before the calendar. A pack with a seasonal match of its own decides alone, so
// it can bring a card that is out of season and refuse one that is in season but does not match.
bool IsInSeasonFor(const BaseCardData& card, const CardPack* pack) {
    if (pack) {
        const bool isColorPack =
            pack->identificationName == CardDatabase::PACK_COLORS || pack->identificationName == CardDatabase::PACK_COLORS_50_OFF;
        // Color packs take no seasonal cards, not even while the season runs.
        if (isColorPack && card.seasonal != FilterEnum::None) return false;
        if (const SeasonalMatch match = pack->GetSeasonalMatch(); !match.IsEmptyMatch())
            return match.Matches(card.seasonal) || match.Matches(card.theme);
    }
    if (!card.IsOutOfSeason()) return true;
    // Without a SeasonalManager nothing can grant the exception, so the card stays out.
    return SeasonalManager::Instance() && SeasonalManager::Instance()->CanSeasonalCardsDropOutOfSeason(card.seasonal);
}

// True means that the pack must not bring the card. The list of types and the compound rule come
// before the switch and so hold for every type; the switch adds the rule of the card's own type.
bool IsKindExcluded(const BaseCardData& card, const CardPack& pack) {
    const bool isCompound = card.subCategory == SubCategoryEnum::Compound;
    if (std::ranges::count(pack.excludeCardType, card.cardType) > 0 || (isCompound && pack.excludeCompound)) return true;
    switch (card.cardType) {
        case CardTypeEnum::BaseSet:
            return pack.excludeBaseSet;
        case CardTypeEnum::Blueprint:
            return pack.excludeBlueprint;
        case CardTypeEnum::Color:
            // An owned color is refused whatever the pack's flags say, so a color can come from a
            // pack only until the player has it.
            return pack.excludeColor || card.IsCardOwned();
        case CardTypeEnum::FlatRide:
            return pack.excludeFlatRide;
        case CardTypeEnum::Prop:
            // Compound props do not follow excludeProp but excludeCompound, which was asked above.
            // With only excludeProp set they still come.
            return pack.excludeProp && !isCompound;
        case CardTypeEnum::Resto:
            return pack.excludeResto;
        case CardTypeEnum::Shop:
            return pack.excludeShop;
        case CardTypeEnum::SpecialInsert:
            return pack.excludeSpecialnsert;
        case CardTypeEnum::Station:
            return pack.excludeStation;
        case CardTypeEnum::Train:
            return pack.excludeTrain;
        case CardTypeEnum::Utilities:
            return pack.excludeUtilities;
        case CardTypeEnum::Skin:
            // Skins work the other way round: they stay out unless the pack asks for them.
            return !pack.includeSkin;
        default:
            return false;
    }
}

// A pack with no tags, or with empty ones only, sets no condition, since all_of is also true for
// an empty range. Otherwise one matching tag is enough.
bool HasTagOf(const BaseCardData& card, const CardPack& pack) {
    if (std::ranges::all_of(pack.tag, &std::string::empty)) return true;
    return std::ranges::any_of(pack.tag, [&](const std::string& tag) { return card.HasTag(tag); });
}

bool IsOnlyForOwners(const BaseCardData& card) { return card.HasTag(BaseCardData::PREVENT_FROM_DROP_TAG) && !card.IsCardOwned(); }

// Stands in for all the pack rules when IsInclude gets no pack row. Special cards then come only
// in fair landmark mode, and legendary ones everywhere but in casino landmark mode.
bool MayComeWithoutPack(const BaseCardData& card) {
    if (card.cardType == CardTypeEnum::Skin) return false;
    if (card.cardRarity == CardRarityEnum::Special) return ParkEditor::GetCurrentParkState() == ParkState::FairLandmarkMode;
    return card.cardRarity != CardRarityEnum::Legendary || ParkEditor::GetCurrentParkState() != ParkState::CasinoLandmarkMode;
}

// Looks at the card as such, not at the level the player has reached with it. A card with a single
// level has nothing to rise to, hence the 2.
bool CanBeUpgradedAtAll(const BaseCardData& card) {
    const bool isFlag = card.cardType == CardTypeEnum::Prop && card.theme == FilterEnum::Flag;
    return card.GetLevelAmount() >= 2 && card.cardType != CardTypeEnum::Color && card.cardType != CardTypeEnum::Skin && !isFlag &&
           !dynamic_cast<const BlueprintCoasterData*>(&card) && card.cardRarity != CardRarityEnum::Special;
}

// Keeps one card from coming twice in the same pack. Without a pack there is nothing to repeat, so
// the answer is false.
bool IsInPack(const BaseCardData& card, const CardPack* pack) { return pack && pack->GetCardById(card.identificationName); }

// ---- The draw

int64_t RarityWeight(const CardPack& pack, CardRarityEnum rarity) {
    switch (rarity) {
        case CardRarityEnum::Common:
            return pack.fillerWeightCommon;
        case CardRarityEnum::Rare:
            return pack.fillerWeightRare;
        case CardRarityEnum::Epic:
            return pack.fillerWeightEpic;
        case CardRarityEnum::Legendary:
            return pack.fillerWeightLegendary;
        case CardRarityEnum::Special:
            return pack.fillerWeightSpecial;
        default:
            // A rarity without a weight in the pack's row leaves the card's own weight as it is.
            return 1;
    }
}

// From 0 up to but without `end`; 0 when there is nothing between.
int64_t Below(int64_t end) { return end < 1 ? 0 : static_cast<int64_t>(engine::Random::Shared().Next() % static_cast<uint64_t>(end)); }

// One pass through the candidates. Each has one throw against all before it and itself, and the last one to win stays. Where none wins,
// the first that had a weight is the answer: so a lone card comes for sure.
class Draw {
public:
    using Test = std::function<bool(const std::shared_ptr<BaseCardData>&)>;
    using FallbackRule = bool (*)(CardRarityEnum);

    // The row gives rules and weights, the filled pack the cards drawn so far; either may be null.
    // Members are initialized in the order of their declaration, so isLevelUpPack has to stay
    // declared ahead of levelGap, which reads it.
    Draw(const CardPack* row, const CardPack* filled, FallbackRule rule)
        : cardPackData(row),
          cardPack(filled),
          mayFallBackOn(rule),
          isLevelUpPack(row && row->identificationName == CardDatabase::PACK_SHOP_LEVELUP),
          levelGap(isLevelUpPack ? LevelUpPack::GetLevelGap() : 0) {}

    // The result is null when nothing won and nothing could stand in, as with an empty list. In a
    // scenario the test may run twice for a card.
    std::shared_ptr<BaseCardData> From(const CardList<BaseCardData>& candidates, const Test& isCandidate) {
        // In a scenario the cards that the player still has a use for come first.
        if (ScenarioManager::GetPlayedScenario()) Pass(candidates, isCandidate, true);
        if (!choice) Pass(candidates, isCandidate, false);
        return choice ? choice : fallback;
    }
    // The first card offered stays, so the test and both passes can offer theirs without checking.
    // Only the level-up pack writes over it directly.
    void SetFallback(const std::shared_ptr<BaseCardData>& card) {
        if (!fallback) fallback = card;
    }

private:
    void Pass(const CardList<BaseCardData>& candidates, const Test& isCandidate, bool onlyUseful) {
        for (const std::shared_ptr<BaseCardData>& card : candidates) {
            if (!isCandidate(card)) continue;
            // The card's weight times the pack's weight for its rarity: 5 and 20 give 100. A
            // rarity weight of 0 gives 0, and such a card cannot win a throw.
            const int64_t weight = card->GetWeight(cardPackData) * (cardPackData ? RarityWeight(*cardPackData, card->cardRarity) : 1);
            // Comes before the tests for level and use, so a card that those skip can still stand
            // in.
            if (weight >= 1 && mayFallBackOn(card->cardRarity)) SetFallback(card);
            // The level test has to be asked first: it may set the fallback, which would not
            // happen for a card of no use if the order were turned. A skipped card adds nothing to
            // the total.
            if (IsTooOldForLevelUpPack(card, weight) || (onlyUseful && card->GetRemainingStoredSum() < 1)) continue;
            // A card whose day has come replaces any earlier winner and ends the pass. As choice
            // is then set, From makes no second one.
            if (CardDatabase::IsDayMax(weight, *card, cardPack)) {
                choice = card;
                return;
            }
            // With a total of 30 and a weight of 10 the throw gives 0 to 39, and 31 to 39 win. The
            // total must still be without this card here and must grow afterwards even if the card
            // lost.
            if (Below(total + weight) > total) choice = card;
            total += weight;
        }
    }
    // The level-up pack brings cards of the last levels. An older one may still stand in where none of them wins.
    bool IsTooOldForLevelUpPack(const std::shared_ptr<BaseCardData>& card, int64_t weight) {
        if (!isLevelUpPack) return false;
        const bool isRegular = card->cardRarity != CardRarityEnum::None && card->cardRarity != CardRarityEnum::Special;
        // Every regular card of the level-up pack gets this extra throw, old or not, and a win
        // replaces the fallback. The total holds only cards that were not skipped, so older ones
        // do not count against each other.
        if (weight >= 1 && isRegular && Below(total + weight) > total) fallback = card;
        // For a player of level 20 and a gap of 5, cards up to level 15 are too old and those from
        // 16 on stay. A gap below 1 turns the rule off.
        return levelGap >= 1 && card->levelUnlock <= Account::GetPlayerLevel() - levelGap;
    }

    // Borrowed from the caller, so a Draw must not outlive the packs it was made with.
    const CardPack *cardPackData, *cardPack;
    const FallbackRule mayFallBackOn;
    const bool isLevelUpPack;
    const int32_t levelGap;
    int64_t total = 0;
    std::shared_ptr<BaseCardData> choice, fallback;
};

// This decides only about standing in. A card of another rarity can still win its throw.
bool IsRegular(CardRarityEnum rarity) { return rarity != CardRarityEnum::None && rarity != CardRarityEnum::Special; }
bool IsRegularOrAtTheFair(CardRarityEnum rarity) {
    return IsRegular(rarity) || (rarity == CardRarityEnum::Special && ParkEditor::GetCurrentParkState() == ParkState::FairLandmarkMode);
}

}  // namespace

// Holds the rules common to all draws. It looks neither at excludeFromPacks nor at the cards
// already in the pack, so each draw has to ask for those itself.
bool CardDatabase::IsInclude(const std::shared_ptr<BaseCardData>& card, const CardPack* cardPackData) {
    if (!card->HasPositiveWeight() || card->identificationName == PARK_ENTITY_PHOTO_BOOTH_ID || !IsUnlockedFor(*card, cardPackData))
        return false;
    if (const auto blueprint = std::dynamic_pointer_cast<BlueprintCoasterData>(card); blueprint && !blueprint->CanDropBlueprintCard())
        return false;
    // A card that names an achievement is not drawn at all, not even after it has been unlocked.
    if (!IsInSeasonFor(*card, cardPackData) || !card->achievementUnlock.empty()) return false;
    if (card->cardRarity == CardRarityEnum::Special && card->IsCardOwned()) return false;
    // Without a pack row the check ends here and IsOnlyForOwners is not reached. Draws that need
    // that rule in this case must ask it themselves.
    if (!cardPackData) return MayComeWithoutPack(*card);

    const CardPack& pack = *cardPackData;
    // Theme None and an empty filter set no condition. The pack's filter is text, so the card's
    // value is compared by its name.
    return !IsKindExcluded(*card, pack) && (pack.theme == FilterEnum::None || card->theme == pack.theme) &&
           (pack.filter.empty() || engine::NameOf(card->filter) == pack.filter) && HasTagOf(*card, pack) && !IsOnlyForOwners(*card);
}

// Makes a card due in a scenario: with a dayMax of 3 it is due from 3.0 days on, but not at 2.9. A
// dayMax below 1 means no such day, and a card without weight is not forced either.
bool CardDatabase::IsDayMax(int64_t weight, const BaseCardData& card, const CardPack* cardPack) {
    if (weight < 1 || card.dayMax < 1 || !cardPack || card.IsCardOwned() || IsInPack(card, cardPack)) return false;
    const std::shared_ptr<Scenario> scenario = ScenarioManager::GetPlayedScenario();
    // Stays empty without a scenario, and then no card is due.
    const std::optional<double> days = scenario ? scenario->DaysSinceStart() : std::nullopt;
    return days && *days >= card.dayMax;
}

std::shared_ptr<BaseCardData> CardDatabase::GetWeightedRandomCardOfRarity(CardRarityEnum rarity, const CardPack* cardPackData,
                                                                          const CardPack* cardPack, const CardRarityDraw& rules) {
    Draw draw(cardPackData, cardPack, IsRegularOrAtTheFair);
    // The test refers to the draw itself and offers it a fallback while From is running, so the
    // draw needs a name here.
    return draw.From(Catalogue().allCardDatabase, [&](const std::shared_ptr<BaseCardData>& card) {
        if (card->cardRarity != rarity || card->excludeFromPacks || IsOnlyForOwners(*card)) return false;
        if (rules.shouldExclude && rules.shouldExclude(*card)) return false;
        if (rules.forceOwned && !card->IsCardOwned()) return false;
        // A null pointer lets every season in, an empty list none. A match of either the season or
        // the theme is enough.
        if (const std::vector<FilterEnum>* seasons = rules.seasonalFilters;
            seasons && std::ranges::count(*seasons, card->seasonal) == 0 && std::ranges::count(*seasons, card->theme) == 0)
            return false;
        if (rules.upgradableFilter && !CanBeUpgradedAtAll(*card)) return false;
        if (!IsInclude(card, cardPackData) || IsInPack(*card, cardPack)) return false;
        if (!rules.prioritizeUpgradableCards) return true;
        // Offered before the last condition and without a look at weight or rarity. The first card
        // to get this far therefore stays as the fallback, even if it is refused on the next line.
        draw.SetFallback(card);  // where the player has the last level of all
        // ownedCard is read only for an owned card, as the first test settles the matter for the
        // others.
        return !card->IsCardOwned() || (card->HasLevel() && !card->ownedCard->IsMaxLevel());
    });
}

// Draws from all rarities in one go, so the rarity weights of the pack's row decide how they are
// mixed.
std::shared_ptr<BaseCardData> CardDatabase::GetWeightedRandomFiller(const CardPack* cardPackData, const CardPack* cardPack) {
    return Draw(cardPackData, cardPack, IsRegular).From(Catalogue().allCardDatabase, [&](const std::shared_ptr<BaseCardData>& card) {
        return !card->excludeFromPacks && IsInclude(card, cardPackData) && !IsInPack(*card, cardPack);
    });
}

std::shared_ptr<BaseCardData> CardDatabase::GetWeightedRandomCardNotOwn(const CardPack* cardPackData, const CardPack* cardPack,
                                                                        const CardTest& shouldExclude) {
    return Draw(cardPackData, cardPack, IsRegular).From(Catalogue().allCardDatabase, [&](const std::shared_ptr<BaseCardData>& card) {
        // An empty shouldExclude turns nothing down.
        return !card->excludeFromPacks && !card->IsCardOwned() && !(shouldExclude && shouldExclude(*card)) &&
               IsInclude(card, cardPackData) && !IsInPack(*card, cardPack);
    });
}

// The caller's list alone bounds the candidates; the type of the cards is not checked here.
std::shared_ptr<BaseCardData> CardDatabase::GetWeightedRandomCardOfType(const CardList<BaseCardData>& list, const CardPack* cardPackData,
                                                                        const CardPack* cardPack) {
    return Draw(cardPackData, cardPack, IsRegular).From(list, [&](const std::shared_ptr<BaseCardData>& card) {
        return !card->excludeFromPacks && !IsOnlyForOwners(*card) && IsInclude(card, cardPackData) && !IsInPack(*card, cardPack);
    });
}

}  // namespace Kelvane::Orvo
