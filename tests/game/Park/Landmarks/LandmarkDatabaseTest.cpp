/*
 * Feeds the landmark tables with a few handmade rows and checks what comes back for a rarity, a
 * slot or a player's level. The fixture holds one set of tables that two of the tests load into
 * the static LandmarkDatabase, so InitializeDatabase has to come before the first question. The
 * wheel's test brings its own rows and its own QuintoraWheelData instead.
 */
#include "game/Park/Landmarks/LandmarkDatabase.h"

#include "game/Park/Landmarks/QuintoraWheelData.h"
#include "game/Player/Account.h"
#include "tests/EngineTest.h"
#include "tests/game/GameDatabase/TestTables.h"

using namespace Kelvane::Orvo;
using enum CardRarityEnum;

class LandmarkDatabaseTest : public EngineTest {
protected:
    // The rows are chosen for their edge cases. MallCost and TradingFair have rarity 1 twice, to
    // show which row wins, and MallCost has no row for Epic.
    TestTables tables{{"TicketBillboard", R"({"ticketGain":2})"},
                      {"Office", R"({"heartCost":3})"},
                      {"ArcadePalace", R"({"unlockLevel":4})"},
                      {"MallDropChance", R"({"cardSlot":1},{"cardSlot":2})"},
                      {"MallCost", R"({"rarity":1,"heart":10},{"rarity":4,"heart":20},{"rarity":1,"heart":30})"},
                      {"MallOtherVariables", R"({"unlockLevel":5})"},
                      {"TradingFair", R"({"rarityInput":1,"amountGiven":8},{"rarityInput":1,"amountGiven":9})"},
                      {"TradingFairUnlock", R"({"unlockLevel":6})"},
                      {"Casino", R"({"heartCost":7})"},
                      {"CasinoSlot", R"({"value":1},{"value":2})"},
                      {"Helicopter", R"({"amountOfCommon":5,"amountOfRare":3,"amountOfEpic":1,"costCommon":10,"costRare":20,"costEpic":30,
                                         "fetchTime":90})"},
                      {"Firework", R"({"cooldown":8})"}};
};

TEST_F(LandmarkDatabaseTest, AnswersByRarityAndSlot) {
    LandmarkDatabase::InitializeDatabase(tables);
    EXPECT_EQ(LandmarkDatabase::GetMallCost(Common)->heart, 10) << "the first row counts";
    EXPECT_EQ(LandmarkDatabase::GetMallCost(Rare)->heart, 20);
    // A rarity without a row gives null, not a row of zeros.
    EXPECT_EQ(LandmarkDatabase::GetMallCost(Epic), nullptr);
    EXPECT_EQ(LandmarkDatabase::GetTradingFairData(Common)->amountGiven, 8);
    // Slots are counted from 0 while the table counts from 1, so slot 1 is the second row. Slots
    // past the end or below 0 give null.
    EXPECT_EQ(LandmarkDatabase::GetMallDropChance(1)->cardSlot, 2);
    EXPECT_EQ(LandmarkDatabase::GetMallDropChance(2), nullptr);
    EXPECT_EQ(LandmarkDatabase::GetMallDropChance(-1), nullptr);
    EXPECT_EQ(LandmarkDatabase::GetTradingFairUnlockLevel(), 6);
    EXPECT_EQ(LandmarkDatabase::CasinoGeneralData().heartCost, 7);
    EXPECT_EQ(LandmarkDatabase::GetCasinoLandmarkData()->slotData.size(), 2u);
}

TEST_F(LandmarkDatabaseTest, TheEventsWheelHasNoHeartsForNewPlayers) {
    TestTables rows{{"QuintoraWheelSlot", R"({"type":3,"value":5,"weight":100})"},
                    {"QuintoraWheelSlotUnderLvl15", R"({"type":1,"weight":100})"}};
    QuintoraWheelData wheel;
    wheel.Initialize(rows);
    // The level is set after Initialize, and the wheel is not initialised again between 14 and 15.
    // So SlotData() chooses between the two tables each time it is asked: type 1, coins, below 15,
    // and type 3, hearts, from 15 on.
    Account::Create()->playerLevel = 14;
    EXPECT_EQ(wheel.SlotData()[0].type, RewardEnum::Coins);
    Account::Instance()->playerLevel = 15;
    EXPECT_EQ(wheel.SlotData()[0].type, RewardEnum::Heart);
}

TEST_F(LandmarkDatabaseTest, SendsTheHelicopterForThreeRarities) {
    LandmarkDatabase::InitializeDatabase(tables);
    // The table has columns for three rarities. Legendary and None have none and must answer 0 for
    // both count and cost.
    const struct {
        CardRarityEnum rarity;
        int32_t count, cost;
    } cases[] = {{Common, 5, 10}, {Rare, 3, 20}, {Epic, 1, 30}, {Legendary, 0, 0}, {None, 0, 0}};
    for (const auto& c : cases) {
        EXPECT_EQ(LandmarkDatabase::GetHeliportCardCount(c.rarity), c.count);
        EXPECT_EQ(LandmarkDatabase::GetHeliportCardHeartCost(c.rarity), c.cost);
    }
    EXPECT_EQ(LandmarkDatabase::GetHeliportCardFetchTime(), 90);
}
