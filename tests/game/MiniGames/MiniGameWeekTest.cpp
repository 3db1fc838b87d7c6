// The week of the mini-games, from its first score to the prize.
#include "engine/scene/SceneObject.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/MiniGames/Event/MiniGameEventLeaderboardView.h"
#include "game/MiniGames/Event/MiniGameEventManager.h"
#include "game/MiniGames/Event/MiniGameEventResultDialogView.h"
#include "game/MiniGames/MiniGamesSelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "services/PlayFab/EmbeddedPlayFab.h"
#include "tests/game/MiniGames/MiniGamesTest.h"

namespace Kelvane::Orvo {
namespace {

using enum MiniGameTypeEnum;

class MiniGameWeekTest : public MiniGamesTest {
protected:
    MiniGameWeekTest() { BeginOn(); }
    // The cast isn't checked at run time: it holds only while the tests run against the embedded
    // server.
    static services::EmbeddedPlayFab& Server() { return static_cast<services::EmbeddedPlayFab&>(services::PlayFabClientAPI::Instance()); }
    static MiniGameEventManager& Event() { return *MiniGameEventManager::Instance(); }
    static uint64_t Tickets() { return Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Ticket); }
    static uint64_t Hearts() { return Wallet::Instance()->GetCurrencyOfType(CurrencyTypeEnum::Heart); }
    // The hours are set before Reopen so that the new start already sees the later time. The level
    // is written afterwards, to the account that then exists.
    void ReopenAfter(double hours) {
        hoursLater = hours;
        Reopen();
        Account::Instance()->playerLevel = 12;
        Pass(3);
    }
    // Needs the fortune teller's ride in the park, and leaves the result behind so that the caller
    // can go on.
    void PlayFeatured() {
        MiniGamesManager::OpenSelection(FortuneTeller);
        Pass(1);
        PressPlay(FortuneTeller);
        PlayToTheEnd(FortuneTeller, MiniGameHand::Good);
        TapResult();
    }
};

// The first of June 2026 lies in the week of the fortune teller.
TEST_F(MiniGameWeekTest, WhoPlaysGetsAPrizeOnceAlsoWhenTheGameWasClosedOverItsEnd) {
    // The ride is placed before the event is looked at, because PlayFeatured can't start the game
    // without it.
    OpenWithStreet();
    ParkBuilder::Place("Flat_FortuneTeller", {33, 9});
    Pass(3);
    ASSERT_TRUE(Event().HasAnActiveEvent());
    EXPECT_TRUE(Event().IsMiniGameSelected(FortuneTeller));
    EXPECT_FALSE(Event().IsMiniGameSelected(Arcade));
    EXPECT_FALSE(Event().HasPlayedCurrentEvent());
    PlayFeatured();
    EXPECT_TRUE(Event().HasPlayedCurrentEvent());
    Picture("MiniGameWeek1_Played");

    ReopenAfter(72);  // the neighbours have played too
    EXPECT_TRUE(Event().HasPlayedCurrentEvent());
    MiniGamesManager::OpenSelection(FortuneTeller);
    Pass(2);
    Picture("MiniGameWeek1_Choice");
    TapElement(View::MinigamesSelectionView, "boardButton");
    Pass(2);
    ASSERT_TRUE(Open(View::MiniGameEventLeaderboardView));
    Picture("MiniGameWeek2_Ranking");
    TapElement(View::MiniGameEventLeaderboardView, "prizeImage");
    Pass(0.5);
    Picture("MiniGameWeek2_Tooltip");
    TapElement(View::MiniGameEventLeaderboardView, "ownRow");
    Picture("MiniGameWeek2_AroundPlayer");
    // The second category holds last week's ranking. Its "unselected" child is tapped, as that is
    // the part on show while another category is chosen.
    TapObject(*Open(View::MiniGameEventLeaderboardView)->Host().GetAllBelow<CategoryButton>().at(1)->Host().Child("unselected"));
    Pass(2);
    Picture("MiniGameWeek3_LastWeek");
    TapElement(View::MiniGameEventLeaderboardView, "closeButton");
    Pass(1);
    EXPECT_TRUE(Open(View::MinigamesSelectionView));

    // A full week later the old event is over, and its prize has to come by itself after the
    // start.
    ReopenAfter(7 * 24);
    ASSERT_TRUE(PassUntil([] { return Open(View::MinigameEventResultsPopupView) != nullptr; })) << "no prize comes";
    Pass(2);
    Picture("MiniGameWeek4_Prize");
    // The new week already runs while the old prize is still unclaimed, and it starts without a
    // play.
    EXPECT_FALSE(Event().HasPlayedCurrentEvent());
    EXPECT_TRUE(Event().IsMiniGameSelected(WaterGun));
    // Read before the claim, so the rise can only come from the button.
    const uint64_t tickets = Tickets();
    TapElement(View::MinigameEventResultsPopupView, "claimButton");
    EXPECT_GT(Tickets(), tickets);
    Pass(10);
    Picture("MiniGameWeek5_Claimed");

    // The claim has to outlast a restart; twenty seconds give a repeated prize time to appear.
    Reopen();
    Pass(20);
    EXPECT_FALSE(Open(View::MinigameEventResultsPopupView)) << "it comes again";
}

// It closes an hour before midnight and opens half an hour after it.
TEST_F(MiniGameWeekTest, TheNextWeekBeginsInTheOpenPark) {
    // Six days, ten hours and 54 minutes in, the event still runs. The twelve minutes passed below
    // carry it over the close.
    hoursLater = 6 * 24 + 10.9;
    // With a second to each frame, those twelve minutes are 720 frames.
    secondsAFrame = 1;
    OpenWithStreet();
    Pass(10);
    ASSERT_TRUE(Event().HasAnActiveEvent());
    // A score is enough to take part, so no game needs to be played here.
    Event().AddScore(30);
    Pass(12 * 60);
    EXPECT_FALSE(Event().HasAnActiveEvent());
    // The prize comes in the gap between two weeks, within the hour, while no event is active.
    ASSERT_TRUE(PassUntil([] { return Open(View::MinigameEventResultsPopupView) != nullptr; }, 3600)) << "no prize comes";
    EXPECT_FALSE(Event().HasAnActiveEvent());
    TapElement(View::MinigameEventResultsPopupView, "claimButton");
    // Half an hour more reaches past the opening, and the player begins the new week without a
    // score.
    Pass(30 * 60);
    EXPECT_TRUE(Event().IsMiniGameSelected(WaterGun));
    EXPECT_FALSE(Event().HasPlayedCurrentEvent());
}

// The backend has prizes for the first thousand.
TEST_F(MiniGameWeekTest, WhoStandsBehindThePrizesGetsThePackOfTheGameOnce) {
    OpenWithStreet();
    Pass(3);
    services::Database& data = Server().Storage();
    data.Together([&] {
        // Whole weeks since the first of January 2024, a Monday. The first of June 2026 is day
        // 882, which makes week 126. The rivals must be stored under the week in which the player
        // scores, or they wouldn't stand in the same ranking.
        const auto week = static_cast<int64_t>((Host().UtcNow() - engine::DateTime(2024, 1, 1)).TotalDays()) / 7;
        // With 1000 points each, the 1100 rivals push the player's 30 points to place 1101, behind
        // the last prize.
        for (int i = 0; i < 1100; ++i) {
            const std::string id = "AA" + std::to_string(i);
            data.Run("INSERT INTO players(id, name, country, created, lastLogin) VALUES(?, ?, 'CA', 0, 0)", {id, id});
            data.Run("INSERT INTO statistics VALUES('MiniGameEvent', ?, ?, 1000)", {week, id});
        }
    });
    Event().AddScore(30);
    Pass(5);
    const uint64_t before = Hearts();
    ReopenAfter(7 * 24);
    const uint64_t hearts = Hearts();
    // No dialog opens for this place: the five hearts are simply there after the start.
    EXPECT_FALSE(Open(View::MinigameEventResultsPopupView));
    EXPECT_EQ(hearts, before + 5);
    // Another start in the same week must not pay them again.
    Reopen();
    Pass(5);
    EXPECT_EQ(Hearts(), hearts);
}

TEST_F(MiniGameWeekTest, AllFiveGamesArePlayedInAFullPark) {
    OpenWithStreet();
    // Puts up the rides of all the games at once, so that none is locked in the choice.
    ParkBuilder::BuildEverything({.entities = 300, .coasters = 4});
    Pass(20);
    for (const MiniGameTypeEnum game : MiniGamesManager::GAMES) {
        MiniGamesManager::OpenSelection(game);
        Pass(1);
        if (game == MiniGamesManager::GAMES[0]) Picture("MiniGames1_AllReady");
        PressPlay(game);
        PlayToTheEnd(game, MiniGameHand::Good);
        EXPECT_GT(Manager().GetBestScore(game), 0);
        // Counted after the game has paid its own reward, so only what the result adds is
        // measured. With the video that must be more than 1000 coins, without it no more than
        // that.
        const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
        const bool watchesVideo = game == FortuneTeller;
        TapResult(watchesVideo);
        EXPECT_EQ(Wallet::Instance()->GetSoftCurrency() > coins + 1000, watchesVideo);
        // The next round starts from the choice, so each game has to lead back to it.
        ASSERT_TRUE(Open(View::MinigamesSelectionView));
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
