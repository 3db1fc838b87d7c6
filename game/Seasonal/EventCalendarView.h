#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/DateTime.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "game/Seasonal/EventCalendar.h"
#include "game/ViewManager/BaseView.h"
#include "game/ViewManager/ViewId.h"

namespace engine {
class Button;
class Image;
class Label;
}  // namespace engine

namespace Kelvane::Orvo {

class Countdown;

// A day in the event calendar. Those that belong to no month are empty.
class CalendarItem final : public engine::Component {
public:
    REFLECTED;
    void Show(const CalendarDay* day);
    engine::Callback<> onTapped;

private:
    void OnCreated() override;

    engine::Label* date = nullptr;
    engine::Color dateColor;
    engine::SceneObject* today = nullptr;
    engine::Image *backdrop = nullptr, *banner = nullptr, *saleTag = nullptr;
    engine::Button* infoButton = nullptr;
};

// Tells how long something goes on that comes again and again, or when it begins.
class CalendarBubble final : public engine::Component {
public:
    REFLECTED;
    void Show(const std::string& about, std::optional<engine::DateTime> until);

private:
    engine::Label* text = nullptr;
    Countdown* timeLeft = nullptr;
};

// A month with its seasons and offers, in weeks from Monday on. A day tells what it brings, an offer may open its own pop-up. What comes
// every week stands above the month.
class EventCalendarView final : public BaseView {
public:
    REFLECTED;
    static void Open();
    using BaseView::TransitionIn;
    void TransitionIn() override;  // at the month of today

    void ButtonMoveMonthForward();
    void ButtonMoveMonthBackwards();
    void ToggleDoubleExperienceInfoBubbleVisibility();
    void ToggleCoasterChallengeInfoBubbleVisibility();
    void ButtonDailyLogin();
    void ButtonCloseView();

private:
    void OnBackButtonPressedCallBack() override { ButtonCloseView(); }
    void ShowMonth();
    const CalendarDay* DayAt(size_t cell) const;  // none for a cell beside the month
    void OnDayTapped(size_t cell);
    void Toggle(CalendarBubble* bubble, const std::string& about, std::optional<engine::DateTime> until);
    void OpenTooltip(engine::SceneObject& shown);
    engine::Task<> CloseTooltip();  // after some seconds
    void HideTooltip();

    engine::Label* monthText = nullptr;
    std::vector<engine::Label*> dayText;       // from Monday on
    std::vector<CalendarItem*> calendarItems;  // six weeks
    engine::Button *nextMonthButton = nullptr, *previousMonthButton = nullptr, *coasterChallengeButton = nullptr, *closeButton = nullptr;
    engine::SceneObject* tooltip = nullptr;  // of the days
    engine::Label* tooltipText = nullptr;
    CalendarBubble *doubleExperienceBubble = nullptr, *coasterChallengeInfoBubble = nullptr;

    int32_t currentMonthIndex = 0;  // from the month of today
    std::vector<CalendarDay> days;
    size_t firstCell = 0, tooltipCell = 0;
    engine::Ref<engine::SceneObject> openTooltip;  // one at a time
    engine::TaskHandle closing;
};

VIEW_ID(EventCalendarView)

}  // namespace Kelvane::Orvo
