#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Vectors.h"
#include "engine/records/Reflect.h"
#include "engine/scene/Component.h"
#include "game/Sound/SoundBank.h"

namespace engine {
class AudioSource;
class SoundMixer;
class Tween;
}  // namespace engine

namespace Kelvane::Orvo {

// What the game's sounds come out of, as the template "Sounds/SoundManager" sets it up. It knows no rules: SoundManager decides what is
// heard. It stays from scene to scene.
class SoundPlayer final : public engine::Component {
public:
    REFLECTED;
    using Clip = SoundBank::Clip;
    static constexpr float BG_MUSIC_FADE_TIME = 5, GROUP_FADE_TIME = 0.5f, MUTED_VOLUME = -80;

    engine::Ref<engine::AudioSource> PlaySoundFX(const Clip& clip, float volumeScale);  // or none
    bool IsSoundFXPlaying() const;
    Clip GetSoundFXPlaying() const;  // or none
    void StopSoundFXPlaying();
    void PlayLoopingSoundFX(const Clip& clip, float volume);
    void StopLoopingSoundFX(const Clip& clip);

    void PlaySound3D(const Clip& clip, const engine::Vector3& position, float volume, float maxDistance);
    int32_t PlayLoopingSound3D(const Clip& clip, const engine::Vector3& position, float volume, float maxDistance);
    void StopLoopingSound3D(int32_t id);
    engine::AudioSource& AddSfxObject(bool is3D);
    void AddSfxObject(engine::AudioSource& source, bool is3D);
    engine::Ref<engine::AudioSource> AddAmbience(const Clip& clip);  // or none
    void StopAmbience();

    void PlayBGMusic(const Clip& clip, float volume);
    void StopBGMusic();
    void FadeOutBGMusic();
    void FadeInBGMusic();

    // ---- The groups. Unmuted, each has the volume that the mixer's file gives it. What the player switches off is silent at once; what
    // steps back, or comes again, takes half a second.
    void MuteSfx(bool mute);
    void MuteMusic(bool mute);
    void Mute3D(bool mute);
    void MuteAmbience(bool mute);
    void SetMusicVolume(float decibels);
    void RestoreMusicVolume();

protected:
    void OnCreated() override;
    void OnFocus(bool focused) override;  // nobody listens to a minimised game

private:
    void FadeMusicTo(float volume);
    void SetVolume(const std::string& group, float decibels);
    void FadeVolume(const std::string& group, float decibels);

    engine::Ref<engine::AudioSource> sfxPlayer, sfxLooper, ambiencePlayer, musicPlayer;
    std::vector<engine::Ref<engine::AudioSource>> sfx3DPlayerPool;  // take turns
    std::shared_ptr<engine::SoundMixer> mixer;
    float allVolume = 0, musicVolume = 0, ambienceVolume = 0, sfxVolume = 0, sfx3DVolume = 0;  // of the mixer's file, in dB
    std::map<int32_t, engine::Ref<engine::AudioSource>> loopingSoundCache;
    int32_t lastLoopingSoundId = 0;
    Clip lastSoundFXPlayed;
    float songVolume = 1;
    std::shared_ptr<engine::Tween> musicFade;
    std::map<std::string, std::shared_ptr<engine::Tween>> groupFades;
};

}  // namespace Kelvane::Orvo
