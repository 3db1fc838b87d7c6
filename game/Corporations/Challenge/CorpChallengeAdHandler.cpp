/*
 * Shows whether a reward video can be watched for challenge stars, and starts it on a tap. Refresh
 * derives the whole display from the service and the progress; it runs on enabling, on a change of
 * the service, when the countdown ends and as the callback of the video. The reward itself is
 * registered with VideoRewards under a name, apart from this component.
 */
#include "game/Corporations/Challenge/CorpChallengeAdHandler.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Shop/VideoRewards.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::CorpChallengeAdHandler, cooldown, giftIcon)
REFLECT_OPERATIONS(Kelvane::Orvo::CorpChallengeAdHandler, UI_WatchAd)

namespace Kelvane::Orvo {

bool CorpChallengeAdHandler::IsOffered() {
    return SystemManager::IsInCorpChallenge() && CorpChallengeService::Instance()->IsEarning() &&
           RewardVideosManager::Instance().CanPlayVideos();
}

void CorpChallengeAdHandler::OnCreated() {
    // Added once for the component's life, unlike the service's notice, which comes and goes with
    // enabling.
    if (cooldown) cooldown->onOver.Add({this, &CorpChallengeAdHandler::Refresh});
}
void CorpChallengeAdHandler::OnEnabled() {
    if (!CorpChallengeService::HasInstance()) return;
    CorpChallengeService::Instance()->onChanged.Add({this, &CorpChallengeAdHandler::Refresh});
    Refresh();
}
void CorpChallengeAdHandler::OnDisabled() {
    // The service may be gone by the time this is disabled, so it is asked for before it is used.
    if (CorpChallengeService::HasInstance()) CorpChallengeService::Instance()->onChanged.Remove({this, &CorpChallengeAdHandler::Refresh});
}

void CorpChallengeAdHandler::Refresh() {
    // Once earning is over the whole object is switched off, and the progress is not read.
    if (!CorpChallengeService::Instance()->IsEarning()) return Host().SetActive(false);
    const CorpChallengeProgress& progress = *CorpChallengeProgress::Instance();
    const bool isReady = progress.CanWatchAd();
    SetShown(cooldown, !isReady);
    // The end of this count calls Refresh again, which then asks CanWatchAd afresh instead of
    // assuming that the wait is over.
    if (cooldown && !isReady) cooldown->CountTo(progress.GetNextAdTime());
    if (giftIcon) giftIcon->SetAlpha(isReady ? 1 : 0.5f);
}

// Registered during static initialization, before any tap can name it. Whether stars can be given
// depends on the earning phase alone; the wait between videos is checked in UI_WatchAd.
static const char* const STARS =
    VideoRewards::Add("ChallengeStars", {.videoType = RewardVideoType::SeasonalPack,
                                         .canGive = [](const PromisedVideo&) { return CorpChallengeService::Instance()->IsEarning(); },
                                         .give = [](const PromisedVideo&) { CorpChallengeProgress::Instance()->GiveAdReward(); }});

void CorpChallengeAdHandler::UI_WatchAd() {
    SoundManager::Play(&SoundBank::ButtonClick);
    // Asked again at the tap, since the display may be older than the progress.
    if (CorpChallengeProgress::Instance()->CanWatchAd()) {
        engine::StartTask(VideoRewards::Watch({.reward = STARS}, {this, &CorpChallengeAdHandler::Refresh}));
        return;
    }
    GameWarningMessageView::ShowGameWarningLocalizedMessage("view__seasonal_event__error__wait_timer", GameWarningMessageType::Normal);
}

}  // namespace Kelvane::Orvo
