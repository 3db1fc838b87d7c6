#pragma once
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

// Shows how long a coaster's track is.
class RealCoasterBrick final : public Brick {
public:
    static constexpr BrickType TYPE{250};
    using Brick::Brick;

    std::optional<int32_t> FindStat(StatEnum stat, int32_t level) const override;
};

}  // namespace Kelvane::Orvo
