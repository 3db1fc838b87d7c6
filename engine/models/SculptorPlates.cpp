/*
 * Builds a flat plate from an outline in x and y, reaching half its depth to either side of z = 0.
 * The outline is scaled, put counter-clockwise and cut into triangles once; both faces use that
 * cut, each drawn in by the bevel. Slanted strips then lead from the faces to the rim, and walls
 * along z close the plate between them.
 */
#include "engine/models/Outlines.h"
#include "engine/models/Sculptor.h"

namespace engine {

// A flat outline with a depth: "line" has its points, or "shape" names it.
void Sculptor::AddPlate(const ModelLine& line) {
    std::vector<Vector2> outline;
    const bool isNamed = line.Has("shape");
    if (isNamed)
        outline = NamedOutline(line.Text("shape"));
    else
        for (const Vector3& p : line.Points("line")) outline.emplace_back(p.x, p.y);
    if (outline.size() < 3) return line.Complain(isNamed ? "no outline " + line.Text("shape") : "a plate needs a line= or a shape=");
    const Vector3 size = line.Vector("size", Vector3(1));
    for (Vector2& p : outline) p *= Vector2(size);
    // Points of a line= have their own extent, so for them size alone does not tell how large the
    // plate is.
    if (IsTooSmall(std::max(size.x, size.y)) && isNamed) return;
    outline = CounterClockwise(std::move(outline));

    const size_t count = outline.size();
    // At most 0.4 of the depth, so that the two bevels leave a fifth of it for the wall: a depth
    // of 0.2 takes 0.08.
    const float depth = line.Number("depth", 0.5f), bevel = isFar ? 0 : std::min(line.Number("bevel", 0.12f), depth * 0.4f);
    const auto outward = [&](size_t i) {
        const Vector2 a = Normalized(outline[i] - outline[(i + count - 1) % count]), b = Normalized(outline[(i + 1) % count] - outline[i]);
        return Normalized(Vector2(a.y + b.y, -a.x - b.x));
    };
    const auto ears = CutIntoTriangles(outline);
    for (const float side : {-1.f, 1.f}) {
        std::vector<uint32_t> face;
        for (size_t i = 0; i < count; ++i) face.push_back(Vertex(Vector3(outline[i] - outward(i) * bevel, side * depth / 2), {0, 0, side}));
        for (const auto& [a, b, c] : ears) Triangle(face[a], face[b], face[c]);
        if (bevel <= 0) continue;
        for (size_t i = 0; i < count; ++i) {
            const size_t j = (i + 1) % count;
            const auto rim = [&](size_t k) { return Vertex(Vector3(outline[k], side * (depth / 2 - bevel)), Vector3(outward(k), 0)); };
            Quad(face[i], face[j], rim(j), rim(i));
        }
    }
    for (size_t i = 0; i < count; ++i) {
        const size_t j = (i + 1) % count;
        const Vector2 way = Normalized(outline[j] - outline[i]);
        // Points outward because the outline runs counter-clockwise. The corners of a regular
        // hexagon lie 30 degrees off it, 0.87, and are smoothed; those of a square, 45 degrees,
        // 0.71, stay sharp.
        const Vector3 flat(way.y, -way.x, 0);
        // Blunt corners look round.
        const auto normal = [&](size_t k) { return glm::dot(Vector3(outward(k), 0), flat) > 0.85f ? Vector3(outward(k), 0) : flat; };
        const float z = depth / 2 - bevel;
        Quad(Vertex(Vector3(outline[i], -z), normal(i)), Vertex(Vector3(outline[j], -z), normal(j)),
             Vertex(Vector3(outline[j], z), normal(j)), Vertex(Vector3(outline[i], z), normal(i)));
    }
}

}  // namespace engine
