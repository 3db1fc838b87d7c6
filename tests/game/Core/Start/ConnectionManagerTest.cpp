/*
 * Drives the connection checks against an embedded web whose outcome the tests switch, while game
 * time is passed by hand. Checks come from a direct call, from the two-minute rhythm or from the
 * popup's reconnect button. A lost connection brings up the popup, and its button starts another
 * attempt behind the loading overlay. The manager is used through static calls, so SetUp
 * initializes it after the web and the panels that it works with are in place.
 */
#include "game/Core/Start/ConnectionManager.h"

#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Loading/OverlayLoadingView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/Web/WebRequests.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

// Finds no table for any kind of row, which is enough to initialize the panels here.
class NoTables final : public IGameDataProvider {
    std::shared_ptr<const void> FindTable(const RowKind&, std::string_view) override { return nullptr; }
};

class ConnectionManagerTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        auto made = std::make_unique<services::EmbeddedWeb>();
        // The pointer is taken before ownership moves to WebRequests, so that the tests can still
        // change the outcome afterwards.
        web = made.get();
        services::WebRequests::Install(std::move(made));
        system = engine::Make<SystemManager>();
        ModalPanelsManager::Create();
        NoTables noTables;
        ModalPanelsManager::Instance()->Initialize(noTables, {});
        ConnectionManager::Initialize();
    }
    static bool IsOpen(int32_t view) { return ViewManager::Instance().IsActiveView(view); }
    static bool HasPopup() { return IsOpen(View::InternetConnectionCheckView); }
    static bool IsConnected() {
        std::string error;
        return ConnectionManager::GetLastInternetConnectionCheckResult(error);
    }
    void Disconnect() { web->outcome = services::WebOutcome::NoAnswer; }
    void Connect() { web->outcome = services::WebOutcome::Answered; }

    services::EmbeddedWeb* web = nullptr;
    std::shared_ptr<SystemManager> system;
};

TEST_F(ConnectionManagerTest, ALostConnectionIsWaitedForWithAPopupAndComesBack) {
    Disconnect();
    ASSERT_TRUE(ConnectionManager::StartCheckForInternetConnection("sorry"));
    // A second check is refused while the first is still under way.
    EXPECT_FALSE(ConnectionManager::StartCheckForInternetConnection("sorry"));
    ASSERT_TRUE(PassUntil(&HasPopup, 5));
    EXPECT_FALSE(IsConnected());

    // The overlay covers the new attempt and has to give way to the popup when that attempt fails
    // too.
    ConnectionManager::UI_ReconnectButtonPressed({}, nullptr);
    EXPECT_TRUE(IsOpen(View::OverlayLoadingView));
    ASSERT_TRUE(PassUntil(&HasPopup, 5));  // still nothing
    EXPECT_FALSE(IsOpen(View::OverlayLoadingView));

    // A stay in the background changes nothing about it.
    ConnectionManager::Shutdown();
    ConnectionManager::Initialize();
    Frames(3);
    EXPECT_TRUE(HasPopup());

    Connect();
    ConnectionManager::UI_ReconnectButtonPressed({}, nullptr);
    Frames(1);
    ASSERT_TRUE(PassUntil(&ConnectionManager::CheckingDone, 5));
    // The result, the popup and the overlay are checked together, as a successful attempt has to
    // clear up both views.
    EXPECT_TRUE(IsConnected());
    EXPECT_FALSE(HasPopup());
    EXPECT_FALSE(IsOpen(View::OverlayLoadingView));
    EXPECT_TRUE(ConnectionManager::CanStartChecking());
}

TEST_F(ConnectionManagerTest, APopupThatHadToWaitStillConnects) {
    // The dialog occupies the place of the popup, which therefore has to wait until the dialog is
    // closed.
    ModalPanelsManager::Instance()->RequestImmediateDisplay({View::GameDialogView, {}, {}, true});
    Disconnect();
    ConnectionManager::StartCheckForInternetConnection("");
    Pass(5);
    EXPECT_FALSE(ConnectionManager::CheckingDone()) << "the player has yet to be asked";
    ModalPanelsManager::Instance()->CloseDisplay(View::GameDialogView);
    Frames(1);
    ASSERT_TRUE(HasPopup());

    Connect();
    ConnectionManager::UI_ReconnectButtonPressed({}, nullptr);
    Pass(1);
    EXPECT_TRUE(IsConnected());
    EXPECT_FALSE(HasPopup());
    EXPECT_FALSE(IsOpen(View::OverlayLoadingView));
}

TEST_F(ConnectionManagerTest, TriesEveryTwoMinutesAndTakesARefusalForAConnection) {
    // Lets the first check end while the web still answers, so that the result before the
    // disconnection is a good one.
    Frames(1);
    Disconnect();
    // After 110 seconds the next check isn't due and the old result stands; 15 more pass the
    // 120-second mark.
    Pass(110);
    EXPECT_TRUE(IsConnected());
    Pass(15);
    EXPECT_FALSE(IsConnected());
    // An error status or a refused certificate means that something answered, so both count as a
    // connection.
    for (const auto outcome : {services::WebOutcome::ErrorStatus, services::WebOutcome::CertificateRefused}) {
        Disconnect();
        // One second more than the interval, so that a check falls into each wait.
        Pass(121);
        EXPECT_FALSE(IsConnected());
        web->outcome = outcome;
        Pass(121);
        EXPECT_TRUE(IsConnected());
    }
    ConnectionManager::Shutdown();
    Disconnect();
    // More than two intervals go by, but after the shutdown no check replaces the last good
    // result.
    Pass(300);
    EXPECT_TRUE(IsConnected());
}

TEST_F(ConnectionManagerTest, HeldBackChecksComeWhenTheyAreResumed) {
    // While checks are held back a start is refused. Resuming begins the check itself, without
    // another call to start it.
    ConnectionManager::DelayCheckForInternetConnection();
    EXPECT_FALSE(ConnectionManager::StartCheckForInternetConnection(""));
    ConnectionManager::ResumeDelayedCheckForInternetConnection("");
    EXPECT_FALSE(ConnectionManager::CheckingDone());
    Pass(1);
    EXPECT_TRUE(ConnectionManager::CanStartChecking());
}

// Sets the flag only after the awaited connection has been obtained, so the flag shows whether the
// start was held up.
engine::Task<> StartGame(bool& started) {
    auto connected = ConnectionManager::ObtainInternetConnectionOrClose("error_no_internet_connection");
    co_await connected;
    started = true;
}

TEST_F(ConnectionManagerTest, TheStartWaitsForTheFirstResult) {
    bool started = false;
    ExpectError("Could not access URL");
    Disconnect();
    // Initializing again makes the start wait for a new first result rather than use the one from
    // SetUp.
    ConnectionManager::Initialize();
    engine::StartTask(StartGame(started));
    Pass(5);
    EXPECT_FALSE(started);

    Connect();
    ConnectionManager::Initialize();
    engine::StartTask(StartGame(started));
    Pass(1);
    EXPECT_TRUE(started);
}

}  // namespace
}  // namespace Kelvane::Orvo
