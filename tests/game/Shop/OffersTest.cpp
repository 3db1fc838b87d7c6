// What is on sale when.
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopOffers.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/BundleOfferView.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class OffersTest : public EditorTest {
protected:
    static bool IsOnSale(const std::string& id) {
        const auto pack = Shop::GetShopPackOfId(id);
        return pack && Shop::Instance()->ShouldShowPack(*pack);
    }
    static void SetLevel(int32_t level) { Account::Instance()->playerLevel = level; }
    void SleepUntil(engine::DateTime moment) {
        Host().Sleep((moment - TimeManager::Instance().GetDateTime()).TotalSeconds());
        Frames(2);
    }
};

TEST_F(OffersTest, BeginAndEndOnTheMinuteAlsoOverARestart) {
    OpenPark();
    SetLevel(5);
    EXPECT_FALSE(IsOnSale(ShopOffers::LEVEL_UP));
    EXPECT_TRUE(IsOnSale("Cards_New"));
    Shop::Instance()->Offers().Begin(ShopOffers::LEVEL_UP);
    const auto end = Shop::Instance()->GetOfferEnd(*Shop::GetShopPackOfId(ShopOffers::LEVEL_UP));
    ASSERT_TRUE(end);
    Pass(1);
    Reopen();
    SetLevel(5);
    SleepUntil(*end - engine::TimeSpan::FromMinutes(1));
    EXPECT_TRUE(IsOnSale(ShopOffers::LEVEL_UP));
    EXPECT_FALSE(IsOnSale("Cards_New")) << "it is sold for less";
    SleepUntil(*end + engine::TimeSpan::FromMinutes(1));
    EXPECT_FALSE(IsOnSale(ShopOffers::LEVEL_UP));
    EXPECT_TRUE(IsOnSale("Cards_New"));
}

TEST_F(OffersTest, ComeOneAfterTheOtherAndOnce) {
    OpenPark();
    SetLevel(12);
    const auto offered = [] { return Shop::Instance()->Offers().GetProgressionPack()->identificationName; };
    EXPECT_EQ(offered(), "CardPack_Welcome");
    EXPECT_FALSE(IsOnSale("CardPack_Progression_01"));
    ASSERT_TRUE(Shop::GivePack(*Shop::GetShopPackOfId("CardPack_Welcome"), RewardOrigin::OwnScreen));
    EXPECT_FALSE(IsOnSale("CardPack_Welcome"));
    EXPECT_EQ(offered(), "CardPack_Progression_01");
    Pass(1);
    Reopen();
    SetLevel(12);
    EXPECT_FALSE(IsOnSale("CardPack_Welcome")) << "it is sold once";
    EXPECT_EQ(offered(), "CardPack_Progression_01");
}

// One of the first day's bundles brings another one with the other two.
TEST_F(OffersTest, FollowEachOtherOnTheFirstDay) {
    OpenPark();
    SetLevel(7);
    const std::string all = "Bundle_Day0Offer_OptionA_";
    EXPECT_FALSE(IsOnSale(all + "CollectorDesigner"));
    ASSERT_TRUE(Shop::GivePack(*Shop::GetShopPackOfId(all + "Power"), RewardOrigin::OwnScreen));
    Pass(1);
    Reopen();
    SetLevel(7);
    EXPECT_TRUE(IsOnSale(all + "CollectorDesigner"));
}

TEST_F(OffersTest, HaveScreensOfTheirOwn) {
    Open();
    SetLevel(7);
    for (const char* const id : ShopOffers::FIRST_DAY_CHOICE) Shop::Instance()->Offers().BeginOnce(id);
    ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::Day0StarterView});
    Pass(2);
    Picture("Day0StarterView");
    TapElement(View::Day0StarterView, "buy");
    Pass(1);
    TapElement(View::ShopDialogView, "buy");
    Pass(1);
    EXPECT_TRUE(Shop::IsPackPurchased(ShopOffers::FIRST_DAY_CHOICE[0]));
    EXPECT_FALSE(ViewManager::Instance().IsActiveView(View::Day0StarterView));

    EXPECT_FALSE(IsOnSale(ShopOffers::FIRST_DAY));
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::Day0StarterAllInOneView});
    Pass(1);
    EXPECT_FALSE(ViewManager::Instance().IsActiveView(View::Day0StarterAllInOneView)) << "nothing of it is on sale";
}

// Who pays with money reads each card before.
TEST_F(OffersTest, SellNothingForMoneyThatIsDrawn) {
    OpenPark();
    int32_t forMoney = 0;
    for (const ShopPack& pack : SystemManager::Instance()->GameDataProvider().GetInstances<ShopPack>()) {
        if (pack.priceType != CurrencyTypeEnum::Dollar) continue;
        ++forMoney;
        EXPECT_FALSE(pack.GetReward().IsDrawn()) << pack.identificationName;
    }
    EXPECT_GT(forMoney, 20);
}

}  // namespace
}  // namespace Kelvane::Orvo
