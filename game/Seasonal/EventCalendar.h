#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/records/Reflect.h"
#include "game/Cardulum/Cards/CardEnums.h"

namespace Kelvane::Orvo {

// How far the calendar can be turned, and how it marks the shop's offers.
struct EventCalendarConfigurationData {
    REFLECTED;
    int32_t maxFutureMonthDisplayed = 0, maxPastMonthDisplayed = 0;
    std::string pastOfferLocLine, pastOfferIcon, currentOfferLocLine, currentOfferIcon, futureOfferLocLine, futureOfferIcon;
};

// A season's colour and pictures in the calendar, which take turns from day to day.
struct SeasonEventImages {
    REFLECTED;
    FilterEnum season{};
    std::string eventColor;                                                     // "#rrggbb"
    std::string bannerTextStringID1, bannerTextStringID2, bannerTextStringID3;  // paths of pictures, whatever they are called
};

// Whether the calendar shows an offer of the shop. Without a row it does.
struct CalendarShopPackVisibility {
    REFLECTED;
    std::string shopPackName;
    bool showOffer = false;
};

// One day, as the calendar shows it.
struct CalendarDay {
    int32_t day = 0;
    bool isToday = false;
    FilterEnum season{};     // None: none begins, runs or ends
    std::string seasonName;  // its localization key
    int32_t daysIntoSeason = 0;
    enum class Offer { None, Past, Current, Future } offer = Offer::None;
    bool isOfferNew = false;  // it begins here, or with the month
    std::string offerPopup;   // of a current one that has a pop-up
};

// What happens in a month: the seasons and the shop's offers of each day, the first day first. Plain facts,
// so that the screen only draws them.
class EventCalendar {
public:
    static std::vector<CalendarDay> GetMonth(int32_t year, int32_t month, engine::DateTime now);
    static int32_t ColumnOf(engine::DateTime day);  // 0: Monday
};

}  // namespace Kelvane::Orvo
