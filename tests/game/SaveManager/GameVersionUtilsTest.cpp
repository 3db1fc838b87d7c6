/*
 * Checks how the version text of a save is judged, by its numbers and for some updates also by its
 * platform. The setter keeps the version of the current save for the questions that follow, so it
 * has to be called before them. The check for a newer version gets its text directly and compares
 * it with the 2.6.1 that the fixture gives the device.
 */
#include "game/SaveManager/GameVersionUtils.h"

#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class GameVersionUtilsTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Host().device.applicationVersion = "2.6.1";
    }
};

TEST_F(GameVersionUtilsTest, JudgesTheSaveByItsVersionAndPlatform) {
    // The line for "older" runs between 2.4.3 and 2.4.4, although the game itself is at 2.6.1.
    // 1.6.30 counts as update 12 on the iPhone but not on Android, and a text without numbers
    // counts as older.
    const struct {
        const char* save;
        bool isOlder, isUpdate11, isUpdate12, isUpdate23;
    } cases[] = {
        {"2.4.3-Android", true, false, false, false},
        {"2.4.4-Android", false, false, false, false},
        {"2.5-IPhonePlayer", false, false, false, false},
        {"2.4.99", false, false, false, false},
        {"1.6.30-IPhonePlayer", true, false, true, true},
        {"1.6.30-Android", true, false, false, true},
        {"1.5.9-8", true, true, false, true},
        {"no version", true, true, false, false},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.save);
        GameVersionUtils::SetCurrentSaveGameValues(c.save);
        // An empty text must not wipe out what was set just before, or the checks below would
        // judge nothing.
        GameVersionUtils::SetCurrentSaveGameValues("");
        EXPECT_EQ(GameVersionUtils::IsSavedGameFromOlderVersion(), c.isOlder);
        EXPECT_EQ(GameVersionUtils::IsSavedGameFromUpdate11OrOlderVersion(), c.isUpdate11);
        EXPECT_EQ(GameVersionUtils::IsSavedGameFromUpdate12(), c.isUpdate12);
        EXPECT_EQ(GameVersionUtils::IsSavedGameFromUpdate23OrOlderVersion(), c.isUpdate23);
    }
}

TEST_F(GameVersionUtilsTest, NewerMeansTheFirstTwoNumbers) {
    // 2.6.9 is not newer than 2.6.1, since the third number is left out. What can't be read as two
    // numbers, such as "9.x", never counts as newer.
    for (const auto& [version, isNewer] :
         std::map<std::string, bool>{{"2.7.0", true}, {"2.6.9", false}, {"3.0", true}, {"1.9", false}, {"", false}, {"9.x", false}})
        EXPECT_EQ(GameVersionUtils::IsSavedGameFromNewerMajorVersion(version), isNewer) << version;
    EXPECT_FALSE(GameVersionUtils::IsFriendVersionIncompatible("3.0"));
    EXPECT_TRUE(GameVersionUtils::IsFriendVersionIncompatible("3.0.1"));
}

}  // namespace
}  // namespace Kelvane::Orvo
