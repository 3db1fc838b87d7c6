/*
 * Keeps modifiers filed by the stat they affect and works out what they make of a value. Adding
 * and removing touch the plain list of a stat and drop its grouped lists. ApplyModifiers builds
 * those again on its next call and then runs them in two passes, first the groups that reckon from
 * the unmodified value, then those that reckon from the running one.
 */
#include "game/Park/Entities/StatStates.h"

#include <algorithm>

#include "engine/core/Numbers.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Cardulum/Cards/StatEnums.h"

namespace Kelvane::Orvo {

void StatStates::Add(std::shared_ptr<StatModifier> modifier) {
    // The stat is read before the pointer is moved away below; the first modifier of a stat
    // creates its entry.
    StatState& state = states[modifier->modifierStat->affectedStat];
    state.modifiers.push_back(std::move(modifier));
    state.onUnmodifiedValue.clear();
    state.onModifiedValue.clear();
}

bool StatStates::Remove(const StatModifier& modifier) {
    const auto found = states.find(modifier.modifierStat->affectedStat);
    if (found == states.end()) return false;
    StatState& state = found->second;
    // Compares addresses, so an equal modifier held elsewhere does not count.
    if (std::erase_if(state.modifiers, [&](const auto& known) { return known.get() == &modifier; }) == 0) return false;
    // The grouped lists hold raw pointers, which could outlive the modifier just let go.
    state.onUnmodifiedValue.clear();
    state.onModifiedValue.clear();
    return true;
}

const StatStates::Modifiers& StatStates::Get(StatEnum stat) const {
    // One shared empty list, so that a reference can be returned for a stat without an entry.
    static const Modifiers NONE;
    const auto found = states.find(stat);
    return found == states.end() ? NONE : found->second.modifiers;
}

// Percentages are rounded up.
int32_t StatStates::ApplyModification(ModificationTypeEnum operation, int32_t value, int32_t by) {
    switch (operation) {
        case ModificationTypeEnum::Addition:
            return value + by;
        case ModificationTypeEnum::Subtraction:
            return value - by;
        case ModificationTypeEnum::Multiplication:
            return value * by;
        case ModificationTypeEnum::Division:
            return by == 0 ? 0 : value / by;
        case ModificationTypeEnum::IncreaseByPercentage:
            // For value 15 and by 10, 150 / 100 is 1.5, rounded up to 2, which gives 17.
            return value + engine::CeilToInteger(static_cast<float>(value * by) / 100.0f);
        default:
            return value;
    }
}

bool StatStates::ApplyModifiers(StatEnum stat, int32_t& value) const {
    const auto found = states.find(stat);
    if (found == states.end()) return false;
    const StatState* const state = &found->second;
    // Only the grouping is kept between calls. Levels are read anew below, so a modifier that
    // changes its level needs no clearing here.
    if (state->onUnmodifiedValue.empty() && state->onModifiedValue.empty()) {
        engine::OrderedMap<ModifierGroupEnum, std::vector<const StatModifier*>> groups;
        for (const auto& modifier : state->modifiers) groups[modifier->modifierStat->modifierGroup].push_back(modifier.get());
        const auto file = [&](std::vector<const StatModifier*> list) {
            // The first modifier speaks for its whole list, here for the input and in apply for
            // the operation. A list with any other input is filed nowhere and has no effect.
            const InputValueEnum input = list.front()->modifierStat->inputValue;
            if (input == InputValueEnum::UnmodifiedStatValue)
                state->onUnmodifiedValue.push_back(std::move(list));
            else if (input == InputValueEnum::ModifiedStatValue)
                state->onModifiedValue.push_back(std::move(list));
        };
        for (const auto& [group, list] : groups)
            if (group == ModifierGroupEnum::None)
                for (const StatModifier* const modifier : list) file({modifier});
            else
                file(list);
    }
    const auto apply = [](const std::vector<const StatModifier*>& list, int32_t to) {
        int32_t by = 0;
        for (const StatModifier* const modifier : list) by += modifier->modifierStat->GetModifier(modifier->GetLevel());
        return ApplyModification(list.front()->modifierStat->modificationType, to, by);
    };
    const int32_t base = value;
    // Each list adds its difference from the same base. With base 100, an addition of 20 and an
    // increase of 10 percent give 100 + 20 + 10 = 130; a further 10 percent on the modified value
    // then gives 143.
    for (const auto& list : state->onUnmodifiedValue) value += apply(list, base) - base;
    for (const auto& list : state->onModifiedValue) value = apply(list, value);
    // Compared before the clamp below, so the answer speaks of the modifiers alone.
    const bool isChanged = value != base;
    if (stat != StatEnum::NauseaReduction) value = std::max(value, 0);
    return isChanged;
}

}  // namespace Kelvane::Orvo
