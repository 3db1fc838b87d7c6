#pragma once
#include <memory>

#include "engine/core/Object.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

class ParkEntity;
class PathTextureBaseSwitchHelper;

// What stands around a coaster while it is built: in place of guests, props and buildings there are grey blocks, and the other coasters are
// plain rails. The ground below all of them is paved meanwhile.
class CoasterSurroundings final : public engine::Object {
public:
    explicit CoasterSurroundings(ParkEntity& coaster);
    void Dispose();                      // the park is as before
    void SetStationClear(bool isClear);  // so that the track behind it can be seen
    void ToggleBlockMeshes();
    void ToggleTrackMeshes();

private:
    void CreateBlockMeshes();
    void ShowSimplifiedTracks();

    engine::Ref<ParkEntity> coaster;
    engine::Ref<engine::SceneObject> buildingGuizmos, simplifiedTrackParent;
    std::shared_ptr<PathTextureBaseSwitchHelper> pathTextureBaseHelper;
};

}  // namespace Kelvane::Orvo
