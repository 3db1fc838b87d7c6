#pragma once
#include <string>
#include <string_view>

#include "engine/core/DateTime.h"
#include "game/Notifications/NotificationTypes.h"

namespace Kelvane::Orvo {

// A note that the device shows at a set time. One with the same id takes its place.
struct NotificationData {
    std::string id, title, description, group;
    NotificationChannel channel{};
    engine::DateTime time;

    // One that says the text of the key.
    static NotificationData Of(std::string_view key, NotificationChannel channel, engine::DateTime time);
};

}  // namespace Kelvane::Orvo
