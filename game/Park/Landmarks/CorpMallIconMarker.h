#pragma once
#include "game/Park/Landmarks/LandmarkIconMarker.h"

namespace Kelvane::Orvo {

// Leads to the corporation's mall. It is shut while there are no corporations.
class CorpMallIconMarker final : public LandmarkIconMarker {
public:
    REFLECTED;

private:
    int32_t GetUnlockLevel() const override { return 0; }
    bool IsFeatureEnabled() const override;
};

}  // namespace Kelvane::Orvo
