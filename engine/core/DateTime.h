#pragma once
// Dates and durations in steps of 100 nanoseconds. Sums stop at the ends of the range instead of leaving it.
#include <compare>
#include <cstdint>
#include <limits>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// A length of time, also negative.
class TimeSpan {
public:
    static constexpr int64_t PER_MILLISECOND = 10'000;
    static constexpr int64_t PER_SECOND = 1'000 * PER_MILLISECOND;
    static constexpr int64_t PER_MINUTE = 60 * PER_SECOND;
    static constexpr int64_t PER_HOUR = 60 * PER_MINUTE;
    static constexpr int64_t PER_DAY = 24 * PER_HOUR;
    static const TimeSpan ZERO, MIN_VALUE, MAX_VALUE;

    constexpr TimeSpan() = default;
    explicit constexpr TimeSpan(int64_t ticks) : ticks(ticks) {}
    // Rounded to the nearest millisecond.
    static TimeSpan FromDays(double days);
    static TimeSpan FromHours(double hours);
    static TimeSpan FromMinutes(double minutes);
    static TimeSpan FromSeconds(double seconds);

    constexpr int64_t Ticks() const { return ticks; }
    // The parts, each with the sign of the whole: days, then 0 to 23, 0 to 59, 0 to 59 and 0 to 999.
    constexpr int32_t Days() const { return static_cast<int32_t>(ticks / PER_DAY); }
    constexpr int32_t Hours() const { return static_cast<int32_t>(ticks / PER_HOUR % 24); }
    constexpr int32_t Minutes() const { return static_cast<int32_t>(ticks / PER_MINUTE % 60); }
    constexpr int32_t Seconds() const { return static_cast<int32_t>(ticks / PER_SECOND % 60); }
    constexpr int32_t Milliseconds() const { return static_cast<int32_t>(ticks / PER_MILLISECOND % 1000); }
    // The whole in one unit.
    constexpr double TotalDays() const { return static_cast<double>(ticks) / PER_DAY; }
    constexpr double TotalHours() const { return static_cast<double>(ticks) / PER_HOUR; }
    constexpr double TotalMinutes() const { return static_cast<double>(ticks) / PER_MINUTE; }
    constexpr double TotalSeconds() const { return static_cast<double>(ticks) / PER_SECOND; }

    TimeSpan operator+(TimeSpan other) const;
    TimeSpan operator-(TimeSpan other) const;
    TimeSpan operator-() const { return TimeSpan() - *this; }
    TimeSpan& operator+=(TimeSpan other) { return *this = *this + other; }
    TimeSpan& operator-=(TimeSpan other) { return *this = *this - other; }
    constexpr auto operator<=>(const TimeSpan&) const = default;

private:
    int64_t ticks = 0;
};
inline constexpr TimeSpan TimeSpan::ZERO{0};
inline constexpr TimeSpan TimeSpan::MIN_VALUE{std::numeric_limits<int64_t>::min()};
inline constexpr TimeSpan TimeSpan::MAX_VALUE{std::numeric_limits<int64_t>::max()};

enum class DayOfWeek { Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday };

// A day and time of day of the Gregorian calendar, years 1 to 9999. It carries no time zone: who holds it knows which one is meant.
class DateTime {
public:
    static const DateTime MIN_VALUE, MAX_VALUE;

    constexpr DateTime() = default;  // the smallest date
    // Stops at the ends.
    static constexpr DateTime FromTicks(int64_t ticks) {
        DateTime date;
        date.ticks = ticks < 0 ? 0 : ticks > MAX_TICKS ? MAX_TICKS : ticks;
        return date;
    }
    // A part out of its range is taken as the nearest one in it: 31 February is the last day of February.
    DateTime(int year, int month, int day, int hour = 0, int minute = 0, int second = 0, int millisecond = 0);
    static DateTime FromUnixMilliseconds(int64_t milliseconds);  // since 1970-01-01 00:00 UTC
    int64_t UnixMilliseconds() const;

    constexpr int64_t Ticks() const { return ticks; }
    int Year() const { return GetDay().year; }
    int Month() const { return GetDay().month; }  // 1 to 12
    int Day() const { return GetDay().day; }      // 1 to 31
    int Hour() const { return TimeOfDay().Hours(); }
    int Minute() const { return TimeOfDay().Minutes(); }
    int Second() const { return TimeOfDay().Seconds(); }
    int Millisecond() const { return TimeOfDay().Milliseconds(); }
    DayOfWeek GetDayOfWeek() const;
    int DayOfYear() const;  // 1 to 366
    DateTime Date() const;  // the day's start
    constexpr TimeSpan TimeOfDay() const { return TimeSpan(ticks % TimeSpan::PER_DAY); }
    struct CalendarDay {
        int year, month, day;
    };
    CalendarDay GetDay() const;

    DateTime operator+(TimeSpan span) const;
    DateTime operator-(TimeSpan span) const;
    constexpr TimeSpan operator-(DateTime other) const { return TimeSpan(ticks - other.ticks); }
    DateTime& operator+=(TimeSpan span) { return *this = *this + span; }
    DateTime& operator-=(TimeSpan span) { return *this = *this - span; }
    // The same day and time of another month, or that month's last day when it is shorter.
    DateTime AddMonths(int months) const;
    constexpr auto operator<=>(const DateTime&) const = default;

private:
    static constexpr int64_t MAX_TICKS = 3'155'378'975'999'999'999;  // 9999-12-31 23:59:59.9999999
    int64_t ticks = 0;
};
inline constexpr DateTime DateTime::MIN_VALUE{};
inline constexpr DateTime DateTime::MAX_VALUE = DateTime::FromTicks(std::numeric_limits<int64_t>::max());

bool IsLeapYear(int year);
int DaysInMonth(int year, int month);

// Date patterns: "dd", "MM", "yyyy", "HH", "mm", "ss" and "fff" stand for the parts with all their digits, the rest for itself.
inline constexpr std::string_view DATE_AND_TIME = "dd/MM/yyyy HH:mm:ss";
inline constexpr std::string_view DAY_ONLY = "dd/MM/yyyy";
std::string ToText(DateTime date, std::string_view pattern = DATE_AND_TIME);
// None unless the whole text fits the pattern exactly and the date exists.
std::optional<DateTime> ParseDate(std::string_view text, std::string_view pattern = DATE_AND_TIME);

}  // namespace engine
