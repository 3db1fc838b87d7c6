#pragma once
#include "engine/core/Object.h"
#include "game/Core/Start/Manager.h"
#include "game/Sound/SoundBank.h"

namespace Kelvane::Orvo {

// Plays all sounds and music of the game. Belongs to the run.
class SoundManager final : public engine::Object, public Manager<SoundManager> {
public:
    const Kelvane::Orvo::SoundBank& SoundBank() const { return soundBank; }
    bool IsSoundFXPlaying() const;
    void PlaySoundFX(const std::shared_ptr<engine::SoundClip>& clip, float volumeScale);

    // What the player has switched off. It stays on this device.
    void SetSettingsFromPrefs();
    bool IsSfxMuted() const { return isSfxMuted; }
    bool IsMusicMuted() const { return isMusicMuted; }
    void SetIsSfxMuted(bool muted);
    void SetIsMusicMuted(bool muted);

private:
    Kelvane::Orvo::SoundBank soundBank;
    bool isSfxMuted = false, isMusicMuted = false;
};

}  // namespace Kelvane::Orvo
