/*
 * Finds how far the clocks are ahead of universal time at a moment, either from the C library for
 * the device's zone or from a fixed distance and two yearly changes. ToUniversal goes the other
 * way by trying distances and checking them with AheadAt.
 */
#include "engine/core/TimeZone.h"

#include <ctime>

#include "engine/core/PerRun.h"

namespace engine {
namespace {

DateTime ChangeIn(int year, const TimeZone::Change& change) {
    const DateTime first(year, change.month, 1, change.hour);
    const int untilDay = (static_cast<int>(change.day) - static_cast<int>(first.GetDayOfWeek()) + 7) % 7;
    int day = 1 + untilDay + (change.week - 1) * 7;
    // Week 5 may overshoot: for the last Sunday of October 2024 day is 1 + 5 + 28 = 34, so it
    // becomes 27.
    if (day > DaysInMonth(year, change.month)) day -= 7;
    return DateTime(year, change.month, day, change.hour);
}

}  // namespace

TimeZone TimeZone::OfDevice() {
    tzset();
    TimeZone zone;
    zone.device = true;
    return zone;
}

TimeSpan TimeZone::AheadAt(DateTime universal) const {
    if (device) {
        const std::time_t seconds = universal.UnixMilliseconds() / 1000;
        std::tm local{};
        return localtime_r(&seconds, &local) ? TimeSpan(local.tm_gmtoff * TimeSpan::PER_SECOND) : TimeSpan::ZERO;
    }
    if (!summer || !winter) return ahead;
    const TimeSpan hour(TimeSpan::PER_HOUR);
    const DateTime standard = universal + ahead;
    // The change to winter is given in summer time; an hour less puts both changes on standard
    // time.
    const DateTime toSummer = ChangeIn(standard.Year(), *summer), toWinter = ChangeIn(standard.Year(), *winter) - hour;
    // Where summer runs over the new year, it is the time outside the stretch from toWinter to
    // toSummer.
    const bool isSummer = toSummer < toWinter ? standard >= toSummer && standard < toWinter : standard >= toSummer || standard < toWinter;
    return isSummer ? ahead + hour : ahead;
}

DateTime TimeZone::ToUniversal(DateTime local) const {
    // A day to either side lies on this side and on the other side of any change nearby.
    const TimeSpan day(TimeSpan::PER_DAY);
    const TimeSpan before = AheadAt(local - day), after = AheadAt(local + day);
    const DateTime early = local - before;
    // If 2:00 jumps to 3:00 and the clocks were one hour ahead, 2:30 fits neither distance and
    // becomes 1:30 universal, shown as 3:30.
    return before == after || AheadAt(early) == before ? early : AheadAt(local - after) == after ? local - after : early;
}

namespace {
PerRun<std::optional<TimeZone>> chosen;
}

const TimeZone& TimeZone::Local() {
    static const TimeZone ofDevice = OfDevice();
    return *chosen ? **chosen : ofDevice;
}

void TimeZone::SetLocal(const TimeZone& zone) { *chosen = zone; }

}  // namespace engine
