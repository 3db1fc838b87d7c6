/*
 * Walks through the park hub as a player would: the HUD it shows, the views that open from it, the
 * way into the water park, and the dragging of its map. The tests start in the park and go to the
 * hub from there, because both share the main HUD and show different parts of it. Levels are set
 * directly on the account to open what is locked.
 */
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/MainHUDInfoBubblesView.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/ParkHub/ParkHubCamera.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/ViewManager/GameDialogView.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class ParkHubTest : public EditorTest {};

TEST_F(ParkHubTest, ShowsWhatThePlayerHas) {
    Open();
    GoToHub();
    Pass(1);
    for (const char* const part : {"playerLevel", "parkValueInfoBar", "softResourcesInfoBar", "hardResourcesInfoBar", "settingsButton"})
        EXPECT_TRUE(FindElement(View::MainHUDView, part)->IsActiveInScene()) << part;
    // Building belongs to the park: the button is hidden here and must be back once the park is
    // opened at the end of the test.
    EXPECT_FALSE(FindElement(View::MainHUDView, "buildMenuButton")->IsActiveInScene());
    TapElement(View::MainHUDView, "parkValueInfoBar");
    Pass(0.5);
    Picture("ParkHubValue");
    for (const char* const way : {"playerLevel", "settingsButton"}) {
        TapElement(View::MainHUDView, way);
        Pass(1);
        Picture(std::string("ParkHub_") + way);
        // Shows that the tap really opened something. Otherwise the check after going back would
        // pass without any view having been there.
        EXPECT_FALSE(SystemManager::Instance()->IsDefaultView()) << way;
        Host().PressBack();
        PlayScript();
        Pass(1);
        EXPECT_TRUE(SystemManager::Instance()->IsDefaultView()) << way;
    }
    Picture("ParkHubAgain");
    OpenFromHub();
    EXPECT_TRUE(FindElement(View::MainHUDView, "buildMenuButton")->IsActiveInScene());
}

TEST_F(ParkHubTest, LeadsIntoTheWaterParkOnceThePlayerIsGoodEnough) {
    Open();
    GoToHub();
    TapElement(View::ParkHubView, "waterParkButton");
    EXPECT_TRUE(SystemManager::IsInParkHub()) << "at level 1";
    // The button and the island are two ways to the same place, and at level 1 both have to
    // refuse.
    ParkHubManager::Instance()->ParkHubMarkerTapped(ParkHubMarkers::WaterPark);  // its island
    EXPECT_TRUE(IsOpen(View::GameWarningMessageView)) << "nobody says why";
    // The warning must not block the rest of the hub, so the settings are opened while it may
    // still be up.
    TapElement(View::MainHUDView, "settingsButton");
    EXPECT_TRUE(IsOpen(View::SettingsView));
    Host().PressBack();
    PlayScript();
    TapElement(View::ParkHubView, "aboutWaterPark");
    Pass(0.5);
    EXPECT_TRUE(FindElement(View::MainHUDInfoBubblesView, "message"));
    Picture("AboutTheWaterPark");
    // A tap away from the bubble is enough to close it.
    Host().Tap({640, 160});
    PlayScript();
    EXPECT_FALSE(FindElement(View::MainHUDInfoBubblesView, "message"));
    Account::Instance()->playerLevel = 8;
    // Level 8 is only asked about, not played. The visit itself happens at level 16.
    ASSERT_TRUE(Account::Instance()->CanAccessWaterpark());
    Account::Instance()->playerLevel = 16;
    // A trip to the park and back, so that the hub is entered anew with the higher level.
    OpenFromHub();
    GoToHub();
    TapElement(View::ParkHubView, "corporationsButton");
    EXPECT_TRUE(IsOpen(View::GameDialogView)) << "who is in none hears why nobody sails there";
    // The dialog has to be answered first, or it would lie over the water park button.
    TapElement(View::GameDialogView, "acceptButton");
    Pass(1);
    TapElement(View::ParkHubView, "waterParkButton");
    ASSERT_TRUE(PassUntilInPark());
    EXPECT_TRUE(SystemManager::IsPlayingWaterPark());
    Pass(2);
    Picture("WaterParkEntered");
}

// The strip of scenarios: only there the player drags the map.
TEST_F(ParkHubTest, ItsCameraFollowsTheFingerWithinItsLimits) {
    OpenPark();
    GoToHub();
    ParkHubCamera& camera = *CameraUtils::GetParkHubCamera();
    const engine::SceneObject& target = *camera.Host().Parent();
    const float begin = target.Position().x, strip = camera.CameraScenarioMapPosition().x;
    const auto drag = [this](float from, float to) {
        Host().Drag({from, 300}, {to, 300}, 20);
        PlayScript();
    };
    camera.SetCameraLimit(strip + 130);
    // A long drag to the left, which would clearly move the map if it were not locked.
    drag(900, 300);
    EXPECT_EQ(target.Position().x, begin) << "it is locked at first";
    camera.SetDestinationPosition(camera.CameraScenarioMapPosition(), ParkHubCamera::CameraTweenTime);
    Pass(2);
    camera.LockMovement(false);
    drag(700, 500);
    EXPECT_GT(target.Position().x, strip);
    // Five drags of 1100 pixels each push well beyond the limit, so the position afterwards is the
    // limit's doing and not the finger's.
    for (int i = 0; i < 5; ++i) drag(1200, 100);
    // The reachable end lies 30 before the limit: 130 becomes 100.
    EXPECT_NEAR(target.Position().x, strip + 100, 0.1f);
    bool hasArrived = false;
    // The callback writes to a local variable, so the journey has to end within this test. The
    // wait below sees to that.
    camera.SetDestinationPosition(camera.CameraStartingPosition(), ParkHubCamera::CameraTweenTime, {}, {this, [&] { hasArrived = true; }});
    Pass(2);
    EXPECT_TRUE(hasArrived);
    EXPECT_NEAR(target.Position().x, begin, 0.01f);
}

}  // namespace
}  // namespace Kelvane::Orvo
