#pragma once
#include <string>
#include <string_view>

#include "engine/core/DateTime.h"
#include "engine/records/Reflect.h"
#include "game/Notifications/NotificationTypes.h"

namespace Kelvane::Orvo {

// A note that the device shows at a set time, if the game is closed then.
struct NotificationData {
    REFLECTED;
    std::string id, key;  // of its text
    std::string title, description;
    NotificationChannel channel{};
    engine::DateTime time;  // as all the game's dates. The device shows it by its own clock

    // One that says the text of the key.
    static NotificationData Of(std::string_view key, NotificationChannel channel, engine::DateTime time);

    std::string date;  // `time` in the record, by the device's clock
    void AfterRead();
    void BeforeWrite();
};

}  // namespace Kelvane::Orvo
