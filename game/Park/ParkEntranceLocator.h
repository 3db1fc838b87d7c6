#pragma once
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace engine {
class MeshRenderer;
}

namespace Kelvane::Orvo {

// Sits on the entrance's building, which comes with the surroundings, and tells the entrance of it.
class ParkEntranceLocator final : public engine::Component {
public:
    REFLECTED;
    engine::MeshRenderer* EntranceMesh() const { return entranceMesh; }
    engine::SceneObject* HeatmapMesh() const { return heatmapMesh; }  // in its place in the heat maps

protected:
    void OnUpdate() override;  // until there is an entrance

private:
    engine::MeshRenderer* entranceMesh = nullptr;
    engine::SceneObject* heatmapMesh = nullptr;
};

}  // namespace Kelvane::Orvo
