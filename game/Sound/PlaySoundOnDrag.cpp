#include "game/Sound/PlaySoundOnDrag.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/ScrollView.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

REFLECT(PlaySoundOnDrag)

// The list tells only of drags along the way that it scrolls.
void PlaySoundOnDrag::OnStarted() {
    if (auto* const list = Host().Get<engine::ScrollView>()) list->OnDragBegan().Add({this, &PlaySoundOnDrag::OnBeginDrag});
}
void PlaySoundOnDrag::OnBeginDrag() { SoundManager::Play(&SoundBank::ListScroll); }

}  // namespace Kelvane::Orvo
