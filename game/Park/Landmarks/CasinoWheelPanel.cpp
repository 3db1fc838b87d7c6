/*
 * Adapts the general wheel panel to the casino by supplying its wheel and showing the currency of
 * the next spin.
 */
#include "game/Park/Landmarks/CasinoWheelPanel.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Park/Landmarks/CasinoWheel.h"
#include "game/Park/Landmarks/LandmarksManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CasinoWheelPanel, spinHeart, spinTicket)
REFLECT_BASE(CasinoWheelPanel, SpinWheelPanel)

SpinWheel& CasinoWheelPanel::GetSpinWheel() const { return LandmarksManager::Instance()->GetCasinoWheel(); }

void CasinoWheelPanel::Activate() {
    SpinWheelPanel::Activate();
    // Sent once the panel is active, so the tutorial finds it open.
    EventSystem::Dispatch<TutorialEvent::Tutorial>("OpenCasino");
}
void CasinoWheelPanel::RefreshSpinAmount() {
    SpinWheelPanel::RefreshSpinAmount();
    // Asked of the casino's wheel directly, since GetSpinWheel returns the base type, and again on
    // each refresh, because the first spin changes the currency.
    const bool costsHearts = LandmarksManager::Instance()->GetCasinoWheel().CostsHearts();
    SetShown(spinHeart, costsHearts);
    SetShown(spinTicket, !costsHearts);
}

}  // namespace Kelvane::Orvo
