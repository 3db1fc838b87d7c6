/*
 * Registers one request with the activator at the start, true if the game status then equals
 * `park`.
 */
#include "game/UI/Widgets/ParkConditionalDeactivatorComponent.h"

#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

REFLECT(ParkConditionalDeactivatorComponent, park, activatorComponent)

void ParkConditionalDeactivatorComponent::OnStarted() {
    if (activatorComponent) activatorComponent->RegisterRequest(this, SystemManager::Instance()->CurrentGameStatus() == park);
}

}  // namespace Kelvane::Orvo
