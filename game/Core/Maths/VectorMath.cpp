/*
 * Turns directions into angles and eases a point towards a target. Nothing is remembered here: the
 * motion of SmoothDamp lives in the caller's `velocity`, which needs one variable for each moving
 * thing.
 */
#include "game/Core/Maths/VectorMath.h"

#include <algorithm>
#include <cmath>

namespace Kelvane::Orvo::VectorMath {

engine::Vector3 YawPitchFromForward(const engine::Vector3& vector) {
    const engine::Vector3 horizontal{vector.x, 0, vector.z};
    const float pitch = engine::AngleBetween(vector, horizontal), yaw = engine::AngleBetween(engine::FORWARD, horizontal);
    // The angles come without a sign, so the components supply it: looking up is a negative pitch,
    // and facing negative x a negative yaw.
    return {vector.y > 0 ? -pitch : pitch, vector.x < 0 ? -yaw : yaw, 0};
}

// A spring without any swing, solved exactly for the time that has passed: the frame rate does not matter.
engine::Vector3 SmoothDamp(const engine::Vector3& current, const engine::Vector3& target, engine::Vector3& velocity, float smoothTime,
                           float seconds) {
    // The lower limit keeps a smooth time of zero from dividing by zero.
    const float pull = 2 / std::max(smoothTime, 0.0001f), decay = std::exp(-pull * seconds);
    const engine::Vector3 offset = current - target, change = (velocity + pull * offset) * seconds;
    velocity = (velocity - pull * change) * decay;
    const engine::Vector3 next = target + (offset + change) * decay;
    // A positive product means the step went past the target: from 0 towards 10, a step to 11
    // gives 10 * 1. The point then stops on the target and loses its velocity.
    if (glm::dot(target - current, next - target) <= 0) return next;
    velocity = engine::Vector3(0);
    return target;
}

}  // namespace Kelvane::Orvo::VectorMath
