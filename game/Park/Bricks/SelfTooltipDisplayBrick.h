/*
 * Puts one stat of an entity on display from StartDisplay until StopDisplay, with UpdateDisplay
 * reading the value again in between.
 */
#pragma once
#include "game/Park/Bricks/DisplayBrick.h"

namespace Kelvane::Orvo {

// The declaration is enough here, since only a pointer to it is held.
struct SelfTooltipDisplayBrickData;

// The value of a stat above the entity itself.
class SelfTooltipDisplayBrick final : public DisplayBrick {
public:
    static constexpr BrickType TYPE{280};
    SelfTooltipDisplayBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                            std::shared_ptr<const SelfTooltipDisplayBrickData> data);

    void StartDisplay() override;
    void UpdateDisplay() override;
    void StopDisplay() override;

private:
    const std::shared_ptr<const SelfTooltipDisplayBrickData> data;
};

}  // namespace Kelvane::Orvo
