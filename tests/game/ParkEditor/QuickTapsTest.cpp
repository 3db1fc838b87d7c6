/*
 * A random player taps, drags, builds and interrupts the park editor for up to sixty steps a
 * round, and after each step the player's belongings are counted into a history. The round then
 * ends in one of two ways: the game is reopened and must show the last count, or an earlier
 * photograph of the disk is put back and must match some count in the history. Act returns a word
 * for each deed, and these words form the story printed with a failure. Rounds share one park and
 * one run of dice, so a later round depends on the ones before it.
 */
#include <algorithm>
#include <optional>
#include <random>

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/ParkEditor/ParkEditorView.h"
#include "game/ParkEditor/TerraformToolSelectionView.h"
#include "game/ParkEditor/TerrainPainter.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/Park/DiskPhotograph.h"
#include "tests/game/ParkEditor/Belongings.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

constexpr const char* CARDS[] = {"Flat_MerryGoRound", "Prop_OakTree", "Prop_Fountain", "Resto_BurgerStand", "Shop_BalloonBunch"};

class QuickTapsTest : public EditorTest {
protected:
    // The result lies between 0 and below - 1, so below has to be positive: zero would divide by
    // zero. The cast keeps the remainder unsigned.
    int Random(int below) { return static_cast<int>(dice() % static_cast<uint32_t>(below)); }
    // Columns 28 to 36 and rows 17 to 23, around the tile {32, 20} that each round looks at.
    // Braces evaluate from left to right, so a seed gives the same tile again.
    Point SomeTile() { return {28 + Random(9), 17 + Random(7)}; }

    // The build menu's own rule.
    static bool IsOffered(const std::string& card) {
        // A card with no owned record is offered. Otherwise one must lie in the box, or fewer must
        // be placed than the first limitation allows.
        const auto owned = CardDatabase::GetCardByIdentificationName(card)->ownedCard;
        return !owned || CardInventory::Instance()->GetParkEntityAmountAvailableFromBox(card) > 0 ||
               owned->GetPlacingNumber() < owned->GetPlacingLimitations()[0];
    }

    // One touch, or the start of something; often the next one comes before it has ended.
    std::string Act() {
        // A button that is not shown gets no touch and comes back as "no confirmButton" or the
        // like, so the story also tells of the misses.
        const auto tap = [&](int32_t view, const char* name) {
            if (!IsShown(view, name)) return std::string("no ") + name;
            Host().Tap(FindElement(view, name)->Rect()->WorldRect().Center());
            return std::string(name);
        };
        // An open dialog takes the whole turn. It is accepted two times out of three.
        if (IsOpen(View::GameDialogView)) return tap(View::GameDialogView, Random(3) ? "acceptButton" : "closeButton");
        static constexpr const char* BUTTONS[] = {"confirmButton",   "confirmButton", "cancelButton", "rotateButton",
                                                  "placeMoreButton", "storeButton",   "sellButton",   "colorButton"};
        static constexpr const char* MODE[] = {"exitButton", "tapTypeToggle", "decorationsFilterToggle", "removeAllButton"};
        static constexpr const char* TOOLS[] = {"paintPathToggle", "fenceToggle", "paintGrassToggle", "closeButton"};
        // One number from 0 to 21 picks the deed, and a branch whose view is closed lets it fall
        // through. A 3 taps an editor button if that HUD is open, else a mode button if edit
        // mode's HUD is open, and with none of these views open it builds a card.
        const int what = Random(22);
        if (what < 8 && IsOpen(View::ParkEditorHUDView)) return tap(View::ParkEditorHUDView, BUTTONS[Random(8)]);
        if (what < 4 && IsOpen(View::EditModeHUDView)) return tap(View::EditModeHUDView, MODE[Random(4)]);
        if (what < 5 && IsOpen(View::TerraformToolSelectionHUDView)) return tap(View::TerraformToolSelectionHUDView, TOOLS[Random(4)]);
        if (what < 10 && IsOpen(View::ColorVariationSelectionHUDView)) {
            if (what < 5) return tap(View::ColorVariationSelectionHUDView, "doneButton");
            const engine::SceneObject& colours = *FindElement(View::ColorVariationSelectionHUDView, "cardTemplate")->Parent();
            // Picks a child from index 1 to 8 and leaves out index 0, so the parent needs at least
            // nine children.
            Host().Tap(colours.Children()[static_cast<size_t>(1 + Random(8))]->Rect()->WorldRect().Center());
            return "colour";
        }
        if (what < 11) {
            const char* const card = CARDS[Random(5)];
            if (!IsOffered(card)) return std::string("no ") + card;
            Build(card);
            return card;
        }
        // An 11 that comes while edit mode is already on falls through to the tap on a tile
        // further down.
        if (what == 11 && !ParkEditor::Instance()->GetEditMode()) {
            EventSystem::Dispatch<GameStateEvent::ParkEditorModeState>();
            return "edit mode";
        }
        if (what > 19) {
            EventSystem::Dispatch<GameStateEvent::TerraformEditorState>();
            return "terraform";
        }
        if (what == 13) {
            if (Random(2)) {
                GameDialog::Notice("quit_game__title", "quit_game__confirm_message")->Show();
                return "pop-up";
            }
            // The caller knows this deed by its word "reload" and waits for the park before it
            // counts anything.
            EventSystem::Dispatch<GameStateEvent::ShouldReloadPark>();
            return "reload";
        }
        if (what == 12) {
            Host().PressBack();
            return "back";
        }
        if (what == 14) {
            Host().Minimise();
            Host().Restore();
            return "minimised";
        }
        if (what < 17) {
            Host().Tap(ScreenOf(SomeTile()));
            return "tap";
        }
        // With something in hand the drag begins on its tile, so that the finger lands on it.
        // Otherwise it begins anywhere.
        const ParkEntity* const inHand = ParkEditor::Instance()->Placement().CurrentParkEntity();
        Host().Drag(ScreenOf(inHand ? inHand->PositionInGrid() : SomeTile()), ScreenOf(SomeTile()), 8);
        return "drag";
    }

