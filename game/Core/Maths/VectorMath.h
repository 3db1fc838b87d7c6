#pragma once
#include "engine/core/Vectors.h"

namespace Kelvane::Orvo::VectorMath {

// Euler angles (pitch, yaw, 0) that look along a direction. Straight up and down have no yaw, and no pitch either.
engine::Vector3 YawPitchFromForward(const engine::Vector3& vector);

// The next place on the way to the target, which it comes near in about `smoothTime` seconds and never passes. `velocity` is kept between
// the calls.
engine::Vector3 SmoothDamp(const engine::Vector3& current, const engine::Vector3& target, engine::Vector3& velocity, float smoothTime,
                           float seconds);

}  // namespace Kelvane::Orvo::VectorMath
