#include "game/Corporations/Challenge/CorpChallengeService.h"

#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 5, [](SystemManager&) { CorpChallengeService::Create(); });

}  // namespace Kelvane::Orvo
