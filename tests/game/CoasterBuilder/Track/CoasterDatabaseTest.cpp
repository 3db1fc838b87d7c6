/*
 * Loads the coaster tables from short JSON literals and checks what the database keeps of them,
 * including a table that is not supplied.
 */
#include "game/CoasterBuilder/Track/CoasterDatabase.h"

#include "tests/EngineTest.h"
#include "tests/game/GameDatabase/TestTables.h"

using namespace Kelvane::Orvo;

using CoasterDatabaseTest = EngineTest;

TEST_F(CoasterDatabaseTest, HoldsOneSetOfLimitsForEachType) {
    TestTables tables{{"SimulationEINValues", R"({"onAverageDrop":1},{"onAverageDrop":2},{"onAverageDrop":3})"},
                      {"SpeedFaking", R"({"FlatFriction":0.5})"},
                      {"CoasterLimitation", R"({"coasterType":1,"maxHeight":10},{"coasterType":2,"maxHeight":20},
                                               {"coasterType":1,"maxHeight":30})"}};
    CoasterDatabase database;
    // None of the tables above supplies this one, so loading reports its first row and unlockLevel
    // stays 0.
    ExpectError("CoasterCamLevelUnlock.json, row 1");
    database.InitializeDatabase(tables);
    EXPECT_EQ(database.coasterEINValues[2].onAverageDrop, 3);
    EXPECT_EQ(database.speedFakingData.FlatFriction, 0.5f);
    EXPECT_EQ(database.coasterCameraLevelUnlock.unlockLevel, 0);
    // Rows one and three share type 1, so three rows leave two entries and the limit of 10 gives
    // way to 30.
    EXPECT_EQ(database.coasterLimitationsDatabase.size(), 2u);
    EXPECT_EQ(database.coasterLimitationsDatabase.at(static_cast<CoasterTypeEnum>(1)).maxHeight, 30) << "the later row counts";
}
