/*
 * Runs the whole game in a test host over embedded services and checks how a start, a reload or a
 * sudden end leaves the player. SetUp begins a first run, and a test that calls Begin again plays
 * a second one over the same folder, so saves and the backend's database carry over. Tests change
 * the backend, the web or the device before a frame passes and thereby shape the start that is
 * about to happen. After that they let time pass until a view or the park is open, and compare
 * wallet, player and reports.
 */
#include <filesystem>

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Achievements/AchievementFilter.h"
#include "game/Analytics/AnalyticsTypes.h"
#include "game/Analytics/DiagnosticHandler.h"
#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/GameDataManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/L10N/Localization.h"
#include "game/L10N/LocalizationData.h"
#include "game/Loading/InterstitialLoadingView.h"
#include "game/Loading/SplashView.h"
#include "game/Park/ParkManager.h"
#include "game/Park/ParkSaveData.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Wallet.h"
#include "game/Shop/ShopBonusData.h"
#include "game/Social/IProfanityFinder.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameDialogView.h"
#include "game/ViewManager/ViewManager.h"
#include "services/Attribution/AttributionService.h"
#include "services/CrashReports/CrashReports.h"
#include "services/EmbeddedServices.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "services/Store/PlatformStore.h"
#include "services/Web/WebRequests.h"
#include "tests/EngineTest.h"
#include "tests/game/Analytics/Reports.h"

namespace Kelvane::Orvo {
namespace {

// What a new player's wallet holds. The coins a test adds come on top, so it has to match the
// amount the game itself gives.
constexpr uint64_t STARTING_COINS = 3000;

// Plays the start as a player sees it: the whole game with all its services, which keep what they know between two runs.
class StartTest : public EngineTest {
protected:
    void SetUp() override {
        // The process id keeps test processes that run side by side out of each other's saves.
        folder = (std::filesystem::temp_directory_path() / ("orvo-start-" + std::to_string(getpid()))).string();
        std::filesystem::create_directories(folder + "/services");
        Begin();
    }
    void TearDown() override {
        // The base ends first, so that whatever is still written while the game goes down finds
        // its folder.
        EngineTest::TearDown();
        std::filesystem::remove_all(folder);
    }
    // Paths depend on the folder alone, so calling this again is the next start on the same
    // device. Start comes first because the services take their time from Host(), and the services
    // are there before the scene that uses them is loaded. The lambda asks Host() anew at every
    // call and so follows a clock that a test moves on.
    void Begin(bool draws = false) {
        engine::TestHost::Options options;
        options.draws = draws;
        options.dataFolder = folder + "/game";
        Start(options);
        services::InstallEmbeddedServices(folder + "/services/Backend.db", [this] { return Host().UtcNow(); });
        Engine().World().Load("Start");
    }

    // The cast holds because Begin has put the embedded backend behind the general interface.
    static services::EmbeddedPlayFab& Backend() { return static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()); }
    // Plain web requests and the backend have a switch of their own. Both are turned together, or
    // the game would see half a connection.
    static void Connect(bool isConnected) {
        static_cast<services::EmbeddedWeb&>(services::WebRequests::Instance()).outcome =
            isConnected ? services::WebOutcome::Answered : services::WebOutcome::NoAnswer;
        Backend().mood.offline = !isConnected;
    }

    static bool IsOpen(int32_t view) { return ViewManager::Instance().IsActiveView(view); }
    // The main park can count as being played while the loading view or the splash still covers
    // it, so both have to be gone too.
    static bool IsInPark() {
        return SystemManager::IsPlayingMainPark() && !IsOpen(View::InterstitialLoadingView) && !IsOpen(View::SplashView);
    }
    // The dialog must be open already, as its view is used at once. The assertion on the number of
    // buttons makes sure that the click can't hit one of several choices.
    static void PressOnlyButton(int32_t dialog) {
        const auto buttons = ViewManager::Instance().GetActiveView<GameDialogView>(dialog)->Host().GetAllBelow<engine::Button>();
        ASSERT_EQ(buttons.size(), 1u);
        buttons[0]->Click();
    }
    // The game shows why it can't go on, and its only button ends it.
    void ExpectClosingDialog() {
        ASSERT_TRUE(PassUntil([] { return IsOpen(View::GameDialogView); }));
        // Another second shows that the start doesn't carry on behind the dialog.
        Pass(1);
        EXPECT_FALSE(IsInPark());
        PressOnlyButton(View::GameDialogView);
        Frames(3);
        // Frame() answers false once the game has ended.
        EXPECT_FALSE(Engine().Frame()) << "the game goes on";
    }

