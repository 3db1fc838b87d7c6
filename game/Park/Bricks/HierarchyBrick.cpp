/*
 * Puts the stat modifiers and bricks of further cards onto the entity that owns this brick, and
 * takes them off again. InstallCard makes a StatModifier for each stat that passes its filter,
 * hands it to the entity and keeps it in a map under the card, then lets the card add its bricks.
 * UninstallCard reads that map entry to know what to withdraw, so a card leaves only by the
 * pointer it came with.
 */
#include "game/Park/Bricks/HierarchyBrick.h"

#include <algorithm>
#include <array>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/StatDescriptionData.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

// The call is what counts: it registers the class and its data type in BrickKinds, where
// ParkEntityConstruction looks up how to make a brick.
static const bool kind = BrickKinds::Add<HierarchyBrick, HierarchyBrickData>();

bool HierarchyBrick::IsAStatBonus(StatEnum stat) {
    static constexpr std::array BONUSES{StatEnum::DoubleHeartBonus,        StatEnum::DurabilityBonus,
                                        StatEnum::ExcitementBonus,         StatEnum::FoodBonus,
                                        StatEnum::MaxCapacityBonus,        StatEnum::MaxLengthBonus,
                                        StatEnum::NauseaReduction,         StatEnum::RevenueBonus,
                                        StatEnum::TrophyDecorationBonus,   StatEnum::DecorationBonus,
                                        StatEnum::SatisfactionBonus_Rides, StatEnum::IntensityBonus_Flat,
                                        StatEnum::ExcitementBonus_Flat,    StatEnum::ExcitementReduction_Flat,
                                        StatEnum::IntensityReduction_Flat};
    return std::ranges::find(BONUSES, stat) != BONUSES.end();
}

void HierarchyBrick::InstallCard(const std::shared_ptr<BaseCardData>& subCard) {
    if (installedModifiersByCards.contains(subCard)) return;
    // Made before the loop, so a card that yields no modifier has an entry too: a second install
    // is recognised, and UninstallCard still removes its bricks.
    std::vector<std::shared_ptr<StatModifier>>& modifiers = installedModifiersByCards[subCard];
    const auto& descriptions = CardDatabase::Catalogue().statDescriptions;
    for (const StatEnum stat : subCard->StatsImplemented()) {
        auto change = IsAStatBonus(stat) ? nullptr : subCard->GetStatModifier(stat);
        if (!change) continue;
        const auto description = descriptions.find(stat);
        const int32_t priority = description == descriptions.end() ? 0 : description->second.displayOrder;
        // The level is given as a function, so it is read when asked for and not fixed at
        // installation.
        modifiers.push_back(engine::Make<StatModifier>(
            std::move(change), subCard, [card = subCard.get()] { return card->GetLevel(); }, engine::Color::WHITE, priority));
        Entity().AddStatModifier(modifiers.back());
    }
    subCard->InstallBricks(*Entity().parkEntityConstruction, Entity());
}

void HierarchyBrick::UninstallCard(const std::shared_ptr<BaseCardData>& subCard) {
    const auto installed = installedModifiersByCards.find(subCard);
    if (installed == installedModifiersByCards.end()) return;
    // Holds the modifiers past the erase, as each is still needed for its removal from the entity.
    const std::vector<std::shared_ptr<StatModifier>> modifiers = std::move(installed->second);
    installedModifiersByCards.erase(subCard);
    for (const auto& modifier : modifiers) Entity().RemoveStatModifier(*modifier);
    subCard->RemoveBricksOn(*Entity().parkEntityConstruction);
}

}  // namespace Kelvane::Orvo
