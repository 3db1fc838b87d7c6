#pragma once
#include <cstdint>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Park/Landmarks/LandmarksManagerTypes.h"

namespace engine {
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

// The marker above a landmark: a lock with the player level that opens it, or an icon that leads to the landmark's screen, through a bubble
// with its offer where it has one.
class LandmarkIconMarker : public engine::Component {
public:
    REFLECTED;
    LandmarkMarkerEnum LandmarkType() const { return landmarkType; }
    engine::Vector3 IconMarkerPosition() const;  // in the world, above its building, which may be put in its place late

    void OpenLandmarkBubble();
    bool CloseLandmarkBubble();  // answers whether it was open
    // The player's level, money or the landmark's state have changed.
    void UpdateIconMarkerToUse() { UpdateBubbleVisibilities(); }
    void UI_IconButtonPressed();
    void UI_LockedButtonPressed() { UI_IconButtonPressed(); }
    void UI_LandmarkBubblePressed() { CloseLandmarkBubble(); }

protected:
    enum class LockState : int32_t { FeatureDeactivated, TooLowLevel, Ready };
    LockState GetLockState() const;
    virtual bool IsFeatureEnabled() const;
    virtual int32_t GetUnlockLevel() const = 0;
    virtual void OpenLandmark() {}  // the landmark's screen, for those that have one
    virtual void UpdateBubbleVisibilities();
    static void ShowHeartPrice(engine::SceneObject* button, int32_t hearts);  // grey when it is too dear. It can be pressed then too
    void OnEnabled() override { OnLateUpdate(); }  // else it would be seen in the middle of the screen for a frame
    void OnStarted() override;
    void OnUpdate() override;  // looks at itself every 30 seconds
    void OnLateUpdate() override;

    engine::SceneObject *lockedBubble = nullptr, *iconBubble = nullptr, *landmarkBubble = nullptr;
    engine::SceneObject *requiredLevelBubbleContent = nullptr, *confirmBubbleContent = nullptr;  // in the landmark's bubble
    engine::Label* requiredLevelText = nullptr;
    bool openSubBubble = false;  // the bubble comes first although the landmark is ready

private:
    LandmarkMarkerEnum landmarkType = LandmarkMarkerEnum::Count;
    engine::Vector3 iconOffset{0, 0, 0};
    double nextTime = 0;
};

}  // namespace Kelvane::Orvo
