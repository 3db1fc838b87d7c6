/*
 * Checks that an edit which is disturbed or cut off leaves neither a half-finished change nor a
 * wrong account balance. Flows lists editing sequences as steps, and the test plays them in order,
 * with a pop-up between steps and, at chosen points, an end of the game. What the player owns is
 * counted before and after such an end and has to be the same. The sequences share one park: each
 * relies on what the one before has left there, so they can be neither reordered nor run singly.
 */
#include <functional>
#include <optional>
#include <vector>

#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/Park/World/WorldBlock.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/ParkEditor/TerrainPainter.h"
#include "game/Player/Account.h"
#include "game/ViewManager/GameDialog.h"
#include "tests/game/ParkEditor/Belongings.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* RIDE = "Flat_BumperCars";

class InterruptedTest : public EditorTest {
protected:
    struct Flow {
        const char* name;
        // Counted from 0: with 1, the second step is the last before the end. An empty value
        // equals no step.
        std::optional<size_t> end;  // the step after which the game ends, if any; with EVERY_STEP=1 it does after each
        std::vector<std::function<void()>> steps;
        std::function<bool()> isDone;
    };
    std::vector<Flow> Flows();

    static EntityPlacement& Placement() { return ParkEditor::Instance()->Placement(); }
    // Counts the whole park and the whole box, so the tree is included.
    static bool Has(int32_t placed, int32_t boxed) {
        return Park::Instance()->GetTotalParkEntitiesAmount() == placed && CardInventory::Instance()->GetTotalBoxCount() == boxed;
    }
    static Point Place() { return EntityOf(RIDE)->PositionInGrid(); }
    // Holds a tile one further in than the corner: a ride at {28, 17} is lifted at {29, 18}.
    void PickUp() { HoldTile(Place() + Point{1, 1}); }
    // The finger stays down until the step after this one.
    void Draw(Point from, Point to) {
        const engine::Vector2 begin = ScreenOf(from), end = ScreenOf(to);
        Host().Press(begin);
        // Ten even moves, the last of which lands exactly on the end. No release follows and no
        // extra time passes, so the next event meets a drag still under way.
        for (int i = 1; i <= 10; ++i) Host().Move(begin + (end - begin) * (static_cast<float>(i) / 10));
        while (Host().HasScript()) Frames();
        finger = end;
    }
    void LiftFinger() {
        // The finger is forgotten in the moment it is lifted. A second call releases nothing and
        // only plays on.
        if (finger) Host().Release(*std::exchange(finger, std::nullopt));
        PlayScript();
    }

