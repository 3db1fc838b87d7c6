#pragma once
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

// Rides break down when they are full for longer than their durability. A broken one earns nothing and loses its cash.
class BreakableBrick final : public Brick {
public:
    static constexpr BrickType TYPE{70};
    using Brick::Brick;

    bool IsBroken() const { return isBroken; }
    // While the player is away (`isInPlay` false) a collector booth protects no ride, and the park does not count as changed.
    void CheckIfBroken(bool isInPlay);
    void BreakRide(bool isInPlay);
    void Repair(bool shouldSendParkChangedEvent = true);
    void RepairWithoutChangingPark() { Repair(false); }
    bool GetDurabilityWithBonus(int32_t& durability) const;  // in minutes; -1: it never breaks
    bool IsInfluencedByMechanicalBooth() const;

    // Whoever cared for it goes: what waits in it is collected rather than lost, and it runs anew.
    void StatChanged(StatEnum stat) override;
    ParkEntityMarker GetSign() const override;
    bool Give(Taking how) override;  // it runs again

private:
    bool IsWornOut() const;  // full for longer than it bears
    void SetBrokenStatus(bool broken, bool shouldSendEvent);
    bool isBroken = false;
};

}  // namespace Kelvane::Orvo
