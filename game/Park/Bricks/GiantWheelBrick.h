#pragma once
#include "game/Park/Bricks/InfluenceBrick.h"

namespace Kelvane::Orvo {

// Other rides around it are more exciting.
class GiantWheelBrick final : public InfluenceBrick {
public:
    static constexpr BrickType TYPE{160};
    using InfluenceBrick::InfluenceBrick;

    int32_t GetExcitementBonus(int32_t level) const;  // in per cent

protected:
    bool CanInfluence(const ParkEntity& entity) const override;
};

}  // namespace Kelvane::Orvo
