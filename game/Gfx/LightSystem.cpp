/*
 * Combines two switches into one enabled state for the day and night controller; without a
 * controller the calls do nothing and it is never night.
 */
#include "game/Gfx/LightSystem.h"

#include "game/Core/Events/EventSystem.h"
#include "game/Gfx/DayNightCycleController.h"

namespace Kelvane::Orvo {

REFLECT(LightSystem, dayNightCycleController)

bool LightSystem::IsNightTime() const {
    // A stopped controller keeps its last state, so Night counts only while it is enabled.
    return dayNightCycleController && dayNightCycleController->IsEnabled() && dayNightCycleController->IsNightTime();
}

void LightSystem::SetDayState(DayNightState state) {
    if (dayNightCycleController) dayNightCycleController->SetDayState(state);
}

void LightSystem::SetDayNightCycleMode(bool enable) {
    isCycling = enable;
    Apply();
}
void LightSystem::SetStaticMode(bool enable) {
    isStatic = enable;
    Apply();
}
void LightSystem::SetStaticLightIntensity(float value) {
    if (!dayNightCycleController) return;
    dayNightCycleController->SetSunStrength(value);
    // Shown at once, because a stopped sun has no update to bring the new strength in.
    dayNightCycleController->ShowTime();
}

// Lamps follow: at noon they are off.
void LightSystem::Apply() {
    if (!dayNightCycleController) return;
    const bool wasNight = IsNightTime();
    dayNightCycleController->SetEnabled(isCycling && !isStatic);
    dayNightCycleController->ShowTime();
    // Switching the controller leaves its state alone and so sends no event of its own.
    if (wasNight != IsNightTime()) EventSystem::Dispatch<NatureEvents::DayNightTimeChanged>();
}

}  // namespace Kelvane::Orvo
