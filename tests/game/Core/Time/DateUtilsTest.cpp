/*
 * Checks the reading of dates and lists, comparisons with the present, weekly opening hours and
 * the date in error lines. The host's fixed time makes the results exact, and tests that depend on
 * the place set the local time zone themselves.
 */
#include "game/Core/Time/DateUtils.h"

#include "engine/core/Numbers.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/TimeUtils.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::DateTime;

class DateUtilsTest : public EngineTest {};  // now is 1 June 2026, 12:00, a Monday

TEST_F(DateUtilsTest, ReadsIntervalListsAndKeepsWhatIsGood) {
    std::vector<DateUtils::DateInterval> list;
    // An empty text is a valid list without entries.
    EXPECT_TRUE(DateUtils::TryParseDateIntervalList("", list));
    EXPECT_TRUE(DateUtils::TryParseDateIntervalList("01/02/2024-29/02/2024, 24/12/2025-26/12/2025", list));
    ASSERT_EQ(list.size(), 2u);
    // The last day belongs to the interval up to its end, not just to its midnight.
    EXPECT_TRUE(DateUtils::IsWithinIntervals(DateTime(2024, 2, 29, 23, 59), list));
    EXPECT_FALSE(DateUtils::IsWithinIntervals(DateTime(2024, 3, 1), list));
    EXPECT_EQ(DateUtils::TryGetIntervalContainingDate(DateTime(2025, 12, 25), list)->endDate, DateTime(2025, 12, 26));

    ExpectError("input string = \"31/02/2024-01/03/2024,\"");
    // There is no 31 February, so the result is false. The list isn't cleared: one entry joins the
    // two from before, with its end at the lowest date.
    EXPECT_FALSE(DateUtils::TryParseDateIntervalList("31/02/2024-01/03/2024,", list));
    ASSERT_EQ(list.size(), 3u);
    EXPECT_EQ(list[2].endDate, DateTime::MIN_VALUE);

    std::vector<int32_t> numbers;
    ExpectError("input string = \"1,x,3\"");
    // A bad entry makes the result false but doesn't cost the good ones around it.
    EXPECT_FALSE(DateUtils::TryParseList("1,x,3", numbers, engine::ParseNumber<int32_t>));
    EXPECT_EQ(numbers, (std::vector<int32_t>{1, 3}));
}

TEST_F(DateUtilsTest, ComparesWithNow) {
    // The last argument is the hour of opening. At noon 12 has been reached and 13 hasn't.
    EXPECT_TRUE(DateUtils::IsTodayWithinDates("01/06/2026", "01/06/2026", 12));
    EXPECT_FALSE(DateUtils::IsTodayWithinDates("01/06/2026", "01/06/2026", 13));
    // Today would lie within, but a date without its leading zeros isn't read.
    EXPECT_FALSE(DateUtils::IsTodayWithinDates("1/6/2026", "30/06/2026", 0));
    // Midnight of 30 May is two and a half days ago and counts as 2. Midnight of 3 June is a day
    // and a half ahead and counts as -1, so the fraction is dropped towards zero.
    EXPECT_EQ(DateUtils::GetDaysCountSinceDate("30/05/2026"), 2);
    EXPECT_EQ(DateUtils::GetDaysCountSinceDate("03/06/2026"), -1);
    EXPECT_EQ(DateUtils::GetTimeLeftTillDate(DateTime(2026, 6, 1, 11)).TotalHours(), -1);
    // Milliseconds since 1970, here 11:00 of the same day. A text that is no number gives no value
    // at all.
    EXPECT_EQ(TimeUtils::GetTimeLapse("1780311600000")->TotalHours(), 1);
    EXPECT_FALSE(TimeUtils::GetServerTimeLapse("yesterday"));
    EXPECT_EQ(JsonUtilityX::String2DateTime(JsonUtilityX::DateTime2String(DateTime(2024, 3, 5, 9, 7, 2))), DateTime(2024, 3, 5, 9, 7, 2));
}

TEST_F(DateUtilsTest, WeeklyHoursFollowThePlayersClock) {
    const engine::TimeZone::Change spring{3, 5, engine::DayOfWeek::Sunday, 2}, autumn{10, 5, engine::DayOfWeek::Sunday, 3};
    const auto hours = [](int count) { return engine::TimeSpan::FromHours(count); };
    struct {
        engine::TimeZone zone;
        DateTime now, start, end;
        bool isWithin;
    } const cases[] = {
        {{}, {2026, 6, 6, 10}, {2026, 6, 5, 11, 59, 59}, {2026, 6, 7, 11, 59, 59}, true},     // Saturday
        {{}, {2026, 6, 8, 10}, {2026, 6, 12, 11, 59, 59}, {2026, 6, 14, 11, 59, 59}, false},  // Monday: the next one
        {engine::TimeZone(hours(-5)), {2026, 6, 7, 16}, {2026, 6, 5, 16, 59, 59}, {2026, 6, 7, 16, 59, 59}, true},
        // The clocks change between opening and closing.
        {{hours(1), spring, autumn}, {2026, 3, 28, 10}, {2026, 3, 27, 10, 59, 59}, {2026, 3, 29, 9, 59, 59}, true},
    };
    for (const auto& c : cases) {
        engine::TimeZone::SetLocal(c.zone);
        // Open from Friday (5) at 12 to Sunday (0) at 12 by the player's clock, with both ends a
        // second early. Five hours behind, 11:59:59 is 16:59:59 for the backend. In the last case
        // Friday is one hour ahead and Sunday already two, so the end falls at 9:59:59.
        EXPECT_EQ(TimeUtils::ComputeStartingAndEndingDatesForCurrentTimeZone(c.now, 12, 5, 12, 0), std::pair(c.start, c.end))
            << engine::ToText(c.now);
        EXPECT_EQ(TimeUtils::IsWithinTime(c.now, 12, 5, 12, 0), c.isWithin);
    }
}

TEST_F(DateUtilsTest, ErrorLinesBeginWithTheLocalDate) {
    engine::TimeZone::SetLocal(engine::TimeZone(engine::TimeSpan::FromHours(2)));
    ExpectError("[01/06/2026 14:00:00] [Wallet] 3 of {x}");
    // Without arguments the braces stay as they are; with them the numbered places are filled.
    // Noon is 14:00 two hours further east.
    DebugTools::LogError("[Wallet] 3 of {x}");
    ExpectError("[01/06/2026 14:00:00] [Wallet] 3 of gold");
    DebugTools::LogError("[Wallet] {0} of {1}", 3, "gold");
}

}  // namespace
}  // namespace Kelvane::Orvo
