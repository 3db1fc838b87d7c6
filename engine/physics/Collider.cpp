/*
 * Finds what a ray or a ball meets among the enabled colliders. Enabling and disabling keep a
 * shared list, which FirstHit and Nearest go through from end to end. Each shape only answers how
 * far away its surface is, along a ray or from a place; HitBy makes the direction one unit long
 * first, so that these distances are in world units, and builds the hit from the answer.
 */
#include "engine/physics/Collider.h"

#include "engine/core/PerRun.h"
#include "engine/render/Mesh.h"
#include "engine/scene/SceneObject.h"

namespace engine {

REFLECT(Collider)
REFLECT(BoxCollider, center, size)
REFLECT_BASE(BoxCollider, Collider)
REFLECT(SphereCollider, center, radius)
REFLECT_BASE(SphereCollider, Collider)

namespace {
PerRun<std::vector<Collider*>> enabledColliders;
}  // namespace

SceneObject& RayHit::Object() const { return collider->Host(); }

void Collider::OnEnabled() { enabledColliders->push_back(this); }
void Collider::OnDisabled() { std::erase(*enabledColliders, this); }

std::optional<RayHit> Collider::HitBy(const Ray& ray, float within) {
    const auto distance = Distance(ray.origin, Normalized(ray.direction));
    if (!distance || *distance > within) return std::nullopt;
    return RayHit{this, ray.At(*distance), *distance};
}

std::optional<RayHit> Collider::FirstHit(const Ray& ray, float within) {
    std::optional<RayHit> first;
    // Every collider is tried, as the list has no order in space. Of equally near ones the first
    // in the list stays.
    for (Collider* collider : *enabledColliders)
        if (const auto hit = collider->HitBy(ray, within); hit && (!first || hit->distance < first->distance)) first = hit;
    return first;
}

Collider* Collider::Nearest(const Vector3& center, float radius, uint32_t layers) {
    Collider* nearest = nullptr;
    // Starts at the radius, so whatever lies farther out is refused from the beginning. One at
    // exactly the radius still counts while none is found, and later ties change nothing.
    float least = radius;
    for (Collider* collider : *enabledColliders) {
        if (!(1u << collider->Host().Layer() & layers)) continue;
        const float distance = collider->DistanceFrom(center);
        if (distance > least || (nearest && distance == least)) continue;
        least = distance;
        nearest = collider;
    }
    return nearest;
}

std::optional<float> BoxCollider::Distance(const Vector3& origin, const Vector3& direction) const {
    const Matrix4& toWorld = Host().LocalToWorld();
    // An object scaled to nothing along an axis has no inverse, and so cannot be hit.
    if (glm::determinant(glm::mat3(toWorld)) == 0) return std::nullopt;
    // In the object's own space the box stands upright. The direction keeps its stretched length there,
    // so distances stay those of the world.
    const Matrix4 toLocal = glm::inverse(toWorld);
    const Vector3 half = glm::abs(size) * 0.5f;
    // At a scale of 2 the direction becomes 0.5 long, so a side 3 local units away is reached at
    // 6, its distance in the world.
    const auto enters = Box{center - half, center + half}.EnteredBy(toLocal * Vector4(origin, 1), toLocal * Vector4(direction, 0));
    return enters && *enters >= 0 ? enters : std::nullopt;
}

float BoxCollider::DistanceFrom(const Vector3& place) const {
    const Vector3 offset = Host().DirectionToLocal(place - Host().PointToWorld(center));
    // Negative along an axis where the place lies between the two sides. Those count as 0 below:
    // 3, 4 and -1 give a distance of 5.
    const Vector3 outside = glm::abs(offset) - glm::abs(size * Host().WorldScale()) * 0.5f;
    return glm::length(glm::max(outside, Vector3(0)));
}

float SphereCollider::Reach() const {
    const Vector3 scale = glm::abs(Host().WorldScale());
    return radius * std::max({scale.x, scale.y, scale.z});
}

float SphereCollider::DistanceFrom(const Vector3& place) const {
    return std::max(glm::distance(place, Host().PointToWorld(center)) - Reach(), 0.f);
}

std::optional<float> SphereCollider::Distance(const Vector3& origin, const Vector3& direction) const {
    const float r = Reach();
    const Vector3 toCenter = Host().PointToWorld(center) - origin;
    const float nearest = glm::dot(toCenter, direction);
    // Taken from the nearest point rather than from squared lengths, which lose the radius when the sphere is far away.
    const Vector3 beside = toCenter - direction * nearest;
    // With the center 10 ahead and 3 aside, a reach of 5 leaves 25 - 9 = 16, and the ray enters at
    // 10 - 4 = 6. Below 0 it passes beside the sphere.
    const float inside = r * r - glm::dot(beside, beside);
    if (inside < 0) return std::nullopt;
    const float distance = nearest - std::sqrt(inside);
    // Negative when the ray begins inside the sphere or has it behind.
    return distance >= 0 ? std::optional(distance) : std::nullopt;
}

}  // namespace engine
