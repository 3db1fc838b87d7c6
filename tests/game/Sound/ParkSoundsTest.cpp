/*
 * Records which sounds start and measures how loud the output is while the game runs in an open
 * park. Listen has to be called before the sounds that a test waits for, since nothing that
 * started earlier gets into the set. The set only grows, so a test can show that a sound has
 * started but not that it has stopped, for which there is Loudness.
 */
#include <set>

#include "engine/sound/Listening.h"
#include "engine/sound/Speakers.h"
#include "game/Camera/ParkCamera.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Gfx/LightSystem.h"
#include "game/Park/Bricks/BreakableBrick.h"
#include "game/Sound/SoundManager.h"
#include "tests/game/AI/BusyParkTest.h"

namespace Kelvane::Orvo {
namespace {

// What a player hears in the open park.
class ParkSoundsTest : public BusyParkTest {
protected:
    void Listen() {
        engine::Listening::Begin();
        Engine().GetSpeakers().started.Add({this, [this](const engine::SoundStart& sound) { heard.insert(sound.path); }});
    }
    float Loudness() {
        // Starts far below the -100 that the tests take for silence, so any measured level
        // replaces it. The loudest of 60 frames is kept because a single frame may fall into a
        // pause.
        float loudest = -200;
        for (int i = 0; i < 60; ++i) {
            Frames();
            loudest = std::max(loudest, Engine().GetSpeakers().Level(0));
        }
        return loudest;
    }
    std::set<std::string> heard;
};

TEST_F(ParkSoundsTest, MusicFollowsThePlace) {
    StartGame();
    // Between the start of the game and the park, so that music which starts on entering is
    // caught.
    Listen();
    ASSERT_TRUE(PassUntilInPark());
    EXPECT_TRUE(heard.contains("Orvo_Music_ForestTheme"));
    EXPECT_TRUE(heard.contains("Sounds/ParkCrowdAmbience"));
    EXPECT_TRUE(heard.contains("Sounds/PlaneFlying")) << "on its way along the gate";
    GoToHub();
    Frames(5);
    EXPECT_TRUE(heard.contains("Orvo_Music_HubTheme"));
}

TEST_F(ParkSoundsTest, TheParkHasALullabyForTheNight) {
    OpenPark();
    Listen();
    LightSystem& light = Park::Instance()->GetLightSystem();
    light.SetDayNightCycleMode(true);
    light.SetDayState(DayNightState::Night);
    Pass(7);
    EXPECT_TRUE(heard.contains("Orvo_Music_ForestThemeNight"));
    light.SetStaticMode(true);
    Pass(7);
    // The day theme began in OpenPark, before Listen, and is therefore not in the set. If it
    // turned up here, it would have been started anew.
    EXPECT_FALSE(heard.contains("Orvo_Music_ForestTheme")) << "it is still night, though a screen wants light";
    light.SetStaticMode(false);
    light.SetDayState(DayNightState::Sunrise);
    Pass(7);
    EXPECT_TRUE(heard.contains("Orvo_Music_ForestTheme"));
}

TEST_F(ParkSoundsTest, RidesAreHeardFromWhereTheyRun) {
    OpenPark();
    Listen();
    BuildPark();
    const auto carousel = Place("Flat_MerryGoRound", {41, 14});
    CameraUtils::GetParkCamera()->SetDestinationPosition({carousel->GetPositionForIconMarker().x, carousel->GetPositionForIconMarker().z});
    CameraUtils::GetParkCamera()->SetZoomDistance(0);
    Pass(20);
    EXPECT_TRUE(heard.contains("Sounds/RideOrgan")) << "it is the nearest to the middle";
    Host().Minimise();
    Pass(1);
    EXPECT_LT(Loudness(), -100) << "nobody listens";
    Host().Restore();
    SoundManager::Instance()->SetIsMusicMuted(true);
    // With the music muted, what is left to measure comes from the other sounds.
    const float near = Loudness();
    EXPECT_GT(near, -60);
    SoundManager::Instance()->SetIsSfxMuted(true);
    Pass(1);
    EXPECT_LT(Loudness(), -100) << "the player has silenced all of it";
}

}  // namespace
}  // namespace Kelvane::Orvo
