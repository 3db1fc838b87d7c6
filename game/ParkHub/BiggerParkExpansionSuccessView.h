#pragma once
#include "game/ParkHub/BigParkViewWithConfirmationAction.h"

namespace Kelvane::Orvo {

// The device shows the bigger park well: the own one may be taken over.
class BiggerParkExpansionSuccessView final : public BigParkViewWithConfirmationAction {
public:
    REFLECTED;
};

}  // namespace Kelvane::Orvo
