/*
 * Builds a month of the event calendar, with the season and the shop offer of each day. GetMonth
 * gathers the visible seasons and packs once, then walks through the days in order. For each day
 * it looks for the season that covers it and lets Offers mark the packs on sale then. Offers
 * remembers which packs it has drawn, so the order of the days matters.
 */
#include "game/Seasonal/EventCalendar.h"

#include <algorithm>
#include <set>

#include "game/Core/Start/FeatureStateManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/DynamicPopups/PopupDisplayData.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Shop/ShopTables.h"

namespace Kelvane::Orvo {

REFLECT(EventCalendarConfigurationData, maxFutureMonthDisplayed, maxPastMonthDisplayed, pastOfferLocLine, pastOfferIcon,
        currentOfferLocLine, currentOfferIcon, futureOfferLocLine, futureOfferIcon)
REFLECT_ROW(EventCalendarConfigurationData, .table = "EventCalendarConfiguration", .zeroWhenMissing = true)
REFLECT(SeasonEventImages, season, eventColor, bannerTextStringID1, bannerTextStringID2, bannerTextStringID3)
REFLECT_ROW(SeasonEventImages, .table = "SeasonEventImages", .zeroWhenMissing = true)
REFLECT(CalendarShopPackVisibility, shopPackName, showOffer)
REFLECT_ROW(CalendarShopPackVisibility, .table = "CalendarShopPackVisibility")

using engine::DateTime;

// Turns the week by one day: the day numbered 0 goes to column 6, the one numbered 1 to column 0.
// Adding 6 instead of taking 1 away keeps the remainder from being negative.
int32_t EventCalendar::ColumnOf(DateTime day) { return (static_cast<int32_t>(day.GetDayOfWeek()) + 6) % 7; }

namespace {

constexpr engine::TimeSpan DAY{engine::TimeSpan::PER_DAY};

struct SeasonDays {
    DateTime first, last;
    const SeasonCalendarData* row;
};

// The day on which a season ends early is not one of its days. While the operators have stopped the seasons, none is on today.
std::vector<SeasonDays> GetSeasons(const SeasonalManager& seasons, DateTime now) {
    std::vector<SeasonDays> events;
    for (const SeasonCalendarData& row : seasons.Calendar().Rows()) {
        const auto first = DateUtils::StringToDate(row.firstActiveDay), last = DateUtils::StringToDate(row.endDate);
        if (!first || !last || !row.visibleInEventCalendar) continue;
        // Only the season that is running now drops out during a pause; past and coming ones stay
        // in the calendar.
        if (seasons.Calendar().IsPaused() && DateUtils::IsDateWithinDates(now, *first, *last)) continue;
        // A season from March 1 with the end date March 8 has March 7 as its last day. The row is
        // only pointed to, so the list must not outlive the calendar's rows.
        events.push_back({*first, *last - DAY, &row});
    }
    // GetMonth takes the first season that fits a day, so where two overlap the one that started
    // earlier wins. With equal starts, the order of the table decides.
    std::ranges::stable_sort(events, {}, &SeasonDays::first);
    return events;
}

// The packs that the calendar may show, and the marks they leave on the days. Use one object for
// one month and call Mark with rising dates: a pack counts as new on the first day it is drawn. A
// pack on sale from March 28 to April 3 is thus new again on April 1 when April is built. The
// pointers in shown and drawn lead into packs, which must stay unchanged after the constructor.
struct Offers {
    explicit Offers(DateTime now) : now(now) {
        IGameDataProvider& tables = SystemManager::Instance()->StaticGameDataProvider();
        const auto hidden = tables.GetNonNullInstances<CalendarShopPackVisibility>();
        const SeasonalManager& seasons = *SeasonalManager::Instance();
        const FilterEnum stopped = seasons.Calendar().IsPaused() ? seasons.Calendar().ByDate(now).season : FilterEnum::None;
        const bool hasExperts = FeatureStateManager::Instance().IsFeatureActive(FeatureEnum::ParkExperts);
        packs = SystemManager::Instance()->StaticGameDataProvider().GetNonNullInstances<ShopPack>();
        popups = tables.GetNonNullInstances<DynamicPopupForShopPack>();
        for (const ShopPack& pack : packs) {
            const auto rule = std::ranges::find(hidden, pack.identificationName, &CalendarShopPackVisibility::shopPackName);
            // A pack without a row in the visibility table is shown; a row hides it only when
            // showOffer is off. Expert packs also need their feature, and packs of a stopped
            // season wait for its return.
            const bool isHidden = (rule != hidden.end() && !rule->showOffer) ||
                                  (!hasExperts && pack.identificationName.starts_with("Pack_Expert_")) ||
                                  (stopped != FilterEnum::None && pack.seasonal == stopped);
            if (pack.targetStateWithinDates && !isHidden) shown.push_back(&pack);
        }
    }

    void Mark(CalendarDay& day, DateTime date) {
        using enum CalendarDay::Offer;
        for (const ShopPack* const pack : shown) {
            if (!DateUtils::IsWithinIntervals(date, pack->activeIntervals)) continue;
            // Whether the pack is on sale is judged by now, not by the day being drawn. A pack on
            // sale now marks just its first day in the month, while any other marks each of its
            // days.
            const bool isNew = drawn.insert(pack).second, isOnSale = DateUtils::IsWithinIntervals(now, pack->activeIntervals);
            day.isOfferNew |= isNew;
            if (!isOnSale) {
                // With now at March 15 and sales on March 1 to 5 and 20 to 25, March 3 is Past and
                // March 22 is Future. When several packs fall on one day, the last to set the mark
                // wins.
                day.offer = now >= date ? Past : Future;
            } else if (isNew) {
                day.offer = Current;
                const auto popup = std::ranges::find(popups, pack->identificationName, &DynamicPopupForShopPack::shopPackName);
                if (popup != popups.end()) day.offerPopup = popup->dynamicPopupName;
            }
        }
    }

    DateTime now;
    TableRows<ShopPack> packs;
    TableRows<DynamicPopupForShopPack> popups;
    std::vector<const ShopPack*> shown;
    std::set<const ShopPack*> drawn;
};

}  // namespace

std::vector<CalendarDay> EventCalendar::GetMonth(int32_t year, int32_t month, DateTime now) {
    const std::vector<SeasonDays> seasons = GetSeasons(*SeasonalManager::Instance(), now);
    Offers offers(now);
    std::vector<CalendarDay> days;
    for (int32_t number = 1; number <= engine::DaysInMonth(year, month); ++number) {
        const DateTime date(year, month, number);
        CalendarDay day{.day = number, .isToday = date == now.Date()};
        const auto event = std::ranges::find_if(seasons, [&](const SeasonDays& each) { return each.first <= date && date <= each.last; });
        if (event != seasons.end()) {
            day.season = event->row->season;
            day.seasonName = event->row->nameLocId;
            // Counts from 0: in a season that starts on March 1, March 3 has 2.
            day.daysIntoSeason = (date - event->first).Days();
        }
        offers.Mark(day, date);
        days.push_back(std::move(day));
    }
    return days;
}

}  // namespace Kelvane::Orvo
