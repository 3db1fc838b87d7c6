/*
 * Registers with StartUp the making of the visiting gift manager, which SystemManager then holds,
 * among the systems that need the game database.
 */
#include "game/Social/VisitingGiftManager.h"

#include "game/Core/StartUp.h"
#include "game/Core/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 16,
                                      [](SystemManager& system) { system.visitingGiftManager = engine::Make<VisitingGiftManager>(); });

}  // namespace Kelvane::Orvo
