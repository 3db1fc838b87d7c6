/*
 * Lets the player watch a video in the water park for fame, then makes them wait some hours. The
 * time of the last payment is kept in the account, and the next possible time is worked out from
 * it whenever it is needed, so the controller stores no timer of its own. UI_WatchAd starts the
 * video, GiveFame writes the date and pays, and RefreshDisplay then shows the countdown. Amount
 * and hours come from one table row.
 */
#include "game/Shop/WaterparkAdController.h"

#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/Now.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Shop/RewardVideosManager.h"
#include "game/Shop/VideoRewards.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"

// Two different things are called cooldown here: in the data row it is a number of hours, in the
// controller it is the widget that counts down.
REFLECT(Kelvane::Orvo::WaterParkVideoAdData, rewardAmount, cooldown)
REFLECT_ROW(Kelvane::Orvo::WaterParkVideoAdData, .table = "WaterParkVideoAd")
REFLECT(Kelvane::Orvo::WaterparkAdController, cooldown)
REFLECT_OPERATIONS(Kelvane::Orvo::WaterparkAdController, UI_WatchAd)

namespace Kelvane::Orvo {

// Without a row in the table both numbers are 0, which means no fame and no wait.
static WaterParkVideoAdData Row() {
    const auto row = SystemManager::Instance()->GameDataProvider().GetInstance<WaterParkVideoAdData>();
    return row ? *row : WaterParkVideoAdData();
}

bool WaterparkAdController::IsOffered() { return SystemManager::IsPlayingWaterPark() && RewardVideosManager::Instance().CanPlayVideos(); }

// Last paid at 10:00 with a cooldown of 4 gives 14:00. With no date yet the result is a default
// DateTime, which callers treat as already past.
engine::DateTime WaterparkAdController::GetNextVideoTime() {
    const auto last = Account::Instance()->GetDate(&AccountSaveData::lastAquaParkVideoRewardDateTime);
    return last ? *last + engine::TimeSpan::FromHours(Row().cooldown) : engine::DateTime();
}

void WaterparkAdController::OnEnabled() { RefreshDisplay(); }

void WaterparkAdController::RefreshDisplay() {
    const engine::DateTime next = GetNextVideoTime();
    SetShown(cooldown, next > Now());
    // Once the wait is over the widget has just been hidden, and there is nothing to count to.
    if (!cooldown || next <= Now()) return;
    // Taken off before it is added, so that repeated refreshes leave one subscription. When the
    // countdown ends, this method runs again and hides it.
    cooldown->onOver.Remove({this, &WaterparkAdController::RefreshDisplay});
    cooldown->onOver.Add({this, &WaterparkAdController::RefreshDisplay});
    cooldown->CountTo(next);
}

// Only the water park's own tables say how much.
static void GiveFame(const PromisedVideo&) {
    // The wait starts at the moment of payment, not when the button is pressed.
    Account::Instance()->SetDate(&AccountSaveData::lastAquaParkVideoRewardDateTime, Now());
    Reward reward;
    reward.Add(CurrencyTypeEnum::Fame, Row().rewardAmount);
    reward.Give(RewardOrigin::OwnScreen, CameraUtils::ScreenCenter());
}
// Registered during static initialization. UI_WatchAd passes the returned name to say which reward
// the video is for.
static const char* const FAME = VideoRewards::Add("WaterPark", {.videoType = RewardVideoType::FreePack, .give = GiveFame});

void WaterparkAdController::UI_WatchAd() {
    // The time is checked again on the press, since the button can be pressed while the countdown
    // still runs.
    if (GetNextVideoTime() > Now())
        return GameWarningMessageView::ShowGameWarningLocalizedMessage("view__seasonal_event__error__wait_timer",
                                                                       GameWarningMessageType::Normal);
    engine::StartTask(VideoRewards::Watch({.reward = FAME}, {this, &WaterparkAdController::RefreshDisplay}));
}

}  // namespace Kelvane::Orvo
