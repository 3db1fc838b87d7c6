#pragma once
#include <cstdint>
#include <memory>
#include <string_view>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/HUD/ParkEntityIconMarkerTypes.h"

namespace engine {
class Button;
class Camera;
class Image;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

class ParkEntity;
class ParkEntityTextMarker;
class ParkEntrance;
class World;

// The icon that floats above an entity or the entrance and tells what the player can do there; a tap does it. In the heat maps it shows a
// value instead. What changes is seen with the next frame.
class ParkEntityIconMarker final : public engine::Component {
public:
    REFLECTED;
    using Marker = ParkEntityMarker;
    // The first lesson finds the button above the merry-go-round by this tag, once there is cash.
    static constexpr const char* FLAT_MERRY_GO_ROUND = "Flat_MerryGoRound";
    static constexpr const char* PARK_ENTITY_ICON_MARKER_UI_COLLECT_MGR = "ParkEntityIconMarkerUI_Collect_MGR";

    void Initialize(ParkEntity& entity);
    void InitializeAsEntranceIconMarker(const World& world);
    void SetEntityPosition();  // the entity stands elsewhere

    Marker CurrentMarker() const { return currentMarker; }
    void SetMarker(Marker marker);  // and shows it. Fireworks never take the place of cash.
    void ShowMarker();
    void HideMarker();
    void SetHeatmapMode(std::string_view text);
    void SetRegularMode();
    void OnShowIconFiltersUpdated();

    bool CanShow() const;            // it has something to show, wherever it is
    bool IsVisibleOnScreen() const;  // it did in the last frame

    void UI_IconMarkerButtonPressed();

private:
    friend class ParkEntitiesIconMarkerManager;
    void Update(const engine::Camera& camera, engine::Vector2 screen);  // when it was marked for it, behind the camera's own step
    void Place(const engine::Vector3& point, engine::Vector2 screen);   // smaller and paler towards the edges
    void SetSeen(bool on);
    void TapOnEntrance(ParkEntrance& entrance);
    void TapOnEntity(ParkEntity& entity);
    std::shared_ptr<engine::Picture> PictureOf(Marker marker) const;

    engine::Button* regularModeButton = nullptr;
    std::shared_ptr<engine::Picture> brokenIcon, disconnectedIcon, collectIcon, collectFullIcon, notOpenIcon, giftIcon, newFrameIcon,
        collectAllIcon, fireworksShowIcon, wpCollectIcon, wpCollectAllIcon, heartsIcon, corpCoinsIcon;
    engine::Image* heatmapModeBackground = nullptr;
    engine::Ref<ParkEntityTextMarker> heatmapModeText;  // above all icons

    engine::Ref<ParkEntity> parkEntity;  // none: the entrance
    engine::Vector3 entityWorldPosition{0, 0, 0};
    float depth = 0;  // its distance from the camera in the last frame
    Marker currentMarker = Marker::None;
    bool markerActive = false, markerTypeActive = true, showsValue = false, needsUpdate = true;
};

}  // namespace Kelvane::Orvo
