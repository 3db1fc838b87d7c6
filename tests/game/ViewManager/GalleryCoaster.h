/*
 * Gives the level screens and the messages just enough shape to be filled from a template: fields
 * for the elements, and operations with empty bodies, so calling one changes nothing. Element
 * pointers start as null and stay so until something outside these types sets them. LevelInfoView
 * and LevelUpView refer to each other. The park expansion screens share three operations through a
 * common base, and an announcement has a type of its own beside the view that offers it an anchor.
 */
#pragma once
#include <memory>
#include <vector>

#include "engine/render/Picture.h"
#include "engine/resources/Template.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Scrollbar.h"
#include "game/UI/Animations/EllipsisTextAnimationLoop.h"
#include "game/UI/Animations/TapAnim.h"
#include "game/UI/Widgets/CyclingButton.h"
#include "game/UI/Widgets/ValueSelector.h"
#include "tests/game/ViewManager/GalleryViews.h"

// The player's levels and the messages on the way, as their templates see them. See GalleryViews.h.
namespace Kelvane::Orvo::Gallery {

// ---- The player's level

struct LevelUnlockedItem : engine::Component {
    REFLECTED;
    engine::Image *icon = nullptr, *brushColorIcon = nullptr, *coasterMarker = nullptr;
    engine::Label* currencyAmountLabel = nullptr;
};

// LevelInfoView needs this name for its reference, while the full type in turn needs
// LevelInfoView, so one of the two has to be declared ahead.
struct LevelUpView;

struct LevelInfoView : engine::Component {
    REFLECTED;
    engine::Label *playerNameLabel = nullptr, *xpLabel = nullptr, *totalXPLabel = nullptr, *levelRightLabel = nullptr,
                  *levelCenterLabel = nullptr, *nextLevelUnlockLabel = nullptr, *nextLevelUnlocksNothingLabel = nullptr,
                  *nextLevelReceiveCurrenciesLabel = nullptr, *currencyReceivedAmount = nullptr;
    engine::Scrollbar* xpBar = nullptr;
    engine::Image *headerStar = nullptr, *levelStarRightIcon = nullptr, *levelStarCenterIcon = nullptr, *levelStarRightLockIcon = nullptr,
                  *levelStarCenterLockIcon = nullptr;
    // These pictures, like the template levelUnlockedItem below, are shared: they live at least as
    // long as this view holds them. The raw element pointers around them own nothing.
    std::shared_ptr<engine::Picture> iconStar, iconVIP;
    engine::Button *leftButton = nullptr, *rightButton = nullptr, *buttonEditNickname = nullptr;
    engine::SceneObject *iconEditNickname = nullptr, *centerContent = nullptr, *currenciesReceiveContainer = nullptr,
                        *levelUnlockItemsContainer = nullptr;
    std::shared_ptr<engine::Template> levelUnlockedItem;
    float expandedSize = 0, shrunkSize = 0;
    // LevelUpView is still incomplete at this point, so code that uses its members has to come
    // after its definition.
    engine::Ref<LevelUpView> levelUpView;

    void UI_PreviousLevel() {}
    void UI_NextLevel() {}
    void UI_InfoButton() {}
    void UI_EditPlayerName() {}
    void UI_CloseView() {}
};

struct LevelUpView : engine::Component {
    REFLECTED;
    LevelInfoView* levelInfoView = nullptr;

    void UI_CloseButton() {}
};

// ---- Messages

struct BigParkPreviewView : engine::Component {
    REFLECTED;
    engine::Text *textCurrentFPSRate = nullptr, *parkHubButtonText = nullptr;
    engine::Button* parkHubButton = nullptr;
    TapAnim* parkHubButtonTapAnimComponent = nullptr;
    EllipsisTextAnimationLoop* parkhubButtonTextLoopComponent = nullptr;
    engine::SceneObject* parkHubButtonIconGroup = nullptr;

    void UI_ParkHubButton() {}
};

// The operations are not virtual. A derived screen inherits them as they are, and one of the same
// name in a derived type would hide the inherited one, not override it.
struct BigParkViewWithConfirmationAction : engine::Component {
    REFLECTED;
    void UI_ConfirmationButton() {}
    void UI_FAQButton() {}
    void UI_CloseButton() {}
};

struct BiggerParkExpansionAnnouncementView : BigParkViewWithConfirmationAction {
    REFLECTED;
    void UI_ExpandMainPark() {}
};

// Adds no members of its own; being a separate type is what lets a search by type tell it from the
// other expansion screens.
struct BiggerParkExpansionConfirmationView : BigParkViewWithConfirmationAction {
    REFLECTED;
};

struct BiggerParkExpansionSuccessView : BigParkViewWithConfirmationAction {
    REFLECTED;
};

struct BiggerParkExpansionFailedView : BigParkViewWithConfirmationAction {
    REFLECTED;
};

struct Announcement : engine::Component {
    REFLECTED;
    std::string announcementType;
    int32_t announcementVersionNumber = 0;
    engine::Label *motivation = nullptr, *price = nullptr;
    engine::SceneObject *goToShop = nullptr, *accept = nullptr;

    void UI_Generic_Close_AnnouncementView_Function_Button() {}
    // The body ignores the string, so it has no name, but it is part of the signature that a
    // caller has to match.
    void UI_GoTo_Shop(const std::string&) {}
};

struct AnnouncementView : engine::Component {
    REFLECTED;
    // The gallery test instantiates a template from Announcements/ below this object.
    engine::SceneObject* announcementAnchor = nullptr;

    void UI_CloseButton() {}
};

struct BrisellaMessagePopupView : engine::Component {
    REFLECTED;
    // An amount text belongs to the object whose name it extends: rewardTicketAmountText goes with
    // rewardTicket, and likewise for heart, pack and skin.
    engine::Label *messageTitle = nullptr, *messageText = nullptr, *okButtonText = nullptr, *rewardTicketAmountText = nullptr,
                  *rewardHeartAmountText = nullptr, *rewardPackAmountText = nullptr, *rewardSkinAmountText = nullptr;
    engine::SceneObject *rewardsParent = nullptr, *rewardTicket = nullptr, *rewardHeart = nullptr, *rewardPack = nullptr,
                        *rewardSkin = nullptr;
    engine::Button* closeButton = nullptr;

    void UI_OKPressed() {}
    void UI_CloseView() {}
};

struct PushNotificationsPopupView : engine::Component {
    REFLECTED;
    void UI_AcceptButton() {}
    void UI_LaterButton() {}
    void UI_Close() {}
};

}  // namespace Kelvane::Orvo::Gallery
