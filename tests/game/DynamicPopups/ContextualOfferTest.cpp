// An offer that comes by itself, as its player meets it.
#include "game/Core/Start/SystemManager.h"
#include "game/DynamicPopups/ContextualOfferView.h"
#include "game/Player/Wallet.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/Shop.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "tests/game/Engagement/VisitTest.h"

namespace Kelvane::Orvo {
namespace {

using ContextualOfferTest = VisitTest;

TEST_F(ContextualOfferTest, ComesOnceAmongTheNewsAndSells) {
    secondsAFrame = 0.1;
    // A few days before Canada Day on the first of July, which is why the bundle bought below is
    // Bundle_CanadaDay_B. Another date may bring another offer or none.
    engine::DateTime time(2026, 6, 28, 8);
    OpenAt(time, 8);
    Account::Instance()->Set(&AccountSaveData::loggedInDaysCount, 3);
    Account::Instance()->SaveAccount();
    const auto isOpen = [] { return ViewManager::Instance().IsActiveView(View::ContextualOfferPopupView); };
    const auto comesBack = [&] {
        // The time moves on for good with each call, so every visit is two hours after the one
        // before.
        ComeBackAt(time += engine::TimeSpan::FromHours(2));
        for (int i = 0; i < 6 && !isOpen(); ++i) {
            // Back closes whatever other panel has come up. The loop ends as soon as the offer is
            // open, so the offer itself is not closed by it.
            if (ModalPanelsManager::Instance()->IsPanelDisplayed()) Host().PressBack();
            Pass(1);
        }
        return isOpen();
    };
    // The visit is made before the limit is checked, so the offer has eight visits in which to
    // come.
    int visits = 1;
    while (!comesBack() && visits < 8) ++visits;  // what is news comes first
    ASSERT_TRUE(isOpen());
    Picture("Offer1");
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    TapElement(View::ContextualOfferPopupView, "purchaseButton");
    Pass(1);
    Picture("Offer2_Dialog");
    TapElement(View::ShopDialogView, "buy");
    ASSERT_TRUE(PassUntil([] { return !PackPurchase::IsGoingOn(); }, 30));
    EXPECT_GE(Wallet::Instance()->GetHardCurrency(), tickets + 60);
    EXPECT_TRUE(Shop::IsPackPurchased("Bundle_CanadaDay_B"));
    EXPECT_TRUE(PassUntil([&] { return !isOpen(); }, 5));
    for (int visit = 0; visit < 2; ++visit) EXPECT_FALSE(comesBack()) << "who has it is not asked again";
}

}  // namespace
}  // namespace Kelvane::Orvo
