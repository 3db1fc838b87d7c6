/*
 * Collects the reminders that features enter, in the order they come.
 */
#include "game/Notifications/Reminders.h"

namespace Kelvane::Orvo {

// Built at the first call, so Add works from any file's static initialiser, whichever runs first.
// The list is never deleted.
std::vector<Reminders::Reminder>& Reminders::List() {
    static auto* const reminders = new std::vector<Reminder>;
    return *reminders;
}
const std::vector<Reminders::Reminder>& Reminders::All() { return List(); }

bool Reminders::Add(const char* key, NotificationChannel channel, When when) {
    List().push_back({key, channel, when, false});
    return true;
}
bool Reminders::AddOfMainPark(const char* key, NotificationChannel channel, When when) {
    List().push_back({key, channel, when, true});
    return true;
}

}  // namespace Kelvane::Orvo
