#pragma once
#include <cstdint>

#include "game/Core/Events/EventData.h"

namespace Kelvane::Orvo {

// The player's camera has moved.
enum class CameraEvent : int32_t {
    Camera_Update,
    Camera_Rotate,
    Camera_Move,
    Camera_Zoom,
};
EVENT_DATA(CameraEvent::Camera_Zoom, float)  // the zoom's share

// The flight that opens a park.
enum class AnimationStatus : int32_t { introCompleted };

}  // namespace Kelvane::Orvo
