/*
 * Walks along a track and sets a stack of storeys below it wherever there is height enough. Each
 * place is worked out in world space, from the ground up, and then taken into the space of the
 * curve. All copies of the storey go into one mesh.
 */
#include "engine/models/Supports.h"

#include "engine/core/Numbers.h"
#include "engine/render/Mesh.h"
#include "engine/scene/SceneObject.h"
#include "engine/spline/Spline.h"

#include <glm/gtc/matrix_transform.hpp>

namespace engine {

std::shared_ptr<Mesh> SupportsUnder(const Spline& track, const Mesh& storey, const GroundHeight& ground) {
    constexpr float DISTANCE = 9, STOREY = 8, UNDER_RAILS = 1.4f, LEAST = 3, UPRIGHT = 0.3f, WIDER = 0.10f;
    const Matrix4 toCurve = glm::inverse(track.Host().LocalToWorld());
    std::vector<MeshVertex> vertices;
    std::vector<uint32_t> indices;
    for (float way = 0; way < track.Length(); way += DISTANCE) {
        const SplineSample at = track.At(way);
        // Without a function the ground lies at 0. An empty answer makes the height 0, which is
        // below LEAST, so the loop goes on before the empty value could be read.
        const std::optional<float> groundHeight = ground ? ground(at.position) : 0;
        const float height = groundHeight ? at.position.y - *groundHeight - UNDER_RAILS : 0;
        if (height < LEAST || at.normal.y < UPRIGHT) continue;
        // A height of 21 gives 3 storeys of 7, with widths of 1.2, 1.1 and 1 from the bottom up. A
        // height of 3 would round to none, hence at least one.
        const int storeys = std::max(1, RoundToInteger(height / STOREY));
        const float each = height / static_cast<float>(storeys), yaw = glm::degrees(std::atan2(at.direction.x, at.direction.z));
        for (int i = 0; i < storeys; ++i) {
            const Vector3 foot(at.position.x, *groundHeight + each * static_cast<float>(i), at.position.z);
            const Vector3 size(1 + WIDER * static_cast<float>(storeys - 1 - i), each / STOREY, 1);
            const Matrix4 turned = toCurve * glm::translate(Matrix4(1), foot) * glm::mat4_cast(AngleAxis(yaw, UP));
            const Matrix4 place = glm::scale(turned, size);
            // Normals take the inverse of the stretch, or they would lean off the surface of a
            // widened storey.
            const glm::mat3 normals = glm::mat3(turned) * glm::mat3(glm::scale(Matrix4(1), 1.f / size));
            // The indices of a storey count from its own first vertex, so each copy shifts them by
            // what is already there.
            const auto first = static_cast<uint32_t>(vertices.size());
            for (MeshVertex v : storey.Vertices()) {
                v.position = Vector3(place * Vector4(v.position, 1));
                v.normal = Normalized(normals * v.normal);
                vertices.push_back(v);
            }
            for (const uint32_t index : storey.Indices()) indices.push_back(first + index);
        }
    }
    return Make<Mesh>(std::move(vertices), std::move(indices));
}

}  // namespace engine
