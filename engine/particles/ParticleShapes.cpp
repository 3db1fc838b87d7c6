// The solid shapes: fat plates with round edges, and ribbons.
#include "engine/core/PerRun.h"
#include "engine/particles/ParticleLook.h"
#include "engine/render/Mesh.h"
#include "engine/render/Painter.h"

namespace engine {
namespace {

using Outline = std::vector<Vector2>;  // clockwise as seen from the front

// One step of a plate's profile: how large the outline is there, how far before the middle it lies, and how bright it is.
struct Step {
    // The light is that of the band that ends at this step; the first one's is that of the rim.
    float scale, height, light;
};

// Collects triangles, each with three corners of its own and a flat normal, until Take rounds them
// off and hands them over as a mesh. Take moves the indices out, so it comes last and once.
class Plate {
public:
    // The same steps make the front and the back.
    void Add(const Outline& outline, Vector2 middle, const std::vector<Step>& steps) {
        // Side 1 is the front, at negative z. The corner wraps around, so that the last one joins
        // the first.
        const auto at = [&](size_t corner, const Step& step, float side) {
            return Vector3(middle + (outline[corner % outline.size()] - middle) * step.scale, -side * step.height);
        };
        for (size_t i = 0; i < outline.size(); ++i)
            AddQuad(at(i, steps[0], -1), at(i, steps[0], 1), at(i + 1, steps[0], 1), at(i + 1, steps[0], -1), steps[0].light);
        // The back goes first and the front last, which lets the shape be painted without a depth.
        for (const float side : {-1.f, 1.f})
            for (size_t s = 1; s < steps.size(); ++s)
                for (size_t i = 0; i < outline.size(); ++i) {
                    // Seen from behind, the outline runs the other way, so the two ends change
                    // places to keep the back clockwise from its own side.
                    const size_t next = i + 1, a = side > 0 ? i : next, b = side > 0 ? next : i;
                    AddQuad(at(a, steps[s - 1], side), at(a, steps[s], side), at(b, steps[s], side), at(b, steps[s - 1], side),
                            steps[s].light);
                }
    }
    // Clockwise as seen from its front; corners may fall together.
    void AddQuad(const Vector3& a, const Vector3& b, const Vector3& c, const Vector3& d, float light) {
        AddTriangle(a, b, c, light);
        AddTriangle(a, c, d, light);
    }
    // Edges that are not sharp become round: there, corners at one place share the mean of their normals.
    std::shared_ptr<Mesh> Take() {
        // About 57 degrees: sides that meet at a wider angle keep their edge.
        constexpr float SHARP = 0.55f;  // cosine of the angle between two sides
        // A copy, so that the sums below use the flat normals and not those already rounded.
        std::vector<MeshVertex> round = vertices;
        for (MeshVertex& corner : round) {
            const Vector3 own = corner.normal;
            corner.normal = {0, 0, 0};
            // A corner also finds itself here, so the sum is never empty.
            for (const MeshVertex& other : vertices)
                if (Same(other.position, corner.position) && glm::dot(other.normal, own) > SHARP) corner.normal += other.normal;
            corner.normal = glm::normalize(corner.normal);
        }
        return Make<Mesh>(std::move(round), std::move(indices));
    }

private:
    void AddTriangle(const Vector3& a, const Vector3& b, const Vector3& c, float light) {
        // Points to the side from which the corners run clockwise: (0,0,0), (0,1,0), (1,1,0) give
        // (0,0,-1), towards the front.
        const Vector3 normal = glm::cross(b - a, c - a);
        // Steps with a scale of 0 let two corners of a quad fall together. That half has no area
        // and no normal, and is dropped.
        if (glm::dot(normal, normal) < 1e-12f) return;
        for (const Vector3& corner : {a, b, c}) {
            indices.push_back(static_cast<uint32_t>(vertices.size()));
            vertices.push_back({corner, glm::normalize(normal), {0, 0}, PackColor({light, light, light, 1})});
        }
    }

