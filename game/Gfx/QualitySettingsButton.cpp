/*
 * Shows a marker on the selected choice and blocks its button; the marker starts hidden.
 */
#include "game/Gfx/QualitySettingsButton.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"

namespace Kelvane::Orvo {

REFLECT(QualitySettingsButton, settingsSelectedComponent)

void QualitySettingsButton::OnCreated() {
    if (settingsSelectedComponent) settingsSelectedComponent->SetActive(false);
}

void QualitySettingsButton::SetSelected(bool on) {
    if (settingsSelectedComponent) settingsSelectedComponent->SetActive(on);
    // Blocking follows the marker in reverse, so deselecting makes the choice pressable again.
    if (auto* const button = Host().Get<engine::Button>()) button->SetInteractable(!on);
}

}  // namespace Kelvane::Orvo
