/*
 * Declares the casino's version of the wheel panel, with a separate object to show for each of the
 * two currencies.
 */
#pragma once
#include "game/Park/Landmarks/SpinWheelPanel.h"

namespace Kelvane::Orvo {

// Shows the casino's wheel.
class CasinoWheelPanel final : public SpinWheelPanel {
public:
    REFLECTED;
    void Activate() override;

private:
    SpinWheel& GetSpinWheel() const override;
    void RefreshSpinAmount() override;
    engine::SceneObject *spinHeart = nullptr, *spinTicket = nullptr;
};

}  // namespace Kelvane::Orvo
