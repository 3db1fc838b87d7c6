/*
 * Shows one floating sign above an entity or the entrance, as an icon or as a heat map value. The
 * setters store what to show and mark the sign with needsUpdate; Update then projects the world
 * position through the camera, lets SetSeen switch the objects on or off and lets Place set
 * position, size and paleness. CanShow joins the flags that the setters leave behind. One of the
 * two Initialize methods has to come first, since it gives the position that Update projects.
 */
#include "game/HUD/Markers/ParkEntityIconMarker.h"

#include <algorithm>
#include <cmath>

#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkEntityTextMarker.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/World.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(ParkEntityIconMarker, regularModeButton, brokenIcon, disconnectedIcon, collectIcon, collectFullIcon, notOpenIcon, giftIcon,
        newFrameIcon, collectAllIcon, fireworksShowIcon, wpCollectIcon, wpCollectAllIcon, heartsIcon, corpCoinsIcon, heatmapModeBackground)
REFLECT_OPERATIONS(ParkEntityIconMarker, UI_IconMarkerButtonPressed)

namespace {

constexpr float ENTITY_HEIGHT = 10, ENTRANCE_HEIGHT = 30, ENTRANCE_DISTANCE = 30;  // units above the ground, and before the park
constexpr float SIDE_SCALE = 1.35f;                                                // so icons only shrink in the outer third
constexpr float LEAST_ALPHA = 0.6f;

}  // namespace

// The sign starts active only in a friend's park; elsewhere it waits for a setter that ends in
// ShowMarker. It is hidden at once, so that it is not seen before Update has placed it.
void ParkEntityIconMarker::Initialize(ParkEntity& entity) {
    parkEntity = &entity;
    markerActive = SystemManager::IsVisitingFriendPark();
    SetEntityPosition();
    SetSeen(false);
}

// Takes the midpoint of two neighbouring blocks in row 0, then raises it and moves it out along
// negative z. With an offset of 8, these are blocks 8 and 7. parkEntity stays empty, which is how
// a tap later knows the entrance.
void ParkEntityIconMarker::InitializeAsEntranceIconMarker(const World& world) {
    const int32_t right = world.WorldToLocalOffset().x;
    const engine::Vector3 middle = (world.GetPositionFromBlockIndex({right, 0}) + world.GetPositionFromBlockIndex({right - 1, 0})) * 0.5f;
    entityWorldPosition = middle + engine::Vector3(0, ENTRANCE_HEIGHT, -ENTRANCE_DISTANCE);
    SetSeen(false);
}

// Without an entity the position of the entrance stays as it is, and only a new placing is asked
// for.
void ParkEntityIconMarker::SetEntityPosition() {
    if (parkEntity) entityWorldPosition = parkEntity->GetPositionForIconMarker() + engine::Vector3(0, ENTITY_HEIGHT, 0);
    needsUpdate = true;
}

// ---- What it shows

std::shared_ptr<engine::Picture> ParkEntityIconMarker::PictureOf(Marker marker) const {
    // Only Collect and CollectAll have a picture of their own in the water park; the other markers
    // look the same in each park.
    const bool isWaterPark = SystemManager::IsPlayingWaterPark();
    switch (marker) {
        case Marker::Broken:
            return brokenIcon;
        case Marker::Disconnected:
            return disconnectedIcon;
        case Marker::Collect:
            return isWaterPark ? wpCollectIcon : collectIcon;
        case Marker::CollectFull:
            return collectFullIcon;
        case Marker::NotOpen:
            return notOpenIcon;
        case Marker::Gift:
            return giftIcon;
        case Marker::NewFrame:
            return newFrameIcon;
        case Marker::CollectAll:
            return isWaterPark ? wpCollectAllIcon : collectAllIcon;
        case Marker::FireworksShow:
            return fireworksShowIcon;
        case Marker::Hearts:
            return heartsIcon;
        case Marker::CorpCoins:
            return corpCoinsIcon;
        case Marker::None:
            break;
    }
    return nullptr;
}

