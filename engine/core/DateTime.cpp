/*
 * Does calendar arithmetic on one count of ticks since 0001-01-01. The constructor turns parts
 * into ticks and GetDay turns ticks back into year, month and day; AddMonths goes through both.
 * Sums first stop at the ends of int64_t, then FromTicks cuts them to the calendar's range. ToText
 * and ParseDate walk a pattern with the same MarkAt, so they agree on its marks.
 */
#include "engine/core/DateTime.h"

#include <algorithm>
#include <array>

#include "engine/core/Numbers.h"

namespace engine {
namespace {

// The days before 1970, as DaysBeforeYear counts them: 1969 * 365 + 492 - 19 + 4.
constexpr int64_t UNIX_START = 719'162 * TimeSpan::PER_DAY;

// A sum overflows only when both sides have the same sign, so the sign of `b` tells which end was
// passed.
int64_t ClampedSum(int64_t a, int64_t b) {
    int64_t sum;
    if (!__builtin_add_overflow(a, b, &sum)) return sum;
    return b > 0 ? std::numeric_limits<int64_t>::max() : std::numeric_limits<int64_t>::min();
}

// Taking away a negative number can only overflow upwards. So the negation of TimeSpan::MIN_VALUE
// is MAX_VALUE.
int64_t ClampedDifference(int64_t a, int64_t b) {
    int64_t difference;
    if (!__builtin_sub_overflow(a, b, &difference)) return difference;
    return b < 0 ? std::numeric_limits<int64_t>::max() : std::numeric_limits<int64_t>::min();
}

TimeSpan Span(double value, int64_t unit) {
    // Rounds in whole milliseconds before going to ticks: 1.0006 seconds are 1000.6, then 1001
    // milliseconds, then 10'010'000 ticks.
    const double milliseconds = std::round(value * static_cast<double>(unit / TimeSpan::PER_MILLISECOND));
    return TimeSpan(ToInteger<int64_t>(milliseconds * TimeSpan::PER_MILLISECOND));
}

// Days before a month, counted from the first of January.
int DaysBefore(int year, int month) {
    // The first entry is a filler, so that months 1 to 12 index the table directly.
    static constexpr std::array<int, 13> BEFORE{0, 0, 31, 59, 90, 120, 151, 181, 212, 243, 273, 304, 334};
    return BEFORE[month] + (month > 2 && IsLeapYear(year));
}

// Days from 0001-01-01 to the first of January of a year.
int64_t DaysBeforeYear(int year) {
    const int64_t past = year - 1;
    return past * 365 + past / 4 - past / 100 + past / 400;
}

}  // namespace

TimeSpan TimeSpan::FromDays(double days) { return Span(days, PER_DAY); }
TimeSpan TimeSpan::FromHours(double hours) { return Span(hours, PER_HOUR); }
TimeSpan TimeSpan::FromMinutes(double minutes) { return Span(minutes, PER_MINUTE); }
TimeSpan TimeSpan::FromSeconds(double seconds) { return Span(seconds, PER_SECOND); }

TimeSpan TimeSpan::operator+(TimeSpan other) const { return TimeSpan(ClampedSum(ticks, other.ticks)); }
TimeSpan TimeSpan::operator-(TimeSpan other) const { return TimeSpan(ClampedDifference(ticks, other.ticks)); }

bool IsLeapYear(int year) { return year % 4 == 0 && (year % 100 != 0 || year % 400 == 0); }

int DaysInMonth(int year, int month) {
    if (month == 2) return IsLeapYear(year) ? 29 : 28;
    return month == 4 || month == 6 || month == 9 || month == 11 ? 30 : 31;
}

DateTime::DateTime(int year, int month, int day, int hour, int minute, int second, int millisecond) {
    year = std::clamp(year, 1, 9999);
    month = std::clamp(month, 1, 12);
    // The limit of the day depends on year and month, so those must be clamped first. AddMonths
    // relies on this to shorten the 31st.
    day = std::clamp(day, 1, DaysInMonth(year, month));
    ticks = (DaysBeforeYear(year) + DaysBefore(year, month) + day - 1) * TimeSpan::PER_DAY + std::clamp(hour, 0, 23) * TimeSpan::PER_HOUR +
            std::clamp(minute, 0, 59) * TimeSpan::PER_MINUTE + std::clamp(second, 0, 59) * TimeSpan::PER_SECOND +
            std::clamp(millisecond, 0, 999) * TimeSpan::PER_MILLISECOND;
}

DateTime DateTime::FromUnixMilliseconds(int64_t milliseconds) {
    // Clamping before the multiplication keeps the product, and its sum with UNIX_START, within
    // int64_t; FromTicks does the rest.
    constexpr int64_t LONGEST = MAX_TICKS / TimeSpan::PER_MILLISECOND;
    return FromTicks(UNIX_START + std::clamp(milliseconds, -LONGEST, LONGEST) * TimeSpan::PER_MILLISECOND);
}

// Each side is divided by itself because ticks are never negative and so round down. Dividing the
// difference would round towards zero before 1970: one tick before it must give -1, not 0.
int64_t DateTime::UnixMilliseconds() const { return ticks / TimeSpan::PER_MILLISECOND - UNIX_START / TimeSpan::PER_MILLISECOND; }

DateTime::CalendarDay DateTime::GetDay() const {
    // Whole cycles of 400, 100, 4 and 1 years; the last day of a cycle still belongs to its last year.
    int rest = static_cast<int>(ticks / TimeSpan::PER_DAY);
    int year = 1 + rest / 146'097 * 400;
    rest %= 146'097;
    // 400 years have one day more than four times 36'524, so their last day would count as a fifth
    // century without the limit. For 31 December 400, `rest` is 146'096: 3 centuries, then 24
    // times 4 years, then 1'460 days, which are limited to 3 years again. That leaves year 400 and
    // day 365 of it, counted from 0.
    const int centuries = std::min(rest / 36'524, 3);
    rest -= centuries * 36'524;
    year += centuries * 100 + rest / 1'461 * 4;
    rest %= 1'461;
    const int years = std::min(rest / 365, 3);
    rest -= years * 365;
    year += years;
    // No month is longer than 31 days, so this guess is never too late and the loop only steps
    // forward. Day 59 of a common year starts at month 2 and moves on to 1 March.
    int month = rest / 32 + 1;
    while (month < 12 && rest >= DaysBefore(year, month + 1)) ++month;
    return {year, month, rest - DaysBefore(year, month) + 1};
}

// Day 0, 1 January of year 1, is a Monday; adding 1 fits the enumeration, where Sunday is 0.
DayOfWeek DateTime::GetDayOfWeek() const { return static_cast<DayOfWeek>((ticks / TimeSpan::PER_DAY + 1) % 7); }

int DateTime::DayOfYear() const {
    const CalendarDay day = GetDay();
    return DaysBefore(day.year, day.month) + day.day;
}

DateTime DateTime::Date() const { return FromTicks(ticks - ticks % TimeSpan::PER_DAY); }

DateTime DateTime::operator+(TimeSpan span) const { return FromTicks(ClampedSum(ticks, span.Ticks())); }
DateTime DateTime::operator-(TimeSpan span) const { return FromTicks(ClampedDifference(ticks, span.Ticks())); }

DateTime DateTime::AddMonths(int months) const {
    const CalendarDay day = GetDay();
    // Months counted from a year 0, so January of year 1 is 12. January 2023 plus one month is
    // 24'277, which divides into year 2023 and rest 1, February.
    const int64_t total = int64_t{day.year} * 12 + day.month - 1 + months;
    if (total < 12) return MIN_VALUE;
    if (total >= 10'000 * 12) return MAX_VALUE;
    // The time of day is added as a span, since the constructor would lose what is finer than a
    // millisecond.
    return DateTime(static_cast<int>(total / 12), static_cast<int>(total % 12) + 1, day.day) + TimeOfDay();
}

namespace {

// The order is that of `parts` in ToText and ParseDate, which are indexed by the place found here.
constexpr std::array<std::string_view, 7> MARKS{"yyyy", "MM", "dd", "HH", "mm", "ss", "fff"};

// The place in MARKS of the mark that a pattern begins with; none for a character that stands for itself.
std::optional<size_t> MarkAt(std::string_view pattern) {
    for (size_t i = 0; i < MARKS.size(); ++i)
        if (pattern.starts_with(MARKS[i])) return i;
    return std::nullopt;
}

}  // namespace

std::string ToText(DateTime date, std::string_view pattern) {
    const auto [year, month, day] = date.GetDay();
    const std::array<int, 7> parts{year, month, day, date.Hour(), date.Minute(), date.Second(), date.Millisecond()};
    // Starts as a copy, so that characters standing for themselves are already in place and each
    // mark is overwritten at its own width.
    std::string text(pattern);
    for (size_t at = 0; at < pattern.size();) {
        const auto mark = MarkAt(pattern.substr(at));
        const size_t width = mark ? MARKS[*mark].size() : 1;
        at += width;
        if (!mark) continue;
        int rest = parts[*mark];
        for (size_t i = 1; i <= width; ++i, rest /= 10) text[at - i] = static_cast<char>('0' + rest % 10);
    }
    return text;
}

std::optional<DateTime> ParseDate(std::string_view text, std::string_view pattern) {
    if (text.size() != pattern.size()) return std::nullopt;
    // Parts that the pattern leaves out keep these values: DAY_ONLY gives midnight.
    std::array<int, 7> parts{1, 1, 1, 0, 0, 0, 0};
    for (size_t at = 0; at < pattern.size();) {
        const auto mark = MarkAt(pattern.substr(at));
        if (!mark) {
            if (text[at] != pattern[at]) return std::nullopt;
            ++at;
            continue;
        }
        // The default must go before digits are added, or "05" would be read as 105.
        int& part = parts[*mark] = 0;
        for (const size_t end = at + MARKS[*mark].size(); at < end; ++at) {
            if (text[at] < '0' || text[at] > '9') return std::nullopt;
            part = part * 10 + text[at] - '0';
        }
    }
    const auto [year, month, day, hour, minute, second, millisecond] = parts;
    // Checked here because the constructor would bend a wrong date into a real one instead of
    // refusing it.
    const bool exists =
        year >= 1 && month >= 1 && month <= 12 && day >= 1 && day <= DaysInMonth(year, month) && hour < 24 && minute < 60 && second < 60;
    if (!exists) return std::nullopt;
    return DateTime(year, month, day, hour, minute, second, millisecond);
}

}  // namespace engine
