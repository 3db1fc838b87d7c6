// The shop as a player meets it, by touches.
#include "game/Shop/Shop.h"

#include <algorithm>
#include <cstdlib>
#include <set>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Engagement/EngagementHandler.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/HUD/MainHUDView.h"
#include "game/Loading/WifiWarningView.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/ShopButton.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/Shop/Views/ShopView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ViewManager.h"
#include "services/Ads/Offerwall.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

using enum CurrencyTypeEnum;

// Newer tables from the server, in which all packs are on sale at once, and again and again.
struct AllOnSale final : IGameDataProvider {
    // Copies the rows, as the table given is const, and clears in the copy what ties a pack to a
    // time, a parent, a season, a feature or a park. Prices and rewards stay as they were, so a
    // test can still compare them with what the wallet receives.
    explicit AllOnSale(const TableRows<ShopPack>& table) {
        std::vector<ShopPack> all(table.begin(), table.end());
        for (ShopPack& pack : all) {
            // A pack priced in Ticket becomes active; one with the price type None or
            // OfferwallTapJoy stays in the table but inactive, and the loop over the packs passes
            // it by.
            pack.isActive = pack.priceType != None && pack.priceType != OfferwallTapJoy;
            pack.activeIntervals.clear();
            pack.duration = 0;
            pack.parentPack.clear();
            pack.seasonal = FilterEnum::None;
            pack.oneTime = false;
            pack.feature = FeatureEnum::None;
            pack.parkContext = ShopParkContextEnum::All;
        }
        packs = std::make_shared<const std::vector<ShopPack>>(std::move(all));
    }
    // Replaces the one table and answers null for the other kinds of rows. The pointer returned
    // shares ownership of the vector, so the rows live as long as anyone holds it.
    std::shared_ptr<const void> FindTable(const RowKind& kind, std::string_view) override {
        return kind.type.name == "ShopPack" ? packs : nullptr;
    }
    // Not changed after the constructor. The test walks through the same rows that it gives to the
    // game.
    std::shared_ptr<const std::vector<ShopPack>> packs;
};

class ShopTest : public EditorTest {
protected:
    void OpenAt(int32_t level) {
        Open();
        Account::Instance()->playerLevel = level;
        ViewManager::Instance().RemoveView(View::MainHUDView);  // it opens with the buttons of the level
        MainHUDView::OpenMainHUDView();
        Pass(1);
    }
    static services::EmbeddedOfferwall& Wall() { return dynamic_cast<services::EmbeddedOfferwall&>(services::Offerwall::Instance()); }
    // Reads hasWall while the services are being prepared, so a test has to set it before OpenAt.
    void PrepareServices() override { Wall().hasOffers = hasWall; }
    // Taps the middle of the button that sells the pack: a box at x 100 with a width of 60 is
    // touched at x 130. The touch goes to a place on the screen, as a finger's would. If no such
    // button is visible the test is marked as failed but runs on, so the failure to look at is the
    // first one.
    void TapPack(const std::string& id) {
        for (ShopButton* const button : TheShop().Host().GetAllBelow<ShopButton>()) {
            // The test for a pack comes first, since a button may have none and the next condition
            // reads its name. Inactive buttons are passed over because they cannot be touched.
            if (!button->GetPack() || button->GetPack()->identificationName != id || !button->Host().IsActiveInScene()) continue;
            const engine::Rect box = button->Host().Rect()->WorldRect();
            Host().Tap({box.x + box.width / 2, box.y + box.height / 2});
            return PlayScript();
        }
        ADD_FAILURE() << "the shop does not show " << id;
    }
    // Adds up the copies, so a card with an amount of 0 adds nothing: amounts of 3, 0 and 2 give
    // 5.
    static int32_t CountCards() {
        int32_t count = 0;
        for (const auto& card : CardInventory::Instance()->Cards()) count += card->amount;
        return count;
    }
    // To be called only while the shop is open, because the view is dereferenced at once. A
    // reference should not be kept across closing the shop.
    static ShopView& TheShop() { return *ViewManager::Instance().GetActiveView<ShopView>(View::ShopView); }

