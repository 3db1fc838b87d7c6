/*
 * Reads rows from JSON and compares the days parsed from their comma-separated text, including
 * text with entries that can't be read.
 */
#include "game/Seasonal/QuintoraPackReplacementData.h"
#include "tests/EngineTest.h"

using namespace Kelvane::Orvo;

using QuintoraPackReplacementDataTest = EngineTest;

TEST_F(QuintoraPackReplacementDataTest, ReadsTheDaysThatCanBeRead) {
    const struct {
        const char* text;
        std::vector<uint32_t> days;
        bool fails;
    } cases[]{{"", {}, false}, {"1,2,3", {1, 2, 3}, false}, {"1,,3", {1, 3}, true}, {"-1", {}, true}};
    for (const auto& [text, days, fails] : cases) {
        // The errors are announced before the read that causes them. The row itself is still read,
        // and "1,,3" keeps its 1 and 3.
        if (fails) {
            ExpectError("Failed to parse list");
            ExpectError("Failed to parse activeDays for week QuintoraWeek2");
        }
        QuintoraPackReplacementData row;
        ASSERT_TRUE(engine::ReadRecord(R"({"pack":"Any","week":2,"activeDaysString":")" + std::string(text) + "\"}", row));
        EXPECT_EQ(row.activeDays, days) << text;
    }
}
