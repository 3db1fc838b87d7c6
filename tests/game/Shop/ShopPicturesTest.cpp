// All that sells something, as the player sees it.
#include "engine/records/Enum.h"
#include "game/HUD/MainHUDView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Shop/DoubleRewardAdView.h"
#include "game/Shop/IAPTriggerManager.h"
#include "game/Shop/PackPurchase.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopOffers.h"
#include "game/Shop/ShopTypes.h"
#include "game/Shop/Views/BundleOfferView.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/Shop/Views/ShopView.h"
#include "game/Shop/Views/VIPMonthlySubscription.h"
#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewManager.h"
#include "services/Store/PlatformStore.h"
#include "tests/game/HUD/EachDevice.h"

namespace Kelvane::Orvo {
namespace {

// Brings the game to a state with something to sell and hands what is on the screen to
// EachDevice::Show, with "Shop" before its name. SetUp prepares a player of level 30 with extra
// tickets, and the three tests then walk through the tabs, the questions asked before a purchase,
// and the special offers. A question is started as a task and stays open while the test goes on,
// so a test has to leave it before the next one. Time moves only through the Pass calls, which let
// a screen settle before it is shown.
class ShopPicturesTest : public EachDevice<EditorTest> {
protected:
    // 28.5 days are 684 hours. Set in the constructor, because SetUp opens the game and the hour
    // has to be known by then.
    ShopPicturesTest() { hoursLater = 24 * 28.5; }  // summer, and a holiday
    void SetUp() override {
        EachDevice::SetUp();
        // A skip in the base's SetUp leaves only that function. Without this return the lines
        // below would go on with a device that is not to be tested.
        if (IsSkipped()) return;
        Account::Instance()->playerLevel = 30;
        // Saved before Reopen, so that the game that opens again finds level 30 on the disk.
        Account::Instance()->SaveAccount();
        Pass(0.5);
        Reopen();  // who is at this level takes part in the season
        ChangeLanguage();
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 2000);
        ViewManager::Instance().RemoveView(View::MainHUDView);  // it opens with the buttons of the level
        MainHUDView::OpenMainHUDView();
        Pass(1);
    }
    void Show(const std::string& name) { EachDevice::Show("Shop" + name); }
    void Back() {
        Host().PressBack();
        PlayScript();
        Pass(1);
    }
    // Leaves the question open, so the caller can touch it and has to call Back afterwards.
    // ShowScreen closes its own view.
    void ShowQuestion(const std::string& packId) {
        engine::StartTask(PackPurchase::Ask(packId));
        Pass(1.5);
        Show("Ask_" + packId);
    }
    void ShowScreen(const char* name, int32_t view) {
        ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = view});
        Pass(1.5);
        Show(name);
        Back();
    }
};

TEST_P(ShopPicturesTest, Tabs) {
    // Both offers begin before the first picture, so the HUD and the tabs are shown with them
    // running.
    Shop::Instance()->Offers().Begin(ShopOffers::COASTERS_HALF_PRICE);
    Shop::Instance()->Offers().Begin(ShopOffers::LEVEL_UP);
    Pass(1);
    Show("HUD");
    using enum ShopCategoryEnum;
    for (const ShopCategoryEnum category : {Offers, CardsPack, Coasters, Coins, Tickets, Hearts, Stamps, ParkExperts, CorpCoins, VIP}) {
        Shop::OpenShopUi(category);
        Pass(1.5);
        Show("Tab" + engine::ToText(category));
    }
}

TEST_P(ShopPicturesTest, Questions) {
    Shop::OpenShopUi(ShopCategoryEnum::Offers);
    Pass(1);
    for (const char* const pack : {"Bundle_CanadaDay_B", "Cards_New", "Pack_Colors", "Stamps_Epic", "Expert_Party"}) {
        ShowQuestion(pack);
        // The comparison with a std::string compares the text; two const char pointers would
        // compare addresses.
        if (pack == std::string("Cards_New")) {
            TapElement(View::ShopDialogView, "infoButton");
            Pass(2);
            Show("Odds");
        }
        Back();
    }
    ShowQuestion(Shop::SUBSCRIPTION_VIP);
    TapElement(View::ShopDialogVIPView, "terms");
    Pass(1);
    Show("Terms");
    // Two steps back: the first leaves the terms, the second the question below them. The odds
    // above need no step of their own, as they are a part of the dialog.
    Back();
    Back();

    // One refusal, meant for Tickets_Roll just below; the bundle at the end is to go through, up
    // to its recap. The cast throws if the store is not the embedded one.
    dynamic_cast<services::EmbeddedStore&>(services::PlatformStore::Instance()).refusals = {services::PurchaseFailure::PaymentDeclined};
    engine::StartTask(PackPurchase::Ask("Tickets_Roll"));
    Pass(1);
    TapElement(View::ShopDialogView, "buy");
    Pass(1);
    Show("Failed");
    Back();
    // SetUp added 2000 tickets, far from 9999, so this falls short and brings up the sign to show.
    // The callback is empty because nothing is to be delivered.
    Wallet::Instance()->Buy({{CurrencyTypeEnum::Ticket, 9999}}, [] {});
    Pass(1);
    Show("Short");
    Back();
    engine::StartTask(PackPurchase::Ask("Bundle_CanadaDay_B"));
    Pass(1);
    TapElement(View::ShopDialogView, "buy");
    Pass(4);
    Show("Recap");
}

TEST_P(ShopPicturesTest, Offers) {
    ShowScreen("CanadaDay", View::CanadaDayView);
    // The choices and the offer for all of them begin before either view of the first day opens,
    // so both views find them running.
    for (const char* const id : ShopOffers::FIRST_DAY_CHOICE) Shop::Instance()->Offers().BeginOnce(id);
    Shop::Instance()->Offers().BeginOnce(ShopOffers::FIRST_DAY);
    ShowScreen("FirstDay", View::Day0StarterView);
    ShowScreen("FirstDayAll", View::Day0StarterAllInOneView);
    IAPTriggerManager::DisplayPurchasePopup(IAPTriggerManager::MISSING_GOLD);
    Pass(2);
    Show("MissingCoins");
    Back();
    engine::StartTask(DoubleRewardAdView::Ask({.videoType = RewardVideoType::DailyLogin, .picture = "Shop/Coins_Bucket"}));
    Pass(1);
    Show("Video");
}

ON_EACH_DEVICE(ShopPicturesTest);

}  // namespace
}  // namespace Kelvane::Orvo
