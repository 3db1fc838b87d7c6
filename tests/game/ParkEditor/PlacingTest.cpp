/*
 * Covers how a building gets from the menu into the hand, onto the ground and away again, and what
 * it costs. The tests act through touches and then ask the placement, the selection, the park and
 * the wallet for the result. A building in the hand is neither placed nor paid; confirming does
 * both, and cancelling returns to what was before. Positions name the corner tile of a building,
 * so a shift is checked by moving finger and corner by the same number of tiles.
 */
#include <cstdlib>

#include "engine/ui/RectTransform.h"
#include "game/Camera/ParkCamera.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/EntitySelection.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* RIDE = "Flat_BumperCars";

class PlacingTest : public EditorTest {
protected:
    static EntityPlacement& Placement() { return ParkEditor::Instance()->Placement(); }
    static uint64_t Coins() { return Wallet::Instance()->GetSoftCurrency(); }
    static int32_t Placed() { return Park::Instance()->GetTotalParkEntitiesAmount(); }
    static bool HasButtons() { return IsOpen(View::ParkEditorHUDView); }
};

// One ride goes through its whole life, and the coins are compared with the same starting sum
// throughout. Only buying and selling may change them.
TEST_F(PlacingTest, ABuildingIsBoughtMovedStoredAndSold) {
    Open();
    LookAt({32, 20});
    const uint64_t coins = Coins();
    Build(RIDE);
    ASSERT_TRUE(HasButtons() && Placement().InConstructionMode());
    Picture("PlacingNew");
    const Point begin = Placement().CurrentParkEntity()->PositionInGrid(), place = begin + Point{-3, -1};
    // The finger grips one tile inside the corner at both ends, so the corner moves by exactly
    // {-3, -1}.
    DragOver(begin + Point{1, 1}, place + Point{1, 1});
    EXPECT_EQ(Placement().CurrentParkEntity()->PositionInGrid(), place);
    EXPECT_EQ(Coins(), coins);
    Press("confirmButton");
    EXPECT_FALSE(HasButtons());
    ASSERT_EQ(Placed(), 1);
    // Held as a shared pointer, so that the later comparisons can tell whether it is still the
    // same ride and not a new one on the same tile.
    const auto ride = Park::Instance()->GetParkEntities().front();
    const uint64_t price = ride->GetPlacingCost(true);
    EXPECT_EQ(Coins(), coins - price);
    Pass(3);
    Picture("PlacingDone");

    TapTile(place + Point{1, 1});
    EXPECT_EQ(ParkEditor::Instance()->Selection().CurrentParkEntity(), ride.get());
    Picture("PlacingSelected");
    HoldTile(place + Point{1, 1});  // picks it up
    ASSERT_EQ(Placement().CurrentParkEntity(), ride.get());
    // From {1, 5} back to the grip at {1, 1} is four tiles, so the corner would come to lie at {0,
    // 4}. The cancel must undo this, and the same drag is then confirmed.
    DragOver(place + Point{1, 1}, place + Point{1, 5});
    Press("rotateButton");
    Picture("PlacingMoved");
    Press("cancelButton");
    EXPECT_EQ(Tile(place).GetParkEntity(), ride.get());
    EXPECT_EQ(Tile(place + Point{0, 4}).GetParkEntity(), nullptr);

    HoldTile(place + Point{1, 1});
    DragOver(place + Point{1, 1}, place + Point{1, 5});
    Press("confirmButton");
    EXPECT_EQ(Tile(place + Point{0, 4}).GetParkEntity(), ride.get());
    EXPECT_EQ(Tile(place).GetParkEntity(), nullptr);
    EXPECT_EQ(Coins(), coins - price);
    Pass(4);
    Reopen();
    ASSERT_EQ(Placed(), 1);
    // The reopened park has its own view, and the hold below needs the ride on the screen.
    LookAt(place + Point{1, 5});
    EXPECT_TRUE(Tile(place + Point{0, 4}).HasParkEntity());
    EXPECT_EQ(Coins(), coins - price);

    HoldTile(place + Point{1, 5});
    Press("storeButton");
    TapElement(View::GameDialogView, "acceptButton");
    EXPECT_EQ(Placed(), 0);
    EXPECT_EQ(CardInventory::Instance()->GetTotalBoxCount(), 1);
    // Comes out of the box this time, so confirming empties the box and costs nothing.
    Build(RIDE);
    Press("confirmButton");
    EXPECT_EQ(CardInventory::Instance()->GetTotalBoxCount(), 0);
    EXPECT_EQ(Coins(), coins - price);
    ASSERT_EQ(Placed(), 1);
    // The ride was confirmed where it was proposed, so its place has to be asked for.
    HoldTile(Park::Instance()->GetParkEntities().front()->PositionInGrid() + Point{1, 1});
    Press("sellButton");
    TapElement(View::GameDialogView, "acceptButton");
    EXPECT_EQ(Placed(), 0);
    // Half the price comes back, rounded up: of 101 coins 51 return, and 50 are lost in all.
    EXPECT_EQ(Coins(), coins - price + (price + 1) / 2);
}

