// The stats of cards: from their bricks, else from what their kind has by level.
#include <algorithm>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardStatModifiers.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/StatEnums.h"
#include "game/Park/Bricks/BrickData.h"

namespace Kelvane::Orvo {

std::optional<int32_t> ValueAtLevel(const std::vector<int32_t>& perLevel, int32_t level) {
    // Must stay ahead of the clamp, whose upper bound would be -1 for an empty list, below the
    // lower one.
    if (perLevel.empty()) return {};
    // With 10, 20, 30 in the list, level 2 reads index 1 and gives 20, and level 5 is held at
    // index 2 and gives 30.
    return perLevel[static_cast<size_t>(std::clamp(level - 1, 0, static_cast<int32_t>(perLevel.size()) - 1))];
}

bool BaseCardData::TryGetStatValue(StatEnum stat, int32_t level, int32_t& value) const {
    value = STAT_VALUE_DEFAULT;
    if (stat == StatEnum::None) return false;
    // The first brick with an answer wins; values of several bricks are not added up.
    for (const std::shared_ptr<BrickData>& brick : bricks)
        if (brick->TryGetStatValue(stat, level, value)) return true;
    const std::optional<int32_t> own = GetOwnStatValue(stat, level);
    // Written again even without a value, as a brick that had no answer may still have touched it.
    value = own.value_or(STAT_VALUE_DEFAULT);
    return own.has_value();
}

std::optional<int32_t> BaseCardData::GetOwnStatValue(StatEnum stat, int32_t level) const {
    const std::optional<CardStat> found = FindStat(stat);
    if (!found) return {};
    const std::optional<int32_t> value = found->perLevel ? ValueAtLevel(*found->perLevel, level) : std::nullopt;
    // Taken both for a missing list and for an empty one. The scenario does not change this value,
    // only one that comes from the list.
    if (!value) return found->otherwise;
    return found->modifiedBy == CardStatEnum::None
               ? value
               : CardStatModifierUtils::GetStatModifiedByScenarioTwists(cardType, found->modifiedBy, *value);
}

// Asks FindStat and not GetOwnStatValue, so a kind has to name a stat there for it to get into the
// list that Initialize makes. Bricks are asked for level 1.
bool BaseCardData::HasStatValue(StatEnum stat) const {
    if (stat == StatEnum::None) return false;
    int32_t value = 0;
    return std::ranges::any_of(bricks, [&](const auto& brick) { return brick->TryGetStatValue(stat, 1, value); }) || FindStat(stat);
}

bool BaseCardData::ShouldDisplayStat(StatEnum stat) const {
    // One brick that wants the stat shown is enough, whatever its description says.
    if (std::ranges::any_of(bricks, [&](const auto& brick) { return brick->ShouldBeDisplayed(stat); })) return true;
    if (stat == StatEnum::CoverageRange) return ShouldDisplayCoverageRange();
    const auto& descriptions = CardDatabase::Catalogue().statDescriptions;
    const auto found = descriptions.find(stat);
    // A stat that is left to the bricks gets here only when none of them wanted it, so it stays
    // hidden, as does one without a description.
    return found != descriptions.end() && !found->second.isShownByBricks;
}

bool BaseCardData::TryGetStatDisplayParameters(StatEnum stat, StatDisplayParameters& parameters) const {
    for (const std::shared_ptr<BrickData>& brick : bricks)
        if (brick->TryGetStatDisplayParameters(stat, parameters)) return true;
    // Drops what a brick may have filled in before it declined.
    parameters = {};
    return false;
}

// The plain numbers of the kind: neither the bricks nor the changes of a scenario are in them.
std::vector<int32_t> BaseCardData::GetStatValuePerLevel(StatEnum stat) const {
    const std::optional<CardStat> found = FindStat(stat);
    if (found && found->perLevel) return *found->perLevel;
    // One value for all levels is repeated: 5 levels and a value of 3 give five times 3. The max
    // keeps a negative amount from turning into a huge size.
    if (found && found->otherwise) return std::vector<int32_t>(static_cast<size_t>(std::max(GetLevelAmount(), 0)), *found->otherwise);
    return {};
}

std::shared_ptr<const ModifierStat> BaseCardData::GetStatModifier(StatEnum stat) const {
    for (const std::shared_ptr<BrickData>& brick : bricks) {
        std::shared_ptr<const ModifierStat> modifier;
        if (brick->TryGetModifierStat(stat, modifier)) return modifier;
    }
    // Creates an empty entry on first use. The reference stays valid while others are added, as a
    // std::map does not move its entries, so the last line can fill it.
    std::shared_ptr<const ModifierStat>& kept = statModifiers[stat];
    if (kept) return kept;

    const auto modifier = std::make_shared<ModifierStat>();
    const auto& descriptions = CardDatabase::Catalogue().statDescriptions;
    // A stat without a description still gets a modifier, just without name, sprite and text.
    if (const auto found = descriptions.find(stat); found != descriptions.end()) {
        modifier->name = found->second.name;
        modifier->sprite = found->second.sprite;
        modifier->description = found->second.description;
    }
    modifier->modificationType = ModificationTypeEnum::Addition;
    modifier->inputValue = InputValueEnum::ModifiedStatValue;
    modifier->affectedStat = stat;
    // Copied once, when the modifier is made; later calls return the kept one with these same
    // values.
    modifier->level = GetStatValuePerLevel(stat);
    // Reached once for each stat of this card, as the kept modifier ends later calls above.
    CardDatabase::Instance()->RegisterModifierData(modifier);
    return kept = modifier;
}

}  // namespace Kelvane::Orvo
