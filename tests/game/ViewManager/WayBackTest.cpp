/*
 * Takes random walks through the game's screens and checks that each of them can be undone. A walk
 * looks at some spot of a busy park, taps six buttons picked from those on the screen and then
 * leaves screen after screen until the park with its HUD shows again. All choices come from one
 * seeded generator, so a run repeats itself unless SEED or WALKS says otherwise. The walks share
 * one game, so each starts from what the last one left behind.
 */
#include <cstdlib>
#include <random>

#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/ParkHub/ParkHubManager.h"
#include "game/ParkHub/ParkHubView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/ViewManager.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

// Somebody who touches whatever there is, some screens deep, and then wants to go back to the park.
class WayBackTest : public HUDTest {
protected:
    // A button on the screen, whatever lies over it.
    std::string TouchSomething() {
        std::vector<const engine::Button*> buttons;
        engine::SceneWorld::Get().ForEach([&](const engine::SceneObject& object) {
            const auto* const button = object.IsActiveInScene() ? object.Get<engine::Button>() : nullptr;
            if (!button || !button->IsInteractable() || !object.Rect()) return;
            const engine::Vector2 place = object.Rect()->WorldRect().Center();
            if (place.x > 0 && place.y > 0 && place.x < screen.x && place.y < screen.y) buttons.push_back(button);
        });
        if (buttons.empty()) return "nothing";
        // The larger of two draws favours high indices: of 4 buttons the last is picked in 7 of 16
        // cases, the first in 1 of 16.
        const engine::SceneObject& touched =
            buttons[std::max(dice() % buttons.size(), dice() % buttons.size())]->Host();  // rather those in front
        // Put together before the tap, since the tap may destroy the object that it names.
        const std::string name = (touched.Parent() ? touched.Parent()->Name() + "/" : "") + touched.Name();
        Host().Tap(touched.Rect()->WorldRect().Center());
        PlayScript();
        return name;
    }
    static bool IsInPark() {
        return Park::IsCurrentlyInPark() && IsShown(View::MainHUDView, "buildMenuButton") && !ViewManager::Instance().IsOverlayOpen();
    }
    bool GoBack() {
        // Twelve rounds at most, so that a screen which doesn't close ends in false and not in an
        // endless loop.
        for (int i = 0; i < 12 && !IsInPark(); ++i) {
            if (ParkHubManager::HasInstance() && IsOpen(View::ParkHubView)) OpenFromHub();
            // Asked again because the way from the hub may have reached the park already.
            if (!IsInPark()) LeaveScreen();
            PlayScript();
            Pass(1);
        }
        return IsInPark();
    }
    std::mt19937 dice{1};
};

TEST_F(WayBackTest, LeadsToTheParkFromWhereverTheFingerHasGone) {
    secondsAFrame = 0.1;
    OpenBusyPark();
    Account::Instance()->playerLevel = 20;
    for (const CurrencyTypeEnum currency : {CurrencyTypeEnum::Heart, CurrencyTypeEnum::Ticket})
        Wallet::Instance()->AddCurrencyOfType(currency, 1000);
    if (const char* const seed = getenv("SEED")) dice.seed(static_cast<uint32_t>(atoi(seed)));
    const char* const walks = getenv("WALKS");
    for (int walk = 0; walk < (walks ? atoi(walks) : 15); ++walk) {
        std::string way;
        // x runs from 16 to 47 and y from -20 to 19.
        LookAt({16 + static_cast<int32_t>(dice() % 32), static_cast<int32_t>(dice() % 40) - 20});  // also at the landmarks
        for (int i = 0; i < 6; ++i) way += " " + TouchSomething();
        if (!GoBack()) {
            Picture("NoWayBack" + std::to_string(walk));
            FAIL() << way;
        }
        if (walks) std::printf("%d:%s\n", walk, way.c_str());
    }
}

}  // namespace
}  // namespace Kelvane::Orvo
