#pragma once
#include "game/ParkHub/BigParkViewWithConfirmationAction.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// It does not, or something went wrong on the way.
class BiggerParkExpansionFailedView final : public BigParkViewWithConfirmationAction {
public:
    REFLECTED;
};

VIEW_ID(BiggerParkFail)

}  // namespace Kelvane::Orvo
