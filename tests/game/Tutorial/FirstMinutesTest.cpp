/*
 * Plays the first lessons on a new game as a player would, with touches, drags and taps on the
 * screen, and checks which page comes after which deed. Most tests go through Begin to the page at
 * the gate and part from there: one follows the lessons through to the toilets, others skip, close
 * the game, gain a level or wander off. Says stands before a deed, so a failure names the page
 * that did not come, and PassCelebrations follows where a reward may lie over the next page. Only
 * the test without lessons starts differently, with an empty table.
 */
#include <unistd.h>

#include <filesystem>
#include <fstream>

#include "engine/render/Camera.h"
#include "engine/resources/Assets.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/LevelUpView.h"
#include "game/Player/PlayerLevel.h"
#include "game/Tutorial/TutorialManager.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/Tutorial/LessonsTest.h"

namespace Kelvane::Orvo {
namespace {

class FirstMinutesTest : public LessonsTest {};

// One game from start to end, so the order of the pages here is the order in which the lessons
// follow one another. A change of that order in the table has to be made here as well.
TEST_F(FirstMinutesTest, LeadFromTheGateToFedGuests) {
    Begin();
    ASSERT_TRUE(Says("lesson__gate"));
    Read();
    Pass(1);
    // Checked before the celebration is passed: the card is owned as soon as the page is read and
    // does not wait for the pack to be opened on the screen.
    EXPECT_TRUE(CardInventory::Instance()->Contains("Flat_MerryGoRound"));
    Picture("LessonPack");
    PassCelebrations();
    ASSERT_TRUE(Says("lesson__ride_drag"));
    // A drag ends at a point of the screen, while PlaceAt takes a tile of the grid. The drag only
    // has to land in the park; the exact place is given by the next deed.
    DragCard("Flat_MerryGoRound", {640, 330});
    ASSERT_TRUE(Says("lesson__ride_place"));
    PlaceAt({31, 3});
    ASSERT_TRUE(EntityOf("Flat_MerryGoRound"));
    ASSERT_TRUE(Says("lesson__path_open"));
    TapElement(View::MainHUDView, "terraformButton");
    ASSERT_TRUE(Says("lesson__path_draw"));
    DrawPathTo("Flat_MerryGoRound");
    Pass(1);
    ASSERT_TRUE(Says("lesson__till"));
    // Read back from the ride and not written out again: placed at {31, 3}, it is tapped at {32,
    // 4}.
    const Point ride = EntityOf("Flat_MerryGoRound")->PositionInGrid();
    TapTile({ride.x + 1, ride.y + 1});
    Pass(1);
    PassCelebrations();
    EXPECT_TRUE(TutorialManager::IsSequenceCompleted(1005));
    ASSERT_TRUE(Says("lesson__mission"));
    // ShownStep is dereferenced unchecked, which holds only because the line above has just seen
    // the page.
    Follow(*ShownStep());
    Pass(1);
    PassCelebrations();
    ASSERT_TRUE(Says("lesson__food_menu"));
    TapElement(View::MainHUDView, "buildMenuButton");
    ASSERT_TRUE(Says("lesson__food_drag"));
    DragCard("Resto_BurgerStand", {400, 330});
    ASSERT_TRUE(Says("lesson__food_place"));
    PlaceAt({28, 2});
    PassCelebrations();
    ASSERT_TRUE(Says("lesson__look_move"));
    Host().Drag({640, 300}, {560, 380});
    PlayScript();
    ASSERT_TRUE(Says("lesson__look_far"));
    Pinch();
    ASSERT_TRUE(Says("lesson__toilets_drag"));
    DragCard("Utilities_Toilets", {800, 330});
    ASSERT_TRUE(Says("lesson__toilets_place"));
    PlaceAt({31, 1});
    PassCelebrations();
    Pass(3);
    Picture("LessonPark");
}

// There is nothing to build before the first pack.
TEST_F(FirstMinutesTest, BringTheButtonsForBuildingWithTheFirstPack) {
    const auto canBuild = [] { return IsShown(View::MainHUDView, "buildMenuButton"); };
    Begin();
    ASSERT_TRUE(Says("lesson__gate"));
    EXPECT_FALSE(canBuild());
    // The row before the gate, outside the park. Opening and closing its panel makes the buttons
    // come and go, and that must not bring the one for building too early.
    TapTile({World::Instance()->EntranceBlock()->index.x, -1});
    Pass(1);
    ASSERT_TRUE(IsOpen(View::InfoPanel));
    TapElement(View::InfoPanel, "closeButton");
    Pass(1);
    EXPECT_FALSE(canBuild());
    // Takes the page away without the lesson being read or skipped. The buttons have to appear
    // even so, and after that the same page has to find its way back.
    ViewManager::Instance().CloseIfOpen(View::TutorialView);
    Frames(2);
    EXPECT_TRUE(canBuild()) << "without them no lesson begins";
    ASSERT_TRUE(Says("lesson__gate"));
    Skip();
    Pass(1);
    PassCelebrations();
    EXPECT_TRUE(canBuild());
}

// The card goes aside more than up, and the finger lets go where the lesson's text will be.
TEST_F(FirstMinutesTest, PutACarelesslyDraggedRideInSight) {
    Begin();
    ASSERT_TRUE(Says("lesson__gate"));
    Read();
    Pass(1);
    PassCelebrations();
    ASSERT_TRUE(Says("lesson__ride_drag"));
    const auto* const menu = ViewManager::Instance().GetActiveView<BaseView>(View::ParkEntitySelectionHUDView);
    // The middle of the first card found below the menu, in points of the screen, so the drag
    // starts on it wherever the menu puts it.
    const engine::Vector2 from = menu->Host().GetBelow<BuildMenuCardUI>()->Rect()->WorldRect().Center();
    // 380 to the right but ending at 690, near the lower edge of a screen 720 high.
    Host().Drag(from, {from.x + 380, 690}, 20);
    PlayScript();
    ASSERT_TRUE(Says("lesson__ride_place"));
    Pass(1);
    const ParkEntity* const ride = ParkEditor::Instance()->Placement().CurrentParkEntity();
    ASSERT_TRUE(ride);
    // 0.7 x 720 = 504: though let go at 690, the ride must lie above that line, clear of the text.
    // The place on the screen is reckoned from its position in the world, so either the ride or
    // the view may have moved.
    EXPECT_LT(CameraUtils::MainCamera()->ToScreen(ride->GetComponent()->Host().Position()).y, 0.7f * 720);
}

// The first experience that reaches a level comes within a lesson.
TEST_F(FirstMinutesTest, GiveWayToANewLevelAndItsPack) {
    Begin();
    ASSERT_TRUE(Says("lesson__gate"));
    Account::Instance()->AddXP(PlayerLevel::GetXpNeeded(Account::GetPlayerLevel()));
    // The page at the gate is still unread here. If the new level waited for the lesson to end
    // while the lesson waited for its reader, neither would come.
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::LevelUpView); }, 20)) << "one waits for the other";
    PassCelebrations();
    ASSERT_TRUE(Says("lesson__gate")) << "the text does not come back";
    Read();
    Pass(1);
    PassCelebrations();
    EXPECT_TRUE(Says("lesson__ride_drag")) << "the lesson does not go on";
}

