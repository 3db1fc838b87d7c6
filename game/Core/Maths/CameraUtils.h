#pragma once
#include <optional>

#include "engine/core/Vectors.h"

namespace engine {
class Camera;
class Collider;
}  // namespace engine

namespace Kelvane::Orvo {

class ParkCamera;
class ParkHubCamera;

// Leads from points of the screen into the world and back, by the camera that the open park or hub has named. Screen points are pixels.
// Without a camera nothing is hit or seen, and every point is zero.
class CameraUtils {
public:
    static engine::Camera* MainCamera();
    static void SetMainCamera(engine::Camera* camera);
    static ParkCamera* GetParkCamera();
    static void SetParkCamera(ParkCamera* camera);
    static ParkHubCamera* GetParkHubCamera();
    static void SetParkHubCamera(ParkHubCamera* camera);
    static engine::Vector3 ScreenCenter();

    // What lies under a screen point on the level `height`, dropped to the ground. For a level view it is where the camera stands.
    static engine::Vector3 ScreenToGround(engine::Vector2 screenInputPosition, float height = 0);
    // The same on the upright plane at z = `distance`; only x counts.
    static engine::Vector3 ScreenToScreen(engine::Vector2 screenInputPosition, float distance);

    static engine::Collider* RaycastFromInput(engine::Vector2 screenInputPosition);
    // Whether it is under the point and within the park, whatever stands before it.
    static bool ScreenToCollider(engine::Vector2 screenInputPosition, engine::Collider* collider);

    // How far a thing may be off the screen on each side and still count as seen.
    struct Offsets {
        float left = 0, right = 0, bottom = 0, top = 0;
    };
    // `objectPositionInCamera`: pixels and depth.
    static bool Is2DObjectOnCamera(const engine::Vector3& objectWorldPosition, const Offsets& offsets,
                                   engine::Vector3& objectPositionInCamera);
};

}  // namespace Kelvane::Orvo
