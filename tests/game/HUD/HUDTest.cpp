#include "tests/game/HUD/HUDTest.h"

#include "engine/scene/SceneObject.h"
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/UI/Widgets/DeletionChecker.h"
#include "game/HUD/BrisellaMessagePopupView.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/ViewManager.h"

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
bool HUDTest::IsShown(int32_t view, std::string_view element) {
    const engine::SceneObject* const found = FindElement(view, element);
    return found && found->IsActiveInScene();
}
bool HUDTest::IsOpen(int32_t view) { return ViewManager::Instance().IsActiveView(view); }

void HUDTest::LeaveScreen() {
    for (int tap = 0; tap < 30 && IsOpen(View::CeremonyView); ++tap) Host().Tap({640, 67}), PlayScript();  // cards want to be seen
    if (IsOpen(View::BrisellaMessagePopupView)) return TapElement(View::BrisellaMessagePopupView, "ok");
    if (IsOpen(View::ConfirmationView)) return TapElement(View::ConfirmationView, "cancelButton");
    Host().PressBack();
}

}  // namespace Kelvane::Orvo
