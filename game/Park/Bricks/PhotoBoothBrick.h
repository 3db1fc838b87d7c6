#pragma once
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

// Tells of a new frame for photos until the player has seen it.
class PhotoBoothBrick final : public Brick {
public:
    static constexpr BrickType TYPE{350};
    using Brick::Brick;

    ParkEntityMarker GetSign() const override;
    bool Give(Taking how) override;
};

}  // namespace Kelvane::Orvo
