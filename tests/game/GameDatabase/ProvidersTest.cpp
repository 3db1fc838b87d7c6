/*
 * Checks the providers that turn JSON files into typed rows, alone and stacked. The fixture points
 * the assets at a temporary folder, so each test writes the tables it needs and reads them through
 * the embedded provider. A second provider lays override requests over the same tables, and a
 * noting stub shows in which order layers are asked. Throughout, a missing table and one without
 * rows are different answers: the first tests as false, the second as true but empty.
 */
#include <filesystem>
#include <fstream>

#include "engine/resources/Assets.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/GameDatabase/EngagementParameterOverrideSystem.h"
#include "game/GameDatabase/IndexedCompactor.h"
#include "game/GameDatabase/LayeredProvider.h"
#include "game/GameDatabase/ParameterOverrideProvider.h"
#include "game/Park/Landmarks/CasinoLandmarkData.h"
#include "game/Shop/ShopBonusData.h"
#include "tests/EngineTest.h"
#include "tests/engine/files/TemporaryFolder.h"

using namespace Kelvane::Orvo;

namespace {

class Providers : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        engine::Assets::SetFolders({folder.Path()});
        // The id A is there twice, to show whether a lookup or an override takes the first row or
        // both.
        Write("JSONFiles/VideoAdReward", R"([{"id":"A","reward":"1"},{"id":"B","reward":"2"},{"id":"A","reward":"3"}])");
        // An empty file is a table without rows, not a missing one.
        Write("JSONFiles/VIPBonus", "");
    }
    // The path goes without its ending and starts at the asset folder, so a table can also be put
    // outside JSONFiles.
    void Write(const std::string& path, const std::string& text) {
        const std::filesystem::path file = folder.Path() + "/" + path + ".json";
        std::filesystem::create_directories(file.parent_path());
        std::ofstream(file) << text;
    }
    void Override(const std::string& table, const std::string& key, int priority, const std::string& row) {
        overrides->AddOverrideRequest({table, key, priority, row});
    }
    // Rows in table order as id and reward, so the tables from SetUp give "A1 B2 A3 ".
    static std::string Rewards(IGameDataProvider& provider) {
        std::string all;
        for (const VideoAdRewardData& row : provider.GetInstances<VideoAdRewardData>()) all += row.id + row.reward + " ";
        return all;
    }

    engine::TemporaryFolder folder;
    const std::shared_ptr<EmbeddedProvider> embedded = std::make_shared<EmbeddedProvider>();
    const std::shared_ptr<EngagementParameterOverrideSystem> overrides = EngagementParameterOverrideSystem::Create();
    // Stays below the two members it is built from, as members are initialized in the order of
    // declaration.
    ParameterOverrideProvider replacing{embedded, overrides};
};

// Has the one table "Empty" and notes what it is asked for.
class Layer final : public IGameDataProvider {
public:
    std::string asked;
    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view dataKey) override {
        // Noted before the answer is chosen, so keys that are not found are seen too.
        asked.append(dataKey).append(" ");
        return dataKey == "Empty" ? kind.copyList(nullptr) : nullptr;
    }
};

TEST_F(Providers, TellAMissingAnEmptyAndABrokenTableApart) {
    EXPECT_TRUE(embedded->GetInstances<VIPBonus>());
    EXPECT_TRUE(embedded->GetInstances<VIPBonus>().empty());
    EXPECT_FALSE(embedded->GetInstances<VIPBonus>("Nowhere"));
    EXPECT_TRUE(embedded->GetNonNullInstances<VIPBonus>("Nowhere"));

    // A fault in the syntax costs the whole table, even though the first two rows are sound. A
    // value of the wrong type, as in the next table, costs just that value, and both rows stay.
    Write("JSONFiles/Broken", "[{\"id\":\"A\"},\n {\"id\":\"B\"},\n {\"id\" \"C\"}]");
    Write("JSONFiles/Unfit", "[{\"id\":\"A\"},\n {\"id\":\"B\", \"freePackTimer\":\"soon\"}]");
    ExpectError("The table JSONFiles/Broken.json can't be read, row 3, line 3: a colon is missing");
    EXPECT_FALSE(embedded->GetInstances<VIPBonus>("Broken"));
    ExpectError("A value in JSONFiles/Unfit.json was left out, row 2, line 2: VIPBonus.freePackTimer does not take \"soon\"");
    EXPECT_EQ(embedded->GetInstances<VIPBonus>("Unfit").size(), 2u);
}

