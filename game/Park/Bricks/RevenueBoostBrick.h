#pragma once
#include "game/Park/Bricks/InfluenceBrick.h"

namespace Kelvane::Orvo {

// Buildings around it earn more, if they fit its theme and type.
class RevenueBoostBrick final : public InfluenceBrick {
public:
    static constexpr BrickType TYPE{170};
    using InfluenceBrick::InfluenceBrick;

    int32_t GetRevenue(int32_t level) const;  // in per cent

protected:
    bool CanInfluence(const ParkEntity& entity) const override;
};

}  // namespace Kelvane::Orvo
