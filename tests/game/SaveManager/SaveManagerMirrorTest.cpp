// Whatever the backend does, the player keeps the newest save. Each test starts the game on the files and the server data that it lays out.
#include <filesystem>
#include <set>

#include "engine/app/Engine.h"
#include "engine/core/Text.h"
#include "engine/files/Preferences.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/L10N/Localization.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/BackupManager.h"
#include "game/SaveManager/Compression.h"
#include "game/SaveManager/SaveManager.h"
#include "game/SaveManager/SessionSaveData.h"
#include "game/Social/SignIn/ChooseSaveGamePopupView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/engine/files/TemporaryFolder.h"
#include "tests/game/SaveManager/VersionBefore.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {

// A record whose one field tells the copies apart.
struct Chalk {};
struct ChalkSaveData : SaveData<Whose::EachPark, Chalk, ChalkSaveData> {
    REFLECTED;
    int32_t mark = 0;
    std::string file = "Chalk.gd";
    std::string SAVE_PATH() const override { return file; }
    ChalkSaveData& CompileSaveData(Chalk&) { return *this; }
    void Erase() { DeleteFile(true); }
};
REFLECT(ChalkSaveData, mark)
static const PublicSaveFile isPublic("Board.gd");

namespace {

using UserData = std::map<std::string, services::UserDataRecord>;

class SaveManagerMirrorTest : public ScreenTest {
protected:
    void SetUp() override { Begin(); }
    void TearDown() override {
        system.reset();
        ScreenTest::TearDown();
    }
    // A new run of the game on the same device, a day later, with the player logged in.
    void Begin() {
        system.reset();
        ScreenTest::SetUp({.draws = draws, .start = engine::DateTime(2026, 6, ++day, 12), .dataFolder = folder.Path()});
        backend = static_cast<services::EmbeddedPlayFab*>(&services::PlayFabClientAPI::Instance());
        system = engine::Make<SystemManager>();
        ModalPanelsManager::Create();
        const auto account = SocialPlatformsManager::Create();
        const auto tables = std::make_shared<EmbeddedProvider>();
        Localization::Create(tables, tables, nullptr, nullptr)->Initialize();
        SaveManager::Create(Host().Faults(), BackupManager::Create(Host().Faults(), "BackupFolder"), account, engine::Callback<>(),
                            "SaveFolder", "FriendSaveFolder", "fb");
        Saves().Initialize();
        bool isLoggedIn = false;
        engine::StartTask(account->InitializeSocialNetwork({this, [&] { isLoggedIn = true; }}, {}));
        ASSERT_TRUE(PassUntil([&] { return isLoggedIn; }, 5));
        Pass(3);
    }
    // Whether the game went on.
    bool Start(int failuresOfDownload = 0) {
        hasStarted = false;
        Saves().Start(false, {this, [this] { hasStarted = true; }});
        Pass(1);  // what the backend has is known by now, and the download waits for its turn
        if (failuresOfDownload) backend->mood.failures = failuresOfDownload;
        return PassUntil([this] { return hasStarted; }, 60);
    }
    // The game goes on after the player has been asked which park to keep.
    void StartAndChoose(bool isOnline) {
        hasStarted = false;
        Saves().Start(false, {this, [this] { hasStarted = true; }});
        ASSERT_TRUE(PassUntil([] { return Views().IsActiveView(View::ChooseSaveGamePopupView); }, 20)) << "nobody asks";
        auto* const view = Views().GetActiveView<ChooseSaveGamePopupView>(View::ChooseSaveGamePopupView);
        isOnline ? view->UI_TakeOnlineSave() : view->UI_TakeLocalSave();
        ASSERT_TRUE(PassUntil([this] { return hasStarted; }));
    }
    // Lays this device aside, with all that is on it, and takes the other one, which is new at first.
    void ChangeDevice() {
        system.reset();
        End();
        for (const char* const name : {"SaveFolder", "preferences.json", "preferences.json.old"}) {
            const std::filesystem::path here = std::filesystem::path(folder.Path()) / name, other = here.string() + "-other",
                                        aside = here.string() + "-aside";
            for (const auto& [from, to] : {std::pair(here, aside), {other, here}, {aside, other}})
                if (std::filesystem::exists(from)) std::filesystem::rename(from, to);
        }
        Begin();
    }
    SaveManager& Saves() { return *SaveManager::Instance(); }
    void Save(int32_t mark, const std::string& file = "Chalk.gd") {
        ChalkSaveData chalk;
        chalk.mark = mark;
        chalk.file = file;
        chalk.Save();
        Pass(4);
    }
    int32_t Loaded(const std::string& file = "Chalk.gd") {
        ChalkSaveData chalk;
        chalk.file = file;
        return ChalkSaveData::LoadSaveData(chalk) ? chalk.mark : -1;
    }
    bool Upload() {
        std::optional<bool> outcome;
        Saves().UploadSaves({this, [&] { outcome = true; }}, {this, [&] { outcome = false; }});
        PassUntil([&] { return outcome.has_value(); }, 120);
        return outcome.value_or(false);
    }
    // The game is killed before the copy is on its way: only its note is there.
    void BeginToUpload() {
        const auto readNote = [this] { return AtomicFolder(Host().Faults(), "SaveFolder").ReadNote(); };
        Saves().UploadSaves();
        ASSERT_TRUE(PassUntil([&, before = readNote()] { return readNote() != before; }, 20));
    }
    // The version before has played here until yesterday, and saved a 1.
    void SaveAfterUpdate(int32_t mark) {
        VersionBefore before;
        before.Begin(Host().Faults());
        ASSERT_TRUE(Start());
        Save(1);
        ASSERT_TRUE(Upload());
        Begin();
        before.LeaveBackend();
        before.LeaveDevice(Host().Faults());
        ASSERT_TRUE(Start());
        Save(mark);
    }
    UserData ServerData() {
        std::optional<UserData> data;
        backend->GetUserData({}, {this, [&](const services::GetUserDataResult& result) { data = result.Data; }}, {});
        PassUntil([&] { return data.has_value(); }, 5);
        return data.value_or(UserData());
    }
    void SetServerData(const std::map<std::string, std::string>& data) {
        services::UpdateUserDataRequest request;
        request.Data = data;
        backend->UpdateUserData(request, {}, {});
        Frames(3);
    }
    static std::string Packed(int32_t mark) { return Compression::Compress64String("{\"mark\":" + std::to_string(mark) + "}"); }
    // Another device has played on with the same account, and an older version of the game.
    void PlayElsewhere(int32_t mark, const std::string& time = "01/01/2099 00:00:00", const std::string& version = "3.1.0-Android") {
        SetServerData({{"Chalk.gd0", Packed(mark)},
                       {"SaveGameChecksum", "0123456789abcdef0123456789abcdef"},
                       {"SaveGameTimestamp", time},
                       {"000GameVersionSaved", version}});
    }
    bool IsClosing() const {
        return std::ranges::any_of(LogLines(), [](const std::string& line) { return line.find("The game has to close") != line.npos; });
    }

