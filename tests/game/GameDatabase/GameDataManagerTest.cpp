/*
 * Follows published tables from the backend to the device and through restarts. A test publishes a
 * version, runs the start step that loads title data, and compares State, which joins the version
 * held on the device with the id in its VIPBonus table. NextStart begins the game again on the
 * same folder, so what it finds is what was really stored. The failure tests spoil the download,
 * the disk or the stored files, and expect either the old version or the new one whole, or none at
 * all.
 */
#include "game/GameDatabase/GameDataManager.h"

#include <filesystem>

#include "engine/codecs/Base64.h"
#include "engine/codecs/Gzip.h"
#include "engine/files/Preferences.h"
#include "game/Backend/TitleDataManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/SaveManager/Compression.h"
#include "game/Shop/ShopBonusData.h"
#include "tests/game/Backend/OnlineTest.h"

namespace Kelvane::Orvo {
namespace {

using Operation = engine::FaultyFiles::Operation;

// A table of one row, whose id tells in State which publication it came from.
std::string Rows(const std::string& id) { return R"([{"id":")" + id + R"("}])"; }

// One device, on which the game starts again and again while the operators publish tables.
class GameDataManagerTest : public OnlineTest {
protected:
    void SetUp() override {
        std::filesystem::remove_all(device);
        NextStart();
    }
    void TearDown() override {
        OnlineTest::TearDown();
        std::filesystem::remove_all(device);
    }
    // Initialize comes before the login, so the stored version is examined before the backend can
    // offer another.
    void NextStart() {
        Begin(device);
        GameDataManager::Initialize();
        ASSERT_TRUE(LogIn());
    }
    void Publish(const std::string& version, const std::string& id) { backend->PublishTables(version, {{"VIPBonus", Rows(id)}}); }
    // The step of the start that reads the title data; the game must always go on after it.
    void LoadTitleData() {
        // The flag is shared with the callback, so it still exists if the answer comes after this
        // helper has given up waiting.
        const auto isDone = std::make_shared<bool>(false);
        TitleDataManager::Instance()->LoadInformationKeys({this, [isDone] { *isDone = true; }}, {});
        ASSERT_TRUE(PassUntil([&] { return *isDone; }, 30));
    }
    // The version on the device and what its table says.
    static std::string State() {
        // Without usable tables there is no row, and the version stands alone, as in "0.0";
        // otherwise the two are joined, as in "91.3 new".
        const auto tables = GameDataManager::UseUpdatedTables();
        const auto row = tables ? tables->GetInstance<VIPBonus>() : nullptr;
        return GameDataManager::ValidatedDatabaseVersion().ToString() + (row ? " " + row->id : "");
    }
    // Asks the backend's database directly; a key without a row gives an empty text.
    std::string UserData(const std::string& key) {
        std::string value;
        backend->Storage().Query("SELECT value FROM userData WHERE key=?", {key},
                                 [&](const services::Database::Row& row) { value = row.Text(0); });
        return value;
    }

