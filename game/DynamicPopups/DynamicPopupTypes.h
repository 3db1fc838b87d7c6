#pragma once
#include <cstdint>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

// A screen that pop-ups wait for was closed.
enum class DynamicPopupEvent : int32_t {
    OnViewClosed,
};
EVENT_DATA(DynamicPopupEvent::OnViewClosed, bool)

}  // namespace Kelvane::Orvo