    // The message opens while the finger may still be down, and the finger is lifted over it. The
    // edit underneath has to cope with that, and the message must still close by its button.
    void PopUp() {
        BrisellaMessagePopupView::Open({.titleId = "quit_game__title", .messageId = "quit_game__confirm_message"});
        Pass(0.3);
        LiftFinger();
        TakeAdvice();
        EXPECT_FALSE(IsOpen(View::BrisellaMessagePopupView));
    }
    void Reload() {
        // The finger stays down until the park is gone, then lifts while the game is loading.
        // Loading may end in the park or in the hub; from the hub the park has to be opened again.
        SystemManager::Instance()->ReloadGame();
        ASSERT_TRUE(PassUntil([] { return !Park::IsCurrentlyInPark(); }));
        LiftFinger();
        ASSERT_TRUE(PassUntil([] { return Park::IsCurrentlyInPark() || IsInHub(); }));
        if (IsInHub()) OpenFromHub();
        LetNewsPass();
    }
    void CloseAndReopen() {
        // The touch ended with the game. Without this, a later LiftFinger would release a press
        // that the new game has never seen.
        finger.reset();
        Reopen();
    }
    // Counts, ends the game, counts again. The flag flips on each call and starts as true, so the
    // first end is a reload, the second a close and reopen, and so on in turn. A failed ASSERT
    // inside those two only leaves them, hence the check before going on.
    void LeaveAndReturn() {
        const Belongings left = Belongings::Count();
        (isClosed = !isClosed) ? CloseAndReopen() : Reload();
        if (HasFatalFailure()) return;
        const Belongings found = Belongings::Count();
        EXPECT_EQ(found.coins, left.coins);
        EXPECT_EQ(found.placed, left.placed);
        EXPECT_EQ(found.count, left.count);
        EXPECT_EQ(found.ground, left.ground);
        Belongings::ExpectSoundTiles();
        ExpectEmptyHand();
        Pass(1);  // an interrupted edit is told
        TakeAdvice();
        LookAt({32, 20});
    }
    static void ExpectEmptyHand() {
        EXPECT_FALSE(Placement().InConstructionMode());
        EXPECT_EQ(ParkEditor::Instance()->Painter().Brush(), TerrainBrush::None);
        for (const int32_t view :
             {View::ParkEditorHUDView, View::TerraformToolSelectionHUDView, View::ColorVariationSelectionHUDView, View::GameDialogView})
            EXPECT_FALSE(IsOpen(view)) << view;
    }
    // Whoever has one more has paid it, whoever has one less got half of that back.
    void ExpectPaid(const Belongings& begin, const Belongings& now) const {
        // A ride missing from the map counts as 0, since at would throw.
        const auto rides = [](const Belongings& all) { return all.count.contains(RIDE) ? all.count.at(RIDE) : 0; };
        const int32_t more = rides(now) - rides(begin);
        // With a price of 101, one ride more means 101 coins less, and one ride less gives back
        // (101 + 1) / 2 = 51. Moving, storing and painting must leave the coins as they were.
        EXPECT_EQ(now.coins, more > 0 ? begin.coins - price : more < 0 ? begin.coins + (price + 1) / 2 : begin.coins);
    }

    uint64_t price = 0;
    std::optional<engine::Vector2> finger;
    bool isClosed = true;
};

// A pop-up comes after each step. Each flow begins where the one before has ended. A tree stands there from the beginning.
std::vector<InterruptedTest::Flow> InterruptedTest::Flows() {
    const auto button = [this](const char* name) { return [this, name] { Press(name); }; };
    const auto tool = [this](const char* name) { return [this, name] { Terraform(name); }; };
    const auto accept = [this] { TapElement(View::GameDialogView, "acceptButton"); };
    const auto pickUp = [this] { PickUp(); };
    const auto choose = [this] { Build(RIDE); };
    // Takes the position when the step runs, not when the list is made; there is nothing in the
    // hand yet at that time.
    const auto drag = [this](Point to) { return [this, to] { Draw(Placement().CurrentParkEntity()->PositionInGrid(), to); }; };
    const auto draw = [this] { Draw({30, 23}, {35, 23}); };
    const auto close = [this] { TapElement(View::TerraformToolSelectionHUDView, "closeButton"); };
    // Taps directly instead of through TapElement, whose half second of waiting would let the rest
    // go into the box too. It returns as soon as the number has dropped, so the end comes in the
    // middle of the boxing.
    const auto removeSome = [this] {  // the next ones follow a frame later
        const int32_t before = Park::Instance()->GetTotalParkEntitiesAmount();
        Host().Tap(FindElement(View::GameDialogView, "acceptButton")->Rect()->WorldRect().Center());
        EXPECT_TRUE(PassUntil([&] { return Park::Instance()->GetTotalParkEntitiesAmount() < before; }, 3));
    };
    // Six seconds let the boxing finish before edit mode is left.
    const auto leave = [this] {
        Pass(6);
        TapElement(View::EditModeHUDView, "exitButton");
        TakeAdvice();
        Pass(1);
    };
    // The template itself may be hidden, which FindElement allows. The touch goes to the fourth
    // child of its parent, so the list needs at least four.
    const auto paint = [this] {
        Host().Tap(
            FindElement(View::ColorVariationSelectionHUDView, "cardTemplate")->Parent()->Children()[3]->Rect()->WorldRect().Center());
        PlayScript();
    };
    const auto chooseFence = [this] {
        Account::Instance()->playerLevel = 12;
        Terraform("fenceToggle");
    };
    // Placed and boxed, from one tree: placing makes it 2 and 0, storing 1 and 1, taking out 2 and
    // 0, boxing all 0 and 2, building anew 1 and 1, selling 0 and 1. The drawn line from {30, 23}
    // to {35, 23} crosses {32, 23}, the tile that is asked about afterwards.
    return {
        {"placing",
         1,
         {choose, drag({28, 17}), button("rotateButton"), button("confirmButton")},
         [] {
             return Has(2, 0) && Place() == Point{28, 17};
         }},
        {"moving",
         {},
         {pickUp, drag({29, 18}), button("confirmButton")},
         [] {
             return Has(2, 0) && Place() == Point{29, 18};
         }},
        {"colouring",
         1,
         {[this] {
              ColorSelectionHUDView::Open(*EntityOf(RIDE));
              Pass(2);
          },
          paint, [this] { TapElement(View::ColorVariationSelectionHUDView, "doneButton"); }},
         [] { return !EntityOf(RIDE)->colors.mainColorCardId.empty(); }},
        {"storing", {}, {pickUp, button("storeButton"), accept}, [] { return Has(1, 1); }},
        {"taking out", {}, {choose, button("confirmButton")}, [] { return Has(2, 0); }},
        {"painting a path",
         {},
         {tool("paintPathToggle"), draw, close},
         [] {
             return Tile({32, 23}).IsWalkablePath();
         }},
        {"erasing it",
         {},
         {tool("paintGrassToggle"), draw, close},
         [] {
             return !Tile({32, 23}).IsWalkablePath();
         }},
        {"fencing",
         1,
         {chooseFence, draw, close},
         [] {
             return Tile({32, 23}).HasFence();
         }},
        {"boxing all",
         2,
         {[this] { EnterEditMode(); }, [this] { TapElement(View::EditModeHUDView, "removeAllButton"); }, removeSome, leave},
         [] { return Has(0, 2); }},
        {"building anew",
         {},
         {[this] { EnterEditMode(); }, choose, [this, leave] { Press("confirmButton"), leave(); }},
         [] { return Has(1, 1); }},
        {"selling", 2, {pickUp, button("sellButton"), accept}, [] { return Has(0, 1); }},
    };
}

