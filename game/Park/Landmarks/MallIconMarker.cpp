/*
 * Supplies the mall's marker with its unlock level from the landmark database, and opens the
 * mall's view by way of Mall::OpenMall.
 */
#include "game/Park/Landmarks/MallIconMarker.h"

#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"
#include "game/Park/Landmarks/Mall.h"

namespace Kelvane::Orvo {

REFLECT(MallIconMarker)
REFLECT_BASE(MallIconMarker, LandmarkIconMarker)

int32_t MallIconMarker::GetUnlockLevel() const { return LandmarkDatabase::GetMallOtherVariables().unlockLevel; }
void MallIconMarker::OpenLandmark() { Mall::OpenMall(); }

}  // namespace Kelvane::Orvo
