#pragma once
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

// Where an element stands, how large and how turned it is while nothing moves it.
struct RestPose {
    engine::Vector3 position{0, 0, 0}, scale{1, 1, 1};
    engine::Quaternion rotation{1, 0, 0, 0};

    void Capture(const engine::SceneObject& object) {
        position = object.LocalPosition();
        scale = object.LocalScale();
        rotation = object.LocalRotation();
        isCaptured = true;
    }
    // False in the first frame: only at its end has the layout put the element in its place. Captures it in the second one.
    bool IsKnown(const engine::SceneObject& object) {
        if (!std::exchange(hadFrame, true)) return false;
        if (!isCaptured) Capture(object);
        return true;
    }

private:
    bool hadFrame = false, isCaptured = false;
};

}  // namespace Kelvane::Orvo
