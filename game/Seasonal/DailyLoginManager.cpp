/*
 * Registers a start-up step that makes the daily login manager and hands it to the SystemManager,
 * once Construction comes.
 */
#include "game/Seasonal/DailyLoginManager.h"

#include "game/Core/StartUp.h"
#include "game/Core/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::Construction, 40,
                                      [](SystemManager& system) { system.dailyLoginManager = engine::Make<DailyLoginManager>(); });

}  // namespace Kelvane::Orvo
