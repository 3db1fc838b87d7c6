/*
 * Tells the engine's reflection which fields and operations the views for levels, the bigger park,
 * announcements and messages have. Fields are listed for templates to fill, and operations are
 * methods that can be called by name, as for a button. The views of the bigger park's expansion
 * share one base, which brings confirming, the FAQ and closing, so they list only what they add:
 * the announcement has UI_ExpandMainPark, the others nothing.
 */
#include "tests/game/ViewManager/GalleryCoaster.h"

#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo::Gallery {

// Names have to match the members in the header letter by letter. A field belongs in REFLECT and a
// method in REFLECT_OPERATIONS, and a type without such methods, like this one, needs no second
// list. LevelInfoView and LevelUpView each list a field named after the other, so a change to
// either name concerns both lists.
REFLECT(LevelUnlockedItem, icon, brushColorIcon, coasterMarker, currencyAmountLabel)
REFLECT(LevelInfoView, playerNameLabel, xpLabel, totalXPLabel, levelRightLabel, levelCenterLabel, nextLevelUnlockLabel,
        nextLevelUnlocksNothingLabel, nextLevelReceiveCurrenciesLabel, currencyReceivedAmount, xpBar, headerStar, levelStarRightIcon,
        levelStarCenterIcon, levelStarRightLockIcon, levelStarCenterLockIcon, iconStar, iconVIP, leftButton, rightButton,
        buttonEditNickname, iconEditNickname, centerContent, currenciesReceiveContainer, levelUnlockItemsContainer, levelUnlockedItem,
        expandedSize, shrunkSize, levelUpView)
REFLECT_OPERATIONS(LevelInfoView, UI_PreviousLevel, UI_NextLevel, UI_InfoButton, UI_EditPlayerName, UI_CloseView)
REFLECT(LevelUpView, levelInfoView)
REFLECT_OPERATIONS(LevelUpView, UI_CloseButton)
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
REFLECT(BrisellaMessagePopupView, messageTitle, messageText, okButtonText, rewardTicketAmountText, rewardHeartAmountText,
        rewardPackAmountText, rewardSkinAmountText, rewardsParent, rewardTicket, rewardHeart, rewardPack, rewardSkin, closeButton)
REFLECT_OPERATIONS(BrisellaMessagePopupView, UI_OKPressed, UI_CloseView)
REFLECT(PushNotificationsPopupView)
REFLECT_OPERATIONS(PushNotificationsPopupView, UI_AcceptButton, UI_LaterButton, UI_Close)

}  // namespace Kelvane::Orvo::Gallery
