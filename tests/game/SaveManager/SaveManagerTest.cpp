/*
 * Checks that saved games survive failed, interrupted and damaged writes, and that the bytes on
 * disk keep their format. Many tests go through the fixture: a small record is handed to
 * SaveManager, Pass() lets time go by until the queue is written, and the record is read back,
 * often after the system is dropped and started again on the same files. Others drive AtomicFolder
 * or Compression directly, where a write has to be stopped midway or exact bytes matter. Faults
 * come from the host's file layer or from FaultyFiles around a real disk folder. The save
 * callbacks count in successes and failures, so a test can check who was told as well as what was
 * stored.
 */
#include "game/SaveManager/SaveManager.h"

#include "engine/codecs/Base64.h"
#include "engine/codecs/Gzip.h"
#include "engine/codecs/TextRecord.h"
#include "engine/core/Workers.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Start/SystemManager.h"
#include "game/SaveManager/AtomicFolder.h"
#include "game/SaveManager/BackupManager.h"
#include "game/SaveManager/Compression.h"
#include "game/SaveManager/SaveData.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {

struct TestPurse {};
// The smallest record that can go through saving and loading. The tests set its fields by hand, so
// CompileSaveData has nothing to gather and returns the record itself.
struct TestPurseSaveData : SaveData<Whose::EachPark, TestPurse, TestPurseSaveData> {
    REFLECTED;
    int32_t coins = 0;
    int32_t oldCoins = 0;
    // Returned by SAVE_PATH, so one type can stand for several files, also in subfolders. It is
    // left out of REFLECT and so is no part of the JSON.
    std::string file = "Purse.gd";
    std::string SAVE_PATH() const override { return file; }
    TestPurseSaveData& CompileSaveData(TestPurse&) { return *this; }
    // Moves the older field into the newer one and empties it, so a second conversion adds
    // nothing: coins 3 and oldCoins 4 become 7 and 0, then stay so.
    void ConvertFromLegacySaveData() override { coins += std::exchange(oldCoins, 0); }
};
// The expected JSON in the tests below follows this order of fields, as in
// {"coins":2,"oldCoins":0}.
REFLECT(TestPurseSaveData, coins, oldCoins)

namespace {

// Holds one running game at a time. A test plays a restart with system.reset() and then Begin();
// the files stay, and the two counters run on over the restart.
class SaveManagerTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        Begin();
    }
    void TearDown() override {
        // Goes before the base class is torn down, in the reverse order of SetUp, because the
        // managers were given the host's files.
        system.reset();
        ScreenTest::TearDown();
    }
    // The game starts on the files that are there.
    void Begin() {
        // Whoever calls this again resets system first; the assignment alone would build the new
        // SystemManager while the old one still exists.
        system = engine::Make<SystemManager>();
        ModalPanelsManager::Create();
        backups = BackupManager::Create(Host().Faults(), "BackupFolder");
        // The callback given here counts failures of the queue as a whole, while successes are
        // counted by the callback of each Save().
        SaveManager::Create(Host().Faults(), backups, nullptr, engine::Callback<>{this, [this] { ++failures; }}, "SaveFolder",
                            "FriendSaveFolder", "fb");
        Saves().Initialize();
        Saves().StartWithoutDownloading();
    }
    // Asks for the instance at each call, since Begin() creates a new one and a kept reference
    // would point to the old.
    SaveManager& Saves() { return *SaveManager::Instance(); }
    void Save(int32_t coins, const std::string& file = "Purse.gd") {
        TestPurseSaveData purse;
        purse.coins = coins;
        purse.file = file;
        // The purse is gone when Save() returns, but the write comes later, so its content has to
        // be taken during this call.
        purse.Save({this, [this] { ++successes; }});
    }
    // Gives -1 when nothing could be loaded, which can't be mistaken for the default of 0 coins.
    int32_t Loaded(const std::string& file = "Purse.gd") {
        TestPurseSaveData purse;
        purse.file = file;
        return TestPurseSaveData::LoadSaveData(purse) ? purse.coins : -1;
    }
    std::shared_ptr<SystemManager> system;
    std::shared_ptr<BackupManager> backups;
    int successes = 0, failures = 0;
};