TEST_F(Providers, AnswerOneRow) {
    EXPECT_EQ(embedded->GetInstance<VideoAdRewardData>()->reward, "1");
    // No row is none for most types, and zeros for a few.
    EXPECT_EQ(embedded->GetInstance<VIPBonus>(), nullptr);
    ASSERT_NE(embedded->GetInstance<VideoAdRewardData>("Nowhere"), nullptr);
    EXPECT_EQ(embedded->GetInstance<VideoAdRewardData>("Nowhere")->id, "");
    // A type without a table of its own is only read from a named one.
    EXPECT_THROW(embedded->GetInstances<OfferwallData>(), std::out_of_range);
    EXPECT_FALSE(embedded->GetInstances<OfferwallData>("OfferwallPerPlatform"));
}

TEST_F(Providers, FindTheFileOfAKey) {
    // The outer brackets may be left out: one object is read as one row, and two with a comma
    // between them as two.
    Write("JSONFiles/More/Table", "{}");
    Write("Top", "{},{}");
    EXPECT_EQ(embedded->GetInstances<VIPBonus>("More\\Table").size(), 1u);
    // Two slashes at the front make the key start at the asset folder instead of JSONFiles, so the
    // plain key "Top" finds nothing.
    EXPECT_EQ(embedded->GetInstances<VIPBonus>("//Top").size(), 2u);
    EXPECT_FALSE(embedded->GetInstances<VIPBonus>("Top"));
    ExpectError("is refused");
    EXPECT_FALSE(embedded->GetInstances<VIPBonus>("../../Top"));
}

TEST_F(Providers, AskTheirLayersOnlyUntilOneHasTheTable) {
    const auto top = std::make_shared<Layer>(), middle = std::make_shared<Layer>(), bottom = std::make_shared<Layer>();
    std::string missing;
    LayeredProvider layered({top, middle},
                            {this, [&](const engine::Type& type, const std::string& key) { missing += key + type.name.data(); }});
    // Makes a new stack with bottom below the other two and leaves the first stack as it was.
    const auto deeper = layered.CreateFromExpandBottom({bottom});

    EXPECT_TRUE(deeper->GetInstances<VIPBonus>("Empty"));
    // The top layer has this table, although without rows, and that is enough to end the search.
    EXPECT_EQ(top->asked + middle->asked + bottom->asked, "Empty ");
    EXPECT_FALSE(deeper->GetInstances<VIPBonus>("x"));
    EXPECT_EQ(missing, "");

    // The last provider of the first stack is middle, so from here on top and bottom must not be
    // asked again.
    layered.SetProviders({layered.GetProviders().back()});
    EXPECT_FALSE(layered.GetInstances<VIPBonus>());
    // Without a key the table goes by the name of its type. The callback notes the key first and
    // the type after it, so just the first eight letters are compared.
    EXPECT_EQ(missing.substr(0, 8), "VIPBonus");
    EXPECT_EQ(top->asked, "Empty x ");
    EXPECT_EQ(middle->asked, "x VIPBonus ");
    EXPECT_EQ(bottom->asked, "x ");
}

TEST_F(Providers, ReplaceOneRowAndNoOther) {
    // Of the three requests for B the one with priority 5 wins, wherever it was added. It replaces
    // the row as a whole, so the reward it does not name ends up empty and not "2".
    Override("VideoAdReward", "B", 3, R"({"id":"B","reward":"low"})");
    Override("VideoAdReward", "B", 5, R"({"id":"B"})");
    Override("VideoAdReward", "B", 4, "{}");
    // An override changes rows that exist. It adds none for the unknown key C or to the empty
    // table, does not create a table, and takes the table name with its exact case.
    Override("VideoAdReward", "C", 1, R"({"id":"C"})");
    Override("videoadreward", "A", 1, R"({"id":"wrong table"})");
    Override("VIPBonus", "", 1, R"({"id":"new"})");
    Override("Nowhere", "A", 1, "{}");
    EXPECT_EQ(Rewards(replacing), "A1 B A3 ");
    // The replacement is made on a copy, so the provider underneath still gives its own rows.
    EXPECT_EQ(Rewards(*embedded), "A1 B2 A3 ");
    EXPECT_TRUE(replacing.GetInstances<VIPBonus>().empty());
    EXPECT_FALSE(replacing.GetInstances<VIPBonus>("Nowhere"));

    // Drops the requests made so far, yet new ones are accepted; the one for A then changes both
    // rows with that id.
    overrides->Dispose();
    Override("VideoAdReward", "A", 0, R"({"id":"A","reward":"9"})");
    EXPECT_EQ(Rewards(replacing), "A9 B2 A9 ");
    EXPECT_EQ(replacing.GetInstance<VideoAdRewardData>()->reward, "9");
}

