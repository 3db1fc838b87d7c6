#pragma once
#include "engine/core/Object.h"

namespace Kelvane::Orvo {

// Asks the device to remind the player of the park.
class PushNotificationManager final : public engine::Object {};

}  // namespace Kelvane::Orvo
