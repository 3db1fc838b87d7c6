/*
 * Shows once a second whether the pack for a video is ready or how long it still takes, and starts
 * the video on a click. The task begins whenever the component is enabled and asks the manager
 * afresh each round. The pack itself is given by GivePack, which is registered with VideoRewards,
 * and the manager starts the next wait when it gives it.
 */
#include "game/Cardulum/Experts/ExpertsGift.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/Shop/VideoRewards.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ExpertsGift, freeCardButton, adIsReady, giftIcon, adTimer)

namespace Kelvane::Orvo {

void ExpertsGift::OnCreated() {
    if (freeCardButton) freeCardButton->OnClick().Add({this, &ExpertsGift::UI_WatchAd});
}
void ExpertsGift::OnEnabled() { StartTask(Show()); }

engine::Task<> ExpertsGift::Show() {
    // The manager is checked before each round, since the body fetches it again.
    for (; ExpertsManager::HasInstance(); co_await engine::RealSeconds(1)) {
        const engine::DateTime now = TimeManager::Instance().GetDateTime();
        const ExpertsManager& manager = *ExpertsManager::Instance();
        const bool isReady = manager.CanWatchParkExpertsAd(now);
        SetShown(freeCardButton, isReady);
        SetShown(adIsReady, isReady);
        SetShown(adTimer, !isReady);
        SetText(adTimer, Localization::Instance()->StringFormatTimer(manager.GetRemainingAdPackCooldown(now)));
        if (giftIcon) giftIcon->SetAlpha(isReady ? 1 : 0.5f);
    }
}

// Bound to no component, so giving the pack doesn't depend on this screen still being there.
static void GivePack(const PromisedVideo&) { ExpertsManager::Instance()->GiveAdRewardPack(); }
static const char* const PACK = VideoRewards::Add("Experts", {.videoType = RewardVideoType::ParkExperts, .give = GivePack});
void ExpertsGift::UI_WatchAd() { engine::StartTask(VideoRewards::Watch({.reward = PACK})); }

}  // namespace Kelvane::Orvo
