/*
 * Paints a ride and checks that its colours and its place stay as the player has left them: after
 * a restart, when a colour comes from a pack while the view is open, when the ride is dragged just
 * before, and in the box. A colour is kept as the name of its card, in separate fields for main
 * and secondary colour, track and train. The tests choose by touch where the view matters and
 * write the fields directly where it does not.
 */
#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/PropData.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntitySaveData.h"
#include "game/ParkEditor/ColorSelectionHUDView.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class ColoursTest : public EditorTest {
protected:
    static constexpr int32_t HUD = View::ColorVariationSelectionHUDView;
    static constexpr const char* RIDE = "Flat_MerryGoRound";
};

TEST_F(ColoursTest, ARideIsPainted) {
    Open();
    LookAt({32, 20});
    // A new player does not own these cards, as the next test asserts, and a locked colour cannot
    // be chosen.
    for (const auto& color : CardDatabase::Catalogue().colorDatabase) color->EnsureCardOwnership();
    BuildAt(RIDE, {30, 18});
    const std::shared_ptr<ParkEntity> ride = EntityOf(RIDE);
    // Two different cards, so that main and secondary colour cannot be mixed up unnoticed.
    const std::string main = CardDatabase::Catalogue().colorDatabase[0]->identificationName;
    const std::string second = CardDatabase::Catalogue().colorDatabase[3]->identificationName;
    ColorSelectionHUDView::Open(*ride);
    Pass(2);
    ASSERT_TRUE(IsOpen(HUD));
    Picture("Colours");
    TapCard(HUD, main);
    EXPECT_EQ(ride->colors.mainColorCardId, main);
    // From the first category button to its neighbour, child 1 of the same parent. It switches the
    // view to the secondary colour, so the next card must leave the main one as it is.
    const engine::SceneObject& first = *FindElement(HUD, "categoryButtons");
    Host().Tap(first.Parent()->Children()[1]->Rect()->WorldRect().Center());
    PlayScript();
    TapCard(HUD, second);
    EXPECT_EQ(ride->colors.mainColorCardId, main);
    EXPECT_EQ(ride->colors.secondaryColorCardId, second);
    Picture("ColoursChosen");
    TapElement(HUD, "doneButton");
    EXPECT_FALSE(IsOpen(HUD));
    Pass(3);
    Reopen();
    LookAt({32, 20});
    // The ride is looked up again, because the pointer from before belongs to the game that was
    // closed.
    EXPECT_EQ(EntityOf(RIDE)->colors.mainColorCardId, main);
    EXPECT_EQ(EntityOf(RIDE)->colors.secondaryColorCardId, second);
    Picture("ColoursKept");
}

// The shop lies over the colours, and so do the cards from it.
TEST_F(ColoursTest, ThoseFromAPackCanBeChosenAtOnce) {
    Open();
    LookAt({32, 20});
    BuildAt(RIDE, {30, 18});
    const auto color = CardDatabase::Catalogue().colorDatabase[0];
    ASSERT_FALSE(color->IsCardOwned());
    ColorSelectionHUDView::Open(*EntityOf(RIDE));
    Pass(2);
    // Either sign on the card, the search or the lock, counts as missing. A colour without a card
    // in the list would give false, so the assertion below also shows that it is there.
    const auto isMissing = [&] {
        for (const BuildMenuCardUI* const card : FindElement(HUD, "scrollList")->GetAllBelow<BuildMenuCardUI>())
            if (card->Entity() == color)
                return card->Host().Child("findTheCard")->IsActive() || card->Host().Child("lockImage")->IsActive();
        return false;
    };
    ASSERT_TRUE(isMissing());
    EXPECT_TRUE(std::ranges::any_of(FindElement(HUD, "scrollList")->GetAllBelow<engine::Label>(), [&](const engine::Label* label) {
        return label->GetText() == BaseCardUI::GetUnlockText(*color);
    })) << "from which level on";
    Picture("ColoursLocked");
    const auto pack = engine::Make<CardPack>();
    pack->AddCard(color, 1);
    // Puts the cards into the inventory. The ceremony after it is what the player sees of that.
    pack->OpenPack(true, *CardInventory::Instance());
    CardInventory::StartOpenPackCeremony(pack, {.answersTouch = true});
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::CeremonyView); }, 20));
    PassCelebrations();
    // The colour view was open all the while and has not been opened again, so it must have taken
    // up the new card by itself.
    EXPECT_FALSE(isMissing());
    Picture("ColoursFromAPack");
}

TEST_F(ColoursTest, ARideStaysWhereThePlayerHasPutItToBePainted) {
    Open();
    LookAt({32, 20});
    BuildAt(RIDE, {30, 18});
    BuildAt("Prop_OakTree", {36, 20});
    HoldTile({31, 19});
    for (const Point tile : {Point{35, 19}, Point{28, 20}}) {  // over the tree first
        const ParkEntity& ride = *EntityOf(RIDE);
        // The finger holds the ride one tile inside its corner, and both ends are shifted by that,
        // so the corner lands on the tile. The first drag goes from {31, 19} to {36, 20}, right
        // onto the tree.
        DragOver(ride.PositionInGrid() + Point{1, 1}, tile + Point{1, 1});
        Press("colorButton");
        const bool isFree = tile == Point{28, 20};
        // Over the tree the colours stay closed and the ride is still bound to {30, 18}, although
        // it is seen at {35, 19}. On free ground the button binds it to the new place and opens
        // them.
        EXPECT_EQ(IsOpen(HUD), isFree);
        EXPECT_EQ(ride.PositionInGrid(), tile);
        EXPECT_EQ(ride.GetBoundPlacement().position, isFree ? tile : Point(30, 18));
    }
}

TEST_F(ColoursTest, ARideKeepsThemInTheBox) {
    Open();
    LookAt({32, 20});
    BuildAt(RIDE, {30, 18});
    const std::shared_ptr<ParkEntity> ride = EntityOf(RIDE);
    ASSERT_TRUE(ride);
    // These need not be real cards: they are compared as plain text. Two different ones show
    // whether track and train are swapped on the way into the box.
    ride->trackColors.mainColorCardId = "A";
    ride->trainColors.mainColorCardId = "B";
    ASSERT_TRUE(CardInventory::Instance()->AddParkEntityInBox(*ride));
    EXPECT_EQ(CardInventory::Instance()->PeekParkEntityDataFromBox(RIDE)->mainTrackColorCardId, "A");
    EXPECT_EQ(CardInventory::Instance()->PeekParkEntityDataFromBox(RIDE)->mainTrainColorCardId, "B");
}

}  // namespace
}  // namespace Kelvane::Orvo
