/*
 * Sets up a busy park for the HUD tests and plays a player who touches whatever is there.
 * OpenBusyPark comes first; PressSomething and LeaveScreen can then take turns, one tapping a
 * random button and the other finding a way out of the screen that came of it.
 */
#include "tests/game/HUD/HUDTest.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/Player/Wallet.h"
#include "game/UI/Widgets/DeletionChecker.h"

namespace Kelvane::Orvo {

void HUDTest::OpenBusyPark() {
    if (!Park::Instance()) Open();
    Wallet::Instance()->AddCurrencyOfType(Wallet::GetParkCurrency(), 1000000);
    BusyPark::BuildPark();
    LookAt({32, 14});
    Pass(5);
}
MainHUDView& HUDTest::Hud() { return *MainHUDView::Instance(); }
void HUDTest::Touch(std::string_view element) { TapElement(View::MainHUDView, element); }

std::string HUDTest::PressSomething(std::mt19937& dice) {
    std::vector<const engine::Button*> buttons;
    engine::SceneWorld::Get().ForEach([&](const engine::SceneObject& object) {
        const auto* const button = object.IsActiveInScene() ? object.Get<engine::Button>() : nullptr;
        const engine::Vector2 place = button && button->Rect() ? button->Rect()->WorldRect().Center() : engine::Vector2(-1);
        // Only a centre strictly inside the screen counts, so that a tap can reach it. A button
        // without a Rect gets a place at -1 and drops out here.
        if (button && object.Name() != "parkHubButton" && place.x > 0 && place.y > 0 && place.x < screen.x && place.y < screen.y)
            buttons.push_back(button);
    });
    if (buttons.empty()) return "nothing";
    const engine::Button& chosen = *buttons[dice() % buttons.size()];
    // The name is read before the tap, which may take the button's screen away.
    const std::string name = chosen.Host().Parent()->Name() + "/" + chosen.Host().Name();
    Host().Tap(chosen.Rect()->WorldRect().Center());
    return name;
}

void HUDTest::LeaveScreen() {
    // The count ends the loop even if the ceremony stays open.
    for (int tap = 0; tap < 30 && IsOpen(View::CeremonyView); ++tap) TouchCelebration();  // cards want to be seen
    if (IsOpen(View::BrisellaMessagePopupView)) return TapElement(View::BrisellaMessagePopupView, "ok");
    if (IsOpen(View::ConfirmationView)) return TapElement(View::ConfirmationView, "cancelButton");
    Host().PressBack();
}

}  // namespace Kelvane::Orvo
