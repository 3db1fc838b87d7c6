#pragma once
#include "game/ParkHub/BigParkViewWithConfirmationAction.h"

namespace Kelvane::Orvo {

// The player's park is too big for this device.
class MainParkLockedDialogView final : public BigParkViewWithConfirmationAction {
public:
    REFLECTED;
};

}  // namespace Kelvane::Orvo
