/*
 * Checks file operations that are confined to one data folder, on a real disk in a temporary
 * folder. Each operation answers with a FileResult: a path that is not plain is Refused and logged
 * as an error, a Failed one is logged as a warning, and Missing or Exists are ordinary answers
 * that log nothing. The fixture counts both kinds of messages, so the tests can check the log
 * along with the result. Listing is the exception to the path rule, as an empty path there stands
 * for the data folder itself.
 */
#include "engine/files/DiskFiles.h"

#include <gmock/gmock.h>

#include "engine/core/Log.h"
#include "tests/engine/files/TemporaryFolder.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class DiskFilesTest : public testing::Test {
protected:
    DiskFilesTest() {
        // The conditional picks one of the two counters and the increment acts on it; whatever is
        // not an error counts as a warning.
        SetLogSink([this](LogLevel level, std::string_view) { ++(level == LogLevel::Error ? errors : warnings); });
    }
    // The sink captures the fixture and must not outlive it.
    ~DiskFilesTest() override { SetLogSink({}); }
    std::string Content(std::string_view path) {
        std::string content;
        // The marker keeps a file that cannot be read apart from an empty one.
        return files.Read(path, content) ? content : "(none)";
    }
    // Must stay above the files member, which takes its path from it when it is built.
    TemporaryFolder folder;
    DiskFiles files{folder.Path() + "/data"};
    int errors = 0, warnings = 0;
};

TEST_F(DiskFilesTest, NoOperationLeavesTheDataFolder) {
    const std::string outside = folder.Path() + "/outside";
    // A second root, beside the data folder, holds the file that nothing below may read, change or
    // remove. Writing it also creates the folder.
    DiskFiles(outside).Write("secret", "kept");
    files.Write("a", "a");
    files.CreateFolder("sub");
    std::filesystem::create_symlink(outside, folder.Path() + "/data/link");
    // The target does not exist yet. A write that followed this link would create a file outside,
    // so looking for an existing target is not enough to catch it.
    std::filesystem::create_symlink(outside + "/new", folder.Path() + "/data/dangling");

    // Paths that would end up inside again, such as "sub/.." or "./a", are refused like those that
    // lead out. The one with a null character has an explicit length; cut at the null, it would
    // name the existing file "a".
    const std::string paths[] = {"",
                                 "/",
                                 outside + "/secret",
                                 "..",
                                 "../outside/secret",
                                 "sub/../../outside/secret",
                                 "sub/..",
                                 ".",
                                 "./a",
                                 "sub//a",
                                 "sub/",
                                 "..\\outside",
                                 {"a\0b", 3},
                                 "link",
                                 "link/secret",
                                 "dangling"};
    std::string content;
    // Operations with two paths appear twice, so that the bad path stands once as the source and
    // once as the target. The other path is a plain one, which leaves the bad path as the reason
    // for the refusal.
    const std::function<FileResult(const std::string&)> operations[] = {
        [&](auto& path) { return files.Read(path, content); },
        [&](auto& path) { return files.Write(path, "x"); },
        [&](auto& path) { return files.Copy(path, "b"); },
        [&](auto& path) { return files.Copy("a", path, Files::Target::Overwrite); },
        [&](auto& path) { return files.Replace(path, "a"); },
        [&](auto& path) { return files.Replace("a", path); },
        [&](auto& path) { return files.Move(path, "b"); },
        [&](auto& path) { return files.Move("a", path); },
        [&](auto& path) { return files.CreateFolder(path); },
        [&](auto& path) { return files.DeleteFile(path); },
        [&](auto& path) { return files.DeleteFolder(path); },
        [&](auto& path) { return files.FileExists(path) || files.FolderExists(path) ? FileResult::Ok : FileResult::Refused; },
    };
    for (const std::string& path : paths)
        for (size_t i = 0; i < std::size(operations); ++i) {
            // Counting afresh for each call shows that each refusal is logged. For the last
            // operation this is the real check, since its false answer alone could also mean that
            // nothing is there.
            errors = 0;
            EXPECT_EQ(operations[i](path), FileResult::Refused) << "operation " << i << " on \"" << path << "\"";
            EXPECT_GT(errors, 0) << "operation " << i << " on \"" << path << "\"";
        }
    // Several operations would have moved or replaced "a" had they accepted the bad path.
    EXPECT_EQ(Content("a"), "a");
    EXPECT_THAT(DiskFiles(outside).ListFiles(""), ElementsAre("secret"));
    files.DeleteFolder("sub");
    EXPECT_THAT(files.ListFiles("", Files::Depth::AllBelow), ElementsAre("a")) << "links are not followed";
}

TEST_F(DiskFilesTest, JoinedPathsStayBelowTheFirst) {
    // A second part that starts with a slash does not take over as an absolute path, but is put
    // below the first.
    EXPECT_EQ(JoinPath("SaveFolder", "/etc/passwd"), "SaveFolder/etc/passwd");
    EXPECT_EQ(JoinPath("SaveFolder/", "Deep/Folder/"), "SaveFolder/Deep/Folder");
    EXPECT_EQ(JoinPath("", "/a"), "a");
    EXPECT_EQ(JoinPath("a", ""), "a");
}

