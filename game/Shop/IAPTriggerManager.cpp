#include "game/Shop/IAPTriggerManager.h"

#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::Initialization, 9, [](SystemManager&) { IAPTriggerManager::Create(); });

}  // namespace Kelvane::Orvo
