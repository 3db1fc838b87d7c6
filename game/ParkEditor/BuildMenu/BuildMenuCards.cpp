/*
 * Decides which cards the build menu shows, how they are ordered and grouped, which are greyed
 * out, and what number stands on the red badges. The answers hang on the current park state and on
 * the upgrade filter, which most of the code here reads from BuildMenuSelection. GetReorderedCards
 * sifts the cards of the database through IsIncluded and further checks, then groups them as
 * blueprints or as coasters with their parts and sorts what is left. The badge counts are shared
 * state: the first question counts the whole inventory, later ones look the sums up until the mode
 * changes or a recount is called for.
 */
#include "game/ParkEditor/BuildMenu/BuildMenuCards.h"

#include <algorithm>
#include <map>
#include <optional>
#include <tuple>

#include "engine/core/PerRun.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Views/CardBuildRules.h"
#include "game/CoasterBuilder/Track/CoasterSaveData.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/ParkEditor/BuildMenu/BuildMenuSelection.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"

namespace Kelvane::Orvo {
namespace {

using Cards = std::vector<std::shared_ptr<BaseCardData>>;

// Without a selection the filter counts as off.
bool IsFilteringUpgrades() { return BuildMenuSelection::HasInstance() && BuildMenuSelection::Instance().filterUpgrade; }
bool CanBeUpgradedNow(const OwnedCard& card) { return card.IsUpgradable() && card.HasEnoughStampsToUpgrade(); }

// ---- Who is in the menu

// From the box, or for a landmark.
bool IsChoosingForOthers() {
    // In these modes a card is picked to be placed from the box or handed over, so
    // GetReorderedCards doesn't let the collections fold.
    const ParkState state = ParkEditor::GetCurrentParkState();
    return state == ParkState::EditorMode || state == ParkState::FairLandmarkMode || state == ParkState::HeliportLandmarkMode ||
           state == ParkState::CorpCardTradingMode;
}
bool IsOfNoUseForTrading(const BaseCardData& card) {
    return !card.IsCardOwned() || card.cardRarity == CardRarityEnum::Special || card.cardType == CardTypeEnum::BYO ||
           card.subCategory == SubCategoryEnum::Statue || card.excludeFromLandmarks;
}
bool FitsPark(const BaseCardData& card) {
    const CardInventory* const inventory = CardInventory::Instance();
    switch (ParkEditor::GetCurrentParkState()) {
        case ParkState::EditorMode:
            // The box counts here, not ownership: a card with no copy left in it drops out, and
            // without an inventory nothing fits.
            return inventory && inventory->GetParkEntityAmountAvailableFromBox(card.identificationName) > 0;
        case ParkState::FairLandmarkMode:
        case ParkState::CorpCardTradingMode:
            return !IsOfNoUseForTrading(card);
        case ParkState::HeliportLandmarkMode:
            // On top of the trading rules, a seasonal card must belong to the one season accepted
            // here.
            return !IsOfNoUseForTrading(card) && (card.seasonal == FilterEnum::None || card.seasonal == FilterEnum::Glimmet);
        case ParkState::RegularMode:
            // An owned card stays in the menu even if the database would hide its filter.
            return card.IsCardOwned() || !CardDatabase::IsFilterToHide(card);
        default:
            return true;
    }
}
// One that only a corporation's mall sells says nothing to players without one.
bool IsOfNoCorporation(const BaseCardData& card) {
    return CorporationManager::IsCorpMallCard(card.identificationName) && !CorporationManager::IsCorpFeatureActive();
}
// A statue tied to an achievement stays hidden until the last tier, even if it is owned. At the
// last tier, an achievement that isn't visible still hides it unless the player owns it. A statue
// without an achievement passes.
bool IsHiddenStatue(const BaseCardData& card) {
    return card.subCategory == SubCategoryEnum::Statue && !card.achievementUnlock.empty() &&
           (!AchievementManager::IsAtLastTier(card.achievementUnlock) ||
            (!AchievementManager::IsVisible(card.achievementUnlock) && !card.IsCardOwned()));
}

// ---- Their order

Cards GetParts(const BlueprintCoasterData& blueprint) {
    Cards parts;
    if (blueprint.coasterBYO) parts.push_back(blueprint.coasterBYO);
    // An insert with a count of 3 is put in three times, as the same pointer, which lets
    // CardListPanel number the copies. The max keeps a negative count from becoming a huge size.
    for (const auto& [insert, count] : blueprint.specialInserts) parts.insert(parts.end(), static_cast<size_t>(std::max(count, 0)), insert);
    if (blueprint.stationModifier) parts.push_back(blueprint.stationModifier);
    if (blueprint.trainModifier) parts.push_back(blueprint.trainModifier);
    return parts;
}

std::vector<CardCollection> GetBlueprints(const CardListQuery& query, const Cards& included, bool canFold) {
    std::vector<CardCollection> collections;
    for (const auto& card : included) {
        const auto* const blueprint = dynamic_cast<const BlueprintCoasterData*>(card.get());
        if (!blueprint || blueprint->IsCustomCoaster() != query.showCustomBlueprint) continue;
        // The player's own coaster is left out until its track is closed.
        if (blueprint->IsCustomCoaster() && !(blueprint->coasterSaveData && blueprint->coasterSaveData->closedTrack)) continue;
        CardCollection collection{card, {}, canFold};
        // A blueprint whose parts may not be shown still gets its place, just without small cards,
        // and so won't fold.
        if (BuildMenuCards::CanShowCollection(*blueprint)) collection.smallCards = GetParts(*blueprint);
        collections.push_back(std::move(collection));
    }
    return collections;
}

// The coasters come first, each with the parts that all of its type have.
std::vector<CardCollection> GetCoasters(Cards& included, bool canFold) {
    std::vector<CardCollection> collections;
    for (const auto& card : included)
        if (dynamic_cast<const BYOCoasterData*>(card.get())) collections.push_back({card, {}, canFold});
    for (const auto& card : included) {
        if (card->cardFamily != CardFamilyEnum::BaseSet) continue;
        // Entries of the base set are passed over, since a part standing alone must not gather
        // other parts behind it.
        const auto coaster = std::ranges::find_if(collections, [&](const CardCollection& c) {
            return c.card->cardFamily != CardFamilyEnum::BaseSet && c.card->GetCoasterType() == card->GetCoasterType();
        });
        if (coaster == collections.end())
            collections.push_back({card, {}, false});
        else
            coaster->smallCards.push_back(card);
    }
    // This has to wait until both passes have read the list.
    std::erase_if(included, [](const auto& card) {
        return dynamic_cast<const BaseCoasterData*>(card.get()) || card->cardFamily == CardFamilyEnum::BaseSet;
    });
    return collections;
}

// ---- Badges

// By category, by category and sub-category, and by all three.
using Place = std::tuple<CategoryEnum, SubCategoryEnum, FilterEnum>;
// An empty sub-category or filter in the key stands for the whole group above it. The default
// arguments of GetRedBadgeCount build the same keys, so a tab's number is a single lookup.
struct Badges {
    std::optional<std::pair<ParkState, bool>> countedFor;  // the mode, and whether only upgrades are shown
    std::map<Place, int32_t> counts;

