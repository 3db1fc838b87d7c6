// What the rest of the game asks of the catalogue.
#include <algorithm>
#include <set>

#include "game/Cardulum/Cards/AttractionData.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalManager.h"

namespace Kelvane::Orvo {
namespace {

// GetCardsByCat returns a reference, so an empty result needs an object that outlives the call.
// Every lookup that misses shares this one.
const CardList<BaseCardData> NO_CARDS;

// With no SeasonalManager the answer is None, so in the skin lookup below only skins without a
// season count as in season.
FilterEnum CurrentSeason() { return SeasonalManager::Instance() ? SeasonalManager::Instance()->CurrentSeason() : FilterEnum::None; }

// Looks at what the menu would show, not at the size of the list: a list full of cards that aren't
// included gives false, just as an empty one does.
bool IsAnyInMenu(const CardList<BaseCardData>& cards) {
    return std::ranges::any_of(cards, [](const auto& card) { return ParkEntitySelectionView::IsIncluded(*card); });
}
// Takes and returns null so that lookups can be nested: a miss at an outer level falls through the
// inner ones without a check at each step. Unlike operator[], it adds no entry for a missing key.
// The result points into the map itself, so it is good only as long as that entry stays.
template <class Map, class Key>
const typename Map::mapped_type* Find(const Map* map, const Key& key) {
    if (!map) return nullptr;
    const auto found = map->find(key);
    return found == map->end() ? nullptr : &found->second;
}

}  // namespace

// ---- By name

std::shared_ptr<BaseCardData> CardDatabase::GetCardByIdentificationName(const std::string& identificationName) {
    const auto* card = Find(&Catalogue().allCardDictionary, identificationName);
    return card ? *card : nullptr;
}
// Null has two causes here: no card has this name, or the card that has it is of another kind.
std::shared_ptr<CoasterSpecialInsertData> CardDatabase::GetSpecialtyPieceData(const std::string& identificationName) {
    return std::dynamic_pointer_cast<CoasterSpecialInsertData>(GetCardByIdentificationName(identificationName));
}
// The file alone is not enough, the coaster type must match too. The first match wins, and an
// empty string means that there was none.
std::string CardDatabase::BestGuessSpecialtyPieceId(const std::string& file, CoasterTypeEnum coasterType) {
    for (const std::shared_ptr<CoasterSpecialInsertData>& card : Catalogue().coasterSpecialInsertDatabase)
        if (card->coasterType == coasterType && card->file == file) return card->identificationName;
    return {};
}

// ---- The build menu

const CardList<BaseCardData>& CardDatabase::GetCardsByCat(CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter) {
    // Read from the inside out: category, then subcategory, then filter. If the category is
    // missing, the two outer calls get null and pass it on, and the shared empty list is returned.
    const CardList<BaseCardData>* cards = Find(Find(Find(&Catalogue().cardsByCat, category), subCategory), filter);
    return cards ? *cards : NO_CARDS;
}
bool CardDatabase::IsShowable(const BaseCardData& card) { return !card.showIfOwnedOnly || card.IsCardOwned(); }

// Emptiness is worked out from the bottom up: a category is empty if all its subcategories are,
// and a subcategory if none of its filters has a card in the menu. A key that the catalogue lacks
// counts as empty at each level.
bool CardDatabase::IsCategoryEmpty(CategoryEnum category) {
    const auto* subCategories = Find(&Catalogue().cardsByCat, category);
    return !subCategories ||
           std::ranges::all_of(*subCategories, [&](const auto& subCategory) { return IsSubCategoryEmpty(category, subCategory.first); });
}
bool CardDatabase::IsSubCategoryEmpty(CategoryEnum category, SubCategoryEnum subCategory) {
    const auto* filters = Find(Find(&Catalogue().cardsByCat, category), subCategory);
    return !filters || std::ranges::none_of(*filters, [](const auto& filter) { return IsAnyInMenu(filter.second); });
}
bool CardDatabase::IsFilterEmpty(CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter) {
    return !IsAnyInMenu(GetCardsByCat(category, subCategory, filter));
}
bool CardDatabase::IsFilterToHide(const BaseCardData& card) { return IsFilterToHide(card.category, card.subCategory, card.filter); }
// All three values must equal those of one row. None in a row is compared like any other value and
// does not stand for "whichever".
bool CardDatabase::IsFilterToHide(CategoryEnum category, SubCategoryEnum subCategory, FilterEnum filter) {
    return std::ranges::any_of(Catalogue().buildMenuFilterToHideDatabase, [&](const BuildMenuFilterToHide& row) {
        return row.category == category && row.subCategory == subCategory && row.filter == filter;
    });
}

// A theme's icon, or that of the season where there is no theme.
std::string CardDatabase::GetSeasonalThemeIconPath(FilterEnum theme, FilterEnum seasonal) {
    // A theme takes precedence: when one is given, the season is ignored, even if no row has that
    // theme and the result is empty.
    const bool hasTheme = theme != FilterEnum::None;
    // Without this check, None for both would match the first row whose season is None and return
    // an icon nobody asked for.
    if (!hasTheme && seasonal == FilterEnum::None) return {};
    for (const SeasonalThemeIcons& row : Catalogue().seasonalThemeIconsDatabase)
        if (hasTheme ? row.theme == theme : row.seasonal == seasonal) return SEASONAL_THEME_ICONS_PATH + row.icon;
    return {};
}

// False means that the entity has no card or that no skins are listed for it. True says only that
// skins are listed: the filter in the loop may still leave all three lists empty.
bool CardDatabase::TryGetSkinCardsByStateForEntity(const ParkEntity& entity, CardList<SkinData>& ownedSkins,
                                                   CardList<SkinData>& unlockedSkins, CardList<SkinData>& lockedSkins) {
    // Cleared before the first return, so a caller that reuses its lists never sees the skins of
    // the entity before.
    for (CardList<SkinData>* list : {&ownedSkins, &unlockedSkins, &lockedSkins}) list->clear();
    const auto* skins = entity.card ? Find(&Catalogue().skinsByEntityNameId, entity.card->identificationName) : nullptr;
    if (!skins) return false;
    for (const std::shared_ptr<SkinData>& skin : *skins) {
        const bool isInSeason = skin->seasonal == FilterEnum::None || skin->seasonal == CurrentSeason();
        // A skin from another season is left out unless the player owns it already, so owned skins
        // stay usable all year.
        if (!IsShowable(*skin) || (!isInSeason && !skin->IsCardOwned())) continue;
        (skin->IsCardOwned() ? ownedSkins : Account::GetPlayerLevel() < skin->levelUnlock ? unlockedSkins : lockedSkins).push_back(skin);
    }
    return true;
}

// ---- By rarity and season

const CardList<BaseCardData>* CardDatabase::GetCardsByRarity(CardRarityEnum rarity) {
    // These two are no real rarities. The caller gets null for them and for a rarity without an
    // entry, not an empty list as from GetCardsByCat, and must check for it.
    if (rarity == CardRarityEnum::None || rarity == CardRarityEnum::TotalCount) return nullptr;
    return Find(&Catalogue().cardsByRarity, rarity);
}
// Level 1 is where a card starts, so it counts for nothing: owned cards at levels 1, 3 and 4 give
// 0 + 2 + 3 = 5. The max keeps a level below 1 from lowering the sum.
int32_t CardDatabase::GetTotalSeasonalCardUpgradeCount(FilterEnum season) {
    int32_t upgrades = 0;
    for (const std::shared_ptr<BaseCardData>& card : GetCardsBySeason(season))
        if (card->IsCardOwned()) upgrades += std::max(card->GetLevel() - 1, 0);
    return upgrades;
}

// ---- Counts

bool CardDatabase::IsExcludedFromCounting(const BaseCardData& card) {
    // One of the three reasons is enough. The counts below that use this test must agree on it, so
    // a new reason belongs here and not in one of them.
    return card.seasonal != FilterEnum::None || !card.achievementUnlock.empty() || card.removeFromCollectionCalculation;
}
int32_t CardDatabase::GetRideCountByType(FilterEnum filter) {
    return static_cast<int32_t>(std::ranges::count_if(
        Catalogue().rideDatabase, [&](const auto& ride) { return ride->filter == filter && !IsExcludedFromCounting(*ride); }));
}
// Counts types, not cards: two Wooden coasters and one Hyper give 2. The set drops the repeats,
// and a type whose coasters are all excluded is not counted.
int32_t CardDatabase::GetCoasterCount() {
    std::set<CoasterTypeEnum> types;
    for (const auto& coaster : Catalogue().byoCoasterDatabase)
        if (!IsExcludedFromCounting(*coaster)) types.insert(coaster->coasterType);
    return static_cast<int32_t>(types.size());
}
// The exclusion test is not applied here, so a premade coaster counts even if it is seasonal.
int32_t CardDatabase::GetPremadeBlueprintCount() {
    return static_cast<int32_t>(
        std::ranges::count_if(Catalogue().blueprintCoasterDatabase, [](const auto& card) { return card->IsPremadeCoaster(); }));
}
int32_t CardDatabase::GetRegularPlaceableItemsCount() {
    return static_cast<int32_t>(std::ranges::count_if(Catalogue().placeableDatabase, [](const auto& card) {
        return !IsExcludedFromCounting(*card) && card->subCategory != SubCategoryEnum::Compound;
    }));
}

// Once the player has closed the feast: CardInventoryEvent::CardUpgraded comes each time, and at once. The level is the one just reached,
// so the cost is that of the one before.
void CardDatabase::SendCardUpgradeEvent(const std::shared_ptr<OwnedCard>& card) {
    // For a card that has just reached level 4, the cost sent is GetCostToMerge(3).
    EventSystem::Dispatch<ParkEditorEvent::CardUpgraded>(
        OwnedCard::CardUpgradedEventCommandStruct{card, card->entityData->GetCostToMerge(card->Level() - 1)});
}

}  // namespace Kelvane::Orvo