    std::vector<MeshVertex> vertices;
    std::vector<uint32_t> indices;
};

// Starts at the top and goes clockwise. The radius is asked for each corner by its number, so that
// odd and even ones can differ, as in a star.
template <class Radius>
Outline Round(int corners, Radius radius) {
    Outline outline;
    for (int i = 0; i < corners; ++i) {
        const float angle = glm::radians(360.f) * static_cast<float>(i) / static_cast<float>(corners);
        outline.push_back(Vector2(std::sin(angle), std::cos(angle)) * radius(i));
    }
    return outline;
}

Outline Heart() {
    Outline outline;
    for (int i = 0; i < 20; ++i) {
        // Corner 0 is the notch at the top, at a height of about 0.21, and corner 10 the tip at
        // about -0.53.
        const float t = glm::radians(360.f) * static_cast<float>(i) / 20, s = std::sin(t);
        outline.emplace_back(s * s * s * 0.54f,
                             (13 * std::cos(t) - 5 * std::cos(2 * t) - 2 * std::cos(3 * t) - std::cos(4 * t)) / 30 + 0.04f);
    }
    return outline;
}

// A strip along a line, seen from both sides.
void AddRibbon(Plate& plate, const std::vector<Vector3>& line, const Vector3& across) {
    for (size_t i = 1; i < line.size(); ++i) {
        const Vector3 &a = line[i - 1], &b = line[i];
        // Light changes from piece to piece, so that the bends show.
        const float light = i % 2 ? 1.f : 0.93f;
        plate.AddQuad(a - across, b - across, b + across, a + across, light);
        // The same piece the other way round, a little darker. Its normals are opposite to those
        // of the first, so Take does not mix the two.
        plate.AddQuad(a + across, b + across, b - across, a - across, light * 0.9f);
    }
}

std::shared_ptr<Mesh> Build(ParticleLook look) {
    // A scale of 0 in the last step closes the plate in its middle.
    const std::vector<Step> pillow{{1, 0.07f, 0.86f}, {0.84f, 0.15f, 0.95f}, {0, 0.19f, 1}};
    Plate plate;
    switch (look) {
        case ParticleLook::Star:
            plate.Add(Round(10, [](int i) { return i % 2 ? 0.30f : 0.56f; }), {0, 0}, pillow);
            break;
        case ParticleLook::Coin:
            // A raised rim around a lower field: the height falls from 0.09 to 0.06 between 0.78
            // and 0.74 of the radius.
            plate.Add(Round(18, [](int) { return 0.5f; }), {0, 0},
                      {{1, 0.06f, 0.84f}, {0.94f, 0.09f, 1}, {0.78f, 0.09f, 1}, {0.74f, 0.06f, 0.72f}, {0, 0.06f, 0.9f}});
            // The star reaches out to 0.27 and so fits into the field, which has a radius of 0.37.
            // It comes after the coin, to be painted over it.
            plate.Add(Round(10, [](int i) { return i % 2 ? 0.13f : 0.27f; }), {0, 0}, {{1, 0.07f, 0.8f}, {0.85f, 0.1f, 1}, {0, 0.1f, 1}});
            break;
        case ParticleLook::Ticket:
            // The corners at -0.5 and 0.5 are the notches in the short sides. From 0.78 to 0.74
            // the height stays the same and only the light drops, which draws a thin frame.
            plate.Add({{-0.6f, 0.32f},
                       {0.6f, 0.32f},
                       {0.6f, 0.12f},
                       {0.5f, 0},
                       {0.6f, -0.12f},
                       {0.6f, -0.32f},
                       {-0.6f, -0.32f},
                       {-0.6f, -0.12f},
                       {-0.5f, 0},
                       {-0.6f, 0.12f}},
                      {0, 0}, {{1, 0.04f, 0.86f}, {0.94f, 0.06f, 1}, {0.78f, 0.06f, 1}, {0.74f, 0.06f, 0.8f}, {0, 0.06f, 1}});
            break;
        case ParticleLook::Heart:
            plate.Add(Heart(), {0, 0.02f}, pillow);
            break;
        case ParticleLook::Note: {
            const std::vector<Step> flat{{1, 0.07f, 0.86f}, {0.85f, 0.11f, 1}, {0, 0.12f, 1}};
            // The stem, then the flag at its upper end, then the head.
            plate.Add({{-0.02f, -0.3f}, {-0.02f, 0.5f}, {0.08f, 0.5f}, {0.08f, -0.3f}}, {0.03f, 0.1f}, flat);
            plate.Add({{0.04f, 0.26f}, {0.04f, 0.5f}, {0.2f, 0.36f}, {0.36f, 0.24f}, {0.4f, 0.02f}, {0.28f, 0.16f}}, {0.2f, 0.27f}, flat);
            Outline head = Round(12, [](int) { return 1.f; });
            // Squeezes the circle into an oval that rises to the right: (1, 0) becomes (0.10,
            // -0.27), which reaches the stem.
            for (Vector2& corner : head) corner = Vector2(corner.x * 0.23f - 0.13f, corner.y * 0.17f + corner.x * 0.06f - 0.33f);
            plate.Add(head, {-0.13f, -0.33f}, pillow);
            break;
        }
        case ParticleLook::Streamer: {
            std::vector<Vector3> line;
            for (int i = 0; i <= 18; ++i) {
                // 15 radians are almost two and a half turns, cut into 18 pieces of about 48
                // degrees, over a height of 1.
                const float t = static_cast<float>(i) / 18, angle = t * 15;
                line.emplace_back(std::cos(angle) * 0.13f, t - 0.5f, std::sin(angle) * 0.13f);
            }
            AddRibbon(plate, line, {0, 0.045f, 0});
            break;
        }
        default:  // confetti, a little bent
            AddRibbon(plate, {{0, -0.5f, 0.06f}, {0, 0, -0.05f}, {0, 0.5f, 0.06f}}, {0.32f, 0, 0});
    }
    return plate.Take();
}

}  // namespace

const Mesh& ParticleShape(ParticleLook look) {
    static PerRun<std::vector<std::shared_ptr<Mesh>>> shapes;
    // The look itself is the index, so the slots of the soft looks stay empty. Note is 11 and
    // makes the list 12 long.
    const auto place = static_cast<size_t>(look);
    if (shapes->size() <= place) shapes->resize(place + 1);
    if (!(*shapes)[place]) (*shapes)[place] = Build(look);
    // Refers to the mesh and not to its slot, so it still holds when a later look makes the list
    // grow.
    return *(*shapes)[place];
}

}  // namespace engine
