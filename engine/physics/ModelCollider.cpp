/*
 * Lets rays hit the meshes shown on an object and below it, and measures from a place to their
 * boxes. Both go through the mesh renderers anew at each call, so parts that come, go or move need
 * no upkeep.
 */
#include "engine/physics/ModelCollider.h"

#include <algorithm>

#include "engine/render/Renderer.h"
#include "engine/scene/SceneObject.h"

namespace engine {

REFLECT(ModelCollider)
REFLECT_BASE(ModelCollider, Collider)

std::optional<float> ModelCollider::Distance(const Vector3& origin, const Vector3& direction) const {
    std::optional<float> nearest;
    for (const MeshRenderer* const part : Host().GetAllBelow<MeshRenderer>()) {
        const Matrix4& toWorld = part->Host().LocalToWorld();
        // A flattened part has no inverse to bring the ray into its space.
        if (!part->IsEnabled() || !part->GetMesh() || glm::determinant(glm::mat3(toWorld)) == 0) continue;
        // The direction keeps its stretched length there, so distances stay those of the world.
        const Matrix4 toLocal = glm::inverse(toWorld);
        const Vector3 from(toLocal * Vector4(origin, 1)), along(toLocal * Vector4(direction, 0));
        // The box is the cheap test that spares most meshes the exact one.
        if (!part->GetMesh()->Bounds().EnteredBy(from, along)) continue;
        if (const auto hit = part->GetMesh()->HitBy(from, along); hit && (!nearest || *hit < *nearest)) nearest = hit;
    }
    return nearest;
}

float ModelCollider::DistanceFrom(const Vector3& place) const {
    float nearest = std::numeric_limits<float>::infinity();
    for (const MeshRenderer* const part : Host().GetAllBelow<MeshRenderer>()) {
        const Box box = part->WorldBox();
        // Clamping gives the nearest point of the box, or the place itself when inside, hence 0.
        // Without parts the result stays infinite, beyond any finite radius.
        nearest = std::min(nearest, glm::distance(place, glm::clamp(place, box.min, box.max)));
    }
    return nearest;
}

}  // namespace engine
