/*
 * Declares the components of the announcement and push notification screens: pointers that start
 * as null, plain values, and operations that do nothing when called. The view and the announcement
 * are separate types, joined only through announcementAnchor, so one view can carry different
 * announcements.
 */
#pragma once
#include <string>

#include "engine/records/Reflect.h"
#include "engine/ui/Text.h"

// The messages on the player's way, as their templates see them.
namespace Kelvane::Orvo::Gallery {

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
