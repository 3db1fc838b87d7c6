// The way to a mini-game and back, in an open park.
#include <algorithm>
#include <cstdlib>

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/UiEvents.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/MiniGames/MiniGame.h"
#include "game/MiniGames/MiniGamePanel.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/MiniGames/MiniGamesSelectionView.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/UI/Widgets/HelpPanel.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

constexpr MiniGameTypeEnum GAME = MiniGameTypeEnum::WhackAMole;

class MiniGamesManagerTest : public BusyParkTest {
protected:
    static MiniGamesManager& Manager() { return *MiniGamesManager::Instance(); }
    static BaseView* Open(int32_t view) { return ViewManager::Instance().GetActiveView<BaseView>(view); }
    void Picture(const std::string& name) {
        if (makesPictures) SavePicture(name);
    }
    void Tap(const engine::SceneObject& element) {
        Host().Tap(element.Rect()->WorldRect().Center());
        while (Host().HasScript()) Frames();
        Pass(0.5);
    }
    void PressPlay() {
        const auto panels = Open(View::MinigamesSelectionView)->Host().GetAllBelow<MiniGamePanel>();
        const auto panel = std::ranges::find(panels, GAME, &MiniGamePanel::Game);
        ASSERT_NE(panel, panels.end());
        Tap(*(*panel)->Host().Child("playButton"));
    }
    const bool makesPictures = std::getenv("PICTURES") != nullptr;
};

TEST_F(MiniGamesManagerTest, APlayBringsItsRewardAndTheNextOneCostsATicket) {
    OpenPark(makesPictures);
    Account::Instance()->playerLevel = 12;
    PaintPaths(Streets());
    EXPECT_EQ(MiniGamesManager::GetRideState(GAME), MiniGamesManager::RideState::NotOwned);
    Place("Flat_WackAMole", {33, 9});
    Pass(2);
    ASSERT_EQ(MiniGamesManager::GetRideState(GAME), MiniGamesManager::RideState::Ready);

    MiniGamesManager::OpenSelection(GAME);
    Pass(2);
    Picture("MiniGames1_Choice");
    Open(View::MinigamesSelectionView)->Host().Get<MiniGamesSelectionView>()->UI_ShowHelp();
    Pass(2);
    Picture("MiniGames1_Help");
    auto* const help = Open(View::HelpPanel);
    ASSERT_TRUE(help);
    help->Close();
    Pass(1);
    PressPlay();
    ASSERT_TRUE(Open(View::MiniGamesView));
    Pass(4);
    Picture("MiniGames2_Countdown");
    Pass(6);
    auto& game = *Open(View::MiniGamesView)->Host().GetBelow<MiniGame>();
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    const auto holes = game.Host().GetAllBelow<engine::IPressHandler>();
    const engine::SceneObject* const result = Open(View::MiniGamesView)->Host().Child("result");
    for (size_t i = 0; !result->IsActive() && i < 3000; ++i) {
        holes[i % holes.size()]->OnPointerDown({});
        Frames();
        if (i == 500) Picture("MiniGames3_Play");
    }
    EXPECT_GT(Wallet::Instance()->GetSoftCurrency(), coins);
    const int32_t best = Manager().GetBestScore(GAME);
    EXPECT_GT(best, 0);
    Pass(6);
    Picture("MiniGames4_Result");
    Tap(*result);
    Pass(2);
    ASSERT_TRUE(Open(View::MinigamesSelectionView));
    EXPECT_FALSE(Open(View::MiniGamesView));
    Picture("MiniGames5_Back");
    EXPECT_EQ(Manager().GetPrice(GAME).amount, 1u);

    Reopen();
    EXPECT_EQ(Manager().GetBestScore(GAME), best);
    EXPECT_EQ(Manager().GetPrice(GAME).amount, 1u);
    Host().Sleep(24 * 3600);
    Pass(5);
    EXPECT_EQ(Manager().GetPrice(GAME).amount, 0u) << "free again on the next day";
}

}  // namespace
}  // namespace Kelvane::Orvo
