#pragma once
#include "engine/physics/Collider.h"

namespace engine {

// The meshes that are shown on its object and below: it is hit where it is seen.
class ModelCollider final : public Collider {
public:
    REFLECTED;

protected:
    std::optional<float> Distance(const Vector3& origin, const Vector3& direction) const override;
    float DistanceFrom(const Vector3& place) const override;  // roughly: from the boxes around them
};

}  // namespace engine
