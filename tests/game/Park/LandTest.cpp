#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/HUD/Markers/ParkExpansionIconMarkerManager.h"
#include "game/Park/World/ParkExpansion.h"
#include "game/Park/World/ParkExpansionManager.h"
#include "game/Park/World/ParkExpansionManagerSaveData.h"
#include "game/Park/World/World.h"
#include "game/Park/World/WorldBlock.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class LandTest : public EditorTest {
protected:
    static ParkExpansionManager& Land() { return *ParkExpansionManager::Instance(); }
};

TEST_F(LandTest, IsBoughtAndBuiltOn) {
    Open();
    Account::Instance()->playerLevel = 2;
    ParkExpansionIconMarkerManager::Instance()->UpdateAllParkExpansionIconMarkerBubbles();
    Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 50000);
    EXPECT_EQ(Land().CountUnlockedParkExpansions(), 4);
    LookAt({32, 34});
    Picture("Land");
    EXPECT_TRUE(Tile({32, 40}).IsLocked());
    EXPECT_FALSE(Tile({32, 31}).IsLocked());

    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    TapTile({37, 36});
    Pass(1);
    Picture("LandOffered");
    engine::SceneObject* const offer = FindElement(View::ParkEntitiesIconMarkersView, "coins");
    ASSERT_TRUE(offer);
    TapElement(View::ParkEntitiesIconMarkersView, "coins");
    EXPECT_EQ(Land().CountUnlockedParkExpansions(), 5);
    EXPECT_EQ(coins - Wallet::Instance()->GetSoftCurrency(), 5200u);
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
    EXPECT_TRUE(Tile({40, 40}).HasParkEntity());
    EXPECT_TRUE(Tile({20, 40}).IsLocked());
}

}  // namespace
}  // namespace Kelvane::Orvo
