// The way to a mini-game and back, in an open park.
#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/UiEvents.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/InfoPanels/InfoPanelView.h"
#include "game/MiniGames/MiniGame.h"
#include "game/MiniGames/MiniGamePanel.h"
#include "game/MiniGames/MiniGamesManager.h"
#include "game/MiniGames/MiniGamesSelectionView.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/ParkEditor/EntityPlacement.h"
#include "game/ParkEditor/ParkEditor.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/UI/Widgets/HelpPanel.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

constexpr MiniGameTypeEnum GAME = MiniGameTypeEnum::WhackAMole;

class MiniGamesManagerTest : public EditorTest {
protected:
    static MiniGamesManager& Manager() { return *MiniGamesManager::Instance(); }
    static BaseView* Open(int32_t view) { return ViewManager::Instance().GetActiveView<BaseView>(view); }
    void OpenWithStreet() {
        EditorTest::Open();
        Account::Instance()->playerLevel = 12;
        std::vector<Point> street;
        for (int32_t y = 0; y < 20; ++y) street.push_back({32, y});
        ParkBuilder::PaintPaths(street, TileTextureType::Path);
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
};

TEST_F(MiniGamesManagerTest, APlayBringsItsRewardAndTheNextOneCostsATicket) {
    OpenWithStreet();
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

// From the choice, which comes back once the ride stands.
TEST_F(MiniGamesManagerTest, ARideThatIsMissingIsPutUp) {
    OpenWithStreet();
    MiniGamesManager::OpenSelection();
    Pass(1);
    PressPlay();
    Pass(1);
    Picture("MiniGames6_FindCard");
    EXPECT_FALSE(Open(View::MiniGamesView));
    Reopen();

    CardInventory::Instance()->AddCard(engine::Make<OwnedCard>(CardDatabase::GetCardByIdentificationName("Flat_WackAMole"), 0, 1));
    EXPECT_EQ(MiniGamesManager::GetRideState(GAME), MiniGamesManager::RideState::NotPlaced);
    MiniGamesManager::OpenSelection();
    Pass(1);
    Picture("MiniGames7_Place");
    PressPlay();
    ASSERT_TRUE(Open(View::ParkEntityInfoView));
    Picture("MiniGames8_Card");
    TapElement(View::ParkEntityInfoView, "actionButton");
    Pass(1);
    Picture("MiniGames9_InHand");
    EXPECT_FALSE(Open(View::MinigamesSelectionView));
    ASSERT_TRUE(ParkEditor::Instance()->Placement().CurrentParkEntity());
    Press("confirmButton");
    Pass(2);
    Picture("MiniGames10_Stands");
    EXPECT_TRUE(EntityOf("Flat_WackAMole"));
    EXPECT_TRUE(Open(View::MinigamesSelectionView));
}

}  // namespace
}  // namespace Kelvane::Orvo
