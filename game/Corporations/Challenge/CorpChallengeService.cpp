#include "game/Corporations/Challenge/CorpChallengeService.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(LoadingStepId::InitializeCorporations, 5, [](SystemManager&) { CorpChallengeService::Create(); });

int32_t CorpChallengeService::GetUnclaimedRewardsCount() const {
    NOT_BUILT_YET("the rewards of challenges: there are none");
    return 0;
}

}  // namespace Kelvane::Orvo
