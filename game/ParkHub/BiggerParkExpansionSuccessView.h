#pragma once
#include "game/ParkHub/BigParkViewWithConfirmationAction.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// The device shows the bigger park well: the own one may be taken over.
class BiggerParkExpansionSuccessView final : public BigParkViewWithConfirmationAction {
public:
    REFLECTED;
};

VIEW_ID(BiggerParkExpansionSuccess)

}  // namespace Kelvane::Orvo