    std::string folder;
};

TEST_F(StartTest, LeadsANewPlayerIntoTheMainPark) {
    // The run from SetUp draws nothing, so the pictures need a new one that does.
    Begin(true);
    Pass(1);
    SavePicture("StartSplash");
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::InterstitialLoadingView); }));
    Frames(8);
    SavePicture("StartLoading");
    ASSERT_TRUE(PassUntil(IsInPark));
    Pass(1);
    SavePicture("StartPark");

    // Fills in the metadata of crash reports from the running game. A new player has no season yet
    // and stands at tutorial sequence 0.
    DiagnosticHandler::Instance()->SetMetadata();
    const auto& report = static_cast<services::EmbeddedCrashReports&>(services::CrashReports::Instance()).metadata;
    EXPECT_EQ(report.at("playfabID"), PlayerBasicInfo::Instance()->PlayfabId());
    EXPECT_EQ(report.at("currentSeason"), "None");
    EXPECT_EQ(report.at("tutorialSequenceId"), "0");
}

// Three of the published tables are good and one can't be read. The broken one must cost neither
// the start nor the other three.
TEST_F(StartTest, PlaysWithNewerTablesWhereThereAreSome) {
    Backend().PublishTables("91.3", {{"L10N_en", R"({"strId":"rides","strValue":"Rides!"})"},
                                     {"AchievementFilter", R"({"filter":1,"displayName":"rides"})"},
                                     {"RideIntensityToLocKey", R"({"rideIntensity":1,"locKey":"rides"})"},
                                     {"ScenarioRewardTable", "broken"}});
    // The first run knows no downloaded version when it begins and reports 0.0, yet it already
    // plays with the new tables. The second finds them on the device and reports 91.3 from the
    // beginning.
    for (const bool isDownloaded : {false, true}) {
        ExpectError("The table GameData/Tables/ScenarioRewardTable.json can't be read");  // the one that comes with the game serves
        ASSERT_TRUE(PassUntil(IsInPark));
        EXPECT_EQ(GameDataManager::ValidatedDatabaseVersionAtStart().ToString(), isDownloaded ? "91.3" : "0.0");
        // Filter 1 leads to the name \"rides\", and the new texts turn that into \"Rides!\".
        EXPECT_EQ(GetStringForAchievementFilter(AchievementFilterEnum::Park), "Rides!");
        // The new filter table replaces the old one as a whole, so a filter it doesn't list has no
        // name. Texts are laid over the old ones instead, which is why \"Coasters\" is still found
        // below.
        EXPECT_EQ(GetStringForAchievementFilter(AchievementFilterEnum::Coaster), "");
        EXPECT_EQ(Localization::Instance()->GetLocalizedStringFromEnum<RideIntensityToLocKey>(RidePreferenceEnum{1}), "Rides!");
        EXPECT_EQ(Localized("achievement_filter__Coaster"), "Coasters") << "the other texts are gone";
        // The run is closed properly before the next one opens the same folder.
        Host().CloseWindow();
        Frames(2);
        Begin();
    }
}

// They are as published and can be read, and yet the game ends each time before a park is open.
TEST_F(StartTest, GivesUpNewerTablesWithWhichItNeverGetsIn) {
    // Before the manager is initialized there is no provider to ask, so that is checked first.
    const auto areUsed = [] {
        return SystemManager::IsInitialized() && SystemManager::Instance()->StaticGameDataProvider().GetInstance<VIPBonus>()->id == "new";
    };
    Backend().PublishTables("91.3", {{"VIPBonus", R"({"id":"new"})"}});
    // Three starts are cut off as soon as the new tables are in use. The Begin at the end of the
    // third round is the fourth start, which gets into the park without them.
    for (int start = 0; start < 3; ++start) {
        ASSERT_TRUE(PassUntil(areUsed)) << start;
        Host().Faults().StopAt(1);
        AllowErrors();
        Begin();
    }
    ASSERT_TRUE(PassUntil(IsInPark));
    EXPECT_FALSE(areUsed());

    // The content is the same as before but the version is new, so what was held against 91.3
    // doesn't count for 91.4.
    Backend().PublishTables("91.4", {{"VIPBonus", R"({"id":"new"})"}});
    // Four good starts are one more than the three bad ones above. If starts that reach the park
    // were counted as failures, the tables would be gone by the last round.
    for (int start = 0; start < 4; ++start) {
        Begin();
        ASSERT_TRUE(PassUntil(IsInPark));
        ASSERT_TRUE(areUsed()) << start;
        Frames(2);
    }
}

