/*
 * Plays the button sound at a press, unless a sound effect is already playing, so quick presses
 * don't pile up sounds.
 */
#include "game/UI/Widgets/ButtonClick.h"

#include "game/Sound/SoundManager.h"

REFLECT(Kelvane::Orvo::ButtonClick)
REFLECT_OPERATIONS(Kelvane::Orvo::ButtonClick, OnClick)

namespace Kelvane::Orvo {

void ButtonClick::OnClick() {
    SoundManager* const sound = SoundManager::Instance();
    if (sound && !sound->IsSoundFXPlaying()) sound->PlaySoundFX(sound->SoundBank().ButtonClick, 1);
}

}  // namespace Kelvane::Orvo
