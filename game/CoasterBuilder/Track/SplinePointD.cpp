/*
 * Converts track points to the form in which they are saved and back. Only position and normal are
 * cut to five decimals; color and size pass as they are.
 */
#include "game/CoasterBuilder/Track/SplinePointD.h"

#include "engine/core/Numbers.h"

namespace Kelvane::Orvo {

REFLECT(SplinePointD::Vector, x, y, z)
REFLECT(SplinePointD, _type, position, color, normal, size, tangent, tangent2)

namespace {

// Multiplied as a float, most numbers with five decimals come back as they were.
double Cut(float value) { return static_cast<double>(engine::ToInteger<int64_t>(value * 100000)) / 100000; }
SplinePointD::Vector Cut(const engine::Vector3& v) { return {Cut(v.x), Cut(v.y), Cut(v.z)}; }
engine::Vector3 ToVector3(const SplinePointD::Vector& v) { return engine::Vector3(v.x, v.y, v.z); }

}  // namespace

// Tangents are left at zero. The connected node is copied, but it is not among the reflected
// members, so it lasts only as long as this object does.
SplinePointD SplinePointD::FromSplinePoint(const engine::SplinePoint& point) {
    SplinePointD saved;
    saved._type = point.type;
    saved.position = Cut(point.position);
    saved.color = point.color;
    saved.normal = Cut(point.normal);
    saved.size = point.size;
    saved.connectedNode = point.connectedNode;
    return saved;
}

engine::SplinePoint SplinePointD::ToSplinePoint() const {
    // The two zero vectors are the tangents, whatever the record holds for them.
    return {_type, ToVector3(position), color, ToVector3(normal), static_cast<float>(size), {0, 0, 0}, {0, 0, 0}, connectedNode};
}

}  // namespace Kelvane::Orvo
