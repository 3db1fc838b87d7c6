/*
 * Opens the corporation's mall from its marker, taking the unlock level from the corporation
 * rules.
 */
#include "game/Park/Landmarks/CorpMallIconMarker.h"

#include "game/Corporations/CorpUIManager.h"
#include "game/Corporations/CorporationManager.h"

namespace Kelvane::Orvo {

REFLECT(CorpMallIconMarker)
REFLECT_BASE(CorpMallIconMarker, LandmarkIconMarker)

bool CorpMallIconMarker::IsFeatureEnabled() const { return CorporationManager::IsMallActive(); }
int32_t CorpMallIconMarker::GetUnlockLevel() const {
    // The rules need the manager; without one the level is 0, and IsFeatureEnabled decides
    // separately.
    return CorporationManager::HasInstance() ? CorporationManager::Instance()->Rules().details.playerLevel : 0;
}
void CorpMallIconMarker::OpenLandmark() { CorpUIManager::OpenCorpMall(); }

}  // namespace Kelvane::Orvo
