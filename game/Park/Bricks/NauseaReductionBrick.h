#pragma once
#include "game/Park/Bricks/InfluenceBrick.h"

namespace Kelvane::Orvo {

// Other rides around it cause less nausea.
class NauseaReductionBrick final : public InfluenceBrick {
public:
    static constexpr BrickType TYPE{200};
    using InfluenceBrick::InfluenceBrick;

    int32_t GetNauseaReduction(int32_t level) const;

protected:
    bool CanInfluence(const ParkEntity& entity) const override;
};

}  // namespace Kelvane::Orvo
