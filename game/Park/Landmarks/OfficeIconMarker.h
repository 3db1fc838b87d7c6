#pragma once
#include <memory>

#include "game/Park/Landmarks/LandmarkIconMarker.h"

namespace Kelvane::Orvo {

// Offers to collect the whole park, for hearts or for a video.
class OfficeIconMarker final : public LandmarkIconMarker {
public:
    REFLECTED;
    void UI_OnCollectAll();
    void UI_OnAdCollectAll();
    void UI_OnCooldownAd();  // not yet

private:
    int32_t GetUnlockLevel() const override;
    void UpdateBubbleVisibilities() override;
    void OnUpdate() override;
    engine::Label *amountHeartText = nullptr, *cooldownText = nullptr;
    engine::SceneObject *collectButton = nullptr, *watchBubble = nullptr, *cooldownBubble = nullptr;
    std::string noAdsAvailableLocLine;  // a localization key
};

}  // namespace Kelvane::Orvo