    bool hasWall = false;
};

TEST_F(ShopTest, SellsCoinsForTickets) {
    OpenAt(12);
    Picture("ShopOnHUD");
    TapElement(View::MainHUDView, "shopButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::ShopView));
    Picture("Shop");
    TheShop().SetSelectedCategory(ShopCategoryEnum::Coins);
    Wallet::Instance()->AddCurrencyOfType(Ticket, 100);
    Pass(2);
    Picture("ShopCoins");
    // Read after the gift of 100 tickets and before the purchase, so that the purchase alone
    // explains the difference.
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency(), coins = Wallet::Instance()->GetSoftCurrency();
    TapPack("Coins_Bucket");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::ShopDialogView));
    Picture("ShopDialog");
    TapElement(View::ShopDialogView, "buy");
    Pass(3);
    Picture("ShopBought");
    // The price is checked to the ticket: 112 before must leave 77. The 100 added above also keep
    // this unsigned subtraction from wrapping. Of the coins it is only asked that they have grown,
    // so the size of the bucket may change in the tables.
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets - 35);
    EXPECT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
    PassCelebrations();
    Pass(2);
    Picture("ShopAfter");
    TapElement(View::ShopView, "closeButton");
    Pass(1);
    EXPECT_FALSE(IsOpen(View::ShopView));
    Picture("ShopClosed");
}

// A call to the backend has failed, and the sign that tells of it is open too.
TEST_F(ShopTest, GivesTheHudBackBelowTheSignOfALostConnection) {
    OpenAt(12);
    Wallet::Instance()->AddCurrencyOfType(Ticket, 100);
    TapElement(View::MainHUDView, "shopButton");
    Pass(1);
    // The HUD's button is hidden while the shop is open. The last line of the test asks for the
    // same button again, which shows that the HUD has come back.
    EXPECT_FALSE(IsShown(View::MainHUDView, "shopButton"));
    TheShop().SetSelectedCategory(ShopCategoryEnum::Coins);
    Pass(1);
    TapPack("Coins_Bucket");
    Pass(1);
    // Both errors are announced before the purchase that causes them.
    ExpectError("Failed to Upload User Data to Playfab");
    ExpectError("Got error setting user data");
    // Set just before the purchase, so that opening the game and the shop are not disturbed. The
    // static_cast checks nothing and relies on the tests running with the embedded backend.
    static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()).mood.failures = 1;
    TapElement(View::ShopDialogView, "buy");
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::WifiWarningView); }, 10));
    PassCelebrations();
    ASSERT_TRUE(IsOpen(View::WifiWarningView) && IsOpen(View::ShopView));
    // A single press of Back, after which neither the sign nor the shop may be left.
    Host().PressBack();
    Pass(4);
    EXPECT_FALSE(IsOpen(View::ShopView) || IsOpen(View::WifiWarningView));
    EXPECT_TRUE(IsShown(View::MainHUDView, "shopButton"));
}

TEST_F(ShopTest, TellsHowLikelyCardsAre) {
    OpenAt(12);
    Shop::OpenShopUi(ShopCategoryEnum::CardsPack);
    Pass(0.5);
    TapPack("Cards_New");
    Pass(2);
    TapElement(View::ShopDialogView, "infoButton");
    Picture("ShopOdds");
    const auto odds = FindElement(View::ShopDialogView, "odds")->GetAllBelow<engine::Label>();
    // One line beginning with "Rare: " is enough. With no lines at all any_of gives false, so
    // empty odds fail too.
    EXPECT_TRUE(std::ranges::any_of(odds, [](const auto* line) { return line->GetText().starts_with("Rare: "); }));
}

