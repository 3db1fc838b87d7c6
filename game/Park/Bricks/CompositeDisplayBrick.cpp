/*
 * Runs several displays as one: start, update and stop are each passed on to every part in the
 * order of the list. The parts are created once, in the constructor, from the records that
 * CompositeDisplayBrickData::Initialize has found, so that must have run before.
 */
#include "game/Park/Bricks/CompositeDisplayBrick.h"

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/ModifierStat.h"
#include "game/Park/Bricks/BrickKinds.h"
#include "game/Park/Bricks/DisplayBrickData.h"
#include "game/Park/Bricks/ParkEntityConstruction.h"
#include "game/Park/Entities/ParkEntity.h"

namespace Kelvane::Orvo {

static const bool kind = BrickKinds::Add<CompositeDisplayBrick, CompositeDisplayBrickData>();

CompositeDisplayBrick::CompositeDisplayBrick(ParkEntity& entity, std::shared_ptr<BaseCardData> card,
                                             const std::shared_ptr<const CompositeDisplayBrickData>& data)
    : DisplayBrick(entity, std::move(card)) {
    // A part that can't be created, or that is no DisplayBrick, is left out and the others still
    // work. The member card is passed on, as the parameter of the same name has been moved from.
    for (const std::shared_ptr<BrickData>& part : data->displayBricks)
        if (auto brick = std::dynamic_pointer_cast<DisplayBrick>(ParkEntityConstruction::TryCreateBrick(entity, this->card, part, nullptr)))
            displayBricks.push_back(std::move(brick));
}

void CompositeDisplayBrick::StartDisplay() {
    for (const auto& brick : displayBricks) brick->StartDisplay();
}
void CompositeDisplayBrick::UpdateDisplay() {
    for (const auto& brick : displayBricks) brick->UpdateDisplay();
}
void CompositeDisplayBrick::StopDisplay() {
    for (const auto& brick : displayBricks) brick->StopDisplay();
}

}  // namespace Kelvane::Orvo
