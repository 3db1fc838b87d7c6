/*
 * Drives the sound manager without a park and checks what reaches the speakers and where the
 * mixer's volumes settle. Sounds are compared as one string of names in the order they started,
 * and volumes are read from the mixer asset after time has passed, because changes fade in. The
 * event system is created before the manager, which takes its cues from it.
 */
#include "game/Sound/SoundManager.h"

#include "engine/resources/Assets.h"
#include "engine/sound/SoundMixer.h"
#include "engine/sound/Speakers.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/GameDatabase/EmbeddedProvider.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

class SoundManagerTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        EventSystem::Create({});
        sounds = SoundManager::Create();
        sounds->Initialize();
        Frames(2);
        Engine().GetSpeakers().started.Add(
            {this, [this](const engine::SoundStart& sound) { heard += sound.path.substr(sound.path.find_last_of('/') + 1) + " "; }});
    }
    std::string Heard() {
        Pass(3);
        // Empties the string as it is read, so each call tells only what was heard since the last
        // one.
        return std::exchange(heard, "");
    }
    static float Volume(const char* parameter) { return engine::Assets::Load<engine::SoundMixer>("Sounds/Mixer")->Volume(parameter); }

    std::shared_ptr<SoundManager> sounds;
    std::string heard;
};

TEST_F(SoundManagerTest, ScreensThatFollowEachOtherAreHeardOnce) {
    const SoundBank& bank = sounds->SoundBank();
    sounds->PlaySoundFX(bank.PopupClose);
    // The pause is short on purpose: a closing sound must still be held back at this point for the
    // opening one to take its place. The close requested after the open is dropped too.
    Pass(0.05f);
    sounds->PlaySoundFX(bank.PopupOpen);
    sounds->PlaySoundFX(bank.PopupClose);
    EXPECT_EQ(Heard(), "PopupOpen ");
    sounds->PlaySoundFX(bank.PopupClose);
    EXPECT_EQ(Heard(), "PopupClose ");
    sounds->PlaySoundFX(bank.ListScroll);
    sounds->PlaySoundFX(bank.ButtonClick);
    sounds->PlaySoundFX(bank.ButtonClick);
    EXPECT_EQ(Heard(), "ListScroll ButtonClick ");
    // From here on the same two clicks, of which one was dropped above, are both heard.
    sounds->SetAllowMultipleConcurrentSoundsPlaying(true);
    sounds->PlaySoundFX(bank.ButtonClick);
    sounds->PlaySoundFX(bank.ButtonClick);
    EXPECT_EQ(Heard(), "ButtonClick ButtonClick ");
}

TEST_F(SoundManagerTest, OnlyTheMainParkHasMusicForEachSeason) {
    EmbeddedProvider tables;
    sounds->InitializeSongs(tables);
    sounds->PlayBGMusic(GameStatusEnum::ParkHub, FilterEnum::None);
    EXPECT_EQ(Heard(), "Orvo_Music_HubTheme ");
    sounds->PlayBGMusic(GameStatusEnum::MainPark, static_cast<FilterEnum>(999));
    EXPECT_EQ(Heard(), "Orvo_Music_ForestTheme ");
}

TEST_F(SoundManagerTest, TheParkAndTheMusicStepBackUnlessThePlayerHasSilencedThem) {
    const float music = Volume("musicVolume");
    EXPECT_EQ(Volume("sfx3DVolume"), -80);
    EventSystem::Dispatch<GameStateEvent::ParkEntered>();
    Pass(1);
    EXPECT_GT(Volume("sfx3DVolume"), -80);
    EventSystem::Dispatch<UIEvent::OpenVisitGiftPack>();
    // After a tenth of a second the music must still be above its lowered level of -20, which
    // shows that it fades and does not jump.
    Pass(0.1f);
    EXPECT_GT(Volume("musicVolume"), -20) << "it fades";
    Pass(1);
    EXPECT_EQ(Volume("musicVolume"), -20);
    EventSystem::Dispatch<UIEvent::OpenPackEnded>();
    Pass(1);
    EXPECT_EQ(Volume("musicVolume"), music);

    sounds->SetIsMusicMuted(true);
    sounds->SetIsSfxMuted(true);
    // Stepping back and returning must not bring up what the player has muted: both volumes stay
    // at -80 after the pair of events.
    EventSystem::Dispatch<UIEvent::OpenVisitGiftPack>();
    EventSystem::Dispatch<UIEvent::OpenPackEnded>();
    Pass(1);
    EXPECT_EQ(Volume("musicVolume"), -80);
    EXPECT_EQ(Volume("sfxVolume"), -80);
}

}  // namespace
}  // namespace Kelvane::Orvo
