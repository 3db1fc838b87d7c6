/*
 * Reads date conditions from their records and checks that a list of periods counts as a whole:
 * one bad entry also drops the good ones.
 */
#include "game/DynamicPopups/DynamicPopupConditionData.h"

#include "tests/EngineTest.h"

using namespace Kelvane::Orvo;

using DynamicPopupConditionDataTest = EngineTest;

TEST_F(DynamicPopupConditionDataTest, HasAllItsPeriodsOrNone) {
    DynamicPopupDateConditionData row;
    ASSERT_TRUE(engine::ReadRecord(R"({"activityPeriods":"01/12/2023-31/12/2023,01/01/2024-07/01/2024"})", row));
    EXPECT_EQ(row.activeIntervals.size(), 2u);
    // The comma at the end leaves an empty period after a valid one. Both errors are announced
    // before the reading that logs them.
    ExpectError("01/12/2023-31/12/2023,");
    ExpectError("cleared ALL activityPeriods for condition ID 4");
    ASSERT_TRUE(engine::ReadRecord(R"({"dateConditionID":4,"activityPeriods":"01/12/2023-31/12/2023,"})", row));
    EXPECT_TRUE(row.activeIntervals.empty());
}