void ParkEntityIconMarker::SetMarker(Marker marker) {
    const bool showsCash = currentMarker == Marker::Collect || currentMarker == Marker::CollectFull;
    // A refused fireworks marker changes nothing, neither the picture nor whether the sign is
    // active. Cash here means Collect or CollectFull.
    if (marker == Marker::FireworksShow && (showsCash || !SystemManager::IsPlayingMainPark())) return;
    currentMarker = marker;
    // None keeps the old picture, as CanShow hides the icon in that case anyway.
    if (auto* const image = regularModeButton->Host().Get<engine::Image>(); image && marker != Marker::None)
        image->SetPicture(PictureOf(marker));
    if (marker == Marker::Collect && parkEntity && parkEntity->card->identificationName == FLAT_MERRY_GO_ROUND)
        regularModeButton->Host().SetTag(PARK_ENTITY_ICON_MARKER_UI_COLLECT_MGR);
    // Has to follow the change of currentMarker, because the filter is asked about that very
    // marker. It also ends in ShowMarker, so a new marker brings back a sign that HideMarker had
    // put away.
    OnShowIconFiltersUpdated();
}
void ParkEntityIconMarker::ShowMarker() {
    markerActive = true;
    needsUpdate = true;
}
void ParkEntityIconMarker::HideMarker() {
    markerActive = false;
    needsUpdate = true;
}
// currentMarker is left alone, so SetRegularMode can return to the icon that stood there before.
void ParkEntityIconMarker::SetHeatmapMode(std::string_view text) {
    showsValue = true;
    if (heatmapModeText) SetText(heatmapModeText->labelText, text);
    ShowMarker();
}
void ParkEntityIconMarker::SetRegularMode() {
    showsValue = false;
    ShowMarker();
}
// Without a manager the last answer of the filter stays in force, which is "shown" at the start.
void ParkEntityIconMarker::OnShowIconFiltersUpdated() {
    if (const auto markers = ParkEntitiesIconMarkerManager::Instance()) {
        markerTypeActive = markers->ShouldShowIconMarkerType(currentMarker);
        regularModeButton->SetEnabled(markers->ShouldAllowTapping());
    }
    ShowMarker();
}

// A heat map value can show even with the marker None, but it still obeys the filter and
// HideMarker.
bool ParkEntityIconMarker::CanShow() const { return markerActive && markerTypeActive && (showsValue || currentMarker != Marker::None); }
bool ParkEntityIconMarker::IsVisibleOnScreen() const { return Host().IsActiveInScene(); }

// ---- Where it stands

void ParkEntityIconMarker::Update(const engine::Camera& camera, engine::Vector2 screen) {
    // Cleared before the early return, so that a hidden sign counts as up to date too.
    needsUpdate = false;
    if (!CanShow()) return SetSeen(false);
    const engine::Vector3 point = camera.ToScreen(entityWorldPosition);
    const engine::Vector2 room = Rect()->GetRect().Size();
    // Points behind the camera can still project onto the screen, hence the test of z. The sign
    // may stand one own size outside at the sides and below: 100 wide on a screen of 1000, it
    // passes between -100 and 1100. The upper end needs no such margin, as Place has shrunk the
    // sign to 0 there.
    const bool isOnScreen = point.z > 0 && point.x > -room.x && point.x < screen.x + room.x && point.y > -room.y && point.y < screen.y;
    SetSeen(isOnScreen);
    if (isOnScreen) Place(point, screen);
}

void ParkEntityIconMarker::SetSeen(bool on) {
    if (Host().IsActive() != on) Host().SetActive(on);
    // The label is switched before the early return, because it is placed apart from the icon and
    // must be hidden along with it.
    if (heatmapModeText && heatmapModeText->Host().IsActive() != (on && showsValue)) heatmapModeText->Host().SetActive(on && showsValue);
    if (!on) return;
    if (regularModeButton->Host().IsActive() == showsValue) regularModeButton->Host().SetActive(!showsValue);
    if (heatmapModeBackground && heatmapModeBackground->Host().IsActive() != showsValue)
        heatmapModeBackground->Host().SetActive(showsValue);
}

// The smaller of two factors wins. On a screen of 1000 by 800, a point at (900, 500) gives side
// 1.35 - 400 / 500 = 0.55 and top 1 - 100 / 400 = 0.75, so scale 0.55 and alpha 0.6 + 0.4 * 0.55 =
// 0.82. Full size holds for x from 325 to 675 in the lower half. The clamp keeps points outside
// the screen from giving a negative scale.
void ParkEntityIconMarker::Place(const engine::Vector3& point, engine::Vector2 screen) {
    depth = point.z;
    const float side = SIDE_SCALE - std::abs(screen.x / 2 - point.x) / (screen.x / 2);
    const float top = point.y < screen.y / 2 ? 1 : 1 - std::abs(screen.y / 2 - point.y) / (screen.y / 2);
    const float scale = std::clamp(std::min(side, top), 0.f, 1.f), alpha = LEAST_ALPHA + (1 - LEAST_ALPHA) * scale;
    const auto place = [&](engine::SceneObject& object) {
        object.SetPosition({point.x, point.y, 0});
        if (object.LocalScale().x != scale) object.SetLocalScale({scale, scale, 1});
    };
    place(Host());
    if (showsValue && heatmapModeText) {
        place(heatmapModeText->Host());
        heatmapModeText->labelText->SetAlpha(alpha);
    } else if (auto* const image = regularModeButton->Host().Get<engine::Image>()) {
        image->SetAlpha(alpha);
    }
}

}  // namespace Kelvane::Orvo