TEST_F(StartTest, ClosesWithoutAConnection) {
    AllowErrors();
    // No frame has passed since SetUp, so the start meets the lost connection from its beginning.
    Connect(false);
    ExpectClosingDialog();
}

TEST_F(StartTest, NeedsNoStore) {
    ExpectError("The store can't be reached");
    ExpectError("The store can't be reached");  // its country is asked too
    // The backend stays reachable. A missing store costs two logged errors but not the way into
    // the park.
    static_cast<services::EmbeddedStore&>(services::PlatformStore::Instance()).mood.offline = true;
    EXPECT_TRUE(PassUntil(IsInPark));
}

TEST_F(StartTest, ClosesWhenTheLoginIsRefusedAndTheNextStartGetsIn) {
    AllowErrors();
    // A hundred failures are more than the start cares to try again. They belong to this run's
    // backend, and the next Begin installs another.
    Backend().mood.failures = 100;
    ExpectClosingDialog();
    Begin();
    EXPECT_TRUE(PassUntil(IsInPark));
}

TEST_F(StartTest, ClosesWhenTheClockNeverMakesSense) {
    AllowErrors();
    // The call itself succeeds but brings no time, so this takes another path than a lost
    // connection. The game must give up in the end and not ask forever.
    Backend().SetCloudFunction("GetDateTime", [](const std::string&) { return "{}"; });
    ExpectClosingDialog();
}

// Maintenance is met once by a fresh start and once by a reload out of the park. The button is
// pressed in the second round only, so the way back in is shown to need no press and not to be
// spoiled by one.
TEST_F(StartTest, WaitsWhileTheGameIsInMaintenance) {
    for (const bool isFirstStart : {true, false}) {
        Backend().SetTitleData("isLiveAndroid", "false");
        if (!isFirstStart) SystemManager::Instance()->ReloadGame();  // as after a long absence
        ASSERT_TRUE(PassUntil([] { return IsOpen(View::GameDialogView_NonScroll); }));
        if (!isFirstStart) PressOnlyButton(View::GameDialogView_NonScroll);
        // Neither waiting nor the button lets the player in while the flag says \"false\".
        Pass(20);
        EXPECT_FALSE(IsInPark());
        Backend().SetTitleData("isLiveAndroid", "true");
        ASSERT_TRUE(PassUntil(IsInPark)) << "it doesn't begin anew by itself";
        EXPECT_FALSE(IsOpen(View::GameDialogView_NonScroll));
    }
}

TEST_F(StartTest, GoesOnWhenALostConnectionComesBack) {
    ASSERT_TRUE(PassUntil(IsInPark));
    AllowErrors();
    Connect(false);
    Host().Minimise();  // the game asks for the time again when the player comes back
    Host().Restore();
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::InternetConnectionCheckView); }));
    // The connection is back before the press, so that the attempt the button makes can succeed.
    Connect(true);
    PressOnlyButton(View::InternetConnectionCheckView);
    EXPECT_TRUE(PassUntil([] { return !IsOpen(View::InternetConnectionCheckView); }));
    // The player is still in the same park; no new start was needed.
    EXPECT_TRUE(IsInPark());
}

// Counts requests to reload. The comparison adds 1 for that event and 0 for the other game state
// events it hears.
class ReloadCounter final : public engine::Object, public IEventObserver {
public:
    ReloadCounter() { EventSystem::Register<GameStateEvent>(this); }
    void HandleEvent(const Event& gameEvent, const engine::Data&) override { count += gameEvent == GameStateEvent::ReloadParkRequested; }
    int count = 0;
};
TEST_F(StartTest, ALongAbsenceAsksOnceForAReload) {
    ASSERT_TRUE(PassUntil(IsInPark));
    const auto reloads = engine::Make<ReloadCounter>();
    // Returns the total so far and not what this absence added. The thirty seconds at the end
    // leave the game time to ask the backend and to act on the answer.
    const auto leaveFor = [&](double minutes) {
        Host().Minimise();
        Frames(2);
        Host().Sleep(minutes * 60);
        Host().Restore();
        Frames(2);
        Pass(30);
        return reloads->count;
    };
    // The limit lies between 9 and 11 minutes. The last absence is short and leaves the total at
    // 1, so the long one before it isn't counted twice.
    EXPECT_EQ(leaveFor(9), 0);
    EXPECT_EQ(leaveFor(11), 1);
    EXPECT_EQ(leaveFor(1), 1);
}

