#pragma once
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// Flies ahead for a while, and after a pause begins again, shifted sideways by chance.
class FlyingMotion final : public engine::Component {
public:
    REFLECTED;

private:
    void OnStarted() override;
    void OnUpdate() override;
    void Restart();

    engine::SceneObject* meshParent = nullptr;  // hidden in the pause; or none
    bool playing = false;
    float random = 0, speed = 0, rotate = 0;  // units to either side, units a second, degrees a second
    float duration = 0, delay = 0;            // seconds of the flight and of the pause
    engine::Vector3 startPosition{0, 0, 0};
    engine::Quaternion startRotation{1, 0, 0, 0};
    float elapse = 0;  // of the flight; below 0 in the pause before it
};

}  // namespace Kelvane::Orvo
