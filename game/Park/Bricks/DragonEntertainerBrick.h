#pragma once
#include "game/Park/Bricks/InfluenceBrick.h"

namespace Kelvane::Orvo {

// Trophies around it count for more.
class DragonEntertainerBrick final : public InfluenceBrick {
public:
    static constexpr BrickType TYPE{120};
    using InfluenceBrick::InfluenceBrick;

    float GetProvidedTrophyDecorationBoost() const;  // times their decoration

protected:
    bool CanInfluence(const ParkEntity& entity) const override;
};

}  // namespace Kelvane::Orvo
