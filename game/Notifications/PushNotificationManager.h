#pragma once
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Asks the device to remind the player of the park.
class PushNotificationManager final : public engine::Object, public Manager<PushNotificationManager> {};

}  // namespace Kelvane::Orvo
