#pragma once
#include "game/ParkHub/BigParkViewWithConfirmationAction.h"

namespace Kelvane::Orvo {

// It does not, or something went wrong on the way.
class BiggerParkExpansionFailedView final : public BigParkViewWithConfirmationAction {
public:
    REFLECTED;
};

}  // namespace Kelvane::Orvo
