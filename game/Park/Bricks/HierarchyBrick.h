#pragma once
#include <memory>
#include <vector>

#include "engine/core/OrderedMap.h"
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

class StatModifier;

// Lets an entity carry further cards, such as a coaster's train. Their stats change the entity's, and their bricks work in it.
class HierarchyBrick final : public Brick {
public:
    static constexpr BrickType TYPE{340};
    using Brick::Brick;

    void InstallCard(const std::shared_ptr<BaseCardData>& subCard);
    void UninstallCard(const std::shared_ptr<BaseCardData>& subCard);
    static bool IsAStatBonus(StatEnum stat);  // which changes no entity by itself

private:
    engine::OrderedMap<std::shared_ptr<BaseCardData>, std::vector<std::shared_ptr<StatModifier>>> installedModifiersByCards;
};

}  // namespace Kelvane::Orvo
