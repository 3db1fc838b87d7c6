#pragma once
#include <optional>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/resources/DataAsset.h"
#include "engine/scene/SceneObject.h"
#include "game/Camera/ColorCameraSettings.h"
#include "game/Core/Maths/Bbox2_s.h"

namespace Kelvane::Orvo {

// The camera of every park. It sits on the object of the scene's camera and looks at the object above it, its target, which stands on the
// ground and is what a pan moves. Places on the ground are the world's x and z. Found by CameraUtils::GetParkCamera.
class ParkCamera final : public engine::Component {
public:
    REFLECTED;
    float currentZoomDistance = 100, zoomMinDistance = 40;  // from the point on the ground that it looks at

    float ZoomMaxDistance() const { return zoomMaxDistance; }
    float ZoomRatio() const;  // 0 when it is closest, 1 when it is farthest

    // ---- Locks. They hold until they are taken back; some events of the park's editor set them too.
    void LockMovement(bool isLocked) { isMovementLocked = isLocked; }
    // The player's fingers turn and zoom around the focused point instead of moving.
    void LockTranslation(bool isLocked) { isTranslationLocked = isLocked; }
    void LockNodeFocus(bool isLocked) { isNodeFocusLocked = isLocked; }

    // ---- Where it looks
    void SetBB2D(const Bbox2_s& parkBounds) { bb2d = parkBounds; }
    // Pans there, or jumps while movement is locked. Stays near the park.
    void SetDestinationPosition(engine::Vector2 groundPosition);
    void SetZoomDistance(float distance);
    void SetRotation(float yaw);
    void ResetCamera();  // before the entrance
    void FocusEntityInColorMode(engine::Vector2 groundPosition);
    // The flight to a building whose construction is shown. No touch moves the camera meanwhile.
    struct PanningCallbacks {
        engine::Callback<> onShowInConstruction, onShowCompleted, onFinished;  // each once, in this order
    };
    void SetPanningDestinationAnimation(engine::Vector2 groundPosition, float yaw, PanningCallbacks callbacks);

    // ---- For the coaster editor, which takes the camera off its target. Between the first of these and the last the player can't pan.
    void SaveCurrentZoom();
    void SetCameraPositionAndRotation(const engine::Vector3& cameraPosition, const engine::Vector3& eulerAngles);
    void SetCameraPositionAndAlignToVector(const engine::Vector3& cameraPosition, const engine::Vector3& forward);
    void SetCameraPositionAndKeepOrientation(const engine::Vector3& cameraPosition, const engine::Vector3& focusedPoint);
    void SetCameraCenteredToPoint(const engine::Vector3& point, const engine::Vector3& forward);
    void SetCameraCenteredToPoint(const engine::Vector3& point, float distance);
    // Flies to a track node and answers when it is there.
    void SetCameraPositionToNode(const engine::Vector3& node, engine::Callback<> onReached = {});
    void SetCameraPositionToNodeHeight(const engine::Vector3& node, engine::Callback<> onReached = {});
    void MoveCameraHalfSpeed(const engine::Vector3& movement);
    void ApplyCameraTargetPosition(const engine::Vector3& position);  // at once; a flight to a node is over
    void ReturnCameraToNormalPosition();

private:
    void OnStarted() override;

    float zoomMaxDistance = 100;
    Bbox2_s bb2d;
    engine::Vector2 currentPosition, destinationPosition;
    std::optional<engine::Vector3> focusedPoint;
    bool isMovementLocked = false, isMultiMovementLocked = true, isTranslationLocked = false, isNodeFocusLocked = false;
    engine::Callback<> onNodeReached;
    std::shared_ptr<ColorCameraSettings> colorCameraSettings;
};

}  // namespace Kelvane::Orvo
