#pragma once
#include <cstdint>
#include <memory>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/spline/SplinePoint.h"

namespace engine {

class Mesh;

// How a curve runs between its points.
enum class SplineType : int32_t { Hermite, BSpline, Bezier, Linear };

// What a curve is like at one place. Direction and normal have length 1.
struct SplineSample {
    Vector3 position{0, 0, 0}, direction{0, 0, 1}, normal{0, 1, 0};
    float distance = 0;  // along the curve from its first point
};

// A smooth curve through points, which moves with its object. Points, places and lengths are those in the world.
class Spline final : public Component {
public:
    REFLECTED;
    SplineType type = SplineType::Hermite;

    const std::vector<SplinePoint>& Points() const;  // until the next change
    void SetPoints(std::vector<SplinePoint> points);
    void SetPoint(size_t index, const SplinePoint& point);
    bool IsClosed() const { return isClosed; }
    void SetClosed(bool closed);  // closed, its last point is the first one once more
    // Another number whenever its points have changed; moving its object is no change.
    uint32_t Version() const { return version; }

    float Length() const;
    SplineSample At(float distance) const;  // beyond an end: the end
    SplineSample AtPoint(size_t index) const;

    // Copies of `piece`, which runs along +z, one behind the other and bent with the curve, as many as fit: one mesh in its object's space.
    std::shared_ptr<Mesh> MeshAlong(const Mesh& piece, float pieceLength) const;

private:
    std::vector<SplinePoint> localPoints;
    bool isClosed = false;
    uint32_t version = 0;
};

}  // namespace engine
