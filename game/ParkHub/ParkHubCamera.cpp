#include "game/ParkHub/ParkHubCamera.h"

#include <algorithm>
#include <utility>

#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Device/DeviceSpecificUtils.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Maths/VectorMath.h"

namespace Kelvane::Orvo {

REFLECT(ParkHubCamera, cameraScenarioMap, DefaultCameraFieldOfView, IpadCameraFieldOfView, AndroidTabletCameraFieldOfView)

namespace {

constexpr float MIN_DISTANCE_UPDATE_POSITION = 0.05f, PANNING_SMOOTHING = 0.12f, LAST_MARKER_DISTANCE = 30;

// How the camera frames a marker: beside its panel, which takes more room on a wide screen.
constexpr float BESIDE_MARKER = 16.28f, MARKER_HEIGHT = 44.55f, HEIGHT_FACTOR = 2.17f, MARKER_DEPTH = -214, ZOOM_FACTOR = 0.1f;
float OffsetOfScreen() {
    const float aspect = DeviceSpecificUtils::GetAspectRatio();
    if (DeviceSpecificUtils::IsiPadDevice()) return -2.74f;
    return DeviceSpecificUtils::IsRatio5x3() ? aspect * -1.5f : aspect * 6.85f - 14.74f;
}

}  // namespace

// ---- Its life

engine::SceneObject& ParkHubCamera::Target() const { return *Host().Parent(); }

void ParkHubCamera::OnCreated() {
    auto* const camera = Host().Get<engine::Camera>();
    CameraUtils::SetMainCamera(camera);
    CameraUtils::SetParkHubCamera(this);
    cameraStartingPosition = Target().Position();
    camera->fieldOfView = DeviceSpecificUtils::IsiPadDevice()             ? IpadCameraFieldOfView
                          : DeviceSpecificUtils::IsRatioBiggerThan16x09() ? AndroidTabletCameraFieldOfView
                                                                          : DefaultCameraFieldOfView;
    ListenToTouches(true);
}
void ParkHubCamera::OnDestroyed() { ListenToTouches(false); }

void ParkHubCamera::ListenToTouches(bool on) {
    const auto listen = [on](auto& list, const auto& handler) { on ? list.Add(handler) : list.Remove(handler); };
    InputSystem::Gestures& touches = InputSystem::Events();
    for (auto* const touch : {&touches.onScreenInput, &touches.onTap, &touches.onHold})
        listen(*touch, engine::Callback<engine::Vector2>{this, &ParkHubCamera::OnTouch});
    for (auto* const drag : {&touches.onDrag, &touches.onMultiDrag})
        listen(*drag, engine::Callback<engine::Vector2, engine::Vector2>{this, &ParkHubCamera::Pan});
    for (auto* const turn : {&touches.onPinch, &touches.onTwist})
        listen(*turn, engine::Callback<float>{this, &ParkHubCamera::OnTurnOrPinch});
}

// ---- By the finger

engine::Vector3 ParkHubCamera::CameraScenarioMapPosition() const {
    return cameraScenarioMap ? cameraScenarioMap->Position() : cameraStartingPosition;
}
void ParkHubCamera::SetCameraLimit(float lastMarkerPosX) {
    minWorldLimit = CameraScenarioMapPosition().x;
    maxWorldLimit = std::max(minWorldLimit, lastMarkerPosX - LAST_MARKER_DISTANCE);
}

// What was under the finger stays under it.
void ParkHubCamera::Pan(engine::Vector2 from, engine::Vector2 to) {
    if (movementLocked) return;
    if (!std::exchange(isPanning, true)) grabbed = CameraUtils::ScreenToScreen(from, 0).x;
    destination = std::clamp(Target().Position().x - (CameraUtils::ScreenToScreen(to, 0).x - grabbed), minWorldLimit, maxWorldLimit);
}
void ParkHubCamera::StopPanning() {
    isPanning = false;
    cameraVelocity = engine::Vector3(0);
}
void ParkHubCamera::PutTarget(float x) { Target().SetPosition({x, cameraStartingPosition.y, cameraStartingPosition.z}); }

void ParkHubCamera::OnLateUpdate() {
    if (!isPanning || movementLocked) return;
    const engine::Vector3 now(Target().Position().x, 0, 0), there(destination, 0, 0);
    if (std::abs(there.x - now.x) >= MIN_DISTANCE_UPDATE_POSITION)
        return PutTarget(VectorMath::SmoothDamp(now, there, cameraVelocity, PANNING_SMOOTHING, engine::Clock::DeltaTime()).x);
    PutTarget(destination);
    StopPanning();
}

// ---- By the map

void ParkHubCamera::SetDestinationPosition(const engine::Vector3& endValue, float tweenTime, engine::Callback<> onStart,
                                           engine::Callback<> onComplete, bool isMarker) {
    StopPanning();
    if (flight) flight->Kill();
    onStart();
    const float x = isMarker ? endValue.x + OffsetOfScreen() + BESIDE_MARKER : endValue.x;
    const float y = isMarker ? (endValue.y - MARKER_HEIGHT) * HEIGHT_FACTOR : cameraStartingPosition.y;
    flight = engine::MoveTo(Target(), {x, y, cameraStartingPosition.z}, tweenTime);
    flight->SetEase(engine::Ease::OutSine).OnComplete(std::move(onComplete));
}

void ParkHubCamera::SetZoomDist(float destZ, bool isMarkerZoom, bool shouldAnimate) {
    engine::Vector3 place = Host().LocalPosition();
    place.z = isMarkerZoom ? (destZ - MARKER_DEPTH) * ZOOM_FACTOR : destZ;
    if (zoom) zoom->Kill();
    if (!shouldAnimate) return Host().SetLocalPosition(place);
    zoom = engine::MoveTo(Host(), place, CameraTweenTimeShort);
    zoom->SetEase(engine::Ease::OutSine);
}

}  // namespace Kelvane::Orvo
