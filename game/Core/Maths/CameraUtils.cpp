/*
 * Holds the cameras of the current run and turns screen points into world points by a ray through
 * the main camera. The conversions meet that ray with a plane, the picking functions test it
 * against colliders, and the visibility test goes the other way, from the world to the screen. The
 * main camera is looked up at each call, so a change by SetMainCamera counts from the next call
 * on.
 */
#include "game/Core/Maths/CameraUtils.h"

#include "engine/app/Engine.h"
#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "engine/physics/Collider.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/DebugTools.h"
#include "game/Park/ParkManager.h"
#include "game/ParkHub/ParkHubCamera.h"

namespace Kelvane::Orvo {
namespace {

// The three are set independently: naming a park or hub camera does not make it the main one.
struct State {
    engine::Ref<engine::Camera> mainCamera;
    engine::Ref<ParkCamera> parkCamera;
    engine::Ref<ParkHubCamera> parkHubCamera;
};
engine::PerRun<State> state;

// Where the ray through a screen point meets the plane that lies at `distance` along an axis; its origin when it runs along the plane.
engine::Vector3 MeetPlane(engine::Vector2 screenPoint, int axis, float distance) {
    const engine::Camera* camera = CameraUtils::MainCamera();
    if (!camera) return engine::Vector3(0);
    const engine::Ray ray = camera->RayThrough(screenPoint);
    // Keeps the division below from a divisor of zero or nearly zero.
    if (engine::Approximately(ray.direction[axis], 0)) return ray.origin;
    // The fraction is how many times the direction fits between origin and plane. From height 20
    // with a direction of -0.5 in y, the level 0 is (0 - 20) / -0.5 = 40 directions away.
    return ray.origin + ray.direction * ((distance - ray.origin[axis]) / ray.direction[axis]);
}

}  // namespace

engine::Camera* CameraUtils::MainCamera() { return state->mainCamera.Get(); }
void CameraUtils::SetMainCamera(engine::Camera* camera) { state->mainCamera = camera; }
ParkCamera* CameraUtils::GetParkCamera() { return state->parkCamera.Get(); }
void CameraUtils::SetParkCamera(ParkCamera* camera) { state->parkCamera = camera; }
ParkHubCamera* CameraUtils::GetParkHubCamera() { return state->parkHubCamera.Get(); }
void CameraUtils::SetParkHubCamera(ParkHubCamera* camera) { state->parkHubCamera = camera; }

// Rounded down to whole pixels: a screen 1125 wide has its centre at 562.
engine::Vector3 CameraUtils::ScreenCenter() { return {glm::floor(engine::Engine::Get().GetHost().ScreenSize() / 2.f), 1}; }

engine::Vector3 CameraUtils::ScreenToGround(engine::Vector2 screenInputPosition, float height) {
    const engine::Vector3 point = MeetPlane(screenInputPosition, 1, height);
    return {point.x, 0, point.z};
}

engine::Vector3 CameraUtils::ScreenToScreen(engine::Vector2 screenInputPosition, float distance) {
    return {MeetPlane(screenInputPosition, 2, distance).x, 0, 0};
}

engine::Collider* CameraUtils::RaycastFromInput(engine::Vector2 screenInputPosition) {
    const engine::Camera* camera = MainCamera();
    // No camera and no hit both end as an empty optional, so the one test below covers both.
    const auto hit = camera ? engine::Collider::FirstHit(camera->RayThrough(screenInputPosition)) : std::nullopt;
    return hit ? hit->collider : nullptr;
}

bool CameraUtils::ScreenToCollider(engine::Vector2 screenInputPosition, engine::Collider* collider) {
    const engine::Camera* camera = MainCamera();
    if (!camera || !collider) return false;
    // The size of the park's world goes into the hit test below. A missing park or world is
    // therefore logged as an error, while a missing camera or collider is answered with a quiet
    // false.
    const ParkManager* park = ParkManager::Instance();
    if (!park || !park->worldObject) {
        DebugTools::LogError(park ? "ScreenToCollider: current ParkManager's world is null"
                                  : "ScreenToCollider: current ParkManager is null");
        return false;
    }
    const float height = camera->Host().Position().y;
    const float width = 10.f * static_cast<float>(park->worldObject->WorldWidthSize());
    const float depth = 10.f * static_cast<float>(park->worldObject->WorldHeightSize());
    return collider->HitBy(camera->RayThrough(screenInputPosition), height * height + width * depth).has_value();
}

bool CameraUtils::Is2DObjectOnCamera(const engine::Vector3& objectWorldPosition, const Offsets& offsets,
                                     engine::Vector3& objectPositionInCamera) {
    const engine::Camera* camera = MainCamera();
    // Written before the early return, so that the caller's variable has a value even when there
    // is no camera.
    objectPositionInCamera = camera ? camera->ToScreen(objectWorldPosition) : engine::Vector3(0);
    if (!camera) return false;
    const engine::Vector2 screen = engine::Engine::Get().GetHost().ScreenSize();
    const engine::Vector3& p = objectPositionInCamera;
    // The limits themselves still count as seen: with a left offset of 50, a point at x = -50
    // passes and one at -51 does not. Only x and y decide; the depth is handed out but not tested.
    return p.x >= -offsets.left && p.x <= screen.x + offsets.right && p.y >= -offsets.bottom && p.y <= screen.y + offsets.top;
}

}  // namespace Kelvane::Orvo
