/*
 * Turns a satisfaction value into its band and shows the picture listed for that band.
 */
#include "game/AI/PeepHappinessIcon.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/Simulation/SimulationParameters.h"

namespace Kelvane::Orvo {

REFLECT(PeepHappinessIcon, listOfHappinessIcons)

int32_t PeepHappinessIcon::SetHappinessIcon(float peepSatisfactionValue) {
    const int32_t index = SimulationParameters::GetPeepOverallSatisfactionIndex(peepSatisfactionValue);
    auto* const image = Host().Get<engine::Image>();
    // The sign is checked before the cast, which would turn -1 into a huge index. Without a match
    // the old picture stays.
    if (image && index >= 0 && static_cast<size_t>(index) < listOfHappinessIcons.size())
        image->SetPicture(listOfHappinessIcons[static_cast<size_t>(index)]);
    return index;
}

}  // namespace Kelvane::Orvo
