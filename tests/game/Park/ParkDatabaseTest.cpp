/*
 * Feeds the park database from small JSON tables held in memory and checks what its static getters
 * answer. The tables belong to the fixture, but what Initialize reads from them outlasts a second
 * Initialize.
 */
#include "game/Park/ParkDatabase.h"

#include "engine/core/Text.h"
#include "tests/EngineTest.h"
#include "tests/game/GameDatabase/TestTables.h"

using namespace Kelvane::Orvo;

class ParkDatabaseTest : public EngineTest {
protected:
    // An unknown name gives 0, so no row here may have 0 as its width.
    static int32_t Width(std::string_view name) {
        const auto data = ParkDatabase::GetCompoundCompositionData(engine::TextHash(name));
        return data ? data->width : 0;
    }
    // Only the first limit row counts, hence 900 and not 1. Pool stands in both footprint tables,
    // so its 6 can only come from the later one.
    TestTables tables{{"ParkLimitation", R"({"maxEntities":900},{"maxEntities":1})"},
                      {"CollectorBubble", R"({"bubbleDelay":2.5})"},
                      {"CompoundComposition4Lenght", R"({"identificationName":"Pool","width":4},{"identificationName":"Maze","width":5})"},
                      {"CompoundComposition6Lenght", R"({"identificationName":"Pool","width":6})"}};
};

TEST_F(ParkDatabaseTest, ReadsLimitsAndFootprints) {
    ParkDatabase::Initialize(tables);
    EXPECT_EQ(ParkDatabase::MaxNumberOfEntities(), 900);
    EXPECT_EQ(ParkDatabase::CollectorBubbleDelay(), 2.5f);
    EXPECT_EQ(Width("Pool"), 6) << "the later table counts";
    EXPECT_EQ(Width("Lake"), 0);

    tables["CompoundComposition4Lenght"] = "";
    ParkDatabase::Initialize(tables);
    EXPECT_EQ(Width("Maze"), 5) << "the last park's footprints stay known";
}

TEST_F(ParkDatabaseTest, NamesTheTableThatLacksItsRow) {
    tables["ParkLimitation"] = "";
    ExpectError("ParkLimitation.json, row 1");
    ParkDatabase::Initialize(tables);
    EXPECT_EQ(ParkDatabase::MaxNumberOfEntities(), 0);
    EXPECT_EQ(ParkDatabase::CollectorBubbleDelay(), 2.5f);
}
