/*
 * Fills the stat rows of a large card with each value at one level and at the next.
 * InitializeAtLevel hides the old rows, adds one for each stat that the card displays, then those
 * for an expert's modifiers, and sorts them together at the end. The rows are kept in a pool,
 * allStatItems, whose first entries are the ones in instantiatedStatItems, so a second card reuses
 * them and only the shortfall is copied from the prefab.
 */
#include "game/Cardulum/Views/CardStatsUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/StatDescriptionData.h"
#include "game/Cardulum/Cards/StatDescriptions.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Cardulum/Cards/Stats.h"
#include "game/Cardulum/Experts/ParkExpert.h"
#include "game/Cardulum/Views/BigCardUI.h"
#include "game/Cardulum/Views/StatItem.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CardStatsUI, bigCard, statItemPrefab)

namespace Kelvane::Orvo {
namespace {

// Trophies have no levels, and yet more of them count.
bool HasNextLevel(const BaseCardData& card, int32_t level) {
    // With a highest level of 5, level 4 asks about 5 and has a next one, while level 5 asks about
    // 6 and has none.
    return card.ownedCard && (card.subCategory == SubCategoryEnum::Statue || !card.ownedCard->IsLevelAboveMaxLevel(level + 1));
}

}  // namespace

void CardStatsUI::InitializeAtLevel(int32_t level) {
    if (!bigCard || !bigCard->Entity() || !statItemPrefab) return;
    const BaseCardData& card = *bigCard->Entity();
    if (level < 1) level = card.GetLevel();
    ClearItemsList();
    for (const StatEnum stat : Stats::All()) {
        int32_t value = 0, next = 0;
        if (!card.ShouldDisplayStat(stat) || !card.TryGetStatValue(stat, level, value)) continue;
        if (value == 0 && !StatDescriptionData::ShouldStatDisplayZero(&card, stat)) continue;
        // Without a next level next stays 0, and the row gets that as its next value.
        if (HasNextLevel(card, level)) card.TryGetStatValue(stat, level + 1, next);
        AddStatItemPrefab({.stat = stat, .value = static_cast<float>(value), .nextValue = static_cast<float>(next)});
    }
    if (const auto* const expert = dynamic_cast<const ParkExpert*>(&card)) AddModifiers(*expert, level);
    SortStats();
}

// What an expert changes in others.
void CardStatsUI::AddModifiers(const ParkExpert& expert, int32_t level) {
    for (const int32_t id : expert.statModifierIds) {
        std::shared_ptr<const ModifierStat> modifier;
        if (id == ModifierStat::MODIFIER_ID_NO_MODIFIER || !CardDatabase::Instance()->TryGetModifier(id, modifier)) continue;
        const int32_t next = HasNextLevel(expert, level) ? modifier->GetModifier(level + 1) : 0;
        AddStatItemPrefab({.stat = modifier->affectedStat,
                           .value = static_cast<float>(modifier->GetModifier(level)),
                           .nextValue = static_cast<float>(next),
                           .modifier = modifier});
    }
}

void CardStatsUI::ClearItemsList() {
    SetShown(statItemPrefab, false);
    for (StatItem* const item : allStatItems) SetShown(item, false);
    instantiatedStatItems.clear();
}

// The rows of the card before are used again.
void CardStatsUI::AddStatItemPrefab(const Row& row) {
    const BaseCardData& card = *bigCard->Entity();
    const bool isToilet = card.cardType == CardTypeEnum::Utilities && row.stat == StatEnum::Hygiene;
    const std::string name = isToilet ? "BathroomHygiene" : row.statName;
    auto description = name.empty() ? nullptr : TryGetStatDescription(name);
    // A missing named description falls back to the one for the stat; with neither, no row is
    // made.
    if (!description) description = TryGetStatDescription(card, row.stat);
    if (!description) return;
    // The pool grows only when all of its rows are in use: with four rows, a card of six makes two
    // copies, and a card of three after it makes none.
    if (instantiatedStatItems.size() == allStatItems.size()) {
        engine::SceneObject& original = statItemPrefab->Host();
        allStatItems.push_back(engine::SceneObject::Copy(original, original.Parent()).Get<StatItem>());
    }
    StatItem* const item = allStatItems[instantiatedStatItems.size()];
    item->Initialize(std::move(description), row.value, row.nextValue, row.modifier);
    instantiatedStatItems.push_back(item);
}

void CardStatsUI::SortStats() {
    // Rows of equal priority keep the order in which they were added, so a card's own stats stay
    // before an expert's modifiers.
    std::ranges::stable_sort(instantiatedStatItems, {}, &StatItem::GetStatPriority);
    for (StatItem* const item : instantiatedStatItems) item->Host().SetAsLastSibling();
    // The same rows go out and come back sorted, so the pool still holds each row once, with those
    // in use in front.
    allStatItems.erase(allStatItems.begin(), allStatItems.begin() + static_cast<std::ptrdiff_t>(instantiatedStatItems.size()));
    allStatItems.insert(allStatItems.begin(), instantiatedStatItems.begin(), instantiatedStatItems.end());
}

}  // namespace Kelvane::Orvo
