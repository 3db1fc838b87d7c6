#include "game/Cardulum/Experts/ExpertsGift.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Experts/ExpertsManager.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/Core/Time/TimeManager.h"
#include "game/L10N/Localization.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ExpertsGift, freeCardButton, adIsReady, giftIcon, adTimer)

namespace Kelvane::Orvo {

void ExpertsGift::OnCreated() {
    if (freeCardButton) freeCardButton->OnClick().Add({this, &ExpertsGift::UI_WatchAd});
}
void ExpertsGift::OnEnabled() { StartTask(Show()); }

engine::Task<> ExpertsGift::Show() {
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

void ExpertsGift::UI_WatchAd() { CoroutineRunner::RunCoroutine(Watch()); }
engine::Task<> ExpertsGift::Watch() {
    auto video = RewardVideosManager::Instance().ShowVideo(RewardVideoType::ParkExperts);
    const bool wasSeen = co_await video;
    if (!wasSeen) co_return;
    co_await engine::Until(&ExpertsManager::HasInstance);  // the park may have closed meanwhile
    ExpertsManager::Instance()->GiveAdRewardPack();
}

}  // namespace Kelvane::Orvo
