#include "game/Shop/WebStoreAccessControl.h"

#include "game/Core/StartUp.h"
#include "game/Core/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::Construction, 1, [](SystemManager& system) { system.webStoreAccessControl = engine::Make<WebStoreAccessControl>(); });

}  // namespace Kelvane::Orvo
