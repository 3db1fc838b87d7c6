// What others ask about the player's collection.
#include <algorithm>

#include "game/Achievements/AchievementManager.h"
#include "game/Cardulum/Cards/BaseCoasterData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Cards/ServiceData.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/DebugTools.h"
#include "game/Player/Account.h"
#include "game/Seasonal/SeasonalManager.h"

namespace Kelvane::Orvo {
namespace {

// Counts entries of a catalogue list, not copies: a card that is owned five times counts once.
template <class List>
int32_t CountOwned(const List& cards) {
    return static_cast<int32_t>(std::ranges::count_if(cards, [](const auto& card) { return card->IsCardOwned(); }));
}

// Whether the player could get this card today.
bool IsAvailable(const BaseCardData& card) {
    // The id is searched for the photo booth's id rather than compared with it, so variants whose
    // ids contain it are left out too. A seasonal card passes only during its own season, and a
    // card without a season passes at any time.
    return Account::GetPlayerLevel() >= card.levelUnlock &&
           card.identificationName.find(CardDatabase::PARK_ENTITY_PHOTO_BOOTH_ID) == std::string::npos &&
           card.cardType != CardTypeEnum::Skin &&
           (card.seasonal == FilterEnum::None || card.seasonal == SeasonalManager::Instance()->CurrentSeason());
}

}  // namespace

int32_t CardInventory::GetUnseenCardCountOfType(CardTypeEnum cardType) const {
    const std::vector<std::string>& seen = Account::Instance()->GetRecord().cardsSeen;
    // The list of seen cards belongs to the account while the cards are this park's, so a card
    // already seen in another park is not counted here. Several copies of an unseen card count
    // once.
    return static_cast<int32_t>(std::ranges::count_if(cards, [&](const auto& card) {
        return card->entityData->cardType == cardType && std::ranges::count(seen, card->entityData->identificationName) == 0;
    }));
}

bool CardInventory::OwnsFlatRide(FilterEnum filter) const {
    return std::ranges::any_of(cards, [filter](const auto& card) {
        return card->entityData->cardFamily == CardFamilyEnum::Flat && card->entityData->filter == filter;
    });
}

bool CardInventory::IsOwnedCardsOfPack(const std::string& packId) const {
    const auto row = CardPack::GetCardPackOfPackId(packId);
    if (!row) {
        DebugTools::LogError("Could not find card pack with id: \"" + packId + "\".");
        return true;
    }
    // The row only describes the pack, so a pack is created from it to get at its cards. It is not
    // opened, and the player receives nothing. A pack without cards gives true.
    const auto pack = CardPack::CreateCardPack(row);
    return std::ranges::all_of(pack->GetCards(), [](const Card& card) { return card.entityData->IsCardOwned(); });
}

// ---- Colours

int32_t CardInventory::GetNumberOfColorCardsOwned() const { return CountOwned(CardDatabase::Catalogue().colorDatabase); }
bool CardInventory::IsOwningEnoughColors() const {
    const auto ofNoSeason = std::ranges::count_if(CardDatabase::Catalogue().colorDatabase,
                                                  [](const auto& color) { return color->seasonal == FilterEnum::None; });
    // Owned seasonal colours count towards the goal as well. With 20 colours of no season, a
    // player with 18 of them and 2 seasonal ones has 20 and passes. The first test keeps an empty
    // catalogue from passing as 0 >= 0.
    return ofNoSeason > 0 && GetNumberOfColorCardsOwned() >= ofNoSeason;
}

// ---- Seasons

bool CardInventory::IsOwningSeasonalItems(FilterEnum season) const {
    return std::ranges::any_of(cards, [season](const auto& card) { return card->entityData->seasonal == season; });
}
int32_t CardInventory::GetNumberOfLastSeasonCard() const {
    // The season is fixed to summer here and does not follow SeasonalManager. Cards are counted,
    // not their copies.
    return static_cast<int32_t>(
        std::ranges::count_if(cards, [](const auto& card) { return card->entityData->seasonal == FilterEnum::Summer; }));
}
bool CardInventory::IsOwningAllSeasonalProps(FilterEnum season) const {
    bool isAny = false;
    for (const auto& prop : CardDatabase::Catalogue().propDatabase) {
        if (prop->seasonal != season) continue;
        // A prop with removeFromCollectionCalculation may be missing, but it still sets isAny
        // below. A season that has only such props therefore gives true even if none is owned.
        if (!prop->IsCardOwned() && !prop->removeFromCollectionCalculation) return false;
        isAny = true;
    }
    return isAny;
}

// ---- Whole collections

bool CardInventory::IsOwningAllFilterProps(FilterEnum filter, bool exceptHiddenAchievements) const {
    bool isAny = false;
    for (const auto& prop : CardDatabase::Catalogue().propMenuDatabase) {
        // Compound props and seasonal ones are passed over before isAny is set, so a filter that
        // has nothing else gives false.
        if (prop->subCategory == SubCategoryEnum::Compound || prop->filter != filter || prop->seasonal != FilterEnum::None) continue;
        // A prop is hidden when an achievement unlocks it and that achievement is not visible yet.
        // A missing one is forgiven only if the caller asks for that; an owned one counts like the
        // others.
        const bool isHidden = !prop->achievementUnlock.empty() && !AchievementManager::IsVisible(prop->achievementUnlock);
        if (!prop->IsCardOwned() && !(exceptHiddenAchievements && isHidden)) return false;
        isAny = true;
    }
    return isAny;
}

bool CardInventory::IsOwningAllCardsFromRarity(CardRarityEnum rarity, bool onlyAvailableCards, FilterEnum excludedFilter,
                                               const std::string& excludedLocNameID) const {
    const CardList<BaseCardData>* const ofRarity = CardDatabase::GetCardsByRarity(rarity);
    // all_of is true for an empty list, so a rarity without cards has to be turned away first.
    if (!ofRarity || ofRarity->empty()) return false;
    return std::ranges::all_of(*ofRarity, [&](const auto& card) {
        // None and an empty name mean that nothing is excluded. Without these two checks, the
        // defaults would exclude each card that has no filter or no name.
        const bool isExcluded = (excludedFilter != FilterEnum::None && card->filter == excludedFilter) ||
                                (!excludedLocNameID.empty() && card->locNameId == excludedLocNameID);
        if (isExcluded || card->IsCardOwned()) return true;
        if (!onlyAvailableCards) return false;
        auto* const blueprint = dynamic_cast<BlueprintCoasterData*>(card.get());
        // Reached only for a card that is missing. It is forgiven if the player can't get it
        // today, or if it is a coaster blueprint that is not premade or can't drop. For other
        // cards the cast gives null and availability alone decides. Example: a missing card with
        // levelUnlock 12 is forgiven at player level 10 but makes the result false at level 12, if
        // it is otherwise available.
        return !IsAvailable(*card) || (blueprint && !(blueprint->IsPremadeCoaster() && blueprint->CanDropBlueprintCard()));
    });
}

bool CardInventory::IsOwningEntertainerItem() const { return CountOwned(CardDatabase::Catalogue().entertainerDatabase) > 0; }

std::shared_ptr<BaseCardData> CardInventory::GetCardOfAchievementUnlock(const std::string& achievementId) {
    // Props that no achievement unlocks have an empty achievementUnlock, so a search for an empty
    // id would return the first of those.
    if (achievementId.empty()) return nullptr;
    const auto& props = CardDatabase::Catalogue().propDatabase;
    const auto found = std::ranges::find(props, achievementId, [](const auto& prop) { return prop->achievementUnlock; });
    return found == props.end() ? nullptr : *found;
}

}  // namespace Kelvane::Orvo
