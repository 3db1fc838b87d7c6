#include "game/Corporations/CorporationManager.h"

#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 4,
                                      [](SystemManager& system) { system.corporationManager = engine::Make<CorporationManager>(); });

}  // namespace Kelvane::Orvo
