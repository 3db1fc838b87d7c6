/*
 * Registers the info panel's commands by name, so a new enumerator belongs here too.
 */
#include "game/HUD/InfoPanelViewTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::InfoPanelViewCommand, INITIALIZE, REFRESH_VIEW, SHOW_PARK_ENTRANCE, CLOSE_VIEW)
