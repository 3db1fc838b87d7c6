// The way to a mini-game and back, in an open park.
#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/UiEvents.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/L10N/Localization.h"
#include "game/MiniGames/MiniGame.h"
#include "game/MiniGames/MiniGameData.h"
#include "game/MiniGames/MiniGamePanel.h"
#include "game/MiniGames/MiniGamesDatabase.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/MiniGames/MiniGamesSelectionView.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/Missions/MissionTypes.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/Shop/DoubleRewardAdView.h"
#include "game/Shop/Shop.h"
#include "game/Shop/ShopTables.h"
#include "game/Shop/Views/ShopButton.h"
#include "game/Shop/Views/ShopDialogView.h"
#include "game/Shop/Views/ShopView.h"
#include "game/UI/Widgets/HelpPanel.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/MiniGames/MiniGamesTest.h"

namespace Kelvane::Orvo {
namespace {

// The game used wherever a test doesn't depend on a particular one.
constexpr MiniGameTypeEnum GAME = MiniGameTypeEnum::WhackAMole;

class MiniGamesManagerTest : public MiniGamesTest {
protected:
    // The ride must stand before the choice opens, since a game can't be started without it. The
    // spot lies by the street, so the ride is connected as well.
    void BeginToPlay(MiniGameTypeEnum game, const char* ride) {
        ParkBuilder::Place(ride, {33, 9});
        Pass(2);
        MiniGamesManager::OpenSelection(game);
        Pass(1);
        PressPlay(game);
    }
    // Until it has brought something.
    void PlayToTheFirstMark() {
        BeginToPlay(GAME, "Flat_WackAMole");
        const MiniGame* const game = Open(View::MiniGamesView)->Host().GetBelow<MiniGame>();
        MiniGameHand hand(Host(), GAME, MiniGameHand::Good);
        // The hand waits until the start overlay is gone. A bracket above zero means that the
        // first mark is reached and its reward is due.
        const auto hasMark = [&] {
            if (!IsShown(View::MiniGamesView, "startOverlay")) hand.Play(game->Host());
            return game->GetScore().GetBracket() > 0;
        };
        ASSERT_TRUE(PassUntil(hasMark, 40));
    }
    // The back button only asks; the game ends once the question is accepted, and the result has
    // to follow within three seconds.
    void Leave() {
        Host().PressBack();
        Pass(1);
        Picture("MiniGames3_Leave");
        TapElement(View::GameDialogView, "acceptButton");
        ASSERT_TRUE(PassUntil([] { return IsShown(View::MiniGamesView, "result"); }, 3));
    }
    static uint64_t Coins() { return Wallet::Instance()->GetSoftCurrency(); }