TEST_F(SaveManagerTest, TheNewestContentIsWrittenOnceAndEveryCallerHears) {
    for (const int coins : {1, 2, 3}) Save(coins);
    EXPECT_EQ(Loaded(), 3) << "a write that waits is loaded from memory";
    EXPECT_EQ(successes, 0);
    Pass(3);
    EXPECT_EQ(successes, 3);
    Save(3);
    EXPECT_EQ(successes, 4) << "what the file holds already needs no write";
    // The 4 never has to reach the file, but it must not stay behind in the queue either: going
    // back to 3 has to replace it, although the file holds 3 already.
    Save(4);
    Save(3);
    Pass(3);
    system.reset();
    Begin();
    EXPECT_EQ(Loaded(), 3) << "changed and changed back while a write waited";
}

TEST_F(SaveManagerTest, AllThatWaitsIsWrittenInOneStepEveryTwoSeconds) {
    int steps = 0;
    // Runs while the queue is about to be written. It saves the current count of successes, which
    // has grown since the last step, so Other.gd has new content to write.
    const auto saveOther = [this] { Save(successes, "Other.gd"); };
    Saves().onWriteQueue.Add({this, saveOther});  // as one does who gathers changes
    for (int i = 0; i < 100; ++i) {
        const int before = successes;
        Save(i);
        Pass(0.1f);
        if (successes == before) continue;
        ++steps;
        EXPECT_TRUE(Host().Faults().FileExists("SaveFolder/Other.gd"));
    }
    // A hundred passes of 0.1 seconds make 10 seconds, so about five steps at one every two
    // seconds; one more or less is allowed for where the first and last fall.
    EXPECT_GE(steps, 4);
    EXPECT_LE(steps, 6);
}

// Whatever operation the process ends in, the next start finds the new contents of all files, or the old ones.
TEST_F(SaveManagerTest, AStopAtAnyMomentLeavesAllOfAStepOrNothing) {
    AllowErrors();  // of the writes that come to nothing
    const auto contents = [](const char* json) {
        return AtomicFolder::Texts{{"Purse.gd", json}, {"Park.gd", json}, {"WaterPark/Park.gd", json}};
    };
    std::set<std::string> seen;
    bool hasStopped = true;
    // Stops one file operation later in each round, until a round gets through without being
    // stopped. That way the loop needs no knowledge of how many operations a write takes.
    for (int step = 1; hasStopped; ++step) {
        const std::string folder = Host().DataFolder() + "-" + std::to_string(step);
        engine::DiskFiles disk(folder);
        // PrepareWrite returns the write as a callable, and the second pair of brackets runs it.
        // This first one goes straight to the disk, so the old contents are complete before the
        // faults begin.
        AtomicFolder(disk, "SaveFolder").PrepareWrite(contents("{\"coins\":1}"))();
        engine::FaultyFiles files(disk);
        files.StopAt(step);
        AtomicFolder(files, "SaveFolder").PrepareWrite(contents("{\"coins\":2}"))();
        hasStopped = files.HasStopped();
        // Reads through the plain disk with a new AtomicFolder, as the next process would, so
        // nothing the stopped one held in memory can help.
        AtomicFolder after(disk, "SaveFolder");
        after.Recover();
        EXPECT_EQ(after.GetAllFileNames().size(), 3u) << step;
        const std::string first = after.GetJsonFileAsString("Purse.gd", true);
        // Only the paths of contents("") are used. Comparing each file with the first one finds a
        // mixture of old and new, whichever of the two the step ended in.
        for (const auto& [path, unused] : contents("")) EXPECT_EQ(after.GetJsonFileAsString(path, true), first) << step << ": " << path;
        seen.insert(first);
        std::filesystem::remove_all(folder);
    }
    // Both outcomes must have occurred, and no third one, such as an empty text from a file that
    // could not be read.
    EXPECT_EQ(seen, (std::set<std::string>{"{\"coins\":1}", "{\"coins\":2}"}));
}

