#pragma once
#include "game/Park/Landmarks/LandmarkIconMarker.h"

namespace Kelvane::Orvo {

// Leads to the corporation's mall. It shows only while there are corporations.
class CorpMallIconMarker final : public LandmarkIconMarker {
public:
    REFLECTED;
    void UI_OpenCorpMall() { OpenLandmark(); }

private:
    int32_t GetUnlockLevel() const override;
    void OpenLandmark() override;
    bool IsFeatureEnabled() const override;
};

}  // namespace Kelvane::Orvo
