#include "game/Shop/RewardVideosManager.h"

#include "game/Core/NotBuiltYet.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

// No advertiser is connected, so there is never a video.
bool RewardVideosManager::CanPlayVideos() const { return false; }

engine::Task<bool> RewardVideosManager::ShowVideo(RewardVideoType, std::string noAdsAvailableLocLine) {
    GameWarningMessageView::ShowGameWarningLocalizedMessage(noAdsAvailableLocLine, GameWarningMessageType::Normal);
    co_return false;
}

void RewardVideosManager::Start() { NOT_BUILT_YET(""); }
void RewardVideosManager::LoadVideo() { NOT_BUILT_YET(""); }
void RewardVideosManager::ReportSeen(RewardVideoType) const { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
