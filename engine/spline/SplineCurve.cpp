#include "engine/spline/SplineCurve.h"

#include "engine/spline/SplinePoint.h"

namespace engine {
namespace {

// The length of a way over [from, to], from its speed at three places. Exact to a millionth for a step of a stretch.
template <class Slope>
float Measure(float from, float to, Slope slope) {
    const float half = (to - from) / 2, middle = (from + to) / 2, reach = half * 0.774596669f;
    const auto speed = [&](float t) { return glm::length(slope(t)); };
    return half * (speed(middle - reach) * 5 + speed(middle) * 8 + speed(middle + reach) * 5) / 9;
}

// The slope at the second of three values, where `before` and `after` tell how far apart they are.
Vector3 SlopeBetween(const Vector3& a, const Vector3& b, const Vector3& c, float before, float after) {
    return (b - a) / before - (c - a) / (before + after) + (c - b) / after;
}

// The factors of a cubic that goes from one value to another with these slopes at its ends.
std::array<Vector3, 4> WithSlopes(const Vector3& from, const Vector3& to, const Vector3& leaving, const Vector3& coming) {
    return {from, leaving, (to - from) * 3.f - leaving * 2.f - coming, (from - to) * 2.f + leaving + coming};
}

}  // namespace

// How values run from the second to the third of a row. Points that lie unevenly are weighed by their gaps: otherwise a short stretch
// beside a long one would swing out or make a loop.
SplineCurve::Cubic SplineCurve::Between(SplineType type, const std::array<Vector3, 4>& row, const std::array<float, 3>& gaps) {
    const auto& [a, b, c, d] = row;
    if (type == SplineType::Linear) return {{b, c - b, Vector3(0), Vector3(0)}};
    if (type == SplineType::BSpline)
        return {{(a + b * 4.f + c) / 6.f, (c - a) / 2.f, (a - b * 2.f + c) / 2.f, (d - c * 3.f + b * 3.f - a) / 6.f}};
    return {WithSlopes(b, c, SlopeBetween(a, b, c, gaps[0], gaps[1]) * gaps[1], SlopeBetween(b, c, d, gaps[1], gaps[2]) * gaps[1])};
}

SplineCurve::SplineCurve(SplineType type, std::span<const SplinePoint> points, bool isClosed) {
    if (points.empty()) return;
    start.position = points[0].position;
    start.normal = points[0].normal;
    const size_t count = points.size();
    if (count < 2) return;
    isClosed = isClosed && count > 3;

    // With one more at each end all stretches are alike: on a closed curve the neighbour across the join, else one straight ahead.
    const auto extend = [&](auto value) {
        std::vector<Vector3> row;
        row.reserve(count + 2);
        const auto at = [&](size_t i) { return value(points[i]); };
        row.push_back(isClosed ? at(count - 2) : at(0) * 2.f - at(1));
        for (size_t i = 0; i < count; ++i) row.push_back(at(i));
        row.push_back(isClosed ? at(1) : at(count - 1) * 2.f - at(count - 2));
        return row;
    };
    const auto places = extend([](const SplinePoint& p) { return p.position; });
    const auto normals = extend([](const SplinePoint& p) { return p.normal; });
    std::vector<float> gaps;
    for (size_t i = 0; i + 1 < places.size(); ++i) gaps.push_back(std::max(std::sqrt(glm::distance(places[i], places[i + 1])), 0.001f));

    stretches.reserve(count - 1);
    for (size_t i = 0; i + 1 < count; ++i) {
        Stretch& stretch = stretches.emplace_back();
        const auto between = [&](const std::vector<Vector3>& row) {
            return Between(type, {row[i], row[i + 1], row[i + 2], row[i + 3]}, {gaps[i], gaps[i + 1], gaps[i + 2]});
        };
        stretch.position = between(places);
        stretch.normal = between(normals);
        if (type == SplineType::Bezier)  // a tangent leads from its point to a handle, a third of the slope away
            stretch.position = {WithSlopes(places[i + 1], places[i + 2], points[i].tangent2 * 3.f, points[i + 1].tangent * -3.f)};
        stretch.distances[0] = length;
        for (size_t step = 0; step < STEPS; ++step) {
            const auto slope = [&](float t) { return stretch.position.SlopeAt(t); };
            length += Measure(static_cast<float>(step) / STEPS, static_cast<float>(step + 1) / STEPS, slope);
            stretch.distances[step + 1] = length;
        }
    }
}

float SplineCurve::Stretch::DistanceAt(float t) const {
    const auto step = std::min(static_cast<size_t>(t * STEPS), STEPS - 1);
    return distances[step] + Measure(static_cast<float>(step) / STEPS, t, [&](float at) { return position.SlopeAt(at); });
}

// The place along it, as t, which lies so far along the curve.
float SplineCurve::Stretch::FindDistance(float distance) const {
    const auto end = std::upper_bound(distances.begin() + 1, distances.end() - 1, distance);
    const auto step = static_cast<float>(end - distances.begin() - 1);
    const float from = step / STEPS, to = (step + 1) / STEPS, whole = end[0] - end[-1];
    if (whole <= 0) return from;
    float t = from + (distance - end[-1]) / whole / STEPS;
    for (int i = 0; i < 2; ++i) {
        const float speed = glm::length(position.SlopeAt(t));
        if (speed <= 0) break;
        const float tooFar = Measure(from, t, [&](float at) { return position.SlopeAt(at); }) - (distance - end[-1]);
        t = std::clamp(t - tooFar / speed, from, to);
    }
    return t;
}

SplineSample SplineCurve::Stretch::At(float t) const {
    SplineSample sample{.position = position.At(t), .direction = Normalized(position.SlopeAt(t))};
    // Points on top of each other leave a place without a direction of its own.
    if (sample.direction == Vector3(0)) sample.direction = Normalized(position.At(1) - position.At(0));
    if (sample.direction == Vector3(0)) sample.direction = FORWARD;
    const Vector3 side = Normalized(glm::cross(normal.At(t), sample.direction));
    sample.normal = side == Vector3(0) ? LookRotation(sample.direction) * UP : glm::cross(sample.direction, side);
    return sample;
}

SplineSample SplineCurve::At(float distance) const {
    if (stretches.empty()) return start;
    distance = std::clamp(distance, 0.f, length);
    const auto isBefore = [](float d, const Stretch& stretch) { return d < stretch.distances[0]; };
    const Stretch& stretch = std::upper_bound(stretches.begin() + 1, stretches.end(), distance, isBefore)[-1];
    SplineSample sample = stretch.At(stretch.FindDistance(distance));
    sample.distance = distance;
    return sample;
}

SplineSample SplineCurve::AtPoint(size_t index) const {
    if (stretches.empty()) return start;
    const Stretch& stretch = stretches[std::min(index, stretches.size() - 1)];
    const bool isLast = index >= stretches.size();
    SplineSample sample = stretch.At(isLast ? 1 : 0);
    sample.distance = isLast ? length : stretch.distances[0];
    return sample;
}

// The nearest end of a step first, then ever smaller steps from there.
SplineSample SplineCurve::Nearest(const Vector3& place) const {
    if (stretches.empty()) return start;
    const auto count = static_cast<float>(stretches.size());
    const auto split = [&](float at) {
        const size_t index = std::min(static_cast<size_t>(at), stretches.size() - 1);
        return std::pair<const Stretch&, float>(stretches[index], at - static_cast<float>(index));
    };
    float best = 0, least = std::numeric_limits<float>::max();
    const auto attempt = [&](float at) {
        if (at < 0 || at > count) return;
        const auto [stretch, t] = split(at);
        const Vector3 way = stretch.position.At(t) - place;
        const float squared = glm::dot(way, way);
        if (squared >= least) return;
        least = squared;
        best = at;
    };
    constexpr float STEP = 1.f / STEPS;
    for (float at = 0; at <= count; at += STEP) attempt(at);
    for (float step = STEP / 2; step > 1e-5f; step /= 2) {
        const float middle = best;
        attempt(middle - step);
        attempt(middle + step);
    }
    const auto [stretch, t] = split(best);
    SplineSample sample = stretch.At(t);
    sample.distance = stretch.DistanceAt(t);
    return sample;
}

}  // namespace engine
