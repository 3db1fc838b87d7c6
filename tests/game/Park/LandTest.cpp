/*
 * Buys land the way a player does and checks that it stays bought, then checks how saved records
 * of land are converted. The first test is one long story whose steps build on each other: refuse
 * land far away, offer land next door, pay, build on it, reopen, and compare the loaded park with
 * its record. The second needs no park and feeds handmade records straight to MoveTo. Both rest on
 * ParkExpansionManagerSaveData, which holds what is locked.
 */
#include <set>

#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkersView.h"
#include "game/HUD/Markers/ParkExpansionIconMarkerManager.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/ParkExpansionManagerSaveData.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Tutorial/TutorialElements.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class LandTest : public EditorTest {
protected:
    static ParkExpansionManager& Land() { return *ParkExpansionManager::Instance(); }
};

TEST_F(LandTest, IsBoughtAndBuiltOn) {
    Open();
    // The level is set behind the game's back, so the land markers are brought up to date by hand.
    Account::Instance()->playerLevel = 2;
    ParkExpansionIconMarkerManager::Instance()->UpdateAllParkExpansionIconMarkerBubbles();
    Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 50000);
    EXPECT_EQ(Land().CountUnlockedParkExpansions(), 4);
    LookAt({32, 34});
    Picture("Land");
    EXPECT_TRUE(Tile({32, 40}).IsLocked());
    EXPECT_FALSE(Tile({32, 31}).IsLocked());
    LookAt({8, 56});
    TapTile({8, 56});
    Pass(1);
    Picture("LandFarAway");
    EXPECT_FALSE(IsShown(View::ParkEntitiesIconMarkersView, "tickets")) << "it touches nothing of the player's";
    LookAt({34, 47});  // the touched tile is in the corner with the buttons for building

    // Read after the gift above and before the purchase, so the difference is the price alone. The
    // tree is built after the comparison and does not disturb it.
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    TapTile({37, 46});
    Pass(1);
    Picture("LandOffered");
    engine::SceneObject* const offer = FindElement(View::ParkEntitiesIconMarkersView, "coins");
    ASSERT_TRUE(offer);
    for (const char* const price : {"coins", "tickets"})
        EXPECT_TRUE(TutorialElements::IsInReach(*FindElement(View::ParkEntitiesIconMarkersView, price)->Rect())) << price;
    TapElement(View::ParkEntitiesIconMarkersView, "coins");
    EXPECT_EQ(Land().CountUnlockedParkExpansions(), 5);
    EXPECT_EQ(coins - Wallet::Instance()->GetSoftCurrency(), 5200u);
    // This tile was never tapped: the purchase opens the whole piece of land that also holds {37,
    // 46}.
    EXPECT_FALSE(Tile({40, 40}).IsLocked());
    Picture("LandBought");
    BuildAt("Prop_OakTree", {40, 40});
    Pass(3);
    if (MakesPictures()) {
        CameraUtils::GetParkCamera()->SetZoomDistance(40);
        LookAt({32, 24});
        Picture("LandFromFar");
    }
    Reopen();
    EXPECT_EQ(Land().CountUnlockedParkExpansions(), 5);
    // The ids of the open land in the loaded park are held against those worked out from the saved
    // record and the game's tables. As sets they compare without regard to order.
    std::set<int32_t> owned, recorded;
    for (const auto& land : Land().GetParkExpansions())
        if (!land->IsLocked()) owned.insert(land->Id());
    for (const ParkExpansionData& row : ParkExpansionManager::GetUnlockedExpansions(SystemManager::Instance()->GameDataProvider(),
                                                                                    *ParkExpansionManagerSaveData::LoadSaveData()))
        recorded.insert(row.Id);
    EXPECT_EQ(recorded, owned) << "the device is asked for what was bought, wherever the park lies in the table";
    EXPECT_TRUE(Tile({40, 40}).HasParkEntity());
    // The neighbouring land must not have been opened along with it.
    EXPECT_TRUE(Tile({20, 40}).IsLocked());
}

// Old records named the land by numbers, and had few entries. So have those of small parks.
TEST(LandRecordTest, OnlyOldOnesAreConverted) {
    ParkExpansionManagerSaveData small, old;
    // Each row gives a number, whether it is locked, and a place. The open piece is at {0, 0} and
    // the locked one at {16, 0}. The park is 2 pieces wide, so moving it to 2 changes nothing.
    small.parkExpansionSaveDatas = {{-1, false, 0, 0}, {-1, true, 16, 0}};
    small.MoveTo(2);
    EXPECT_EQ(small.parkExpansionSaveDatas.size(), 2u);
    EXPECT_EQ(small.IsLocked({16, 0}), true);
    for (int opening = 0; opening < 2; ++opening) {  // the record may not have been saved since the first
        // Going from 2 to 4 puts one more piece on the left, so places shift by 16: the open piece
        // is now found at {16, 0} and the locked one at {32, 0}. The second round must leave them
        // there, where another shift would carry the open one on to {32, 0}.
        small.MoveTo(4);
        EXPECT_EQ(small.IsLocked({16, 0}), false);
        EXPECT_EQ(small.IsLocked({32, 0}), true);
    }
    old.parkExpansionSaveDatas = {{1, false}, {2, true}};  // beside the four at the gate
    old.MoveTo(4);
    // Two rows named by number and the four at the gate make 6. {0, 0} is expected open as number
    // 1 is, and {48, 0} locked as number 2 is, while {16, 16} was in no row.
    EXPECT_EQ(old.parkExpansionSaveDatas.size(), 6u);
    EXPECT_EQ(old.IsLocked({0, 0}), false);
    EXPECT_EQ(old.IsLocked({48, 0}), true);
    EXPECT_EQ(old.IsLocked({16, 16}), false);
}

}  // namespace
}  // namespace Kelvane::Orvo