TEST_F(Providers, KeepTheRowWhoseReplacementIsBroken) {
    Override("VideoAdReward", "B", 1, R"({"id":"B","reward":"good"})");
    // The broken request has the higher priority, and the good one below it does not step in: the
    // row from the table stays.
    Override("VideoAdReward", "B", 2, R"({"id":"B",)");
    ExpectError(R"(JSON Conversion failed (json: "{"id":"B",".)");
    EXPECT_EQ(Rewards(replacing), "A1 B2 A3 ");

    VideoAdRewardData row{"old", "old"};
    ExpectError("JSON Conversion failed");
    EXPECT_FALSE(overrides->TryGetOverrideData("VideoAdReward", "B", row));
    // After a failure the row passed in has lost its old values, so a caller has to keep its own
    // copy.
    EXPECT_EQ(row.id, "");

    // In an override a value of the wrong type rejects the whole replacement, while in a table
    // file it would just be left out.
    Override("VideoAdReward", "B", 3, R"({"id":"B","reward":5})");
    ExpectError("VideoAdRewardData.reward does not take 5");
    EXPECT_EQ(Rewards(replacing), "A1 B2 A3 ");
}

TEST_F(Providers, ReadOverrideRequests) {
    const auto requests = EngagementParameterOverrideSystem::TryGetOverrideRequestFromJson(
        R"({"requests":[{"tableName":"VideoAdReward","key":"A","priority":-1,"row":"{\"id\":\"A\",\"reward\":\"7\"}"},
                        {"tableName":"VideoAdReward","key":"A","priority":-5,"row":"{}"}]})");
    ASSERT_TRUE(requests);
    overrides->AddOverrideRequests(*requests);
    EXPECT_EQ(Rewards(replacing), "A7 B2 A7 ");

    ExpectError(R"(JSON Conversion failed (json: "{"requests":", Details: line 1: the text ends too early.)");
    EXPECT_FALSE(EngagementParameterOverrideSystem::TryGetOverrideRequestFromJson("{\"requests\":"));
}

TEST_F(Providers, UniteTablesByKey) {
    const auto key = [](const VideoAdRewardData& row) { return row.id; };
    using Rows = TableRows<VideoAdRewardData>;
    const Rows first(std::vector<VideoAdRewardData>{{"a", "1"}, {"b", "2"}}),
        second(std::vector<VideoAdRewardData>{{"b", "3"}, {"c", "4"}});
    std::string all;
    // The row b is in both tables: the later one supplies its value, 3, and it keeps its place
    // from the first.
    for (const auto& row : IndexedCompactor::Compact<VideoAdRewardData>({first, second}, key)) all += row.id + row.reward;
    EXPECT_EQ(all, "a1b3c4");

    // Three inputs are refused: a table with the same key twice, a table that is missing, and no
    // tables at all.
    const Rows twice(std::vector<VideoAdRewardData>{{"a", "1"}, {"a", "2"}});
    EXPECT_THROW(IndexedCompactor::Compact<VideoAdRewardData>({first, twice}, key), std::invalid_argument);
    EXPECT_THROW(IndexedCompactor::Compact<VideoAdRewardData>({first, Rows()}, key), std::invalid_argument);
    EXPECT_THROW(IndexedCompactor::Compact<VideoAdRewardData>({}, key), std::invalid_argument);
}

TEST_F(Providers, FillTheCasinoFromItsTables) {
    Write("JSONFiles/Casino", R"({"heartCost":5})");
    Write("JSONFiles/CasinoCardDrop", R"({"rarity":3,"amount":1},{"rarity":1,"amount":20})");
    CasinoLandmarkData casino;
    casino.Initialize(*embedded);
    EXPECT_EQ(casino.generalData.heartCost, 5);
    // No file was written for the slots, so this stays missing while the rest is still filled.
    EXPECT_FALSE(casino.SlotData());
    // Found by its rarity and not by its place, as this is the second row of the file.
    EXPECT_EQ(casino.GetCardDropRateData(CardRarityEnum::Common)->amount, 20);
    EXPECT_EQ(casino.GetCardDropRateData(CardRarityEnum::Epic), nullptr);
}

}  // namespace
