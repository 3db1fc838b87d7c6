// The one pack that is only for members of a corporation, while its challenge is on.
#include "game/Corporations/Challenge/CorpChallengeMarketingCampaign.h"
#include "game/Player/Account.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/Shop.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "tests/game/Corporations/CorporationTest.h"

namespace Kelvane::Orvo {
namespace {

class ChallengePackTest : public CorporationTest {
protected:
    void PrepareServices() override {}  // the neighbours live
};

TEST_F(ChallengePackTest, BeginsTheBestCampaignOnce) {
    BeginOn({2026, 5, 28, 12});  // the third day of a challenge
    OpenPark();
    Account::Instance()->playerLevel = 16;
    const auto ask = [this] {
        engine::StartTask(PackPurchase::Ask(CorpChallengeMarketingCampaign::PREMIUM_PACK));
        Pass(1);
    };
    ask();
    EXPECT_TRUE(IsOpen(View::GameWarningMessageView)) << "who is in no corporation can't have it";
    Corporations().SetGroupId(Other{Player()}.Found("Night Owls"), true);
    Pass(3);
    CloseAll();
    ask();
    TapElement(View::ShopDialogView, "buy");
    Pass(2);
    EXPECT_TRUE(Shop::IsPackPurchased(CorpChallengeMarketingCampaign::PREMIUM_PACK));
    EXPECT_EQ(CorpChallengeMarketingCampaign::Instance()->GetRunning(), CorpChallengeMarketingState::Premium);
    ask();
    EXPECT_FALSE(IsOpen(View::ShopDialogView)) << "one runs already";
}

}  // namespace
}  // namespace Kelvane::Orvo
