/*
 * Plays clips on a fixed set of sources and controls their loudness through the groups of a mixer.
 * Interface sounds, the loop, ambience and music have a source each, while sounds in space take
 * turns in a pool or get a source of their own. A single song is faded by the volume of its
 * source, but whole kinds of sound by their mixer group, so the two do not disturb each other. The
 * levels read from the mixer at creation are what every unmuting goes back to.
 */
#include "game/Sound/SoundPlayer.h"

#include <algorithm>
#include <cmath>

#include "engine/animation/Tween.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/SoundMixer.h"

namespace Kelvane::Orvo {

REFLECT(SoundPlayer, sfxPlayer, sfxLooper, ambiencePlayer, musicPlayer, sfx3DPlayerPool, mixer)

namespace {

constexpr const char *AMBIENCE_VOLUME = "ambienceVolume", *MUSIC_VOLUME = "musicVolume", *SFX_VOLUME = "sfxVolume",
                     *SFX_3D_VOLUME = "sfx3DVolume", *ALL_VOLUME = "volume";
constexpr const char *GROUP_3D = "Park", *GROUP_2D = "Effects";

// Volumes outside 0 to 1 are cut off: 1.4 plays as 1.
void PlayFrom(engine::AudioSource& source, const SoundBank::Clip& clip, float volume) {
    source.clip = clip;
    source.volume = std::clamp(volume, 0.0f, 1.0f);
    source.Play();
}

}  // namespace

void SoundPlayer::OnCreated() {
    // The levels must be read before the loop below mutes two of the groups, or unmuting would
    // restore silence.
    allVolume = mixer->Volume(ALL_VOLUME);
    musicVolume = mixer->Volume(MUSIC_VOLUME);
    ambienceVolume = mixer->Volume(AMBIENCE_VOLUME);
    sfxVolume = mixer->Volume(SFX_VOLUME);
    sfx3DVolume = mixer->Volume(SFX_3D_VOLUME);
    for (const char* const ofPark : {SFX_3D_VOLUME, AMBIENCE_VOLUME}) SetVolume(ofPark, MUTED_VOLUME);  // until one is entered
}

// Only the level over all is touched, so mutes and fades of the single groups are still in force
// when the focus returns.
void SoundPlayer::OnFocus(bool focused) { mixer->SetVolume(ALL_VOLUME, focused ? allVolume : MUTED_VOLUME); }

// ---- The interface

engine::Ref<engine::AudioSource> SoundPlayer::PlaySoundFX(const Clip& clip, float volumeScale) {
    if (!clip || !sfxPlayer) return nullptr;
    // GetSoundFXPlaying reports this clip for as long as the source plays, so it is the latest one
    // started.
    lastSoundFXPlayed = clip;
    sfxPlayer->PlayOnce(clip, volumeScale);
    return sfxPlayer;
}
bool SoundPlayer::IsSoundFXPlaying() const { return sfxPlayer && sfxPlayer->IsPlaying(); }
SoundPlayer::Clip SoundPlayer::GetSoundFXPlaying() const { return IsSoundFXPlaying() ? lastSoundFXPlayed : nullptr; }
void SoundPlayer::StopSoundFXPlaying() {
    if (IsSoundFXPlaying()) sfxPlayer->Stop();
}
void SoundPlayer::PlayLoopingSoundFX(const Clip& clip, float volume) {
    if (clip && sfxLooper) PlayFrom(*sfxLooper, clip, volume);
}
void SoundPlayer::StopLoopingSoundFX(const Clip& clip) {
    // An empty clip stops any loop; otherwise a loop that has since been replaced by another is
    // left alone.
    if (sfxLooper && (!clip || sfxLooper->clip == clip)) sfxLooper->Stop();
}

// ---- The park

// The oldest makes room when more are heard at once than there are sources.
void SoundPlayer::PlaySound3D(const Clip& clip, const engine::Vector3& position, float volume, float maxDistance) {
    if (!clip || sfx3DPlayerPool.empty()) return;
    // The front is the source used longest ago. From A, B, C the order becomes B, C, A, and A
    // plays the new sound, cutting off its old one if need be.
    std::ranges::rotate(sfx3DPlayerPool, sfx3DPlayerPool.begin() + 1);
    engine::AudioSource& source = *sfx3DPlayerPool.back();
    source.Stop();
    source.Host().SetPosition(position);
    source.farDistance = maxDistance;
    PlayFrom(source, clip, volume);
}

int32_t SoundPlayer::PlayLoopingSound3D(const Clip& clip, const engine::Vector3& position, float volume, float maxDistance) {
    if (!clip) return 0;
    engine::AudioSource& source = AddSfxObject(true);
    source.Host().SetParent(&Host());
    source.Host().SetPosition(position);
    source.loops = true;
    source.farDistance = maxDistance;
    PlayFrom(source, clip, volume);
    // The id is the caller's only hold on the sound, and StopLoopingSound3D needs it to find the
    // source again.
    loopingSoundCache[++lastLoopingSoundId] = &source;
    return lastLoopingSoundId;
}

void SoundPlayer::StopLoopingSound3D(int32_t id) {
    // Taking the entry out makes a second stop with the same id harmless. An unknown id gives an
    // empty node, and a source that is already gone a null one.
    const auto sound = loopingSoundCache.extract(id);
    if (!sound || !sound.mapped()) return;
    sound.mapped()->Stop();
    sound.mapped()->Host().Destroy();
}

engine::AudioSource& SoundPlayer::AddSfxObject(bool is3D) {
    engine::AudioSource& source = engine::SceneObject::Create("New AudioSource").Add<engine::AudioSource>();
    source.playsWhenEnabled = false;
    source.isInSpace = is3D;
    AddSfxObject(source, is3D);
    return source;
}
void SoundPlayer::AddSfxObject(engine::AudioSource& source, bool is3D) {
    // Mixer and group are what let the mutes reach a source that was made elsewhere.
    source.mixer = mixer;
    source.group = is3D ? GROUP_3D : GROUP_2D;
}

engine::Ref<engine::AudioSource> SoundPlayer::AddAmbience(const Clip& clip) {
    if (!clip || !ambiencePlayer) return nullptr;
    engine::AudioSource& source = ambiencePlayer->Host().Add<engine::AudioSource>();
    // It shares mixer and group with the ambience player, so MuteAmbience covers it too.
    source.mixer = ambiencePlayer->mixer;
    source.group = ambiencePlayer->group;
    source.loops = true;
    source.clip = clip;
    source.Play();
    return &source;
}
void SoundPlayer::StopAmbience() {
    if (ambiencePlayer) ambiencePlayer->Stop();
}

// ---- Music

void SoundPlayer::PlayBGMusic(const Clip& clip, float volume) {
    // A fade still running would go on changing the volume of the new song.
    if (musicFade) musicFade->Kill();
    // FadeInBGMusic returns to this volume.
    songVolume = volume;
    if (clip && musicPlayer) PlayFrom(*musicPlayer, clip, volume);
}
void SoundPlayer::StopBGMusic() {
    if (musicPlayer) musicPlayer->Stop();
}
void SoundPlayer::FadeMusicTo(float volume) {
    if (!musicPlayer) return;
    if (musicFade) musicFade->Kill();
    // The fade starts from the present volume, so one that replaces another half way does not
    // jump.
    musicFade = engine::StartTween(
        *musicPlayer, BG_MUSIC_FADE_TIME,
        [music = musicPlayer, from = musicPlayer->volume, volume](float share) { music->volume = from + (volume - from) * share; });
}
void SoundPlayer::FadeOutBGMusic() { FadeMusicTo(0); }
void SoundPlayer::FadeInBGMusic() { FadeMusicTo(songVolume); }

// ---- The groups

void SoundPlayer::SetVolume(const std::string& group, float decibels) {
    // The first use of a group adds an empty entry here, which the check passes over.
    if (const auto& fade = groupFades[group]) fade->Kill();
    mixer->SetVolume(group, decibels);
}
void SoundPlayer::FadeVolume(const std::string& group, float decibels) {
    const float from = mixer->Volume(group);
    // Sets the level it already has, only to end an earlier fade of the group.
    SetVolume(group, from);
    groupFades[group] = engine::StartTween(*this, GROUP_FADE_TIME, [=, this](float share) {
        // The blend is of amplitudes, not decibels. From 0 to -20 dB the gains are 1 and 0.1, so
        // half way it is 0.55, or about -5.2 dB.
        const float gain = engine::Lerp(std::pow(10.f, from / 20), std::pow(10.f, decibels / 20), share);
        // The last step sets the target itself, so no rounding from the conversion remains.
        mixer->SetVolume(group, share < 1 ? 20 * std::log10(gain) : decibels);
    });
}

// Effects and music switch at once, while the park's two groups below fade.
void SoundPlayer::MuteSfx(bool mute) { SetVolume(SFX_VOLUME, mute ? MUTED_VOLUME : sfxVolume); }
void SoundPlayer::MuteMusic(bool mute) { SetVolume(MUSIC_VOLUME, mute ? MUTED_VOLUME : musicVolume); }
void SoundPlayer::Mute3D(bool mute) { FadeVolume(SFX_3D_VOLUME, mute ? MUTED_VOLUME : sfx3DVolume); }
void SoundPlayer::MuteAmbience(bool mute) { FadeVolume(AMBIENCE_VOLUME, mute ? MUTED_VOLUME : ambienceVolume); }
void SoundPlayer::SetMusicVolume(float decibels) { FadeVolume(MUSIC_VOLUME, decibels); }
void SoundPlayer::RestoreMusicVolume() { FadeVolume(MUSIC_VOLUME, musicVolume); }

}  // namespace Kelvane::Orvo
