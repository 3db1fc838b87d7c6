#pragma once
#include <string>

#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "game/Core/Start/Manager.h"
#include "game/Shop/ShopTypes.h"

namespace Kelvane::Orvo {

// Videos of advertisers, which players watch for a reward.
class RewardVideosManager : public engine::Object, public ManagerOnDemand<RewardVideosManager> {
public:
    virtual bool CanPlayVideos() const;  // one is ready
    // Behind the loading overlay, until the player is back. True: it was seen to its end, and the caller gives the reward. When there is none the
    // player reads the message, a localization key.
    virtual engine::Task<bool> ShowVideo(RewardVideoType videoType,
                                         std::string noAdsAvailableLocLine = "tapjoy__out_of_inventory__message");
};

}  // namespace Kelvane::Orvo
