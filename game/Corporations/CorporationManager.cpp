#include "game/Corporations/CorporationManager.h"

#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 4, [](SystemManager&) { CorporationManager::Create(); });

}  // namespace Kelvane::Orvo
