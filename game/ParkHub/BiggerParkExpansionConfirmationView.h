#pragma once
#include "game/ParkHub/BigParkViewWithConfirmationAction.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// Asks before the walk through the bigger park.
class BiggerParkExpansionConfirmationView final : public BigParkViewWithConfirmationAction {
public:
    REFLECTED;
    void UI_ConfirmationButton() override;
};

VIEW_ID(BiggerParkExpansionConfirmation)

}  // namespace Kelvane::Orvo
