/*
 * Checks how the game's clock takes its time from the backend, goes offline with the game and
 * comes back. The fixture installs a backend whose time differs from the device's and counts the
 * events the clock raises. Most tests first go online, then send the game away, disturb the
 * backend or change the speed, and wait for the clock to be online again. An absence is played by
 * minimising, letting the host sleep and restoring.
 */
#include "game/Core/Time/TimeManager.h"

#include "engine/core/Clock.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/ApplicationStateMonitor.h"
#include "game/Core/Start/ConnectionManager.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "services/Web/WebRequests.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

using engine::DateTime;
using engine::TimeSpan;

class TimeManagerTest : public ScreenTest, public IEventObserver {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        auto made = std::make_unique<services::EmbeddedPlayFab>(Host().DataFolder() + "/backend.db", [this] { return BackendTime(); });
        // Install takes over the ownership. The plain pointers stay here so that tests can disturb
        // the services, and hold as long as these are installed.
        backend = made.get();
        services::PlayFabClientAPI::Install(std::move(made));
        auto madeWeb = std::make_unique<services::EmbeddedWeb>();
        web = madeWeb.get();
        services::WebRequests::Install(std::move(madeWeb));
        services::LoginWithCustomIDRequest login;
        login.CustomId = "me";
        login.CreateAccount = true;
        // PlayFab's client answers other calls only after a login, so this is finished before a
        // test asks for the time.
        backend->LoginWithCustomID(login, {}, {});
        PassUntil([&] { return backend->IsClientLoggedIn(); });
        // The bus has to exist before anyone can register with it.
        bus = EventSystem::Create({});
        EventSystem::Register<GameStateEvent, GameplayEvent>(this);
    }
    void HandleEvent(const Event& gameEvent, const engine::Data&) override {
        reloads += gameEvent == GameStateEvent::ReloadParkRequested;
        periods += gameEvent == GameplayEvent::TenMinutesPassed;
    }
    // The device's clock is twenty minutes slow.
    DateTime BackendTime() { return Host().UtcNow() + TimeSpan::FromMinutes(20); }
    TimeManager& Clock() { return TimeManager::Instance(); }
    // Stops waiting as soon as the clock is online; the seconds are the longest it may take.
    bool ComesOnline(double seconds = 10) {
        return PassUntil([&] { return Clock().IsOnline(); }, seconds);
    }
    void GoOnline() {
        Clock().Initialize();
        ASSERT_TRUE(ComesOnline());
    }
    // Returns right after the game is back, when the clock may still be waiting for its answer.
    // Who needs the time calls ComesOnline next.
    void BeAwayFor(double minutes) {
        Host().Minimise();
        Frames(1);
        EXPECT_FALSE(Clock().IsOnline());
        Host().Sleep(minutes * 60);
        Host().Restore();
        Frames(1);
    }
    static double SecondsBetween(DateTime a, DateTime b) { return std::abs((a - b).TotalSeconds()); }

    services::EmbeddedPlayFab* backend = nullptr;
    services::EmbeddedWeb* web = nullptr;
    std::shared_ptr<EventSystem> bus;
    int reloads = 0, periods = 0;
};

TEST_F(TimeManagerTest, ServesTheDevicesTimeUntilTheBackendAnswers) {
    EXPECT_LT(SecondsBetween(Clock().GetDateTime(), Host().UtcNow()), 1);
    GoOnline();
    EXPECT_LT(SecondsBetween(Clock().GetDateTime(), BackendTime()), 1);
    // The time jumps by twenty minutes here, more than the absence that asks for a reload.
    EXPECT_EQ(reloads, 0);  // a slow device clock is no absence
}

TEST_F(TimeManagerTest, AsksAgainAfterNonsense) {
    // Taken from the back: a list, a number instead of a text, a word, and at last something
    // usable.
    std::vector<std::string> answers = {R"({"messageValue":"1970000"})", R"({"messageValue":"soon"})", R"({"messageValue":5})", "[]"};
    int asked = 0;
    backend->SetCloudFunction("GetDateTime", [&](const std::string&) {
        ++asked;
        const std::string answer = answers.back();
        answers.pop_back();
        return answer;
    });
    Clock().Initialize();
    ASSERT_TRUE(ComesOnline());
    EXPECT_EQ(asked, 4);
    // 1970000 milliseconds are 1970 seconds, which is 32 minutes and 50 seconds after the
    // beginning of 1970.
    EXPECT_LT(SecondsBetween(Clock().GetServerTime(), DateTime(1970, 1, 1, 0, 32, 50)), 1);
}

TEST_F(TimeManagerTest, GivesUpAfterFourAttemptsWhateverWentWrong) {
    const SystemManager system;
    ExpectError(TimeManager::GET_DATE_TIME_ERROR_MESSAGE);
    int asked = 0;
    backend->SetCloudFunction("GetDateTime", [&](const std::string&) {
        // The second answer arranges that the third attempt fails before it reaches the function.
        // Four attempts therefore show up as 3 calls, and empty answers and failed calls count
        // towards the same limit.
        if (++asked == 2) backend->mood.failures = 1;
        return std::string("{}");
    });
    Clock().Initialize();
    EXPECT_FALSE(ComesOnline(60));
    EXPECT_EQ(asked, 3);
}

TEST_F(TimeManagerTest, AsksForAReloadAfterALongAbsenceOnly) {
    GoOnline();
    BeAwayFor(9);
    ASSERT_TRUE(ComesOnline());
    EXPECT_EQ(reloads, 0);
    BeAwayFor(11);
    ASSERT_TRUE(ComesOnline());
    EXPECT_EQ(reloads, 1);
    // A plain request while online measures no absence, so the long one before it isn't reported
    // again.
    Clock().RequestDateTimeServer(true);
    Pass(2);
    EXPECT_EQ(reloads, 1);
    EXPECT_LT(SecondsBetween(Clock().GetDateTime(), BackendTime()), 1);
}

