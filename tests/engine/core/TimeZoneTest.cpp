/*
 * Checks the way from universal to local time and back, for a zone on each half of the globe. A
 * zone is built from its standard offset and the two rules for the start and end of summer time,
 * given in local time. The last test replaces the zone of the program and has ResetPerRun bring
 * back the device's own.
 */
#include "engine/core/TimeZone.h"

#include <gtest/gtest.h>

#include "engine/core/PerRun.h"

namespace engine {
namespace {

// Week 5 means the last one: in October 2024 the fourth Sunday, the 27th, is the last and is the
// one used. The closing hour, 3, is in summer time.
const TimeZone PARIS(TimeSpan::FromHours(1), {3, 5, DayOfWeek::Sunday, 2}, {10, 5, DayOfWeek::Sunday, 3});
// Summer starts in October and ends in April, so it spans the new year and the start rule lies
// after the end rule.
const TimeZone SYDNEY(TimeSpan::FromHours(10), {10, 1, DayOfWeek::Sunday, 2}, {4, 1, DayOfWeek::Sunday, 3});

TEST(TimeZone, FollowsSummerTime) {
    // The pairs stand just before and right at a change. In Paris 00:59:59 shows as 01:59:59, and
    // one second later the clock reads 3:00.
    struct {
        const TimeZone& zone;
        DateTime universal, local;
    } const cases[] = {
        {PARIS, DateTime(2024, 3, 31, 0, 59, 59), DateTime(2024, 3, 31, 1, 59, 59)},
        {PARIS, DateTime(2024, 3, 31, 1), DateTime(2024, 3, 31, 3)},
        {PARIS, DateTime(2024, 10, 27, 0, 59), DateTime(2024, 10, 27, 2, 59)},
        {PARIS, DateTime(2024, 10, 27, 1), DateTime(2024, 10, 27, 2)},
        {SYDNEY, DateTime(2024, 1, 1), DateTime(2024, 1, 1, 11)},
        {SYDNEY, DateTime(2024, 4, 6, 15, 59), DateTime(2024, 4, 7, 2, 59)},
        {SYDNEY, DateTime(2024, 4, 6, 16), DateTime(2024, 4, 7, 2)},
        {SYDNEY, DateTime(2024, 10, 5, 16), DateTime(2024, 10, 6, 3)},
    };
    for (const auto& [zone, universal, local] : cases) EXPECT_EQ(ToText(zone.ToLocal(universal)), ToText(local));
}

TEST(TimeZone, TurnsLocalTimeBack) {
    EXPECT_EQ(PARIS.ToUniversal(DateTime(2024, 7, 1, 12)), DateTime(2024, 7, 1, 10));
    EXPECT_EQ(PARIS.ToUniversal(DateTime(2024, 3, 31, 12)), DateTime(2024, 3, 31, 10));
    EXPECT_EQ(PARIS.ToUniversal(DateTime(2024, 10, 27, 1)), DateTime(2024, 10, 26, 23));
    // Of the two moments that show 2:30, 0:30 and 1:30, the earlier one in summer time is taken.
    EXPECT_EQ(PARIS.ToUniversal(DateTime(2024, 10, 27, 2, 30)), DateTime(2024, 10, 27, 0, 30));  // shown twice
    // A time the clock skips is read with the standard offset, so it comes out as 1:30.
    EXPECT_EQ(PARIS.ToUniversal(DateTime(2024, 3, 31, 2, 30)), DateTime(2024, 3, 31, 1, 30));    // never shown
    EXPECT_EQ(SYDNEY.ToUniversal(DateTime(2024, 4, 7, 12)), DateTime(2024, 4, 7, 2));
}

TEST(TimeZone, IsSetForOneRun) {
    const DateTime noon(2024, 7, 1, 12);
    const DateTime onDevice = TimeZone::Local().ToLocal(noon);
    TimeZone::SetLocal(TimeZone(TimeSpan::FromMinutes(-210)));
    EXPECT_EQ(TimeZone::Local().ToLocal(noon), DateTime(2024, 7, 1, 8, 30));
    ResetPerRun();
    EXPECT_EQ(TimeZone::Local().ToLocal(noon), onDevice);
}

}  // namespace
}  // namespace engine
