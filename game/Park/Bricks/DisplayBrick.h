#pragma once
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

// Shows something about an entity while it is selected or in the hand. In the hand it follows.
class DisplayBrick : public Brick {
public:
    using Brick::Brick;
    virtual void StartDisplay() = 0;
    virtual void UpdateDisplay() = 0;
    virtual void StopDisplay() = 0;  // also when nothing is shown
    void Dispose() override { StopDisplay(); }
};

}  // namespace Kelvane::Orvo