// The first visible card in the menu that can be built right now, or null when the menu is closed
// or offers none. The pointer belongs to the menu, so it should not be used once that has closed.
static BuildMenuCardUI* FindOffer() {
    const auto* const menu = ViewManager::Instance().GetActiveView<ParkEntitySelectionView>(View::ParkEntitySelectionHUDView);
    if (!menu) return nullptr;
    for (BuildMenuCardUI* const card : menu->Host().GetAllBelow<BuildMenuCardUI>())
        if (card->Entity() && card->Host().IsActiveInScene() && card->CanBuild(true, true)) return card;
    return nullptr;
}

TEST_F(PlacingTest, ACardIsDraggedOutOfTheMenu) {
    Open();
    LookAt({32, 20});
    TapElement(View::MainHUDView, "buildMenuButton");
    ASSERT_TRUE(IsOpen(View::ParkEntitySelectionHUDView));
    ParkEntitySelectionView::OpenAt(CategoryEnum::Attraction, SubCategoryEnum::Ride, FilterEnum::Junior);
    Pass(2);
    Picture("PlacingMenu");
    const BuildMenuCardUI* const card = FindOffer();
    ASSERT_TRUE(card);
    const uint64_t coins = Coins();
    // Worked out while the menu is open; the drag closes it.
    const engine::Vector2 begin = card->Rect()->WorldRect().Center();
    Host().Press(begin);
    Frames(2);
    // Eight moves of 20 upwards with a frame after each, so that the menu sees a finger pulling
    // and not one that jumps.
    for (float way = 20; way <= 160; way += 20) {
        Host().Move(begin + engine::Vector2{0, way});
        Frames();
    }
    EXPECT_FALSE(IsOpen(View::ParkEntitySelectionHUDView));
    Host().Move({640, 400});
    Pass(0.5);
    Picture("PlacingDragged");
    EXPECT_TRUE(Placement().IsMovingParkEntity());
    Host().Move({500, 390});
    Pass(0.5);
    // Read while the finger is still down. Letting go must not push the building to another tile.
    const Point held = Placement().CurrentParkEntity()->PositionInGrid();
    Host().Release({500, 390});
    PlayScript();
    Picture("PlacingDropped");
    EXPECT_EQ(Placement().CurrentParkEntity()->PositionInGrid(), held);
    ASSERT_TRUE(HasButtons() && Placement().IsValidPlacement());
    Press("confirmButton");
    ASSERT_EQ(Placed(), 1);
    EXPECT_EQ(Coins(), coins);  // the first one is free
}

TEST_F(PlacingTest, ATapOnTheGateOpensItsPanel) {
    Open();
    LookAt({32, 1});
    const Point gate = World::Instance()->EntranceBlock()->index;
    // TapTile only needs a position and asks for no block, so a row below 0 can be touched as
    // well.
    TapTile({gate.x, -3});
    EXPECT_TRUE(IsOpen(View::InfoPanel));
    Picture("PlacingGate");
    TapTile({gate.x + 7, 3});
    EXPECT_FALSE(IsOpen(View::InfoPanel));
}

