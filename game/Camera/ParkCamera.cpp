/*
 * Moves the park's camera by touch and by command. The gesture handlers only note a pinch, a twist
 * or a destination; Update, run late in each frame, applies them and then dispatches what changed.
 * The target carries position and rotation on the ground, while the host's local distance from it
 * is the zoom. Ground positions are pairs whose second part is the world's z. Touches count from
 * ParkEntered on, and the editor's events lock and unlock them.
 */
#include "game/Camera/ParkCamera.h"

#include <algorithm>
#include <utility>

#include "engine/core/Clock.h"
#include "engine/render/Camera.h"
#include "game/Camera/CameraTypes.h"
#include "game/Core/Device/InputSystem.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Maths/VectorMath.h"
#include "game/Core/Time/Runner.h"
#include "game/GameDatabase/UserSettingsData.h"
#include "game/Gfx/QualitySettings.h"
#include "game/Park/ParkConstants.h"
#include "game/Park/ParkManager.h"
#include "game/ParkEditor/ParkEditorTypes.h"
#include "game/Tutorial/TutorialTypes.h"

namespace Kelvane::Orvo {

REFLECT(ParkCamera, colorCameraSettings)

namespace {

constexpr float TILE = ParkConstants::PARK_TILE_SIZE;
constexpr float MIN_DISTANCE_UPDATE_POSITION = 0.1f, CAMERA_REACHED_DESTINATION_DISTANCE = 0.5f;
// Negative because the same Clamp takes TILES_INTO_PARK: a positive margin keeps the position
// inside the park, a negative one lets it out.
constexpr float CAMERA_LIMIT = -8;  // so many tiles it may leave the park
constexpr float TILES_INTO_PARK = 5;
constexpr float ZOOM_SPEED = 20, ZOOM_FACTOR = 128.f / 63;
constexpr float LOCKED_ZOOM_SPEED = 60, FOCUSED_MIN_ZOOM_MODIFIER = 2.5f, NODE_ADDITION_ZOOM_DISTANCE = 100;  // units
constexpr float PANNING_SMOOTHING = 0.12f, SWIPE_DISTANCE_MULTIPLIER = 1.25f;
constexpr float EARS_AHEAD = 0.75f;  // of the way to the ground: so the park is heard, louder from close up
constexpr float SAME_ROTATION = 0.999999f;
constexpr int32_t UPDATE_PRIORITY = 20;  // before the icons, which follow it
constexpr engine::Vector2 DEFAULT_POSITION_FOR_BIG_PARK{0, -435}, DEFAULT_POSITION_FOR_SMALL_PARK{0, -260};
constexpr engine::Vector2 ABOVE_THE_COLORS{0, -9};  // their sheet covers the lower half
constexpr float DEFAULT_ZOOM = 13;
constexpr float SMALL_THINGS_SEEN_WITHIN = 260;
constexpr float FIRST_ZOOM = 0.9f;  // the player comes in and sees the land

constexpr float HAZE_FROM = 420, HAZE_TO = 2400;  // units

// In tiles: from there the park's depth, seen aslant, fits between the lower and the upper edge.
float DistanceOfWhole(const Bbox2_s& park, float pitch, float fieldOfView) {
    constexpr float MARGIN = 1.05f;
    const float slope = glm::radians(pitch), halfDepth = MARGIN * (park.m_max.y - park.m_min.y) / 2 / TILE;
    // The near edge lies halfDepth * sin below the line of sight and halfDepth * cos closer to the
    // camera, and it must stay within half the view angle. For a park 100 tiles deep, a pitch of
    // 45 degrees and a view of 60, halfDepth is 52.5 and the result about 101 tiles.
    return halfDepth * (std::sin(slope) / std::tan(glm::radians(fieldOfView / 2)) + std::cos(slope));
}

void Report(TutorialEvent kind, float value) { EventSystem::Dispatch<TutorialEvent::Tutorial>(TutorialReport{kind, value}); }

}  // namespace

// ---- Its life

void ParkCamera::OnStarted() {
    const UserSettingsData settings;
    // The settings are divided by the factor to give tiles: 64 becomes 31.5. Both limits must be
    // set before ApplyZoom, which clamps to them.
    zoomMaxDistance = static_cast<float>(settings.GetZoomOutSetting()) / ZOOM_FACTOR;
    zoomMinDistance = static_cast<float>(settings.GetZoomInSetting()) / ZOOM_FACTOR;
    currentZoomDistance = zoomMinDistance + FIRST_ZOOM * (zoomMaxDistance - zoomMinDistance);
    ApplyRotation();
    ApplyZoom();
    if (auto* const camera = Host().Get<engine::Camera>()) camera->seenWithin[SMALL_THINGS_LAYER] = SMALL_THINGS_SEEN_WITHIN;
    EventSystem::Register<ParkEditorEvent, GameStateEvent>(this);
    Runner::Run({this, &ParkCamera::Update}, UPDATE_PRIORITY, Runner::ExecutionTime::LateUpdate);
}

// Takes back the nine handlers that ListenToTouches adds. A gesture added there needs its line
// here, or it would still call a destroyed camera.
void ParkCamera::OnDestroyed() {
    InputSystem::Gestures& touches = InputSystem::Events();
    touches.onScreenInput.Remove({this, &ParkCamera::OnTouchBegan});
    touches.onTap.Remove({this, &ParkCamera::OnTouchBegan});
    touches.onHold.Remove({this, &ParkCamera::OnTouchBegan});
    touches.onDrag.Remove({this, &ParkCamera::OnDrag});
    touches.onMultiDrag.Remove({this, &ParkCamera::OnMultiDrag});
    touches.onPinch.Remove({this, &ParkCamera::OnPinch});
    touches.onTwist.Remove({this, &ParkCamera::OnTwist});
    touches.onSingleTouchEnded.Remove({this, &ParkCamera::OnSingleTouchEnded});
    touches.onMultiTouchEnded.Remove({this, &ParkCamera::OnMultiTouchEnded});
    // At shutdown the event system may be gone before the camera.
    if (EventSystem::HasInstance()) EventSystem::UnregisterFromAll(this);
    Runner::Stop({this, &ParkCamera::Update}, Runner::ExecutionTime::LateUpdate);
}

void ParkCamera::HandleEvent(const Event& gameEvent, const engine::Data&) {
    if (gameEvent.Is<GameStateEvent>()) {
        QualitySettings* const quality = QualitySettings::Instance();
        switch (gameEvent.As<GameStateEvent>()) {
            case GameStateEvent::ParkLoadingFinished:
                // Pan turns screen points into ground points through CameraUtils, so the camera is
                // made known there before touches are listened to.
                CameraUtils::SetMainCamera(Host().Get<engine::Camera>());
                CameraUtils::SetParkCamera(this);
                [[fallthrough]];
            case GameStateEvent::QuitCoasterBuildingState:
            case GameStateEvent::QuitHeatmapsState:
            case GameStateEvent::QuitParkEditorModeState:
                if (quality) quality->EnablePostProcessing();
                break;
            case GameStateEvent::HeatmapsState:  // of the town around the park nothing is left to see
                // SetDestinationPosition clamps once more, but with the wider limit, so this
                // narrower one holds.
                SetDestinationPosition(bb2d.Clamp(TargetOnGround(), TILES_INTO_PARK));
                [[fallthrough]];
            case GameStateEvent::CoasterBuildingState:
            case GameStateEvent::ParkEditorModeState:
                if (quality) quality->ForcePostProcessingOff();
                break;
            case GameStateEvent::ParkEntered:
                ListenToTouches();
                // The target may have been moved from outside until now. Without this, the first
                // smoothed movement would start from an old position.
                currentPosition = destinationPosition = TargetOnGround();
                break;
            default:
                break;
        }
        return;
    }
    // OnStarted registers for two kinds of event only, so what is no GameStateEvent must be a
    // ParkEditorEvent. Registering for a third kind needs a check here.
    switch (gameEvent.As<ParkEditorEvent>()) {
        case ParkEditorEvent::PaintingPathStart:  // with one finger; two go on moving the camera
            isMultiMovementLocked = false;
            [[fallthrough]];
        case ParkEditorEvent::MovingParkEntityStart:
        case ParkEditorEvent::PaintingFenceStarted:
        case ParkEditorEvent::BuildingCoasterStart:
        case ParkEditorEvent::ParkEditorModeTapAndDragRemoveStarted:
            // Stops drags with one finger, pinches and twists. Drags with several fingers obey
            // isMultiMovementLocked instead.
            isMovementLocked = true;
            break;
        case ParkEditorEvent::ConfirmButtonPressed:
            isMultiMovementLocked = true;
            [[fallthrough]];
        case ParkEditorEvent::CancelButtonPressed:
        case ParkEditorEvent::MovingParkEntityEnded:
        case ParkEditorEvent::PaintingFenceEnded:
        case ParkEditorEvent::DeleteButtonPressed:
        case ParkEditorEvent::BuildingCoasterEnded:
        case ParkEditorEvent::ParkEditorModeTapAndDragRemoveEnded:
            isMovementLocked = false;
            break;
        default:
            break;
    }
}

// ---- Touches. They are only noted here; the update moves the camera.

void ParkCamera::ListenToTouches() {
    InputSystem::Gestures& touches = InputSystem::Events();
    touches.onScreenInput.Add({this, &ParkCamera::OnTouchBegan});
    touches.onTap.Add({this, &ParkCamera::OnTouchBegan});
    touches.onHold.Add({this, &ParkCamera::OnTouchBegan});
    touches.onDrag.Add({this, &ParkCamera::OnDrag});
    touches.onMultiDrag.Add({this, &ParkCamera::OnMultiDrag});
    touches.onPinch.Add({this, &ParkCamera::OnPinch});
    touches.onTwist.Add({this, &ParkCamera::OnTwist});
    touches.onSingleTouchEnded.Add({this, &ParkCamera::OnSingleTouchEnded});
    touches.onMultiTouchEnded.Add({this, &ParkCamera::OnMultiTouchEnded});
}

void ParkCamera::OnTouchBegan(engine::Vector2) {
    // A finger put down halts a park that is still sliding.
    if (isPanning) StopPanning();
}
void ParkCamera::OnDrag(engine::Vector2 from, engine::Vector2 to) {
    if (!isMovementLocked && !isTranslationLocked) Pan(from, to);
}
void ParkCamera::OnMultiDrag(engine::Vector2 from, engine::Vector2 to) {
    if (!isMultiMovementLocked && !isTranslationLocked) Pan(from, to);
}
void ParkCamera::OnPinch(float ratio) {
    if (isMovementLocked) return;
    StopPanning();
    // Added up, as several pinches may arrive before the next Update takes them.
    pinchRatio += ratio;
}
void ParkCamera::OnTwist(float degrees) {
    if (isMovementLocked) return;
    StopPanning();
    yawChange += degrees;
}
// The park slides on a little: the further, the faster it was.
void ParkCamera::OnSingleTouchEnded(engine::Vector2) {
    if (!std::exchange(isHeld, false) || !isPanning || isMovementLocked) return;
    // While held, currentPosition trails behind the finger, and the gap grows with its speed. With
    // the destination at 10 and the trailing position at 6, the lead is 4 and the park slides on
    // to 15.
    const engine::Vector2 lead = destinationPosition - std::exchange(currentPosition, destinationPosition);
    destinationPosition = KeepNearPark(destinationPosition + lead * SWIPE_DISTANCE_MULTIPLIER);
}
void ParkCamera::OnMultiTouchEnded() { StopPanning(); }  // the next one begins from where it touches

// What was under the finger stays under it.
void ParkCamera::Pan(engine::Vector2 from, engine::Vector2 to) {
    // The ground point first touched is kept for the whole pan, and later calls compare against it
    // rather than against `from`.
    if (!std::exchange(isPanning, true)) panningInputPosition = CameraUtils::ScreenToGround(from);
    const engine::Vector3 moved = CameraUtils::ScreenToGround(to) - panningInputPosition;
    // Counted from where the target really is, not from the last destination. Two drags within one
    // frame would otherwise add the same way twice.
    destinationPosition = KeepNearPark(TargetOnGround() - engine::Vector2(moved.x, moved.z));
    isHeld = true;
}
void ParkCamera::StopPanning() {
    isPanning = isHeld = false;
    destinationPosition = currentPosition = TargetOnGround();
    // Otherwise the next smoothing would start with the speed of this one.
    velocity = engine::Vector3(0);
}

// ---- Once a frame

void ParkCamera::Update() {
    if (isAnimating) return;
    if (const float pinch = std::exchange(pinchRatio, 0); pinch != 0) {
        if (isTranslationLocked) {
            ZoomToFocusedPoint(pinch);
        } else {
            // Beyond the player's limit a pinch works faster, in proportion. With a limit of 30
            // tiles, a pinch of 0.1 brings the camera 2 tiles closer from 30, but 3 tiles from 45.
            currentZoomDistance -= pinch * ZOOM_SPEED * std::max(1.f, currentZoomDistance / zoomMaxDistance);
            ApplyZoom();
        }
    }
    if (yawChange != 0) {
        // With translation locked the host itself circles the focused point and the target keeps
        // its yaw.
        if (isTranslationLocked)
            Host().RotateAround(focusedPoint, engine::UP, std::exchange(yawChange, 0));
        else
            ApplyRotation();
    }
    // When both locks are set the pan is suspended, not ended: isPanning stays set and the
    // movement goes on once either is lifted.
    if (isPanning && !(isMovementLocked && isMultiMovementLocked)) isPanning = !PanOneStep();
    if (nodeDestination && glm::distance(Target().Position(), *nodeDestination) < CAMERA_REACHED_DESTINATION_DISTANCE) {
        // Destination, lock and callback are all cleared before the callback runs, so it may set
        // off for another node.
        nodeDestination.reset();
        isMovementLocked = false;
        std::exchange(onNodeReached, {})();
    }
    TellWhatChanged();
}

// Returns true on arrival, which ends the pan in Update.
bool ParkCamera::PanOneStep() {
    const float distance = glm::distance(currentPosition, destinationPosition);
    Report(TutorialEvent::Camera_Move, distance);
    if (distance < MIN_DISTANCE_UPDATE_POSITION) {
        PutTarget(destinationPosition);
        return true;
    }
    const engine::Vector3 next =
        VectorMath::SmoothDamp({currentPosition.x, 0, currentPosition.y}, {destinationPosition.x, 0, destinationPosition.y}, velocity,
                               PANNING_SMOOTHING, engine::Clock::DeltaTime());
    PutTarget({next.x, next.z});
    // A finger holds the ground itself, at once. What is smoothed only follows, and tells how fast it was when the finger lets go.
    if (isHeld) Target().SetPosition({destinationPosition.x, 0, destinationPosition.y});
    return false;
}
void ParkCamera::PutTarget(engine::Vector2 groundPosition) {
    currentPosition = groundPosition;
    Target().SetPosition({groundPosition.x, 0, groundPosition.y});
}
engine::Vector2 ParkCamera::TargetOnGround() const { return {Target().Position().x, Target().Position().z}; }
engine::Vector2 ParkCamera::KeepNearPark(engine::Vector2 groundPosition) const { return bb2d.Clamp(groundPosition, CAMERA_LIMIT); }

void ParkCamera::ApplyRotation() {
    yaw += yawChange;
    // The turn is reported and reset in one step, so that the next call does not add it again.
    Report(TutorialEvent::Camera_Rotate, std::exchange(yawChange, 0));
    Target().SetLocalEulerAngles({pitch, yaw, 0});
}
// The player's own fingers lead further away than all else: until the whole park is seen.
void ParkCamera::ApplyZoom() {
    auto* const camera = Host().Get<engine::Camera>();
    const float wholePark = camera ? DistanceOfWhole(bb2d, pitch, camera->fieldOfView) : 0;
    // The upper bound is the larger of the setting and the distance that shows the whole park.
    // Without a camera component only the setting counts. std::clamp requires that it is not below
    // zoomMinDistance.
    currentZoomDistance = std::clamp(currentZoomDistance, zoomMinDistance, std::max(wholePark, zoomMaxDistance));
    Report(TutorialEvent::Camera_Zoom, ZoomRatio());
    Host().SetLocalPosition({0, 0, -currentZoomDistance * TILE});
    if (!camera) return;
    camera->earsAhead = currentZoomDistance * TILE * EARS_AHEAD;
    // How far the zoom exceeds the player's limit, in units. The haze moves away by the same
    // amount.
    const float beyond = std::max(0.f, currentZoomDistance - zoomMaxDistance) * TILE;
    camera->hazeFrom = HAZE_FROM + beyond;  // the park stays clear
    camera->hazeTo = HAZE_TO + beyond;
}
float ParkCamera::ZoomRatio() const {
    // Equal limits would divide by zero below. The cap at 1 is for pinches that lead past
    // zoomMaxDistance.
    if (zoomMaxDistance <= zoomMinDistance) return 0;
    return std::min(1.f, (currentZoomDistance - zoomMinDistance) / (zoomMaxDistance - zoomMinDistance));
}

void ParkCamera::ZoomToFocusedPoint(float pinch) {
    const engine::Vector3 way = focusedPoint - Host().Position();
    const float distance = glm::length(way);
    // At the focused point itself there is no direction to move in, and the division below would
    // fail.
    if (distance <= 0.00001f) return;
    const float next = std::clamp(distance - LOCKED_ZOOM_SPEED * pinch, zoomMinDistance * FOCUSED_MIN_ZOOM_MODIFIER,
                                  zoomMaxDistance + NODE_ADDITION_ZOOM_DISTANCE);
    // Covers just the share of the way that leaves `next`: from 100 units with a pinch of 0.5,
    // next is 70 if the limits allow it, and the host moves 0.3 of the way.
    Host().SetPosition(Host().Position() + way * ((distance - next) / distance));
}

void ParkCamera::TellWhatChanged() {
    const engine::Vector3 target = Target().Position(), camera = Host().LocalPosition();
    const engine::Quaternion rotation = Target().Rotation();
    const bool hasMoved = std::exchange(toldTarget, target) != target, hasZoomed = std::exchange(toldCamera, camera) != camera;
    // The absolute value is needed because a quaternion and its negative are the same rotation.
    // The threshold equals about 0.16 degrees. toldRotation only changes once that is passed, so a
    // slow turn adds up until it is told.
    const bool hasTurned = std::abs(glm::dot(rotation, toldRotation)) <= SAME_ROTATION;
    if (!hasMoved && !hasZoomed && !hasTurned) return;
    EventSystem::Dispatch<CameraEvent::Camera_Update>();
    if (hasTurned) {
        toldRotation = rotation;
        EventSystem::Dispatch<CameraEvent::Camera_Rotate>();
    }
    if (hasMoved) EventSystem::Dispatch<CameraEvent::Camera_Move>();
    // With translation locked, pinches and twists move the host without touching
    // currentZoomDistance, so the ratio would say nothing about them.
    if (hasZoomed && !isTranslationLocked) EventSystem::Dispatch<CameraEvent::Camera_Zoom>(ZoomRatio());
}

// ---- Where it looks

void ParkCamera::SetDestinationPosition(engine::Vector2 groundPosition) {
    destinationPosition = KeepNearPark(groundPosition);
    isHeld = false;
    // Under a lock the target jumps there at once; otherwise Update glides it there over the next
    // frames.
    if (isMovementLocked)
        PutTarget(destinationPosition);
    else
        isPanning = true;
}
void ParkCamera::SetZoomDistance(float distance) {
    // Unlike a pinch, a command cannot pass zoomMaxDistance. ApplyZoom sees to the lower limit.
    currentZoomDistance = std::min(distance, zoomMaxDistance);
    ApplyZoom();
}
void ParkCamera::SetRotation(float newYaw) {
    yaw = newYaw;
    // Adds a twist that is noted but not yet applied to the new yaw.
    ApplyRotation();
}
void ParkCamera::ResetCamera() {
    const bool isBig = ParkManager::HasInstance() && ParkManager::Instance()->IsBigPark();
    SetDestinationPosition(isBig ? DEFAULT_POSITION_FOR_BIG_PARK : DEFAULT_POSITION_FOR_SMALL_PARK);
    SetZoomDistance(DEFAULT_ZOOM);
    SetRotation(0);
}
void ParkCamera::FocusEntityInColorMode(engine::Vector2 groundPosition) {
    if (!colorCameraSettings) return SetDestinationPosition(groundPosition + ABOVE_THE_COLORS);
    if (colorCameraSettings->resetCameraOrientation) SetRotation(0);
    // The offset's y is used along the ground, as the world's z; its own z has no effect.
    SetDestinationPosition(groundPosition + engine::Vector2(colorCameraSettings->cameraOffset.x, colorCameraSettings->cameraOffset.y));
    SetZoomDistance(colorCameraSettings->zoomLevel);
}

}  // namespace Kelvane::Orvo
