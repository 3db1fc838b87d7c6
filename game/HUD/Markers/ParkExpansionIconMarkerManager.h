#pragma once
#include <vector>

#include "engine/core/Object.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

class ParkExpansion;
class ParkExpansionIconMarker;

// Holds the signs on the land that is for sale. They stand in the same layer as the icons above the entities; one bubble is open at a time.
class ParkExpansionIconMarkerManager final : public engine::Object,
                                             public Manager<ParkExpansionIconMarkerManager, Lifetime::Park>,
                                             public IEventObserver {
public:
    static constexpr const char* PARK_EXPANSION_MARKER_PATH = "Billboards/ParkExpansionIconMarkerUI";

    ParkExpansionIconMarkerManager();
    void Dispose();

    void AddParkExpansionIconMarker(ParkExpansion& expansion);
    void RemoveParkExpansionIconMarker(const ParkExpansion& expansion);
    void UpdateAllParkExpansionIconMarkerBubbles();  // other land was bought, or a level reached
    void HideAllMarkers();

    void OpenIconMarkerBubbles(const ParkExpansion& expansion);
    static bool CloseCurrentlyOpenedIconMarker();  // answers whether there was one

    void OnParkExpansionIconMarkerViewOpened(engine::SceneObject& view);
    void OnParkExpansionIconMarkerViewClosed();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    ParkExpansionIconMarker* Find(const ParkExpansion& expansion) const;  // or none

    std::vector<engine::Ref<ParkExpansionIconMarker>> parkExpansionIconMarkers;
    engine::Ref<ParkExpansionIconMarker> currentlyOpenedIconMarker;
    engine::Ref<engine::SceneObject> parkExpansionIconMarkersParent;  // owns them
};

}  // namespace Kelvane::Orvo
