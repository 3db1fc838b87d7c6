#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// Orders to the device's notifications.
enum class NotificationEvent : int32_t {
    Send,                // data: NotificationData
    SendMultiple,        // data: a list of NotificationData
    ChangeChannelState,  // data: ChangeChannelState
    CancelNotification,  // data: std::string (its id)
};

// The groups that the player can silence.
enum class NotificationChannel : int32_t { Event, Park, Social, Scenario };

}  // namespace Kelvane::Orvo
