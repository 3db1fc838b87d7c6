/*
 * Checks dates, spans of time and their text against known values. The first test walks the
 * calendar from year 1 to 9999; the others pick out parts, sums, Unix time and parsing. Three
 * answers to input out of range run through them: the constructor and AddMonths cut a day to the
 * month's length, sums stop at MIN_VALUE or MAX_VALUE, and ParseDate returns nothing.
 */
#include "engine/core/DateTime.h"

#include <gtest/gtest.h>

namespace engine {
namespace {

TEST(DateTime, KnowsEveryMonthOfTheCalendar) {
    // A default DateTime is 1 January of year 1. The loop reaches each month by adding days to the
    // one before, so a single wrong length shifts what follows and ends the test there.
    DateTime first;
    for (int year = 1; year <= 9999; ++year)
        for (int month = 1; month <= 12; ++month) {
            const int length = DaysInMonth(year, month);
            const DateTime last = first + TimeSpan((length - 1) * TimeSpan::PER_DAY);
            const auto [y, m, d] = last.GetDay();
            ASSERT_TRUE(y == year && m == month && d == length) << year << "-" << month << ": " << y << "-" << m << "-" << d;
            ASSERT_EQ(first, DateTime(year, month, 1));
            first = last + TimeSpan(TimeSpan::PER_DAY);
        }
    // The walk's last step adds a day to 31 December 9999, which stops at the end.
    EXPECT_EQ(first, DateTime::MAX_VALUE);
    EXPECT_EQ(ToText(DateTime::MAX_VALUE, "yyyy-MM-dd HH:mm:ss.fff"), "9999-12-31 23:59:59.999");
    EXPECT_FALSE(IsLeapYear(1900) || !IsLeapYear(2000) || !IsLeapYear(2024) || IsLeapYear(2100));
}

TEST(DateTime, TellsItsParts) {
    const DateTime date(2024, 12, 31, 23, 59, 58, 7);
    EXPECT_EQ(date.GetDayOfWeek(), DayOfWeek::Tuesday);
    EXPECT_EQ(date.DayOfYear(), 366);
    EXPECT_EQ(date.Date(), DateTime(2024, 12, 31));
    EXPECT_EQ(ToText(date), "31/12/2024 23:59:58");
    EXPECT_EQ(DateTime(2023, 2, 31), DateTime(2023, 2, 28));
    // The day is cut to the target month's length and the hour stays: 31 January plus one month is
    // 29 February 2024, still at 5.
    EXPECT_EQ(DateTime(2024, 1, 31, 5).AddMonths(1), DateTime(2024, 2, 29, 5));
    EXPECT_EQ(DateTime(2024, 1, 31).AddMonths(-2), DateTime(2023, 11, 30));
    EXPECT_EQ(DateTime(9999, 12, 1).AddMonths(1), DateTime::MAX_VALUE);
}

TEST(DateTime, SumsStopAtTheEnds) {
    const TimeSpan second = TimeSpan::FromSeconds(1);
    EXPECT_EQ(DateTime::MAX_VALUE + second, DateTime::MAX_VALUE);
    EXPECT_EQ(DateTime::MIN_VALUE - second, DateTime::MIN_VALUE);
    EXPECT_EQ(DateTime(2024, 1, 1) + TimeSpan::MAX_VALUE, DateTime::MAX_VALUE);
    EXPECT_EQ(DateTime(2024, 1, 1) - TimeSpan::MIN_VALUE, DateTime::MAX_VALUE);
    EXPECT_EQ(TimeSpan::MAX_VALUE + second, TimeSpan::MAX_VALUE);
    EXPECT_EQ(TimeSpan::MIN_VALUE - second, TimeSpan::MIN_VALUE);
    EXPECT_EQ(-TimeSpan::MIN_VALUE, TimeSpan::MAX_VALUE);
    EXPECT_EQ(TimeSpan::FromDays(1e300), TimeSpan::MAX_VALUE);
}

TEST(DateTime, SpansHaveSignedParts) {
    // 90061 is 86400 + 3600 + 60 + 1, one of each part, and 0.0014 holds one whole millisecond.
    // Each part carries the sign.
    const TimeSpan span = -TimeSpan::FromSeconds(90061.0014);
    EXPECT_EQ(span.Days(), -1);
    EXPECT_EQ(span.Hours(), -1);
    EXPECT_EQ(span.Minutes(), -1);
    EXPECT_EQ(span.Seconds(), -1);
    EXPECT_EQ(span.Milliseconds(), -1);
    EXPECT_DOUBLE_EQ(TimeSpan::FromHours(36).TotalDays(), 1.5);
}

TEST(DateTime, CountsFrom1970) {
    EXPECT_EQ(DateTime::FromUnixMilliseconds(0), DateTime(1970, 1, 1));
    EXPECT_EQ(DateTime::FromUnixMilliseconds(1709629622007), DateTime(2024, 3, 5, 9, 7, 2, 7));
    EXPECT_EQ(DateTime(2024, 3, 5, 9, 7, 2, 7).UnixMilliseconds(), 1709629622007);
    EXPECT_EQ(DateTime::FromUnixMilliseconds(std::numeric_limits<int64_t>::min()), DateTime::MIN_VALUE);
    EXPECT_EQ(DateTime::FromUnixMilliseconds(std::numeric_limits<int64_t>::max()), DateTime::MAX_VALUE);
}

TEST(DateTime, ReadsOnlyWhatFitsExactly) {
    EXPECT_EQ(ParseDate("01/03/2024 07:05:09"), DateTime(2024, 3, 1, 7, 5, 9));
    EXPECT_EQ(ParseDate("29/02/2024", DAY_ONLY), DateTime(2024, 2, 29));
    EXPECT_EQ(ParseDate("24/12/2024 18:30", "dd/MM/yyyy HH:mm"), DateTime(2024, 12, 24, 18, 30));
    // A day the constructor would cut is turned down here: 29/02/2023 gives no date, not the 28th.
    for (const auto* text :
         {"", "5/3/2024", "29/02/2023", "00/01/2024", "01/13/2024", "01/01/0000", "01-01-2024", "01/01/2024 ", "+1/01/2024"})
        EXPECT_EQ(ParseDate(text, DAY_ONLY), std::nullopt) << text;
    for (const auto* text : {"01/01/2024 24:00:00", "01/01/2024 00:60:00", "01/01/2024 00:00:60", "01/01/2024"})
        EXPECT_EQ(ParseDate(text), std::nullopt) << text;
}

}  // namespace
}  // namespace engine
