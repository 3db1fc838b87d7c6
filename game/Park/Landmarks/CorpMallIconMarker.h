#pragma once
#include "game/Park/Landmarks/LandmarkIconMarker.h"

namespace Kelvane::Orvo {

// Leads to the corporation's mall. It is shut while there are no corporations.
class CorpMallIconMarker final : public LandmarkIconMarker {
public:
    REFLECTED;

private:
    int32_t GetUnlockLevel() const override;
    bool IsFeatureEnabled() const override;
    void OpenLandmark() override;
};

}  // namespace Kelvane::Orvo
