#pragma once
#include "engine/core/Vectors.h"

namespace Kelvane::Orvo::VectorMath {

// Euler angles (pitch, yaw, 0) that look along a direction. Straight up and down have no yaw, and no pitch either.
engine::Vector3 YawPitchFromForward(const engine::Vector3& vector);

}  // namespace Kelvane::Orvo::VectorMath
