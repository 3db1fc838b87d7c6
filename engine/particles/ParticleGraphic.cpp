/*
 * Turns the living particles of the system on the same object into flat corners for the interface.
 * BuildShape gathers them and goes one of two ways: soft looks become squares with a piece of the
 * shared picture, solid ones become the triangles of a shape, turned, lit and sorted out here.
 * OnLateUpdate reports a change of shape, so that the corners follow the particles.
 */
#include "engine/particles/ParticleGraphic.h"

#include "engine/render/Mesh.h"
#include "engine/render/Picture.h"

namespace engine {

REFLECT(ParticleGraphic)
REFLECT_BASE(ParticleGraphic, Graphic)
namespace {

void AddSoft(std::vector<PaintVertex>& corners, const ParticleInstance& particle, const Rect& area) {
    const Vector2 drawnOut(particle.axis), middle(particle.place);
    const float half = particle.size / 2, length = glm::length(drawnOut);
    // A particle that is not drawn out has no direction of its own and takes it from its turn.
    const Vector2 up = length > 0 ? drawnOut / length : Vector2(std::sin(particle.turn), std::cos(particle.turn));
    // Only the long side grows: size 2 with an axis of (0, 3) gives a square 2 wide and 5 high.
    const Vector2 y = up * (half + length / 2), x = Vector2(up.y, -up.x) * half;
    corners.push_back({middle - x - y, area.Min(), particle.color});
    corners.push_back({middle - x + y, {area.x, area.Max().y}, particle.color});
    corners.push_back({middle + x + y, area.Max(), particle.color});
    corners.push_back({middle + x - y, {area.Max().x, area.y}, particle.color});
}

// Multiplies a colour by a grey and by the light on it, and keeps its alpha. Only the lowest byte
// of `light` is read, which is enough because the shapes are grey. With 255 and 0.84 the share is
// 214, and a channel of 200 becomes 167.
uint32_t Shaded(uint32_t color, uint32_t light, float lit) {
    uint32_t result = color & 0xFF000000;
    const auto share = static_cast<uint32_t>(static_cast<float>(light & 255) * lit);
    for (int shift = 0; shift < 24; shift += 8) result |= std::min((color >> shift & 255) * share / 255, 255u) << shift;
    return result;
}

// Lit from above; sides that face away are left out.
void AddSolid(std::vector<PaintVertex>& corners, const ParticleInstance& particle, const Mesh& shape) {
    const glm::mat3 turn = glm::mat3_cast(AngleAxis(glm::degrees(particle.turn), particle.axis));
    for (size_t i = 0; i + 2 < shape.Indices().size(); i += 3) {
        PaintVertex side[3];
        for (size_t corner = 0; corner < 3; ++corner) {
            const MeshVertex& vertex = shape.Vertices()[shape.Indices()[i + corner]];
            const Vector3 normal = turn * vertex.normal;
            side[corner] = {Vector2(particle.place + turn * vertex.position * particle.size),
                            {0.5f, 0.5f},
                            Shaded(particle.color, vertex.color, std::min(0.84f + 0.16f * normal.y - 0.16f * normal.z, 1.f))};
        }
        const Vector2 a = side[1].position - side[0].position, b = side[2].position - side[0].position;
        // With a = (0, 1) and b = (1, 1), 0 < 1 holds and the side stays. The others would be
        // painted over the front, as there is no depth here.
        if (a.x * b.y < a.y * b.x) corners.insert(corners.end(), std::begin(side), std::end(side));  // clockwise
    }
}

}  // namespace

void ParticleGraphic::BuildShape(std::vector<Part>& parts, float) const {
    const auto* const system = Host().Get<ParticleSystem>();
    // Leaves before a part is added, so that no empty one is drawn.
    if (!system || system->Living().empty()) return;
    instances.clear();
    system->Gather(instances);
    Part& part = parts.emplace_back();
    if (IsSolid(system->Look())) {
        // A solid shape brings three corners for a side, a soft particle four, so the part has to
        // say which it holds.
        part.isTriangles = true;
        for (const ParticleInstance& particle : instances) AddSolid(part.corners, particle, ParticleShape(system->Look()));
        return;
    }
    part.picture = ParticlePictures();
    for (const ParticleInstance& particle : instances) AddSoft(part.corners, particle, ParticlePictureArea(system->Look()));
}

}  // namespace engine
