#include "game/HUD/SeasonEventInfoShortcutButton.h"

#include "game/ViewManager/ModalPanelsManager.h"
#include "game/ViewManager/ViewEnum.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(SeasonEventInfoShortcutButton)
REFLECT_BASE(SeasonEventInfoShortcutButton, HideableHUDElement)
REFLECT_OPERATIONS(SeasonEventInfoShortcutButton, UI_OpenSeasonEventInfoPanel)

void SeasonEventInfoShortcutButton::UI_OpenSeasonEventInfoPanel() {
    for (const int32_t view : {View::PeepView, View::InfoPanel}) ViewManager::Instance().RemoveView(view);
    ModalPanelsManager::Instance()->RequestImmediateDisplay({.viewID = View::SeasonalEventView});
}

}  // namespace Kelvane::Orvo
