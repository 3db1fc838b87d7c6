#pragma once
#include <vector>

#include "game/Park/Bricks/DisplayBrick.h"

namespace Kelvane::Orvo {

struct InfluenceHighlightDisplayBrickData;

// A tint on each entity that has an influence, and a paler one on those that have it from others.
class InfluenceHighlightDisplayBrick final : public DisplayBrick {
public:
    static constexpr BrickType TYPE{300};
    InfluenceHighlightDisplayBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                                   std::shared_ptr<const InfluenceHighlightDisplayBrickData> data);

    void StartDisplay() override { UpdateDisplay(); }
    void UpdateDisplay() override;
    void StopDisplay() override;

private:
    const std::shared_ptr<const InfluenceHighlightDisplayBrickData> data;
    std::vector<engine::Ref<ParkEntity>> entitiesHighlightedByOwner, entitiesHighlightedByOthers;
};

}  // namespace Kelvane::Orvo
