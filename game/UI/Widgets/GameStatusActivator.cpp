/*
 * Compares the game status with the chosen one once, when the component starts, and switches the
 * listed objects on or off to match; it does not follow a later change.
 */
#include "game/UI/Widgets/GameStatusActivator.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Start/SystemManager.h"

REFLECT(Kelvane::Orvo::GameStatusActivator, activeStatus, activeObjects)

namespace Kelvane::Orvo {

void GameStatusActivator::OnStarted() {
    const bool isShown = SystemManager::Instance()->CurrentGameStatus() == activeStatus;
    for (const auto& object : activeObjects)
        if (object) object->SetActive(isShown);
}

}  // namespace Kelvane::Orvo
