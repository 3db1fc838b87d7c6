/*
 * Draws one month as a grid of cells and answers the taps on it and on the bubbles above it.
 * ShowMonth turns currentMonthIndex into a month, keeps its facts in days and hands each cell its
 * day through DayAt. A tap comes back as a cell number and is looked up in the same list, so days
 * and firstCell must be set together. The day tooltip and the bubbles share openTooltip and the
 * closing task: whatever opens one calls HideTooltip first, so one at most is open.
 */
#include "game/Seasonal/EventCalendarView.h"

#include "engine/render/Picture.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/DailyLogin/DailyLoginInfoView.h"
#include "game/DailyLogin/DailyLoginManager.h"
#include "game/DynamicPopups/DynamicPopupSystem.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/Missions/ChallengeManager.h"
#include "game/Player/RequirementPerFeatureManager.h"
#include "game/Seasonal/EventCalendar.h"
#include "game/Shop/DoubleReward.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CalendarItem, date, today, backdrop, banner, saleTag, infoButton)
REFLECT(CalendarBubble, text, timeLeft)
REFLECT(EventCalendarView, monthText, dayText, calendarItems, nextMonthButton, previousMonthButton, closeButton, coasterChallengeButton,
        tooltip, tooltipText, doubleExperienceBubble, coasterChallengeInfoBubble)
REFLECT_BASE(EventCalendarView, BaseView)
REFLECT_OPERATIONS(EventCalendarView, ButtonMoveMonthForward, ButtonMoveMonthBackwards, ToggleDoubleExperienceInfoBubbleVisibility,
                   ToggleCoasterChallengeInfoBubbleVisibility, ButtonDailyLogin, ButtonCloseView)

static IGameDataProvider& Tables() { return SystemManager::Instance()->StaticGameDataProvider(); }
// Without a row both month limits are 0, so neither arrow is shown, and the offers have no words.
static EventCalendarConfigurationData Configuration() {
    const auto row = Tables().GetInstance<EventCalendarConfigurationData>();
    return row ? *row : EventCalendarConfigurationData();
}

// ---- A day

static std::string OfferPicture(CalendarDay::Offer offer) {
    // Offer::None would get the picture of a future offer, so ask only for a day that has an
    // offer.
    const EventCalendarConfigurationData rules = Configuration();
    return offer == CalendarDay::Offer::Past      ? rules.pastOfferIcon
           : offer == CalendarDay::Offer::Current ? rules.currentOfferIcon
                                                  : rules.futureOfferIcon;
}

void CalendarItem::OnCreated() {
    // Kept before Show first paints the date white; Show needs it to go back to the label's own
    // colour.
    if (date) dateColor = date->GetColor();
    if (infoButton) infoButton->OnClick().Add({this, [this] { onTapped(); }});
}

// The cells are used again for each month, so every call sets or hides all parts; a null day
// empties the cell.
void CalendarItem::Show(const CalendarDay* day) {
    SetText(date, day ? std::to_string(day->day) : "");
    SetShown(today, day && day->isToday);
    if (infoButton)
        infoButton->SetEnabled(
            day && (day->season != FilterEnum::None || day->offer != CalendarDay::Offer::None));  // of others there is nothing to tell
    const bool hasOffer = day && day->offer != CalendarDay::Offer::None;
    SetShown(saleTag, hasOffer);
    if (saleTag && hasOffer) saleTag->SetPicture(engine::Assets::Load<engine::Picture>(OfferPicture(day->offer)));

    const auto rows = Tables().GetNonNullInstances<SeasonEventImages>();
    // The end of rows stands for "no season look": a null day, a day without a season, or a season
    // that has no row. The iterator points into rows, which must live as long as it is used.
    const auto look =
        day && day->season != FilterEnum::None ? std::ranges::find(rows, day->season, &SeasonEventImages::season) : rows.end();
    SetShown(backdrop, look != rows.end());
    // The tag of an offer takes the place of the season's banner, while the backdrop stays.
    SetShown(banner, look != rows.end() && !hasOffer);
    const engine::Color color =
        look == rows.end() ? engine::Color::WHITE : engine::ParseColor(look->eventColor).value_or(engine::Color::WHITE);
    // Brightness is the plain sum of the channels, 3 for white. "#204060" gives about 0.75 and
    // gets white digits; "#ffcc00" gives 1.8 and keeps the label's colour. Today keeps it on any
    // backdrop.
    const bool isDark = color.r + color.g + color.b < 1.4f && !(day && day->isToday);
    if (date) date->SetColor(isDark ? engine::Color::WHITE : dateColor);
    if (backdrop) backdrop->SetColor(color);
    // Guards the lines below: a look that was found means that day is not null either.
    if (look == rows.end()) return;
    const std::string* const banners[] = {&look->bannerTextStringID1, &look->bannerTextStringID2, &look->bannerTextStringID3};
    // Days 0, 1 and 2 take the first, second and third picture, and day 3 the first again. The
    // count must not be negative, or the index would leave the array.
    if (banner) banner->SetPicture(engine::Assets::Load<engine::Picture>(*banners[day->daysIntoSeason % 3]));
}

