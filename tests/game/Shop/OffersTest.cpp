// What is on sale when.
#include <algorithm>

#include "engine/core/TimeZone.h"
#include "engine/scene/SceneWorld.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/SoundClip.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Packs/CardPack.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Core/Time/TimeManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/ParkEditor/FenceDialogView.h"
#include "game/Player/Account.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Reward.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopOffers.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/BundleOfferView.h"
#include "game/Shop/Views/ShopButton.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/Shop/Views/ShopView.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class OffersTest : public EditorTest {
protected:
    static bool IsOnSale(const std::string& id) {
        const auto pack = Shop::GetShopPackOfId(id);
        // An id without a row counts as not on sale.
        return pack && Shop::Instance()->ShouldShowPack(*pack);
    }
    static bool IsShown(const std::string& id) {
        // Needs the shop to be open. Buttons that are hidden in the scene are passed over, so a
        // pack counts only if the player can see it.
        for (const ShopButton* const button :
             ViewManager::Instance().GetActiveView<ShopView>(View::ShopView)->Host().GetAllBelow<ShopButton>())
            if (button->Host().IsActiveInScene() && button->GetPack()->identificationName == id) return true;
        return false;
    }
    static void SetLevel(int32_t level) { Account::Instance()->playerLevel = level; }
    void SleepUntil(engine::DateTime moment) {
        // Sleeps for the difference to the game's own clock, so the moment must lie ahead. The
        // frames afterwards let the game notice the new time.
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
    // The end is kept from before the restart, as the measure for the same offer afterwards.
    const auto end = Shop::Instance()->GetOfferEnd(*Shop::GetShopPackOfId(ShopOffers::LEVEL_UP));
    ASSERT_TRUE(end);
    Pass(1);
    Reopen();
    SetLevel(5);
    engine::TimeZone::SetLocal(engine::TimeZone(engine::TimeSpan::FromHours(9)));  // the player has travelled
    // With the clock's zone moved to nine hours, the end must still be the same moment within a
    // second; an end kept in local time would be off by hours.
    EXPECT_NEAR((*Shop::Instance()->GetOfferEnd(*Shop::GetShopPackOfId(ShopOffers::LEVEL_UP)) - *end).TotalSeconds(), 0, 1);
    // Four seconds are left here. The shop is looked at after one of them, and the five that
    // follow carry it over the end while it stays open.
    SleepUntil(*end - engine::TimeSpan::FromSeconds(4));
    EXPECT_TRUE(IsOnSale(ShopOffers::LEVEL_UP));
    EXPECT_FALSE(IsOnSale("Cards_New")) << "it is sold for less";
    Shop::OpenShopUi(ShopCategoryEnum::CardsPack);
    Pass(1);
    EXPECT_TRUE(IsShown(ShopOffers::LEVEL_UP));
    Pass(5);
    EXPECT_FALSE(IsOnSale(ShopOffers::LEVEL_UP));
    EXPECT_FALSE(IsShown(ShopOffers::LEVEL_UP)) << "the open shop has heard of it";
    EXPECT_TRUE(IsShown("Cards_New"));
}

// Each new level brings cards by itself, and in the first levels these are all that there are.
TEST_F(OffersTest, SellNewArrivalsOnceSomeAreNew) {
    OpenPark();
    const auto pack = Shop::GetShopPackOfId("Cards_New");
    // The levels are earned through XP and not set, so that the cards which each level brings are
    // really in the inventory before the pack is compared with it.
    while (Account::GetPlayerLevel() < pack->levelUnlock) {
        Account::Instance()->AddXP(PlayerLevel::GetXpNeeded(Account::GetPlayerLevel()));
        Pass(3);
        PassCelebrations();
    }
    const auto cards = CardPack::CreateCardPack(CardPack::GetCardPackOfPackId(pack->articlePack));
    // A card is new if the inventory has no entry of its name. The pack is made up as for a buyer,
    // and one such card in it is enough.
    const auto isNew = [](const Card& card) { return !CardInventory::Instance()->Contains(card.entityData->identificationName); };
    EXPECT_GT(std::ranges::count_if(cards->cards, isNew), 0);
}

TEST_F(OffersTest, OfTheFirstDaySilenceTheMusicUntilTheyAreLeft) {
    OpenPark();
    SetLevel(6);
    // The music is known only by the path of its clip, so the sources that are playing now are
    // searched for it.
    engine::AudioSource* music = nullptr;
    for (engine::AudioSource* const source : engine::SceneWorld::Get().FindAll<engine::AudioSource>())
        if (source->IsPlaying() && source->clip && source->clip->Path().find("_Music_") != std::string::npos) music = source;
    ASSERT_TRUE(music);
    const float before = music->volume;
    // If the music were silent already, the check for 0 further down would prove nothing.
    ASSERT_GT(before, 0);
    Shop::Instance()->Offers().BeginOnce(ShopOffers::FIRST_DAY);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::Day0StarterAllInOneView});
    // The volume is read some seconds after the screen was asked for, and again some seconds after
    // it was left, so that a gradual change has come to its end.
    Pass(6);
    ASSERT_TRUE(IsOpen(View::Day0StarterAllInOneView));
    EXPECT_EQ(music->volume, 0);
    Host().PressBack();
    Pass(7);
    EXPECT_GE(music->volume, before);
}

