#pragma once
#include <vector>

#include "game/Park/Bricks/DisplayBrick.h"

namespace Kelvane::Orvo {

class Tile;
struct AreaOfEffectDisplayBrickData;

// Where the entity acts: the tiles that a service covers and the paths that none does, or the frames of all entities with the same influence.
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
    std::vector<engine::Ref<Tile>> tiles;  // from the park's pool
    std::vector<engine::Ref<ParkEntity>> entitiesDisplayingInfluence;
};

}  // namespace Kelvane::Orvo
