#pragma once
#include <limits>
#include <optional>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {

struct Ray {
    Vector3 origin{0, 0, 0};
    Vector3 direction{0, 0, 1};  // of any length but zero
    Vector3 At(float distance) const { return origin + Normalized(direction) * distance; }
};

class Collider;
struct RayHit {
    Collider* collider = nullptr;
    Vector3 point{0, 0, 0};
    float distance = 0;
    SceneObject& Object() const;
};

// A shape that rays and balls hit, where its object stands at that moment. A ray that begins inside it passes.
class Collider : public Component {
public:
    REFLECTED;

    // Whether this one is hit within a distance, whatever stands before it.
    std::optional<RayHit> HitBy(const Ray& ray, float within = std::numeric_limits<float>::infinity());
    // The first of all enabled colliders that a ray of any length hits.
    static std::optional<RayHit> FirstHit(const Ray& ray, float within = std::numeric_limits<float>::infinity());
    // The nearest of all that reach into a ball, or none. Only objects of these render layers count, one bit each.
    static Collider* Nearest(const Vector3& center, float radius, uint32_t layers = ~0u);

protected:
    // The distance to the surface along a direction of length 1, none when it is missed.
    virtual std::optional<float> Distance(const Vector3& origin, const Vector3& direction) const = 0;
    // From the surface; 0 inside.
    virtual float DistanceFrom(const Vector3& place) const = 0;
    void OnEnabled() override;
    void OnDisabled() override;
};

class BoxCollider : public Collider {
public:
    REFLECTED;
    Vector3 center{0, 0, 0}, size{1, 1, 1};  // in the object's own space

protected:
    std::optional<float> Distance(const Vector3& origin, const Vector3& direction) const override;
    float DistanceFrom(const Vector3& place) const override;
};

// Stays round: the largest scale of its object's axes counts for all.
class SphereCollider : public Collider {
public:
    REFLECTED;
    Vector3 center{0, 0, 0};
    float radius = 0.5f;

protected:
    std::optional<float> Distance(const Vector3& origin, const Vector3& direction) const override;
    float DistanceFrom(const Vector3& place) const override;

private:
    float Reach() const;
};

}  // namespace engine