TEST_F(OffersTest, AreThereOnTheirDays) {
    OpenPark();
    SetLevel(20);
    const struct {
        const char* pack;
        engine::DateTime moment;  // here it begins or ends
        bool isThereAfter;
    } changes[]{{"Bundle_CanadaDay_B", {2026, 6, 28}, true},    {"Pack_Theme_Western", {2026, 7, 1}, false},
                {"Pack_Theme_SciFi", {2026, 7, 1}, true},       {"Bundle_CanadaDay_B", {2026, 7, 4}, false},
                {"Bundle_IndependenceDay", {2026, 7, 4}, true}, {"Bundle_IndependenceDay", {2026, 7, 9}, false}};
    // Each change is asked about one second before and one second after its moment. The row takes
    // the time as an argument, so the clock need not be moved.
    for (const auto& [pack, moment, isThereAfter] : changes) {
        SCOPED_TRACE(pack);
        for (const bool isAfter : {false, true}) {
            const engine::DateTime asked = moment + engine::TimeSpan::FromSeconds(isAfter ? 1 : -1);
            const auto row = Shop::GetShopPackOfId(pack);
            // True exactly on the side where the pack is there. For one that begins, isThereAfter
            // is true, so a period is expected only after the moment; for one that ends it is
            // false, so only before it.
            EXPECT_EQ(row->GetPeriod(asked).has_value(), isThereAfter == isAfter);
        }
    }
}

TEST_F(OffersTest, ALockedFenceLeadsToThePackOfItsCards) {
    OpenPark();
    SetLevel(20);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({View::FenceDialogView, FilterEnum::Western});
    Pass(1);
    TapElement(View::FenceDialogView, "buyMoreButton");
    Pass(1);
    const auto packs = ViewManager::Instance().GetActiveView<ShopView>(View::ShopView)->Host().GetAllBelow<ShopButton>();
    ASSERT_FALSE(packs.empty());
    // The button leads to the right pack only if that stands first, not just somewhere in the
    // shop.
    EXPECT_EQ(packs.front()->GetPack()->identificationName, "Pack_Theme_Western");
}

TEST_F(OffersTest, ComeOneAfterTheOtherAndOnce) {
    OpenPark();
    SetLevel(12);
    // Asks anew at each call, since the pack changes as soon as the one before it has been given.
    const auto offered = [] { return Shop::Instance()->Offers().GetProgressionPack()->identificationName; };
    EXPECT_EQ(offered(), "CardPack_Welcome");
    EXPECT_FALSE(IsOnSale("CardPack_Progression_01"));
    // Given without the store, because only the order of the packs matters here and not the
    // payment.
    ASSERT_TRUE(Shop::GivePack(*Shop::GetShopPackOfId("CardPack_Welcome"), RewardOrigin::OwnScreen));
    EXPECT_FALSE(IsOnSale("CardPack_Welcome"));
    EXPECT_EQ(offered(), "CardPack_Progression_01");
    Pass(1);
    // The order must come out of the save, so it is looked at again after a restart.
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
    // The screen shows what is on sale, so the bundles have to begin before it is requested.
    for (const char* const id : ShopOffers::FIRST_DAY_CHOICE) Shop::Instance()->Offers().BeginOnce(id);
    ModalPanelsManager::Instance()->RequestDisplay({.viewID = View::Day0StarterView});
    Pass(2);
    Picture("Day0StarterView");
    // The first button of that name belongs to the first bundle, which is why the purchase is
    // looked up at index 0. It leads to the usual dialog, where the purchase is confirmed.
    TapElement(View::Day0StarterView, "buy");
    Pass(1);
    TapElement(View::ShopDialogView, "buy");
    Pass(1);
    EXPECT_TRUE(Shop::IsPackPurchased(ShopOffers::FIRST_DAY_CHOICE[0]));
    EXPECT_FALSE(IsOpen(View::Day0StarterView));

    EXPECT_FALSE(IsOnSale(ShopOffers::FIRST_DAY));
    // Even when it is requested directly, a screen with nothing to sell must not stay open.
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::Day0StarterAllInOneView});
    Pass(1);
    EXPECT_FALSE(IsOpen(View::Day0StarterAllInOneView)) << "nothing of it is on sale";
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
    // Makes sure that the loop has really looked at packs: without any for money it would pass
    // without a single check.
    EXPECT_GT(forMoney, 20);
}

}  // namespace
}  // namespace Kelvane::Orvo
