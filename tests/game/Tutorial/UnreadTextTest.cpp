// A text that waits for "Got it" takes nothing from the player, for however long it is not read.
#include <functional>

#include "game/Achievements/AchievementsView.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/CoasterBuilder/Editor/CoasterEditor.h"
#include "game/CoasterBuilder/Views/CoasterCameraView.h"
#include "game/Core/Device/InputSystem.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/HUD/MainHUDView.h"
#include "game/HUD/MainHudBottomIcons.h"
#include "game/Park/Bricks/CoasterBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/LevelUpView.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Settings/SettingsView.h"
#include "game/Player/Wallet.h"
#include "game/Shop/PurchaseDelivery.h"
#include "game/Shop/Views/ShopView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "tests/game/Tutorial/LessonsTest.h"

namespace Kelvane::Orvo {
namespace {

// Leaves one lesson undone and lets its text stand unread while the player does other things. The
// waiting text must neither block them nor be lost by them.
class UnreadTextTest : public LessonsTest {
protected:
    // Each is handed to OpenParkWithout as the one lesson that is not yet known, so no other text
    // gets in between.
    static constexpr int32_t LESSON_ON_LEVELS = 1010, LESSON_ON_MEDALS = 57, LESSON_ON_RIDING = 8005;
    static constexpr const char* RIDE = "Flat_MerryGoRound";

    // Long frames keep the waits short to run: 30 seconds take 300 frames.
    UnreadTextTest() { secondsAFrame = 0.1; }

    static bool IsInHand() { return ParkEditor::Instance()->Placement().CurrentParkEntity(); }
    // Views may open some time after the deed that asks for them, so this waits instead of looking
    // once.
    bool Comes(int32_t view) {
        return PassUntil([=] { return IsOpen(view); }, 30);
    }
    // The half second lets a screen close before the caller looks at what is open.
    void PressBack() {
        Host().PressBack();
        PlayScript();
        Pass(0.5);
    }
};

TEST_F(UnreadTextTest, KeepsNothingFromThePlayer) {
    OpenParkWithout(LESSON_ON_LEVELS);
    BuildAt(RIDE, {30, 2});
    // The lesson comes by itself, hence the long limit. Whatever it says is kept as the player
    // sees it, to be compared after every deed.
    ASSERT_TRUE(PassUntil([] { return !Shown().empty(); }, 60));
    const std::string text = Shown();
    // The deeds share one game and run in this order, so level, coins and cards carry over from
    // one to the next. Each one tells whether it worked; the loop below clears up after it.
    const std::pair<const char*, std::function<bool()>> deeds[] = {
        {"a resting finger lifts a building",
         [&] {
             // The ride's corner is at (30, 2), so this tile lies one in from it.
             HoldTile({31, 3});
             return IsInHand();
         }},
        {"the edit mode moves a building",
         [&] {
             MainHUDView::Instance()->Host().GetBelow<MainHudBottomIcons>()->UI_GoToParkEditorMode();
             Pass(2);
             PressBack();  // the advisor's welcome
             TapTile({31, 3});
             return IsInHand();
         }},
        {"a tap on the gate opens its panel",
         [&] {
             LookAt({30, -1});  // above the text
             TapTile({World::Instance()->EntranceBlock()->index.x, -3});
             return IsOpen(View::InfoPanel);
         }},
        {"who lacks coins is asked to the shop",
         [&] {
             // OpenParkWithout gave 100,000 coins, far from this price. The callback is empty
             // because the purchase is not meant to go through.
             Wallet::Instance()->Buy({{CurrencyTypeEnum::Coin, 100'000'000}}, [] {});
             return Comes(View::GoToShopView);
         }},
        {"the shop opens where it was asked for",
         [&] {
             Wallet::GotoShopView(ShopCategoryEnum::Tickets);
             Pass(1);
             // Fails only if the card pack is on the screen while the tickets are not, which would
             // mean that the shop opened at another category.
             return IsShown(View::ShopView, "Tickets_Roll") || !IsShown(View::ShopView, "CardPack_03");
         }},
        {"a new level is celebrated",
         [&] {
             Account::Instance()->AddXP(PlayerLevel::GetXpNeeded(Account::GetPlayerLevel()));
             return Comes(View::LevelUpView);
         }},
        {"a pack comes",
         [&] {
             GivePack({{"Flat_BumperCars", 2}});
             return Comes(View::CeremonyView);
         }},
        {"what the bank confirms late is handed over",
         [&] {
             PurchaseDelivery::Instance()->Deliver({.transactionId = "1", .packId = "Tickets_Roll", .receipt = "r"});
             return Comes(View::GameDialogView);
         }},
        {"the back button closes a screen",
         [&] {
             ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::SettingsView});
             Pass(1);
             PressBack();
             return !IsOpen(View::SettingsView);
         }},
        {"and asks whether to leave the game",
         [&] {
             // Relies on the clearing after the deed before: with no screen left to close, the
             // back button comes to the question.
             PressBack();
             return IsOpen(View::GameDialogView);
         }},
        {"the card comes back after its upgrade",
         [&] {
             const auto card = Own(RIDE, 100);
             ParkEntityInfoView::Show({.cardData = card->entityData, .allowUpgrade = true});
             Pass(1);
             TapElement(View::ParkEntityInfoView, "upgradeButton");
             // The celebration of the upgrade lies in between and has to be passed before the card
             // is looked for.
             PassCelebrations();
             return Comes(View::ParkEntityInfoView);
         }},
    };
    for (const auto& [what, works] : deeds) {
        // An expectation, not an assertion, so that one failing deed does not hide the others.
        EXPECT_TRUE(works()) << what;
        Picture(std::string("Unread ") + what);
        // Puts down a building still in the hand and leaves screens that cover the build button,
        // with at most ten presses. ReturnToPark then deals with celebrations and news.
        for (int i = 0; i < 10 && (IsInHand() || !IsShown(View::MainHUDView, "buildMenuButton")); ++i) PressBack();
        ReturnToPark();
        // The same text has to return, since no deed counts as having read it.
        EXPECT_TRUE(PassUntil([&] { return Shown() == text; }, 30)) << "the text does not come back after: " << what;
    }
}

