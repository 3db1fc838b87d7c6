/*
 * Plays with the main HUD in a running park and compares its counters and buttons with the wallet,
 * the simulation and the open views. The tests open a park, act by taps, back presses or rewards,
 * let time pass and then look. How much time passes matters, since counters lag behind the real
 * values and panels take the place of buttons for a while.
 */
#include "game/HUD/MainHUDView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/Achievements/AchievementData.h"
#include "game/Achievements/AchievementManager.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/HUD/CollapsibleMenu.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/Markers/ParkEntitiesIconMarkerManager.h"
#include "game/HUD/Markers/ParkEntityIconMarker.h"
#include "game/L10N/Localization.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Park/Bricks/CollectableBrick.h"
#include "game/Park/Entities/ParkEntity.h"
#include "game/Player/Account.h"
#include "game/Player/LevelUpView.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Wallet.h"
#include "game/Simulation/MarketingCampaignsManager.h"
#include "game/Simulation/SimulationManager.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

class MainHUDViewTest : public HUDTest {
protected:
    static std::string Shown(const char* bar) { return FindElement(View::MainHUDView, bar)->GetBelow<engine::Label>()->GetText(); }
    static std::string ShownCoins() { return Shown("softResourcesInfoBar"); }
};

TEST_F(MainHUDViewTest, OpensWithThePark) {
    OpenPark(true);
    Pass(3);
    SavePicture("HUDPark");
    ASSERT_TRUE(MainHUDView::Instance());
}

TEST_F(MainHUDViewTest, KeepsAllOfItsRowOnTheScreenWhenMoneyComesAsItOpens) {
    StartGame();
    ASSERT_TRUE(PassUntilInPark());
    // The money arrives right after the park is reached and before the first Pass, so the counter
    // must widen to eight digits while the HUD is opening. The right edge of the settings button
    // tells whether the row still fits.
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 12'345'678);
    Pass(3);
    EXPECT_LE(FindElement(View::MainHUDView, "settingsButton")->Rect()->WorldRect().Max().x, screen.x);
}

TEST_F(MainHUDViewTest, TheBackButtonRollsUpItsMenuBeforeItAsksToQuit) {
    Open();
    Pass(2);
    TapObject(*MainHUDView::Instance()->Host().GetBelow<CollapsibleMenu>()->Host().Child("more"));
    ASSERT_TRUE(CollapsibleMenu::IsAnyOpen());
    // The first press may only close the menu. The dialog must stay shut until a second press
    // finds no menu open.
    Host().PressBack();
    PlayScript();
    EXPECT_FALSE(CollapsibleMenu::IsAnyOpen());
    EXPECT_FALSE(IsOpen(View::GameDialogView));
    Host().PressBack();
    PlayScript();
    EXPECT_TRUE(IsOpen(View::GameDialogView));
}

TEST_F(MainHUDViewTest, CountsCollectedCoinsWhenTheyHaveFlownToItsCounter) {
    OpenBusyPark();
    EntityOf("Flat_BumperCars")->GetBrick<CollectableBrick>()->FillCash();
    Pass(1);
    const std::string before = ShownCoins();
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    Host().Tap(ScreenOf({33, 14}));
    while (Host().HasScript()) Frames();
    // Short enough that the coins are still flying: the wallet has grown already, while the label
    // keeps its old text until they land.
    Pass(0.4);
    ASSERT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
    EXPECT_EQ(ShownCoins(), before) << "they are still on their way";
    Pass(3);
    EXPECT_EQ(ShownCoins(), Localization::Instance()->StringFormatGameCurrency(Wallet::Instance()->GetSoftCurrency()));
}

// It counts guests slowly, or not at all. What the player reaches by them does not wait for it.
TEST_F(MainHUDViewTest, GuestsCountWithoutIt) {
    OpenBusyPark();
    // With the view removed, it cannot be what advances the achievement.
    ViewManager::Instance().RemoveView(View::MainHUDView);
    Pass(150);
    const AchievementManager& achievements = *AchievementManager::Instance();
    const int32_t guests = SimulationManager::Instance()->GetPeepsInThePark();
    // A crowd is needed first, or equal values could simply be two zeros.
    ASSERT_GT(guests, 50);
    EXPECT_EQ(achievements.GetProgress(*achievements.GetAchievementData("Medal_GuestCount_1")).value, static_cast<uint64_t>(guests));
}

// Rides break and campaigns end while the player is away. The HUD counts slowly, so it has to begin with what is true by then.
TEST_F(MainHUDViewTest, ShowsTheGuestsOfNowToWhoWasAwayForDays) {
    OpenBusyPark();
    MarketingCampaignsManager::Instance()->StartMarketingCampaign(MarketingCampaignState::Free);
    Pass(3);
    const int32_t before = SimulationManager::Instance()->GetPeepsInThePark();
    hoursLater = 48;
    Reopen();
    // Both texts are read straight after reopening, before the simulation starts and time passes.
    // A HUD that began with old values and counted its way to the right ones would be caught here.
    const std::string guests = Shown("peepsInfoBar"), mood = Shown("happinessInfoBar");
    for (const auto& ride : Park::Instance()->GetAllRides()) ASSERT_TRUE(ride->GetBrick<BreakableBrick>()->IsBroken());
    SimulationManager::Instance()->StartSimulation();  // as by a new building
    Pass(3);
    // The number must have changed, or a text from before the absence would pass too.
    EXPECT_LT(SimulationManager::Instance()->GetPeepsInThePark(), before);
    EXPECT_EQ(guests, std::to_string(SimulationManager::Instance()->GetPeepsInThePark()));
    EXPECT_EQ(mood, std::to_string(SimulationManager::GetPeepsSatisfaction()) + "%");
}

