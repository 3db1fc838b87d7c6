// How others lead the park's camera: to the nodes of a coaster's track, and to a building that is shown.
#include <algorithm>
#include <utility>

#include "engine/animation/Tween.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/VectorMath.h"
#include "game/Park/ParkConstants.h"

namespace Kelvane::Orvo {
namespace {

constexpr float TILE = ParkConstants::PARK_TILE_SIZE;
constexpr float TWEEN_TIME = 0.15f, COASTER_EDIT_TWEEN_TIME = 0.225f, COASTER_MOVEMENT_MULTIPLIER = 0.5f;
// The flight to a building
constexpr float CAMERA_ZOOM_DISTANCE = 13, MOVEMENT_SECONDS = 1.5f, ZOOM_SECONDS = 1.5f, ROTATION_SECONDS = 1;
constexpr float SHARE_OF_CONSTRUCTION = 0.5f, SHARE_OF_COMPLETION = 0.9f;

}  // namespace

void ParkCamera::StopFlying() {
    engine::KillTweens(Host());
    engine::KillTweens(Target());
}

// In the world, while the target stays where it is.
void ParkCamera::Fly(const engine::Vector3& cameraPosition, std::optional<engine::Vector3> eulerAngles) {
    StopFlying();
    isOffTarget = true;
    // MoveTo counts from the parent, so the world position is converted once, at the start; that
    // holds only while the target stands still.
    engine::MoveTo(Host(), Target().PointToLocal(cameraPosition), TWEEN_TIME);
    // The parent's turn is taken out: with the target at yaw 30 and a wanted yaw of 90, the camera
    // itself turns to 60.
    if (eulerAngles) engine::TurnTo(Host(), glm::inverse(Target().Rotation()) * engine::FromEulerAngles(*eulerAngles), TWEEN_TIME);
}

void ParkCamera::SaveCurrentZoom() { savedLocalPosition = Host().LocalPosition(); }
void ParkCamera::SetCameraPositionAndRotation(const engine::Vector3& cameraPosition, const engine::Vector3& eulerAngles) {
    SaveCurrentZoom();
    if (!isMovementLocked) Fly(cameraPosition, eulerAngles);
}
void ParkCamera::SetCameraPositionAndAlignToVector(const engine::Vector3& cameraPosition, const engine::Vector3& forward) {
    if (!isMovementLocked) Fly(cameraPosition, VectorMath::YawPitchFromForward(forward));
}
// Flies back to the offset that SaveCurrentZoom kept, so that must have run before. The movement
// lock isn't asked here.
void ParkCamera::SetCameraCenteredToPoint(const engine::Vector3& point, const engine::Vector3& forward) {
    focusedPoint = point;
    Fly(Target().PointToWorld(savedLocalPosition), VectorMath::YawPitchFromForward(forward));
}
void ParkCamera::SetCameraCenteredToPoint(const engine::Vector3& point, float distance) {
    if (isMovementLocked) return;
    focusedPoint = point;
    // Backs away from the point against the view direction, in world units, not tiles: for a point
    // at z 20, a view along +z and a distance of 10, the camera goes to z 10.
    Fly(point - Host().Forward() * distance, {});
}

// The target comes to the node, and the camera at most halfway up above it.
void ParkCamera::FocusNode(const engine::Vector3& node, const engine::Vector3& localPosition, engine::Callback<> onReached) {
    StopFlying();
    StopPanning();  // a park that still slides would lead the target elsewhere
    isMovementLocked = isOffTarget = true;
    focusedPoint = node;
    // While this is set, ApplyCameraTargetPosition and ReturnCameraToNormalPosition know that they
    // have to take back the lock.
    nodeDestination = node;
    onNodeReached = std::move(onReached);
    engine::MoveInWorld(Target(), node, COASTER_EDIT_TWEEN_TIME);
    engine::MoveTo(Host(), localPosition, COASTER_EDIT_TWEEN_TIME);
}
void ParkCamera::SetCameraPositionToNode(const engine::Vector3& node, engine::Callback<> onReached) {
    // Limited in tiles: with zoom limits of 5 and 40, a camera 30 tiles away comes to 20. clamp
    // needs a minimum no greater than half the maximum.
    const float distance = std::clamp(std::abs(Host().LocalPosition().z) / TILE, zoomMinDistance, zoomMaxDistance / 2) * TILE;
    FocusNode(node, Host().LocalRotation() * engine::Vector3(0, 0, -distance), std::move(onReached));
}
void ParkCamera::SetCameraPositionToNodeHeight(const engine::Vector3& node, engine::Callback<> onReached) {
    const engine::Vector3 local = Host().LocalPosition();
    FocusNode(node, {local.x, local.y, -std::min(std::abs(local.z), zoomMaxDistance / 2 * TILE)}, std::move(onReached));
}

void ParkCamera::MoveCameraHalfSpeed(const engine::Vector3& movement) {
    isOffTarget = true;
    Host().SetPosition(Host().Position() + movement * COASTER_MOVEMENT_MULTIPLIER);
}
void ParkCamera::ApplyCameraTargetPosition(const engine::Vector3& position) {
    StopFlying();
    Target().SetPosition(position);
    // Without a node destination the lock came from elsewhere and stays.
    if (nodeDestination) isMovementLocked = false;
    nodeDestination.reset();
    onNodeReached = {};
}

// The target moves to where the camera now looks at the ground, so that the player sees no jump.
void ParkCamera::ReturnCameraToNormalPosition() {
    // A second call, or one while the camera is still on its target, changes nothing.
    if (!std::exchange(isOffTarget, false)) return;
    StopFlying();
    if (std::exchange(nodeDestination, {})) isMovementLocked = false;
    onNodeReached = {};
    // Both are read before anything moves, because the camera hangs on the target and is carried
    // along with it.
    const engine::Vector3 camera = Host().Position(), old = Target().Position();
    const float heightAboveTarget = camera.y - old.y;
    // Extends the line from the camera through the target down to height 0: from 30 over a target
    // at 10 the factor is 30 / 20 = 1.5, and 30 - 20 * 1.5 = 0. A camera level with the target or
    // below it has no such point ahead, so the old place is kept.
    const engine::Vector3 ground = heightAboveTarget > 0.01f ? camera + (old - camera) * (camera.y / heightAboveTarget) : old;
    currentZoomDistance = std::min(glm::distance(camera, ground) / TILE, zoomMaxDistance);
    // Must be read before the next line clears the camera's own rotation.
    yaw = Host().EulerAngles().y;
    Host().SetLocalRotation({1, 0, 0, 0});
    SetRotation(yaw);
    ApplyZoom();
    PutTarget(KeepNearPark({ground.x, ground.z}));
    StopPanning();
}

// ---- The flight to a building

void ParkCamera::SetPanningDestinationAnimation(engine::Vector2 groundPosition, float newYaw, PanningCallbacks callbacks) {
    StartTask(FlyToConstruction(KeepNearPark(groundPosition), newYaw, std::move(callbacks)));
}
// The parameters are taken by value because the coroutine lives on after its caller has returned.
engine::Task<> ParkCamera::FlyToConstruction(engine::Vector2 groundPosition, float newYaw, PanningCallbacks callbacks) {
    isAnimating = true;
    yaw = newYaw;
    currentZoomDistance = CAMERA_ZOOM_DISTANCE;
    const auto movement = engine::MoveInWorld(Target(), {groundPosition.x, 0, groundPosition.y}, MOVEMENT_SECONDS);
    movement->SetEase(engine::Ease::InOutSine);
    engine::MoveTo(Host(), {0, 0, -CAMERA_ZOOM_DISTANCE * TILE}, ZOOM_SECONDS)->SetEase(engine::Ease::InOutSine);
    engine::TurnTo(Target(), engine::FromEulerAngles({pitch, newYaw, 0}), ROTATION_SECONDS)->SetEase(engine::Ease::OutSine);
    while (!movement->IsDone()) {
        // Each callback is emptied before it is called, so it runs once. At most one runs per
        // frame, and the second has to wait until the first is gone.
        if (movement->Elapsed() >= SHARE_OF_CONSTRUCTION && callbacks.onShowInConstruction)
            std::exchange(callbacks.onShowInConstruction, {})();
        else if (movement->Elapsed() >= SHARE_OF_COMPLETION && callbacks.onShowCompleted)
            std::exchange(callbacks.onShowCompleted, {})();
        co_await engine::NextFrame();
    }
    // After a long frame the movement can be over before the loop got to both; what is left is
    // called here, still in order.
    std::exchange(callbacks.onShowInConstruction, {})();
    std::exchange(callbacks.onShowCompleted, {})();
    PutTarget(groundPosition);
    StopPanning();
    // Cleared first, so that onFinished already finds the animation over.
    isAnimating = false;
    callbacks.onFinished();
}

}  // namespace Kelvane::Orvo
