/*
 * Moves the parent of the map's camera, by finger or by flight. A drag only notes where it leads;
 * OnLateUpdate then eases the target there frame by frame. A flight ends the panning and leaves
 * the target to a tween, while the lock, set from outside, keeps drags out.
 */
#include "game/ParkHub/ParkHubCamera.h"

#include <algorithm>

#include "engine/animation/Tween.h"
#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneWorld.h"
#include "game/Core/Device/DeviceSpecificUtils.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Maths/VectorMath.h"
#include "game/Gfx/QualitySettings.h"

namespace Kelvane::Orvo {

REFLECT(ParkHubCamera)

namespace {

constexpr const char* TAG_SCENARIO_MAP_CAM_POSITION = "ScenarioMapCamPosition";
constexpr float FIELD_OF_VIEW = 29, TABLET_FIELD_OF_VIEW = 38, NARROW_FIELD_OF_VIEW = 32;
constexpr float PANNING_SMOOTHING = 0.12f, ARRIVED_WITHIN = 0.05f, BEFORE_LAST_MARKER = 30;
// A marker is seen from 260 behind it along the view and 55 to its right, so it stands left of the
// middle.
constexpr float BEFORE_MARKER = 260, BESIDE_MARKER = 55;

}  // namespace

engine::SceneObject& ParkHubCamera::Target() const { return *Host().Parent(); }

void ParkHubCamera::OnStarted() {
    engine::Camera* const camera = engine::Camera::Main();
    CameraUtils::SetMainCamera(camera);
    CameraUtils::SetParkHubCamera(this);
    if (QualitySettings* const quality = QualitySettings::Instance()) quality->EnablePostProcessing();
    using namespace DeviceSpecificUtils;
    // Only a narrow screen has to look further up and down to see all islands from side to side.
    if (camera)
        camera->fieldOfView = !IsRatioBiggerThan16x09() ? FIELD_OF_VIEW : IsiPadDevice() ? TABLET_FIELD_OF_VIEW : NARROW_FIELD_OF_VIEW;
    // Both limits begin as one point, so nothing can be dragged yet. SetCameraLimit has to come
    // after this, or its range is overwritten.
    cameraStartingPosition = minWorldLimit = maxWorldLimit = Target().Position();
    InputSystem::Gestures& touches = InputSystem::Events();
    touches.onScreenInput.Add({this, &ParkHubCamera::OnTouchBegan});
    touches.onDrag.Add({this, &ParkHubCamera::OnDrag});
}
void ParkHubCamera::OnDestroyed() {
    InputSystem::Gestures& touches = InputSystem::Events();
    touches.onScreenInput.Remove({this, &ParkHubCamera::OnTouchBegan});
    touches.onDrag.Remove({this, &ParkHubCamera::OnDrag});
}

engine::Vector3 ParkHubCamera::CameraScenarioMapPosition() const {
    const auto places = engine::SceneWorld::Get().FindTagged(TAG_SCENARIO_MAP_CAM_POSITION);
    return places.empty() ? cameraStartingPosition : places.front()->Position();
}
void ParkHubCamera::SetCameraLimit(float lastMarkerPosX) {
    minWorldLimit = maxWorldLimit = CameraScenarioMapPosition();
    // std::clamp needs the right end not to lie left of the left one. With the left end at 100 and
    // the last marker at 120, 120 - 30 gives 90, so 100 is taken and the strip does not move.
    maxWorldLimit.x = std::max(minWorldLimit.x, lastMarkerPosX - BEFORE_LAST_MARKER);
}

// ---- The player's finger holds the map where it has touched it

void ParkHubCamera::OnTouchBegan(engine::Vector2) {
    // A touch stops a glide where it is and forgets its speed.
    isPanning = false;
    velocity = engine::Vector3(0);
}
void ParkHubCamera::OnDrag(engine::Vector2 from, engine::Vector2 to) {
    if (movementLocked) return;
    // Only the first step of a drag notes what was grabbed; later ones measure against it.
    if (!isPanning) draggedX = CameraUtils::ScreenToScreen(from, 0).x;
    isPanning = true;
    // With the target at 100, 140 grabbed and 130 now below the finger, it leads to 100 + 140 -
    // 130 = 110: the finger goes left, the camera right.
    destinationX = std::clamp(Target().Position().x + draggedX - CameraUtils::ScreenToScreen(to, 0).x, minWorldLimit.x, maxWorldLimit.x);
}
void ParkHubCamera::OnLateUpdate() {
    if (!isPanning || movementLocked) return;
    engine::Vector3 place = Target().Position();
    const engine::Vector3 destination(destinationX, place.y, place.z);
    // Closer than 0.05 it is set exactly on the destination and the panning ends, as the easing
    // alone would only creep nearer.
    isPanning = std::abs(place.x - destinationX) >= ARRIVED_WITHIN;
    place = isPanning ? VectorMath::SmoothDamp(place, destination, velocity, PANNING_SMOOTHING, engine::Clock::DeltaTime()) : destination;
    Target().SetPosition(place);
}

// ---- Flights

void ParkHubCamera::SetDestinationPosition(const engine::Vector3& endValue, float tweenTime, engine::Callback<> onStart,
                                           engine::Callback<> onComplete, bool isMarker) {
    // A glide still under way would pull against the tween.
    isPanning = false;
    const engine::Vector3 beside = endValue - Target().Forward() * BEFORE_MARKER + Target().Right() * BESIDE_MARKER;
    // Height and depth come from the start, so callers may pass zeros for them.
    const engine::Vector3 end = isMarker ? beside : engine::Vector3(endValue.x, cameraStartingPosition.y, cameraStartingPosition.z);
    onStart();
    engine::MoveTo(Target(), end, tweenTime)->SetEase(engine::Ease::OutSine).OnComplete(std::move(onComplete));
}

}  // namespace Kelvane::Orvo
