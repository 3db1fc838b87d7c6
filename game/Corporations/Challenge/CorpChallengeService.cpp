#include "game/Corporations/Challenge/CorpChallengeService.h"

#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 5,
                                      [](SystemManager& system) { system.corpChallengeService = engine::Make<CorpChallengeService>(); });

}  // namespace Kelvane::Orvo
