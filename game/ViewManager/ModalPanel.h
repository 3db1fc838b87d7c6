#pragma once
#include "engine/records/Reflect.h"
#include "game/ViewManager/ModalPanelsManagerTypes.h"

namespace Kelvane::Orvo {

// How a kind of pop-up ranks in the queue; one row a kind.
struct ModalPanel {
    REFLECTED;
    ModalPanelPriorityEnum priority = ModalPanelPriorityEnum::None;
    ModalPanelTypeEnum type = ModalPanelTypeEnum::None;
    bool isMutuallyExclusive = false;  // never two of this kind at once
};

}  // namespace Kelvane::Orvo
