#pragma once
#include "game/Park/Landmarks/LandmarkIconMarker.h"

namespace Kelvane::Orvo {

// Leads to the mall.
class MallIconMarker final : public LandmarkIconMarker {
public:
    REFLECTED;

private:
    int32_t GetUnlockLevel() const override;
    void OpenLandmark() override;
};

}  // namespace Kelvane::Orvo
