#pragma once
#include "game/ParkHub/BigParkViewWithConfirmationAction.h"
#include "game/ViewManager/ViewId.h"

namespace Kelvane::Orvo {

// Tells in the hub that there is a bigger park.
class BiggerParkExpansionAnnouncementView final : public BigParkViewWithConfirmationAction {
public:
    REFLECTED;
    void UI_ExpandMainPark();  // asks whether the player wants to see it
};

VIEW_ID(BiggerParkExpansionAnnouncement)

}  // namespace Kelvane::Orvo
