/*
 * Declares the heliport's map marker, which overrides the common marker's hooks for opening,
 * unlock level, bubbles and updates.
 */
#pragma once
#include <memory>

#include "game/Park/Landmarks/LandmarkIconMarker.h"

namespace engine {
class Image;
class Picture;
}  // namespace engine

namespace Kelvane::Orvo {

// Shows where the helicopter is.
class HeliportIconMarker final : public LandmarkIconMarker {
public:
    REFLECTED;

private:
    void OpenLandmark() override;
    int32_t GetUnlockLevel() const override;
    void UpdateBubbleVisibilities() override;
    void OnUpdate() override;
    // Both images are tested for null before they are used, so a marker may lack either.
    engine::Image *iconImage = nullptr, *inProgressImage = nullptr;
    engine::SceneObject* inProgressBubble = nullptr;
    std::shared_ptr<engine::Picture> heartSprite, readySprite;
};

}  // namespace Kelvane::Orvo