TEST_F(SaveManagerTest, AWholeFolderIsReplacedOrNotAtAll) {
    AllowErrors();
    // Old.gd is missing here on purpose: after a replacement it must be gone, and after a
    // replacement that came to nothing it must still be there.
    const std::map<std::string, std::string> fresh{{"Purse.gd", "{\"coins\":2}"}, {"WaterPark/Park.gd", "{\"coins\":2}"}};
    for (int step = 1;; ++step) {
        const std::string folder = Host().DataFolder() + "-all-" + std::to_string(step);
        engine::DiskFiles disk(folder);
        for (const char* name : {"Purse.gd", "Old.gd"}) AtomicFolder(disk, "SaveFolder").WriteAndCompress("{\"coins\":1}", name, true);
        engine::FaultyFiles files(disk);
        files.StopAt(step);
        AtomicFolder(files, "SaveFolder").ReplaceAllLocalSaves(fresh);
        AtomicFolder after(disk, "SaveFolder");
        after.Recover();
        const auto names = after.GetAllFileNames();
        const std::string first = after.GetJsonFileAsString("Purse.gd", true);
        if (first == "{\"coins\":2}")
            EXPECT_EQ(names, (std::vector<std::string>{"Purse.gd", "WaterPark/Park.gd"})) << step;
        else
            EXPECT_EQ(names, (std::vector<std::string>{"Old.gd", "Purse.gd"})) << step;
        std::filesystem::remove_all(folder);
        // Comes after the checks, so the round that ran to its end is checked like the stopped
        // ones.
        if (!files.HasStopped()) break;
    }
}

TEST_F(SaveManagerTest, AFailedWriteKeepsTheOldFileAndIsTriedAgainOnceTheGameIsLoadedAgain) {
    Save(1);
    Pass(3);
    ExpectError("Atomic Folder - Failed trying to Create File");
    ExpectError("Failed to save \"Purse.gd\".");
    ExpectError("Failed to save \"Other.gd\".");
    ExpectError("error_not_enough_storage");
    std::string before, after;
    Host().Faults().Read("SaveFolder/Purse.gd", before);
    Host().Faults().full = true;
    Save(2);
    Save(5, "Other.gd");
    Pass(5);
    Host().Faults().Read("SaveFolder/Purse.gd", after);
    EXPECT_EQ(after, before);
    // Two files failed, but the player's side hears of it once, and the five seconds of waiting
    // bring no second report.
    EXPECT_EQ(failures, 1);
    EXPECT_EQ(successes, 1);
    Host().Faults().full = false;
    // Starts the writing again in the same session. The contents of both files were kept in
    // memory, which the restart below proves by finding 2 and 5 on disk.
    Saves().StartWithoutDownloading();
    Pass(5);
    EXPECT_EQ(successes, 1) << "who waited has been told of the failure";
    system.reset();
    Begin();
    EXPECT_EQ(Loaded(), 2);
    EXPECT_EQ(Loaded("Other.gd"), 5);
}

TEST_F(SaveManagerTest, AnyDamageOfOneFileCostsNothingAndThePlayerIsTold) {
    AllowErrors();
    std::string whole, older;
    // The lambdas hold whole and older by reference and run after both have been read in the
    // round, so they damage the file as it is then.
    const std::pair<const char*, std::function<void()>> damages[] = {
        {"cut", [&] { Host().Faults().Write("SaveFolder/Purse.gd", whole.substr(0, whole.size() / 2)); }},
        {"emptied", [&] { Host().Faults().Write("SaveFolder/Purse.gd", ""); }},
        {"gone", [&] { Host().Faults().DeleteFile("SaveFolder/Purse.gd"); }},
        {"one bit turned",
         [&] {
             whole[whole.size() / 2] ^= 4;
             Host().Faults().Write("SaveFolder/Purse.gd", whole);
         }},
        {"of an older save", [&] { Host().Faults().Write("SaveFolder/Purse.gd", older); }},
    };
    int32_t coins = 0;
    for (const auto& [name, damage] : damages) {
        SCOPED_TRACE(name);
        // Read before this round's save, so it is the file as the round before left it.
        Host().Faults().Read("SaveFolder/Purse.gd", older);
        // A new number in each round, because unchanged content would not be written, and because
        // a value left from the round before would then show as wrong.
        Save(++coins);
        Save(coins, "Other.gd");
        Pass(3);
        Host().Faults().Read("SaveFolder/Purse.gd", whole);
        damage();
        system.reset();
        Begin();
        EXPECT_EQ(Loaded(), coins);
        EXPECT_EQ(Loaded("Other.gd"), coins);
        EXPECT_TRUE(Views().IsActiveView(View::GameDialogView));
        Views().RemoveView(View::GameDialogView);
        Pass(60);  // one notice tells of all that is found at a time
    }
}

