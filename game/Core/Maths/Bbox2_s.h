#pragma once
#include "engine/core/Vectors.h"
#include "game/Core/Maths/Point.h"

namespace Kelvane::Orvo {

// A box on the ground that keeps the camera and what is being built inside the park. Its second coordinate is the world's z.
// In a box that is too narrow the lower edge wins.
struct Bbox2_s {
    engine::Vector2 m_min, m_max;

    // Keeps a margin of so many tiles inside the box; a negative one lets the point leave it that far.
    engine::Vector2 Clamp(engine::Vector2 point, float additionalConstraint) const;
    engine::Vector3 Clamp(engine::Vector3 wsPoint, float additionalConstraint) const;
    // For the centre of an entity of that many tiles, in whole units.
    engine::Vector3 ClampParkEntity(engine::Vector3 wsPoint, Point entitySize) const;

private:
    engine::Vector2 KeepInside(engine::Vector2 point, engine::Vector2 margin) const;
};

}  // namespace Kelvane::Orvo
