#pragma once
#include "game/Park/Landmarks/LandmarkIconMarker.h"

namespace Kelvane::Orvo {

// Leads to the mini-games in the arcade palace.
class MinigamesIconMarker final : public LandmarkIconMarker {
public:
    REFLECTED;

private:
    int32_t GetUnlockLevel() const override;
    bool IsFeatureEnabled() const override;
    void OpenLandmark() override;
};

}  // namespace Kelvane::Orvo
