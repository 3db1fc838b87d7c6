/*
 * Checks when the game counts as closed for maintenance and when the player is told. The backend's
 * title data holds the switch, the texts, the time and the segment of players who may still enter.
 * IsClosed() asks for them directly, while the last two tests send park events and let time pass,
 * so that the system asks by itself. The dialog goes through the panels manager and has to wait
 * for its turn there.
 */
#include "game/Backend/MaintenancePopupSystem.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Backend/GameServiceFacade.h"
#include "game/Backend/PlayFabDatabaseWrapper.h"
#include "game/Backend/PlayFabRequestDispatcher.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "game/L10N/Localization.h"
#include "game/Loading/WifiWarningView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/ScreenTest.h"

namespace Kelvane::Orvo {
namespace {

class MaintenancePopupSystemTest : public ScreenTest {
protected:
    void SetUp() override {
        engine::TestHost::Options options;
        options.draws = true;
        // One hour ahead of UTC, so the maintenance at 31/12/2026 23:30 must be shown as
        // 01/01/2027 00:30. That changes even the year, so a time left unconverted can't pass.
        options.timeZone = engine::TimeZone(engine::TimeSpan::FromHours(1));
        ScreenTest::SetUp(options);
        backend = dynamic_cast<services::EmbeddedPlayFab*>(&services::PlayFabClientAPI::Instance());
        services::LoginWithCustomIDRequest login;
        login.CustomId = "me";
        login.CreateAccount = true;
        backend->LoginWithCustomID(login, {}, {});
        // Lets the login be answered before the managers are built on top of it.
        Frames(3);
        bus = EventSystem::Create({});
        GameServiceFacade::SetCloudDatabaseWrapper(
            engine::Make<PlayFabDatabaseWrapper>(engine::Make<PlayFabRequestDispatcher>(0.4f, 0.2f)));
        const auto tables = std::make_shared<EmbeddedProvider>();
        texts = Localization::Create(tables, tables, nullptr, nullptr);
        texts->Initialize();
        panels = ModalPanelsManager::Create();
        maintenance = MaintenancePopupSystem::Create(panels);
        // The title is a key into the localized texts, the message plain text.
        backend->SetTitleData("maintenanceTitleLocId", "view__maintenance__title__scheduled_maintenance");
        backend->SetTitleData("maintenanceMessageLocId", "We sweep");
        backend->SetTitleData("maintenanceTime", "31/12/2026 23:30");
    }
    void TearDown() override {
        // In the reverse order of their creation, so none of them outlives what it was built on.
        maintenance.reset();
        panels.reset();
        texts.reset();
        bus.reset();
        ScreenTest::TearDown();
    }
    // Whether the game is closed for the player, by what the backend says now.
    bool IsClosed() {
        bool done = false;
        // The callback comes even when the backend fails, so waiting for it works in the offline
        // test too.
        maintenance->FetchMaintenanceInfoAsync({this, [&] { done = true; }}, {});
        EXPECT_TRUE(PassUntil([&] { return done; }, 5));
        return maintenance->IsGameInMaintenance();
    }
    static bool IsShown() { return Views().IsActiveView(View::GameDialogView_NonScroll); }

    services::EmbeddedPlayFab* backend = nullptr;
    std::shared_ptr<EventSystem> bus;
    std::shared_ptr<Localization> texts;
    std::shared_ptr<ModalPanelsManager> panels;
    std::shared_ptr<MaintenancePopupSystem> maintenance;
};

TEST_F(MaintenancePopupSystemTest, ClosesTheGameForAllButTheWhitelist) {
    AllowErrors();
    EXPECT_FALSE(IsClosed());
    // A closed game needs an explicit false; without the key it was open above. Upper and lower
    // case don't matter, as "TRUE" shows further down.
    backend->SetTitleData("isLiveAndroid", "False");
    EXPECT_TRUE(IsClosed());
    backend->AddToSegment(backend->PlayerId(), "testers");
    backend->SetTitleData("maintenanceWhitelistSegmentIds", "testers,others");  // one id, not a list
    EXPECT_TRUE(IsClosed());
    backend->SetTitleData("maintenanceWhitelistSegmentIds", "testers");
    EXPECT_FALSE(IsClosed());
    // The two missing keys work differently. Without the switch the last known state stays, here
    // closed, and without the whitelist nobody is let in any more.
    backend->ForgetTitleData({"isLiveAndroid", "maintenanceWhitelistSegmentIds"});
    EXPECT_TRUE(IsClosed());
    backend->SetTitleData("isLiveAndroid", "TRUE");
    EXPECT_FALSE(IsClosed());
}

TEST_F(MaintenancePopupSystemTest, KeepsWhatItKnewWhenTheBackendFails) {
    AllowErrors();
    backend->SetTitleData("isLiveAndroid", "false");
    backend->mood.offline = true;
    // The switch says false, but that can't be read yet, so the game stays open as it was before.
    EXPECT_FALSE(IsClosed());
    backend->mood.offline = false;
    EXPECT_TRUE(IsClosed());
    backend->SetTitleData("isLiveAndroid", "true");
    // Just the next call fails, so the new "true" isn't seen and the game stays closed.
    backend->mood.failures = 1;
    EXPECT_TRUE(IsClosed());
}

TEST_F(MaintenancePopupSystemTest, TellsThePlayerInAParkOnceNothingElseIsShown) {
    // Entering a park is what makes the system ask the backend from time to time.
    EventSystem::Dispatch<GameStateEvent::ParkEntered>();
    Pass(12);
    EXPECT_FALSE(IsShown());
    // Another panel takes the screen first. The maintenance is noticed while it is open, so the
    // dialog needs no more than two seconds once it closes.
    panels->RequestImmediateDisplay({View::WifiWarningView, {}, {}, false});
    backend->SetTitleData("isLiveAndroid", "false");
    Pass(12);
    EXPECT_FALSE(IsShown());
    panels->CloseDisplay(View::WifiWarningView);
    ASSERT_TRUE(PassUntil([] { return IsShown(); }, 2));
    const auto labels = canvas->GetAllBelow<engine::Label>();
    EXPECT_TRUE(std::ranges::any_of(labels, [](const engine::Label* label) {
        return label->GetText().find("01/01/2027 00:30") != std::string::npos;  // on the device's clock
    }));
    SavePicture("Maintenance");
}

TEST_F(MaintenancePopupSystemTest, StaysSilentOutsideOfParks) {
    EventSystem::Dispatch<GameStateEvent::ParkHubEntered>();
    // Neither entering nor leaving the hub may start the asking, so the switch set below goes
    // unnoticed.
    EventSystem::Dispatch<GameStateEvent::ParkHubExited>();
    backend->SetTitleData("isLiveAndroid", "false");
    Pass(12);
    EXPECT_FALSE(maintenance->IsGameInMaintenance());
}

}  // namespace
}  // namespace Kelvane::Orvo
