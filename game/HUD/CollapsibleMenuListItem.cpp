/*
 * Tracks whether a menu button is out of the list for good or only hidden by the rolled-up menu.
 */
#include "game/HUD/CollapsibleMenuListItem.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "game/HUD/HUDElementFlag.h"

namespace Kelvane::Orvo {

REFLECT(CollapsibleMenuListItem, elementType, notificationBadges)
REFLECT_BASE(CollapsibleMenuListItem, HideableHUDElement)

void CollapsibleMenuListItem::SetHiddenInList(bool hidden) {
    isHiddenInList = hidden;
    // Hiding acts at once; clearing the mark leaves the button hidden until the next opening lifts
    // it.
    if (hidden) SetForcedHidden(true);
}

bool CollapsibleMenuListItem::HasNotification() const {
    return !IsHiddenInList() && std::ranges::any_of(notificationBadges, [](const auto& badge) { return badge && badge->IsActive(); });
}

}  // namespace Kelvane::Orvo
