/*
 * Declares a display whose start is simply an update, with a list of the entities it has marked
 * carried from one call to the next.
 */
#pragma once
#include <vector>

#include "game/Park/Bricks/DisplayBrick.h"

namespace Kelvane::Orvo {

struct InfluenceTooltipDisplayBrickData;

// The value of an influence above each entity that has it.
class InfluenceTooltipDisplayBrick final : public DisplayBrick {
public:
    static constexpr BrickType TYPE{290};
    InfluenceTooltipDisplayBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                                 std::shared_ptr<const InfluenceTooltipDisplayBrickData> data);

    void StartDisplay() override { UpdateDisplay(); }
    void UpdateDisplay() override;
    void StopDisplay() override;

private:
    const std::shared_ptr<const InfluenceTooltipDisplayBrickData> data;
    // Refs, because a listed entity may go before its tooltip is hidden.
    std::vector<engine::Ref<ParkEntity>> entitiesWithTooltip;
};

}  // namespace Kelvane::Orvo