// The first proposal is free ground, also for the next one of the same card; whoever wants the path reads what becomes of it.
TEST_F(PlacingTest, NoPathIsCutUnasked) {
    Open();
    LookAt({32, 20});
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    // No tool is chosen first; the assertion below makes sure that the drag has really painted a
    // path. It runs through the middle of the view, just where a proposal would be most likely.
    DragOver({28, 20}, {36, 20});
    TapElement(View::TerraformToolSelectionHUDView, "closeButton");
    ASSERT_TRUE(Tile({32, 20}).IsWalkablePath());
    Build("Prop_OakTree");
    EXPECT_TRUE(Placement().IsValidPlacement());
    EXPECT_FALSE(Placement().IsOverWalkablePath());
    Picture("PlacingBesidePath");
    const Point first = Placement().CurrentParkEntity()->PositionInGrid();
    Press("placeMoreButton");
    ASSERT_TRUE(Placement().InConstructionMode());
    EXPECT_EQ(Placed(), 1);
    const Point next = Placement().CurrentParkEntity()->PositionInGrid();
    // Steps in x and y together: from {31, 18} to {32, 19} is 2 and passes, to {33, 19} is 3 and
    // does not.
    EXPECT_LE(std::abs(next.x - first.x) + std::abs(next.y - first.y), 2);
    EXPECT_TRUE(Placement().IsValidPlacement());
    EXPECT_FALSE(Placement().IsOverWalkablePath());
    DragOver(next, {32, 20});
    EXPECT_TRUE(FindElement(View::ParkEditorHUDView, "verdictText")->IsActiveInScene());
    Picture("PlacingOnPath");
}

TEST_F(PlacingTest, OneMoreGoesOnWithTheRow) {
    Open();
    LookAt({32, 20});
    // Each press buys another one, so the row must not end for want of money.
    Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 1'000'000);
    Own("Prop_OakTree", 0, 5);
    Build("Prop_OakTree");
    // Confirms the one in the hand and returns how far from it the next one is offered.
    const auto next = [this] {
        const Point before = Placement().CurrentParkEntity()->PositionInGrid();
        Press("placeMoreButton");
        return Placement().CurrentParkEntity()->PositionInGrid() - before;
    };
    EXPECT_EQ(next(), (Point{1, 0}));
    EXPECT_EQ(next(), (Point{1, 0}));
    const Point at = Placement().CurrentParkEntity()->PositionInGrid();
    // With the one in the hand at {34, 20}, the last one placed is at {33, 20}. The drag goes to
    // {33, 22}, which is {0, 2} from the last one, and the row goes on with that step, gap
    // included.
    DragOver(at, at + Point{-1, 2});  // now it leads away from the player, with room between
    EXPECT_EQ(next(), (Point{0, 2}));
    EXPECT_EQ(next(), (Point{0, 2}));
    Picture("PlacingRow");
    Press("cancelButton");

    // Longer than wide, and turned
    Own("Prop_TeamRowers", 0, 5);
    LookAt({20, 20});
    Build("Prop_TeamRowers");
    Press("rotateButton");
    const Point size = Placement().CurrentParkEntity()->GetCurrentSizing();
    // On a square footprint a lost rotation would not show. If the turned size is {3, 1}, the next
    // one is offered {3, 0} further on and has to be {3, 1} again.
    ASSERT_NE(size.x, size.y);
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(next(), (Point{size.x, 0}));
        EXPECT_EQ(Placement().CurrentParkEntity()->GetCurrentSizing(), size);
    }
    Picture("PlacingTurnedRow");
}

TEST_F(PlacingTest, OnlyPathsThatAreRedAreCalledSo) {
    Open();
    LookAt({32, 6});
    Build("Utilities_Toilets");
    const auto verdict = [] { return IsShown(View::ParkEditorHUDView, "verdictText"); };
    const Point at = Placement().CurrentParkEntity()->PositionInGrid(), gate = World::Instance()->EntranceBlock()->index;
    DragOver(at, {gate.x + 1, 1});
    Picture("PlacingReachesAll");
    EXPECT_FALSE(verdict());
    EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
    Pass(1);
    // The path is longer than one view shows. It is drawn in two parts with the camera moved in
    // between, and both include row 12, so that no gap remains.
    DragOver({gate.x, 1}, {gate.x, 12});
    LookAt({32, 14});
    DragOver({gate.x, 12}, {gate.x, 22});
    TapElement(View::TerraformToolSelectionHUDView, "closeButton");
    // Now there are 22 rows of path, and the building offered near {32, 14} does not reach them
    // all.
    Build("Utilities_Toilets");
    EXPECT_TRUE(verdict());
    Picture("PlacingReachesSome");
}

