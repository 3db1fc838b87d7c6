#include "game/Corporations/Challenge/CorpChallengeAdHandler.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Shop/RewardVideosManager.h"

REFLECT(Kelvane::Orvo::CorpChallengeAdHandler)
REFLECT_OPERATIONS(Kelvane::Orvo::CorpChallengeAdHandler, UI_WatchAd)

namespace Kelvane::Orvo {

bool CorpChallengeAdHandler::IsOffered() { return SystemManager::IsInCorpChallenge() && RewardVideosManager::Instance().CanPlayVideos(); }
void CorpChallengeAdHandler::UI_WatchAd() { NOT_BUILT_YET("stars for a video in a challenge"); }

}  // namespace Kelvane::Orvo
