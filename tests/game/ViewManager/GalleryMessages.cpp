#include "tests/game/ViewManager/GalleryMessages.h"

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo::Gallery {

REFLECT(BigParkPreviewView, textCurrentFPSRate, parkHubButtonText, parkHubButton, parkHubButtonTapAnimComponent,
        parkhubButtonTextLoopComponent, parkHubButtonIconGroup)
REFLECT_OPERATIONS(BigParkPreviewView, UI_ParkHubButton)
REFLECT(BigParkViewWithConfirmationAction)
REFLECT_OPERATIONS(BigParkViewWithConfirmationAction, UI_ConfirmationButton, UI_FAQButton, UI_CloseButton)
REFLECT(BiggerParkExpansionAnnouncementView)
REFLECT_BASE(BiggerParkExpansionAnnouncementView, BigParkViewWithConfirmationAction)
REFLECT_OPERATIONS(BiggerParkExpansionAnnouncementView, UI_ExpandMainPark)
REFLECT(BiggerParkExpansionConfirmationView)
REFLECT_BASE(BiggerParkExpansionConfirmationView, BigParkViewWithConfirmationAction)
REFLECT(BiggerParkExpansionSuccessView)
REFLECT_BASE(BiggerParkExpansionSuccessView, BigParkViewWithConfirmationAction)
REFLECT(BiggerParkExpansionFailedView)
REFLECT_BASE(BiggerParkExpansionFailedView, BigParkViewWithConfirmationAction)
REFLECT(Announcement, announcementType, announcementVersionNumber, motivation, price, goToShop, accept)
REFLECT_OPERATIONS(Announcement, UI_Generic_Close_AnnouncementView_Function_Button, UI_GoTo_Shop)
REFLECT(AnnouncementView, announcementAnchor)
REFLECT_OPERATIONS(AnnouncementView, UI_CloseButton)
REFLECT(PushNotificationsPopupView)
REFLECT_OPERATIONS(PushNotificationsPopupView, UI_AcceptButton, UI_LaterButton, UI_Close)

}  // namespace Kelvane::Orvo::Gallery
