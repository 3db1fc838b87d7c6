#pragma once
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/ModifierEnums.h"

namespace Kelvane::Orvo {

enum class StatEnum : int32_t;

// A change of one stat: how, by how much at each level, and under which conditions. The name and the description are localization keys.
struct ModifierStat {
    REFLECTED;
    static constexpr int32_t MODIFIER_ID_NO_MODIFIER = -1;
    int32_t modifierId = 0;
    std::string name, sprite, description;
    ModificationTypeEnum modificationType{};
    InputValueEnum inputValue{};
    ModifierGroupEnum modifierGroup{};
    bool isGlobalParkBonus = false;                        // changes the whole park
    std::vector<int32_t> level;                            // the first one for level 1
    std::vector<int32_t> andConditionIds, orConditionIds;  // -1 for none
    StatEnum affectedStat{};

    int32_t GetModifier(int32_t cardLevel) const;
};

// A change as an entity, a brick or an expert applies it to others, at the level that its owner has at the time.
class StatModifier final : public engine::Object {
public:
    StatModifier(std::shared_ptr<const ModifierStat> stat, engine::Ref<engine::Object> appliedBy, std::function<int32_t()> ownerLevel,
                 engine::Color color, int32_t priority)
        : modifierStat(std::move(stat)),
          effectDisplayColor(color),
          effectDisplayPriority(priority),
          getLevel(std::move(ownerLevel)),
          owner(std::move(appliedBy)) {}
    int32_t GetLevel() const { return owner ? getLevel() : 1; }  // its owner's, who may have gone
    engine::Object* GetOwner() const { return owner.Get(); }

    const std::shared_ptr<const ModifierStat> modifierStat;
    const engine::Color effectDisplayColor;
    const int32_t effectDisplayPriority;

private:
    std::function<int32_t()> getLevel;
    engine::Ref<engine::Object> owner;
};

}  // namespace Kelvane::Orvo
