#include "game/Shop/WaterparkAdController.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Shop/RewardVideosManager.h"

REFLECT(Kelvane::Orvo::WaterparkAdController)
REFLECT_OPERATIONS(Kelvane::Orvo::WaterparkAdController, UI_WatchAd)

namespace Kelvane::Orvo {

bool WaterparkAdController::IsOffered() { return SystemManager::IsPlayingWaterPark() && RewardVideosManager::Instance().CanPlayVideos(); }
void WaterparkAdController::UI_WatchAd() { NOT_BUILT_YET("fame for a video in the water park"); }

}  // namespace Kelvane::Orvo
