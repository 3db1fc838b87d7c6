/*
 * Shows one of two groups and hides the other; the state is not stored but read back from the on
 * group, so without that group it counts as off.
 */
#include "game/HUD/HudToggleContentSwitcher.h"

#include "engine/scene/SceneObject.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(HudToggleContentSwitcher, toggleOnGroup, toggleOffGroup)

bool HudToggleContentSwitcher::IsOn() const { return toggleOnGroup && toggleOnGroup->IsActive(); }
void HudToggleContentSwitcher::SetOn(bool on) {
    SetShown(toggleOnGroup, on);
    SetShown(toggleOffGroup, !on);
}

}  // namespace Kelvane::Orvo
