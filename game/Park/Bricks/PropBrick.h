#pragma once
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

// A prop, which is a trophy when it is a statue: then dragons around it let it count for more.
class PropBrick final : public Brick {
public:
    static constexpr BrickType TYPE{180};
    using Brick::Brick;

    float GetHighestDecorationBoostMultiplier() const;  // at least 1
    bool HasADecorationBoost() const { return GetHighestDecorationBoostMultiplier() > 1; }
    std::optional<int32_t> FindStat(StatEnum stat, int32_t level) const override;
};

}  // namespace Kelvane::Orvo