TEST_F(InterruptedTest, NoEditIsHalfDone) {
    OpenPark();
    LookAt({32, 20});
    for (const auto& color : CardDatabase::Catalogue().colorDatabase) color->EnsureCardOwnership();
    // Saved at once, because the colours have to outlast the coming ends of the game.
    CardInventory::Instance()->SaveCardInventory();
    BuildAt("Prop_OakTree", {35, 18});
    // Taken into the hand only to read its price, then given back.
    Build(RIDE);
    price = Placement().CurrentParkEntity()->GetPlacingCost(true);
    ASSERT_GT(price, 0u);
    Press("cancelButton");
    for (const Flow& flow : Flows()) {
        const Belongings begin = Belongings::Count();
        const size_t steps = flow.steps.size();
        // Each round plays the flow from its first step up to last. Placing has four steps and its
        // end at 1: rounds 0 and 2 are skipped, round 1 breaks off after the drag, round 3 runs
        // through. Selling has its end at its final step, so it is played once and judged after
        // the return.
        for (size_t last = 0; last < steps; ++last) {
            // EVERY_STEP counts as soon as it is set, whatever its value.
            const bool isLeft = last == flow.end || getenv("EVERY_STEP");
            if (!isLeft && last + 1 < steps) continue;
            SCOPED_TRACE(std::string(flow.name) + " until step " + std::to_string(last));
            for (size_t i = 0; i <= last && !HasFailure(); ++i) {
                flow.steps[i]();
                // No pop-up before an end: the game has to stop right in the state the step has
                // left.
                if (i < last || !isLeft) PopUp();
            }
            ExpectPaid(begin, Belongings::Count());
            if (isLeft && !HasFailure()) LeaveAndReturn();
            // The next flow would start from a park that is not as it expects.
            if (HasFailure()) return;
        }
        ASSERT_TRUE(flow.isDone()) << flow.name;
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
