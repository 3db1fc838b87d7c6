#include "game/Seasonal/EventCalendarView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CalendarItem, date, today, backdrop, frame, saleTag, infoButton)
REFLECT(EventCalendarView, monthText, dayText, calendarItems, nextMonthButton, previousMonthButton, closeButton, tooltip, tooltipText)
REFLECT_BASE(EventCalendarView, BaseView)
REFLECT_OPERATIONS(EventCalendarView, ButtonMoveMonthForward, ButtonMoveMonthBackwards, ButtonDailyLogin, ButtonCloseView)

void CalendarItem::Show(const CalendarDay*) { NOT_BUILT_YET(""); }

void EventCalendarView::Open() { NOT_BUILT_YET(""); }
void EventCalendarView::TransitionIn() { NOT_BUILT_YET(""); }
void EventCalendarView::ButtonMoveMonthForward() { NOT_BUILT_YET(""); }
void EventCalendarView::ButtonMoveMonthBackwards() { NOT_BUILT_YET(""); }
void EventCalendarView::ButtonDailyLogin() { NOT_BUILT_YET(""); }
void EventCalendarView::ButtonCloseView() { NOT_BUILT_YET(""); }
void EventCalendarView::ShowMonth() { NOT_BUILT_YET(""); }
void EventCalendarView::OnDayTapped(size_t) { NOT_BUILT_YET(""); }
engine::Task<> EventCalendarView::ShowTooltip(size_t) {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
