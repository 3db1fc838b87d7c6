/*
 * Names the fields of BadgeCounter and UnlockableSlot for the engine's reflection; neither has
 * operations.
 */
#include "tests/game/ViewManager/GalleryViews.h"

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo::Gallery {

REFLECT(BadgeCounter, badge, badgeText)
REFLECT(UnlockableSlot, cardObject, plusIcon, button, slotImage, lockIcon, currencyCostImage, costPrice)

}  // namespace Kelvane::Orvo::Gallery
