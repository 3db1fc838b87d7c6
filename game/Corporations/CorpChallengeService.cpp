/*
 * Registers, while statics are initialised, a loading step that makes the challenge service and
 * gives it to the SystemManager.
 */
#include "game/Corporations/CorpChallengeService.h"

#include "game/Core/StartUp.h"
#include "game/Core/SystemManager.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 5,
                                      [](SystemManager& system) { system.corpChallengeService = engine::Make<CorpChallengeService>(); });

}  // namespace Kelvane::Orvo