// What is too dear leads to the shop, and the building stays in the hand meanwhile.
TEST_F(ShopTest, LeadsBackToTheBuildingInTheHand) {
    OpenAt(5);
    const auto card = CardDatabase::GetCardByIdentificationName("Flat_Teacups");
    card->EnsureCardOwnershipAndLevel(1, 1);
    Wallet& wallet = *Wallet::Instance();
    Build("Flat_Teacups");
    ASSERT_TRUE(ParkEditor::Instance()->Placement().InConstructionMode());
    // Spends exactly what there is, so 500 coins would become 0. It has to come after Build, so
    // that the building is already in the hand when the money goes.
    ASSERT_TRUE(wallet.Buy({{Coin, wallet.GetSoftCurrency()}}, [] {}));  // something else has taken it all
    Pass(1);
    Press("confirmButton");
    Pass(1);
    // Two shortages lie within each other from here on. The building lacks coins and leads to the
    // Coins tab; the coins there lack tickets and lead to the Tickets tab. Buying tickets returns
    // to Coins, buying coins and closing the shop returns to the building, and then the same
    // confirmButton has to place it.
    ASSERT_TRUE(IsOpen(View::GoToShopView));
    Picture("ShortOfCoins");
    TapElement(View::GoToShopView, "acceptButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::ShopView));
    Picture("ShortOfCoinsShop");
    EXPECT_EQ(TheShop().GetSelectedCategory(), ShopCategoryEnum::Coins);
    TapPack("Coins_Truck");
    Pass(0.5);
    TapElement(View::ShopDialogView, "buy");  // 120 tickets: those are missing too
    Pass(1);
    ASSERT_TRUE(IsOpen(View::GoToShopView));
    TapElement(View::GoToShopView, "acceptButton");
    Pass(1);
    EXPECT_EQ(TheShop().GetSelectedCategory(), ShopCategoryEnum::Tickets);
    TapPack("Tickets_Box");
    Pass(0.5);
    TapElement(View::ShopDialogView, "buy");
    Pass(1);
    PassCelebrations();
    Pass(1);
    EXPECT_EQ(TheShop().GetSelectedCategory(), ShopCategoryEnum::Coins) << "where they were missing";
    TapPack("Coins_Truck");
    Pass(0.5);
    TapElement(View::ShopDialogView, "buy");
    Pass(1);
    PassCelebrations();
    TapElement(View::ShopView, "closeButton");
    Pass(1);
    Picture("ShortOfCoinsBack");
    ASSERT_TRUE(ParkEditor::Instance()->Placement().InConstructionMode());
    // The same touch as before the shop, now with the coins of the truck. EntityOf then shows that
    // the building stands in the park and is no longer just in the hand.
    Press("confirmButton");
    Pass(1);
    EXPECT_TRUE(EntityOf("Flat_Teacups"));
}

// Copies would not help.
TEST_F(ShopTest, SaysWhichStampsAreMissing) {
    OpenAt(20);
    // The loop below raises the level until a merge costs stamps, so the test does not depend on
    // the level at which the tables begin to ask for them.
    const auto card = Own("Shop_GiantTeddyBearStand", 115);
    while (card->entityData->GetStampsCostToMerge() == 0) card->SetLevel(card->Level() + 1);
    ParkEntityInfoView::Show({.cardData = card->entityData, .allowUpgrade = true});
    Pass(1);
    EXPECT_TRUE(IsShown(View::ParkEntityInfoView, "ownedStampsDisplay"));
    TapElement(View::ParkEntityInfoView, "upgradeButton");
    Pass(0.5);
    Picture("ShortOfStamps");
    EXPECT_TRUE(IsOpen(View::GameWarningMessageView));
    EXPECT_FALSE(IsOpen(View::GoToShopView));
    // Looks the button up anew at each call, while off keeps a copy of the colour from before the
    // gifts.
    const auto ground = [] { return FindElement(View::ParkEntityInfoView, "upgradeButton")->Get<engine::Image>()->GetColor(); };
    const engine::Color off = ground();
    Wallet::Instance()->AddCurrencyOfType(Coin, 1'000'000);
    // The stamps have to be of the card's own rarity. No time passes between these gifts and the
    // comparison, so the open view has to follow the wallet at once.
    Wallet::Instance()->AddCurrencyOfType(Wallet::GetStampOfRarity(card->entityData->cardRarity), 10);
    EXPECT_NE(ground(), off) << "they were bought just now";
}

// A card leads to the packs of its kind, and the water park's own money to the tab that only that park has.
TEST_F(ShopTest, LeadsToWhatIsMissing) {
    OpenAt(20);
    const auto accept = [this] {
        Pass(1);
        TapElement(View::GoToShopView, "acceptButton");
        Pass(1);
    };
    // Gives the first pack that is visible, or an empty text if there is none, which then differs
    // from the name expected.
    const auto findFirst = [] {
        for (const ShopButton* const button : TheShop().Host().GetAllBelow<ShopButton>())
            if (button->Host().IsActiveInScene()) return button->GetPack()->identificationName;
        return std::string();
    };
    // The pack has to be the first one visible; the right tab with another pack in front is a
    // failure. The first pair names its type, and the braces after it take theirs from it.
    for (const auto& [card, pack] :
         {std::pair{"Metallic_Loop", "CardPack_Coasters"}, {"Prop_WagonWheel", "Pack_Theme_Western"}, {"Flat_GrandWheel", "Cards_New"}}) {
        SCOPED_TRACE(card);
        Wallet::GotoShopForCard(CardDatabase::GetCardByIdentificationName(card));
        accept();
        EXPECT_EQ(findFirst(), pack);
        TapElement(View::ShopView, "closeButton");
        Pass(1);
    }
    GoToHub();
    OpenFromHub(GameStatusEnum::WaterPark);
    Wallet& wallet = *Wallet::Instance();
    const uint64_t fame = wallet.GetCurrencyOfType(Fame);
    // One more than there is, whatever the park starts with: with 50 the price is 51. Buy has to
    // return false and open the way to the shop, which accept then takes.
    EXPECT_FALSE(wallet.Buy({{Fame, fame + 1}}, [] {}));
    accept();
    EXPECT_EQ(TheShop().GetSelectedCategory(), ShopCategoryEnum::Fame);
    TapPack("Fame_Splash");
    Pass(0.5);
    TapElement(View::ShopDialogView, "buy");
    Pass(1);
    EXPECT_GT(wallet.GetCurrencyOfType(Fame), fame);
}

// The shop has the wall only while there is something on it. What was earned there is paid once, and told in one message.
TEST_F(ShopTest, LeadsToTheWallOfOffers) {
    hasWall = true;
    OpenAt(6);
    Shop::OpenShopUi(ShopCategoryEnum::Tickets);
    Pass(0.5);
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    // Earned before the wall is opened, and after the tickets were counted, so the difference is
    // exactly these 8.
    Wall().earned = 8;
    TapPack("Offer_Wall");
    Pass(1);
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 8);
    ASSERT_TRUE(IsOpen(View::GameDialogView));
    Picture("ShopWall");
    TapElement(View::GameDialogView, "acceptButton");
    Pass(1);
    EXPECT_FALSE(IsOpen(View::GameDialogView));
    TapPack("Offer_Wall");  // it is there again
    Pass(1);
    // Nothing new was earned, so the second visit brings no message. If the 8 were paid again, the
    // tickets would stand at 16 more.
    EXPECT_FALSE(IsOpen(View::GameDialogView));
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 8);
}

