/*
 * Draws the daily gifts as rows of a milestone bar and turns taps into claims. ShowDays runs when
 * the view comes in and when the countdown ends: it records the login first and then builds the
 * rows from DailyLoginManager, so the view holds no gift state of its own. A tap claims through
 * the manager, redraws that one row and the greeting, and starts a task that may offer the same
 * gift again for a video. That task is static and touches no member, so it doesn't need the view
 * to stay open.
 */
#include "game/DailyLogin/DailyLoginInfoView.h"

#include "engine/core/PerRun.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DailyLogin/DailyLoginManager.h"
#include "game/DynamicPopups/DynamicPopupTypes.h"
#include "game/Engagement/ParkArrival.h"
#include "game/L10N/Localization.h"
#include "game/Seasonal/EventCalendarView.h"
#include "game/Seasonal/SeasonalLook.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/DoubleRewardAdView.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/MilestoneBar.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ScreenTurns.h"

namespace Kelvane::Orvo {

REFLECT(DailyLoginInfoView, viewTitle, hello, logo, background, banner, days, untilNextDay, openButton)
REFLECT_BASE(DailyLoginInfoView, BaseView)
REFLECT_OPERATIONS(DailyLoginInfoView, UI_OpenGift, UI_OpenCalendar, UI_CloseButton)

void DailyLoginInfoView::Open() {
    if (!DailyLoginManager::IsActive()) return EventCalendarView::Open();
    DailyLoginManager::Instance()->RecordLogin();
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::DailyLoginInfoView});
}

// It shows itself with the first park of each day.
static const bool gift = ParkArrival::Add(ArrivalTurn::DailyGift, Parks::Main, [] {
    // Asking uses the news up: a later arrival on the same day gets false here, unless TellOfGifts
    // has set it again.
    if (!DailyLoginManager::Instance()->TakeGiftNews()) return false;
    ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::DailyLoginInfoView});
    return true;
});

void DailyLoginInfoView::TransitionIn() {
    BaseView::TransitionIn();
    const SeasonalLook& look = SeasonalLook::Of(SeasonalManager::Instance()->CurrentSeason());
    look.Show(logo, background, banner);
    SetText(viewTitle,
            SeasonalManager::Instance()->Current() ? look.Format("view__seasonal_event__title") : Localized("feature__DailyLogin__name"));
    if (days) days->onTapped.Add({this, &DailyLoginInfoView::OnDayTapped});
    if (untilNextDay) untilNextDay->onOver.Add({this, &DailyLoginInfoView::ShowDays});
    ShowDays();
}

static MilestoneRow RowOf(const DailyLoginManager& gifts, size_t day) {
    using State = MilestoneReward::State;
    // Indexed by the manager's State, so the order has to follow that enum: Claimed is 2 there and
    // picks the third entry.
    static constexpr State SHOWN[] = {State::Locked, State::Claimable, State::Claimed};
    const DailyLoginRewardsData& row = gifts.Rewards()[day];
    const auto state = gifts.StateOf(day);
    return {
        .marker = std::to_string(row.id),
        .isReached = state != DailyLoginManager::State::Locked,
        .free = {
            .state = SHOWN[static_cast<size_t>(state)], .picture = row.rewardFgImg, .amount = MilestoneReward::AmountOf(row.GetReward())}};
}

// Also when a new day begins meanwhile.
void DailyLoginInfoView::ShowDays() {
    DailyLoginManager& gifts = *DailyLoginManager::Instance();
    // Comes before the rows are built, as a new day can unlock a gift or, after a missed day,
    // replace the whole list.
    gifts.RecordLogin();
    std::vector<MilestoneRow> rows;
    for (size_t day = 0; day < gifts.Rewards().size(); ++day) rows.push_back(RowOf(gifts, day));
    if (days) days->Show(rows, static_cast<float>(gifts.GetUnlockedRewardsCount()));
    ShowHello();
    // Sets the next midnight each time, so a countdown that has ended starts again for the
    // following day.
    if (untilNextDay) untilNextDay->CountTo(DailyLoginManager::GetNextDay());
}

void DailyLoginInfoView::ShowHello() {
    const bool hasGift = DailyLoginManager::Instance()->GetClaimableRewardsCount() > 0;
    SetText(hello, Localized(hasGift ? "daily_login__hint" : "feature__DailyLogin__desc"));
    SetShown(openButton, hasGift);
}

// With days 0 and 1 claimed and 2 and 3 waiting, this takes day 2; with none waiting it does
// nothing.
void DailyLoginInfoView::UI_OpenGift() {
    const DailyLoginManager& gifts = *DailyLoginManager::Instance();
    for (size_t day = 0; day < gifts.Rewards().size(); ++day)
        if (gifts.StateOf(day) == DailyLoginManager::State::Claimable) return OnDayTapped(day, RewardTrack::Free);
}

void DailyLoginInfoView::OnDayTapped(size_t day, RewardTrack) {
    using State = DailyLoginManager::State;
    DailyLoginManager& gifts = *DailyLoginManager::Instance();
    const auto say = [](const char* key) { GameWarningMessageView::ShowGameWarningLocalizedMessage(key, GameWarningMessageType::Normal); };
    if (gifts.StateOf(day) == State::Locked) return say("daily_login__error__locked");
    if (gifts.StateOf(day) == State::Claimed) return say("daily_login__error__already_claimed");
    // A claimable gift can still be refused, as with cards outside the main park. Nothing was
    // marked then, so the row stays as it is.
    if (!gifts.Claim(day, days->PlaceOf(day, RewardTrack::Free))) return;
    SoundManager::Play(&SoundBank::ClaimReward);
    days->ShowRow(day, RowOf(gifts, day));
    ShowHello();
    engine::StartTask(OfferAgain(day));
}

// The day travels as the video's number and becomes an index again here.
static void GiveAgain(const PromisedVideo& video) { DailyLoginManager::Instance()->GiveAgain(static_cast<size_t>(video.number)); }
static const char* const GIFT_AGAIN = VideoRewards::Add("DailyGift", {.videoType = RewardVideoType::DailyLogin, .give = GiveAgain});
static engine::PerRun<size_t> lastTaken;

// Once the player has seen the gift. Of several that were taken together the last is offered: it is the best.
engine::Task<> DailyLoginInfoView::OfferAgain(size_t day) {
    *lastTaken = day;
    co_await engine::NextFrame();
    co_await ScreenTurns::Until(Turn::PopUp);
    if (*lastTaken != day || !SystemManager::IsPlayingMainPark()) co_return;
    auto offer = DoubleRewardAdView::Ask({.video = {.reward = GIFT_AGAIN, .number = static_cast<int32_t>(day)},
                                          .picture = DailyLoginManager::Instance()->Rewards()[day].rewardFgImg});
    co_await offer;
}

void DailyLoginInfoView::UI_OpenCalendar() {
    Close();
    EventCalendarView::Open();
}

// The back button comes here too. UI_OpenCalendar closes the view without sending this event.
void DailyLoginInfoView::UI_CloseButton() {
    Close();
    EventSystem::Dispatch<DynamicPopupEvent::OnViewClosed>(true);
}

}  // namespace Kelvane::Orvo
