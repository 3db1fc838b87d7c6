/*
 * Turns a weekly opening and closing hour into a pair of universal times around a given moment,
 * and measures how long ago a millisecond timestamp was. The weekly arithmetic runs in local time
 * and is converted back only at the end, so the hours keep to the player's clock. The timestamp
 * half takes its now from the TimeManager.
 */
#include "game/Core/Time/TimeUtils.h"

#include "engine/core/Numbers.h"
#include "engine/core/TimeZone.h"
#include "game/Core/Time/TimeManager.h"

namespace Kelvane::Orvo::TimeUtils {
namespace {

constexpr engine::TimeSpan WEEK{7 * engine::TimeSpan::PER_DAY};

// One second before the next time, from the current hour on, that the clocks show this hour of this day.
engine::DateTime Next(engine::DateTime local, int hour, int day) {
    // The hour goes first because it may carry past midnight, and the days are then counted from
    // the new date. Wednesday 15:40 with hour 9 and day 5 gains 18 hours, is cut to Thursday
    // 09:00, gains a day and ends at Friday 08:59:59.
    local += engine::TimeSpan((hour - local.Hour() + 24) % 24 * engine::TimeSpan::PER_HOUR);
    local -= engine::TimeSpan(local.Ticks() % engine::TimeSpan::PER_HOUR);
    local += engine::TimeSpan((day - static_cast<int>(local.GetDayOfWeek()) + 7) % 7 * engine::TimeSpan::PER_DAY);
    return local - engine::TimeSpan(engine::TimeSpan::PER_SECOND);
}

std::optional<engine::TimeSpan> Since(std::string_view timestamp, engine::DateTime now) {
    const auto milliseconds = engine::ParseNumber<double>(timestamp);
    if (!milliseconds) return std::nullopt;
    return now - engine::DateTime::FromUnixMilliseconds(engine::ToInteger<int64_t>(*milliseconds));
}

}  // namespace

std::pair<engine::DateTime, engine::DateTime> ComputeStartingAndEndingDatesForCurrentTimeZone(engine::DateTime currentDate, int startHour,
                                                                                              int startDay, int endHour, int endDay) {
    const engine::TimeZone& zone = engine::TimeZone::Local();
    const engine::DateTime local = zone.ToLocal(currentDate);
    engine::DateTime start = Next(local, startHour, startDay), end = Next(local, endHour, endDay);
    // Within the closing hour Next gives a moment already past: at Friday 18:20, a close at Friday
    // 18 gives 17:59:59, so it moves on a week.
    if (end <= local) end += WEEK;
    // A close that comes before the next opening means that the window is open now. On a
    // Wednesday, Monday to Friday gives next Monday and this Friday, so the start goes back to
    // this Monday.
    if (end <= start) start -= WEEK;
    return {zone.ToUniversal(start), zone.ToUniversal(end)};
}
bool IsWithinTime(engine::DateTime currentDate, int startHour, int startDay, int endHour, int endDay) {
    const auto [start, end] = ComputeStartingAndEndingDatesForCurrentTimeZone(currentDate, startHour, startDay, endHour, endDay);
    return start <= currentDate && currentDate <= end;
}

std::optional<engine::TimeSpan> GetTimeLapse(std::string_view timestamp) { return Since(timestamp, TimeManager::Instance().GetDateTime()); }
std::optional<engine::TimeSpan> GetServerTimeLapse(std::string_view timestamp) {
    return Since(timestamp, TimeManager::Instance().GetServerTime());
}

// Widened before the multiplication: 25 days are already 2,160,000,000 ms, more than a signed
// 32-bit number holds.
std::string ConvertDaysToMs(int32_t days) { return engine::ToText(int64_t{days} * 86'400'000); }

}  // namespace Kelvane::Orvo::TimeUtils
