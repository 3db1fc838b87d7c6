#include "game/DailyLogin/DailyLoginManager.h"

#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::Construction, 40, [](SystemManager&) { DailyLoginManager::Create(); });

}  // namespace Kelvane::Orvo
