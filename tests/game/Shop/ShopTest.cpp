// The shop as a player meets it, by touches.
#include "game/Shop/Shop.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/HUD/MainHUDView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/ShopButton.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/Shop/Views/ShopView.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

using enum CurrencyTypeEnum;

class ShopTest : public EditorTest {
protected:
    void OpenAt(int32_t level) {
        Open();
        Account::Instance()->playerLevel = level;
        MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToFullView);
        Pass(1);
    }
    static bool IsOpen(int32_t view) { return ViewManager::Instance().IsActiveView(view); }
    void TapPack(const std::string& id) {
        for (ShopButton* const button : TheShop().Host().GetAllBelow<ShopButton>()) {
            if (!button->GetPack() || button->GetPack()->identificationName != id || !button->Host().IsActiveInScene()) continue;
            const engine::Rect box = button->Host().Rect()->WorldRect();
            Host().Tap({box.x + box.width / 2, box.y + box.height / 2});
            return PlayScript();
        }
        ADD_FAILURE() << "the shop does not show " << id;
    }
    static ShopView& TheShop() { return *ViewManager::Instance().GetActiveView<ShopView>(View::ShopView); }
};

TEST_F(ShopTest, SellsCoinsForTickets) {
    OpenAt(12);
    Picture("ShopOnHUD");
    TapElement(View::MainHUDView, "shopButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::ShopView));
    Picture("Shop");
    TheShop().SetSelectedCategory(ShopCategoryEnum::Coins);
    Pass(1);
    Picture("ShopCoins");
    Wallet::Instance()->AddCurrencyOfType(Ticket, 100);
    Pass(2);
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency(), coins = Wallet::Instance()->GetSoftCurrency();
    TapPack("Coins_Bucket");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::ShopDialogView));
    Picture("ShopDialog");
    TapElement(View::ShopDialogView, "buy");
    Pass(3);
    Picture("ShopBought");
    EXPECT_LT(Wallet::Instance()->GetHardCurrency(), tickets);
    EXPECT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
}

}  // namespace
}  // namespace Kelvane::Orvo
