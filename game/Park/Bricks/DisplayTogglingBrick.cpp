/*
 * Shows one of several displays and steps through them. Start, update and stop go only to the
 * display at displayIndex, and DisplayNext moves the index on. The displays come from the records
 * that DisplayTogglingBrickData::Initialize has found, which must have run before the constructor.
 */
#include "game/Park/Bricks/DisplayTogglingBrick.h"

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/DisplayBrickData.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<DisplayTogglingBrick, DisplayTogglingBrickData>();

DisplayTogglingBrick::DisplayTogglingBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                                           const std::shared_ptr<const DisplayTogglingBrickData>& data)
    : DisplayBrick(entity, std::move(card)) {
    for (const DisplayTogglingBrickData::DisplayToggleData& part : data->displayBricks) {
        auto brick =
            std::dynamic_pointer_cast<DisplayBrick>(ParkEntityConstruction::TryCreateBrick(entity, this->card, part.displayBrick, nullptr));
        // Skipped before either list grows, so that a display and its image keep the same index.
        if (!brick) continue;
        displayBricks.push_back(std::move(brick));
        toggleButtonImagePaths.push_back(part.toggleButtonImagePath);
    }
}

void DisplayTogglingBrick::DisplayNext() {
    // Also keeps the modulo below from dividing by 0.
    if (displayBricks.empty()) return;
    // The old display must stop before the index moves, because StopDisplay reaches only the
    // current one. With three displays the index goes 0, 1, 2 and back to 0.
    StopDisplay();
    displayIndex = (displayIndex + 1) % displayBricks.size();
    StartDisplay();
}

void DisplayTogglingBrick::StartDisplay() {
    // The index outlives StopDisplay, so a new start shows the display that was shown last.
    if (!displayBricks.empty()) displayBricks[displayIndex]->StartDisplay();
}
void DisplayTogglingBrick::UpdateDisplay() {
    if (!displayBricks.empty()) displayBricks[displayIndex]->UpdateDisplay();
}
void DisplayTogglingBrick::StopDisplay() {
    if (!displayBricks.empty()) displayBricks[displayIndex]->StopDisplay();
}

}  // namespace Kelvane::Orvo
