/*
 * Declares a display that hands each call on to the displays that it owns.
 */
#pragma once
#include <vector>

#include "game/Park/Bricks/DisplayBrick.h"

namespace Kelvane::Orvo {

struct CompositeDisplayBrickData;

// Several displays at once.
class CompositeDisplayBrick final : public DisplayBrick {
public:
    static constexpr BrickType TYPE{320};
    CompositeDisplayBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                          const std::shared_ptr<const CompositeDisplayBrickData>& data);

    void StartDisplay() override;
    void UpdateDisplay() override;
    void StopDisplay() override;

private:
    // Filled by the constructor alone and without null entries, so the loops over it need no
    // check.
    std::vector<std::shared_ptr<DisplayBrick>> displayBricks;
};

}  // namespace Kelvane::Orvo
