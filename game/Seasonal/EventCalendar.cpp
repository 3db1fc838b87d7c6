#include "game/Seasonal/EventCalendar.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(EventCalendarConfigurationData, maxFutureMonthDisplayed, maxPastMonthDisplayed, pastOfferLocLine, pastOfferIcon,
        currentOfferLocLine, currentOfferIcon, futureOfferLocLine, futureOfferIcon)
REFLECT_ROW(EventCalendarConfigurationData, .table = "EventCalendarConfiguration", .zeroWhenMissing = true)
REFLECT(SeasonEventImages, season, eventColor, bannerTextStringID1, bannerTextStringID2, bannerTextStringID3)
REFLECT_ROW(SeasonEventImages, .table = "SeasonEventImages", .zeroWhenMissing = true)
REFLECT(CalendarShopPackVisibility, shopPackName, showOffer)
REFLECT_ROW(CalendarShopPackVisibility, .table = "CalendarShopPackVisibility")

std::vector<CalendarDay> EventCalendar::GetMonth(int32_t, int32_t, engine::DateTime) {
    NOT_BUILT_YET("");
    return {};
}
int32_t EventCalendar::ColumnOf(engine::DateTime) {
    NOT_BUILT_YET("");
    return 0;
}

}  // namespace Kelvane::Orvo
