/*
 * Takes a park of five buildings through the edit mode: hides some, puts one and then all into the
 * box, restarts the game, builds two again and leaves. What is placed and what is boxed must add
 * up to the same number throughout, and the coins must not change once the park is built. Popups
 * of advice come between the steps and have to be answered before the view below takes a tap.
 */
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Park/Entities/ParkEntityComponent.h"
#include "game/Park/Park.h"
#include "game/ParkEditor/EditMode.h"
#include "game/ParkEditor/EditModeHUDView.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialog.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class EditModeTest : public EditorTest {
protected:
    static constexpr int32_t HUD = View::EditModeHUDView;
    static int32_t Placed() { return Park::Instance()->GetTotalParkEntitiesAmount(); }
    static int32_t Boxed() { return CardInventory::Instance()->GetTotalBoxCount(); }
    void BuildSome() {
        // The money comes first, since building is paid for. The test reads the coins only after
        // this.
        Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 100000);
        LookAt({32, 20});
        BuildAt("Flat_MerryGoRound", {27, 18});
        BuildAt("Resto_BurgerStand", {32, 21});
        BuildAt("Shop_BalloonBunch", {35, 21});
        BuildAt("Prop_OakTree", {31, 18});
        BuildAt("Prop_Fountain", {34, 17});
    }
    // Has to be called outside the edit mode, and leaves its view open with the advice already
    // answered.
    void Enter() {
        EventSystem::Dispatch<GameStateEvent::ParkEditorModeState>();
        Pass(1.5);
        ASSERT_TRUE(IsOpen(HUD));
        Picture("EditModeAdvice");
        TapElement(View::BrisellaMessagePopupView, "ok");
    }
    void Leave() {
        TapElement(HUD, "exitButton");
        // The reminder on leaving comes only while something is still in the box, so there is
        // nothing to tap when it is empty.
        if (Boxed() > 0) TapElement(View::BrisellaMessagePopupView, "ok");
        Pass(2);
        EXPECT_FALSE(ParkEditor::Instance()->GetEditMode());
        EXPECT_FALSE(IsOpen(HUD));
    }
};

TEST_F(EditModeTest, TheWholeParkGoesIntoTheBoxAndOutAgain) {
    Open();
    BuildSome();
    Picture("EditorBuilt");
    const int32_t count = Placed();
    ASSERT_EQ(count, 5);
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    Enter();
    Picture("EditMode");
    MainHUDView::ClearScreen();  // as a purchase does that arrives
    EXPECT_TRUE(IsOpen(HUD));
    TapElement(HUD, "decorationsFilterToggle");
    // The filter hides what is seen of the tree and leaves the entity in the park.
    EXPECT_FALSE(EntityOf("Prop_OakTree")->GetComponent()->GetVisualComponentsParent().IsActiveInScene());
    EXPECT_TRUE(EntityOf("Flat_MerryGoRound")->GetComponent()->GetVisualComponentsParent().IsActiveInScene());
    Picture("EditModeFiltered");
    TapElement(HUD, "decorationsFilterToggle");
    EXPECT_TRUE(EntityOf("Prop_OakTree")->GetComponent()->GetVisualComponentsParent().IsActiveInScene());

    // Switches to taking away by a tap. It is switched back below, before the rest is cleared.
    TapElement(HUD, "tapTypeToggle");
    TapTile({31, 18});
    EXPECT_EQ(Placed(), count - 1);
    EXPECT_EQ(Boxed(), 1);
    Picture("EditModeTapped");
    TapElement(HUD, "tapTypeToggle");

    TapElement(HUD, "removeAllButton");
    TapElement(View::GameDialogView, "acceptButton");
    Pass(6);
    EXPECT_EQ(Placed(), 0);
    // The four that were left and the tree from before: 4 + 1 = 5.
    EXPECT_EQ(Boxed(), count);
    Picture("EditModeEmpty");
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins);
    Reopen();
    Pass(2);
    Picture("EditModeReopened");
    TapElement(View::BrisellaMessagePopupView, "ok");  // "Where were we?"
    Pass(1);
    EXPECT_EQ(Placed(), 0);
    EXPECT_EQ(Boxed(), count);
    LookAt({32, 20});
    // The restart may have led back into the edit mode by itself. Enter would then wait for advice
    // that does not come.
    if (!ParkEditor::Instance()->GetEditMode()) Enter();
    // Both come out of the box, so they cost nothing: 5 - 2 = 3 stay in it, and the coins are
    // still those from the start.
    BuildAt("Flat_MerryGoRound", {28, 17});
    BuildAt("Prop_Fountain", {34, 17});
    EXPECT_TRUE(IsOpen(HUD));
    Leave();
    EXPECT_EQ(Placed(), 2);
    EXPECT_EQ(Boxed(), count - 2);
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins);
}

}  // namespace
}  // namespace Kelvane::Orvo
