#pragma once
#include <cstdint>
#include <optional>
#include <vector>

#include "engine/core/DateTime.h"

namespace Kelvane::Orvo {

enum class NotificationChannel : int32_t;

// Of what the device reminds the player while the game is closed. Each feature enters its own from its source, and is asked when the player
// leaves:
//
//     static const bool reminder = Reminders::Add("pushnotes__pack", NotificationChannel::Park, [] { return Packs::Instance()->Next(); });
//
// It answers the moment, in game time. None, or one that has passed, is no reminder.
class Reminders {
public:
    using When = std::optional<engine::DateTime> (*)();
    struct Reminder {
        const char* key;  // of its text
        NotificationChannel channel;
        When when;
        bool isOfMainPark;
    };

    static bool Add(const char* key, NotificationChannel channel, When when);
    // One that only the open main park can tell. Elsewhere holds what it said when it was left.
    static bool AddOfMainPark(const char* key, NotificationChannel channel, When when);
    static const std::vector<Reminder>& All();

private:
    static std::vector<Reminder>& List();
};

}  // namespace Kelvane::Orvo
