#pragma once
#include <memory>
#include <optional>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/resources/DataAsset.h"
#include "engine/scene/SceneObject.h"
#include "game/Camera/ColorCameraSettings.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Maths/Bbox2_s.h"

namespace Kelvane::Orvo {

// The camera of every park. It sits on the object of the scene's camera and looks at the object above it, its target, which stands on the
// ground and is what a pan moves. Places on the ground are the world's x and z, its distance from there counts in tiles. Found by
// CameraUtils::GetParkCamera once the park has loaded; the player moves it from ParkEntered on.
class ParkCamera final : public engine::Component, public IEventObserver {
public:
    REFLECTED;
    float currentZoomDistance = 0, zoomMinDistance = 0;

    float ZoomRatio() const;  // 0 when it is closest, 1 when it is farthest

    // ---- Locks. They hold until they are taken back; some events of the park's editor set them too.
    void LockMovement(bool isLocked) { isMovementLocked = isLocked; }
    // The player's fingers turn and zoom around the focused point instead of moving.
    void LockTranslation(bool isLocked) { isTranslationLocked = isLocked; }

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

    // ---- For the coaster editor, which takes the camera off its target (ParkCameraFocus.cpp). Between the first of these and the last the
    // player can't pan.
    void SaveCurrentZoom();
    void SetCameraPositionAndRotation(const engine::Vector3& cameraPosition, const engine::Vector3& eulerAngles);
    void SetCameraPositionAndAlignToVector(const engine::Vector3& cameraPosition, const engine::Vector3& forward);
    void SetCameraCenteredToPoint(const engine::Vector3& point, const engine::Vector3& forward);
    void SetCameraCenteredToPoint(const engine::Vector3& point, float distance);
    // Flies to a track node and answers when it is there.
    void SetCameraPositionToNode(const engine::Vector3& node, engine::Callback<> onReached = {});
    void SetCameraPositionToNodeHeight(const engine::Vector3& node, engine::Callback<> onReached = {});
    void MoveCameraHalfSpeed(const engine::Vector3& movement);
    void ApplyCameraTargetPosition(const engine::Vector3& position);  // at once; a flight to a node is over
    void ReturnCameraToNormalPosition();

    // The render layer of what nobody can make out from afar: it is not drawn there.
    static constexpr size_t SMALL_THINGS_LAYER = 14;

    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;

protected:
    void OnStarted() override;
    void OnDestroyed() override;

private:
    engine::SceneObject& Target() const { return *Host().Parent(); }
    void ListenToTouches();
    void OnDrag(engine::Vector2 from, engine::Vector2 to);
    void OnMultiDrag(engine::Vector2 from, engine::Vector2 to);
    void OnPinch(float ratio);
    void OnTwist(float degrees);
    void OnSingleTouchEnded(engine::Vector2 position);
    void OnMultiTouchEnded();
    void OnTouchBegan(engine::Vector2 position);

    void Update();  // once a frame, after all others have moved
    void ApplyZoom();
    void ApplyRotation();
    void Pan(engine::Vector2 from, engine::Vector2 to);
    bool PanOneStep();
    void StopPanning();
    void PutTarget(engine::Vector2 groundPosition);
    engine::Vector2 TargetOnGround() const;
    engine::Vector2 KeepNearPark(engine::Vector2 groundPosition) const;
    void ZoomToFocusedPoint(float pinch);
    void TellWhatChanged();

    void Fly(const engine::Vector3& cameraPosition, std::optional<engine::Vector3> eulerAngles);
    void StopFlying();
    void FocusNode(const engine::Vector3& node, const engine::Vector3& localPosition, engine::Callback<> onReached);
    engine::Task<> FlyToConstruction(engine::Vector2 groundPosition, float yaw, PanningCallbacks callbacks);

    std::shared_ptr<ColorCameraSettings> colorCameraSettings;
    float zoomMaxDistance = 0, pitch = 45, yaw = 0;
    Bbox2_s bb2d;
    engine::Vector2 currentPosition{0, 0}, destinationPosition{0, 0};
    engine::Vector3 velocity{0, 0, 0}, panningInputPosition{0, 0, 0};
    float pinchRatio = 0, yawChange = 0;                          // what the fingers have done since the last update
    bool isPanning = false, isHeld = false, isAnimating = false;  // held: by a finger
    bool isMovementLocked = false, isMultiMovementLocked = true, isTranslationLocked = false;

    engine::Vector3 focusedPoint{0, 0, 0}, savedLocalPosition{0, 0, 0};
    std::optional<engine::Vector3> nodeDestination;
    engine::Callback<> onNodeReached;
    bool isOffTarget = false;

    // As they were last told of
    engine::Vector3 toldTarget{0, 0, 0}, toldCamera{0, 0, 0};
    engine::Quaternion toldRotation{1, 0, 0, 0};
};

}  // namespace Kelvane::Orvo
