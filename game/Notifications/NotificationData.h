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
    std::string id;                       // of its text. Of those within a day only the last one sent counts
    std::string title, description, key;  // of the description, while the game runs
    NotificationChannel channel{};
    engine::DateTime time;     // as all the game's dates. The device shows it by its own clock
    bool mustPersist = false;  // also over the next start. All others are sent anew then, by who still wants them

    // One that says the text of the key.
    static NotificationData Of(std::string_view key, NotificationChannel channel, engine::DateTime time);
    static std::string IdOf(std::string_view key);

    std::string date;  // `time` in the record, by the device's clock
    void AfterRead();
    void BeforeWrite();
};

}  // namespace Kelvane::Orvo
