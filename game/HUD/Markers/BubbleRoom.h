#pragma once
#include "engine/core/Object.h"
#include "engine/core/Task.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

// A marker's bubble that the player has opened is to be read: the park's camera moves until it stands free between the screen's buttons,
// and the shop's offers step aside until it closes. A sheet at the right that has opened with it is not to cover it either.
engine::Task<> MakeRoomForBubble(engine::Ref<engine::SceneObject> bubble, engine::Ref<engine::SceneObject> sheet = nullptr);

}  // namespace Kelvane::Orvo
