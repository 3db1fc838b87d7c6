/*
 * Tests how a saved park is read back. The file keeps a column for each property, with the values
 * of one entity at the same index, and FromJson refuses columns that are too short before
 * CompileLoadedData turns them into one record for each entity. Most tests start from the same two
 * entities, a ride and a bench, and change or shorten what they are about.
 */
#include "game/Park/ParkSaveData.h"

#include <gtest/gtest.h>

using namespace Kelvane::Orvo;

// Two entities as a file of today has them; each test changes what it is about.
static ParkSaveData TwoEntities() {
    // Here -1 says that there is no value: the bench has no price, so its date is left unread, and
    // the ride has no values from the presimulation.
    ParkSaveData park;
    park.dataVersion = ParkSaveData::CURRENT_DATA_VERSION;
    park.parkEntityIds = {7, 9};
    park.identificationName = {"Ride", "Bench"};
    park.position = {{1, 2}, {3, 4}};
    park.rotation = {RotationAngleMultiplier::Rotated_90, RotationAngleMultiplier::Rotated_0};
    park.currentPrice = {0, -1};
    park.lastCashCollectDateTimeString = {"01/02/2020 03:04:05", "not read"};
    park.numRequestsPresimulation = {-1, 5};
    park.peepsPerHourPresimulation = {-1, 1.5};
    park.cashFlowPresimulation = {-1, 2.5};
    park.loadPresimulation = {-1, 0.25};
    park.avgSatisfaction = {0.5, -1};
    return park;
}

TEST(ParkSaveDataTest, ColumnsBecomeEntities) {
    ParkSaveData park = TwoEntities();
    park.entityIsOpen = {0, 1};
    park.appliedSkinIds = {"Skin"};  // came later: the second entity has none
    ParkSaveData read;
    // Through the text and back, so that writing and reading are tested together.
    ASSERT_TRUE(read.FromJson(park.ToJson()));
    ASSERT_TRUE(read.CompileLoadedData());
    ASSERT_EQ(read.parkEntitiesSaveData.size(), 2u);

    const ParkEntitySaveData& ride = read.parkEntitiesSaveData[0];
    EXPECT_EQ(ride.parkEntityId, 7);
    EXPECT_EQ(ride.positionInGrid, (Point{1, 2}));
    EXPECT_EQ(ride.rotation, RotationAngleMultiplier::Rotated_90);
    EXPECT_EQ(ride.currentPrice, 0);
    EXPECT_EQ(ride.lastCashCollectDateTimeString, "01/02/2020 03:04:05");
    EXPECT_EQ(ride.numRequestsPresimulation, 0);  // the column says that there is none
    EXPECT_EQ(ride.avgSatisfaction, 0.5f);
    EXPECT_EQ(ride.appliedSkinId, "Skin");
    EXPECT_FALSE(ride.isOpen);

    const ParkEntitySaveData& bench = read.parkEntitiesSaveData[1];
    EXPECT_EQ(bench.identificationName, "Bench");
    // The price of -1 makes "not read" come out empty.
    EXPECT_EQ(bench.lastCashCollectDateTimeString, "");
    EXPECT_EQ(bench.cashFlowPresimulation, 2.5f);
    EXPECT_EQ(bench.loadPresimulation, 0.25f);
    EXPECT_EQ(bench.appliedSkinId, "");
    EXPECT_TRUE(bench.isOpen);
}

TEST(ParkSaveDataTest, TheOldestFilesLeaveTheIdsToThePark) {
    ParkSaveData park = TwoEntities();
    park.dataVersion = ParkSaveData::LEGACY_DATA_VERSION;
    park.parkEntityIds.clear();
    park.guid = {"a", "b"};
    park.isOpen = {true, false};
    park.hasPathTextureBase = {false, true};
    ASSERT_TRUE(park.CompileLoadedData());
    ASSERT_EQ(park.parkEntitiesSaveData.size(), 2u);
    EXPECT_EQ(park.parkEntitiesSaveData[0].parkEntityId, ParkEntitySaveData::NO_ID);
    EXPECT_TRUE(park.parkEntitiesSaveData[0].isOpen);
    EXPECT_TRUE(park.parkEntitiesSaveData[1].hasPathTextureBase);
    // The old column of truth values is carried over into entityIsOpen as 1 and 0 and left empty.
    EXPECT_TRUE(park.isOpen.empty());
    EXPECT_EQ(park.entityIsOpen, std::vector<uint8_t>({1, 0}));
}

// Each case shortens one column of an otherwise whole park, so a refusal can come from that column
// alone.
TEST(ParkSaveDataTest, ShortColumnsAreRefused) {
    // The date column is cleared, not shortened by one: the ride has a price of 0 and needs its
    // date, the bench does not.
    static constexpr void (*CASES[])(ParkSaveData&) = {
        [](ParkSaveData& p) { p.identificationName.pop_back(); },
        [](ParkSaveData& p) { p.position.pop_back(); },
        [](ParkSaveData& p) { p.rotation.pop_back(); },
        [](ParkSaveData& p) { p.currentPrice.pop_back(); },
        [](ParkSaveData& p) { p.numRequestsPresimulation.pop_back(); },
        [](ParkSaveData& p) { p.avgSatisfaction.pop_back(); },
        [](ParkSaveData& p) { p.lastCashCollectDateTimeString.clear(); },
        [](ParkSaveData& p) { p.peepsPerHourPresimulation.pop_back(); },
        [](ParkSaveData& p) { p.cashFlowPresimulation.pop_back(); },
        [](ParkSaveData& p) { p.loadPresimulation.pop_back(); },
    };
    for (size_t i = 0; i < std::size(CASES); ++i) {
        ParkSaveData park = TwoEntities(), read;
        CASES[i](park);
        EXPECT_FALSE(read.FromJson(park.ToJson())) << "case " << i;
    }
    // The bench's price is not there, so neither need be the date of its collection.
    ParkSaveData park = TwoEntities(), read;
    park.lastCashCollectDateTimeString.pop_back();
    EXPECT_TRUE(read.FromJson(park.ToJson()));
}

TEST(ParkSaveDataTest, AnUnknownVersionIsNoEmptyPark) {
    ParkSaveData park;
    // Parsing lets the version pass and only compiling refuses it, so a caller must heed both
    // results.
    ASSERT_TRUE(park.FromJson(R"({"dataVersion":2,"parkEntityIds":[1]})"));
    EXPECT_FALSE(park.CompileLoadedData());
}

TEST(ParkSaveDataTest, SimulationValuesKeepTwoDecimals) {
    // 0.125 is exact in binary and lies halfway, so it goes to the even digit; 0.135 goes to 0.14,
    // and -1 has to stay the mark for no value.
    EXPECT_EQ(ParkSaveData::RoundForSaving(0.125f), 0.12);
    EXPECT_EQ(ParkSaveData::RoundForSaving(0.135f), 0.14);
    EXPECT_EQ(ParkSaveData::RoundForSaving(-1.f), -1);
}