TEST_F(DiskFilesTest, AnswersTellWhatStoodInTheWay) {
    EXPECT_TRUE(files.Write("old", "old"));
    // The missing parent folders are created on the way, and the null character must survive as
    // content.
    EXPECT_TRUE(files.Write("deep/er/new", std::string("n\0w", 3), Files::Flush::ToDisk));
    std::string content = "before";
    // The calls run from top to bottom while the array is being filled, before the first check.
    // Later rows therefore see what earlier ones left on the disk, and their order matters.
    struct {
        const char* what;
        FileResult answer, expected;
    } const cases[] = {
        {"read a missing file", files.Read("none", content), FileResult::Missing},
        {"read a folder", files.Read("deep", content), FileResult::Failed},
        {"write over a folder", files.Write("deep", "x"), FileResult::Failed},
        {"write below a file", files.Write("old/x", "x"), FileResult::Failed},
        {"create a folder that is there", files.CreateFolder("deep/er"), FileResult::Ok},
        {"create a folder over a file", files.CreateFolder("old"), FileResult::Failed},
        {"copy a missing file", files.Copy("none", "copy"), FileResult::Missing},
        {"copy onto a file", files.Copy("deep/er/new", "old"), FileResult::Exists},
        {"move onto a file", files.Move("deep/er/new", "old"), FileResult::Exists},
        {"move onto an empty folder", (files.CreateFolder("empty"), files.Move("deep", "empty")), FileResult::Exists},
        {"move a missing file", files.Move("none", "moved"), FileResult::Missing},
        {"replace by a missing file", files.Replace("none", "old"), FileResult::Missing},
        {"delete a missing file", files.DeleteFile("none"), FileResult::Ok},
        {"delete a folder as a file", files.DeleteFile("deep"), FileResult::Failed},
        {"delete a missing folder", files.DeleteFolder("none"), FileResult::Ok},
        {"delete a file as a folder", files.DeleteFolder("old"), FileResult::Failed},
    };
    for (const auto& c : cases) EXPECT_EQ(c.answer, c.expected) << c.what;
    // These are the two on reading or writing a folder, the one below a file, the folder over a
    // file, and the two deletions of the wrong kind.
    EXPECT_EQ(warnings, 6) << "one for each Failed";
    // A read that fails empties the string, so the old content cannot be taken for the file's.
    EXPECT_EQ(content, "");
    // Copies and moves that met an existing target left both files as they were.
    EXPECT_EQ(Content("old"), "old");
    EXPECT_EQ(Content("deep/er/new"), std::string("n\0w", 3));
}

TEST_F(DiskFilesTest, CopiesReplacesMovesAndDeletes) {
    files.Write("a", "long content");
    files.Write("b", "b");
    // The new content is shorter than the old, so a leftover tail would show.
    EXPECT_TRUE(files.Copy("b", "a", Files::Target::Overwrite));
    EXPECT_EQ(Content("a"), "b");
    files.Write("a.temp", "new");
    EXPECT_TRUE(files.Replace("a.temp", "a"));
    EXPECT_EQ(Content("a"), "new");
    // Copy makes the folders its target needs, and Move then takes the whole tree along.
    EXPECT_TRUE(files.Copy("a", "saves/park/a"));
    EXPECT_TRUE(files.Move("saves", "aside"));
    EXPECT_THAT(files.ListFiles("", Files::Depth::AllBelow), ElementsAre("a", "aside/park/a", "b"));
    EXPECT_TRUE(files.DeleteFolder("aside"));
    EXPECT_TRUE(files.DeleteFile("b"));
    EXPECT_THAT(files.ListFolders(""), IsEmpty());
    EXPECT_THAT(files.ListFiles(""), ElementsAre("a"));
    // The length is in bytes, and a deleted file has none, which differs from a length of 0.
    EXPECT_EQ(files.Length("a"), 3);
    EXPECT_EQ(files.Length("b"), std::nullopt);
}

TEST_F(DiskFilesTest, ListsPathsRelativeToTheFolder) {
    // Written out of order, because the lists are expected to come back sorted.
    for (const char* path : {"s/b", "s/a", "s/x/c", "s/x/y/d", "t"}) files.Write(path, "");
    EXPECT_THAT(files.ListFiles("s"), ElementsAre("a", "b"));
    EXPECT_THAT(files.ListFiles("s", Files::Depth::AllBelow), ElementsAre("a", "b", "x/c", "x/y/d"));
    EXPECT_THAT(files.ListFolders("s"), ElementsAre("x"));
    EXPECT_THAT(files.ListFolders("", Files::Depth::AllBelow), ElementsAre("s", "s/x", "s/x/y"));
    EXPECT_THAT(files.ListFiles("none"), IsEmpty());
    // Listing a folder that does not exist gives an empty list and no message.
    EXPECT_EQ(errors + warnings, 0);
}

// Links below the data folder are refused, but the root is chosen by the program and may be one.
// The slash at its end must not disturb the paths either.
TEST_F(DiskFilesTest, TheDataFolderItselfMayBeALink) {
    files.Write("a", "a");
    std::filesystem::create_symlink(folder.Path() + "/data", folder.Path() + "/link");
    DiskFiles linked(folder.Path() + "/link/");
    EXPECT_TRUE(linked.Replace("a", "b"));
    EXPECT_THAT(linked.ListFiles(""), ElementsAre("b"));
}

TEST_F(DiskFilesTest, AFullDiskIsToldApart) {
    // On Linux, writing to this device fails as if the disk were full; where it does not exist the
    // test is skipped.
    if (!std::filesystem::exists("/dev/full")) GTEST_SKIP() << "no device that is always full";
    // With /dev as the data folder, the device is reached by a plain relative path and passes the
    // path check.
    EXPECT_EQ(DiskFiles("/dev").Write("full", "x"), FileResult::NoSpace);
}

}  // namespace
}  // namespace engine
