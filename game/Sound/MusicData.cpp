#include "game/Sound/MusicData.h"

REFLECT(Kelvane::Orvo::MusicData, musicFileName, gameStatus, season)
