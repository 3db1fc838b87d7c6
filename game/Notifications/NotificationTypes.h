#pragma once
#include <cstdint>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

// The groups that the player can silence.
enum class NotificationChannel : int32_t { Event, Park, Social, Scenario };
struct ChangeChannelState {
    NotificationChannel channel{};
    bool isOn = true;
};

enum class NotificationEvent : int32_t { ChangeChannelState = 2 };
EVENT_DATA(NotificationEvent::ChangeChannelState, ChangeChannelState)

}  // namespace Kelvane::Orvo
