#pragma once
#include "engine/core/Vectors.h"

namespace engine {

// The planes around what a matrix brings into its picture.
class Frustum {
public:
    explicit Frustum(const Matrix4& toPicture) {
        const Matrix4 rows = glm::transpose(toPicture);
        for (int axis = 0; axis < 3; ++axis) {
            planes[2 * axis] = rows[3] + rows[axis];
            planes[2 * axis + 1] = rows[3] - rows[axis];
        }
    }
    // Whether an upright box may be seen. A few that lie just outside pass too.
    bool Touches(const Vector3& center, const Vector3& half) const {
        for (const Vector4& plane : planes) {
            const Vector3 normal(plane);
            if (glm::dot(normal, center) + plane.w + glm::dot(glm::abs(normal), half) < 0) return false;
        }
        return true;
    }

private:
    Vector4 planes[6];
};

}  // namespace engine
