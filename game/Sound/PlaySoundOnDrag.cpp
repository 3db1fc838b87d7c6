/*
 * Gives the scroll views below an object a component that subscribes to the list's drags and plays
 * a sound as each begins.
 */
#include "game/Sound/PlaySoundOnDrag.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/ScrollView.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

REFLECT(PlaySoundOnDrag)

void PlaySoundOnDrag::AddToLists(const engine::SceneObject& view) {
    // Inactive lists are included, so one that is shown later has its sound too. The check keeps a
    // second call from adding the component twice.
    for (const auto* const list : view.GetAllBelow<engine::ScrollView>(engine::Inactive::Include))
        if (!list->Host().Get<PlaySoundOnDrag>()) list->Host().Add<PlaySoundOnDrag>();
}

// The list tells only of drags along the way that it scrolls.
void PlaySoundOnDrag::OnStarted() {
    if (auto* const list = Host().Get<engine::ScrollView>()) list->OnDragBegan().Add({this, &PlaySoundOnDrag::OnBeginDrag});
}
void PlaySoundOnDrag::OnBeginDrag() { SoundManager::Play(&SoundBank::ListScroll); }

}  // namespace Kelvane::Orvo
