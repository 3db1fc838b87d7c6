/*
 * Plays a mini-game as a person would, by touches on the screens of the open park. The steps hand
 * over to one another through the open view: PressPlay needs the selection screen, PlayToTheEnd
 * the game that it started, and TapResult the result that the game ends with. Nothing is kept
 * between them, so a call out of order finds no view and fails or breaks off there.
 */
#include "tests/game/MiniGames/MiniGamesTest.h"

#include <algorithm>

#include "engine/records/Enum.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/DebugTools/ParkBuilder.h"
#include "game/MiniGames/MiniGame.h"
#include "game/MiniGames/MiniGamePanel.h"
#include "game/MiniGames/MiniGamesSelectionView.h"
#include "game/MiniGames/MiniGamesView.h"
#include "game/Player/Account.h"
#include "game/Shop/DoubleRewardAdView.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

BaseView* MiniGamesTest::Open(int32_t view) { return ViewManager::Instance().GetActiveView<BaseView>(view); }

void MiniGamesTest::OpenWithStreet() {
    EditorTest::Open();
    Account::Instance()->playerLevel = 12;
    std::vector<Point> street;
    for (int32_t y = 0; y < 20; ++y) street.push_back({32, y});
    ParkBuilder::PaintPaths(street, TileTextureType::Path);
}

void MiniGamesTest::PressPlay(MiniGameTypeEnum game) {
    const BaseView* const choice = Open(View::MinigamesSelectionView);
    ASSERT_TRUE(choice);
    const auto panels = choice->Host().GetAllBelow<MiniGamePanel>();
    // The panels are compared by what their Game method returns, so the order in which they stand
    // on the screen does not matter.
    const auto panel = std::ranges::find(panels, game, &MiniGamePanel::Game);
    ASSERT_NE(panel, panels.end());
    TapObject(*(*panel)->Host().Child("playButton"));
}

void MiniGamesTest::PlayToTheEnd(MiniGameTypeEnum game, MiniGameHand::Player player) {
    const BaseView* const view = Open(View::MiniGamesView);
    ASSERT_TRUE(view);
    const engine::SceneObject& object = view->Host().GetBelow<MiniGame>()->Host();
    const std::string name(engine::NameOf(game));
    Pass(2);
    Picture("MiniGames2_" + name);
    const engine::SceneObject *const result = view->Host().Child("result"), *const overlay = view->Host().Child("startOverlay");
    // The hand must not begin while the overlay still covers the game.
    ASSERT_TRUE(PassUntil([&] { return !overlay->IsActive(); }));
    {
        // The hand lives only in this block and is gone before the result is looked at.
        MiniGameHand hand(Host(), game, player);
        // A game that never shows its result stops here after 3000 frames, and the check behind
        // the loop then fails instead of hanging.
        for (int frame = 0; !result->IsActive() && frame < 3000; ++frame) {
            hand.Play(object);
            Frames();
            // Pictures are taken at frames 200, 700, 1200 and so on, numbered 0, 1, 2.
            if (frame % 500 == 200) Picture("MiniGames3_" + name + std::to_string(frame / 500));
        }
    }
    ASSERT_TRUE(result->IsActive());
    Pass(6);
    Picture("MiniGames4_" + name);
}

void MiniGamesTest::TapResult(bool watchesVideo) {
    TapObject(*Open(View::MiniGamesView)->Host().Child("result"));
    Pass(1);
    // The offer need not come; without it the one tap above was enough.
    if (Open(View::DoubleRewardAdView)) {
        if (watchesVideo) Picture("MiniGames4_Double");
        TapElement(View::DoubleRewardAdView, watchesVideo ? "watchAdButton" : "skipButton");
        if (watchesVideo) {
            Pass(40);
            Picture("MiniGames4_Doubled");
            // After the video the result is still there with its new amount and needs another tap;
            // after a skip it does not.
            TapObject(*Open(View::MiniGamesView)->Host().Child("result"));
        }
    }
    Pass(2);
}

}  // namespace Kelvane::Orvo
