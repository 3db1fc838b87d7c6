#pragma once
#include <array>
#include <cstdint>
#include <memory>
#include <unordered_map>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Maths/Point.h"

namespace engine {
class Template;
}

namespace Kelvane::Orvo {

// The garbage that lies on the paths. Its template brings the models for each level, and it lends one to each dirty tile.
class GarbagePool final : public engine::Component {
public:
    REFLECTED;
    static constexpr const char* GARBAGE_POOL_PREFAB_PATH = "Environment/GarbagePool";
    static engine::Found<GarbagePool> Instance();  // none where there is no garbage to be seen

    // In place of what lay there, turned at random. On level 0 the tile is clean.
    void Show(Point tile, const engine::Vector3& position, int32_t garbageLevel);

protected:
    void OnCreated() override;  // makes the first ones of each level, and shows what the paths have from their record
    void OnDestroyed() override;

private:
    const std::vector<std::shared_ptr<engine::Template>>& GetModels(int32_t level) const;
    void MakeGarbageMesh(int32_t level);                         // hidden; the models take turns
    engine::SceneObject* GetGarbageMeshForLevel(int32_t level);  // a hidden one, or a new one. None without a model

    std::vector<std::shared_ptr<engine::Template>> level1GarbageMeshes, level2GarbageMeshes, level3GarbageMeshes;
    std::array<std::vector<engine::Ref<engine::SceneObject>>, 3> pools;
    std::unordered_map<Point, engine::Ref<engine::SceneObject>> shownGarbage;
};

}  // namespace Kelvane::Orvo
