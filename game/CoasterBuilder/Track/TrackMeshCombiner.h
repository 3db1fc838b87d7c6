#pragma once
#include <memory>
#include <optional>

#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace engine {
class Mesh;
class MeshRenderer;
class Spline;
}  // namespace engine

namespace Kelvane::Orvo {

// Shows a track and what it stands on, each as one mesh. It follows each change of the track at the end of the frame.
class TrackMeshCombiner final : public engine::Component {
public:
    REFLECTED;
    void Initialize(CoasterTypeEnum coasterType);  // its type's rails and supports; all objects are there from then on, to be painted
    void MeshCombineSupports();                    // at once: the coaster stands on other ground

    const std::shared_ptr<engine::Mesh>& GetTrackMesh() const;  // or none
    void SetGhost(bool isGhost);                                // nobody can ride it
    void SetShown(bool isShown);                                // a ghost shows only while its coaster is worked on

private:
    void OnLateUpdate() override;

    std::shared_ptr<engine::Mesh> rail, storey;
    engine::Ref<engine::MeshRenderer> trackMesh, supportMesh;
    std::optional<uint32_t> shownVersion;  // of the track
};

}  // namespace Kelvane::Orvo
