#include "game/Sound/SoundManager.h"

#include "engine/app/Engine.h"
#include "engine/files/Preferences.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::Initialization, 4, [](SystemManager&) { SoundManager::Create(); });
static const bool set =
    StartUp::Add(StartUpMoment::SceneLoading, 4, [](SystemManager&) { SoundManager::Instance()->SetSettingsFromPrefs(); });

namespace {

constexpr const char *SOUND_PREF = "IsSfxMuted", *MUSIC_PREF = "IsMusicMuted";

// At once, since the game may be stopped before it has a chance to write.
void Store(const char* preference, bool muted) {
    engine::Preferences& preferences = engine::Engine::Get().GetPreferences();
    preferences.SetInt(preference, muted);
    preferences.Flush();
}

}  // namespace

bool SoundManager::IsSoundFXPlaying() const {
    NOT_BUILT_YET("the sounds of the interface");
    return false;
}
void SoundManager::PlaySoundFX(const std::shared_ptr<engine::SoundClip>&, float) { NOT_BUILT_YET("the sounds of the interface"); }

void SoundManager::SetSettingsFromPrefs() {
    const engine::Preferences& preferences = engine::Engine::Get().GetPreferences();
    isMusicMuted = preferences.GetInt(MUSIC_PREF) != 0;
    isSfxMuted = preferences.GetInt(SOUND_PREF) != 0;
}
void SoundManager::SetIsSfxMuted(bool muted) { Store(SOUND_PREF, isSfxMuted = muted); }
void SoundManager::SetIsMusicMuted(bool muted) { Store(MUSIC_PREF, isMusicMuted = muted); }

}  // namespace Kelvane::Orvo