TEST_F(TimeManagerTest, TakesNoAnswerWhileTheGameIsAway) {
    GoOnline();
    // The answer takes three seconds and thus arrives during the five in which the game is
    // minimised. It mustn't bring the clock online.
    backend->mood.seconds = 3;
    Clock().RequestDateTimeServer(true);
    Frames(1);
    Host().Minimise();
    Pass(5);
    EXPECT_FALSE(Clock().IsOnline());
    Host().Sleep(11 * 60);
    Host().Restore();
    Frames(1);
    ASSERT_TRUE(ComesOnline());
    // The absence is still measured from when the game went away, so the eleven minutes ask for a
    // reload.
    EXPECT_EQ(reloads, 1);
}

TEST_F(TimeManagerTest, AReturnWithoutAConnectionOffersToTryAgain) {
    const auto system = engine::Make<SystemManager>();
    ModalPanelsManager::Create();
    EmbeddedProvider tables;
    ModalPanelsManager::Instance()->Initialize(tables, {});
    // Connects the real connection manager, which opens the popup this test waits for.
    ApplicationStateMonitor::Initialize(&ConnectionManager::Initialize, &ConnectionManager::Shutdown, {});
    GoOnline();

    web->outcome = services::WebOutcome::NoAnswer;
    backend->mood.offline = true;
    BeAwayFor(1);
    const auto hasPopup = [] { return Views().IsActiveView(View::InternetConnectionCheckView); };
    ASSERT_TRUE(PassUntil(hasPopup, 10));
    // A minute with the popup open is long enough for the attempts to run out. The message that
    // closes the game mustn't be logged, since here the player decides when to try again.
    Pass(60);
    const auto closes = [](const std::string& line) { return line.find(TimeManager::GET_DATE_TIME_ERROR_MESSAGE) != line.npos; };
    EXPECT_EQ(std::ranges::count_if(LogLines(), closes), 0);

    web->outcome = services::WebOutcome::Answered;
    backend->mood.offline = false;
    // Does what the popup's button does, after both services are back.
    ConnectionManager::UI_ReconnectButtonPressed({}, nullptr);
    EXPECT_TRUE(ComesOnline());
}

TEST_F(TimeManagerTest, WaitsForNormalSpeedBeforeItComesBack) {
    GoOnline();
    // A stopped game comes back still stopped. The clock stays offline for these five seconds and
    // asks once the speed is normal.
    engine::Clock::SetTimeScale(0);
    BeAwayFor(1);
    EXPECT_FALSE(ComesOnline(5));
    engine::Clock::SetTimeScale(1);
    EXPECT_TRUE(ComesOnline(5));
}

TEST_F(TimeManagerTest, RaisesTheTenMinuteEventInOnlineTimeOnly) {
    GoOnline();
    Pass(9 * 60);
    BeAwayFor(5);
    ASSERT_TRUE(ComesOnline());
    // Nine minutes and 50 seconds are online time; the five minutes away don't count. Another 15
    // seconds pass the ten minutes.
    Pass(50);
    EXPECT_EQ(periods, 0);
    Pass(15);
    EXPECT_EQ(periods, 1);
    Host().Sleep(25 * 60);
    Frames(2);
    // A jump of 25 minutes without leaving the game raises one event and doesn't make up for a
    // second.
    EXPECT_EQ(periods, 2);
}

TEST_F(TimeManagerTest, ScalesGameTimeButNotTheBackends) {
    GoOnline();
    const DateTime before = Clock().GetServerTime();
    engine::Clock::SetTimeScale(2);
    Pass(60);
    // At double speed a minute is 60 seconds for the backend and 120 for the game. Both can be
    // compared with the same start, because the two clocks agreed until the speed changed.
    EXPECT_NEAR((Clock().GetServerTime() - before).TotalSeconds(), 60, 0.1);
    EXPECT_NEAR((Clock().GetDateTime() - before).TotalSeconds(), 120, 1);
}

TEST_F(TimeManagerTest, AnswersQuestionsAboutDates) {
    const DateTime now = Clock().GetDateTime(), tomorrow = now + TimeSpan::FromDays(1);
    std::optional<DateTime> last;
    // Without an earlier time the difference is 0, and the present is stored as the starting
    // point. The next call then measures in minutes.
    EXPECT_EQ(Clock().GetDeltaTime(last), 0);
    EXPECT_EQ(last, now);
    Pass(60);
    EXPECT_NEAR(Clock().GetDeltaTime(last), 1, 0.01);
    EXPECT_TRUE(Clock().IsTimeOver(0.9, now));
    EXPECT_FALSE(Clock().IsTimeOver(1.1, now));
    EXPECT_EQ(Clock().GetDateTimeForWaitTime(0), Clock().GetDateTime());
    EXPECT_EQ(Clock().GetDateTimeForWaitTime(24 * 60, now), tomorrow);
    EXPECT_TRUE(Clock().IsDateTimeInTheFuture(tomorrow) && Clock().IsDayInTheFuture(tomorrow) && Clock().IsDateTimeInThePast(now));
    // An empty date is no date at all, so it lies neither ahead nor behind.
    EXPECT_FALSE(Clock().IsDateTimeInTheFuture({}) || Clock().IsDayInTheFuture({}) || Clock().IsDateTimeInThePast({}));
    EXPECT_FALSE(Clock().IsDateTimeInTheFuture(tomorrow, tomorrow));
    // One hour later is in the future but still on the same day.
    EXPECT_FALSE(Clock().IsDayInTheFuture(now + TimeSpan::FromHours(1)));
}

}  // namespace
}  // namespace Kelvane::Orvo
