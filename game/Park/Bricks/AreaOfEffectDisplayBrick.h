#pragma once
#include "game/Park/Bricks/DisplayBrick.h"
#include "game/Simulation/GroundMarks.h"
#include "game/Simulation/InfluenceFrames.h"

namespace Kelvane::Orvo {

struct AreaOfEffectDisplayBrickData;

// Where the entity acts: the tiles that a service covers and the paths that none does,
// or the frames of all entities with the same influence.
class AreaOfEffectDisplayBrick final : public DisplayBrick {
public:
    static constexpr BrickType TYPE{310};
    AreaOfEffectDisplayBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                             std::shared_ptr<const AreaOfEffectDisplayBrickData> data);

    void StartDisplay() override;
    void UpdateDisplay() override;
    void StopDisplay() override;

private:
    void MarkPaths();

    const std::shared_ptr<const AreaOfEffectDisplayBrickData> data;
    GroundMarks marks;
    InfluenceFrames frames;
};

}  // namespace Kelvane::Orvo
