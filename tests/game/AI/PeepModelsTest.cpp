/*
 * Loads collections of entertainers from files that each test writes for itself. Write puts a file
 * into a temporary folder that Assets reads from, and GetLoadedDataSet then reads the collection,
 * which either answers for its entertainers or is refused as a whole.
 */
#include "game/AI/PeepModels.h"

#include <filesystem>
#include <fstream>

#include "engine/resources/Assets.h"
#include "tests/EngineTest.h"
#include "tests/engine/files/TemporaryFolder.h"

using namespace Kelvane::Orvo;

class PeepModels : public EngineTest {
protected:
    void Write(const std::string& name, const std::string& text) {
        engine::Assets::SetFolders({folder.Path()});
        std::filesystem::create_directories(folder.Path() + "/Peeps");
        // The stream is a temporary and closes at the end of this statement, so the text is in the
        // file before anything loads it.
        std::ofstream(folder.Path() + "/Peeps/" + name) << text;
    }
    engine::TemporaryFolder folder;
};

TEST_F(PeepModels, FindAnEntertainersTemplate) {
    Write("EntertainerPeepCollection.json",
          R"({"entertainerPeepItems":[{"entertainerTypeEnum":1,"entertainerPeepObject":"Peeps/Clown"}]})");
    Write("Clown.template", "Clown");
    const auto collection = EntertainerPeepCollection::GetLoadedDataSet();
    ASSERT_TRUE(collection);
    EXPECT_TRUE(collection->GetEntertainerPrefab(static_cast<EntertainerTypeEnum>(1)));
    // A type that the file doesn't list throws; it doesn't give an empty template.
    EXPECT_THROW(collection->GetEntertainerPrefab(static_cast<EntertainerTypeEnum>(2)), std::out_of_range);
}

TEST_F(PeepModels, RefuseTwoForOneEntertainer) {
    Write("EntertainerPeepCollection.json", R"({"entertainerPeepItems":[{"entertainerTypeEnum":1},{"entertainerTypeEnum":1}]})");
    // Announced before the load, which is what writes these lines: first the refusal of the
    // doubled type 1, then that there is no collection.
    ExpectError("Peeps/EntertainerPeepCollection.json can't be read, line 1: EntertainerPeepCollection refuses what was read");
    ExpectError("There is no Peeps/EntertainerPeepCollection");
    EXPECT_FALSE(EntertainerPeepCollection::GetLoadedDataSet());
}
