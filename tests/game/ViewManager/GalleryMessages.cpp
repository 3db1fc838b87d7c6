/*
 * Names the fields and operations of the message components for the engine's reflection.
 * PushNotificationsPopupView has no fields to list but is still registered, as its three
 * operations are.
 */
#include "tests/game/ViewManager/GalleryMessages.h"

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo::Gallery {

REFLECT(Announcement, announcementType, announcementVersionNumber, motivation, price, goToShop, accept)
REFLECT_OPERATIONS(Announcement, UI_Generic_Close_AnnouncementView_Function_Button, UI_GoTo_Shop)
REFLECT(AnnouncementView, announcementAnchor)
REFLECT_OPERATIONS(AnnouncementView, UI_CloseButton)
REFLECT(PushNotificationsPopupView)
REFLECT_OPERATIONS(PushNotificationsPopupView, UI_AcceptButton, UI_LaterButton, UI_Close)

}  // namespace Kelvane::Orvo::Gallery
