// The best parks, and news of a place among them.
#include "game/Player/Account.h"
#include "game/Social/Friends/LeaderboardList.h"
#include "game/Social/Friends/ParkRanking.h"
#include "game/Social/Views/NewRankPopupView.h"
#include "game/Social/Views/SocialView.h"
#include "game/Social/Views/SocialViewButton.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "tests/game/Social/SocialTest.h"

namespace Kelvane::Orvo {
namespace {

class LeaderboardsTest : public SocialTest {
protected:
    // The value of the filter is used as the index of its button, so the enum and the category
    // buttons below the view must keep the same order.
    void ChooseTab(SocialViewFilters tab) {
        const auto tabs = ViewManager::Instance().GetActiveView<BaseView>(View::SocialView)->Host().GetAllBelow<CategoryButton>();
        TapObject(tabs.at(static_cast<size_t>(tab))->Host());
        Pass(2);
    }
    // The rows belong to the view, so each check asks for them anew after a change of tab instead
    // of keeping the pointers.
    static std::vector<LeaderboardRow*> Rows() {
        return ViewManager::Instance().GetActiveView<BaseView>(View::SocialView)->Host().GetAllBelow<LeaderboardRow>();
    }
};

TEST_F(LeaderboardsTest, ThePlayerStandsAmongTheBestParksWithoutThoseWhoCheat) {
    AllowErrors();  // the end of it is played without a connection
    OpenParkOfLevel(12);
    // Multiples of 3 get level 30 and the others the player's level, 12. Player 60 is therefore
    // the richest of all, but not one of the player's level.
    for (int i = 1; i <= 60; ++i) Meet("Player " + std::to_string(i), i % 3 ? 12 : 30, i * 1'000'000LL);
    Meet("Cheater", 12, 2'000'000'000'000);
    TapHudButton<SocialViewButton>();
    ChooseTab(SocialViewFilters::GlobalLeaderboard);
    Picture("Best1_World");
    ASSERT_EQ(Rows().size(), 51u) << "the best 50 without the cheater, and the player below them";
    EXPECT_EQ(Rows().front()->PlayerName(), "Player 60");
    EXPECT_EQ(Rows().back()->PlayerId(), Me());
    ChooseTab(SocialViewFilters::LocalLeaderboard);
    Picture("Best2_Level");
    // Player 60 is of level 30, so Player 59 with 59,000,000 leads at level 12.
    EXPECT_EQ(Rows().front()->PlayerName(), "Player 59");
    Server().mood.offline = true;  // what was asked for once is there
    ChooseTab(SocialViewFilters::GlobalLeaderboard);
    EXPECT_EQ(Rows().front()->PlayerName(), "Player 60");
}

TEST_F(LeaderboardsTest, ANewPlaceIsCelebratedAtTheNextVisit) {
    OpenParkOfLevel(12);
    Meet("Ada Sprocket", 12, 90'000'000'000);
    // Both recorded places are worse than the one the player holds now, so the next visit has news
    // to tell.
    Account::Instance()->SetNewRank(4, 7);
    GoToHub();
    OpenFromHub();
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::NewRankPopupView); }, 60));
    Pass(2);
    Picture("Best3_News");
    TapElement(View::NewRankPopupView, "closeButton");
    Pass(1);
    EXPECT_FALSE(IsOpen(View::NewRankPopupView));
    // Ada alone stands above the player, which makes the place 2.
    EXPECT_EQ(Account::Instance()->GetRecord().globalRank, 2);
}

}  // namespace
}  // namespace Kelvane::Orvo
