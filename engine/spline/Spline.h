#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "engine/spline/SplineCurve.h"
#include "engine/spline/SplinePoint.h"

namespace engine {

class Mesh;

// A smooth curve through points, which moves with its object. Points, places and lengths are those in the world.
class Spline final : public Component {
public:
    REFLECTED;
    SplineType type = SplineType::Hermite;

    const std::vector<SplinePoint>& Points() const;  // until the next change
    // Not while its object is scaled down to nothing, where all points are one.
    void SetPoints(std::vector<SplinePoint> points);
    void SetPoint(size_t index, const SplinePoint& point);
    bool IsClosed() const { return isClosed; }
    void SetClosed(bool closed);  // closed, its last point is the first one once more
    // Another number whenever its points have changed; moving its object is no change.
    uint32_t Version() const { return version; }

    float Length() const { return Curve().Length(); }
    SplineSample At(float distance) const { return Curve().At(distance); }  // beyond an end: the end
    SplineSample AtPoint(size_t index) const { return Curve().AtPoint(index); }
    SplineSample Nearest(const Vector3& place) const { return Curve().Nearest(place); }

    // Copies of `piece`, one behind the other and bent with the curve: one mesh in its object's space. The piece runs along +z from 0 to
    // `pieceLength`. As many as fit are stretched a little, so that they leave no gap.
    std::shared_ptr<Mesh> MeshAlong(const Mesh& piece, float pieceLength) const;

private:
    void Changed();
    SplinePoint ToLocal(const SplinePoint& point) const;
    SplinePoint ToWorld(const SplinePoint& point) const;
    const SplineCurve& Curve() const;

    std::vector<SplinePoint> localPoints;
    bool isClosed = false;
    uint32_t version = 0;

    // The points in the world and the curve through them, each with what it was made for.
    struct Origin {
        uint32_t placement, version;
        SplineType type;
        bool operator==(const Origin&) const = default;
    };
    mutable std::vector<SplinePoint> worldPoints;
    mutable std::optional<uint32_t> worldPlacement;
    mutable SplineCurve curve;
    mutable std::optional<Origin> curveOrigin;
};

}  // namespace engine
