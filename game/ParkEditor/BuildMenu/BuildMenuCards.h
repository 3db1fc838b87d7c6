#pragma once
#include <memory>
#include <vector>

#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

struct BaseCardData;
struct BlueprintCoasterData;

// A card of the build menu, and the small cards of its parts that fold out behind a coaster or blueprint.
struct CardCollection {
    std::shared_ptr<BaseCardData> card;
    std::vector<std::shared_ptr<BaseCardData>> smallCards;  // one that is needed twice stands here twice
    bool canFold = false;                                   // without it all are seen
};

struct CardListQuery {
    CategoryEnum category{};
    SubCategoryEnum subCategory{};
    FilterEnum filter{};
    bool filterUpgrade = false;        // only those that can be upgraded now
    bool showCustomBlueprint = false;  // the player's own in place of the game's

    bool operator==(const CardListQuery&) const = default;
};

// What the build menu and menus like it show, by the mode that the park is in.
namespace BuildMenuCards {

bool IsIncluded(const BaseCardData& card);  // the menu shows it

// What the player has first, then what is within reach, then the rest by its level.
std::vector<CardCollection> GetReorderedCards(const CardListQuery& query);
bool CanShowCollection(const BlueprintCoasterData& blueprint);  // the player's base track is long enough for it
bool ShouldGreyOutCard(const BaseCardData& card);               // the open landmark does not take it

// How many cards behind a tab want attention: new ones, in the edit mode those in the box, and with the upgrade filter those that can be
// upgraded. They are counted anew when asked for after a recount was called for, or in another mode; between that they may be corrected.
int32_t GetRedBadgeCount(CategoryEnum category, SubCategoryEnum subCategory = {}, FilterEnum filter = {});
void RecountRedBadges();
void AddRedBadges(const BaseCardData& card, int32_t count);

}  // namespace BuildMenuCards

}  // namespace Kelvane::Orvo