TEST_F(MainHUDViewTest, ComesBackWithItsButtonsFromTheCardOfABuilding) {
    Open();
    BuildAt("Flat_MerryGoRound", {33, 17});
    // Goes from tile to panel to card. It returns nothing, as ASSERT_TRUE demands of the function
    // it stands in.
    const auto openCard = [this] {
        TapTile({34, 18});
        Pass(1);
        TapElement(View::InfoPanel, "upgradeButton");
        Pass(1);
        ASSERT_TRUE(IsOpen(View::ParkEntityInfoView));
        EXPECT_FALSE(IsShown(View::MainHUDView, "buildMenuButton"));
    };
    openCard();
    TapElement(View::ParkEntityInfoView, "closeButton");
    Pass(1);
    EXPECT_TRUE(IsShown(View::MainHUDView, "buildMenuButton"));

    openCard();
    // All the XP that the current level needs is added, which is enough whatever the player had
    // already.
    Account::Instance()->AddXP(PlayerLevel::GetXpNeeded(Account::GetPlayerLevel()));  // the feast closes the card
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::LevelUpView); }, 20));
    Pass(1);
    PassCelebrations();  // with its pack
    EXPECT_TRUE(IsShown(View::MainHUDView, "buildMenuButton"));
}

// A panel stands where the buttons are.
// Stars are counted where the coins were. Who empties the HUD meanwhile finds no coins on it.
TEST_F(MainHUDViewTest, NoCounterComesBackToAnEmptyOne) {
    OpenBusyPark();
    const auto isShown = [](const char* bar) { return IsShown(View::MainHUDView, bar); };
    // The round that empties the HUD comes last, because nothing here fills it again. In the first
    // round the coins must return after the stars, in the second they must not.
    for (const bool isEmptied : {false, true}) {
        Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Fame, 100);
        Pass(0.2);
        EXPECT_TRUE(isShown("fameResourcesInfoBar") && !isShown("softResourcesInfoBar"));
        if (isEmptied) MainHUDView::UpdateMainHUDView(UpdateViewCommand::ChangeToEmptyView);
        Pass(4);
        EXPECT_EQ(isShown("softResourcesInfoBar"), !isEmptied);
    }
}

// The icons lie over much of a full park.
TEST_F(MainHUDViewTest, APullThatBeginsOnACoinMovesThePark) {
    OpenBusyPark();
    CollectableBrick& till = *EntityOf("Flat_BumperCars")->GetBrick<CollectableBrick>();
    till.FillCash();
    Pass(1);
    const engine::SceneObject* const icon =
        ParkEntitiesIconMarkerManager::Instance()->GetIconMarker(till.Entity())->Host().Child("regularModeButton");
    // Both places are taken before the drag, since the tile moves with the park.
    const engine::Vector2 coin = icon->Rect()->WorldRect().Center(), before = ScreenOf({33, 14});
    Host().Drag(coin, coin + engine::Vector2(150, 0), 20);
    PlayScript();
    // The pull is 150 wide. The tile has to follow by more than 100, which leaves some slack.
    EXPECT_GT(ScreenOf({33, 14}).x, before.x + 100);
    // A tap would have emptied the till, so cash left in it shows that the icon was not pressed.
    EXPECT_GT(till.Cash(), 1) << "it was no tap";
}

// By the way back first the price closes, then the panel. What was chosen counts.
TEST_F(MainHUDViewTest, APriceIsTakenHoweverItIsClosed) {
    OpenBusyPark();
    const CollectableBrick& till = *EntityOf("Flat_BumperCars")->GetBrick<CollectableBrick>();
    const int32_t price = till.CurrentPrice();
    TapTile({33, 14});
    TapElement(View::InfoPanel, "priceTuningButton");
    TapElement(View::InfoPanel, "priceButtonPlus");
    // The plus changes only what the panel proposes; the till keeps its price until the tuning is
    // closed.
    EXPECT_EQ(till.CurrentPrice(), price);
    Host().PressBack();
    Pass(1);
    EXPECT_TRUE(IsOpen(View::InfoPanel));
    EXPECT_EQ(till.CurrentPrice(), price + 1);
    TapElement(View::InfoPanel, "priceTuningButton");
    // Six more on top of the one already taken: a price of 10 became 11 and ends at 17, this time
    // by closing the whole panel at once.
    for (int i = 0; i < 6; ++i) TapElement(View::InfoPanel, "priceButtonPlus");
    Picture("PriceTooHigh");
    TapElement(View::InfoPanel, "closeButton");
    EXPECT_EQ(till.CurrentPrice(), price + 7);
}

TEST_F(MainHUDViewTest, ItsButtonsMakeRoomForAPanel) {
    Open();
    BuildAt("Prop_Fountain", {33, 17});
    ASSERT_TRUE(IsShown(View::MainHUDView, "buildMenuButton"));
    const auto open = [this] {
        TapTile({33, 17});
        Pass(1);
        ASSERT_TRUE(IsOpen(View::InfoPanel));
        EXPECT_FALSE(IsShown(View::MainHUDView, "buildMenuButton"));
    };
    open();
    TapElement(View::InfoPanel, "closeButton");
    EXPECT_TRUE(IsShown(View::MainHUDView, "buildMenuButton"));
    open();
    // The buttons come back only when the move ends, not when it begins.
    TapElement(View::InfoPanel, "moveButton");
    Pass(1);
    EXPECT_FALSE(IsShown(View::MainHUDView, "buildMenuButton")) << "the fountain is in the hand";
    Press("cancelButton");
    Pass(1);
    EXPECT_TRUE(IsShown(View::MainHUDView, "buildMenuButton"));
}

}  // namespace
}  // namespace Kelvane::Orvo
