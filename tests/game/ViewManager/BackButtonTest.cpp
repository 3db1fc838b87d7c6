/*
 * Presses the back button of the device in an open park and checks what closes: one screen a
 * press, a dialog before the screen that opened behind it, and from each screen in a table back to
 * the park. When no screen is left to close, the press opens a dialog that asks about leaving the
 * game. The tests let time pass after each step, since screens need it to come and go.
 */
#include <functional>

#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/SoundMixer.h"
#include "game/AI/GuestPeepComponent.h"
#include "game/AI/PeepSpawner.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/MainHudBottomIcons.h"
#include "game/HUD/PeepView.h"
#include "game/HUD/ThoughtBubblesView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Park/Landmarks/LandmarksIconMarkersView.h"
#include "game/Park/Landmarks/Mall.h"
#include "game/Park/Landmarks/MallView.h"
#include "game/Park/Park.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

class BackButtonTest : public HUDTest {
protected:
    // The constructor runs before SetUp, so the length of a frame is known when the game is set
    // up.
    BackButtonTest() { secondsAFrame = 0.1; }
    void PressBack() {
        Host().PressBack();
        // The script is played to its end so that the press arrives, and the second after it gives
        // the screen time to close.
        PlayScript();
        Pass(1);
    }
};

TEST_F(BackButtonTest, ClosesOneScreenAtATime) {
    Open();
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 100);
    Mall::OpenMall();
    Pass(1);
    // The tap is expected to open a dialog above the mall, which gives two screens to close one
    // after the other.
    TapElement(View::MallView, "rerollButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::GameDialogView));
    PressBack();
    EXPECT_FALSE(IsOpen(View::GameDialogView));
    EXPECT_TRUE(IsOpen(View::MallView));
    PressBack();
    EXPECT_FALSE(IsOpen(View::MallView));
    EXPECT_FALSE(IsOpen(View::GameDialogView));
    // With the mall closed, the third press opens the question and the fourth takes it away again,
    // which leaves the player in the park.
    PressBack();
    EXPECT_TRUE(IsOpen(View::GameDialogView)) << "to leave the game";
    PressBack();
    EXPECT_FALSE(IsOpen(View::GameDialogView));
}

// One from the start of the game is there when the park's own screens open.
TEST_F(BackButtonTest, ClosesADialogBeforeWhatOpenedBehindIt) {
    Open();
    GameDialog::Notice("save__newer_copy__title", "save__newer_copy__message")->Show();
    Pass(1);
    // The mall opens later than the dialog, yet the dialog has to close first: the order of
    // opening alone does not decide.
    ViewManager::Instance().AddView(View::MallView);
    Pass(1);
    ASSERT_TRUE(IsOpen(View::GameDialogView));
    PressBack();
    EXPECT_FALSE(IsOpen(View::GameDialogView));
    EXPECT_TRUE(IsOpen(View::MallView));
}

// From every screen that the park's own one leads to, and nothing asks whether to leave the game.
TEST_F(BackButtonTest, LeadsBackToThePark) {
    Open();
    Account::Instance()->playerLevel = 24;
    OpenBusyPark();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
    Pass(1);
    // Gives back an action instead of touching at once, so that the table can be complete before
    // the first way is entered. It keeps just the pointer, which is fine for literals, as they
    // last as long as the program.
    const auto touch = [this](const char* element) { return [this, element] { Touch(element); }; };
    // A name for the messages, and how to enter the screen from the park. An action must leave a
    // single step to go back, because the loop presses once.
    const std::pair<const char*, std::function<void()>> ways[] = {
        {"build menu", touch("buildMenuButton")},
        {"paths", touch("terraformButton")},
        {"campaigns", touch("marketingButton")},
        {"experts", touch("parkExpertsButton")},
        {"level", touch("playerLevel")},
        {"settings", touch("settingsButton")},
        {"park value", touch("parkValueInfoBar")},
        {"heat maps", [] { MainHUDView::Instance()->Host().GetBelow<MainHudBottomIcons>()->UI_FinanceButton(); }},
        {"edit mode",
         [this] {
             MainHUDView::Instance()->Host().GetBelow<MainHudBottomIcons>()->UI_GoToParkEditorMode();
             Pass(2);
             // Takes away what lies on top, so that the press in the loop leaves the edit mode
             // itself.
             PressBack();  // the advisor's welcome
         }},
        {"ride", [this] { InfoPanelView::Open(*EntityOf("Flat_BumperCars")); }},
        {"entrance", [] { InfoPanelView::OpenForParkEntrance(); }},
        {"guest", [] { PeepView::Open(*Park::Instance()->GetPeepSpawner().Host().GetBelow<GuestPeepComponent>()); }},
        {"land",
         [this] {
             TapTile({37, 36});
         }},
        {"landmark", [] { LandmarksIconMarkerManager::Instance()->OpenIconMarkerBubbles(LandmarkMarkerEnum::Office); }},
        {"mall", [] { Mall::OpenMall(); }}};
    for (const auto& [name, enter] : ways) {
        enter();
        Pass(2);
        PressBack();
        Pass(2);
        EXPECT_TRUE(SystemManager::Instance()->IsDefaultView()) << name << " is not left, or more is open than before";
        EXPECT_TRUE(IsOpen(View::ThoughtBubblesView) && IsOpen(View::LandmarksIconMarkersView)) << name;
        // Asked after the way back: a screen that turns the sounds of the park down has to turn
        // them up again.
        EXPECT_GT(engine::Assets::Load<engine::SoundMixer>("Sounds/Mixer")->Volume("sfx3DVolume"), -80)
            << name << " leaves the park silent";
        // If the press has brought up the question about leaving, it is closed here, so that one
        // failure does not spoil the ways that follow.
        if (IsOpen(View::GameDialogView)) PressBack();
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
