/*
 * Paints and erases paths and fences with the terraform tools and checks what the tiles,
 * buildings, tills and garbage make of it. Each test opens the tools through a game state event,
 * picks a tool by tapping its toggle, and then drags or taps on tiles. Some expectations are
 * checked while the tools are still open and others after closing them or reopening the game, and
 * this difference is the point of several tests.
 */
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/FenceDialogView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/Player/Account.h"
#include "game/Simulation/JanitorSystem.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class TerraformTest : public EditorTest {};

TEST_F(TerraformTest, PathsArePaintedAndErased) {
    Open();
    const Point gate = World::Instance()->EntranceBlock()->index;
    LookAt({gate.x, 0});
    // Counted before painting, so the later check does not depend on how many paths the park
    // begins with.
    const int32_t paths = World::Instance()->GetPathFindingBlocksCount();
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    ASSERT_TRUE(IsOpen(View::TerraformToolSelectionHUDView));
    // No toggle is tapped first: the tools open ready to paint paths.
    DragOver({gate.x, 1}, {gate.x, 7});
    Picture("TerraformPainted");
    for (int32_t y = 1; y <= 7; ++y) EXPECT_TRUE(Tile({gate.x, y}).IsUsingPathTexture()) << y;
    TapElement(View::TerraformToolSelectionHUDView, "paintGrassToggle");
    TapTile({gate.x, 7});
    TapElement(View::TerraformToolSelectionHUDView, "closeButton");
    EXPECT_FALSE(IsOpen(View::TerraformToolSelectionHUDView));
    // Rows 1 to 7 are seven new tiles, and erasing row 7 leaves six.
    EXPECT_EQ(World::Instance()->GetPathFindingBlocksCount(), paths + 6);
    EXPECT_TRUE(Tile({gate.x, 6}).IsConnectedToEntrance());
    Pass(4);
    Reopen();
    EXPECT_TRUE(Tile({gate.x, 6}).IsUsingPathTexture());
    EXPECT_FALSE(Tile({gate.x, 7}).IsUsingPathTexture());
}

// Who still reads that no path leads there would paint it twice. One tile too many is taken away in between.
TEST_F(TerraformTest, ABuildingKnowsItsPathBeforeTheToolsAreAway) {
    Open();
    LookAt({32, 8});
    BuildAt("Flat_MerryGoRound", {33, 8});
    const auto ride = EntityOf("Flat_MerryGoRound");
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    // This piece lies beside the ride in rows 6 to 9, and the next drag lays rows 0 to 4. Row 5 is
    // still missing, so the ride must not count as connected yet.
    DragOver({32, 6}, {32, 9});
    DragOver({32, 0}, {32, 4});
    EXPECT_FALSE(ride->ConnectedToEntrance());
    TapElement(View::TerraformToolSelectionHUDView, "paintGrassToggle");
    TapTile({32, 9});
    TapElement(View::TerraformToolSelectionHUDView, "paintPathToggle");
    // Closes the gap at row 5. The drag also runs over rows 7, 6 and 4, which are paths already
    // and must stay so.
    DragOver({32, 7}, {32, 4});
    // Shows that the connection below was found with the tools still open, not by closing them.
    EXPECT_TRUE(IsOpen(View::TerraformToolSelectionHUDView));
    EXPECT_TRUE(ride->ConnectedToEntrance());
    Picture("TerraformConnected");
}

// The tile is open to guests until the tools are away.
TEST_F(TerraformTest, NoGarbageFallsWhereAPathWasTakenAway) {
    Open();
    Account::Instance()->playerLevel = 12;
    // The level is written to the account before reopening, so that the game starts again with it.
    Account::Instance()->SaveAccount();
    Reopen();
    LookAt({32, 2});
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    DragOver({32, 1}, {32, 4});
    TapElement(View::TerraformToolSelectionHUDView, "paintGrassToggle");
    TapTile({32, 3});
    for (int i = 0; i < 30; ++i) JanitorSystem::Instance()->SpawnGarbage();
    EXPECT_EQ(Tile({32, 3}).GetGarbageLevel(), 0);
    // Garbage on the neighbouring tile proves that the calls above dropped some. Without it, a
    // clean row 3 would prove nothing.
    EXPECT_GT(Tile({32, 4}).GetGarbageLevel(), 0);
}