    const engine::TemporaryFolder folder;
    int day = 0;
    bool draws = false;
    std::shared_ptr<SystemManager> system;
    services::EmbeddedPlayFab* backend = nullptr;
    bool hasStarted = false;
};

TEST_F(SaveManagerMirrorTest, ASaveComesBackOnANewDevice) {
    ASSERT_TRUE(Start());
    Save(1);
    Save(2, "Board.gd");
    Save(3, "WaterPark/Chalk.gd");
    ASSERT_TRUE(Upload());
    const UserData data = ServerData();
    EXPECT_FALSE(data.at("Chalk.gd0").IsPublic);
    EXPECT_TRUE(data.at("Board.gd0").IsPublic);
    EXPECT_TRUE(data.at("SaveGameTimestamp").IsPublic);
    EXPECT_EQ(data.at("000GameVersionSaved").Value, "3.1.0-Android");

    Host().Faults().DeleteFolder("SaveFolder");
    for (const char* key : {"SaveGameChecksum", "SaveGameTimestamp", "SaveGamePlayerId"}) Engine().GetPreferences().Delete(key);
    Engine().GetPreferences().Flush();
    Begin();
    ASSERT_TRUE(Start());
    EXPECT_EQ(Loaded(), 1);
    EXPECT_EQ(Loaded("Board.gd"), 2);
    EXPECT_EQ(Loaded("WaterPark/Chalk.gd"), 3);
}

// The save that the player has here is as old as the game's last upload, then goes on without one.
TEST_F(SaveManagerMirrorTest, TheNewerOfTheTwoIsKept) {
    ASSERT_TRUE(Start());
    Save(1);
    ASSERT_TRUE(Upload());
    Save(2);
    Begin();
    ASSERT_TRUE(Start());
    EXPECT_EQ(Loaded(), 2) << "the server has an older one";
    ASSERT_TRUE(Upload());
    PlayElsewhere(3);
    Begin();
    ASSERT_TRUE(Start());
    EXPECT_EQ(Loaded(), 3) << "the server has a newer one";
}

// Its upload bears a time that is still to come once the clock is put right.
TEST_F(SaveManagerMirrorTest, AClockThatRanAheadDoesNotBringTheOlderCopyBack) {
    day = 20;
    Begin();
    ASSERT_TRUE(Start());
    Save(1);
    ASSERT_TRUE(Upload());
    day = 5;
    Begin();
    ASSERT_TRUE(Start());
    Save(2);
    Begin();
    ASSERT_TRUE(Start());
    EXPECT_EQ(Loaded(), 2);
}

// Nobody can tell which of the two is newer, so the one that the player sees here stays.
TEST_F(SaveManagerMirrorTest, AServerTimeThatIsNoDateTakesNothingAway) {
    ASSERT_TRUE(Start());
    Save(1);
    for (const char* time : {"soon", "99/99/2099 00:00:00"}) {
        PlayElsewhere(2, time);
        Begin();
        ASSERT_TRUE(Start());
        EXPECT_EQ(Loaded(), 1) << time;
    }
}

TEST_F(SaveManagerMirrorTest, ABackendThatFailsCostsNothing) {
    AllowErrors();
    ASSERT_TRUE(Start());
    Save(1);
    ASSERT_TRUE(Upload());
    PlayElsewhere(2);
    const auto expectBothThere = [&](const char* when) {
        AtomicFolder files(Host().Faults(), "SaveFolder");
        EXPECT_NE(files.GetJsonFileAsString("Chalk.gd", true).find("\"mark\":1"), std::string::npos) << when;
        EXPECT_EQ(ServerData().at("SaveGameTimestamp").Value, "01/01/2099 00:00:00") << when;
    };
    Begin();
    backend->mood.failures = 3;
    EXPECT_TRUE(Start());
    expectBothThere("it does not tell what it has");

    Begin();
    EXPECT_FALSE(Start(4));
    EXPECT_TRUE(IsClosing());
    expectBothThere("it does not give the files");

    SetServerData({{"Chalk.gd0", "<html>Please log in to this network</html>"}});
    Begin();
    EXPECT_FALSE(Start());
    expectBothThere("it gives nonsense");

    PlayElsewhere(2);
    Begin();
    EXPECT_TRUE(Start(3)) << "the fourth try has the files";
    EXPECT_EQ(Loaded(), 2);
}

TEST_F(SaveManagerMirrorTest, ANewDeviceDoesNotBeginOverASaveThatItCouldNotSee) {
    AllowErrors();
    PlayElsewhere(5);
    backend->mood.failures = 3;
    EXPECT_FALSE(Start());
    EXPECT_TRUE(IsClosing());
    Begin();
    ASSERT_TRUE(Start());
    EXPECT_EQ(Loaded(), 5);
}

// Something moves from one record to the other in one call. Whatever operation the process ends in, the next start finds both changes or
// none, and does not take the backend's older copy for them.
TEST_F(SaveManagerMirrorTest, AStopBetweenTwoRecordsLeavesBothOrNone) {
    AllowErrors();
    constexpr int32_t ALL = 100;
    ASSERT_TRUE(Start());
    const auto give = [this](int32_t mark) {
        for (const bool isGiver : {true, false}) {
            ChalkSaveData chalk;
            chalk.mark = isGiver ? ALL - mark : mark;
            chalk.file = isGiver ? "Giver.gd" : "WaterPark/Chalk.gd";
            chalk.Save();
        }
        Pass(4);
    };
    give(1);
    ASSERT_TRUE(Upload());
    give(2);
    bool hasStopped = true;
    for (int step = 1; hasStopped; ++step) {  // counted from the begin of each run
        Begin();
        ASSERT_TRUE(Start());
        ASSERT_GE(Loaded("WaterPark/Chalk.gd"), 2) << "after a stop at operation " << step - 1;
        ASSERT_EQ(Loaded("WaterPark/Chalk.gd") + Loaded("Giver.gd"), ALL) << "after a stop at operation " << step - 1;
        Host().Faults().StopAt(step);
        give(2 + step);
        hasStopped = Host().Faults().HasStopped();
    }
}

TEST_F(SaveManagerMirrorTest, OnlyTheFileThatCantBeReadComesFromTheBackend) {
    AllowErrors();
    ASSERT_TRUE(Start());
    Save(1);
    Save(1, "Other.gd");
    Save(1, "Gone.gd");
    ASSERT_TRUE(Upload());
    Save(2);
    Save(2, "Other.gd");
    Saves().TryDeleteFile("Gone.gd");
    for (const char* name : {"SaveFolder/Chalk.gd", "SaveFolder/Chalk.gd.old", "preferences.json", "preferences.json.old"})
        Host().Faults().Write(name, "half a fi");
    Begin();
    ASSERT_TRUE(Start());
    EXPECT_EQ(Loaded(), 1);
    EXPECT_EQ(Loaded("Other.gd"), 2);
    EXPECT_EQ(Loaded("Gone.gd"), -1) << "the game itself deleted it";
}

TEST_F(SaveManagerMirrorTest, AFileWithoutAGoodCopyHereComesFromTheNewestElsewhere) {
    AllowErrors();
    ASSERT_TRUE(Start());
    Save(1, "Other.gd");
    const auto damage = [this](int32_t mark) {
        for (const char* const name : {"SaveFolder/Chalk.gd", "SaveFolder/Chalk.gd.old"})
            mark % 2 ? Host().Faults().Write(name, "half a fi") : Host().Faults().DeleteFile(name);
    };
    int32_t mark = 0;
    for (const auto& [name, expected, keep] : std::initializer_list<std::tuple<const char*, int32_t, std::function<void()>>>{
             {"the backend has it", 0, [&] { Saves().BackupGameSave(), Save(++mark), Upload(); }},
             {"the backup has it", 0, [&] { Upload(), Save(++mark), Saves().BackupGameSave(); }},
             {"the backup is newer", 1, [&] { Upload(), Save(++mark), Saves().BackupGameSave(), Save(++mark); }},
             {"the backend is newer", 1, [&] { Saves().BackupGameSave(), Save(++mark), Upload(), Save(++mark); }}})
        for (int way = 0; way < 2; ++way) {
            SCOPED_TRACE(std::string(name) + (way ? ", here it is gone" : ", here it is damaged"));
            Save(++mark);
            keep();
            damage(way + 1);
            Begin();
            ASSERT_TRUE(Start());
            EXPECT_EQ(Loaded(), mark - expected);
            EXPECT_EQ(Loaded("Other.gd"), 1);
            EXPECT_TRUE(Views().IsActiveView(View::GameDialogView)) << "the player is not told";
        }
}

// The copy of the whole save is made without it then, but its own entry is still there.
TEST_F(SaveManagerMirrorTest, AFileThatIsDamagedStillComesBackAfterARunWithoutTheBackend) {
    AllowErrors();
    ASSERT_TRUE(Start());
    Save(1);
    ASSERT_TRUE(Upload());
    for (const char* const name : {"SaveFolder/Chalk.gd", "SaveFolder/Chalk.gd.old"}) Host().Faults().Write(name, "half a fi");
    Begin();
    backend->mood.failures = 3;
    ASSERT_TRUE(Start());
    Save(2, "Other.gd");
    ASSERT_TRUE(Upload());
    Begin();
    ASSERT_TRUE(Start());
    EXPECT_EQ(Loaded(), 1);
    EXPECT_EQ(Loaded("Other.gd"), 2);
}

// It still names files that the game itself has deleted.
TEST_F(SaveManagerMirrorTest, TheListOfAnOlderVersionIsNoCauseForAlarm) {
    ASSERT_TRUE(Start());
    Save(1);
    Host().Faults().Write("SaveFolder/Contents.temp", "0123456789abcdef0123456789abcdef Gone.gd\n");
    Begin();
    ASSERT_TRUE(Start());
    EXPECT_FALSE(Views().IsActiveView(View::GameDialogView));
    EXPECT_EQ(Loaded(), 1);
}

TEST_F(SaveManagerMirrorTest, OfADeletedAccountOnlyTheSessionStaysHere) {
    ASSERT_TRUE(Start());
    Save(1);
    Save(1, "WaterPark/Chalk.gd");
    ASSERT_TRUE(Upload());
    for (const char* const name : {"SaveFolder/Session.gd", "SaveFolder/Wallet.gd.damaged", "SaveFolder.replaced/Wallet.gd"})
        Host().Faults().Write(name, "whatever is legible");
    Saves().ForgetPlayer();
    EXPECT_EQ(Host().Faults().ListFiles("SaveFolder", engine::Files::Depth::AllBelow), std::vector<std::string>{"Session.gd"});
    EXPECT_FALSE(Host().Faults().FolderExists("SaveFolder.replaced"));
}

// What a run has not uploaded before it ended goes with the next one's upload.
TEST_F(SaveManagerMirrorTest, TheBackendHoldsWhatItsLabelSays) {
    ASSERT_TRUE(Start());
    Save(1);
    Save(1, "Other.gd");
    ASSERT_TRUE(Upload());
    Save(2);
    Save(2, "WaterPark/Chalk.gd");
    Begin();
    ASSERT_TRUE(Start());
    Save(3, "Other.gd");
    ASSERT_TRUE(Upload());
    const UserData data = ServerData();
    EXPECT_EQ(data.at("Chalk.gd0").Value, Packed(2));
    EXPECT_EQ(data.at("Other.gd0").Value, Packed(3));
    EXPECT_EQ(data.at("WaterPark/Chalk.gd0").Value, Packed(2));
    EXPECT_EQ(data.at("SaveGameChecksum").Value, Saves().CalculateFolderChecksum());
}

TEST_F(SaveManagerMirrorTest, ASaveOfANewerGameIsLeftAlone) {
    PlayElsewhere(5, "01/01/2099 00:00:00", "3.2.0-Android");
    EXPECT_FALSE(Start());
    EXPECT_TRUE(Views().IsActiveView(View::GameDialogView));
    EXPECT_EQ(Loaded(), -1);
}

TEST_F(SaveManagerMirrorTest, AFailedUploadStaysStagedAndDeletedFilesDoNotComeBack) {
    AllowErrors();
    ASSERT_TRUE(Start());
    Save(1, "Board.gd");
    Save(1);
    Save(1, "Gone.gd");
    backend->mood.failures = 4;
    EXPECT_FALSE(Upload());
    EXPECT_FALSE(ServerData().contains("SaveGameTimestamp"));
    ASSERT_TRUE(Upload());
    EXPECT_TRUE(ServerData().contains("Board.gd0"));
    ChalkSaveData gone;
    gone.file = "Gone.gd";
    gone.Erase();
    Save(2);
    Pass(20);
    ASSERT_TRUE(Upload());
    const UserData data = ServerData();
    EXPECT_FALSE(data.contains("Gone.gd0"));
    EXPECT_EQ(data.at("Chalk.gd0").Value, Packed(2));
}

TEST_F(SaveManagerMirrorTest, ManyFilesGoInPacksThatTheBackendTakes) {
    constexpr size_t LABELS_AND_WHOLE = 4 + 10;
    ASSERT_TRUE(Start());
    for (int i = 0; i < 23; ++i)
        AtomicFolder(Host().Faults(), "SaveFolder").WriteAndCompress("{\"mark\":1}", std::to_string(i) + ".gd", true);
    bool isDone = false;
    Saves().UploadAllLocalSaves({this, [&] { isDone = true; }}, {}, true);
    ASSERT_TRUE(PassUntil([&] { return isDone; }));
    EXPECT_EQ(ServerData().size(), 23u + LABELS_AND_WHOLE);
    std::optional<bool> isReplaced;
    Saves().TryDeleteFile("7.gd");
    Saves().DeleteServerPlayerData({this, [&](bool success) { isReplaced = success; }});
    ASSERT_TRUE(PassUntil([&] { return isReplaced.has_value(); }));
    EXPECT_TRUE(*isReplaced);
    EXPECT_EQ(ServerData().size(), 22u + LABELS_AND_WHOLE);
}

TEST_F(SaveManagerMirrorTest, ThePlayerChoosesBetweenTwoAccounts) {
    AllowErrors();  // the other account has no record of its level
    for (const bool isOnline : {true, false}) {
        SCOPED_TRACE(isOnline);
        PlayElsewhere(7);
        Begin();
        ASSERT_TRUE(Start());
        Save(8);
        SessionSaveData::StorePlayerId("ANOTHER");
        PlayElsewhere(9, "02/06/2026 08:40:00");
        draws = true;
        Begin();
        constexpr const char* PARK = "BackupFolder/WaterPark/Park.gd";  // of the account that was here
        Host().Faults().CreateFolder("BackupFolder/WaterPark");
        ASSERT_TRUE(Host().Faults().Write(PARK, "{}"));
        hasStarted = false;
        Saves().Start(false, {this, [this] { hasStarted = true; }});
        ASSERT_TRUE(PassUntil([] { return Views().IsActiveView(View::ChooseSaveGamePopupView); }, 20));
        Pass(1);
        EXPECT_FALSE(hasStarted);
        auto* const view = Views().GetActiveView<ChooseSaveGamePopupView>(View::ChooseSaveGamePopupView);
        SavePicture("ChooseSaveGamePopupView-Filled");
        view->UI_SelectSaveChoice(isOnline ? ChooseSaveGamePopupView::SaveGameType::Online : ChooseSaveGamePopupView::SaveGameType::Local);
        Frames(2);
        SavePicture("ChooseSaveGamePopupView-Confirm");
        isOnline ? view->UI_TakeOnlineSave() : view->UI_TakeLocalSave();
        ASSERT_TRUE(PassUntil([this] { return hasStarted; }));
        EXPECT_FALSE(Views().IsActiveView(View::ChooseSaveGamePopupView));
        EXPECT_EQ(Loaded(), isOnline ? 9 : 8);
        EXPECT_EQ(static_cast<bool>(Host().Faults().FileExists(PARK)), !isOnline);
        EXPECT_EQ(ServerData().at("Chalk.gd0").Value, Packed(isOnline ? 9 : 8));
        EXPECT_EQ(SessionSaveData::LoadPlayerId(), backend->PlayerId());
    }
}

// Something moves from one file to another one, and one goes. Whoever looks while that is uploaded finds all of it or nothing.
TEST_F(SaveManagerMirrorTest, TheCopyIsOneMomentWhileItIsUploaded) {
    ASSERT_TRUE(Start());
    const auto save = [this](int32_t mark, const char* gone) {
        for (const char* const file : {"Chalk.gd", "Board.gd"}) {
            ChalkSaveData chalk;
            chalk.mark = mark;
            chalk.file = file;
            chalk.Save();
        }
        Pass(4);
        ChalkSaveData old;
        old.file = gone;
        if (*gone) old.Erase();
    };
    Save(1, "Gone.gd");
    save(1, "");
    ASSERT_TRUE(Upload());
    const auto before = SaveManager::PrepareToSavePackets(ServerData());
    EXPECT_EQ(before.size(), 3u);
    save(2, "Gone.gd");
    std::set<std::map<std::string, std::string>> found;
    std::optional<bool> isUploaded;
    Saves().UploadSaves({this, [&] { isUploaded = true; }});
    for (int i = 0; i < 1000 && !isUploaded; ++i) found.insert(SaveManager::PrepareToSavePackets(ServerData()));
    EXPECT_TRUE(isUploaded);
    EXPECT_EQ(found, (std::set<std::map<std::string, std::string>>{before, {{"Board.gd", Packed(2)}, {"Chalk.gd", Packed(2)}}}));
}

// Who leaves the game open here and plays elsewhere meanwhile finds no mixture of the two, and is asked which one to keep.
TEST_F(SaveManagerMirrorTest, WhatIsPlayedElsewhereMeanwhileStaysWhole) {
    AllowErrors();  // the other device has left no record of its level
    ASSERT_TRUE(Start());
    Save(1);
    Save(1, "Board.gd");
    ASSERT_TRUE(Upload());
    PlayElsewhere(2, "01/06/2026 12:00:01");
    Save(3, "Board.gd");
    EXPECT_FALSE(Upload());
    EXPECT_EQ(ServerData().at("Board.gd0").Value, Packed(1));
    Begin();
    StartAndChoose(true);
    EXPECT_EQ(Loaded(), 2);
    EXPECT_EQ(Loaded("Board.gd"), 1);
}

// The note of a new copy is written before it is sent. The first one after the update goes on from a copy that has no note.
TEST_F(SaveManagerMirrorTest, AnUploadThatIsCutOffAfterTheUpdateBringsNoOlderParkBack) {
    SaveAfterUpdate(2);
    BeginToUpload();
    Begin();
    ASSERT_TRUE(Start());
    EXPECT_EQ(Loaded(), 2);
}

// Its note says that this device has nothing newer, but nobody could go on from that copy. The version before doesn't find the whole one.
TEST_F(SaveManagerMirrorTest, WhatHasNotArrivedIsMissedWhereTheVersionBeforeHasPlayedOn) {
    AllowErrors();  // there is no record of a level
    for (const bool hasWholeCopyArrived : {false, true}) {
        SCOPED_TRACE(hasWholeCopyArrived);
        ASSERT_TRUE(Start());
        Save(1);
        ASSERT_TRUE(Upload());
        const auto before = ServerData();
        Save(2);
        BeginToUpload();
        if (hasWholeCopyArrived)
            while (ServerData().at(SaveMetadata::WHOLE).Value == before.at(SaveMetadata::WHOLE).Value) Frames(1);
        EXPECT_EQ(ServerData().at("Chalk.gd0").Value, Packed(1));
        PlayElsewhere(3);
        Begin();
        StartAndChoose(false);
        EXPECT_EQ(Loaded(), 2);
    }
}

// Of two copies by the version before the later one counted. What this one has saved since the update is missed, however early that was.
TEST_F(SaveManagerMirrorTest, AnEveningAfterTheUpdateIsMissedWhereTheVersionBeforeHasPlayedOn) {
    AllowErrors();  // there is no record of a level
    SaveAfterUpdate(2);
    PlayElsewhere(3);
    Begin();
    StartAndChoose(false);
    EXPECT_EQ(Loaded(), 2);
}

// Both machines then have the same name for their uploads, and go on from the same number.
TEST_F(SaveManagerMirrorTest, ACopiedGameFolderIsAnotherDevice) {
    AllowErrors();  // there is no record of a level
    ASSERT_TRUE(Start());
    Save(1);
    ASSERT_TRUE(Upload());
    Engine().GetPreferences().Flush();
    for (const std::string name : {"/SaveFolder", "/preferences.json"})
        std::filesystem::copy(folder.Path() + name, folder.Path() + name + "-other", std::filesystem::copy_options::recursive);
    Save(2);
    BeginToUpload();
    ChangeDevice();
    Host().device.uniqueId = "the second machine";
    ASSERT_TRUE(Start());
    Save(3);
    ASSERT_TRUE(Upload());
    ChangeDevice();
    StartAndChoose(true);
    EXPECT_EQ(Loaded(), 3);
}

// Both were played on this device, and it counts its uploads.
TEST_F(SaveManagerMirrorTest, WhoGoesBackToTheFirstOfTwoAccountsFindsItsPark) {
    AllowErrors();  // the account has no record of its level
    const auto changeTo = [this](const char* player) {
        Engine().GetPreferences().SetText("PlayerLocalID", player);
        Engine().GetPreferences().Flush();
        Begin();
    };
    changeTo("Anna");
    ASSERT_TRUE(Start());
    Save(1);
    ASSERT_TRUE(Upload());
    changeTo("Ben");
    ASSERT_TRUE(Start()) << "he has no park yet, and goes on with this one";
    Save(2);
    ASSERT_TRUE(Upload());
    for (const auto& [player, mark] : {std::pair("Anna", 1), {"Ben", 2}, {"Anna", 1}}) {
        changeTo(player);
        StartAndChoose(true);
        EXPECT_EQ(Loaded(), mark);
        ASSERT_TRUE(Upload());
    }
}

// Its copy counts no uploads. Who goes on from it must not seem to be one of those that the other device knows, whether or not the copy
// before still lies there.
TEST_F(SaveManagerMirrorTest, WhatADeviceWithTheVersionBeforeHasPlayedIsKept) {
    AllowErrors();  // there is no record of a level
    for (const bool wasReplaced : {false, true}) {
        SCOPED_TRACE(wasReplaced);
        ASSERT_TRUE(Start());
        for (int32_t mark = 1; mark <= 3; ++mark) {
            Save(mark + 10 * wasReplaced);
            ASSERT_TRUE(Upload());
        }
        ChangeDevice();
        ASSERT_TRUE(Start());
        EXPECT_EQ(Loaded(), 3 + 10 * wasReplaced);
        PlayElsewhere(4 + 10 * wasReplaced, engine::ToText(Host().UtcNow()));
        if (wasReplaced) backend->Storage().Run("DELETE FROM userData WHERE key LIKE 'SaveGameWhole%'");
        ChangeDevice();
        if (wasReplaced)
            StartAndChoose(true);  // nobody can tell whether what was uploaded here had arrived
        else
            ASSERT_TRUE(Start());
        EXPECT_EQ(Loaded(), 4 + 10 * wasReplaced);
        Save(5 + 10 * wasReplaced);
        ASSERT_TRUE(Upload());
        ChangeDevice();
        ASSERT_TRUE(Start());
        EXPECT_EQ(Loaded(), 5 + 10 * wasReplaced);
        ChangeDevice();
    }
}

// As after the hosted services have lost their file.
TEST_F(SaveManagerMirrorTest, AnAccountWithoutASaveTakesTheOneHere) {
    ASSERT_TRUE(Start());
    Save(8);
    SessionSaveData::StorePlayerId("ANOTHER");
    Begin();
    ASSERT_TRUE(Start());
    EXPECT_EQ(Loaded(), 8);
    ASSERT_TRUE(Upload());
    EXPECT_EQ(ServerData().at("Chalk.gd0").Value, Packed(8));
    EXPECT_EQ(SessionSaveData::LoadPlayerId(), backend->PlayerId());
}

TEST_F(SaveManagerMirrorTest, WithoutTheOtherSaveToShowThereIsNoChoice) {
    AllowErrors();
    ASSERT_TRUE(Start());
    Save(8);
    SessionSaveData::StorePlayerId("ANOTHER");
    PlayElsewhere(9);
    Begin();
    EXPECT_FALSE(Start(1));
    EXPECT_TRUE(IsClosing());
    EXPECT_EQ(Loaded(), 8);
    EXPECT_EQ(ServerData().at("Chalk.gd0").Value, Packed(9));
}

TEST(SaveManagerPackets, OldPartsAreJoinedAndForeignPathsRefused) {
    const auto value = [](const char* text) {
        services::UserDataRecord record;
        record.Value = text;
        return record;
    };
    const auto files = SaveManager::PrepareToSavePackets({{"Park.gd0", value("3ab")},
                                                          {"Park.gd1", value("cd")},
                                                          {"Park.gd2", value("ef")},
                                                          {"WaterPark/Park.gd0", value("H4s")},
                                                          {"../Park.gd0", value("x")},
                                                          {"/etc/Park.gd0", value("x")},
                                                          {"a/b/Park.gd0", value("x")},
                                                          {"a\\Park.gd0", value("x")},
                                                          {"0", value("x")},
                                                          {"SaveGameTimestamp", value("x")}});
    EXPECT_EQ(files, (std::map<std::string, std::string>{{"Park.gd", "abcdef"}, {"WaterPark/Park.gd", "H4s"}}));
}

}  // namespace
}  // namespace Kelvane::Orvo
