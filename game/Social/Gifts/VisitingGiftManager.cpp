/*
 * Registers, while static objects are set up, the start-up step that creates the manager.
 */
#include "game/Social/Gifts/VisitingGiftManager.h"

#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made =
    StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 16, [](SystemManager&) { VisitingGiftManager::Create(); });

}  // namespace Kelvane::Orvo
