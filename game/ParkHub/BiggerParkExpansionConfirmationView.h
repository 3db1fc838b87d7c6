#pragma once
#include "game/ParkHub/BigParkViewWithConfirmationAction.h"

namespace Kelvane::Orvo {

// Asks before the walk through the bigger park.
class BiggerParkExpansionConfirmationView final : public BigParkViewWithConfirmationAction {
public:
    REFLECTED;
    void UI_ConfirmationButton() override;
};

}  // namespace Kelvane::Orvo