TEST_F(SaveManagerTest, NoTurnedBitPassesUnseen) {
    AllowErrors();
    engine::Files& files = Host().Faults();
    AtomicFolder(files, "SaveFolder").WriteAndCompress("{\"coins\":7}", "Purse.gd", true);
    std::string whole;
    files.Read("SaveFolder/Purse.gd", whole);
    for (size_t bit = 0; bit < whole.size() * 8; ++bit) {
        std::string damaged = whole;
        // Turns one bit of a fresh copy, so damage never adds up over the rounds: bit 13 is in
        // byte 1, with the mask 1 << 5, which is 32.
        damaged[bit / 8] ^= static_cast<char>(1 << bit % 8);
        files.Write("SaveFolder/Purse.gd", damaged);
        ASSERT_EQ(AtomicFolder(files, "SaveFolder").GetJsonFileAsString("Purse.gd", true), "{\"coins\":7}") << bit;
    }
}

// Where the second copy is damaged too, there is the backup; where that is none, the player hears it,
// and the file stays for who can read it.
TEST_F(SaveManagerTest, ALostRecordComesFromItsBackupOrIsKeptAside) {
    AllowErrors();
    Save(7);
    Save(7, "WaterPark/Track.gd");
    Pass(3);
    Saves().BackupGameSave();
    EXPECT_TRUE(Host().Faults().FileExists("BackupFolder/WaterPark/Track.gd"));
    const auto damage = [&](const char* folder) {
        // Spoils the file and its second copy together, so that neither can stand in for the
        // other.
        for (const char* name : {"/Purse.gd", "/Purse.gd.old"}) Host().Faults().Write(std::string(folder) + name, "half a fi");
    };
    damage("SaveFolder");
    system.reset();
    Begin();
    EXPECT_EQ(Loaded(), 7);
    // Loading a second time must give the same, so the rescue from the backup may not use the
    // record up.
    EXPECT_EQ(Loaded(), 7);

    Views().RemoveView(View::GameDialogView);
    Pass(60);
    damage("SaveFolder");
    damage("BackupFolder");
    system.reset();
    Begin();
    EXPECT_EQ(Loaded(), -1);
    EXPECT_TRUE(Views().IsActiveView(View::GameDialogView));
    std::string kept;
    Host().Faults().Read("SaveFolder/Purse.gd.damaged", kept);
    EXPECT_EQ(kept, "half a fi");
    // The name must be usable again after the loss, with the damaged bytes set aside under another
    // name.
    Save(1);
    Pass(3);
    EXPECT_EQ(Loaded(), 1);
}

TEST_F(SaveManagerTest, ARefusedWriteKeepsTheOldFile) {
    Save(1);
    Pass(3);
    for (const char* line : {"Atomic Folder - Failed trying to Create File", "Failed to save \"Purse.gd\"."}) ExpectError(line);
    Host().Faults().refuses = [](engine::FaultyFiles::Operation operation, std::string_view path, std::string_view) {
        // Refuses the step that puts the file in its place, not the writing before it. A path
        // ending in Purse.gd.old does not match, so operations on that one still go through.
        return operation == engine::FaultyFiles::Operation::Replace && path.ends_with("Purse.gd");
    };
    Save(2);
    Pass(3);
    EXPECT_EQ(failures, 1);
    system.reset();
    Begin();
    EXPECT_EQ(Loaded(), 1);
}

