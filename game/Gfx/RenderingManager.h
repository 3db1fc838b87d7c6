#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <utility>

#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"

namespace engine {
class Material;
class Mesh;
class MeshRenderer;
class SceneObject;
}  // namespace engine

namespace Kelvane::Orvo {

// Gives all renderers with the same mesh and material one material with a place of its own in the order of drawing. Belongs to the run.
class RenderingManager final : public engine::Object, public ManagerOnDemand<RenderingManager> {
public:
    struct QueueBounds {
        int32_t min, max;
    };
    static constexpr QueueBounds opaqueQueueBounds{2000, 2449}, transparentQueueBounds{3000, 3999};

    void Register(engine::SceneObject& gameObject);  // all that are active below it
    void Register(engine::MeshRenderer& renderer);

private:
    struct RenderData {
        int32_t renderQueue = 0;
        std::shared_ptr<engine::Material> material;
    };
    std::map<std::pair<std::shared_ptr<engine::Mesh>, std::shared_ptr<engine::Material>>, RenderData> renderQueues;
    int32_t opaqueIndex = opaqueQueueBounds.min + 1, shadowIndex = opaqueQueueBounds.min + 1,
            transparentIndex = transparentQueueBounds.min + 1;
};

}  // namespace Kelvane::Orvo
