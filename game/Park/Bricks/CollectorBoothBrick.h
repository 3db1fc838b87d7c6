#pragma once
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

// Collects the cash of all buildings around it at once, for which it calls the player from time to time.
class CollectorBoothBrick final : public Brick {
public:
    static constexpr BrickType TYPE{50};
    using Brick::Brick;

    void Rest();  // nothing is left around it: it doesn't call for a while

    void ParkEntered() override { TimePassed(); }
    void TimePassed() override;
    ParkEntityMarker GetSign() const override;
    bool Give(Taking how) override;

private:
    bool HasEarningNeighbours() const;
    void ShowWhatCameIn(uint64_t before, uint64_t sum) const;

    bool isCalling = false;
    double nextCall = 0;  // in seconds of the game
};

}  // namespace Kelvane::Orvo
