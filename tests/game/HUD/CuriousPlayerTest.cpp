/*
 * Plays at random in a busy park and checks that backing out of whatever was opened leads to the
 * park's main screen again. Each round makes forty moves through Act, letting time pass between
 * them, and then leaves screens until the default view is back. The moves are collected as a
 * story, which a failure prints. All chance comes from one generator, so a seed repeats a run.
 */
#include <random>

#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/SystemManager.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Landmarks/LandmarksIconMarkerManager.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/UI/Widgets/DeletionChecker.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

// Presses whatever can be pressed, without reading any of it.
class CuriousPlayerTest : public HUDTest {
protected:
    size_t Random(size_t below) { return dice() % below; }
    // Of twenty equal chances, thirteen press something, two tap, two drag and three go back. The
    // braces evaluate x before y, so a seed draws the same points with each compiler.
    std::string Act() {
        const engine::Vector2 from{static_cast<float>(Random(1280)), static_cast<float>(Random(720))};
        const size_t what = Random(20);
        if (what < 13) return PressSomething(dice);
        if (what < 15) return Host().Tap(from), "tap";
        if (what < 17) return Host().Drag(from, {static_cast<float>(Random(1280)), static_cast<float>(Random(720))}, 8), "drag";
        Pass(0.5f);
        if (SystemManager::Instance()->IsDefaultView()) return PressSomething(dice);  // back would leave the game
        return Host().PressBack(), "back";
    }
    // Without SEED the seed is 1, so an ordinary run is the same each time.
    std::mt19937 dice{getenv("SEED") ? static_cast<uint32_t>(atoi(getenv("SEED"))) : 1u};
};

// Wherever that leads, the way back is the same.
TEST_F(CuriousPlayerTest, FindsBackToThePark) {
    Open();
    Account::Instance()->playerLevel = 30;
    OpenBusyPark();
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Heart, 1000);
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 1000);
    LandmarksIconMarkerManager::Instance()->UpdateAllLandmarkIcons();
    EventSystem::Dispatch<GameStateEvent::NormalGameState>();
    // The park and the generator carry on from round to round, so a failure in a later round needs
    // the earlier ones to be repeated.
    for (int round = 0; round < (getenv("ROUNDS") ? atoi(getenv("ROUNDS")) : 3); ++round) {
        LookAt(round % 2 ? Point{32, 14} : Point{32, 2});
        std::string story;
        for (int step = 0; step < 40; ++step) {
            story += Act() + ", ";
            // Prints only the last move: the search starts before the final comma, so "tap, drag,
            // " gives " drag, ".
            if (getenv("TELL")) std::cerr << story.substr(story.rfind(',', story.size() - 3) + 1) << std::endl;
            // Between 0.2 and 0.9 seconds.
            Pass(0.2f + 0.1f * static_cast<float>(Random(8)));
        }
        for (int press = 0; press < 12 && !SystemManager::Instance()->IsDefaultView(); ++press) {
            LeaveScreen();
            Pass(1.5f);
        }
        Picture("Curious" + std::to_string(round));
        // Stops the test, as another round would begin on the wrong screen; the picture is already
        // taken by then.
        ASSERT_TRUE(SystemManager::Instance()->IsDefaultView())
            << "round " << round << ", " << ViewName(ViewManager::Instance().GetActiveViews().back()) << ": " << story;
        EXPECT_TRUE(IsShown(View::MainHUDView, "buildMenuButton")) << "round " << round << ": " << story;
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
