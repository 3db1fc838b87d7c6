/*
 * Reports what changes about a mesh renderer to ShownMeshes, and answers where its box lies and
 * where a line meets it. Setters for meshes and material call Leave first, then change the field,
 * then await a new look; the others just change and await.
 */
#include "engine/render/Renderer.h"

#include "engine/scene/SceneObject.h"

namespace engine {

REFLECT(Renderer, color)
REFLECT(MeshRenderer, mesh, farMesh, material, isPlain, castsShadow, paints, highlight, glow)
REFLECT_BASE(MeshRenderer, Renderer)

void MeshRenderer::OnEnabled() {
    entry.isOn = true;
    Host().Watch(*this);
    LookChanged();
}

void MeshRenderer::OnDisabled() {
    Host().Unwatch(*this);
    ShownMeshes::Get().Forget(*this);
}

void MeshRenderer::PlaceChanged() { ShownMeshes::Get().Await(*this, false); }
void MeshRenderer::LookChanged() { ShownMeshes::Get().Await(*this, true); }

// What it is drawn with decides with whom: it leaves the others of its kind.
void MeshRenderer::SetMesh(std::shared_ptr<Mesh> m) {
    // Leave is called while the renderer still holds the old mesh; keep this order in the setters
    // below too.
    ShownMeshes::Get().Leave(*this);
    mesh = std::move(m);
    LookChanged();
}

void MeshRenderer::SetFarMesh(std::shared_ptr<Mesh> m) {
    ShownMeshes::Get().Leave(*this);
    farMesh = std::move(m);
    LookChanged();
}

void MeshRenderer::SetMaterial(std::shared_ptr<Material> m) {
    ShownMeshes::Get().Leave(*this);
    material = std::move(m);
    LookChanged();
}

void MeshRenderer::SetPlain(bool on) {
    isPlain = on;
    LookChanged();
}

void MeshRenderer::SetCastsShadow(bool on) {
    castsShadow = on;
    LookChanged();
}

void MeshRenderer::SetPaint(size_t slot, const Color& c) {
    paints[slot] = c;
    LookChanged();
}

void MeshRenderer::SetHighlight(const Color& c) {
    highlight = c;
    LookChanged();
}

void MeshRenderer::SetGlow(float share) {
    glow = share;
    LookChanged();
}

Box MeshRenderer::WorldBox() const { return (mesh ? mesh->Bounds() : Box()).Transformed(Host().LocalToWorld()); }

std::optional<float> MeshRenderer::HitBy(const Vector3& from, const Vector3& along) const {
    const Matrix4& toWorld = Host().LocalToWorld();
    // An object scaled to nothing in some direction has no inverse matrix, so it can't be hit.
    if (!IsActiveAndEnabled() || !mesh || glm::determinant(glm::mat3(toWorld)) == 0) return {};
    const Matrix4 toLocal = glm::inverse(toWorld);  // where the same share of the way lies at the same place
    // The 0 keeps the object's position out of the direction, which isn't normalised: at scale 2,
    // a way of 10 becomes 5, and a hit halfway is 0.5 in both spaces.
    const Vector3 start(toLocal * Vector4(from, 1)), way(toLocal * Vector4(along, 0));
    return mesh->Bounds().EnteredBy(start, way) ? mesh->HitBy(start, way) : std::nullopt;
}

}  // namespace engine
