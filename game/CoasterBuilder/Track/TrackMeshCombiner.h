#pragma once
#include <vector>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace engine {
class MeshRenderer;
}

namespace Kelvane::Orvo {

// Shows a track and what it stands on as a few meshes, on objects that stay. It follows each change of the track at the end of the frame.
class TrackMeshCombiner final : public engine::Component {
public:
    REFLECTED;
    void Initialize(CoasterTypeEnum coasterType);  // all objects are there from then on, to be painted
    // Both at once.
    void MeshCombineTracks();
    void MeshCombineSupports();  // also when the coaster has moved, since the ground is another one

    void SetGhost(bool isGhost);
    void SetShown(bool isShown);  // a ghost shows only while its coaster is worked on

private:
    void OnLateUpdate() override;

    engine::Ref<engine::MeshRenderer> trackMesh;
    std::vector<engine::Ref<engine::MeshRenderer>> supportMeshes;  // one for each model that they are made of
};

}  // namespace Kelvane::Orvo
