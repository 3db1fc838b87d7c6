/*
 * Registers the song fields for reflection, and MusicData as a table row.
 */
#include "game/Sound/MusicData.h"

REFLECT(Kelvane::Orvo::MusicData, musicFileName, gameStatus, season)
REFLECT_ROW(Kelvane::Orvo::MusicData)
