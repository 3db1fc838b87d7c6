/*
 * Checks the copying of folder trees and the cutting of a file into chunks, working on the data
 * files of the test host. Write() and Below() prepare and list the trees that are compared.
 */
#include "game/Core/DirectoryInfoExtensions.h"

#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class DirectoryInfoExtensionsTest : public EngineTest {
protected:
    engine::Files& Files() { return Host().DataFiles(); }
    void Write(std::initializer_list<const char*> paths) {
        // Each file holds its own path as text. A failed ASSERT here leaves only this helper, and
        // the test itself goes on.
        for (const char* path : paths) ASSERT_TRUE(Files().Write(path, path));
    }
    std::vector<std::string> Below(std::string_view folder) { return Files().ListFiles(folder, engine::Files::Depth::AllBelow); }
};

TEST_F(DirectoryInfoExtensionsTest, CopiesWholeTrees) {
    Write({"Data/top", "Data/a/one", "Data/a/b/two", "Data.old/top"});
    ASSERT_TRUE(Files().CreateFolder("Data/empty"));
    ASSERT_TRUE(DirectoryInfoExtensions::CopyTo("Data", "Data.old"));
    EXPECT_EQ(Below("Data.old"), Below("Data"));
    EXPECT_TRUE(Files().FolderExists("Data.old/empty"));
    // The copy must not pick up its own output, or Data/a/copy would hold a further a/copy inside
    // it.
    ASSERT_TRUE(DirectoryInfoExtensions::CopyTo("Data", "Data/a/copy"));  // into itself
    EXPECT_EQ(Below("Data/a/copy"), Below("Data.old"));
    EXPECT_EQ(DirectoryInfoExtensions::CopyTo("Nowhere", "Some"), engine::FileResult::Missing);
}

TEST_F(DirectoryInfoExtensionsTest, CutsAFileIntoNumberedChunks) {
    ASSERT_TRUE(Files().Write("archive", "0123456789"));
    const auto name = [](int32_t i) { return "chunk." + std::to_string(i); };
    int32_t count = 0;
    ASSERT_TRUE(KelvaneFile::SplitFile("archive", 4, name, count));
    // Ten bytes cut by 4 give pieces of 4, 4 and 2, numbered from 0, so "89" is in chunk.2. An
    // empty file gives no chunk at all.
    EXPECT_EQ(count, 3);
    std::string last;
    ASSERT_TRUE(Files().Read("chunk.2", last));
    EXPECT_EQ(last, "89");
    ASSERT_TRUE(Files().Write("archive", ""));
    ASSERT_TRUE(KelvaneFile::SplitFile("archive", 4, name, count));
    EXPECT_EQ(count, 0);
}

}  // namespace
}  // namespace Kelvane::Orvo