// Takes every name for a bad one, so the test needs no word list.
class FindsAll final : public IProfanityFinder {
    void Initialize(const std::string&) override {}
    bool ContainsProfanity(const std::string&, std::vector<std::string>&) const override { return true; }
};
TEST_F(StartTest, ARejectedNicknameLeadsToTheHub) {
    ASSERT_TRUE(PassUntil(IsInPark));
    PlayerBasicInfo::Instance()->SetHasCustomNickname(true);
    PlayerBasicInfo::Instance()->SetPlayerName("Badword", true);
    // The finder is exchanged after the first start, so the name is first judged by it during the
    // reload.
    IProfanityFinder::Own(engine::Make<FindsAll>());
    SystemManager::Instance()->ReloadGame();
    // The reload gets two frames to begin. Without them the wait below could look at the views of
    // the park that is still open.
    Frames(2);
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::GameDialogView) && !IsOpen(View::InterstitialLoadingView); }));
    EXPECT_TRUE(SystemManager::IsInParkHub());
    const auto labels = ViewManager::Instance().GetActiveView<GameDialogView>(View::GameDialogView)->Host().GetAllBelow<engine::Label>();
    // Keys of texts contain two underscores, as in achievement_filter__Coaster. A label that shows
    // them has a key where its text should be.
    for (const engine::Label* label : labels) EXPECT_EQ(label->GetText().find("__"), std::string::npos) << label->GetText();
}

TEST_F(StartTest, TellsOfADeviceWithTooLittleMemory) {
    // Set before the first frame, so the start already sees the small device. The message appears
    // in the view that otherwise tells of a lost connection.
    Host().device.memoryMegabytes = 256;
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::InternetConnectionCheckView); }));
    EXPECT_EQ(CountReports("lowMemoryPopup"), 1);
    Pass(3);
    EXPECT_FALSE(IsInPark());
}

TEST_F(StartTest, TheBigParkNeedsMemory) {
    ASSERT_TRUE(PassUntil(IsInPark));
    const auto park = engine::Make<ParkSaveData>();
    // Saves a park of the given size and asks a second later, when the save can be taken into
    // account.
    const auto isAllowed = [&](int32_t width, int32_t height, int megabytes) {
        Host().device.memoryMegabytes = megabytes;
        park->worldWidthSize = width;
        park->worldHeightSize = height;
        park->SavePark();
        Pass(1);
        return SystemManager::Instance()->IsAllowedToLoadMainPark();
    };
    // 64 by 64 fits into 1024 megabytes. 96 by 128 doesn't, but is allowed with 2048, so size and
    // memory are weighed together.
    EXPECT_TRUE(isAllowed(64, 64, 1024));
    EXPECT_FALSE(isAllowed(96, 128, 1024));
    EXPECT_TRUE(isAllowed(96, 128, 2048));
}

TEST_F(StartTest, AReloadLosesNothingThatWaitsToBeSaved) {
    ASSERT_TRUE(PassUntil(IsInPark));
    const std::string player = PlayerBasicInfo::Instance()->PlayfabId();
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 123);
    // The reload follows at once, with no time for a delayed save of the coins. 3000 + 123 must be
    // there afterwards.
    SystemManager::Instance()->ReloadGame();
    Frames(2);
    ASSERT_TRUE(PassUntil(IsInPark));
    EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Coin), STARTING_COINS + 123);
    EXPECT_EQ(PlayerBasicInfo::Instance()->PlayfabId(), player);
}

TEST_F(StartTest, AFailedSaveLeadsBackIntoTheParkWithNothingLost) {
    ASSERT_TRUE(PassUntil(IsInPark));
    Pass(5);  // the saves of the start are written
    AllowErrors();
    // Refuses writes and lets the other file operations through, so what was saved earlier can
    // still be read.
    Host().Faults().refuses = [](engine::FaultyFiles::Operation operation, std::string_view, std::string_view) {
        return operation == engine::FaultyFiles::Operation::Write;
    };
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 44);
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::GameDialogView); }));
    Pass(1);
    // Writing works again before the button is pressed, as the way back into the park has to save
    // the 44 coins that exist in memory alone.
    Host().Faults().refuses = {};
    PressOnlyButton(View::GameDialogView);
    Frames(2);
    ASSERT_TRUE(PassUntil(IsInPark));
    EXPECT_FALSE(IsOpen(View::GameDialogView));
    EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Coin), STARTING_COINS + 44);
}

