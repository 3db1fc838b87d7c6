#include "game/Park/Landmarks/Mall.h"
#include "game/Player/Wallet.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

class BackButtonTest : public HUDTest {
protected:
    void PressBack() {
        Host().PressBack();
        PlayScript();
        Pass(1);
    }
};

TEST_F(BackButtonTest, ClosesOneScreenAtATime) {
    Open();
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 100);
    Mall::OpenMall();
    Pass(1);
    TapElement(View::MallView, "rerollButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::GameDialogView));
    PressBack();
    EXPECT_FALSE(IsOpen(View::GameDialogView));
    EXPECT_TRUE(IsOpen(View::MallView));
    PressBack();
    EXPECT_FALSE(IsOpen(View::MallView));
    EXPECT_FALSE(IsOpen(View::GameDialogView));
    PressBack();
    EXPECT_TRUE(IsOpen(View::GameDialogView)) << "to leave the game";
    PressBack();
    EXPECT_FALSE(IsOpen(View::GameDialogView));
}

}  // namespace
}  // namespace Kelvane::Orvo