// ---- The month

void EventCalendarView::Open() { ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::EventCalendarView}); }

void EventCalendarView::TransitionIn() {
    BaseView::TransitionIn();
    AnalyticsWrapper::SendEvent("eventCalendarOpened");
    for (size_t i = 0; i < dayText.size(); ++i) SetText(dayText[i], Localized("calendar__day__" + std::to_string(i + 1)));
    // Each callback holds the number of its cell and not its day, so it stays right when another
    // month is shown.
    for (size_t i = 0; i < calendarItems.size(); ++i) calendarItems[i]->onTapped = {this, [this, i] { OnDayTapped(i); }};
    SetShown(coasterChallengeButton, ChallengeManager::HasInstance());  // only the main park has them
    // The view may have been left at another month; this has to come before ShowMonth, which reads
    // it.
    currentMonthIndex = 0;
    ShowMonth();
}

void EventCalendarView::ShowMonth() {
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    // Counted from the first of the month, since every month has that day: on 31 January, index 1
    // gives 1 February. Index 1 in December gives January of the next year.
    const engine::DateTime first = engine::DateTime(now.Year(), now.Month(), 1).AddMonths(currentMonthIndex);
    const EventCalendarConfigurationData rules = Configuration();
    // The index itself is not checked anywhere; hiding the arrows at the limits is what keeps it
    // in range. With 2 past months the back arrow is there at -1 and gone at -2.
    SetShown(nextMonthButton, currentMonthIndex < rules.maxFutureMonthDisplayed);
    SetShown(previousMonthButton, -rules.maxPastMonthDisplayed < currentMonthIndex);
    SetText(monthText,
            Localization::Instance()->GetFormatted(
                "calendar__month_of_year", Localized("calendar__month__" + std::to_string(first.Month())), std::to_string(first.Year())));
    // An open tooltip speaks of a day that is about to be replaced.
    HideTooltip();
    // This ends the life of every pointer that DayAt gave out before; the cells use theirs only
    // during Show.
    days = EventCalendar::GetMonth(first.Year(), first.Month(), now);
    firstCell = static_cast<size_t>(EventCalendar::ColumnOf(first));
    for (size_t cell = 0; cell < calendarItems.size(); ++cell) calendarItems[cell]->Show(DayAt(cell));
}

const CalendarDay* EventCalendarView::DayAt(size_t cell) const {
    // In a month that begins on a Wednesday firstCell is 2: cells 0 and 1 are empty, cell 2 is
    // days[0], and 30 days end at cell 31. The first test must stay first, because the unsigned
    // subtraction would wrap around below firstCell.
    return cell >= firstCell && cell - firstCell < days.size() ? &days[cell - firstCell] : nullptr;
}

void EventCalendarView::ButtonMoveMonthForward() {
    ++currentMonthIndex;
    ShowMonth();
}
void EventCalendarView::ButtonMoveMonthBackwards() {
    --currentMonthIndex;
    ShowMonth();
}

// ---- What a day brings

static std::string WordsFor(const CalendarDay& day) {
    const EventCalendarConfigurationData rules = Configuration();
    // An offer goes before the season: its line is told even when a season runs that day. The
    // result is a localization key and may be empty.
    switch (day.offer) {
        case CalendarDay::Offer::Past:
            return rules.pastOfferLocLine;
        case CalendarDay::Offer::Current:
            return rules.currentOfferLocLine;
        case CalendarDay::Offer::Future:
            return rules.futureOfferLocLine;
        default:
            return day.seasonName;
    }
}