    void Add(const BaseCardData& card, int32_t count) {
        if (count == 0) return;
        counts[{card.category, {}, {}}] += count;
        counts[{card.category, card.subCategory, {}}] += count;
        counts[{card.category, card.subCategory, card.filter}] += count;
    }
};
engine::PerRun<Badges> badges;

// In the edit mode a card weighs as many as its copies in the box, whatever the filter says;
// otherwise it weighs 1 or 0. The inventory must exist, which GetRedBadgeCount checks before
// counting.
int32_t CountBadges(const OwnedCard& card, ParkState state, bool filtersUpgrades) {
    const BaseCardData& data = *card.entityData;
    if (state == ParkState::EditorMode) return CardInventory::Instance()->GetParkEntityAmountAvailableFromBox(data.identificationName);
    if (filtersUpgrades) return CanBeUpgradedNow(card);
    return card.IsNewCard() && !Account::Instance()->HasBeenSeenBefore(data);
}

}  // namespace

bool BuildMenuCards::IsIncluded(const BaseCardData& card) {
    // The rules of the mode come before ownership: an owned card that doesn't fit the park is
    // dropped here already.
    if (!FitsPark(card) || IsHiddenStatue(card)) return false;
    if (IsFilteringUpgrades() && !(card.ownedCard && CanBeUpgradedNow(*card.ownedCard))) return false;
    // From here on only cards the player doesn't own are judged, so an owned one stays whatever
    // the season.
    if (card.IsCardOwned()) return true;
    // Props of other seasons are there to be wondered at, and coasters have all their parts.
    if (card.IsOutOfSeason() && !dynamic_cast<const PropData*>(&card) && card.subCategory != SubCategoryEnum::Coaster) return false;
    // This one card is hidden from players without VIP while they play a scenario and don't own
    // it.
    return card.identificationName != "Utilities_Collector" || !SystemManager::IsPlayingScenario() || Account::Instance()->IsVIP();
}

std::vector<CardCollection> BuildMenuCards::GetReorderedCards(const CardListQuery& query) {
    Cards included;
    std::ranges::copy_if(
        CardDatabase::GetCardsByCat(query.category, query.subCategory, query.filter), std::back_inserter(included),
        [](const auto& card) { return IsIncluded(*card) && CardDatabase::IsShowable(*card) && !IsOfNoCorporation(*card); });
    const bool hasCoasters = query.subCategory == SubCategoryEnum::Coaster || query.subCategory == SubCategoryEnum::Blueprint;
    // The upgrade filter is taken from the query here, but IsIncluded reads it from
    // BuildMenuSelection, so a caller must keep the two alike.
    const bool canFold = hasCoasters && !IsChoosingForOthers() && !query.filterUpgrade;
    if (query.subCategory == SubCategoryEnum::Blueprint) return GetBlueprints(query, included, canFold);

    std::vector<CardCollection> collections = GetCoasters(included, canFold);
    // Locked cards carry their level as the second key, the others 0. A locked card of level 5 is
    // (2, 5) and comes before (2, 12), but after an unlocked one at (1, 0). The sort is stable, so
    // equal cards keep the order of the database.
    const auto group = [](const auto& card) { return card->IsCardOwned() ? 0 : card->IsUnlocked() ? 1 : 2; };
    std::ranges::stable_sort(included, {},
                             [&](const auto& card) { return std::pair(group(card), group(card) == 2 ? card->levelUnlock : 0); });
    for (auto& card : included) collections.push_back({std::move(card), {}, false});
    return collections;
}

bool BuildMenuCards::CanShowCollection(const BlueprintCoasterData& blueprint) {
    // The player's own coaster needs no further check; a ready-made one must be owned, have a
    // saved track and pass the length test.
    return blueprint.IsCustomCoaster() || (blueprint.IsCardOwned() && blueprint.coasterSaveData && HasLongEnoughBaseTrack(blueprint));
}

bool BuildMenuCards::ShouldGreyOutCard(const BaseCardData& card) {
    const ParkState state = ParkEditor::GetCurrentParkState();
    const bool isTooRare = card.cardRarity == CardRarityEnum::Legendary || card.cardRarity == CardRarityEnum::Special;
    if (state == ParkState::CorpCardTradingMode)
        return isTooRare || card.IsOutOfSeason() || !CorporationManager::IsCardRarityAvailableToDonate(card.cardRarity);
    if (state == ParkState::HeliportLandmarkMode)
        return isTooRare || (card.seasonal != FilterEnum::None && card.seasonal != FilterEnum::Glimmet);
    if (state != ParkState::FairLandmarkMode) return false;
    if (card.IsOutOfSeason()) return true;
    // While only upgrades are shown no trade is looked up, so just the season can grey a card out
    // at the fair.
    const auto trade = IsFilteringUpgrades() ? nullptr : LandmarkDatabase::GetTradingFairData(card.cardRarity);
    if (!trade) return false;
    // If the trade takes 3 and the player has 2, the card is greyed. One without an ownedCard
    // counts as 0.
    if ((card.ownedCard ? card.ownedCard->amount : 0) < trade->amountGiven) return true;
    // Nothing better can come of it.
    return card.cardRarity == CardRarityEnum::Legendary &&
           CardInventory::Instance()->IsOwningAllCardsFromRarity(CardRarityEnum::Special, true, FilterEnum::Ombrel,
                                                                 "Accelerator_Quintora_Ravelmaw_BluePrint_01");
}

int32_t BuildMenuCards::GetRedBadgeCount(CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter) {
    const ParkState state = ParkEditor::GetCurrentParkState();
    const bool filtersUpgrades = IsFilteringUpgrades();
    // New cards are of no interest while a landmark or a trade is open, so there is no badge
    // unless the upgrade filter is on.
    if (!filtersUpgrades &&
        (state == ParkState::FairLandmarkMode || state == ParkState::HeliportLandmarkMode || state == ParkState::CorpCardTradingMode))
        return 0;
    // After RecountRedBadges countedFor is empty and differs from any pair, which forces the
    // count. Without an inventory it stays as it is, so a later call tries again.
    if (badges->countedFor != std::pair(state, filtersUpgrades) && CardInventory::HasInstance()) {
        *badges = {std::pair(state, filtersUpgrades), {}};
        for (const auto& card : CardInventory::Instance()->Cards())
            badges->Add(*card->entityData, CountBadges(*card, state, filtersUpgrades));
    }
    const auto found = badges->counts.find({category, subCategory, filter});
    // Corrections may take a sum below 0: with 1 counted and -2 added, -1 is kept and 0 is shown.
    return found == badges->counts.end() ? 0 : std::max(found->second, 0);
}
// Drops only the mark; the old sums remain until the next question replaces them.
void BuildMenuCards::RecountRedBadges() { badges->countedFor.reset(); }
// A correction lasts until the next recount, which starts from an empty map. A negative count
// lowers the badge.
void BuildMenuCards::AddRedBadges(const BaseCardData& card, int32_t count) { badges->Add(card, count); }

}  // namespace Kelvane::Orvo
