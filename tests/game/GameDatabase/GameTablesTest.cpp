/*
 * Reads the tables that come with the game through the embedded provider and checks that they fit
 * together. The first test fills the databases and looks up a few entries, the second follows the
 * reward ids of the scenarios into the reward table, and the third compares achievements with
 * their English texts.
 */
#include "game/Achievements/AchievementData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/CoasterBuilder/Track/CoasterDatabase.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/L10N/LocalizationData.h"
#include "game/Loading/LoadingTipsDatabase.h"
#include "game/MiniGames/MiniGamesDatabase.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/ParkDatabase.h"
#include "game/Player/PlayerLevel.h"
#include "game/Scenario/RewardDatabase.h"
#include "game/Scenario/ScenariosDatabase.h"
#include "tests/EngineTest.h"

using namespace Kelvane::Orvo;

using GameTables = EngineTest;

// An error line, for a missing or repeated row or a brick that leads nowhere, fails the test.
TEST_F(GameTables, FillAllDatabasesWithoutAnError) {
    EmbeddedProvider tables;
    const std::shared_ptr<CardDatabase> cards = CardDatabase::CreateCardDatabase();
    cards->Initialize(tables, tables);
    ParkDatabase::Initialize(tables);
    LandmarkDatabase::InitializeDatabase(tables);
    MiniGamesDatabase::InitializeDatabase(tables);
    CoasterDatabase coasters;
    coasters.InitializeDatabase(tables);
    // Has to come before the tips are checked, which ask for the highest level.
    PlayerLevel::LoadPlayerLevelDatabase(tables);
    LoadingTipsDatabase::InitializeDatabase(tables);

    EXPECT_GT(ParkDatabase::MaxNumberOfEntities(), 0);
    EXPECT_EQ(coasters.coasterEINValues.size(), 3u);
    EXPECT_FALSE(MiniGamesDatabase::GetMiniGameRewardsData(1).empty());
    for (int32_t bracket = 0; bracket < 4; ++bracket) {
        // The results are not used: these calls are here for the error line that a missing row
        // would write.
        MiniGamesDatabase::GetArcadeScoreData(bracket);
        MiniGamesDatabase::GetWhackAMoleScoreData(bracket);
    }
    // Seven screens are tried at both ends of the level range; levels between them are not.
    for (int32_t screen = 1; screen <= 7; ++screen)
        for (const int32_t level : {1, PlayerLevel::GetMaxPlayerLevel()})
            EXPECT_FALSE(LoadingTipsDatabase::GetTipsToUseForPlayerLevel(static_cast<LoadingScreenEnum>(screen), level).empty());
}

// They are read as soon as there is a system manager.
TEST_F(GameTables, RewardTheGoalsOfEachScenario) {
    const auto system = engine::Make<SystemManager>();
    // Without scenarios the loops below would check nothing and still pass.
    ASSERT_FALSE(ScenariosDatabase::Scenarios().empty());
    for (const std::shared_ptr<const ScenarioData>& scenario : ScenariosDatabase::Scenarios())
        for (const auto* rewards : {&scenario->rewardGoal1, &scenario->rewardGoal2, &scenario->rewardGoal3})
            for (const std::string& reward : *rewards) EXPECT_TRUE(RewardDatabase::GetRewardDataByID(reward)) << reward;
}

// "Have 1 friends" is no English.
TEST_F(GameTables, CountToOneInTheSingular) {
    EmbeddedProvider tables;
    std::map<std::string, std::string> texts;
    for (const LocalizationData& text : tables.GetInstances<LocalizationData>("L10N_en")) texts[text.strId] = text.strValue.value_or("");
    for (const AchievementData& achievement : tables.GetInstances<AchievementData>()) {
        // An id without a text gets an empty entry here, so the next check catches missing and
        // empty texts alike.
        const std::string& text = texts[achievement.objectiveLoc];
        EXPECT_FALSE(text.empty()) << achievement.objectiveLoc;
        // "Have {0} friends" with amount 1 and value 0 is caught, and with amount 2 it is not.
        const bool namesOne = achievement.amount == 1 && achievement.value == 0 && text.find("{0}") != text.npos;
        EXPECT_FALSE(namesOne) << text;
    }
}