    struct Finished final : engine::Object, IEventObserver {  // as missions count them
        Finished() { EventSystem::Register<ObjectiveEnum>(this); }
        // The comparison adds one for a completed mini-game and zero for any other objective.
        void HandleEvent(const Event& gameEvent, const engine::Data&) override { count += gameEvent == ObjectiveEnum::CompleteMiniGame; }
        int count = 0;
    };
};

TEST_F(MiniGamesManagerTest, APlayBringsItsRewardAndTheNextOneCostsTickets) {
    OpenWithStreet();
    // Without the ride the game is locked. Placing it by the street makes it ready at once, with
    // no step in between.
    EXPECT_EQ(MiniGamesManager::GetRideState(GAME), MiniGamesManager::RideState::NotOwned);
    ParkBuilder::Place("Flat_WackAMole", {33, 9});
    Pass(2);
    ASSERT_EQ(MiniGamesManager::GetRideState(GAME), MiniGamesManager::RideState::Ready);

    InfoPanelView::Open(*EntityOf("Flat_WackAMole"));
    Pass(1);
    Picture("MiniGames1_Ride");
    TapElement(View::InfoPanel, "miniGameButton");
    Pass(1);
    ASSERT_TRUE(Open(View::MinigamesSelectionView));
    Picture("MiniGames1_Choice");
    Open(View::MinigamesSelectionView)->Host().Get<MiniGamesSelectionView>()->UI_ShowHelp();
    Pass(2);
    Picture("MiniGames1_Help");
    auto* const help = Open(View::HelpPanel);
    ASSERT_TRUE(help);
    // The help lies above the choice and has to go before the play button can be pressed.
    help->Close();
    Pass(1);
    PressPlay(GAME);
    ASSERT_TRUE(Open(View::MiniGamesView));
    Pass(4);
    Picture("MiniGames2_Countdown");
    Pass(6);
    // Taken once the countdown is over and before the hand begins, so the gain belongs to this
    // play alone.
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    PlayToTheEnd(GAME, MiniGameHand::Good);
    EXPECT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
    const int32_t best = Manager().GetBestScore(GAME);
    EXPECT_GT(best, 0);
    Picture("MiniGames4_Result");
    TapResult();
    ASSERT_TRUE(Open(View::MinigamesSelectionView));
    EXPECT_FALSE(Open(View::MiniGamesView));
    Picture("MiniGames5_Back");
    // The first play of the day was free; the next one costs three.
    EXPECT_EQ(Manager().GetPrice(GAME).amount, 3u);

    // Best score and price are both read again after a restart, so neither may live in memory
    // only.
    Reopen();
    EXPECT_EQ(Manager().GetBestScore(GAME), best);
    EXPECT_EQ(Manager().GetPrice(GAME).amount, 3u);
    // A whole day asleep brings the free play back while the park stays open.
    Host().Sleep(24 * 3600);
    Pass(5);
    EXPECT_EQ(Manager().GetPrice(GAME).amount, 0u) << "free again on the next day";
}

TEST_F(MiniGamesManagerTest, WhatAMarkHasBroughtStaysWhenTheGameIsClosedInTheMiddle) {
    OpenWithStreet();
    const uint64_t coins = Coins();
    PlayToTheFirstMark();
    EXPECT_GT(Coins(), coins);
    const uint64_t won = Coins();
    // The park is closed without leaving the game, so no result was ever shown. The coins are
    // still there because they are paid when the mark is reached, not at the end.
    Reopen();
    EXPECT_EQ(Coins(), won);
    EXPECT_EQ(Manager().GetPrice(GAME).amount, 3u) << "the free play was this one";
}

TEST_F(MiniGamesManagerTest, WhoLeavesHasWhatWasReached) {
    OpenWithStreet();
    // Registered before the play begins, so that its end can't be missed.
    const auto finished = engine::Make<Finished>();
    const uint64_t coins = Coins();
    PlayToTheFirstMark();
    Leave();
    const uint64_t won = Coins();
    // Play stopped at the first mark, so the gain is exactly the coins of the first reward row for
    // level 12.
    EXPECT_EQ(won - coins, MiniGamesDatabase::GetMiniGameRewardsData(12)[0].GetReward(false).AmountOf(CurrencyTypeEnum::Coin));
    Pass(6);
    TapResult();
    EXPECT_TRUE(Open(View::MinigamesSelectionView));
    // Tapping the result away adds nothing: the reward was already paid.
    EXPECT_EQ(Coins(), won);
    EXPECT_GT(Manager().GetBestScore(GAME), 0);
    // Leaving a game that is under way counts as completing it.
    EXPECT_EQ(finished->count, 1);
    PressPlay(GAME);
    // One second in, the countdown is still running. Leaving now shows a result too, but no
    // mission counts it.
    Pass(1);
    Leave();
    EXPECT_EQ(finished->count, 1) << "that one hadn't begun";
}

TEST_F(MiniGamesManagerTest, WhoOnlyWatchesGetsNothingNotEvenTwice) {
    OpenWithStreet();
    const auto finished = engine::Make<Finished>();
    BeginToPlay(MiniGameTypeEnum::Hammer, "Flat_HammerGame");
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    // The absent player never touches, so the game runs out by itself.
    PlayToTheEnd(MiniGameTypeEnum::Hammer, MiniGameHand::Absent);
    Picture("MiniGames4_Nothing");
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins);
    EXPECT_EQ(Manager().GetBestScore(MiniGameTypeEnum::Hammer), 0);
    // A play without a single point is still a completed one.
    EXPECT_EQ(finished->count, 1);
    Host().PressBack();  // as good as a tap
    Pass(2);
    // With nothing won there is nothing to double, so no video is offered on the way back.
    EXPECT_FALSE(Open(View::DoubleRewardAdView));
    EXPECT_TRUE(Open(View::MinigamesSelectionView));
}

TEST_F(MiniGamesManagerTest, ThePoorestHitRingsNoBellEvenAsTheFirst) {
    OpenWithStreet();
    BeginToPlay(MiniGameTypeEnum::Hammer, "Flat_HammerGame");
    // The tap must come right after the overlay goes: later the needle has moved on from the edge
    // and another zone would be hit.
    ASSERT_TRUE(PassUntil([] { return !IsShown(View::MiniGamesView, "startOverlay"); }));
    Host().Tap({400, 300});  // the needle begins at the edge
    Pass(0.2);
    Picture("MiniGames3_Feather");
    const HammerGameplayData& rules = MiniGamesDatabase::GetHammerGameplayData();
    // The last zone is the poorest, and the texts follow the same order, so the last text must be
    // the title.
    ASSERT_EQ(Open(View::MiniGamesView)->Host().GetBelow<MiniGame>()->GetScore().GetPoints(), rules.scoreZone.back());
    EXPECT_EQ(FindElement(View::MiniGamesView, "scoreTitleText")->Get<engine::Label>()->GetText(), Localized(rules.loc.back()));
}

TEST_F(MiniGamesManagerTest, TheChoiceKnowsWhatWasBoughtInTheShopAboveIt) {
    OpenWithStreet();
    // Enough tickets for the pack, so that the purchase isn't refused.
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 500);
    MiniGamesManager::OpenSelection();
    Pass(1);
    // The shop opens above the choice, which stays open underneath and has to notice the changes
    // by itself.
    Shop::OpenShopUi(ShopCategoryEnum::CardsPack);
    Pass(1);
    // A button may have no pack, so that is asked before its name is read.
    for (ShopButton* const button : Open(View::ShopView)->Host().GetAllBelow<ShopButton>())
        if (button->GetPack() && button->GetPack()->identificationName == "Cards_New") button->ConfirmPurchaseUI();
    Pass(1);
    // Hard currency is the tickets: the same amount is expected in the ticket bar at the end.
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    TapElement(View::ShopDialogView, "buy");
    ASSERT_LT(Wallet::Instance()->GetHardCurrency(), tickets);
    GivePack({{"Flat_WackAMole", 1}});  // as if it were in it
    PassCelebrations();
    TapElement(View::ShopView, "closeButton");
    Pass(2);
    Picture("MiniGames6_Bought");
    const auto panels = Open(View::MinigamesSelectionView)->Host().GetAllBelow<MiniGamePanel>();
    const auto panel = std::ranges::find(panels, GAME, &MiniGamePanel::Game);
    // The ride is owned now but not yet placed, so the panel must have changed its reason for
    // being locked.
    EXPECT_EQ((*panel)->Host().Child("words/lockedMessage")->Get<engine::Label>()->GetText(), Localized("minigames__not_built"));
    // The bar has to show what is left after the purchase, not the amount from when the choice was
    // opened.
    EXPECT_EQ(FindElement(View::MinigamesSelectionView, "ticketBar")->GetBelow<engine::Label>()->GetText(),
              std::to_string(Wallet::Instance()->GetHardCurrency()));
}