// By its model, which rises above the tiles behind it: to select it, and to pull it along.
TEST_F(PlacingTest, ABuildingIsTouchedByItsRoof) {
    Open();
    LookAt({32, 20});
    BuildAt("Flat_MerryGoRound", {32, 18});
    BuildAt("Prop_OakTree", {33, 21});
    const auto ride = EntityOf("Flat_MerryGoRound");
    LookAt({33, 18});
    // Taken after the last LookAt, since it is a point on the screen and goes stale when the
    // camera moves.
    const engine::Vector2 roof = ScreenOf({33, 21});  // the tree stands behind it there
    Host().Tap(roof);
    PlayScript();
    Picture("PlacingRoof");
    EXPECT_EQ(ParkEditor::Instance()->Selection().CurrentParkEntity(), ride.get());
    HoldTile({33, 19});
    // Pulls to the right from the roof, not from the tiles below it. How many tiles this makes
    // depends on the view, so only the direction is checked.
    Host().Drag(roof, roof + engine::Vector2(200, 0), 20);
    PlayScript();
    EXPECT_GT(Placement().CurrentParkEntity()->PositionInGrid().x, 32);

    // Its buttons come back a moment after the finger has let go: who is quicker means them, and nothing that stands there.
    const Point place = Placement().CurrentParkEntity()->PositionInGrid();
    // Plain frames instead of PlayScript, whose half second might already bring the buttons back.
    // The tap has to fall into that gap and leave the ride in the hand; a second later the same
    // tap takes the tree.
    Host().Drag(ScreenOf(place), ScreenOf(place + Point{2, 0}), 20);
    while (Host().HasScript()) Frames();
    Host().Tap(ScreenOf({33, 21}));
    while (Host().HasScript()) Frames();
    EXPECT_EQ(Placement().CurrentParkEntity(), ride.get());
    Pass(1);
    TapTile({33, 21});
    EXPECT_NE(Placement().CurrentParkEntity(), ride.get()) << "the tree is next";
}

// From the street one sees no place for a ride; the camera goes to the one that is offered, and comes no nearer.
TEST_F(PlacingTest, AnOfferedPlaceIsFreeAndSeen) {
    Open();
    // One view from outside the gate, one far off to the side and one inside the park.
    for (const Point look : {Point{32, -20}, Point{2, 60}, Point{32, 12}}) {
        LookAt(look);
        const float distance = CameraUtils::GetParkCamera()->currentZoomDistance;
        Build(RIDE);
        Pass(2);
        // Compared exactly, as the zoom may not be touched at all.
        EXPECT_EQ(CameraUtils::GetParkCamera()->currentZoomDistance, distance);
        ASSERT_TRUE(Placement().InConstructionMode());
        EXPECT_TRUE(Placement().IsValidPlacement()) << look.ToString();
        const engine::Vector2 place = ScreenOf(Placement().CurrentParkEntity()->PositionInGrid());
        // The extra parentheses keep the macro from splitting its argument at the commas inside
        // the braces. Only the corner tile has to be in the picture.
        EXPECT_TRUE((engine::Rect{0, 0, screen.x, screen.y}.Contains(place))) << look.ToString();
        Picture("PlacingFrom" + look.ToString());
        Press("cancelButton");
    }
}

TEST_F(PlacingTest, NothingIsPlacedWhereItDoesNotFit) {
    Open();
    LookAt({32, 20});
    Build(RIDE);
    Press("confirmButton");
    const Point taken = EntityOf(RIDE)->PositionInGrid();
    // Counted after the ride is paid, so any later difference comes from the tree.
    const uint64_t coins = Coins();
    Build("Prop_OakTree");
    Picture("PlacingProp");
    const Point begin = Placement().CurrentParkEntity()->PositionInGrid();
    // The drag itself is not refused: the tree may hover over the ride, but it counts as invalid
    // there.
    DragOver(begin, taken);
    EXPECT_FALSE(Placement().IsValidPlacement());
    Picture("PlacingTaken");
    // Confirming an invalid place does nothing. The tree stays in the hand with its buttons, and
    // only the cancel puts it away, without a charge.
    Press("confirmButton");
    EXPECT_TRUE(HasButtons() && Placement().InConstructionMode());
    EXPECT_EQ(Placed(), 1);
    Press("cancelButton");
    EXPECT_EQ(Placed(), 1);
    EXPECT_EQ(Coins(), coins);
}

}  // namespace
}  // namespace Kelvane::Orvo
