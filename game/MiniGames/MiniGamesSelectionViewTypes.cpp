/*
 * Makes the screen's event known to the engine's reflection by name.
 */
#include "game/MiniGames/MiniGamesSelectionViewTypes.h"

#include "engine/records/Enum.h"

REFLECT_ENUM(Kelvane::Orvo::MiniGamesUIEvent, ArcadePalaceClosed)
