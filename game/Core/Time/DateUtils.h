#pragma once
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/DateTime.h"

// Dates as the tables, saves and the backend write them, and the questions that timed features ask of them. "Now" is the game clock's time.
// Days are written "dd/MM/yyyy", moments "dd/MM/yyyy HH:mm:ss"; engine::ToText and engine::ParseDate know any other pattern.
namespace Kelvane::Orvo {

namespace DateUtils {

struct DateInterval {
    engine::DateTime startDate, endDate;
};

// None for what is no such day.
std::optional<engine::DateTime> StringToDate(std::string_view date);
std::string DateToString(engine::DateTime date);
std::string DateTimeToString(engine::DateTime date);

// ---- Whole days, both ends included
bool IsDateWithinDates(engine::DateTime dateToTest, engine::DateTime firstDate, engine::DateTime lastDate);
bool IsWithinIntervals(engine::DateTime dateTime, std::span<const DateInterval> intervals);
std::optional<DateInterval> TryGetIntervalContainingDate(engine::DateTime dateTime, std::span<const DateInterval> intervals);

// ---- Moments. A text is a day, to which whole hours are added; false when there is no date or the text is none.
bool IsDateTimeWithinDateTimes(engine::DateTime dateToTest, engine::DateTime firstDate, engine::DateTime lastDate);
bool IsDateAfterOrEqual(std::optional<engine::DateTime> date, std::string_view firstDate, int startTimeHours);
bool IsDateBeforeOrEqual(std::optional<engine::DateTime> dateToCheck, std::string_view referenceDate, int endTimeHours);
bool IsTodayWithinDates(std::string_view firstDate, std::string_view lastDate, int startTimeHours);
bool IsDateStrictlyAfter(engine::DateTime dateToCheck, engine::DateTime referenceDate, int startTimeHours);
bool IsDateStrictlyAfter(engine::DateTime dateToCheck, std::string_view referenceDate, int startTimeHours);

int GetDaysCountSinceDate(std::string_view startDate);                          // whole days until now; 0 for a text that is no day
engine::TimeSpan GetTimeLeftTillDate(std::optional<engine::DateTime> endDate);  // negative once it has passed, 0 without a date

// ---- Lists in tables, parted by commas. An empty text is an empty list. What can't be read is left out, with an error line, and the answer
// is false.
void ReportUnreadableList(std::string_view inputString);
template <class T, class Parser>
bool TryParseList(std::string_view inputString, std::vector<T>& outputList, const Parser& tryParse) {  // text to std::optional<T>
    bool isWhole = true;
    for (size_t from = 0; !inputString.empty() && from <= inputString.size();) {
        const size_t comma = std::min(inputString.find(',', from), inputString.size());
        if (std::optional<T> value = tryParse(inputString.substr(from, comma - from))) {
            outputList.push_back(std::move(*value));
        } else {
            ReportUnreadableList(inputString);
            isWhole = false;
        }
        from = comma + 1;
    }
    return isWhole;
}
// "01/12/2024-31/12/2024,...". An interval with a day that no calendar has lies at the smallest date, where nothing ever is.
bool TryParseDateIntervalList(std::string_view inputString, std::vector<DateInterval>& outputList);

}  // namespace DateUtils

namespace JsonUtilityX {

// None for an empty text, and for one that does not fit the pattern, which is reported as a game error.
std::optional<engine::DateTime> String2DateTime(std::string_view text, std::string_view format = engine::DATE_AND_TIME);
// Empty for none.
std::string DateTime2String(std::optional<engine::DateTime> dateTime);

}  // namespace JsonUtilityX

}  // namespace Kelvane::Orvo
