/*
 * Makes room on the main HUD while this component is enabled and gives it back afterwards, if a
 * HUD exists.
 */
#include "game/HUD/PanelOnHud.h"

#include "game/HUD/MainHUDView.h"

namespace Kelvane::Orvo {

REFLECT(PanelOnHud)

void PanelOnHud::OnEnabled() {
    if (MainHUDView* const hud = MainHUDView::Instance()) hud->MakeRoomForPanel(true);
}
void PanelOnHud::OnDisabled() {
    if (MainHUDView* const hud = MainHUDView::Instance()) hud->MakeRoomForPanel(false);
}

}  // namespace Kelvane::Orvo
