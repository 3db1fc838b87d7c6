#include "game/Shop/RewardVideosManager.h"

#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

// No advertiser is connected, so there is never a video.
bool RewardVideosManager::CanPlayVideos() const { return false; }

engine::Task<bool> RewardVideosManager::ShowVideo(RewardVideoType, std::string noAdsAvailableLocLine) {
    GameWarningMessageView::ShowGameWarningLocalizedMessage(noAdsAvailableLocLine, GameWarningMessageType::Normal);
    co_return false;
}

}  // namespace Kelvane::Orvo
