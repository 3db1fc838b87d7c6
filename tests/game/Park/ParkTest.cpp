/*
 * Runs the whole game with its embedded services for a test, in a folder of its own. StartGame
 * gathers the fields of the fixture into the options of one run, installs the services and loads
 * "Start"; OpenPark then waits for the park and clears away lessons, pack and news unless the test
 * wants to see them. Reopen keeps the folder and so finds what was saved, while Forget deletes it.
 * What a test sets in the fields counts from the next start on.
 */
#include "tests/game/Park/ParkTest.h"

#include <algorithm>
#include <filesystem>
#include <functional>
#include <utility>

#include "engine/files/Preferences.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Packs/CardCeremonies.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Time/DateUtils.h"
#include "game/DailyLogin/DailyLoginInfoView.h"
#include "game/DynamicPopups/ContextualOfferView.h"
#include "game/DynamicPopups/DynamicPopupView.h"
#include "game/Engagement/AnnouncementView.h"
#include "game/Engagement/PlayfabNewsPopupView.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Shop/Views/BundleOfferView.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "services/EmbeddedServices.h"

namespace Kelvane::Orvo {
namespace {

using engine::DayOfWeek;
using engine::TimeSpan;

constexpr uint32_t DAYS = 700;  // from the first of June 2026 on: as long as seasons are planned

// From ten hours behind universal time to fourteen ahead, with one offset that is no whole hour
// (345 minutes are 5:45), and zones with and without summer time.
const engine::TimeZone TIME_ZONES[]{engine::TimeZone(TimeSpan::FromHours(-10)),                                              // Honolulu
                                    {TimeSpan::FromHours(-5), {3, 2, DayOfWeek::Sunday, 2}, {11, 1, DayOfWeek::Sunday, 2}},  // New York
                                    {},                                                                                      // Accra
                                    {TimeSpan::FromHours(1), {3, 5, DayOfWeek::Sunday, 2}, {10, 5, DayOfWeek::Sunday, 3}},   // Berlin
                                    engine::TimeZone(TimeSpan::FromMinutes(345)),                                            // Kathmandu
                                    {TimeSpan::FromHours(12), {9, 5, DayOfWeek::Sunday, 2}, {4, 1, DayOfWeek::Sunday, 3}},   // Auckland
                                    engine::TimeZone(TimeSpan::FromHours(14))};                                              // Kiritimati

}  // namespace

// Has to come before SetUp, which writes the seed and the start into the trace. The name of the
// test goes into the dice as well, so tests with the same seed can still get different days and
// zones.
void ParkTest::LeaveToChance(uint32_t newSeed) {
    seed = newSeed;
    lateness = 12;
    const testing::TestInfo& test = *testing::UnitTest::GetInstance()->current_test_info();
    dice.seed(static_cast<uint32_t>(seed + std::hash<std::string>()(std::string(test.test_suite_name()) + test.name())));
    BeginOn(engine::TestHost::Options().start + TimeSpan::FromDays(dice() % DAYS));
    // After BeginOn, which sets the zone back.
    timeZone = TIME_ZONES[dice() % std::size(TIME_ZONES)];
}
void ParkTest::BeginOn(engine::DateTime day) {
    firstStart = day;
    timeZone = {};
}

void ParkTest::SetUp() {
    chance = std::make_unique<testing::ScopedTrace>(
        __FILE__, __LINE__, "SEED=" + std::to_string(seed) + ", begun at " + engine::ToText(timeZone.ToLocal(firstStart)));
    // With the process in its name, so that test runs side by side do not share files.
    folder = (std::filesystem::temp_directory_path() / ("orvo-park-" + std::to_string(getpid()))).string();
    std::filesystem::create_directories(folder + "/services");
}
void ParkTest::TearDown() {
    EngineTest::TearDown();
    std::filesystem::remove_all(folder);
}
void ParkTest::Forget() {
    // Ended first, so that the game saves nothing into the folder once it is deleted.
    End();
    std::filesystem::remove_all(folder);
    std::filesystem::create_directories(folder + "/services");
    ForgetLastRun();  // a new world has a time of its own
}

void ParkTest::StartGame(bool draws) {
    isDrawing = draws;
    engine::TestHost::Options options;
    options.draws = draws;
    options.screen = screen;
    options.secondsAFrame = secondsAFrame;
    options.timeZone = timeZone;
    options.seed = seed;
    options.lateness = lateness;
    // The true time never goes back, whatever the device's clock says.
    const auto moved = engine::TimeSpan::FromHours(clockIsAhead - std::exchange(clockWasAhead, clockIsAhead));
    options.start = std::max(firstStart + engine::TimeSpan::FromHours(hoursLater), EndOfLastRun() + moved);
    options.dataFolder = folder + "/game";
    Start(options);
    services::InstallEmbeddedServices(folder + "/services/Backend.db",
                                      [this] { return Host().UtcNow() - engine::TimeSpan::FromHours(clockIsAhead); });
    if (!seesNews) Engine().GetPreferences().SetText("ArrivalNews", JsonUtilityX::DateTime2String(Host().UtcNow()));  // has just read them
    // The backend is installed and no scene loaded yet, so what a test prepares here is there from
    // the beginning.
    PrepareServices();
    Engine().World().Load("Start");
}
bool ParkTest::PassUntilInPark() {
    if (!seesLessons) PassOverLessons();
    return PassUntil([] { return Park::IsCurrentlyInPark(); });
}
// Before the first one begins.
void ParkTest::PassOverLessons() {
    ASSERT_TRUE(PassUntil([] { return TutorialManager::HasInstance(); }));
    TutorialManager::CompleteAllBut();
}

void ParkTest::OpenPark(bool draws) {
    StartGame(draws);
    ASSERT_TRUE(PassUntilInPark()) << "the park does not open";
    // The lessons, which are passed over, would have brought the first pack. Who has its
    // merry-go-round already, as after Reopen, does not get it twice.
    if (!seesLessons && !CardInventory::Instance()->Contains("Flat_MerryGoRound")) EventSystem::Dispatch<TutorialRewardEvent::FirstPack>();
    PassOverArrival();
}
// What comes to whoever enters a park: some of it only with the backend's answers.
void ParkTest::PassOverArrival() {
    // Late answers need more frames: 10 when lateness is 0, 58 when it is 12.
    for (int frame = 0; frame < 10 + 4 * lateness; ++frame) {
        if (!seesFirstPack) CardCeremonies::Instance().Clear();
        if (!seesNews) PassOverNews();
        Frames(1);
    }
    // For what the last frame has asked for.
    if (!seesNews) PassOverNews();
}
void ParkTest::PassOverNews() {
    for (const int32_t news : {View::DailyLoginInfoView, View::DynamicPopupView, View::ContextualOfferPopupView, View::AnnouncementView,
                               View::CanadaDayView, View::IndependenceDayView, View::ScenarioSummaryPopupView, View::PlayfabNewsPopupView})
        if (ModalPanelsManager::Instance()->IsRequested(news)) ModalPanelsManager::Instance()->CloseDisplay(news);
}
void ParkTest::LetNewsPass() {
    // Eight seconds in steps of a half, as news may come one after another.
    for (int i = 0; i < 16; ++i) {
        Pass(0.5);
        PassOverNews();
        if (IsOpen(View::AnnouncementView)) Host().PressBack();
    }
}
void ParkTest::Reopen() {
    End();
    // Draws if the run before did.
    OpenPark(isDrawing);
}

bool ParkTest::IsOpen(int32_t view) { return ViewManager::Instance().IsActiveView(view); }
bool ParkTest::IsInHub() { return ParkHubManager::HasInstance() && IsOpen(View::ParkHubView); }
void ParkTest::GoToHub() {
    ParkManager::Instance()->GoToParkHub(false);
    ASSERT_TRUE(PassUntil(&IsInHub)) << "the hub does not open";
    Frames(2);
}
void ParkTest::OpenFromHub(GameStatusEnum park) {
    ParkHubManager::Instance()->LoadPark(park);
    ASSERT_TRUE(PassUntilInPark()) << "the park does not open from the hub";
    PassOverArrival();
}

}  // namespace Kelvane::Orvo
