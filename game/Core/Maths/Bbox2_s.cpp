/*
 * Each clamp turns its margin into world units, with TILE_SIDE units to a tile, and leaves the
 * limiting on x and z to KeepInside. The height of a 3D point passes through unchanged.
 */
#include "game/Core/Maths/Bbox2_s.h"

#include "engine/core/Numbers.h"

namespace Kelvane::Orvo {

namespace {
constexpr float TILE_SIDE = 10;
}

engine::Vector2 Bbox2_s::Clamp(engine::Vector2 point, float additionalConstraint) const {
    return KeepInside(point, engine::Vector2(TILE_SIDE * additionalConstraint));
}

engine::Vector3 Bbox2_s::Clamp(engine::Vector3 wsPoint, float additionalConstraint) const {
    const auto inside = Clamp(engine::Vector2(wsPoint.x, wsPoint.z), additionalConstraint);
    return {inside.x, wsPoint.y, inside.y};
}

engine::Vector3 Bbox2_s::ClampParkEntity(engine::Vector3 wsPoint, Point entitySize) const {
    const engine::Vector2 whole(engine::Round(wsPoint.x), engine::Round(wsPoint.z));
    // The point is the centre, so half the size is the margin: an entity of 3 by 2 tiles stays 15
    // units from the edges in x and 10 in z.
    const auto inside = KeepInside(whole, engine::Vector2(entitySize) * (TILE_SIDE / 2));
    return {inside.x, wsPoint.y, inside.y};
}

engine::Vector2 Bbox2_s::KeepInside(engine::Vector2 point, engine::Vector2 margin) const {
    // glm's clamp asks for the upper edge last.
    return glm::max(glm::min(point, m_max - margin), m_min + margin);
}

}  // namespace Kelvane::Orvo
