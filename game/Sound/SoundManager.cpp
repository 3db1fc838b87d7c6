/*
 * Decides which sounds and music are heard, and leaves the playing to a SoundPlayer made from a
 * template. Interface sounds pass through rules that drop or delay some of them, while park sounds
 * are handed on directly. Music is chosen by place, season and time of day, and its state is kept
 * per run beside the manager. Game events mute the park or lower the music and later undo it,
 * mostly only where the player has not switched that kind of sound off. Start-up first creates the
 * manager, then applies the stored settings, and reads the songs once the database is there.
 */
#include "game/Sound/SoundManager.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "engine/core/Clock.h"
#include "engine/core/PerRun.h"
#include "engine/core/Random.h"
#include "engine/files/Preferences.h"
#include "engine/resources/Assets.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "engine/sound/AudioSource.h"
#include "engine/sound/SoundClip.h"
#include "engine/ui/AnyClick.h"
#include "game/CoasterBuilder/Editor/CoasterEditorTypes.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/GameDatabase/IGameDataProvider.h"
#include "game/Gfx/DayNightCycleController.h"
#include "game/Gfx/LightSystem.h"
#include "game/Park/Park.h"
#include "game/Sound/SoundPlayer.h"

namespace Kelvane::Orvo {

static const bool made = StartUp::Add(StartUpMoment::Initialization, 4, [](SystemManager&) { SoundManager::Create()->Initialize(); });
// The settings need the mixer of the player that Initialize has made, so this belongs to a later
// moment than the creation.
static const bool set = StartUp::Add(StartUpMoment::SceneLoading, 4, [](SystemManager&) {
    SoundManager::Instance()->SetSettingsFromPrefs();
    SoundManager::Instance()->StopBGMusic();
});
static const bool songs = StartUp::Add(LoadingStepId::InitializeGameDatabaseDependentSystems, 12, [](SystemManager& system) {
    SoundManager::Instance()->InitializeSongs(system.StaticGameDataProvider());
});

namespace {

constexpr const char *PLAYER_TEMPLATE = "Sounds/SoundManager", *DEFAULT_SONG = "Orvo_Music_ForestTheme", *SONGS = "Music";
constexpr const char *SOUND_PREF = "IsSfxMuted", *MUSIC_PREF = "IsMusicMuted";
constexpr float CARD_PACK_VOLUME = -20;  // dB, of the music behind a ceremony
constexpr float MUSIC_VOLUME = 0.8f;
constexpr double CLOSE_DELAY = 0.1;  // seconds in which another screen may open

engine::PerRun<engine::TaskHandle> closing;  // a sound that waits whether another screen opens

// The song of the place where the player is, and what of all music plays.
struct Music {
    // The name without "Night"; SongOfNow adds that when it looks for the other version.
    std::string song;
    // Whatever clip PlayBGMusic was last given, even if it is not the song of the place; null
    // after StopBGMusic.
    std::shared_ptr<engine::SoundClip> playing;
};
engine::PerRun<Music> music;

// At night a park has its own, if there is one, whatever light a screen asks for meanwhile.
std::shared_ptr<engine::SoundClip> SongOfNow() {
    const Park* const park = Park::Instance();
    const DayNightCycleController* const sun = park ? park->GetLightSystem().GetDayNightCycleController() : nullptr;
    // Without a park or its light system it counts as day. A song that has no night version goes
    // on with its day version.
    const auto ofNight = sun && sun->IsNightTime() ? engine::Assets::Load<engine::SoundClip>(music->song + "Night") : nullptr;
    return ofNight ? ofNight : engine::Assets::Load<engine::SoundClip>(music->song);
}
engine::Task<> ChangeSong() {
    // Remembered to find out after the wait whether other music has been started or the music was
    // stopped.
    const auto before = music->playing;
    SoundManager::Instance()->FadeOutBGMusic();
    // The fade runs its full time, and half a second of silence follows.
    co_await engine::Seconds(SoundPlayer::BG_MUSIC_FADE_TIME + 0.5f);
    // Fetched again, because the manager may be gone after the wait.
    SoundManager* const sounds = SoundManager::Instance();
    // The clip is chosen only now, so it fits the time of day after the wait, not the one that
    // started the change.
    if (sounds && music->playing == before) sounds->PlayBGMusic(SongOfNow(), MUSIC_VOLUME);
}

// At once, since the game may be stopped before it has a chance to write.
void Store(const char* preference, bool muted) {
    engine::Preferences& preferences = engine::Engine::Get().GetPreferences();
    preferences.SetInt(preference, muted);
    preferences.Flush();
}

}  // namespace

void SoundManager::Initialize() {
    soundBank.Load();
    const auto original = engine::Assets::Load<engine::Template>(PLAYER_TEMPLATE);
    engine::SceneObject* const object = original ? &original->Instantiate(nullptr) : nullptr;
    soundPlayer = object ? object->Get<SoundPlayer>() : nullptr;
    // Without a player nothing is registered below, so neither events nor clicks reach the
    // manager.
    if (!soundPlayer) return;
    // The player is made once per manager, so it has to outlive the scene in which it was made.
    object->KeepAcrossScenes();
    EventSystem::Register<GameStateEvent, UIEvent, NatureEvents, CoasterBuildingEvent>(this);
    // A button that opens or closes something, or chooses, is heard by that.
    engine::OnAnyClick().Add({this, [this] {
                                  // A closing sound is silent during its delay, so asking only
                                  // what plays would let the click in ahead of it.
                                  if (!IsSoundFXPlaying() && !closing->IsRunning()) PlaySoundFX(soundBank.ButtonClick);
                              }});
}

// The clip is named by a pointer to a member of SoundBank and looked up only after a manager is
// found, so callers need neither a manager nor a bank.
void SoundManager::Play(Clip Kelvane::Orvo::SoundBank::*clip, float volumeScale) {
    if (SoundManager* const manager = Instance()) manager->PlaySoundFX(manager->soundBank.*clip, volumeScale);
}

// ---- The interface

void SoundManager::PlaySoundFX(const Clip& clip, float volumeScale) {
    SoundPlayer* const player = soundPlayer.Get();
    if (!player || !clip) return;
    // In this mode none of the rules below hold: closing sounds are not delayed, and the time of
    // an opening is not noted.
    if (allowMultipleConcurrentSoundsPlaying) return (void)player->PlaySoundFX(clip, volumeScale);
    const Kelvane::Orvo::SoundBank& bank = soundBank;
    const bool isClosing = clip == bank.MenuClose || clip == bank.PopupClose;
    if (const Clip playing = player->GetSoundFXPlaying()) {
        // While something plays, closing, scrolling and a repeat of the same clip are dropped.
        if (isClosing || clip == bank.ListScroll || clip == playing) return;
        // A closing or scrolling sound gives way to the new one. Any other sound is not stopped
        // for it.
        if (playing == bank.MenuClose || playing == bank.PopupClose || playing == bank.ListScroll) player->StopSoundFXPlaying();
    }
    // Noted for PlayClose, which may have to know of an opening whose sound is already over.
    if (clip == bank.MenuOpen || clip == bank.PopupOpen) lastOpenSound = engine::Clock::UnscaledTime();
    if (isClosing)
        *closing = engine::StartTask(PlayClose(clip, volumeScale));
    else
        player->PlaySoundFX(clip, volumeScale);
}

// Where one screen follows another, only the opening is heard.
engine::Task<> SoundManager::PlayClose(Clip clip, float volumeScale) {
    co_await engine::Seconds(static_cast<float>(CLOSE_DELAY));
    // With a close asked for at 5.00 s and an opening at 5.04 s, the check at about 5.10 s finds
    // the opening 0.06 s old and stays silent. An opening sound that still plays silences the
    // close as well, however old it is.
    if (IsSoundFXPlaying() || (lastOpenSound && engine::Clock::UnscaledTime() - *lastOpenSound <= CLOSE_DELAY)) co_return;
    if (soundPlayer) soundPlayer->PlaySoundFX(clip, volumeScale);
}

void SoundManager::PlaySoundFX(const std::vector<Clip>& oneOfThem, float volumeScale) {
    // An empty list has no index to draw.
    if (oneOfThem.empty()) return;
    PlaySoundFX(oneOfThem[static_cast<size_t>(engine::Random::Shared().Range(0, static_cast<int32_t>(oneOfThem.size())))], volumeScale);
}
bool SoundManager::IsSoundFXPlaying() const { return soundPlayer && soundPlayer->IsSoundFXPlaying(); }
bool SoundManager::IsSoundFXPlaying(const Clip& clip) const { return clip && soundPlayer && soundPlayer->GetSoundFXPlaying() == clip; }
void SoundManager::PlayLoopingSoundFX(const Clip& clip, float volumeScale) {
    if (soundPlayer) soundPlayer->PlayLoopingSoundFX(clip, volumeScale);
}
void SoundManager::StopLoopingSoundFX(const Clip& clip) {
    if (soundPlayer) soundPlayer->StopLoopingSoundFX(clip);
}

// ---- The park

void SoundManager::PlaySound3D(const Clip& clip, const engine::Vector3& position, float maxDistance, float volume) {
    if (soundPlayer) soundPlayer->PlaySound3D(clip, position, volume, maxDistance);
}
int32_t SoundManager::PlayLoopingSound3D(const Clip& clip, const engine::Vector3& position, float maxDistance, float volume) {
    // 0 is returned without a player as well as without a clip.
    return soundPlayer ? soundPlayer->PlayLoopingSound3D(clip, position, volume, maxDistance) : 0;
}
void SoundManager::StopLoopingSound3D(int32_t id) {
    if (soundPlayer) soundPlayer->StopLoopingSound3D(id);
}
engine::AudioSource& SoundManager::AddSfxObject(bool is3D) {
    if (soundPlayer) return soundPlayer->AddSfxObject(is3D);
    // The result is a reference, so a source is made even without a player; it is then given no
    // mixer or group here.
    return engine::SceneObject::Create("New AudioSource").Add<engine::AudioSource>();
}
void SoundManager::AddSfxObject(engine::AudioSource& source, bool is3D) {
    if (soundPlayer) soundPlayer->AddSfxObject(source, is3D);
}
engine::Ref<engine::AudioSource> SoundManager::AddAmbience(const Clip& clip) {
    return soundPlayer ? soundPlayer->AddAmbience(clip) : nullptr;
}
void SoundManager::StopAmbience() {
    if (soundPlayer) soundPlayer->StopAmbience();
}

// ---- Music

void SoundManager::InitializeSongs(IGameDataProvider& dataProvider) {
    const TableRows<MusicData> rows = dataProvider.GetInstances<MusicData>(SONGS);
    listMusicData.assign(rows.begin(), rows.end());
}

// Only the main park has music for each season.
void SoundManager::PlayBGMusic(GameStatusEnum place, FilterEnum season) {
    // The first row that fits wins. Outside the main park the season of a row is ignored, so one
    // row per place is enough there.
    const auto row = std::ranges::find_if(listMusicData, [&](const MusicData& music) {
        return music.gameStatus == place && (place != GameStatusEnum::MainPark || music.season == season);
    });
    // Outside the lambda, music is the state of the run, not a row. The song must be set before
    // SongOfNow reads it.
    music->song = row == listMusicData.end() ? DEFAULT_SONG : row->musicFileName;
    PlayBGMusic(SongOfNow(), MUSIC_VOLUME);
}
void SoundManager::PlayBGMusic(const Clip& clip, float volume) {
    // Only the clip changes here, not the song of the place; HandleEvent tells by this difference
    // whether foreign music plays.
    music->playing = clip;
    if (soundPlayer) soundPlayer->PlayBGMusic(clip, volume);
}
void SoundManager::StopBGMusic() {
    // This also makes a ChangeSong that still waits give up, as the clip it remembered is no
    // longer the one that plays.
    music->playing = nullptr;
    if (soundPlayer) soundPlayer->StopBGMusic();
}
void SoundManager::FadeOutBGMusic() {
    if (soundPlayer) soundPlayer->FadeOutBGMusic();
}
void SoundManager::FadeInBGMusic() {
    if (soundPlayer) soundPlayer->FadeInBGMusic();
}

// ---- The player's choices

void SoundManager::SetSettingsFromPrefs() {
    const engine::Preferences& preferences = engine::Engine::Get().GetPreferences();
    SetIsMusicMuted(preferences.GetInt(MUSIC_PREF) != 0);
    SetIsSfxMuted(preferences.GetInt(SOUND_PREF) != 0);
}
void SoundManager::SetIsSfxMuted(bool muted) {
    // Only a change is written to the preferences, but the player is told each time, so its mixer
    // follows even when the value is the same.
    if (std::exchange(isSfxMuted, muted) != muted) Store(SOUND_PREF, muted);
    if (soundPlayer) soundPlayer->MuteSfx(muted);
}
void SoundManager::SetIsMusicMuted(bool muted) {
    if (std::exchange(isMusicMuted, muted) != muted) Store(MUSIC_PREF, muted);
    if (soundPlayer) soundPlayer->MuteMusic(muted);
}

// ---- What steps back, and when

void SoundManager::MutePark(bool mute) {
    // There is no check for a player here: whoever calls this must have made one, as
    // GiveWayToCeremony and HandleEvent do.
    soundPlayer->Mute3D(mute);
    soundPlayer->MuteAmbience(mute);
}

void SoundManager::GiveWayToCeremony() {
    if (!soundPlayer) return;
    if (!isSfxMuted) MutePark(true);
    // The volume is set outright, not lowered from where it is, so without this condition music
    // that is switched off would become audible. At -20 dB the amplitude is a tenth of that at 0
    // dB.
    if (!isMusicMuted) soundPlayer->SetMusicVolume(CARD_PACK_VOLUME);
}

void SoundManager::HandleEvent(const Event& gameEvent, const engine::Data&) {
    // True if the event equals one of those given, which may come from different enums.
    const auto isAnyOf = [&](auto... events) { return ((gameEvent == events) || ...); };
    if (!soundPlayer) return;
    if (gameEvent == NatureEvents::DayNightTimeChanged) {
        // The day song and its night version both begin with the song's name, so either counts as
        // music of the place.
        const bool isOfPlace = music->playing && music->playing->Path().starts_with(music->song);  // no game or ceremony has its own
        // The clips are compared by pointer, so this counts on one path loading as one and the
        // same clip.
        if (isOfPlace && SongOfNow() != music->playing) engine::StartTask(ChangeSong());
    } else if (isAnyOf(GameStateEvent::ParkLoading, GameStateEvent::ParkExited)) {
        MutePark(true);
    } else if (isAnyOf(GameStateEvent::ParkBeingEntered, GameStateEvent::ParkEntered)) {
        MutePark(false);
    } else if (isAnyOf(GameStateEvent::CoasterBuildingState, GameStateEvent::HeatmapsState, GameStateEvent::ParkEditorModeState,
                       GameStateEvent::MiniGameState)) {
        if (!isSfxMuted) MutePark(true);
    } else if (isAnyOf(GameStateEvent::QuitCoasterBuildingState, GameStateEvent::QuitHeatmapsState, GameStateEvent::QuitParkEditorModeState,
                       GameStateEvent::QuitMiniGameState)) {
        if (!isSfxMuted) MutePark(false);
    } else if (isAnyOf(CoasterBuildingEvent::SwitchCoasterBuilderModeEditToRunTestMode,
                       CoasterBuildingEvent::SwitchCoasterBuilderModeRunTestToEditMode)) {  // in the test run its train is heard
        // Only the sounds in space change here; the ambience keeps the state that the building
        // mode gave it.
        if (!isSfxMuted) soundPlayer->Mute3D(gameEvent == CoasterBuildingEvent::SwitchCoasterBuilderModeRunTestToEditMode);
    } else if (isAnyOf(UIEvent::OpenPackPressed, UIEvent::OpenVisitGiftPack)) {
        GiveWayToCeremony();
    } else if (isAnyOf(UIEvent::OpenPackEnded, UIEvent::PurchaseRecapEnded)) {
        // Takes back what GiveWayToCeremony did, under the same two conditions.
        if (!isSfxMuted) MutePark(false);
        if (!isMusicMuted) soundPlayer->RestoreMusicVolume();
    } else if (isAnyOf(UIEvent::VideoAdPlacementEntered, UIEvent::VideoAdPlacementExited)) {
        const bool isEntered = gameEvent == UIEvent::VideoAdPlacementEntered;
        // Without this condition, the end of an ad would switch on effects that the player has
        // switched off. The music below has its own condition for the same reason.
        if (!isSfxMuted) {
            MutePark(isEntered);
            soundPlayer->MuteSfx(isEntered);
        }
        if (!isMusicMuted) soundPlayer->MuteMusic(isEntered);
    }
}

}  // namespace Kelvane::Orvo
