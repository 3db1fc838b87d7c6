#pragma once
#include <memory>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "game/Core/Start/Manager.h"
#include "game/Shop/ShopTypes.h"

namespace Kelvane::Orvo {

// Videos of advertisers, which players watch for a reward. One is always loaded ahead.
class RewardVideosManager : public engine::Object, public ManagerOnDemand<RewardVideosManager> {
public:
    void Start();          // the player is logged in, and has been asked what advertisers may know
    void ChangeConsent();  // asks that anew

    virtual bool CanPlayVideos() const;  // one is ready
    // Behind the loading overlay, until the player is back. Features ask by `VideoRewards::Watch`, which gives what was promised for it.
    // True: it was seen to its end, which `onSeen` hears before it closes. When there is none the player reads the message, a localization
    // key. So they do after ten seconds of waiting, and play on: a video that begins only then counts all the same. One that never does
    // leaves the task waiting, so let nothing else depend on its end.
    virtual engine::Task<bool> ShowVideo(RewardVideoType videoType, std::string noAdsAvailableLocLine, engine::Callback<> onSeen);

private:
    engine::Task<> AskAnew();
    void LoadVideo();
    engine::Task<> LoadLater();  // advertisers often have none for a moment
    struct Course {              // of a video that was asked for
        bool hasBegun = false, wasSeen = false, isOver = false, hasFailed = false;
    };
    std::shared_ptr<const Course> Begin(RewardVideoType videoType, engine::Callback<> onSeen);
    void ReportSeen(RewardVideoType videoType) const;
    void ReportError(RewardVideoType videoType) const;

    bool isStarted = false, isLoadingVideo = false;
    engine::TaskHandle asking, waiting;
};

}  // namespace Kelvane::Orvo
