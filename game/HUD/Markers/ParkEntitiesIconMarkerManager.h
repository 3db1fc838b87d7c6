#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string_view>
#include <vector>

#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/HUD/ParkEntityIconMarkerTypes.h"

namespace engine {
class SceneObject;
}

namespace Kelvane::Orvo {

class ParkEntity;
class ParkEntityIconMarker;

// Holds the icons above the open park, the nearest on top. They follow the camera while a screen shows them; otherwise they only remember
// what they are to show.
class ParkEntitiesIconMarkerManager final : public engine::Object,
                                            public Manager<ParkEntitiesIconMarkerManager, Lifetime::Park>,
                                            public IEventObserver {
public:
    static constexpr const char* PARK_ENTITY_MARKER_PATH = "Billboards/ParkEntityIconMarkerUI";
    static constexpr const char* PARK_ENTITY_MARKER_TEXT_PATH = "Billboards/ParkEntityIconMarkerText";

    ParkEntitiesIconMarkerManager();
    void Dispose();

    // ---- Of the entities. Without a marker nothing happens; the static ones may come without a manager too.
    void AddParkEntityIconMarker(ParkEntity& entity);  // once its model is there. Hidden, until it is told what to show
    void RemoveParkEntityIconMarker(const ParkEntity& entity);
    ParkEntityIconMarker* GetIconMarker(const ParkEntity& entity) const;  // or none
    static void UpdateAndShowParkEntityIconMarker(const ParkEntity& entity, ParkEntityMarker marker);
    static void HideParkEntityIconMarker(const ParkEntity& entity, bool hideHeatmapMarker);
    void SetParkEntityIconMarkerToHeatmapMode(const ParkEntity& entity, std::string_view text);
    void SetParkEntityIconMarkerToRegularMode(const ParkEntity& entity);
    void UpdateParkEntitiesIconMarkerPosition();  // the camera has moved

    // ---- Of the entrance
    void AddParkEntranceIconMarker();  // in place of the one before: a season's look may have another entrance
    void RemoveParkEntranceIconMarker();
    ParkEntityIconMarker* GetEntranceIconMarker() const { return entranceIconMarker.Get(); }
    void UpdateAndShowEntranceIconMarker(ParkEntityMarker marker);
    void ShowEntranceIconMarker();
    void HideEntranceIconMarker();
    void SetParkEntranceIconMarkerToHeatmapMode(std::string_view text);
    void SetParkEntranceIconMarkerToRegularMode();

    // ---- For the screens
    static void OpenView();  // not in a challenge of corporations
    void OnParkEntitiesIconMarkersViewOpened(engine::SceneObject& view);
    void OnParkEntitiesIconMarkersViewClosed();
    void UpdateShowIconFilters(std::vector<IconMarkerTypeFilter> filters);  // an empty list: all
    bool ShouldShowIconMarkerType(ParkEntityMarker marker) const;
    bool ShouldAllowTapping() const { return iconMarkerFilters.empty(); }

    // The modes of the park and the camera. Ceremonies need nothing here: they hide all of the park's views.
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

private:
    ParkEntityIconMarker* CreateMarker();
    template <class Operation>
    void ForEach(Operation operation) const;
    void SetMode(bool showsIcons, bool showsValues);
    void Update();  // once a frame, after the camera has moved
    void SortSoon();
    void SortIcons();

    std::map<int32_t, engine::Ref<ParkEntityIconMarker>> parkEntitiesIconMarkers;  // by the entity's unique id
    engine::Ref<ParkEntityIconMarker> entranceIconMarker;
    bool entranceIconMarkerEnabled = false;
    std::vector<IconMarkerTypeFilter> iconMarkerFilters;
    engine::Ref<engine::SceneObject> iconMarkersParent, textMarkersParent;  // own them
    bool isViewOpen = false;
    double nextSorting = 0;  // in seconds; none is due at NOT_DUE
    static constexpr double NOT_DUE = 1e18;
};

}  // namespace Kelvane::Orvo
