/*
 * Checks how rows of small tables become answers of the scenario and reward databases. SetUp loads
 * the same tables before each test, and the tests then ask by number, hash or name. Which row wins
 * when a key appears twice differs: the last for the text of a goal, the first for a reward.
 */
#include "game/Scenario/ScenariosDatabase.h"

#include "game/Scenario/RewardDatabase.h"
#include "tests/EngineTest.h"
#include "tests/game/GameDatabase/TestTables.h"

using namespace Kelvane::Orvo;

class ScenariosDatabaseTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        ScenariosDatabase::InitScenarios(tables);
        RewardDatabase::InitRewards(tables);
    }
    // Built together with the fixture, so it is there when SetUp reads it. B has no isIn, Fun and
    // Gold appear twice, and a row of C stands between the two twists of A.
    TestTables tables{
        {"ScenarioTable", R"({"isIn":true,"identificationName":"A"},{"identificationName":"B"},{"isIn":true,"identificationName":"C"})"},
        {"ScenarioObjectiveLoc", R"({"criteria":"Fun","locId":"old"},{"criteria":"Food","locId":"food"},{"criteria":"Fun","locId":"fun"})"},
        {"ScenarioCardTypeSpecificTwistTable", R"({"scenarioIdentificationName":"A","twistValue":1},{"scenarioIdentificationName":"C"},
                                                  {"scenarioIdentificationName":"A","twistValue":2})"},
        {"ScenarioRewardTable", R"({"rewardID":"Gold","value":1},{"rewardID":"Gold","value":2})"},
        {"ScenarioVIPRewardBonus", R"({"type":2,"bonus":1.5})"}};
};

TEST_F(ScenariosDatabaseTest, NumbersOnlyTheScenariosInTheGame) {
    // B leaves no gap: A is 0 and C is 1. Numbers outside the list, below or above, give null.
    EXPECT_EQ(ScenariosDatabase::GetScenarioDataByID(0)->identificationName, "A");
    EXPECT_EQ(ScenariosDatabase::GetScenarioDataByID(1)->identificationName, "C");
    EXPECT_EQ(ScenariosDatabase::GetScenarioDataByID(2), nullptr);
    EXPECT_EQ(ScenariosDatabase::GetScenarioDataByID(-1), nullptr);
}

// The hashes as old and new saves hold them.
TEST_F(ScenariosDatabaseTest, KnowsGoalsByTheirOldAndNewHash) {
    // The old hash is turned into the new one; a new hash, or one of no goal such as 5, comes back
    // unchanged.
    EXPECT_EQ(ScenariosDatabase::ValidateLegacyHashCode(71007), -1985798851);
    for (const int32_t hash : {-1985798851, 5}) EXPECT_EQ(ScenariosDatabase::ValidateLegacyHashCode(hash), hash);
    for (const int32_t hash : {-1985798851, 71007}) EXPECT_EQ(ScenariosDatabase::GetScenarioGoalLoc(hash), "fun") << "the last row counts";
    EXPECT_EQ(ScenariosDatabase::GetScenarioGoalLoc(5), "");
}

TEST_F(ScenariosDatabaseTest, KeepsTwistsByScenarioOnce) {
    // The second load must replace the first: A keeps 2 twists, not 4, in the order of their rows.
    ScenariosDatabase::InitScenarios(tables);  // as a reload does
    const auto twists = ScenariosDatabase::GetScenarioCardTypeSpecificTwistData("A");
    ASSERT_EQ(twists.size(), 2u);
    EXPECT_EQ(twists[1].twistValue, 2);
    EXPECT_TRUE(ScenariosDatabase::GetScenarioCardTypeSpecificTwistData("B").empty());
}

TEST_F(ScenariosDatabaseTest, FindsRewards) {
    // The first Gold row counts, and names must match in upper and lower case.
    EXPECT_EQ(RewardDatabase::GetRewardDataByID("Gold")->value, 1);
    EXPECT_EQ(RewardDatabase::GetRewardDataByID("gold"), nullptr);
    EXPECT_EQ(RewardDatabase::GetVIPRewardBonus(RewardTypeEnum::Coins), 1.5f);
    // A type without a row gets 1, a factor that changes nothing.
    EXPECT_EQ(RewardDatabase::GetVIPRewardBonus(RewardTypeEnum::Ticket), 1);
}
