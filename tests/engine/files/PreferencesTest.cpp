/*
 * Checks that the values in preferences.json survive being written, damaged, lost or interrupted.
 * Tests write through one Preferences and mostly read through a fresh one on the same folder,
 * which shows what is on the disk and not what is in memory. Faults come from a FaultyFiles laid
 * over the disk. The fixture counts logged errors, so that a test can demand that a failure is
 * reported once, or that nothing is.
 */
#include "engine/files/Preferences.h"

#include <gmock/gmock.h>

#include <limits>

#include "engine/core/Log.h"
#include "engine/files/DiskFiles.h"
#include "engine/files/FaultyFiles.h"
#include "tests/engine/files/TemporaryFolder.h"

namespace engine {
namespace {

using testing::ElementsAre;

class PreferencesTest : public testing::Test {
protected:
    PreferencesTest() {
        // The sink holds a pointer to this fixture, so the destructor has to take it out again; a
        // later log line would write to a counter that is gone.
        SetLogSink([this](LogLevel level, std::string_view) { errors += level == LogLevel::Error; });
    }
    ~PreferencesTest() override { SetLogSink({}); }
    TemporaryFolder folder;
    DiskFiles disk{folder.Path()};
    int errors = 0;
};

TEST_F(PreferencesTest, ValuesOfBothKindsComeBack) {
    // The length 3 is given because a plain literal would end at its zero byte. The last text has
    // two bytes of a three-byte character, so it is not valid UTF-8 and must come back byte for
    // byte all the same.
    const std::string texts[] = {"", "Zoë 公園 🎢", "\"quoted\"\n\\", {"a\0b", 3}, "cut within a character \xE5\x85"};
    Preferences written(disk);
    for (const std::string& text : texts) written.SetText("key of " + text, text);
    written.SetInt("lowest", std::numeric_limits<int32_t>::min());
    written.SetInt("flag", true);
    written.SetInt("gone", 1);
    written.Delete("gone");
    EXPECT_TRUE(written.Flush());

    const Preferences read(disk);
    for (const std::string& text : texts) EXPECT_EQ(read.GetText("key of " + text, "default"), text);
    EXPECT_EQ(read.GetInt("lowest"), std::numeric_limits<int32_t>::min());
    EXPECT_EQ(read.GetInt("flag"), 1);
    EXPECT_FALSE(read.Has("gone"));
    EXPECT_EQ(read.GetInt("gone", 7), 7);
    EXPECT_TRUE(read.Has("flag"));
    EXPECT_EQ(read.GetText("flag", "default"), "default") << "it holds the other kind";
    // The empty text was stored under this key.
    EXPECT_EQ(read.GetInt("key of ", 7), 7) << "it holds the other kind";
    EXPECT_EQ(errors, 0);
}

TEST_F(PreferencesTest, TheFileIsWrittenByFlushAndOnlyAfterAChange) {
    Preferences preferences(disk);
    preferences.SetInt("a", 1);
    EXPECT_FALSE(disk.FileExists("preferences.json"));
    preferences.Flush();
    disk.DeleteFile("preferences.json");
    // Setting a value that is already there and deleting a key that isn't count as no change, so
    // the next flush succeeds without writing and the file stays away.
    preferences.SetInt("a", 1);
    preferences.Delete("b");
    EXPECT_TRUE(preferences.Flush());
    EXPECT_FALSE(disk.FileExists("preferences.json"));
    preferences.Delete("a");
    preferences.Flush();
    EXPECT_TRUE(disk.FileExists("preferences.json"));
}

TEST_F(PreferencesTest, WorkersNeverPutOlderValuesBack) {
    FaultyFiles files(disk);
    Preferences preferences(files);
    // The callback changes a value and even flushes, yet nothing reaches the disk until the
    // returned function is called.
    const auto older = preferences.PrepareFlush([&] {
        preferences.SetInt("a", 1);
        preferences.Flush();
    });
    EXPECT_FALSE(disk.FileExists("preferences.json"));
    preferences.SetInt("a", 2);
    EXPECT_TRUE(preferences.Flush());
    // The prepared flush holds a = 1 and runs after 2 was written, as a slow worker might. It has
    // to report success and leave the 2 alone.
    EXPECT_TRUE(older());
    EXPECT_EQ(Preferences(disk).GetInt("a"), 2);

    files.full = true;
    EXPECT_FALSE(preferences.PrepareFlush([&] { preferences.SetInt("a", 3); })());
    files.full = false;
    EXPECT_TRUE(preferences.Flush()) << "what failed is tried again";
    EXPECT_EQ(Preferences(disk).GetInt("a"), 3);
    EXPECT_EQ(errors, 1);
}

TEST_F(PreferencesTest, DamagedFilesAreKeptAsideAndDefaultsUsed) {
    // In the last two, "a" is fine and only "b" is wrong: a number beyond 32 bits, and a null. One
    // bad value spoils the whole file, so "a" isn't taken either.
    const char* const damaged[] = {"", R"({"a": 1)", R"([1])", R"({"a": 1, "b": 5000000000})", R"({"a": 1, "b": null})"};
    for (const char* text : damaged) {
        errors = 0;
        // This is the second copy. Left there, it would stand in for the damaged file with the
        // value of the round before, and Has("a") would be true.
        disk.DeleteFile("preferences.json.old");
        disk.Write("preferences.json", text);
        Preferences preferences(disk);
        EXPECT_FALSE(preferences.Has("a")) << text;
        EXPECT_EQ(errors, 1) << text;
        preferences.SetInt("a", 2);
        EXPECT_TRUE(preferences.Flush());
        EXPECT_EQ(Preferences(disk).GetInt("a"), 2);
    }
    // Damaged files are numbered from 1 in the order they were met, and a later one doesn't
    // overwrite an earlier one.
    for (size_t i = 0; i < std::size(damaged); ++i) {
        std::string kept = "(none)";
        disk.Read("preferences.json.damaged" + std::to_string(i + 1), kept);
        EXPECT_EQ(kept, damaged[i]);
    }
}

TEST_F(PreferencesTest, ASecondCopyStandsInForADamagedOrLostFile) {
    // Each round stores one more than it could load and then harms the main file; the null pointer
    // means deleting it. The count gets to 3 only if the second copy was read each time.
    for (const char* text : {"", R"({"a": 1)", static_cast<const char*>(nullptr)}) {
        Preferences preferences(disk);
        preferences.SetInt("a", preferences.GetInt("a") + 1);
        ASSERT_TRUE(preferences.Flush());
        text ? disk.Write("preferences.json", text) : disk.DeleteFile("preferences.json");
    }
    Preferences preferences(disk);
    EXPECT_EQ(preferences.GetInt("a"), 3);
    // No value has changed here, but having loaded from the second copy is reason enough to write
    // the main file again.
    preferences.Flush();
    EXPECT_TRUE(disk.FileExists("preferences.json"));
}

TEST_F(PreferencesTest, AProcessEndedWhileFlushingLeavesTheOldOrTheNewFile) {
    std::vector<std::string> remained;
    bool stopped = true;
    // The stop moves one step further each round, until a flush ends without meeting it. That
    // round is the sixth entry below; the new value is found from the fourth on.
    for (int step = 1; stopped; ++step) {
        Preferences old(disk);
        old.SetText("park", "old");
        ASSERT_TRUE(old.Flush());
        FaultyFiles files(disk);
        files.StopAt(step);
        Preferences preferences(files);
        preferences.SetText("park", "new");
        const bool flushed = preferences.Flush();
        stopped = files.HasStopped();
        EXPECT_TRUE(flushed || stopped);
        remained.push_back(Preferences(disk).GetText("park"));
    }
    EXPECT_THAT(remained, ElementsAre("old", "old", "old", "new", "new", "new"));
}

TEST_F(PreferencesTest, AFailedFlushIsTriedAgain) {
    FaultyFiles files(disk);
    Preferences preferences(files);
    preferences.SetInt("a", 1);
    files.full = true;
    EXPECT_FALSE(preferences.Flush());
    EXPECT_EQ(errors, 1);
    files.full = false;
    EXPECT_TRUE(preferences.Flush());
    EXPECT_EQ(Preferences(disk).GetInt("a"), 1);
}

}  // namespace
}  // namespace engine
