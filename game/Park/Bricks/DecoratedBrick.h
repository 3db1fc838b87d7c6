#pragma once
#include "game/Park/Bricks/Brick.h"

namespace Kelvane::Orvo {

// A ride is worth more to guests with props around it. Some of them do more than decorate.
class DecoratedBrick final : public Brick {
public:
    static constexpr BrickType TYPE{40};
    using Brick::Brick;

    int32_t Decoration() const;        // at most 100, with the bonuses on top
    float GiftTreeBonusValue() const;  // a ratio of the revenue
    bool IsInfluencedByGiftTreeProp() const;
    bool IsInfluencedByCanadaFireworkProp() const;
    std::optional<int32_t> FindStat(StatEnum stat, int32_t level) const override;
    static bool CanBeAffectedByProps(const ParkEntity& entity);
};

}  // namespace Kelvane::Orvo
