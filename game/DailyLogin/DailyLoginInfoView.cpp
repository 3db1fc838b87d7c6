#include "game/DailyLogin/DailyLoginInfoView.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/MilestoneBar.h"

namespace Kelvane::Orvo {

REFLECT(DailyLoginInfoView, viewTitle, logo, background, banner, days, untilNextDay)
REFLECT_BASE(DailyLoginInfoView, BaseView)
REFLECT_OPERATIONS(DailyLoginInfoView, UI_OpenCalendar, UI_CloseButton)

void DailyLoginInfoView::Open() { NOT_BUILT_YET(""); }
void DailyLoginInfoView::TransitionIn() { NOT_BUILT_YET(""); }
void DailyLoginInfoView::UI_OpenCalendar() { NOT_BUILT_YET(""); }
void DailyLoginInfoView::UI_CloseButton() { NOT_BUILT_YET(""); }
void DailyLoginInfoView::ShowDays() { NOT_BUILT_YET(""); }
void DailyLoginInfoView::OnDayTapped(size_t, RewardTrack) { NOT_BUILT_YET(""); }
engine::Task<> DailyLoginInfoView::OfferAgain(size_t) {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
