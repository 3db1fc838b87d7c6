/*
 * Turns texts into dates and back, and answers whether a date lies in a range, by whole days or to
 * the moment. Questions that take a day as text read it with StringToDate and add whole hours to
 * it; a text that is no day makes them false. Those about the present take their time from
 * TimeManager, so they follow the game clock. Interval lists are split by TryParseList, which
 * hands each entry to the parser here.
 */
#include "game/Core/Time/DateUtils.h"

#include "game/Analytics/AnalyticsWrapper.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Time/TimeManager.h"

namespace Kelvane::Orvo {
namespace DateUtils {
namespace {

engine::DateTime Now() { return TimeManager::Instance().GetDateTime(); }
engine::TimeSpan Hours(int hours) { return engine::TimeSpan(hours * engine::TimeSpan::PER_HOUR); }

// Two days joined by "-", whatever stands around them.
std::optional<DateInterval> TryParseDateInterval(std::string_view input) {
    constexpr std::string_view FORM = "00/00/0000-00/00/0000";
    constexpr size_t DAY = engine::DAY_ONLY.size();
    // A '0' in the form stands for any digit, other characters for themselves. Only the shape is
    // checked here; StringToDate decides whether the day exists.
    const auto fits = [](char c, char form) { return form == '0' ? c >= '0' && c <= '9' : c == form; };
    const auto found = std::search(input.begin(), input.end(), FORM.begin(), FORM.end(), fits);
    if (found == input.end()) return std::nullopt;
    input.remove_prefix(static_cast<size_t>(found - input.begin()));
    // A day takes 10 characters, so the second one starts at 11, behind the dash.
    const auto start = StringToDate(input.substr(0, DAY)), end = StringToDate(input.substr(DAY + 1, DAY));
    // The right shape with an impossible day, as in "31/02/2024-05/03/2024", still gives a value,
    // so the list counts the entry as read and reports no error. Only an entry without the shape
    // gives none.
    return start && end ? DateInterval{*start, *end} : DateInterval{};
}

}  // namespace

std::optional<engine::DateTime> StringToDate(std::string_view date) { return engine::ParseDate(date, engine::DAY_ONLY); }
std::string DateToString(engine::DateTime date) { return engine::ToText(date, engine::DAY_ONLY); }
std::string DateTimeToString(engine::DateTime date) { return engine::ToText(date); }

bool IsDateWithinDates(engine::DateTime dateToTest, engine::DateTime firstDate, engine::DateTime lastDate) {
    // The time of day is cut off all three, so 23:59 on the last day is still inside.
    return IsDateTimeWithinDateTimes(dateToTest.Date(), firstDate.Date(), lastDate.Date());
}
bool IsWithinIntervals(engine::DateTime dateTime, std::span<const DateInterval> intervals) {
    return TryGetIntervalContainingDate(dateTime, intervals).has_value();
}
// Where intervals overlap, the first one in the list wins.
std::optional<DateInterval> TryGetIntervalContainingDate(engine::DateTime dateTime, std::span<const DateInterval> intervals) {
    for (const DateInterval& interval : intervals)
        if (IsDateWithinDates(dateTime, interval.startDate, interval.endDate)) return interval;
    return std::nullopt;
}

bool IsDateTimeWithinDateTimes(engine::DateTime dateToTest, engine::DateTime firstDate, engine::DateTime lastDate) {
    return firstDate <= dateToTest && dateToTest <= lastDate;
}
bool IsDateAfterOrEqual(std::optional<engine::DateTime> date, std::string_view firstDate, int startTimeHours) {
    const auto first = StringToDate(firstDate);
    return date && first && *date >= *first + Hours(startTimeHours);
}
// The hours count from the start of the reference day: with 0 the limit is its first moment, with
// 24 the first moment of the next day.
bool IsDateBeforeOrEqual(std::optional<engine::DateTime> dateToCheck, std::string_view referenceDate, int endTimeHours) {
    const auto last = StringToDate(referenceDate);
    return dateToCheck && last && *dateToCheck <= *last + Hours(endTimeHours);
}
// The same hours shift both ends: 01/12/2024 to 03/12/2024 with 6 runs from 06:00 on the 1st to
// 06:00 on the 3rd.
bool IsTodayWithinDates(std::string_view firstDate, std::string_view lastDate, int startTimeHours) {
    return IsDateAfterOrEqual(Now(), firstDate, startTimeHours) && IsDateBeforeOrEqual(Now(), lastDate, startTimeHours);
}
bool IsDateStrictlyAfter(engine::DateTime dateToCheck, engine::DateTime referenceDate, int startTimeHours) {
    return dateToCheck > referenceDate + Hours(startTimeHours);
}
bool IsDateStrictlyAfter(engine::DateTime dateToCheck, std::string_view referenceDate, int startTimeHours) {
    const auto reference = StringToDate(referenceDate);
    return reference && IsDateStrictlyAfter(dateToCheck, *reference, startTimeHours);
}

int GetDaysCountSinceDate(std::string_view startDate) {
    const auto start = StringToDate(startDate);
    // From the start of the 1st until noon on the 3rd are 2.5 days, which count as 2.
    return start ? (Now() - *start).Days() : 0;
}
engine::TimeSpan GetTimeLeftTillDate(std::optional<engine::DateTime> endDate) {
    return endDate ? *endDate - Now() : engine::TimeSpan::ZERO;
}

void ReportUnreadableList(std::string_view inputString) {
    DebugTools::LogError(
        "Failed to parse list.input string must be composed only of\n element-values and commas\n (no empty entries allowed):\n\n"
        "input string = \"" +
        std::string(inputString) + "\"");
}
// Adds to outputList without emptying it first. Entries that can be read are kept even when the
// answer is false.
bool TryParseDateIntervalList(std::string_view inputString, std::vector<DateInterval>& outputList) {
    return TryParseList(inputString, outputList, TryParseDateInterval);
}

}  // namespace DateUtils

std::optional<engine::DateTime> JsonUtilityX::String2DateTime(std::string_view text, std::string_view format) {
    // Tested before parsing, so that a date that was never set is not reported as an error.
    // DateTime2String writes none as this same empty text.
    if (text.empty()) return std::nullopt;
    const auto date = engine::ParseDate(text, format);
    if (!date)
        AnalyticsWrapper::SendGameError(
            GameErrorCode::Debug, engine::Format("[JsonUtilityX][String2DateTime] - Resulted in an exception :\n\"{0}\" is no date of the "
                                                 "form \"{1}\"",
                                                 text, format));
    return date;
}
std::string JsonUtilityX::DateTime2String(std::optional<engine::DateTime> dateTime) { return dateTime ? engine::ToText(*dateTime) : ""; }

}  // namespace Kelvane::Orvo
