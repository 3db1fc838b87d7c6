/*
 * Ties the fields of a help panel record to the table that fills them.
 */
#include "game/Cardulum/ParkExpertHelpPanelDatabase.h"

REFLECT(Kelvane::Orvo::ParkExpertHelpPanelInfo, imageID, textLoc, isEnabled, displayIndex)
REFLECT_ROW(Kelvane::Orvo::ParkExpertHelpPanelInfo, .table = "ParkExpertHelpPanelInfo", .zeroWhenMissing = true)
