/*
 * Checks that the help panel's database leaves out pages that aren't enabled and sorts the others
 * by displayIndex.
 */
#include "game/Cardulum/Experts/ParkExpertHelpPanelDatabase.h"

#include <gtest/gtest.h>

#include "tests/game/GameDatabase/TestTables.h"

using namespace Kelvane::Orvo;

TEST(ParkExpertHelpPanelDatabase, HasTheEnabledPagesInTheirOrder) {
    // Page "a" has no isEnabled and drops out; "c" stands before "b" in the table, but index 2
    // goes before 3.
    TestTables tables{{"ParkExpertHelpPanelInfo", R"({"textLoc":"c","isEnabled":true,"displayIndex":3},{"textLoc":"a","displayIndex":1},
                                                     {"textLoc":"b","isEnabled":true,"displayIndex":2})"}};
    ParkExpertHelpPanelDatabase database;
    database.InitializeDatabase(tables);
    std::string pages;
    for (const ParkExpertHelpPanelInfo& page : database.GetParkExpertsHelpPanelInfo()) pages += page.textLoc;
    EXPECT_EQ(pages, "bc");
}