// Who corrects a path cuts nobody off.
TEST_F(TerraformTest, ATileThatIsTakenAndLaidAgainLeavesTheTillsAlone) {
    Open();
    LookAt({32, 6});
    BuildAt("Flat_MerryGoRound", {33, 6});
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    // Joins the ride to the entrance, so that its till has a connection to lose.
    DragOver({32, 0}, {32, 7});
    TapElement(View::TerraformToolSelectionHUDView, "closeButton");
    auto* const till = EntityOf("Flat_MerryGoRound")->GetBrick<CollectableBrick>();
    till->FillCash();
    const double cash = till->Cash();
    // With an empty till the last comparison would hold even if the cash had been lost.
    ASSERT_GT(cash, 0);
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    TapElement(View::TerraformToolSelectionHUDView, "paintGrassToggle");
    // Row 3 is in the middle of the only path laid here, so the ride is cut off until the tile is
    // laid again.
    TapTile({32, 3});
    Pass(1);
    TapElement(View::TerraformToolSelectionHUDView, "paintPathToggle");
    TapTile({32, 3});
    Pass(1);
    TapElement(View::TerraformToolSelectionHUDView, "closeButton");
    Pass(1);
    // Not an exact match, since the ride may earn more in the meantime.
    EXPECT_GE(till->Cash(), cash);
}

TEST_F(TerraformTest, WhoOnlyLooksAroundTouchesNothing) {
    Open();
    LookAt({32, 20});
    BuildAt("Flat_Teacups", {32, 20});
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    TapElement(View::TerraformToolSelectionHUDView, "cameraToggle");
    TapTile({33, 21});
    HoldTile({33, 21});
    EXPECT_TRUE(IsOpen(View::TerraformToolSelectionHUDView));
    EXPECT_FALSE(IsOpen(View::InfoPanel));
    TapElement(View::TerraformToolSelectionHUDView, "closeButton");
    // The same tile as before. That the panel opens now shows the earlier touches were on the ride
    // and were held back by the camera tool.
    TapTile({33, 21});
    Pass(1);
    EXPECT_TRUE(IsOpen(View::InfoPanel));
}

TEST_F(TerraformTest, FencesArePaintedWhenTheyAreUnlocked) {
    Open();
    LookAt({32, 20});
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    constexpr int32_t HUD = View::TerraformToolSelectionHUDView;
    TapElement(HUD, "fenceToggle");
    Picture("TerraformFenceLocked");
    // At the starting level the fence tool can be tapped, but dragging with it must leave no
    // fence.
    DragOver({30, 20}, {35, 20});
    EXPECT_FALSE(Tile({32, 20}).HasFence());
    TapElement(HUD, "closeButton");

    Account::Instance()->playerLevel = 12;
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    TapElement(HUD, "fenceToggle");
    TapElement(HUD, "fenceToggle");
    Picture("TerraformFenceMenu");
    TapElement(HUD, "picket");
    Picture("TerraformFenceCards");
    EXPECT_TRUE(IsOpen(View::FenceDialogView));
    // The dialog has to go before the drags, which are meant for the tiles behind it.
    Host().PressBack();
    PlayScript();
    DragOver({30, 20}, {35, 20});
    // Branches off the first fence at {33, 20}, a tile that both drags touch.
    DragOver({33, 20}, {33, 23});
    EXPECT_TRUE(Tile({32, 20}).HasFence());
    Picture("TerraformFences");
    TapElement(HUD, "closeButton");
    Pass(4);
    Reopen();
    EXPECT_TRUE(Tile({32, 20}).HasFence());
}

}  // namespace
}  // namespace Kelvane::Orvo
