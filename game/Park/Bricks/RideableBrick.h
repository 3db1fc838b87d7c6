#pragma once
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

// What the rides around a ride change in it.
class RideableBrick final : public Brick {
public:
    static constexpr BrickType TYPE{150};
    using Brick::Brick;

    int32_t ExcitementBonus() const;  // of giant wheels, in per cent
    int32_t NauseaReduction() const;  // 0 for a ride without nausea
    std::optional<int32_t> FindStat(StatEnum stat, int32_t level) const override;
};

}  // namespace Kelvane::Orvo