// One of each kind, or with EVERY_PACK=1 all that there are.
TEST_F(ShopTest, GivesWhatEachPackPromises) {
    std::set<std::pair<ShopCategoryEnum, CurrencyTypeEnum>> kinds;
    secondsAFrame = 0.1;
    OpenAt(50);
    // Built from the tables in use before the next line replaces them.
    const auto tables = std::make_shared<AllOnSale>(SystemManager::Instance()->GameDataProvider().GetInstances<ShopPack>());
    SystemManager::Instance()->SetOnlineGameData(tables);
    Wallet& wallet = *Wallet::Instance();
    wallet.AddCurrencyOfType(Ticket, 10'000);
    wallet.AddCurrencyOfType(CurrencyTypeEnum::Coin, 100'000'000);
    for (const ShopPack& pack : *tables->packs) {
        // After the first failure the remaining packs are passed over, so that later ones do not
        // fail merely because a dialog was left open.
        if (!pack.isActive || HasFailure()) continue;
        if (pack.identificationName.starts_with("Pack_Colors_")) continue;    // the first of them leaves no colours for the others
        if (pack.identificationName.starts_with("CorpChallenge_")) continue;  // ChallengePackTest buys it
        // A kind is a tab together with a price type, so a second pack for tickets in Coins is
        // left out. The rows passed over above do not get here and so do not use up their kind.
        // Only the presence of EVERY_PACK counts: EVERY_PACK=0 runs them all as well.
        if (!kinds.emplace(pack.shopCategory, pack.priceType).second && !std::getenv("EVERY_PACK")) continue;
        SCOPED_TRACE(pack.identificationName);
        // Assigned for each pack that is bought, so it is also switched off again after bundle A.
        // It has to be set before the pack is opened.
        EngagementHandler::Instance()->IsCanadaDayPriceAActive = pack.identificationName == EngagementHandler::AB_TEST_CANADA_DAY_BUNDLE_A;
        // Packs of the kind Misc have no tab to tap them in, so their question is asked directly.
        const bool hasTab = pack.shopCategory != ShopCategoryEnum::Misc;
        if (hasTab) {
            Shop::OpenShopUi(pack.shopCategory, pack.identificationName);
            Pass(0.5);
            TapPack(pack.identificationName);
        } else {
            engine::StartTask(PackPurchase::Ask(pack.identificationName));
        }
        Pass(0.5);
        Picture("Pack_" + pack.identificationName);
        const bool isSubscription = pack.identificationName == Shop::SUBSCRIPTION_VIP;
        const Reward promised = pack.GetReward();
        std::map<CurrencyTypeEnum, uint64_t> before;
        // Only the promised currencies are noted, and before the purchase, as they cannot be
        // worked out afterwards.
        for (const auto& [currency, amount] : promised.money) before[currency] = wallet.GetCurrencyOfType(currency);
        const int32_t cards = CountCards(), drawn = promised.CountDrawnCards();
        TapElement(isSubscription ? View::ShopDialogVIPView : View::ShopDialogView, "buy");
        Pass(1);
        for (const auto& [currency, amount] : promised.money) {
            // Matters if a pack pays in the currency it costs. With 100 tickets, a price of 35 and
            // a promise of 50, 115 remain, and 115 + 35 reaches 100 + 50. For other currencies
            // nothing is added.
            const uint64_t price = currency == pack.priceType ? static_cast<uint64_t>(pack.price) : 0;
            EXPECT_GE(wallet.GetCurrencyOfType(currency) + price, before[currency] + amount);  // cards beyond use bring coins too
        }
        // An upper bound, since a card drawn beyond use turns into coins and is not counted. The
        // next line checks both directions: cards arrive if they were promised, and none arrive if
        // not.
        EXPECT_LE(CountCards() - cards, drawn + (isSubscription ? 1 : 0));  // its collector comes besides
        EXPECT_EQ(CountCards() > cards, promised.HasCards() || isSubscription);
        EXPECT_TRUE(Shop::IsPackPurchased(pack.identificationName));
        // Cleared away before the next round, whose touches have to reach the shop.
        PassCelebrations();
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
