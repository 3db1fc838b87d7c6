/*
 * Registers every member of a placed piece's record for reflection.
 */
#include "game/CoasterBuilder/Track/SpecialtyPieceTypes.h"

REFLECT(Kelvane::Orvo::SpecialtyPieceData, index, filename, identificationName, center, isMirrored, orientation, manualRotation)
