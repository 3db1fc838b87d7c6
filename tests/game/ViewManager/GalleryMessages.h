#pragma once
#include <memory>
#include <vector>

#include "engine/render/Picture.h"
#include "engine/resources/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Scrollbar.h"
#include "engine/ui/Text.h"
#include "game/UI/Animations/EllipsisTextAnimationLoop.h"
#include "game/UI/Animations/TapAnim.h"
#include "game/UI/Widgets/CyclingButton.h"
#include "game/UI/Widgets/ValueSelector.h"

// The messages on the player's way, as their templates see them.
namespace Kelvane::Orvo::Gallery {

// ---- Messages

struct Announcement : engine::Component {
    REFLECTED;
    std::string announcementType;
    int32_t announcementVersionNumber = 0;
    engine::Label *motivation = nullptr, *price = nullptr;
    engine::SceneObject *goToShop = nullptr, *accept = nullptr;

    void UI_Generic_Close_AnnouncementView_Function_Button() {}
    void UI_GoTo_Shop(const std::string&) {}
};

struct AnnouncementView : engine::Component {
    REFLECTED;
    engine::SceneObject* announcementAnchor = nullptr;

    void UI_CloseButton() {}
};

struct PushNotificationsPopupView : engine::Component {
    REFLECTED;
    void UI_AcceptButton() {}
    void UI_LaterButton() {}
    void UI_Close() {}
};

}  // namespace Kelvane::Orvo::Gallery