TEST_F(FirstMinutesTest, AreSkippedAtOnceWithTheirCards) {
    Begin();
    ASSERT_TRUE(Says("lesson__gate"));
    Skip();
    Pass(1);
    PassCelebrations();
    EXPECT_TRUE(CardInventory::Instance()->Contains("Flat_MerryGoRound"));
    EXPECT_TRUE(TutorialManager::IsSequenceCompleted(1003));
    // A single skip ends more than the lesson on the screen: 1003 and 1008 are both completed by
    // it.
    EXPECT_TRUE(TutorialManager::IsSequenceCompleted(1008));
    ExpectNothingLocked();
    // What was skipped must be kept, too: after the game is opened again, 5 seconds pass without a
    // page.
    Reopen();
    Pass(5);
    EXPECT_EQ(Shown(), "");
}

// Closed in the middle, a lesson begins anew, and nothing of it is lost or given twice.
TEST_F(FirstMinutesTest, GoOnAfterTheGameWasClosed) {
    Begin();
    ASSERT_TRUE(Says("lesson__gate"));
    Reopen();
    ASSERT_TRUE(Says("lesson__gate"));
    Read();
    Pass(1);
    PassCelebrations();
    ASSERT_TRUE(Says("lesson__ride_drag"));
    DragCard("Flat_MerryGoRound", {640, 330});
    ASSERT_TRUE(Says("lesson__ride_place"));
    // Closed with the ride in hand but not yet placed. The lesson comes back at its drag, not at
    // the placing, for which there would be no building, and not at the gate, which is done.
    Reopen();
    ASSERT_TRUE(Says("lesson__ride_drag"));
}

TEST_F(FirstMinutesTest, AreNotNeededToPlay) {
    // The process id keeps test runs side by side from writing into the same folder.
    const std::filesystem::path tables = std::filesystem::temp_directory_path() / ("orvo-no-lessons-" + std::to_string(getpid()));
    std::filesystem::create_directories(tables / "JSONFiles");
    // The stream is a temporary and closes at the end of this line, so the table is complete
    // before the game reads it.
    std::ofstream(tables / "JSONFiles/TutorialSequence.json") << "[]";
    StartGame(MakesPictures());
    // The folder with the empty table stands first, so that its file is taken before the one in
    // ORVO_ASSETS. It has to be set before time passes and the game loads its tables.
    engine::Assets::SetFolders({tables.string(), ORVO_ASSETS, ORVO_FONTS});
    ASSERT_TRUE(PassUntilInPark());
    // With no rows at all, a lesson counts as completed, so nothing that waits for one is held
    // back.
    EXPECT_TRUE(TutorialManager::IsSequenceCompleted(1001));
    Pass(2);
    ReturnToPark();
    ExpectNothingLocked();
    // Without lessons nobody hands over the first pack, yet its ride must be there.
    EXPECT_TRUE(CardInventory::Instance()->Contains("Flat_MerryGoRound"));
    std::filesystem::remove_all(tables);
}

// Who does something else is not stopped.
TEST_F(FirstMinutesTest, LeaveTheirPlayerFree) {
    Begin();
    ASSERT_TRUE(Says("lesson__gate"));
    Read();
    Pass(1);
    PassCelebrations();
    ASSERT_TRUE(Says("lesson__ride_drag"));
    // Closes the menu that the lesson has opened for the drag. It must stay closed and not be
    // forced open again.
    TapElement(View::ParkEntitySelectionHUDView, "closeButton");
    Pass(1);
    EXPECT_FALSE(IsOpen(View::ParkEntitySelectionHUDView));
    Picture("LessonMenuClosed");
    TapElement(View::MainHUDView, "buildMenuButton");
    Pass(1);
    DragCard("Flat_MerryGoRound", {640, 330});
    // The player has come to the menu by the button and not by the lesson's way, and the lesson
    // still goes on from the drag.
    ASSERT_TRUE(Says("lesson__ride_place"));
    Press("cancelButton");
    ASSERT_TRUE(Says("lesson__ride_drag")) << "who puts the building back begins anew";
}

}  // namespace
}  // namespace Kelvane::Orvo
