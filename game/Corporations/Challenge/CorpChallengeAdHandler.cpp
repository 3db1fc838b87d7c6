#include "game/Corporations/Challenge/CorpChallengeAdHandler.h"

#include "engine/ui/Image.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT(Kelvane::Orvo::CorpChallengeAdHandler, cooldown, giftIcon)
REFLECT_OPERATIONS(Kelvane::Orvo::CorpChallengeAdHandler, UI_WatchAd)

namespace Kelvane::Orvo {

bool CorpChallengeAdHandler::IsOffered() { return SystemManager::IsInCorpChallenge() && RewardVideosManager::Instance().CanPlayVideos(); }
void CorpChallengeAdHandler::UI_WatchAd() { NOT_BUILT_YET("stars for a video in a challenge"); }

void CorpChallengeAdHandler::Refresh() { NOT_BUILT_YET(""); }
engine::Task<> CorpChallengeAdHandler::WatchAd(engine::Ref<CorpChallengeAdHandler>) {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
