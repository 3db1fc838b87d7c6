#pragma once
#include <memory>

#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

struct CoverageBrickData;

// The entity serves the paths around it with one kind of service. The stat of its data is the share of the park that is served,
// in per cent.
class RealCoverageBrick final : public Brick {
public:
    static constexpr BrickType TYPE{260};
    RealCoverageBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card, std::shared_ptr<const CoverageBrickData> data);

    std::optional<int32_t> FindStat(StatEnum stat, int32_t level) const override;
    CoverageTypeEnum GetCoverage() const override;
    std::shared_ptr<const PlacementIndicatorData> GetPlacementIndicator() const override;

private:
    const std::shared_ptr<const CoverageBrickData> data;
};

}  // namespace Kelvane::Orvo