// From the choice, which comes back once the ride stands.
TEST_F(MiniGamesManagerTest, ARideThatIsMissingIsPutUp) {
    OpenWithStreet();
    MiniGamesManager::OpenSelection();
    Pass(1);
    // The ride isn't owned yet, so the button leads to finding its card instead of into the game.
    PressPlay(GAME);
    Pass(1);
    Picture("MiniGames6_FindCard");
    EXPECT_FALSE(Open(View::MiniGamesView));
    // Starting again clears whatever that press has opened, before the second case begins.
    Reopen();

    // Owned but not placed is a state of its own: now the play button opens the ride's card.
    Own("Flat_WackAMole");
    EXPECT_EQ(MiniGamesManager::GetRideState(GAME), MiniGamesManager::RideState::NotPlaced);
    MiniGamesManager::OpenSelection();
    Pass(1);
    Picture("MiniGames7_Place");
    PressPlay(GAME);
    ASSERT_TRUE(Open(View::ParkEntityInfoView));
    Picture("MiniGames8_Card");
    // The card's button puts the ride in hand for placing. The choice makes way meanwhile, so that
    // the park can be reached.
    TapElement(View::ParkEntityInfoView, "actionButton");
    Pass(1);
    Picture("MiniGames9_InHand");
    EXPECT_FALSE(Open(View::MinigamesSelectionView));
    ASSERT_TRUE(ParkEditor::Instance()->Placement().CurrentParkEntity());
    // Confirming sets the ride down, and the choice returns without being asked for.
    Press("confirmButton");
    Pass(2);
    Picture("MiniGames10_Stands");
    EXPECT_TRUE(EntityOf("Flat_WackAMole"));
    EXPECT_TRUE(Open(View::MinigamesSelectionView));
    // It was set down where no path reaches it, so owning and placing alone aren't enough to play.
    ASSERT_EQ(MiniGamesManager::GetRideState(GAME), MiniGamesManager::RideState::NotConnected);
    // The choice closes this time and the ride's own panel opens in its place.
    PressPlay(GAME);
    Picture("MiniGames11_WithoutPath");
    EXPECT_FALSE(Open(View::MinigamesSelectionView));
    EXPECT_TRUE(Open(View::InfoPanel)) << "of the ride that lacks a path";
}

}  // namespace
}  // namespace Kelvane::Orvo
