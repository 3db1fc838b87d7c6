#include "game/Park/Landmarks/MinigamesIconMarker.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Park/Landmarks/LandmarkData.h"
#include "game/Park/Landmarks/LandmarkDatabase.h"

namespace Kelvane::Orvo {

REFLECT(MinigamesIconMarker)
REFLECT_BASE(MinigamesIconMarker, LandmarkIconMarker)

int32_t MinigamesIconMarker::GetUnlockLevel() const { return LandmarkDatabase::GetArcadePalaceData().unlockLevel; }
bool MinigamesIconMarker::IsFeatureEnabled() const {
    NOT_BUILT_YET("the mini-games: the arcade palace is closed");
    return false;
}

}  // namespace Kelvane::Orvo
