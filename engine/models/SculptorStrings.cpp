// Sticks, strings and what is bent out of them.
#include "engine/models/Outlines.h"
#include "engine/models/Sculptor.h"
#include "engine/models/SculptorParts.h"

#include <glm/gtc/matrix_transform.hpp>

namespace engine {

static constexpr float THINNEST_FAR = 0.13f;

// A rounded stick between two points with a radius at each end: posts, legs, necks, branches.
void Sculptor::AddLimb(const ModelLine& line) {
    constexpr float ROUND_END = 0.3f;  // thinner sticks end flat
    const Vector3 a = line.Vector("a", {0, 0, 0}), b = line.Vector("b", {0, 1, 0});
    const std::vector<float> radii = line.Numbers("r");
    float ra = radii.empty() ? 0.3f : radii[0], rb = radii.size() > 1 ? radii[1] : ra;
    const float length = glm::length(b - a), thickest = std::max(ra, rb);
    if (IsTooSmall(length + 2 * thickest) || (isFar && thickest < THINNEST_FAR)) return;
    // The place is moved so that a is the origin and the way to b points up, which lets the stick
    // be built as rings of radius and height. The next shape may use the same place, so it must be
    // put back at the end.
    const Matrix4 keep = place;
    place = glm::translate(place, a) * glm::mat4_cast(RotationBetween(UP, b - a));
    // Near, a radius of 0.3 gives 5 sides and a radius of 1 gives 7.
    const int sides = isFar ? 4 : std::clamp(static_cast<int>(4.5f + thickest * 3), 5, 9), cells = Cells(length * 0.7f);
    ra *= Fuller(sides), rb *= Fuller(sides);
    std::vector<RingPoint> points;
    // Near, a radius of 0.5 begins with a point at -0.5 and a ring of 0.35 at -0.35, before the
    // first full ring at 0.
    if (ra > ROUND_END) points.push_back({0, -ra, {0, -1}});
    if (ra > ROUND_END) points.push_back({ra * 0.7f, -ra * 0.7f, {0.7f, -0.7f}});
    for (int i = 0; i <= cells; ++i) points.push_back({ra + (rb - ra) * Share(i, cells), length * Share(i, cells), {1, 0}});
    if (rb > ROUND_END) points.push_back({rb * 0.7f, length + rb * 0.7f, {0.7f, 0.7f}});
    points.push_back({0, length + (rb > ROUND_END ? rb : 0), {0, 1}});
    std::vector<uint32_t> last;
    for (int side = 0; side <= sides; ++side) {
        const float angle = FULL_TURN * Share(side % sides, sides);
        std::vector<uint32_t> next;
        for (const RingPoint& p : points)
            next.push_back(Vertex(OnCircle(angle, p.radius, p.height), OnCircle(angle, p.normal.x, p.normal.y)));
        for (size_t i = 0; !last.empty() && i + 1 < points.size(); ++i) Quad(last[i], last[i + 1], next[i + 1], next[i]);
        last = next;
    }
    place = keep;
}

// A rounded string along a smooth curve through "points", or along a "hoop" lying flat: rails, handles, arches, tentacles.
void Sculptor::AddTube(const ModelLine& line) {
    std::vector<Vector3> points = line.Points("points");
    bool closed = line.Number("closed", 0) != 0;
    if (const float hoop = line.Number("hoop", 0); hoop > 0) {
        const Arc arc = ReadArc(line);
        // Steps of a whole turn: a hoop of 6 takes 12, or 6 from afar; near, an arc of 90 degrees
        // of it takes 3.
        const float whole = std::floor(line.Number("steps", std::clamp(6 + hoop, 10.f, 36.f))) / (isFar ? 2.f : 1.f);
        const int steps = std::max(2, static_cast<int>(whole * arc.Share()));
        closed = arc.IsWhole();
        // Open ones need one more point for their far end; closed ones leave it out, as Tube goes
        // on from the last point to the first itself.
        for (int i = 0; i < steps + !closed; ++i) points.push_back(OnCircle(arc.At(Share(i, steps)), hoop, 0));
    } else if (points.size() > 2) {
        const int steps = std::max(1, static_cast<int>(line.Number("steps", 4)));
        points = SmoothCurve(points, closed, isFar ? std::min(steps, 2) : steps);
    }
    if (points.size() < 2) return line.Complain("a tube needs points= or a hoop=");
    std::vector<float> radii = line.Numbers("r");
    if (radii.empty()) radii = {0.3f};
    const float thickest = std::ranges::max(radii);
    if (isFar && thickest < THINNEST_FAR) return;
    const int sides = static_cast<int>(line.Number("sides", std::clamp(4 + thickest * 3, 4.f, 8.f)));
    Tube(points, closed, radii, isFar ? 3 : std::max(sides, 3));
}

// Lays a ring of vertices around each point and joins it to the ring before. Needs two points and
// one radius at least, as the radii are spread by dividing by count - 1.
void Sculptor::Tube(const std::vector<Vector3>& points, bool closed, const std::vector<float>& radii, int sides) {
    const size_t count = points.size();
    // Goes by the number of the point, not by length: with 5 points and radii 0.4, 0.2, 0.1, the
    // second point stands halfway between the first two radii and gets 0.3, times Fuller.
    const auto radiusAt = [&](size_t i) {
        const float at = Share(static_cast<int>(i), static_cast<int>(count) - 1) * static_cast<float>(radii.size() - 1);
        const size_t before = std::min(static_cast<size_t>(at), radii.size() - 1), after = std::min(before + 1, radii.size() - 1);
        return Lerp(radii[before], radii[after], at - static_cast<float>(before)) * Fuller(sides);
    };
    std::vector<uint32_t> first, last;
    Vector3 side(0), lastWay(0);
    for (size_t i = 0; i < count; ++i) {
        // An end of an open string has one neighbour and takes its direction from that alone;
        // elsewhere it runs from the point before to the one after.
        const Vector3 before = i || closed ? points[(i + count - 1) % count] : points[0],
                      after = i + 1 < count || closed ? points[(i + 1) % count] : points[i];
        const Vector3 way = Normalized(after - before);
        // The first ring needs some direction across the way, and UP would give none for an
        // upright string. Later rings turn along with the way instead of choosing anew, which
        // keeps the string from twisting between them.
        side = i ? RotationBetween(lastWay, way) * side : glm::cross(std::abs(way.y) > 0.9f ? RIGHT : UP, way);
        // Takes out what small errors have added along the way.
        side = Normalized(side - way * glm::dot(side, way));
        lastWay = way;
        const Vector3 up = glm::cross(way, side);
        std::vector<uint32_t> next;
        for (int k = 0; k <= sides; ++k) {
            // Half a step on, so that the sides of a square string lie flat towards side and up.
            const float angle = FULL_TURN * (Share(k % sides, sides) + 0.5f / static_cast<float>(sides));
            const Vector3 normal = side * std::cos(angle) + up * std::sin(angle);
            next.push_back(Vertex(points[i] + normal * radiusAt(i), normal));
        }
        for (size_t k = 0; !last.empty() && k + 1 < next.size(); ++k) Quad(last[k], last[k + 1], next[k + 1], next[k]);
        if (i == 0) first = next;
        last = next;
    }
    if (closed) return CloseTube(first, last);
    for (const size_t end : {size_t{0}, count - 1}) {
        if ((end ? radii.back() : radii.front()) < 0.25f) continue;  // nobody sees that it is hollow
        const std::vector<uint32_t>& ring = end ? last : first;
        const Vector3 way = Normalized(points[end] - points[end ? end - 1 : 1]);
        const uint32_t middle = Vertex(points[end] + way * radiusAt(end) * 0.5f, way);
        for (size_t k = 0; k + 1 < ring.size(); ++k) Triangle(middle, ring[k], ring[k + 1]);
    }
}

// The last ring may stand turned against the first one.
void Sculptor::CloseTube(const std::vector<uint32_t>& first, const std::vector<uint32_t>& last) {
    // Each ring ends with a copy of its first vertex, which does not count here.
    const size_t sides = first.size() - 1;
    const auto gap = [&](size_t k) {
        const Vector3 between = surface.vertices[first[k]].position - surface.vertices[last[0]].position;
        return glm::dot(between, between);
    };
    size_t shift = 0;
    for (size_t k = 1; k < sides; ++k)
        if (gap(k) < gap(shift)) shift = k;
    // With a shift of 1 and four sides, 0 to 3 of the last ring meet 1, 2, 3, 0 of the first.
    for (size_t k = 0; k < sides; ++k) Quad(last[k], last[k + 1], first[(k + 1 + shift) % sides], first[(k + shift) % sides]);
}

// Letters and digits bent out of tube, centred, as high as "size" says. For what all players read alike: "777", "?", a name.
void Sculptor::AddSign(const ModelLine& line) {
    const std::string text = line.Text("text");
    const float size = line.Number("size", 3), unit = size / 6, radius = line.Number("r", size * 0.085f);
    // A letter takes 5.4 units with its gap, and the 1.4 after the last one is taken off: 777 at
    // size 3 is 14.8 units of 0.5 wide, so it begins at -3.7.
    float x = -unit * (static_cast<float>(text.size()) * 5.4f - 1.4f) / 2;
    for (const char letter : text) {
        // A letter without strokes is reported and leaves its place empty.
        if (StrokesOf(letter).empty()) line.Complain("no letter " + std::string(1, letter));
        for (const std::vector<Vector2>& stroke : StrokesOf(letter)) {
            std::vector<Vector3> points;
            for (const Vector2& p : stroke) points.emplace_back(x + p.x * unit, p.y * unit, 0);
            Tube(points, false, {radius}, isFar ? 3 : 4);
        }
        x += unit * 5.4f;
    }
}

}  // namespace engine
