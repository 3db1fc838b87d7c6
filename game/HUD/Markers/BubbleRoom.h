#pragma once
#include "engine/core/Object.h"
#include "engine/core/Task.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

// A marker's bubble that the player has opened is to be read: the park's camera moves until it stands free between the screen's buttons,
// and the shop's offers step aside until it closes.
engine::Task<> MakeRoomForBubble(engine::Ref<engine::SceneObject> bubble);

}  // namespace Kelvane::Orvo
