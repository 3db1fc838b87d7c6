#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// The camera of the map from which the parks are entered. It sits on the object of the scene's camera; its parent is what moves. The player
// may only move it sideways, and only while it is not locked, which it is at first.
class ParkHubCamera final : public engine::Component {
public:
    REFLECTED;
    static constexpr float DefaultZoom = -7.5f, CameraTweenTime = 1.5f, CameraTweenTimeShort = 0.5f;

    void LockMovement(bool lockValue) { movementLocked = lockValue; }
    void SetCameraLimit(float lastMarkerPosX);  // the way to the right ends shortly before it

    // Flies there. `isMarker`: the place is a marker's, and the camera stops a little beside it, as the screen's shape wants.
    void SetDestinationPosition(const engine::Vector3& endValue, float tweenTime, engine::Callback<> onStart = {},
                                engine::Callback<> onComplete = {}, bool isMarker = false);
    void SetZoomDist(float destZ, bool isMarkerZoom, bool shouldAnimate);

    const engine::Vector3& CameraStartingPosition() const { return cameraStartingPosition; }
    engine::Vector3 CameraScenarioMapPosition() const;

private:
    void OnStarted() override;

    float DefaultCameraFieldOfView = 29, IpadCameraFieldOfView = 38, AndroidTabletCameraFieldOfView = 32;
    engine::Vector3 cameraStartingPosition{0, 0, 0}, minWorldLimit{0, 0, 0}, maxWorldLimit{0, 0, 0}, destinationPosition{0, 0, 0};
    bool movementLocked = true;
};

}  // namespace Kelvane::Orvo
