#include "game/Social/Gifts/VisitingGiftManager.h"

#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 16,
                                      [](SystemManager& system) { system.visitingGiftManager = engine::Make<VisitingGiftManager>(); });

}  // namespace Kelvane::Orvo
