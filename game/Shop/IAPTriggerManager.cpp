#include "game/Shop/IAPTriggerManager.h"

#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::Initialization, 9,
                                      [](SystemManager& system) { system.IapTriggerManager = engine::Make<IAPTriggerManager>(); });

}  // namespace Kelvane::Orvo
