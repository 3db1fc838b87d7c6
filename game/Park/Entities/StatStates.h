#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/OrderedMap.h"

namespace Kelvane::Orvo {

class StatModifier;
enum class StatEnum : int32_t;
enum class ModificationTypeEnum : int32_t;

// What others change in the stats of one entity. Modifiers of one group act as one with their sum; the groups act in the order in which
// they first came.
class StatStates {
public:
    using Modifiers = std::vector<std::shared_ptr<StatModifier>>;

    void Add(std::shared_ptr<StatModifier> modifier);
    // The very one that is given. False when it is not there.
    bool Remove(const StatModifier& modifier);
    const Modifiers& Get(StatEnum stat) const;  // in order of addition
    bool Has(StatEnum stat) const { return !Get(stat).empty(); }

    // Answers whether they change the value.
    bool ApplyModifiers(StatEnum stat, int32_t& value) const;
    static int32_t ApplyModification(ModificationTypeEnum operation, int32_t value, int32_t by);

private:
    struct StatState {
        Modifiers modifiers;
        // The modifiers in the order in which they act, each list as one. Empty after a change.
        mutable std::vector<std::vector<const StatModifier*>> onUnmodifiedValue, onModifiedValue;
    };
    engine::OrderedMap<StatEnum, StatState> states;
};

}  // namespace Kelvane::Orvo
