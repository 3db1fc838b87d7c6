/*
 * Checks a Files wrapper that fails on purpose: it can stop at a chosen step, act as a full disk
 * or refuse chosen operations. The tests act through the wrapper and mostly look at the result
 * through the DiskFiles beneath it, so what they compare is what a failure leaves on the real
 * disk. The fixture's members need their order: the folder comes first, then the disk on its path,
 * then the wrapper around the disk.
 */
#include "engine/files/FaultyFiles.h"

#include <gmock/gmock.h>

#include "engine/files/DiskFiles.h"
#include "tests/engine/files/TemporaryFolder.h"

namespace engine {
namespace {

struct FaultyFilesTest : testing::Test {
    TemporaryFolder folder;
    DiskFiles disk{folder.Path()};
    FaultyFiles files{disk};
    std::string Content(std::string_view path) {
        std::string content;
        return disk.Read(path, content) ? content : "(none)";
    }
};

TEST_F(FaultyFilesTest, AStoppedWriteLeavesTheOldThenHalfThenTheNewFile) {
    std::vector<std::string> remained;
    // Stopped at step 1 the write changes nothing, at step 2 it leaves half of the new text, "ne",
    // and at step 3 it gets through and the deletion after it is what stops.
    for (int step = 1; step <= 3; ++step) {
        disk.Write("a", "old!");
        FaultyFiles stopping(disk);
        stopping.StopAt(step);
        EXPECT_EQ(bool(stopping.Write("a", "news")), step == 3);
        EXPECT_EQ(stopping.HasStopped(), step < 3);
        EXPECT_FALSE(stopping.DeleteFile("a"));  // nothing happens after the stop, and this is the third step
        EXPECT_FALSE(stopping.FileExists("a"));
        remained.push_back(Content("a"));
    }
    EXPECT_THAT(remained, testing::ElementsAre("old!", "ne", "news"));
}

TEST_F(FaultyFilesTest, AFolderCanBeLeftHalfDeleted) {
    for (const char* path : {"s/a", "s/b", "s/x/c", "s/x/d"}) disk.Write(path, "");
    files.StopAt(2);
    EXPECT_FALSE(files.DeleteFolder("s"));
    EXPECT_THAT(disk.ListFiles("s", Files::Depth::AllBelow), testing::ElementsAre("x/c", "x/d"));
}

TEST_F(FaultyFilesTest, AFullDiskTakesNothingMoreButGivesWay) {
    disk.Write("a", "1234");
    files.full = true;
    EXPECT_EQ(files.Copy("a", "b"), FileResult::NoSpace);
    // A copy that doesn't fit still leaves the half that did, so a caller finds a target that
    // exists but is cut short.
    EXPECT_EQ(Content("b"), "12");
    EXPECT_TRUE(files.DeleteFile("b"));
    EXPECT_TRUE(files.Move("a", "b"));
}

TEST_F(FaultyFilesTest, RefusesWhatTheTestNames) {
    disk.Write("a.temp", "new");
    disk.Write("a.old", "old");
    files.refuses = [](auto operation, auto path, auto from) {
        return operation == FaultyFiles::Operation::Replace && path == "a" && from == "a.temp";
    };
    EXPECT_EQ(files.Replace("a.temp", "a"), FileResult::Failed);
    EXPECT_TRUE(files.Replace("a.old", "a"));
    EXPECT_EQ(Content("a"), "old");
}

}  // namespace
}  // namespace engine
