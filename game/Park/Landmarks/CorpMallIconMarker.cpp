#include "game/Park/Landmarks/CorpMallIconMarker.h"

#include "game/Corporations/CorporationManager.h"

namespace Kelvane::Orvo {

REFLECT(CorpMallIconMarker)
REFLECT_BASE(CorpMallIconMarker, LandmarkIconMarker)

bool CorpMallIconMarker::IsFeatureEnabled() const { return CorporationManager::IsCorpFeatureActive(); }

}  // namespace Kelvane::Orvo
