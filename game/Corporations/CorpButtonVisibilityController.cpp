/*
 * Asks CorporationManager when the component starts, and switches its whole host object on or off
 * by the answer.
 */
#include "game/Corporations/CorpButtonVisibilityController.h"

#include "engine/scene/SceneObject.h"
#include "game/Corporations/CorporationManager.h"

namespace Kelvane::Orvo {

REFLECT(CorpButtonVisibilityController)

void CorpButtonVisibilityController::OnStarted() { Host().SetActive(CorporationManager::ShouldShowElement()); }

}  // namespace Kelvane::Orvo
