#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

struct NotificationData;

// The groups that the player can silence.
enum class NotificationChannel : int32_t { Event, Park, Social, Scenario };
struct ChangeChannelState {
    NotificationChannel channel{};
    bool isOn = true;
};

// Orders to GameNotificationService.
enum class NotificationEvent : int32_t {
    Send,
    SendMultiple,
    ChangeChannelState,
    CancelNotification,
};
EVENT_DATA(NotificationEvent::Send, NotificationData)
EVENT_DATA(NotificationEvent::SendMultiple, std::vector<NotificationData>)
EVENT_DATA(NotificationEvent::ChangeChannelState, ChangeChannelState)
EVENT_DATA(NotificationEvent::CancelNotification, std::string)  // its id

}  // namespace Kelvane::Orvo
