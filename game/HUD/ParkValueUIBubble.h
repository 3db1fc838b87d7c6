#pragma once
#include <vector>

#include "game/UI/Widgets/BasicUIBubble.h"

namespace engine {
class Label;
}

namespace Kelvane::Orvo {

class ParkValueUIItem;

// What makes up the value of the park, or on the map between the parks that of the player's company. Each kind of place shows its own
// lines.
class ParkValueUIBubble final : public BasicUIBubble {
public:
    REFLECTED;
    void Initialize() override;

private:
    engine::Label *itemsPlacedValue = nullptr, *itemsStoredValue = nullptr, *cardUpgradesValue = nullptr, *parkExpansionsValue = nullptr,
                  *waterParkValue = nullptr, *mainParkValue = nullptr, *goldMedalsValue = nullptr, *silverMedalsValue = nullptr,
                  *bronzeMedalsValue = nullptr, *parkValue = nullptr, *parkValueLabel = nullptr;
    using Lines = std::vector<engine::Ref<ParkValueUIItem>>;
    Lines allItems, itemsToShowForScenario, itemsToShowForWaterPark, itemsToShowForParkHub, itemsToShowForMainPark;
    engine::SceneObject* lineSeparator = nullptr;
};

}  // namespace Kelvane::Orvo
