/*
 * Checks how a calendar made from a table of runs picks the one that is on, tells the next change,
 * follows an order that overrides the dates, and finds runs by month or distance. The tests share
 * the constant ROWS, and each builds its own calendars from it with a start hour and an order
 * text.
 */
#include "game/Seasonal/SeasonCalendar.h"

#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::DateTime;
using enum FilterEnum;

SeasonCalendarData Row(std::string id, FilterEnum season, std::string first, std::string last, bool canTrigger = true) {
    return {.eventID = std::move(id),
            .season = season,
            .firstActiveDay = std::move(first),
            .endDate = std::move(last),
            .canTrigger = canTrigger};
}

const std::vector<SeasonCalendarData> ROWS{
    Row("X24", Xmas, "24/12/2024", "26/12/2024"), Row("Rest", Easter, "01/03/2025", "05/03/2025", false),
    Row("S25", Summer, "04/03/2025", "20/03/2025"), Row("X25", Xmas, "24/12/2025", "02/01/2026"), Row("Never", Hlwn, "31/02/2025", "")};

using SeasonCalendarTest = EngineTest;

TEST_F(SeasonCalendarTest, TellsWhichSeasonIsOn) {
    // With a start hour of 6, X24 is on from 24 December 6:00 up to and including 26 December
    // 6:00. S25 has begun on 4 March, but shows once Rest above it is over.
    const SeasonCalendar calendar(ROWS, 6, "");
    const struct {
        DateTime time;
        const char* run;
    } CASES[] = {{{2024, 12, 24, 5, 59}, ""}, {{2024, 12, 24, 6}, "X24"}, {{2024, 12, 26, 6}, "X24"},
                 {{2024, 12, 26, 6, 1}, ""},  {{2025, 3, 4, 12}, ""},  // a row that can't begin hides those below it
                 {{2025, 3, 5, 7}, "S25"},    {{2026, 1, 1}, "X25"}};
    for (const auto& [time, run] : CASES) EXPECT_EQ(calendar.At(time).eventID, run) << engine::ToText(time);
    // It ends its start hour late.
    const SeasonRun xmas = calendar.At({2024, 12, 25});
    // The last day at 6:00, the start hour of 6 added once more, and one second.
    EXPECT_EQ(calendar.NextChange(xmas, {2024, 12, 25}), DateTime(2024, 12, 26, 12, 0, 1));
    EXPECT_EQ(calendar.NextChange({}, {2024, 12, 27}), DateTime(2025, 3, 1, 6));
    EXPECT_EQ(calendar.NextChange({}, {2026, 2, 1}), std::nullopt);
}

TEST_F(SeasonCalendarTest, ObeysTheOperators) {
    const DateTime summer(2025, 3, 10);
    const struct {
        const char* order;
        FilterEnum season;
        const char* run;
    } CASES[] = {
        {"Xmas", Xmas, "X24"}, {"Xmas,X25", Xmas, "X25"}, {"xmas", Summer, "S25"}, {"Medieval", Medieval, ""}, {"None", Summer, "S25"}};
    // A season's name takes its first row, X24, unless a run's id follows it. "xmas" is no known
    // name, so the dates decide; Medieval is known but has no row, so its id stays empty. An
    // ordered run has no next change.
    for (const auto& [order, season, id] : CASES) {
        const SeasonCalendar calendar(ROWS, 0, order);
        const SeasonRun run = calendar.At(summer);
        EXPECT_EQ(run.season, season) << order;
        EXPECT_EQ(run.eventID, id) << order;
        EXPECT_EQ(calendar.NextChange(run, summer).has_value(), !run.isOrdered) << order;
        EXPECT_FALSE(calendar.IsPaused());
    }
    std::vector<SeasonCalendarData> withPause = ROWS;
    withPause.push_back(Row("", None, "", ""));
    EXPECT_TRUE(SeasonCalendar(withPause, 0, "None").IsPaused());
}

TEST_F(SeasonCalendarTest, FindsRunsByMonthAndDistance) {
    const SeasonCalendar calendar(ROWS, 0, "");
    EXPECT_EQ(calendar.Find(Xmas, 2026, 1)->eventID, "X25");
    EXPECT_FALSE(calendar.Find(Xmas, 2025, 3));
    EXPECT_EQ(calendar.DistanceInDays(Summer, {2025, 3, 10}), 0);
    EXPECT_EQ(calendar.DistanceInDays(Summer, {2025, 3, 1}), -3);
    // Counted from the end of the nearest run: 26 December to 5 January makes 10. Before a run the
    // distance is negative, and a season without rows gives the lowest int.
    EXPECT_EQ(calendar.DistanceInDays(Xmas, {2025, 1, 5}), 10);
    EXPECT_EQ(calendar.DistanceInDays(CNY, {2025, 1, 5}), std::numeric_limits<int32_t>::min());
}

}  // namespace
}  // namespace Kelvane::Orvo
