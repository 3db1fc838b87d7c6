#pragma once
#include <optional>
#include <vector>

#include "engine/render/ShownMeshes.h"

namespace engine {

class Camera;

// What one camera sees, put together in as few calls as there are kinds of it. Its lists keep their memory from frame to frame.
class Sight {
public:
    // Draws a mesh for each of a row of instances.
    struct Call {
        const Mesh* mesh;
        const Material* material;  // or none
        bool mirrored;
        size_t first, count;  // of the instances
    };

    // Without a matrix for the shadow map nothing throws shadows.
    void Gather(const Camera& camera, const Matrix4& toScreen, const std::optional<Matrix4>& toShadow);

    const std::vector<MeshInstance>& Instances() const { return instances; }
    // In the order of drawing. What is clear comes from far to near, whatever its material.
    const std::vector<Call>& Shadows() const { return shadows; }
    const std::vector<Call>& Solid() const { return solid; }
    const std::vector<Call>& Shades() const { return shades; }
    const std::vector<Call>& Clear() const { return clear; }
    // Without those for the shadow map.
    int ObjectCount() const;
    int CallCount() const { return static_cast<int>(solid.size() + shades.size() + clear.size()); }

private:
    struct ClearOne {
        float distance;
        const ShownMeshes::Kind* kind;
        size_t place;
        bool isFar;
    };
    void Add(std::vector<Call>& calls, const ShownMeshes::Kind& kind, const std::shared_ptr<const Mesh>& mesh, size_t first) const;
    void AddClearOnes();

    std::vector<MeshInstance> instances, farOnes;
    std::vector<ClearOne> clearOnes;
    std::vector<Call> shadows, solid, ground, shades, clear;
};

}  // namespace engine
