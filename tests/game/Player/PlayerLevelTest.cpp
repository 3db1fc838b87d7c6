/*
 * Loads small tables of levels and checks what is kept of them: good rows, a level named twice,
 * and an empty set of tables after a full one.
 */
#include "game/Player/PlayerLevel.h"

#include "tests/EngineTest.h"
#include "tests/game/GameDatabase/TestTables.h"

using namespace Kelvane::Orvo;

using PlayerLevelTest = EngineTest;

TEST_F(PlayerLevelTest, ReadsTheTableOfLevels) {
    TestTables tables{
        {"PlayerLevel", R"({"playerLevel":1},{"playerLevel":2,"xpNeeded":100},{"playerLevel":2,"xpNeeded":7},{"playerLevel":3})"},
        {"PlayerLevelMultiplier", R"({"firstLevelAboveMax":3})"}};
    // The third row names level 2 again. It is reported and left out, so the first row's 100 stays
    // and three levels remain.
    ExpectError("PlayerLevel.json, row 3: level 2");
    PlayerLevel::LoadPlayerLevelDatabase(tables);
    EXPECT_EQ(PlayerLevel::PlayerLevelDataPerLevel().size(), 3u);
    EXPECT_EQ(PlayerLevel::PlayerLevelDataPerLevel().at(2).xpNeeded, 100);
    EXPECT_EQ(PlayerLevel::GetMaxPlayerLevel(), 3);
    EXPECT_EQ(PlayerLevel::GetPlayerLevelMultiplierData().firstLevelAboveMax, 3);

    TestTables none{};
    PlayerLevel::LoadPlayerLevelDatabase(none);
    EXPECT_EQ(PlayerLevel::PlayerLevelDataPerLevel().size(), 3u) << "without a table all stays";
}
