#pragma once
#include "engine/animation/Tween.h"
#include "engine/core/Callback.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// The camera of the map from which the parks are entered. It sits on the object of the scene's camera; its parent, the target, is what moves. The
// player may only move it sideways, and only while it is not locked, which it is at first.
class ParkHubCamera final : public engine::Component {
public:
    REFLECTED;
    static constexpr float DefaultZoom = -7.5f, CameraTweenTime = 1.5f, CameraTweenTimeShort = 0.5f;

    void LockMovement(bool lockValue) { movementLocked = lockValue; }
    void SetCameraLimit(float lastMarkerPosX);  // the way goes from above the scenarios' map to shortly before the last of its markers

    // Flies there. `isMarker`: the place is a marker's, and the camera stops a little beside it, as the screen's shape wants.
    void SetDestinationPosition(const engine::Vector3& endValue, float tweenTime, engine::Callback<> onStart = {},
                                engine::Callback<> onComplete = {}, bool isMarker = false);
    void SetZoomDist(float destZ, bool isMarkerZoom, bool shouldAnimate);  // `isMarkerZoom`: by the z of a marker

    const engine::Vector3& CameraStartingPosition() const { return cameraStartingPosition; }
    engine::Vector3 CameraScenarioMapPosition() const;  // where it starts, on a map without one

protected:
    void OnCreated() override;
    void OnDestroyed() override;
    void OnLateUpdate() override;

private:
    engine::SceneObject& Target() const;
    void ListenToTouches(bool on);
    void OnTouch(engine::Vector2) { StopPanning(); }
    void OnTurnOrPinch(float) { StopPanning(); }
    void Pan(engine::Vector2 from, engine::Vector2 to);
    void StopPanning();
    void PutTarget(float x);

    engine::SceneObject* cameraScenarioMap = nullptr;  // marks the place above that map; may be none
    float DefaultCameraFieldOfView = 29, IpadCameraFieldOfView = 38, AndroidTabletCameraFieldOfView = 32;  // degrees
    engine::Vector3 cameraStartingPosition{0, 0, 0};
    float minWorldLimit = 0, maxWorldLimit = 0, destination = 0, grabbed = 0;  // x; the last is the place of the map under the finger
    engine::Vector3 cameraVelocity{0, 0, 0};
    engine::TweenPointer flight, zoom;
    bool movementLocked = true, isPanning = false;
};

}  // namespace Kelvane::Orvo
