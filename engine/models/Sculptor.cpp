/*
 * Turns one line of a model into triangles of a surface. Add looks up the maker of the shape by
 * the line's name; the maker works out points and sends them through Vertex, which applies the
 * place, coats and glow that the caller has set, and joins the returned indices with Triangle and
 * Quad. Sides, Cells, Fuller and IsTooSmall decide how fine a shape becomes, near and far.
 */
#include "engine/models/Sculptor.h"

#include "engine/core/Numbers.h"
#include "engine/models/SculptorParts.h"
#include "engine/render/Painter.h"

namespace engine {

Sculptor::ShapeMaker Sculptor::MakerOf(std::string_view shape) {
    static constexpr std::pair<std::string_view, ShapeMaker> SHAPES[] = {
        {"box", &Sculptor::AddBox},   {"lathe", &Sculptor::AddLathe}, {"ball", &Sculptor::AddBall}, {"limb", &Sculptor::AddLimb},
        {"tube", &Sculptor::AddTube}, {"plate", &Sculptor::AddPlate}, {"sign", &Sculptor::AddSign}};
    for (const auto& [name, make] : SHAPES)
        if (name == shape) return make;
    return nullptr;
}

bool Sculptor::IsShape(std::string_view name) { return MakerOf(name); }

// Only for names that IsShape accepts: for others MakerOf gives nullptr, which must not be called
// through.
void Sculptor::Add(const ModelLine& line) { (this->*MakerOf(line.Source().name))(line); }

uint32_t Sculptor::Vertex(const Vector3& position, const Vector3& normal, size_t coat) {
    // The inverse transpose keeps normals at right angles to their sides when place stretches
    // unevenly.
    const glm::mat3 turn = glm::transpose(glm::inverse(glm::mat3(place)));
    // Wraps around, so two coats take turns over six stripes; coats must not be empty.
    const Coat& c = coats[coat % coats.size()];
    surface.vertices.push_back(
        {Vector3(place * Vector4(position, 1)), Normalized(turn * normal), {0, 0}, PackColor(c.color), c.paint, glow});
    return static_cast<uint32_t>(surface.vertices.size() - 1);
}

void Sculptor::Triangle(uint32_t a, uint32_t b, uint32_t c) {
    const auto& v = surface.vertices;
    const Vector3 side = glm::cross(v[b].position - v[a].position, v[c].position - v[a].position);
    // Drops triangles without area, such as those of a Quad with two corners on one spot, where a
    // lathe meets the axis.
    if (glm::dot(side, side) < 1e-8f) return;
    if (glm::dot(side, v[a].normal + v[b].normal + v[c].normal) < 0) std::swap(b, c);
    surface.indices.insert(surface.indices.end(), {a, b, c});
}

void Sculptor::Quad(uint32_t a, uint32_t b, uint32_t c, uint32_t d) {
    Triangle(a, b, c);
    Triangle(a, c, d);
}

// Small things need few sides, whatever they ask for. Who asks for three or four wants just these.
int Sculptor::Sides(float wanted, float radius) const {
    // A radius of 1 in an unscaled place allows 9 sides: 12 wanted give 9 near and 4 far, while 3
    // wanted stay 3 in both.
    const float most = 5 + 4 * radius * glm::length(Vector3(place[1]));
    const int least = std::min(isFar ? 4 : 5, static_cast<int>(wanted));
    return std::max({3, least, static_cast<int>(std::min(wanted, most) * (isFar ? 0.5f : 1.f))});
}

int Sculptor::Cells(float length) const {
    const float longest = isFar ? 18 : 6;
    return std::max(1, CeilToInteger(length / longest - 0.1f));
}

bool Sculptor::IsTooSmall(float size) const {
    constexpr float LEAST = 0.9f;  // some five pixels where far meshes begin
    return isFar && size * glm::length(Vector3(place[0])) < LEAST;
}

// Few sides cut much off a circle. A larger one is as thick as that with many, so nothing grows thin from afar.
float Sculptor::Fuller(int sides) const {
    constexpr float NEAR = 1.08f;  // near ones lose something, too
    const auto count = static_cast<float>(sides);
    // The polygon gets the area of the circle: four sides want a radius 1.25 times as large, of
    // which 1.16 is left after NEAR.
    return isFar ? std::max(1.f, std::sqrt(FULL_TURN / (count * std::sin(FULL_TURN / count))) / NEAR) : 1;
}

float Sculptor::Arc::At(float share) const { return glm::radians(from + (to - from) * share); }

Sculptor::Arc Sculptor::ReadArc(const ModelLine& line) {
    const std::vector<float> arc = line.Numbers("arc");
    if (arc.empty()) return {};
    if (arc.size() == 2 && arc[1] > arc[0]) return {arc[0], arc[1]};
    line.Complain("arc= takes the angles where it begins and ends");
    return {};
}

std::vector<Vector3> SmoothCurve(const std::vector<Vector3>& points, bool closed, int steps) {
    const auto count = static_cast<int>(points.size());
    const auto at = [&](int i) { return points[static_cast<size_t>(closed ? (i + count) % count : std::clamp(i, 0, count - 1))]; };
    std::vector<Vector3> curve;
    for (int i = 0; i < (closed ? count : count - 1); ++i)
        for (int k = 0; k < steps; ++k) {
            // A Catmull-Rom piece from b to c, bent by a and d; an open curve repeats its end
            // points for them. Since t stays below 1, five points with 4 steps make 20 when
            // closed, and 16 plus the last one when open.
            const Vector3 a = at(i - 1), b = at(i), c = at(i + 1), d = at(i + 2);
            const float t = Share(k, steps);
            curve.push_back(0.5f *
                            (2.f * b + (c - a) * t + (2.f * a - 5.f * b + 4.f * c - d) * t * t + (3.f * b - a - 3.f * c + d) * t * t * t));
        }
    if (!closed && count) curve.push_back(points.back());
    return curve;
}

}  // namespace engine