TEST_F(StartTest, GoingToTheBackgroundWritesWhatWaitsToBeSaved) {
    ASSERT_TRUE(PassUntil(IsInPark));
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 55);
    Host().Minimise();
    // This one frame is all the game gets to write the coins before it is stopped.
    Frames();
    AllowErrors();
    Host().Faults().StopAt(1);  // the system ends the game there
    Begin();
    ASSERT_TRUE(PassUntil(IsInPark));
    EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Coin), STARTING_COINS + 55);
}

TEST_F(StartTest, AFirstStepIsToldToThePartnersOnce) {
    // The first run tells of the first park and of the store, which makes 2 although the store is
    // opened twice. The second run tells nothing, because the steps are remembered on the device
    // and the list of events starts empty.
    for (const size_t expected : {2, 0}) {
        ASSERT_TRUE(PassUntil(IsInPark));
        for (int i = 0; i < 2; ++i) EventSystem::Dispatch<ConversionValuesEvents::OpenedStore>();  // the first park was told before
        EXPECT_EQ(static_cast<services::EmbeddedAttribution&>(services::AttributionService::Instance()).events.size(), expected);
        Host().CloseWindow();
        Frames(2);
        Begin();
    }
}

TEST_F(StartTest, ADeletedAccountDoesNotComeBack) {
    ASSERT_TRUE(PassUntil(IsInPark));
    // Read before the deletion, to compare it with the player of the next run.
    const std::string player = PlayerBasicInfo::Instance()->PlayfabId();
    PlayerBasicInfo::Instance()->SetPlayerName("Ada#1234", true);
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 77);
    ParkManager::Instance()->GoToParkHub(false);  // what was saved has a backup too
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::ParkHubView); }));
    // Name, coins and backup have time to be written. Otherwise there would be little that could
    // come back.
    Pass(5);
    auto deletion = SystemManager::Instance()->TryDeletePlayerAccount(player);
    engine::StartTask(std::move(deletion));
    // Being logged out marks the end of the deletion, which gets at most five seconds.
    EXPECT_TRUE(PassUntil([] { return !Backend().IsClientLoggedIn(); }, 5));
    Pass(0.5);
    Host().CloseWindow();
    Frames(2);
    Begin();
    ASSERT_TRUE(PassUntil(IsInPark));
    EXPECT_NE(PlayerBasicInfo::Instance()->PlayfabId(), player);
    EXPECT_FALSE(PlayerBasicInfo::Instance()->HasName());
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), STARTING_COINS) << "all was to be gone for good";
}

class Thrower final : public engine::Object, public IEventObserver {
public:
    void HandleEvent(const Event&, const engine::Data&) override { throw std::runtime_error("no idea"); }
};
TEST_F(StartTest, ClosesWhenAHandlerThrows) {
    ASSERT_TRUE(PassUntil(IsInPark));
    AllowErrors();
    const auto thrower = engine::Make<Thrower>();
    // Registered after the start, so that no event on the way into the park meets it.
    EventSystem::Register<GameplayEvent>(thrower.get());
    // The exception still reaches whoever dispatched the event, and the game shows its closing
    // dialog as well.
    EXPECT_THROW(EventSystem::Dispatch<GameplayEvent::TenMinutesPassed>(), std::runtime_error);
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::GameDialogView); }));
}

// The window is closed at moments spread over the whole start; the next run finds the same player and what was saved before.
TEST_F(StartTest, AStopAtAnyMomentCostsNothing) {
    ASSERT_TRUE(PassUntil(IsInPark));
    const std::string player = PlayerBasicInfo::Instance()->PlayfabId();
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 77);
    Host().CloseWindow();
    Frames(2);
    // The stops lie closest between frames 130 and 180. The numbers fit the present length of the
    // start and need another look when it grows or shrinks. All runs share one folder, so damage
    // from any of them would show in the last.
    for (const int frames : {1, 30, 100, 130, 140, 150, 160, 170, 180, 200}) {
        Begin();
        Frames(frames);
        Host().CloseWindow();
        Frames(2);
    }
    Begin();
    ASSERT_TRUE(PassUntil(IsInPark));
    EXPECT_EQ(PlayerBasicInfo::Instance()->PlayfabId(), player);
    EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Coin), STARTING_COINS + 77);
}

}  // namespace
}  // namespace Kelvane::Orvo
