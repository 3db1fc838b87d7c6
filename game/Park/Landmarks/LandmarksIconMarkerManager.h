#pragma once
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Park/Landmarks/LandmarksManagerTypes.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

class LandmarkIconMarker;

// The markers above the landmarks of the open park. They show as long as their view does, which is while the player just looks at the park.
class LandmarksIconMarkerManager final : public engine::Object,
                                         public Manager<LandmarksIconMarkerManager, Lifetime::Park>,
                                         public IEventObserver {
public:
    LandmarksIconMarkerManager();
    void Initialize();  // once the buildings stand
    void Dispose();

    LandmarkIconMarker* GetLandmarkIconMarker(LandmarkMarkerEnum landmark) const;  // or none
    void OpenIconMarkerBubbles(LandmarkMarkerEnum landmark);
    bool CloseIconMarkerBubbles();  // answers whether one was open
    void UpdateAllLandmarkIcons();

    // They stand in that view.
    void OnLandmarksIconMarkersViewOpened(engine::SceneObject& view);
    void OnLandmarksIconMarkersViewClosed();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    void ShowCollectedCoins(uint64_t coins) const;     // above the office
    void CreateMarker(const std::string& markerPath);  // unless the kind of park has no such landmark

    engine::Ref<engine::SceneObject> landmarkIconMarkersParent;  // owns them
    std::vector<engine::Ref<LandmarkIconMarker>> landmarkIconMarkers;
};

}  // namespace Kelvane::Orvo
