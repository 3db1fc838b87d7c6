#include "game/DailyLogin/DailyLoginManager.h"

#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::Construction, 40,
                                      [](SystemManager& system) { system.dailyLoginManager = engine::Make<DailyLoginManager>(); });

}  // namespace Kelvane::Orvo
