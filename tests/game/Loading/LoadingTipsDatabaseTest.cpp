/*
 * Checks which tips a loading screen gets for a player's level, using small tables written as JSON
 * rows. A level row leads from screen and level to a list id, and screen and id together lead to
 * the tips; a screen can also be set to take the default list. Each test fills the database
 * itself, since some change the tables first. Expected error lines are announced before the call
 * that logs them.
 */
#include "game/Loading/LoadingTipsDatabase.h"

#include "tests/EngineTest.h"
#include "tests/game/GameDatabase/TestTables.h"

using namespace Kelvane::Orvo;
using enum LoadingScreenEnum;

class LoadingTipsDatabaseTest : public EngineTest {
protected:
    using Tips = std::vector<std::string>;
    // Screen 1 is Default, 3 is MainPark and 4 is WaterPark. The two ranges of MainPark overlap
    // from level 5 to 10, and WaterPark has a list of its own although it is set to use the
    // default.
    TestTables tables{{"DefaultTipListConfig", R"({"loadingScreen":3},{"loadingScreen":4,"useDefaultList":true})"},
                      {"DefaultTipList", R"({"loadingScreen":1,"listId":1,"tip":["a","","b",""]},
                                            {"loadingScreen":3,"listId":1,"tip":["low"]},{"loadingScreen":4,"listId":1,"tip":["own"]})"},
                      {"WPTipList", R"({"loadingScreen":3,"listId":2,"tip":["high"]})"},
                      {"DefaultTipListLevel", R"({"loadingScreen":1,"minLevel":0,"maxLevel":99,"listToCheck":1},
                                                 {"loadingScreen":3,"minLevel":1,"maxLevel":10,"listToCheck":1},
                                                 {"loadingScreen":3,"minLevel":5,"maxLevel":20,"listToCheck":2},
                                                 {"loadingScreen":4,"minLevel":0,"maxLevel":99,"listToCheck":1})"}};
};

TEST_F(LoadingTipsDatabaseTest, ChoosesTipsByScreenAndLevel) {
    LoadingTipsDatabase::InitializeDatabase(tables);
    // Level 10 fits both rows of MainPark and the first one wins. Level 11 fits only the second,
    // whose list 2 stands in the other tip table.
    EXPECT_EQ(LoadingTipsDatabase::GetTipsToUseForPlayerLevel(MainPark, 10), Tips{"low"});
    EXPECT_EQ(LoadingTipsDatabase::GetTipsToUseForPlayerLevel(MainPark, 11), Tips{"high"});
    // The empty strings in the default list are dropped, so four entries become two tips.
    EXPECT_EQ(LoadingTipsDatabase::GetTipsToUseForPlayerLevel(WaterPark, 10), (Tips{"a", "b"})) << "it has the default ones";
    // This call passes over the default setting and gives the screen's own list.
    EXPECT_EQ(LoadingTipsDatabase::GetTipListToUse(WaterPark, 10), Tips{"own"});
}

TEST_F(LoadingTipsDatabaseTest, FallsBackToTheDefaultTips) {
    LoadingTipsDatabase::InitializeDatabase(tables);
    // The last row of MainPark ends at level 20, so 21 finds no list.
    ExpectError("LoadingTipsDatabase - Could not find ListID to use for loading screen MainPark with a Player of level 21");
    EXPECT_EQ(LoadingTipsDatabase::GetTipsToUseForPlayerLevel(MainPark, 21), (Tips{"a", "b"}));
    ExpectError("loading screen Scenarios");
    EXPECT_EQ(LoadingTipsDatabase::GetTipsToUseForPlayerLevel(Scenarios, 1), (Tips{"a", "b"})) << "a screen without any rows";
    // Default itself ends at 99. Nothing is left to fall back on, so the result is empty.
    ExpectError("loading screen Default");
    EXPECT_EQ(LoadingTipsDatabase::GetTipsToUseForPlayerLevel(Default, 100), Tips());
}

TEST_F(LoadingTipsDatabaseTest, KeepsTheFirstOfTwoRows) {
    tables["DefaultTipListConfig"] += R"(,{"loadingScreen":4,"useDefaultList":false})";
    // MainPark already has a list 1 from DefaultTipList, so a repeated id is noticed across both
    // tip tables.
    tables["WPTipList"] += R"(,{"loadingScreen":3,"listId":1,"tip":["again"]})";
    ExpectError("DefaultTipListConfig.json, row 3: WaterPark");
    ExpectError("WPTipList.json, row 2: list 1 of MainPark");
    LoadingTipsDatabase::InitializeDatabase(tables);
    EXPECT_TRUE(LoadingTipsDatabase::LoadingScreenUsesDefaultTipList(WaterPark));
    EXPECT_EQ(LoadingTipsDatabase::GetTipsToUseForPlayerLevel(MainPark, 1), Tips{"low"});
    LoadingTipsDatabase::InitializeDatabase(tables);  // reads nothing: no line comes again
}

// With a table still empty, the next call reads all of them anew.
TEST_F(LoadingTipsDatabaseTest, CanBeFilledAgainWhenATableWasEmpty) {
    TestTables levels = tables;
    levels["DefaultTipListLevel"] = "";
    LoadingTipsDatabase::InitializeDatabase(levels);
    EXPECT_FALSE(LoadingTipsDatabase::DatabaseIsInitialized());
    LoadingTipsDatabase::InitializeDatabase(tables);
    EXPECT_EQ(LoadingTipsDatabase::GetTipsToUseForPlayerLevel(MainPark, 1), Tips{"low"});
}
