#include <filesystem>

#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialog.h"
#include "tests/game/ParkEditor/Belongings.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class AnotherDeviceTest : public EditorTest {
protected:
    // The player closes the game, on the map or in the park, and plays on with the other device, which has what was played there before.
    void ChangeDevice(bool goesToHub) {
        if (goesToHub) GoToHub();
        Host().CloseWindow();
        Pass(5);
        const std::filesystem::path here = Host().DataFolder(), other = here.string() + "-other", aside = here.string() + "-aside";
        End();
        std::filesystem::rename(here, aside);
        if (std::filesystem::exists(other)) std::filesystem::rename(other, here);
        std::filesystem::rename(aside, other);
        hoursLater += 1;
        Open();
        Pass(1);
        if (IsOpen(View::GameDialogView)) TapElement(View::GameDialogView, "acceptButton");  // "Welcome back"
    }
    static auto Everything() {
        return std::tuple(Belongings::Count(), Account::GetPlayerLevel(), Wallet::Instance()->GetHeartCurrency(),
                          Wallet::Instance()->GetHardCurrency());
    }
};

TEST_F(AnotherDeviceTest, APlayerFindsAllThatWasPlayedElsewhere) {
    Open();
    LookAt({32, 20});
    BuildAt("Flat_MerryGoRound", {30, 20});
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Heart, 7);
    for (const char* const card : {"Resto_BurgerStand", "Shop_BalloonBunch"}) {
        const auto before = Everything();
        ChangeDevice(card[0] == 'R');
        EXPECT_EQ(Everything(), before);
        LookAt({32, 20});
        BuildAt(card, card[0] == 'R' ? Point{36, 20} : Point{36, 23});  // the other device does not know of it
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