void EventCalendarView::OnDayTapped(size_t cell) {
    const CalendarDay* const day = DayAt(cell);
    // Asked before HideTooltip, which clears openTooltip. All days share one tooltip, so the cell
    // number tells whether this day had opened it.
    const bool wasOpen = openTooltip && openTooltip == tooltip && tooltipCell == cell;
    HideTooltip();
    if (!day || wasOpen) return;
    SoundManager::Play(&SoundBank::ButtonClick);
    DynamicPopupSystem* const popups = DynamicPopupSystem::Instance();  // none on the map
    // A pop-up that is shown replaces the tooltip, and accepting it closes the calendar. If it
    // can't be shown, the day falls back to its words.
    if (!day->offerPopup.empty() && popups &&
        popups->ShowDynamicPopup({.popupName = day->offerPopup, .onAccepted = {this, &EventCalendarView::ButtonCloseView}},
                                 ModalPanelPriorityEnum::Immediate))
        return;
    if (WordsFor(*day).empty()) return;
    const RequirementPerFeatureManager& requirements = *RequirementPerFeatureManager::Instance();
    std::string words = Localized(WordsFor(*day));
    // The level hint belongs to seasons alone; a day with an offer is told without it.
    if (day->offer == CalendarDay::Offer::None && !requirements.CanPlayerUseSeasons())
        words += "\n" + Localization::Instance()->GetFormatted("park_hub__locked", requirements.GetSeasonsLevelUnlock());
    tooltipCell = cell;
    SetText(tooltipText, words);
    OpenTooltip(*tooltip);
}

void EventCalendarView::OpenTooltip(engine::SceneObject& shown) {
    openTooltip = &shown;
    SetShown(&shown, true);
    // The handle is kept so that HideTooltip can stop the wait. Otherwise the timer of an earlier
    // tooltip would close this one too soon.
    closing = StartTask(CloseTooltip());
}

engine::Task<> EventCalendarView::CloseTooltip() {
    constexpr float SECONDS_SHOWN = 5;
    co_await engine::Seconds(SECONDS_SHOWN);
    // This also stops closing, the handle of this very task, so it stays the last step.
    HideTooltip();
}

// May be called when nothing is open.
void EventCalendarView::HideTooltip() {
    if (openTooltip) openTooltip->SetActive(false);
    openTooltip = nullptr;
    closing.Stop();
}

// ---- What comes every week

void CalendarBubble::Show(const std::string& about, std::optional<engine::DateTime> until) {
    SetText(text, about);
    // Without a time the countdown is hidden, and the bubble is text alone.
    SetShown(timeLeft, until.has_value());
    if (timeLeft && until) timeLeft->CountTo(*until);
}

// The same button closes what it has opened.
void EventCalendarView::Toggle(CalendarBubble* bubble, const std::string& about, std::optional<engine::DateTime> until) {
    // As with the days, this is asked before HideTooltip forgets what was open. The bubble's host
    // object is what tells one bubble from another.
    const bool wasOpen = bubble && openTooltip == &bubble->Host();
    HideTooltip();
    SoundManager::Play(&SoundBank::ButtonClick);
    if (!bubble || wasOpen) return;
    bubble->Show(about, until);
    OpenTooltip(bubble->Host());
}

void EventCalendarView::ToggleDoubleExperienceInfoBubbleVisibility() {
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    const DoubleReward& rewards = *DoubleReward::Instance();
    // True asks for the beginning, false for the end. A beginning that is not after now means the
    // reward is on, and the bubble counts to its end; else it counts to the beginning. With no
    // beginning known it says "begins" without a countdown.
    const auto start = rewards.TryGetDoubleRewardDateTime(now, true);
    const bool isOn = start && *start <= now;
    Toggle(doubleExperienceBubble, Localized(isOn ? "calendar__double_reward__ends" : "calendar__double_reward__begins"),
           isOn ? rewards.TryGetDoubleRewardDateTime(now, false) : start);
}

void EventCalendarView::ToggleCoasterChallengeInfoBubbleVisibility() {
    // TransitionIn shows the button for this only where a ChallengeManager exists, which the line
    // relies on.
    const ChallengeManager& challenges = *ChallengeManager::Instance();
    // Locked and "no challenge now" end alike: the text names the lowest level, and there is no
    // countdown.
    const auto challenge = challenges.IsLocked() ? nullptr : challenges.GetCurrentChallenge();
    if (challenge)
        Toggle(coasterChallengeInfoBubble, Localized(challenge->locId) + "\n" + Localized("calendar__challenge"), challenges.GetEnd());
    else
        Toggle(coasterChallengeInfoBubble,
               Localization::Instance()->GetFormatted("view__coaster_challenge__come_back", challenges.GetLevelMin()), {});
}

// ---- On to others

void EventCalendarView::ButtonDailyLogin() {
    // Returns before anything is closed, so the calendar stays behind the message.
    if (!DailyLoginManager::IsActive()) return FeatureStateManager::DisplayUnavailableFeatureErrorMessage();
    ButtonCloseView();
    DailyLoginInfoView::Open();
}

// The back button, an accepted pop-up and the way to the daily login come through here too, so the
// event is sent for each of them.
void EventCalendarView::ButtonCloseView() {
    Close();
    EventSystem::Dispatch<DynamicPopupEvent::OnViewClosed>(true);
}

}  // namespace Kelvane::Orvo