TEST_F(SaveManagerTest, AFileThatCantBeWrittenHoldsUpNoOther) {
    for (const char* line :
         {"Atomic Folder - Failed trying to Create File", "Failed to save \"Purse.gd\".", "Failed to save \"Other.gd\"."})
        ExpectError(line);
    Host().Faults().refuses = [](engine::FaultyFiles::Operation operation, std::string_view path, std::string_view) {
        return operation == engine::FaultyFiles::Operation::Replace && path.ends_with("Purse.gd");
    };
    Save(1);
    Save(2, "Other.gd");
    Saves().WriteQueue();
    // Read right after WriteQueue(), without a Pass(), so the same call that failed on Purse.gd
    // must already have stored its neighbour.
    EXPECT_EQ(AtomicFolder(Host().Faults(), "SaveFolder").GetJsonFileAsString("Other.gd", true), R"({"coins":2,"oldCoins":0})");
    Host().Faults().refuses = {};
    // The refused content still waits in the queue and goes out with the next call, without a new
    // Save().
    Saves().WriteQueue();
    EXPECT_EQ(AtomicFolder(Host().Faults(), "SaveFolder").GetJsonFileAsString("Purse.gd", true), R"({"coins":1,"oldCoins":0})");
}

TEST_F(SaveManagerTest, WhatWaitsIsWrittenBeforeTheGameCloses) {
    Save(8);
    // Adds a file at the moment the queue is written, so closing must also take in what
    // subscribers hand over last.
    Saves().onWriteQueue.Add({this, [this] { Save(9, "Other.gd"); }});
    Host().CloseWindow();
    Frames();
    EXPECT_EQ(successes, 2);
    AtomicFolder saved(Host().Faults(), "SaveFolder");
    EXPECT_EQ(saved.GetJsonFileAsString("Purse.gd", true), R"({"coins":8,"oldCoins":0})");
    EXPECT_EQ(saved.GetJsonFileAsString("Other.gd", true), R"({"coins":9,"oldCoins":0})");
}

// The game goes to the background while a worker writes the older content, and comes back.
TEST_F(SaveManagerTest, ANewerContentWrittenInHasteStaysTheNewest) {
    Save(1);
    ASSERT_TRUE(PassUntil([&] { return Host().Faults().FileExists("SaveFolder/Purse.gd") || successes; }, 5));
    Pass(3);
    Save(2);
    const auto isBeingWritten = [&] {
        std::string text;
        AtomicFolder(Host().Faults(), "SaveFolder").TryGetText("Purse.gd", true, text);
        return text.find("\"coins\":2") != text.npos;
    };
    do {
        Frames();
        // Lets the worker finish its write before the next frame can report it. The loop ends in
        // that gap: coins 2 is in the file, but its callback has not run.
        engine::Workers::Finish();  // nobody looks into the folder while it is written
    } while (successes < 2 && !isBeingWritten());
    ASSERT_EQ(successes, 1) << "the worker is done, its task has not heard of it";
    Save(3);
    Saves().WriteQueue();
    // The save of 2 was overtaken by 3, yet both callers are told, which makes 1 + 2 = 3. The late
    // end of the worker's task must not tell them again, as the next check shows.
    EXPECT_EQ(successes, 3);
    Pass(3);
    EXPECT_EQ(successes, 3);
    EXPECT_EQ(Loaded(), 3);
    // If the late task had left 2 noted as the file's content, this save would be skipped as
    // unchanged and the restart would find 3.
    Save(2);
    Pass(3);
    system.reset();
    Begin();
    EXPECT_EQ(Loaded(), 2);
}

TEST_F(SaveManagerTest, ADeletedFileStaysDeleted) {
    Save(1);
    // The save is still waiting here, so deleting has to take it out of the queue too, or the next
    // step would bring the file back.
    Saves().TryDeleteFile("Purse.gd");
    Pass(3);
    EXPECT_EQ(Loaded(), -1);
    Save(1);
    Pass(3);
    Saves().TryDeleteFile("Purse.gd");
    Save(1);
    Pass(3);
    EXPECT_EQ(Loaded(), 1) << "the same content is written again after its file was deleted";
}

TEST_F(SaveManagerTest, FrozenAndVisitingRefuse) {
    Saves().Freeze();
    TestPurseSaveData purse;
    purse.ForceSave({this, [this] { ++successes; }}, {this, [this] { ++failures; }});
    EXPECT_EQ(failures, 1) << "who waits for it is told at once";
    Saves().Unfreeze();
    system->SetCurrentGameStatus(GameStatusEnum::FriendParkVisit);
    // During a visit the purse is refused while CardInventory.gd goes through, so one success is
    // expected from two saves.
    Save(1);
    Save(1, "CardInventory.gd");
    Pass(3);
    EXPECT_EQ(successes, 1);
    EXPECT_EQ(Loaded("CardInventory.gd"), 1);
}

