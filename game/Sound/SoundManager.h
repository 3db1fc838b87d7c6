#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <vector>

#include "engine/core/Object.h"
#include "engine/core/Task.h"
#include "engine/core/Vectors.h"
#include "game/Cardulum/Cards/CardEnums.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/GameStatusEnum.h"
#include "game/Core/Start/Manager.h"
#include "game/Sound/MusicData.h"
#include "game/Sound/SoundBank.h"

namespace engine {
class AudioSource;
}

namespace Kelvane::Orvo {

class IGameDataProvider;
class SoundPlayer;

// Plays all sounds and music of the game. It hears the game's events: the park is silent while it loads or is edited, and the music steps
// back for ceremonies. A sound that is missing is passed over. Belongs to the run.
class SoundManager final : public engine::Object, public Manager<SoundManager>, public IEventObserver {
public:
    using Clip = Kelvane::Orvo::SoundBank::Clip;
    const Kelvane::Orvo::SoundBank& SoundBank() const { return soundBank; }
    void Initialize();
    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;
    void GiveWayToCeremony();  // until it has ended, which it hears by itself
    // A sound of the interface by its name, also while there is no manager: SoundManager::Play(&SoundBank::PopupOpen);
    static void Play(Clip Kelvane::Orvo::SoundBank::*clip, float volumeScale = 1);

    // ---- The interface. A sound is not repeated while it plays; closing and scrolling are only heard when nothing else is.
    void PlaySoundFX(const Clip& clip, float volumeScale = 1);
    void PlaySoundFX(const std::vector<Clip>& oneOfThem, float volumeScale = 1);
    bool IsSoundFXPlaying() const;
    bool IsSoundFXPlaying(const Clip& clip) const;
    void SetAllowMultipleConcurrentSoundsPlaying(bool allow) { allowMultipleConcurrentSoundsPlaying = allow; }  // in mini-games
    void SetAllowMultipleConcurrentSoundsPlayingToDefaultValue() { allowMultipleConcurrentSoundsPlaying = false; }
    void PlayLoopingSoundFX(const Clip& clip, float volumeScale = 1);  // in place of the one before
    void StopLoopingSoundFX(const Clip& clip = {});                    // none: whatever it is

    // ---- The park
    void PlaySound3D(const Clip& clip, const engine::Vector3& position, float maxDistance, float volume = 1);
    int32_t PlayLoopingSound3D(const Clip& clip, const engine::Vector3& position, float maxDistance, float volume = 1);  // 0 without a clip
    void StopLoopingSound3D(int32_t id);
    // A source of its own obeys the player's choices from now on.
    engine::AudioSource& AddSfxObject(bool is3D);
    void AddSfxObject(engine::AudioSource& source, bool is3D);
    engine::Ref<engine::AudioSource> AddAmbience(const Clip& clip);  // who adds it destroys it
    void StopAmbience();

    // ---- Music
    void InitializeSongs(IGameDataProvider& dataProvider);
    void PlayBGMusic(GameStatusEnum place, FilterEnum season);
    void PlayBGMusic(const Clip& clip, float volume);
    void StopBGMusic();
    void FadeOutBGMusic();
    void FadeInBGMusic();

    // ---- What the player has switched off. It stays on this device.
    void SetSettingsFromPrefs();
    bool IsSfxMuted() const { return isSfxMuted; }
    bool IsMusicMuted() const { return isMusicMuted; }
    void SetIsSfxMuted(bool muted);
    void SetIsMusicMuted(bool muted);

private:
    engine::Task<> PlayClose(Clip clip, float volumeScale);
    void MutePark(bool mute);

    Kelvane::Orvo::SoundBank soundBank;
    engine::Ref<SoundPlayer> soundPlayer;
    std::vector<MusicData> listMusicData;
    std::optional<double> lastOpenSound;  // in seconds of a clock that is never set back
    bool isSfxMuted = false, isMusicMuted = false, allowMultipleConcurrentSoundsPlaying = false;
};

}  // namespace Kelvane::Orvo
