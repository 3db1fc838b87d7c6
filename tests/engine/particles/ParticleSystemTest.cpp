/*
 * Checks how particle systems give out, move and end their particles, in the world and on a
 * canvas. Effects are made from template text, in which an indented line with a plus adds a child
 * with a system of its own, and the expected counts and places follow from the numbers in that
 * text. Pass and Frames let the engine run, and Living() shows the particles at that moment. A
 * system goes with its object, so a test that waits for this end holds a Ref.
 */
#include "engine/particles/ParticleSystem.h"

#include "engine/core/Random.h"
#include "engine/host/GlSurface.h"
#include "engine/resources/Template.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "tests/EngineTest.h"

using namespace engine;

namespace {

class ParticleSystemTest : public EngineTest {
protected:
    // Made from a template's text, as all effects are.
    static ParticleSystem& Add(const std::string& text, SceneObject* parent = nullptr) {
        // Read returns a more general type, hence the cast. The template is let go on return,
        // while the object stays in the scene; the reference is good only as long as that object
        // is.
        const auto effect = std::dynamic_pointer_cast<Template>(Template::Read("Effect", text));
        return *effect->Instantiate(parent).Get<ParticleSystem>();
    }
    void StartWithFrames(double seconds) {
        TestHost::Options options;
        options.secondsAFrame = seconds;
        Start(options);
    }
};

TEST_F(ParticleSystemTest, ItGivesOutTheSameAtAnyFrameRate) {
    for (const double frame : {1.0 / 120, 1.0 / 30, 0.2}) {
        StartWithFrames(frame);
        ParticleSystem& system = Add("ParticleSystem burst=5 rate=20 delay=0.4 duration=2 life=100 speed=10 gravity=4");
        Pass(0.2);
        EXPECT_TRUE(system.Living().empty()) << "before its delay";
        Pass(3.8);
        // The burst of 5 and 20 a second for 2 s make 45, and with a life of 100 s none has gone
        // yet.
        EXPECT_NEAR(static_cast<double>(system.Living().size()), 45, 1) << frame;
        EXPECT_FALSE(system.Living().empty());
        const Particle& oldest = system.Living().front();  // of the burst
        // Of the 4 s that passed, 0.4 s were delay. The tolerance allows for one frame of the
        // slowest rate, 0.2 s.
        EXPECT_NEAR(oldest.age, 3.6, 0.21) << frame;
        // Height is speed times age less half of gravity times age squared: at 3.6 s that is 36 -
        // 25.92 = 10.08.
        EXPECT_NEAR(oldest.position.y, 10 * oldest.age - 2 * oldest.age * oldest.age, 0.3) << frame;
    }
}

TEST_F(ParticleSystemTest, TheWholeEffectStartsAndStopsTogether) {
    ParticleSystem& system =
        Add("ParticleSystem rate=30 loops=true life=0.5 playsAtOnce=false\n"
            "  inner + ParticleSystem rate=30 loops=true life=0.5 playsAtOnce=false");
    const ParticleSystem& inner = *system.Host().Child("inner")->Get<ParticleSystem>();
    Pass(1);
    EXPECT_FALSE(system.IsPlaying());
    system.Play();
    Pass(5);
    // At 30 a second and a life of 0.5 s about 15 live at a time. Only the outer system was told
    // to play, so the inner one was started by it.
    EXPECT_NEAR(static_cast<double>(inner.Living().size()), 15, 2);
    // Stop ends the giving out but lets living particles finish their 0.5 s, and the system counts
    // as playing until then. With Clear after it, as below, everything ends at once, the inner
    // system included.
    system.Stop();
    Frames();
    EXPECT_TRUE(system.IsPlaying()) << "what lives goes on";
    EXPECT_FALSE(inner.Living().empty());
    Pass(1);
    EXPECT_FALSE(system.IsPlaying());
    system.Play();
    Pass(0.3);
    system.Stop();
    system.Clear();
    EXPECT_FALSE(system.IsPlaying());
    EXPECT_TRUE(inner.Living().empty());
}

// A shell: one rocket with a trail, which bursts where it ends, in its own colour. Only then does the object go.
TEST_F(ParticleSystemTest, ParticlesBringForthOthers) {
    ParticleSystem& rocket =
        Add("ParticleSystem burst=1 speed=30 life=1 colors=#f00 passes=true\n"
            "  trail + ParticleSystem source=Trail rate=60 life=100\n"
            "  shell + ParticleSystem source=End burst=12 speed=5 spread=180 life=0.5");
    // These turn null when the effect removes its own object, which the last line waits for. The
    // plain reference to rocket must not be used after that.
    const Ref<SceneObject> object(&rocket.Host());
    const Ref<ParticleSystem> trail(object->Child("trail")->Get<ParticleSystem>()), shell(object->Child("shell")->Get<ParticleSystem>());
    Pass(0.5);
    rocket.Stop();
    ASSERT_TRUE(PassUntil([&] { return !shell->Living().empty(); }, 2)) << "though it was stopped on its way";
    EXPECT_EQ(shell->Living().size(), 12u);
    // The rocket rises 30 a second for 1 s, so it bursts near 30. In that second the trail gives
    // out about 60, lying between the ground and the burst.
    EXPECT_NEAR(shell->Living()[0].position.y, 30, 2);
    EXPECT_EQ(shell->Living()[0].color, (Color{1, 0, 0, 1}));
    EXPECT_NEAR(static_cast<double>(trail->Living().size()), 60, 4);
    for (const Particle& particle : trail->Living()) EXPECT_TRUE(particle.position.y >= -0.1f && particle.position.y <= 31);
    Pass(1);
    ASSERT_TRUE(object) << "its trail is still there";
    // The trail's particles would live for 100 s and hold the object that long; once they are
    // cleared nothing is left to wait for.
    trail->Clear();
    Frames(2);
    EXPECT_FALSE(object);
}

TEST_F(ParticleSystemTest, ParticlesStayInTheWorldOrFollowTheirObject) {
    ParticleSystem& left = Add("ParticleSystem burst=1 life=100");
    ParticleSystem& taken = Add("ParticleSystem burst=1 life=100 follows=true");
    Frames();
    EXPECT_TRUE(left.WorldBox().Contains({0, 0, 0})) << "from the first frame on";
    // Both particles were given out at 0 before this move. The one with follows=true is carried
    // along to 50, the other stays behind.
    for (ParticleSystem* system : {&left, &taken}) system->Host().SetPosition({50, 0, 0});
    Frames();
    EXPECT_NEAR(left.WorldBox().Center().x, 0, 1e-3);
    EXPECT_NEAR(taken.WorldBox().Center().x, 50, 1e-3);
    std::vector<ParticleInstance> drawn;
    left.Gather(drawn);
    taken.Gather(drawn);
    // Gather appends to the list, so the first entry is from left and the second from taken.
    EXPECT_NEAR(drawn[0].place.x, 0, 1e-3);
    EXPECT_NEAR(drawn[1].place.x, 50, 1e-3);
}

TEST_F(ParticleSystemTest, WhatIsSeenChangesNothingInTheGame) {
    // Notes the number that follows seed 3 and seeds again. If the effect took even one number
    // from the shared Random, the next one would be different, and the game's course would depend
    // on what is shown.
    Random::Shared().Seed(3);
    const uint64_t expected = Random::Shared().Next();
    Random::Shared().Seed(3);
    Add("ParticleSystem burst=50 area=2,2,2 speed=1,9 tumbles=true colors=#f00;#0f0");
    Frames(3);
    EXPECT_EQ(Random::Shared().Next(), expected);
}

TEST_F(ParticleSystemTest, WiderGroundGivesOutMore) {
    ParticleSystem& system = Add("ParticleSystem burst=30 shape=Rim area=10,0,10 life=9");
    // Along x the area grows from 10 to 30, along z it stays 10. The two together go from 20 to
    // 40, so the burst of 30 doubles to 60; counted by surface it would be 90.
    system.Widen({3, 1, 1});
    Pass(0.2);
    EXPECT_EQ(system.Living().size(), 60u);
    Box box{Vector3(0), Vector3(0)};
    for (const Particle& particle : system.Living()) box.Include(particle.position);
    // The area reaches to both sides of the middle: x runs from -30 to 30, while z keeps within
    // -10 and 10.
    EXPECT_GT(box.Size().x, 50);
    EXPECT_LE(box.Size().z, 20);
}

// What glows adds its light to what lies behind, also on a screen.
TEST_F(ParticleSystemTest, OnAScreenItShinesAsInTheWorld) {
    TestHost::Options options;
    options.draws = true;
    Start(options);
    SceneObject& canvas = SceneObject::Create("Canvas");
    canvas.Add<Canvas>();
    SceneObject& ground = SceneObject::Create("Ground", &canvas);
    ground.Add<RectTransform>().SetSizeDelta({400, 400});
    ground.Add<Image>().SetColor(Color{0, 0, 1, 1});
    const auto middle = [&] {
        Pass(0.2);
        Engine().Draw();
        return Host().Surface()->Read()->Pixel(640, 360);
    };
    ParticleSystem& system = Add("ParticleSystem look=Glow burst=1 life=9 across=200 colors=#ff0000 glow=1", &canvas);
    // Red light added to the blue ground leaves both at full strength. Without glow, as in the
    // second system, the same particle covers the ground and hardly any blue is left.
    const Color shining = middle();
    EXPECT_GT(shining.r, 0.9f);
    EXPECT_GT(shining.b, 0.9f);
    // The glowing one has to go first, or it would still add its light to the second picture.
    system.Host().Destroy();
    Add("ParticleSystem look=Glow burst=1 life=9 across=200 colors=#ff0000", &canvas);
    EXPECT_LT(middle().b, 0.2f);
}

TEST_F(ParticleSystemTest, OnAScreenItCatchesNoTouches) {
    SceneObject& canvas = SceneObject::Create("Canvas");
    canvas.Add<Canvas>();
    ParticleSystem& system = Add("ParticleSystem look=Coin burst=40 life=9 across=60", &canvas);
    Frames(2);
    EXPECT_EQ(system.Living().size(), 40u);
    // All 40 coins are drawn by a single call.
    EXPECT_EQ(Engine().GetDisplay().LastFrame().screenCalls, 1);
    EXPECT_TRUE(Canvas::HitsAt(Canvas::ScreenSize() / 2.f).empty());
    // All() leaves out systems below a canvas, which are drawn with the screen.
    EXPECT_TRUE(ParticleSystem::All().empty()) << "none in space";
}

}  // namespace
