/*
 * Fills the mini-game database from small JSON tables and checks three ways of looking things up:
 * rewards by player level, scores by their position, and card pictures by season. Each test loads
 * the same tables, then asks for values at the edges of what they hold. Where nothing fits,
 * rewards and pictures come back empty, while a score position past the end throws.
 */
#include "game/MiniGames/MiniGamesDatabase.h"

#include "tests/EngineTest.h"
#include "tests/game/GameDatabase/TestTables.h"

using namespace Kelvane::Orvo;

class MiniGamesDatabaseTest : public EngineTest {
protected:
    // The first reward of each row that a player of this level gets.
    static std::vector<int32_t> Rewards(int32_t level) {
        std::vector<int32_t> values;
        for (const MiniGameRewardsData& row : MiniGamesDatabase::GetMiniGameRewardsData(level)) values.push_back(row.rewardValue.at(0));
        return values;
    }
    // The reward rows are out of order on purpose of the lookup: level 10 stands before 2 and
    // appears twice. Tables written as "{}" hold a single row without fields.
    TestTables tables{{"MiniGameCost", "{}"},
                      {"MiniGameRewards", R"({"minLevel":10,"rewardValue":[10]},{"minLevel":2,"rewardValue":[2]},
                                             {"minLevel":10,"rewardValue":[11]},{"minLevel":20,"rewardValue":[20]})"},
                      {"Whack-A-Mole_Gameplay", "{}"},
                      {"Hammer_Gameplay", "{}"},
                      {"WaterGun_Gameplay", "{}"},
                      {"Arcade_Gameplay", "{}"},
                      {"Arcade_AI", "{}"},
                      {"Arcade_Score", R"({"bracket":7},{"bracket":8})"},
                      {"FortuneTeller_Gameplay", "{}"},
                      {"FortuneTeller_ArtPool", R"({"season":0,"artPool":["Sun","Moon"]})"}};
};

TEST_F(MiniGamesDatabaseTest, RewardsByTheHighestLevelReached) {
    MiniGamesDatabase::InitializeDatabase(tables);
    using Values = std::vector<int32_t>;
    EXPECT_EQ(Rewards(1), Values()) << "below all rows";
    EXPECT_EQ(Rewards(2), Values{2});
    // Level 9 has reached 2 but not yet 10.
    EXPECT_EQ(Rewards(9), Values{2});
    // Both rows of level 10 count, in table order, and the row of level 2 no longer does.
    EXPECT_EQ(Rewards(10), (Values{10, 11}));
    EXPECT_EQ(Rewards(99), Values{20});
}

TEST_F(MiniGamesDatabaseTest, FindsScoresByTheirPlace) {
    MiniGamesDatabase::InitializeDatabase(tables);
    // Places count from zero, so 1 is the second row; the bracket is only a value in it.
    EXPECT_EQ(MiniGamesDatabase::GetArcadeScoreData(1).bracket, 8);
    EXPECT_THROW(MiniGamesDatabase::GetArcadeScoreData(2), std::out_of_range);
    // No score table was given for this game, so even the first place is out of range.
    EXPECT_THROW(MiniGamesDatabase::GetWhackAMoleScoreData(0), std::out_of_range);
}

TEST_F(MiniGamesDatabaseTest, HasTheFortuneTellersPicturesOfEachSeason) {
    MiniGamesDatabase::InitializeDatabase(tables);
    EXPECT_EQ(MiniGamesDatabase::GetFortuneTellerArtPool(FilterEnum::None).at(1), "Moon");
    // A season without a row gets nothing, not the pictures of season 0.
    EXPECT_TRUE(MiniGamesDatabase::GetFortuneTellerArtPool(FilterEnum::Xmas).empty());
}
