#pragma once
#include <string>
#include <vector>

#include "game/Park/Bricks/DisplayBrick.h"

namespace Kelvane::Orvo {

struct DisplayTogglingBrickData;

// Several displays of which one is shown at a time. The entity's info panel has a button for the next one.
class DisplayTogglingBrick final : public DisplayBrick {
public:
    static constexpr BrickType TYPE{330};
    DisplayTogglingBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                         const std::shared_ptr<const DisplayTogglingBrickData>& data);

    const std::vector<std::string>& GetTogglingImagePaths() const { return toggleButtonImagePaths; }  // one for each display
    size_t DisplayIndex() const { return displayIndex; }
    void DisplayNext();

    void StartDisplay() override;
    void UpdateDisplay() override;
    void StopDisplay() override;

private:
    std::vector<std::shared_ptr<DisplayBrick>> displayBricks;
    std::vector<std::string> toggleButtonImagePaths;
    size_t displayIndex = 0;
};

}  // namespace Kelvane::Orvo