// Its end, a moment after the train has left, gives back only what was its own.
TEST_F(UnreadTextTest, LeavesTheTouchesToTheRideThatItLeadsTo) {
    OpenParkWithout(LESSON_ON_RIDING);
    // The lesson needs a coaster to ride: the track is laid, the builder left, and a path drawn
    // with the terraform tool, which has to be open before DrawPathTo.
    OpenBuilder();
    LayTrack();
    Builder().ExitCoasterBuilderMode();
    Pass(1);
    LookAt({Coaster().Entity().PositionInGrid().x, 6});
    TapElement(View::MainHUDView, "terraformButton");
    DrawPathTo(WOODEN);
    Pass(6);
    // The train is set going before the panel opens, as the lesson leads to a ride on it.
    Coaster().SetTrainPaused(false);
    InfoPanelView::Open(Coaster().Entity());
    ASSERT_TRUE(Says("lesson__ride_along"));
    TapElement(View::InfoPanel, "coasterCameraButtonElement");
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::CoasterCameraView); }, 5));
    // Gives the lesson time to end while the ride is on. If its end released more than its own
    // hold on the touches, the gestures would be told again here.
    Pass(1);
    for (const Gesture gesture : {Gesture::Tap, Gesture::Hold, Gesture::Drag}) EXPECT_FALSE(InputSystem::IsTold(gesture));
    PressBack();
    EXPECT_FALSE(IsOpen(View::CoasterCameraView));
    // Leaving the ride gives the touches back, so the silence before was the ride's doing and not
    // a lasting loss.
    EXPECT_TRUE(InputSystem::IsTold(Gesture::Hold));
}

// A text about a screen hides while another lies over it, comes back with it, and goes for good
// when it is closed, though nobody pressed the button.
TEST_F(UnreadTextTest, GoesWithTheScreenThatItIsAbout) {
    OpenParkWithout(LESSON_ON_MEDALS);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::AchievementsView});
    ASSERT_TRUE(Says("lesson__medals"));
    GameDialog::Notice("save__newer_copy__title", "save__newer_copy__message")->Show();
    Pass(0.5);
    EXPECT_EQ(Shown(), "") << "it lies over another screen";
    // This press closes only the notice; the one after the next wait reaches the medals
    // themselves.
    PressBack();
    ASSERT_TRUE(Says("lesson__medals"));
    PressBack();
    EXPECT_FALSE(IsOpen(View::AchievementsView));
    EXPECT_FALSE(IsOpen(View::TutorialView));
}

}  // namespace
}  // namespace Kelvane::Orvo
