#pragma once
#include "game/UI/Widgets/BasicUIBubble.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

// What makes up the value of the park, or on the map between the parks that of the player's company. Each kind of place shows its own
// lines; a value's parent is its line.
class ParkValueUIBubble final : public BasicUIBubble {
public:
    REFLECTED;
    void Initialize() override;

private:
    engine::Label *itemsPlacedValue = nullptr, *itemsStoredValue = nullptr, *cardUpgradesValue = nullptr, *parkExpansionsValue = nullptr,
                  *waterParkValue = nullptr, *mainParkValue = nullptr, *goldMedalsValue = nullptr, *silverMedalsValue = nullptr,
                  *bronzeMedalsValue = nullptr, *parkValue = nullptr, *parkValueLabel = nullptr;
};

}  // namespace Kelvane::Orvo
