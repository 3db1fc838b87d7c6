/*
 * Initialize makes an inactive holder that outlives scene changes; Destroy hangs objects under it
 * before the engine removes them, and Dispose takes the holder away.
 */
#include "game/Core/SceneManager.h"

namespace Kelvane::Orvo {

void SceneManager::Initialize() {
    trashCan = &engine::SceneObject::Create("TrashCan");
    trashCan->SetActive(false);
    trashCan->KeepAcrossScenes();
}

void SceneManager::Destroy(engine::SceneObject& objectToDestroy) {
    objectToDestroy.SetParent(trashCan.Get());
    objectToDestroy.SetActive(false);
    objectToDestroy.Destroy();
}

void SceneManager::Dispose() {
    if (trashCan) trashCan->Destroy();
}

}  // namespace Kelvane::Orvo
