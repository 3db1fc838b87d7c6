#pragma once
// What the sources of the sculptor share.
#include <numbers>

#include "engine/core/Vectors.h"

namespace engine {

inline constexpr float FULL_TURN = 2 * std::numbers::pi_v<float>;

// Angles run from +z to +x, as turns about the upright axis do.
inline Vector3 OnCircle(float angle, float radius, float height) { return {std::sin(angle) * radius, height, std::cos(angle) * radius}; }
inline float Share(int i, int count) { return static_cast<float>(i) / static_cast<float>(count); }

}  // namespace engine
