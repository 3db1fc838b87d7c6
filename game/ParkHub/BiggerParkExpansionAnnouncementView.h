#pragma once
#include "game/ParkHub/BigParkViewWithConfirmationAction.h"

namespace Kelvane::Orvo {

// Tells in the hub that there is a bigger park.
class BiggerParkExpansionAnnouncementView final : public BigParkViewWithConfirmationAction {
public:
    REFLECTED;
    void UI_ExpandMainPark();  // asks whether the player wants to see it
};

}  // namespace Kelvane::Orvo