    // Without SEED the dice start at 1, so each plain run plays the same game. They are not reset
    // between rounds: to see round 3 again, play rounds 0 to 2 first.
    std::mt19937 dice{getenv("SEED") ? static_cast<uint32_t>(atoi(getenv("SEED"))) : 1u};
};

// The game ends in the middle of it all: its window is closed, or it is killed without a word.
TEST_F(QuickTapsTest, NothingIsLostOrPaidTwice) {
    Open();
    Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 20000);
    for (const auto& color : CardDatabase::Catalogue().colorDatabase) color->EnsureCardOwnership();
    // Four rounds cover each ending: 0 reopens at once, 1 and 3 come to rest first, and 2 is
    // killed.
    for (int round = 0; round < (getenv("ROUNDS") ? atoi(getenv("ROUNDS")) : 4); ++round) {
        LookAt({32, 20});
        std::string story;
        // The first entry is counted before any deed, so back() is valid from the start, even if
        // the player leaves the game on the first step.
        std::vector<Belongings> history{Belongings::Count()};
        // Between step 10 and 59, or -1 for a round without a kill. If the player leaves the game
        // earlier, no photograph is taken and the round ends like the others.
        const int killedAt = round % 4 == 2 ? 10 + Random(50) : -1;
        std::optional<DiskPhotograph> killed;
        for (int step = 0; step < 60; ++step) {
            if (step == killedAt) killed.emplace(Host());
            const std::string what = Act();
            story += what + ", ";
            // Between 1 and 14 frames, so the next touch may come while the last one is still at
            // work.
            Frames(1 + Random(14));
            if (what == "reload") {
                ASSERT_TRUE(PassUntilInPark()) << story;
            }
            if (!Park::IsCurrentlyInPark()) break;  // the player has left the game by its own dialog
            const Belongings now = Belongings::Count();
            // Coins may only change together with the count: paying without getting anything, or
            // being paid without giving anything, fails here.
            if (now.count == history.back().count) {
                EXPECT_EQ(now.coins, history.back().coins);
            }
            Belongings::ExpectSoundTiles();
            // The expectations above do not stop the test by themselves. Stopping here keeps the
            // story short, with the guilty deed at its end.
            if (HasFailure()) FAIL() << story;
            history.push_back(now);
        }
        const bool isAtRest = round % 2 && Park::IsCurrentlyInPark();
        if (isAtRest) {
            Pass(3);
            EXPECT_EQ(IsOpen(View::ParkEditorHUDView), ParkEditor::Instance()->Placement().InConstructionMode()) << story;
            history.push_back(Belongings::Count());
        }
        // Asked before the game is reopened, because the brush belongs to the running editor.
        const bool isPainting = Park::IsCurrentlyInPark() && ParkEditor::Instance()->Painter().Brush() != TerrainBrush::None;
        const Belongings left = history.back();
        // The running game has to end before the old disk is put back, or it could still write
        // over it.
        if (killed) {
            End();
            killed->PutBack();
            Open();
            const Belongings found = Belongings::Count();
            // The disk may lag behind the screen, so any moment of the history will do. But all
            // three values must come from the same moment: coins from before a purchase with the
            // building from after it match no entry.
            const auto isSame = [&](const Belongings& b) {
                return b.coins == found.coins && b.placed == found.placed && b.count == found.count;
            };
            EXPECT_TRUE(std::ranges::any_of(history, isSame)) << found.coins << " coins after " << story;
        } else {
            Reopen();
            const Belongings found = Belongings::Count();
            EXPECT_EQ(found.coins, left.coins) << story;
            EXPECT_EQ(found.placed, left.placed) << story;
            EXPECT_EQ(found.count, left.count) << story;
            EXPECT_EQ(found.ground, left.ground) << story;
            // Connections are compared only if the park had time to settle and no brush was in
            // use.
            if (isAtRest && !isPainting) {
                EXPECT_EQ(found.connected, left.connected) << story;
            }
        }
        // The next round would go on in the broken park, so the first failing round is the last.
        if (HasFailure()) return;
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
