/*
 * Builds a small card database from tables written in the test and checks which cards and features
 * are listed for each level. Nearly every row stands for one rule, and the expected lists show
 * which cards are left out and in what order the rest come.
 */
#include "game/Player/ContentPerLevel.h"

#include "engine/core/Format.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Player/PlayerLevel.h"
#include "tests/EngineTest.h"
#include "tests/game/GameDatabase/TestTables.h"

using namespace Kelvane::Orvo;

using ContentPerLevelTest = EngineTest;

TEST_F(ContentPerLevelTest, ListsTheCardsAndFeaturesOfEachLevel) {
    // Bench has no level and lands on 1. Rare is dropped for its tag, Unlisted for having no
    // progression row, and Odd for its negative level. Top, at the highest level, is not listed
    // either.
    TestTables tables{
        {"PlayerLevel", R"({"playerLevel":1},{"playerLevel":2},{"playerLevel":3},{"playerLevel":4})"},
        {"PlayerLevelMultiplier", "{}"},
        {"ParkEntityProp", R"({"isIn":true,"identificationName":"Tree","levelUnlock":2},
                                            {"isIn":true,"identificationName":"Bench"},
                                            {"isIn":true,"identificationName":"Lamp","levelUnlock":2},
                                            {"isIn":true,"identificationName":"Rare","levelUnlock":2,"tag":["DropIfOwnedOnly"]},
                                            {"isIn":true,"identificationName":"Unlisted","levelUnlock":2},
                                            {"isIn":true,"identificationName":"Top","levelUnlock":4},
                                            {"isIn":true,"identificationName":"Odd","levelUnlock":-3})"},
        {"CardProgression", R"({"identificationName":"Tree","index":3},{"identificationName":"Lamp","index":1},
                                             {"identificationName":"Bench","index":2},{"identificationName":"Rare","index":2},
                                             {"identificationName":"Top","index":1},{"identificationName":"Odd","index":1},
                                             {"identificationName":"Tree","index":0})"},
        {"FeatureProgression", R"({"identificationName":"mall","unlockLevel":3},{"identificationName":"casino","unlockLevel":3})"}};
    PlayerLevel::LoadPlayerLevelDatabase(tables);
    const std::shared_ptr<CardDatabase> cards = CardDatabase::CreateCardDatabase();
    cards->Initialize(tables, tables);

    // Rows count from 1, so the second Tree is row 7. The error is announced before the call that
    // raises it.
    ExpectError("CardProgression.json, row 7: Tree");
    const ContentPerLevel content = CardDatabase::InitializeContentPerLevel(tables);
    std::vector<std::string> levels;
    for (const DisplayedCardsPerLevel& level : content.cards) {
        std::string& names = levels.emplace_back(engine::Format("{0}:", level.level));
        for (const ProgressionMapCardData& item : level.levelSpecificItems) names += " " + item.card->identificationName;
    }
    // The index decides the order: Lamp has 1 and Tree 3. Had the repeated row with index 0 won,
    // Tree would come first. Level 3 has no cards but keeps its empty entry.
    EXPECT_EQ(levels, (std::vector<std::string>{"1: Bench", "2: Lamp Tree", "3:"}));
    ASSERT_EQ(content.displayedFeaturesPerLevels.size(), 1u);
    // Both features unlock at level 3, so they share one entry and keep the order of their rows.
    EXPECT_EQ(content.displayedFeaturesPerLevels.at(3)[1].identificationName, "casino");
}
