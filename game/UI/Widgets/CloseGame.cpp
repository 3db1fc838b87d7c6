/*
 * Asks the system manager, if there is one, to close the game, and hands it the texts for the
 * dialog.
 */
#include "game/UI/Widgets/CloseGame.h"

#include "game/Core/Start/SystemManager.h"
#include "game/L10N/Localization.h"

namespace Kelvane::Orvo {

REFLECT(CloseGame)
REFLECT_OPERATIONS(CloseGame, Close)

void CloseGame::Close() {
    if (SystemManager* system = SystemManager::Instance())
        system->CloseGame(Localized("maintenanceLocId"), "", "view__maintenance__title__scheduled_maintenance", "");
}

}  // namespace Kelvane::Orvo
