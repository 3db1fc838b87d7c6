/*
 * Opens and closes a bubble with the same press, each with its own sound. Opening one outside the
 * park hub while the info panel is the active view also unselects the current park entity.
 */
#include "game/UI/Widgets/BasicUIBubble.h"

#include "game/Core/Start/SystemManager.h"
#include "game/HUD/InfoPanels/InfoPanel.h"
#include "game/HUD/MainHUDBubbleButton.h"
#include "game/Park/ParkManager.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(BasicUIBubble, updateTimeDelta)
REFLECT_OPERATIONS(BasicUIBubble, UI_BubblePressed)

void BasicUIBubble::BubblePressed() {
    SoundManager::Play(isOpen ? &SoundBank::PopupClose : &SoundBank::PopupOpen);
    if (isOpen) {
        if (parentHUDButton) parentHUDButton->ShowBubbleView(false);
    } else if (!SystemManager::IsInParkHub() && ViewManager::Instance().IsActiveView(View::InfoPanel)) {
        ParkManager::UnselectCurrentParkEntity();
    }
    // Flipped last, since the sound and the branch above go by the state before the press.
    isOpen = !isOpen;
}

}  // namespace Kelvane::Orvo