// Built by hand from the format's public description, so that files stay readable for other tools.
TEST_F(SaveManagerTest, FilesAreTheDescribedFormat) {
    const std::string text = engine::EncodeBase64(engine::Gzip(R"({"coins":3,"oldCoins":4})", 9));
    // The length is added below as a single byte, which this hand-built form allows for texts
    // shorter than 128.
    ASSERT_LT(text.size(), 128u);
    // The size of 22 must be given, because the literal starts with a zero byte and would
    // otherwise end there.
    std::string bytes("\0\x01\0\0\0\xff\xff\xff\xff\x01\0\0\0\0\0\0\0\x06\x01\0\0\0", 22);
    bytes += static_cast<char>(text.size());
    bytes += text + "\x0b";
    Host().Faults().Write("SaveFolder/Purse.gd", bytes);
    EXPECT_EQ(Loaded(), 7) << "with its older field";
    Save(7);
    Pass(3);
    std::string written;
    Host().Faults().Read("SaveFolder/Purse.gd", written);
    // Stops before the length byte, since the newly written JSON differs from the one built here
    // and its packed text may be longer or shorter.
    EXPECT_EQ(written.substr(0, 22), bytes.substr(0, 22));
    EXPECT_EQ(written.back(), '\x0b');
}

TEST_F(SaveManagerTest, PathsStayInsideTheFolder) {
    AtomicFolder folder(Host().Faults(), "SaveFolder");
    // The third path first goes down into a folder and then up past the root, so looking at the
    // start of a path is not enough.
    for (const char* path : {"../secret.gd", "/etc/passwd", "a/../../b.gd", "a\\b.gd"}) {
        ExpectError("File contains '/.' characters");
        EXPECT_FALSE(folder.WriteAndCompress("x", path, true));
    }
}

TEST_F(SaveManagerTest, AFolderBecomesOneArchive) {
    engine::Files& files = Host().Faults();
    files.Write("Status/b/one.txt", "1");
    files.Write("Status/a.txt", "");
    // The function is given a path that files.Read can open and returns the text to store, so the
    // archive holds its result and not the file's own bytes.
    ASSERT_TRUE(Compression::ArchiveDirectory(files, "Status", "status.gz", [&](const std::string& path) {
        std::string text;
        files.Read(path, text);
        return text + "!";
    }));
    std::string packed, bytes;
    files.Read("status.gz", packed);
    ASSERT_EQ(engine::Gunzip(packed, bytes), engine::GunzipResult::Done);
    // Names and texts each follow their length in four bytes, lowest first: a.txt has 5, and its
    // empty text plus "!" has 1. The "1!" is added apart because \0 followed by 1 would be read as
    // one octal escape.
    EXPECT_EQ(bytes, std::string("\5\0\0\0a.txt\1\0\0\0!\x9\0\0\0b/one.txt\2\0\0\0", 31) + "1!");
}

TEST(Compression, PassesOnWhatIsNotPacked) {
    EXPECT_EQ(Compression::Decompress64String(Compression::Compress64String("  {\"a\":1} ")), "{\"a\":1}");
    EXPECT_EQ(Compression::Decompress64String("{\"a\":1}"), "{\"a\":1}");
    // Text that looks like Base64 but holds no gzip data comes back unchanged. IsStringCompressed
    // still says true for it below, so that answer does not promise that unpacking will work.
    EXPECT_EQ(Compression::Decompress64String("YWJj"), "YWJj");
    // Here a "1" stands before the packed text, and DecompressSaveFileString has to drop it before
    // unpacking.
    EXPECT_EQ(Compression::DecompressSaveFileString("1" + Compression::Compress64String("old")), "old");
    EXPECT_FALSE(Compression::IsStringCompressed("{}"));
    EXPECT_TRUE(Compression::IsStringCompressed("YWJj"));
}

}  // namespace
}  // namespace Kelvane::Orvo
