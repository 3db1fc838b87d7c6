#pragma once
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

// Shows how long a coaster's track is.
class RealCoasterBrick final : public Brick {
public:
    static constexpr BrickType TYPE{250};
    using Brick::Brick;

    bool TryGetStatValue(StatEnum stat, int32_t level, int32_t& value) const override;
};

}  // namespace Kelvane::Orvo
