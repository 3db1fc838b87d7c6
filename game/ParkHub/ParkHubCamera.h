#pragma once
#include <algorithm>

#include "engine/core/Callback.h"
#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"

namespace Kelvane::Orvo {

// The camera of the map from which the parks are entered. It sits on the object of the scene's camera; its parent, the target, is what
// moves. The player may only drag it sideways, over the strip of scenarios, and only while it is not locked, which it is at first.
class ParkHubCamera final : public engine::Component {
public:
    REFLECTED;
    static constexpr float CameraTweenTime = 1.5f, CameraTweenTimeShort = 0.5f;

    void LockMovement(bool lockValue) { movementLocked = lockValue; }
    void SetCameraLimit(float lastMarkerPosX);  // the way to the right ends shortly before it
    float ClampToLimit(float x) const { return std::clamp(x, minWorldLimit.x, maxWorldLimit.x); }

    // Flies there; only `x` counts, unless it is a marker's place: that is seen from near, at the left, with room for its details.
    void SetDestinationPosition(const engine::Vector3& endValue, float tweenTime, engine::Callback<> onStart = {},
                                engine::Callback<> onComplete = {}, bool isMarker = false);

    const engine::Vector3& CameraStartingPosition() const { return cameraStartingPosition; }  // of the target, above the whole map
    engine::Vector3 CameraScenarioMapPosition() const;                                        // at the strip's left end

protected:
    void OnStarted() override;
    void OnLateUpdate() override;
    void OnDestroyed() override;

private:
    engine::SceneObject& Target() const;
    void OnTouchBegan(engine::Vector2 position);
    void OnDrag(engine::Vector2 from, engine::Vector2 to);

    engine::Vector3 cameraStartingPosition{0, 0, 0}, minWorldLimit{0, 0, 0}, maxWorldLimit{0, 0, 0}, velocity{0, 0, 0};
    float destinationX = 0, draggedX = 0;  // where the drag leads, and what of the map lies below the finger
    bool isPanning = false, movementLocked = true;
};

}  // namespace Kelvane::Orvo
