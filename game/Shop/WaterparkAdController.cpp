#include "game/Shop/WaterparkAdController.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT(Kelvane::Orvo::WaterParkVideoAdData, rewardAmount, cooldown)
REFLECT_ROW(Kelvane::Orvo::WaterParkVideoAdData, .table = "WaterParkVideoAd")
REFLECT(Kelvane::Orvo::WaterparkAdController, cooldown)
REFLECT_OPERATIONS(Kelvane::Orvo::WaterparkAdController, UI_WatchAd)

namespace Kelvane::Orvo {

bool WaterparkAdController::IsOffered() { return SystemManager::IsPlayingWaterPark() && RewardVideosManager::Instance().CanPlayVideos(); }
void WaterparkAdController::UI_WatchAd() { NOT_BUILT_YET("fame for a video in the water park"); }

void WaterparkAdController::OnEnabled() { NOT_BUILT_YET(""); }
void WaterparkAdController::RefreshDisplay() { NOT_BUILT_YET(""); }
engine::DateTime WaterparkAdController::GetNextVideoTime() {
    NOT_BUILT_YET("");
    return {};
}
engine::Task<> WaterparkAdController::WatchAd() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
