#pragma once
#include "game/Park/Landmarks/SpinWheel.h"

namespace Kelvane::Orvo {

// The casino's wheel. The first spin of each wheel costs hearts, the others tickets, ever more of them.
class CasinoWheel final : public SpinWheel {
public:
    CasinoWheel();  // the landmarks' tables stand

    bool CanSpin() const override;
    int32_t SpinCost() const override;
    bool CostsHearts() const { return NumberSlotsUsed() == 0; }

private:
    Price GetPrice() const override;
    void Save() override;
};

}  // namespace Kelvane::Orvo
