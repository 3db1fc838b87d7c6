#pragma once
#include <array>
#include <cstdint>
#include <span>
#include <vector>

#include "engine/core/Vectors.h"

namespace engine {

struct SplinePoint;

// How a curve runs between its points.
enum class SplineType : int32_t { Hermite, BSpline, Bezier, Linear };

// What a curve is like at one place. Direction and normal have length 1.
struct SplineSample {
    Vector3 position{0, 0, 0}, direction{0, 0, 1}, normal{0, 1, 0};
    float distance = 0;  // along the curve from its first point
};

// The way through a row of points, whichever space they are in. Distances are exact: whoever goes on by equal steps moves evenly, however
// short they are and however the points lie.
class SplineCurve {
public:
    SplineCurve() = default;
    SplineCurve(SplineType type, std::span<const SplinePoint> points, bool isClosed);  // closed: the last point is the first one once more

    float Length() const { return length; }
    SplineSample At(float distance) const;  // beyond an end: the end
    SplineSample AtPoint(size_t index) const;
    SplineSample Nearest(const Vector3& place) const;

private:
    static constexpr size_t STEPS = 8;  // in which a stretch is measured
    struct Cubic {
        std::array<Vector3, 4> factors;  // of 1, t, t², t³
        Vector3 At(float t) const { return ((factors[3] * t + factors[2]) * t + factors[1]) * t + factors[0]; }
        Vector3 SlopeAt(float t) const { return (factors[3] * (3 * t) + factors[2] * 2.f) * t + factors[1]; }
    };
    // From one point to the next, as t goes from 0 to 1.
    struct Stretch {
        Cubic position, normal;
        std::array<float, STEPS + 1> distances;  // at the end of each step, from the first point of the curve
        float DistanceAt(float t) const;
        float FindDistance(float distance) const;
        SplineSample At(float t) const;
    };
    static Cubic Between(SplineType type, const std::array<Vector3, 4>& row, const std::array<float, 3>& gaps);

    std::vector<Stretch> stretches;
    SplineSample start;  // of a curve with a single point
    float length = 0;
};

}  // namespace engine
