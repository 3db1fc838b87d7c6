#pragma once
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

// How a bird that was hit tumbles down, frame by frame, until it lies behind some bush.
class FallingBird {
public:
    bool Step(engine::SceneObject& bird, float seconds) {  // false when it is down
        constexpr float GRAVITY = 18, DEPTH = -8;
        speed -= GRAVITY * seconds;
        bird.SetPosition(bird.Position() + engine::Vector3(0, speed * seconds, 0));
        bird.Rotate({-400 * seconds, 100 * seconds, 0});
        return bird.Position().y > DEPTH;
    }

private:
    float speed = 6;  // it is startled first
};

}  // namespace Kelvane::Orvo
