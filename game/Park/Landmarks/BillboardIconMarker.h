#pragma once
#include <string>

#include "game/Park/Landmarks/LandmarkIconMarker.h"

namespace Kelvane::Orvo {

// Offers a video for tickets, or counts down to the next one.
class BillboardIconMarker final : public LandmarkIconMarker {
public:
    REFLECTED;
    void UI_OnWatchVideo();

private:
    int32_t GetUnlockLevel() const override;
    void UpdateBubbleVisibilities() override;
    void OnUpdate() override;
    engine::SceneObject *watchBubble = nullptr, *cooldownBubble = nullptr;
    engine::Label *ticketText = nullptr, *cooldownText = nullptr;
    std::string noAdsAvailableLocLine;  // a localization key
};

}  // namespace Kelvane::Orvo