    // The process id keeps test runs at the same time out of each other's folder.
    const std::string device = testing::TempDir() + "orvo-game-data-" + std::to_string(getpid());
};

TEST_F(GameDataManagerTest, PlaysWithWhatIsPublishedFromThenOn) {
    LoadTitleData();
    EXPECT_EQ(State(), "0.0");
    backend->PublishTables("91.3", {{"VIPBonus", Rows("new")}, {"More/Table", Rows("deep")}});
    // Replaces the plain text that was just published with its packed form, which must be accepted
    // as the same table.
    backend->SetTitleData("More/Table", Compression::Compress64String(Rows("deep")));  // long ones travel packed
    LoadTitleData();
    EXPECT_EQ(State(), "91.3 new");
    NextStart();
    EXPECT_EQ(State(), "91.3 new");
    const auto tables = GameDataManager::UseUpdatedTables();
    // A leading backslash and backslashes between folders still find the table published as
    // "More/Table".
    EXPECT_EQ(tables->GetInstance<VIPBonus>("\\More\\Table")->id, "deep");
    EXPECT_FALSE(tables->GetInstances<VIPBonus>("Nowhere")) << "the table that comes with the game would not serve";
}

TEST_F(GameDataManagerTest, DownloadsOnlyWhatHasChanged) {
    backend->PublishTables("91.3", {{"VIPBonus", Rows("old")}, {"Other", Rows("same")}});
    LoadTitleData();
    backend->PublishTables("91.3.1", {{"VIPBonus", Rows("new")}, {"Other", Rows("same")}});
    // The unchanged table can no longer be downloaded, so version 91.3.1 can be complete only with
    // the copy from the device.
    backend->ForgetTitleData({"Other"});  // nobody may ask for it
    LoadTitleData();
    EXPECT_EQ(State(), "91.3.1 new");
    EXPECT_EQ(GameDataManager::UseUpdatedTables()->GetInstance<VIPBonus>("Other")->id, "same");
}

TEST_F(GameDataManagerTest, LeavesVersionsForOtherGamesAlone) {
    // A lower minor number, a lower major one and a higher major one are all passed over, while
    // the other tests see 91.3, 91.3.1 and 91.4 taken.
    for (const char* const version : {"91.2", "90.9", "92.0"}) {
        Publish(version, "other");
        LoadTitleData();
        EXPECT_EQ(State(), "0.0") << version;
    }
}

TEST_F(GameDataManagerTest, KeepsWhatItHasWhenAVersionIsNotAsPublished) {
    Publish("91.3", "old");
    LoadTitleData();
    AllowErrors();
    // Each step runs after 91.4 was published and before it is loaded, so it spoils a version that
    // would otherwise be taken.
    const std::pair<const char*, std::function<void()>> cases[]{
        {"an altered table", [&] { backend->SetTitleData("VIPBonus", Rows("altered")); }},
        {"a missing table", [&] { backend->ForgetTitleData({"VIPBonus"}); }},
        {"an altered list", [&] { backend->SetTitleData("VersionInfo", R"({"databaseVersionSerialized":"91.4","entries":[]})"); }},
        {"no list", [&] { backend->ForgetTitleData({"VersionInfo"}); }},
        {"a key that leads elsewhere",
         [&] {
             // The VIPBonus table is sound here, so the key that climbs out of its folder is the
             // one reason to refuse the version.
             backend->PublishTables("91.4", {{"../../Escape", "[]"}, {"VIPBonus", Rows("new")}});
         }},
        {"a full disk", [&] { Host().Faults().full = true; }},
        {"a folder that stays", [&] {
             // Lets every file operation through except moving CacheData away.
             Host().Faults().refuses = [](Operation operation, std::string_view, std::string_view from) {
                 return operation == Operation::Move && from == "CacheData";
             };
         }}};
    for (const auto& [name, spoil] : cases) {
        Publish("91.4", "new");
        spoil();
        LoadTitleData();
        EXPECT_EQ(State(), "91.3 old") << name;
        // Looked at again after a restart, since the old version has to survive on the disk and
        // not just in memory.
        NextStart();
        EXPECT_EQ(State(), "91.3 old") << name;
    }
    for (const auto& file : std::filesystem::recursive_directory_iterator(device)) EXPECT_NE(file.path().filename(), "Escape.json");
    // A version number that was refused before is still taken once its tables arrive as published.
    Publish("91.4", "new");
    LoadTitleData();
    EXPECT_EQ(State(), "91.4 new");
}

TEST_F(GameDataManagerTest, GoesOnWhenTheConnectionIsLostOnTheWay) {
    AllowErrors();
    Publish("91.3", "new");
    const auto isDone = std::make_shared<bool>(false);
    TitleDataManager::Instance()->LoadInformationKeys({this, [isDone] { *isDone = true; }}, {});
    // The online version is known at this point but the load has not finished, so the connection
    // breaks between the two.
    ASSERT_TRUE(PassUntil([] { return GameDataManager::OnlineDatabaseVersion().has_value(); }, 5));
    backend->mood.offline = true;
    EXPECT_TRUE(PassUntil([&] { return *isDone; }, 30));
    EXPECT_EQ(State(), "0.0");
}

TEST_F(GameDataManagerTest, DropsADamagedVersionAndTakesItAnew) {
    for (const char* const file : {"/GameData/Tables/VIPBonus.json", "/GameData/VersionInfo.json"}) {
        Publish("91.3", "new");
        LoadTitleData();
        // Cuts the file to five bytes. The next start must drop the whole version, and the load
        // after it must fetch the same number 91.3 again.
        std::filesystem::resize_file(device + file, 5);
        AllowErrors();
        NextStart();
        EXPECT_EQ(State(), "0.0") << file;
        LoadTitleData();
        EXPECT_EQ(State(), "91.3 new") << file;
    }
}

TEST_F(GameDataManagerTest, TablesThatBroughtTheGameDownRestUntilOthersArePublished) {
    Publish("91.3", "bad");
    LoadTitleData();
    // Stands in for three starts that failed with the downloaded tables; the next published
    // version lifts the block.
    engine::Engine::Get().GetPreferences().SetInt("DownloadedDataFailedStarts", 3);
    EXPECT_FALSE(GameDataManager::UseUpdatedTables());
    Publish("91.4", "good");
    LoadTitleData();
    EXPECT_TRUE(GameDataManager::UseUpdatedTables());
}

TEST_F(GameDataManagerTest, AStopAtAnyMomentLeavesAWholeVersion) {
    AllowErrors();
    std::string state;
    // Moves the stop one step later in each round. The loop ends when the new version comes
    // through, and the limit of 100 keeps it from running on if that never happens.
    for (int step = 1; state != "91.4 new"; ++step) {
        ASSERT_LT(step, 100);
        // Each round starts without a stored version and then installs 91.3, so that the stop
        // always meets the same change from old to new.
        GameDataManager::ClearValidated();
        Publish("91.3", "old");
        LoadTitleData();
        NextStart();
        Publish("91.4", "new");
        Host().Faults().StopAt(step);
        LoadTitleData();
        const bool wasStopped = Host().Faults().HasStopped();
        NextStart();
        state = State();
        EXPECT_TRUE(state == "91.3 old" || state == "91.4 new") << state << " after a stop at step " << step;
        // A round in which the stop was never reached has to end with the new version.
        EXPECT_TRUE(wasStopped || state == "91.4 new") << step;
    }
}

TEST_F(GameDataManagerTest, ReportsItsStateForPlayersThatAreAskedTo) {
    Publish("91.2", "listed");
    backend->SetTitleData("PlayersToStatusUpload", "[\"" + backend->PlayerId() + "\"]");
    LoadTitleData();
    const auto report = [&](const std::string& key) {
        std::string text;
        // Reports are gzip data in Base64; a key that was not uploaded gives an empty text, and
        // the searches below then fail.
        engine::Gunzip(engine::DecodeBase64(UserData(key)).value_or(""), text);
        return text;
    };
    EXPECT_NE(report("initial-status.archive.0").find("PlayersToStatusUpload"), std::string::npos);
    EXPECT_NE(report("status.archive.0").find(Rows("listed")), std::string::npos) << "they get all tables, whatever the version";
    EXPECT_FALSE(Host().DataFiles().FolderExists("StatusUploadWork"));
}

TEST_F(GameDataManagerTest, ForgetsItsTablesForPlayersThatAreToldTo) {
    Publish("91.3", "new");
    LoadTitleData();
    backend->SetTitleData("resetToEmbeddedDB", R"({"players":[")" + backend->PlayerId() + "\"]}");
    // Points the game to a version it does not take, so the tables it forgets are not replaced by
    // 91.3 in the same load.
    backend->SetTitleData("DatabaseVersion", "91.2");
    LoadTitleData();
    EXPECT_EQ(State(), "0.0");
}

}  // namespace
}  // namespace Kelvane::Orvo
