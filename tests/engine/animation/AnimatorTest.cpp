/*
 * Moves a clock by hand, steps the animators and checks what a text of states does to an object,
 * to a component beside it and to the log. The fixture gives its animator the clips of SET, and
 * Frame advances the clock, steps the animators and then removes destroyed objects, so results
 * depend on the number and length of the frames. Log lines are gathered in one string, and an
 * empty string at the end of a test means that nothing was complained about.
 */
#include "engine/animation/Animator.h"

#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/CanvasGroup.h"

namespace engine {
namespace {

// Times are seconds within the state, and values between two keys are blended: at 0.25 the scale
// of Open is 1. OnDone stands at 0.9, past the 0.5 that Open lasts, and is still called when the
// state ends. Close has no next and so comes to a halt.
constexpr std::string_view SET = R"(
parameters Paused Wave   # what the game may ask for
Open 0.5
  scale 0:0 0.5:2
  move 0:0,0,0 0.5:0,10,0
  alpha 0:0.5
  at 0.2 OnCovered
  at 0.9 OnDone
  next Idle
Idle 0.2
  next Idle
Close 0.3
  at 0.3 OnDone
)";

// Hears what the clips call.
class Cover : public Component {
public:
    REFLECTED;
    void OnCovered() {
        calls += "covered ";
        if (onCovered) onCovered();
    }
    void OnDone() { calls += "done "; }
    std::string calls;
    std::function<void()> onCovered;
};
REFLECT(Cover)
REFLECT_OPERATIONS(Cover, OnCovered, OnDone)

class AnimatorTest : public testing::Test {
protected:
    AnimatorTest() {
        // The sink refers to this fixture's log, so the destructor has to take it back.
        SetLogSink([&](LogLevel, std::string_view line) { log += line; });
        animator.SetAnimations(AnimationSet::Read("test", SET));
    }
    ~AnimatorTest() override { SetLogSink({}); }
    // Removal comes last, so an object that a clip's event destroys is still there until all
    // animators have been stepped.
    void Frame(double seconds = 0.1) {
        Clock::Advance(seconds);
        Animator::StepAll();
        world.RemoveDoomed();
    }
    // Declared first because members are made in this order, and the object below is created in
    // the world.
    SceneWorld world;
    SceneObject& object = SceneObject::Create("cover");
    Cover& cover = object.Add<Cover>();
    Animator& animator = object.Add<Animator>();
    std::string log;
};

TEST_F(AnimatorTest, BeginsByItselfAndGoesOnToTheNextState) {
    object.SetLocalPosition({1, 0, 0});
    // No time has passed yet, but the keys at 0 already show. No canvas group was added here
    // either; it is there once the alpha line has been played.
    Animator::StepAll();
    EXPECT_EQ(object.LocalScale(), Vector3(0));
    EXPECT_FLOAT_EQ(object.Get<CanvasGroup>()->Alpha(), 0.5f);
    Frame(0.25);
    EXPECT_FLOAT_EQ(object.LocalScale().x, 1);
    EXPECT_EQ(cover.calls, "covered ");
    object.SetLocalPosition(object.LocalPosition() + Vector3(5, 0, 0));  // others may move it meanwhile
    // Movement is added to where the object stands: 5 of the 10 upwards came before the shift by 5
    // sideways, the other 5 come now, which makes 6, 10, 0. The clock is at 0.55, past the end of
    // Open.
    Frame(0.3);
    EXPECT_EQ(cover.calls, "covered done ");
    EXPECT_TRUE(Same(object.LocalPosition(), {6, 10, 0}));
    EXPECT_FLOAT_EQ(object.LocalScale().x, 2);
    // Idle leads to itself, so the animator plays on without end.
    for (int i = 0; i < 20; ++i) Frame();
    EXPECT_TRUE(animator.IsPlaying());
    EXPECT_TRUE(animator.HasParameter("Paused") && !animator.HasParameter("paused"));
    EXPECT_EQ(log, "");
}

TEST_F(AnimatorTest, StopsAndGoesOnAlsoFromItsOwnEvents) {
    cover.onCovered = [&] { animator.Stop(); };
    // Two seconds pass, but stopped at OnCovered the state never reaches its end, and OnDone stays
    // out.
    for (int i = 0; i < 20; ++i) Frame();
    EXPECT_EQ(cover.calls, "covered ");
    animator.GoOn();
    // Time spent disabled does not count, although GoOn has lifted the stop.
    animator.SetEnabled(false);
    for (int i = 0; i < 20; ++i) Frame();
    EXPECT_EQ(cover.calls, "covered ");
    animator.SetEnabled(true);
    // Open goes on from where it stopped: about 0.3 s are left, and OnCovered is not called again.
    for (int i = 0; i < 5; ++i) Frame();
    EXPECT_EQ(cover.calls, "covered done ");

    object.SetActive(false);
    object.SetActive(true);  // anew
    // Leaving Open from its own event drops the rest of it, so the one "done" heard next is that
    // of Close.
    cover.onCovered = [&] { animator.Play("Close"); };
    for (int i = 0; i < 7; ++i) Frame();
    EXPECT_EQ(cover.calls, "covered done covered done ");
    EXPECT_FALSE(animator.IsPlaying());

    animator.Play("Open");
    // The object goes away in the middle of a call from its own animator; the step must get
    // through this without a complaint.
    cover.onCovered = [&] { object.Destroy(), object.SetActive(false); };
    for (int i = 0; i < 7; ++i) Frame();
    EXPECT_EQ(log, "");
}

TEST_F(AnimatorTest, ParametersLeadFromStateToState) {
    // The two lines before the first state hold in any state: Wave leads out of Resting and Status
    // out of Idle below. A way within a state holds only there.
    animator.SetAnimations(AnimationSet::Read("guest", R"(
when Wave Waving
when Status=3 Far
Idle 1
  when Paused Resting
  next Idle
Resting 0.5
  when !Paused Idle
Waving 0.2
  of body/arm
    turn 0:0 0.2:0,0,90
  next Idle
Far 0.1
  when !Status=3 Idle
)"));
    SceneObject& arm = SceneObject::Create("arm", &SceneObject::Create("body", &object));
    std::string entered;
    animator.OnStateEntered().Add({&object, [&](const std::string& state) { entered += state + " "; }});
    // Hands over the states entered during these frames and empties the list for the next run.
    const auto run = [&](int frames) {
        for (int i = 0; i < frames; ++i) Frame();
        return std::exchange(entered, {});
    };
    EXPECT_TRUE(animator.HasParameter("Wave") && animator.HasParameter("Status") && !animator.HasParameter("Idle"));
    EXPECT_EQ(run(3), "Idle ");
    animator.SetParameter("Paused", 1);
    // No state asks for this one, and setting it is no error: the log is empty at the end.
    animator.SetParameter("Unheard", 1);
    EXPECT_EQ(run(20), "Resting ");  // it rests at its end, and still hears
    animator.Trigger("Wave");
    // The first frame enters Waving, the second is 0.1 s into its 0.2 s, so the arm has turned 45
    // of 90 degrees.
    EXPECT_EQ(run(2), "Waving ");
    EXPECT_NEAR(arm.LocalEulerAngles().z, 45, 0.01f);
    EXPECT_EQ(run(20), "Idle Resting ");  // once for a trigger; the flag still stands
    animator.Trigger("Wave");
    animator.SetParameter("Wave", 0);  // taken back in time
    animator.SetParameter("Paused", 0);
    animator.SetParameter("Status", 3);
    // Resting sees both Paused gone and Status at 3. Its own way to Idle wins, and from Idle the
    // common way leads on to Far.
    EXPECT_EQ(run(20), "Idle Far ");  // its own ways come first
    animator.SetParameter("Status", 1);
    EXPECT_EQ(run(1), "Idle ");
    EXPECT_EQ(log, "");
}

TEST_F(AnimatorTest, SpeedCountsAndWhoHearsOfAStateMayChangeIt) {
    animator.SetSpeed(2);
    Frame(0);
    // 0.125 s at double speed are 0.25 s of the clip, half of the way from 0 to 2.
    Frame(0.125);
    EXPECT_FLOAT_EQ(object.LocalScale().x, 1);
    animator.SetSpeed(0);
    Frame(5);
    EXPECT_FLOAT_EQ(object.LocalScale().x, 1);
    animator.SetSpeed(1);
    // OnCovered has been heard by now, at 0.2 s of the clip.
    cover.calls.clear();
    animator.OnStateEntered().Add({&object, [&](const std::string& state) {
                                       if (state == "Idle") animator.Play("Close");
                                   }});
    // Open ends with one "done" and enters Idle, where the listener turns to Close at once; the
    // second "done" comes from there.
    for (int i = 0; i < 10; ++i) Frame();
    EXPECT_EQ(cover.calls, "done done ");
    EXPECT_FALSE(animator.IsPlaying());
}

TEST_F(AnimatorTest, BeginsInTheMiddleOfAStateWhereAsked) {
    // The start is a part of the state from 0 to 1, not seconds. An event exactly at the start is
    // called, one that lies before it is skipped.
    const struct {
        float from;
        const char* calls;
    } cases[] = {{0, ""}, {0.4f, "covered "}, {0.5f, ""}};  // "covered" comes at 0.4 of it
    for (const auto& c : cases) {
        cover.calls.clear();
        animator.Play("Open", c.from);
        Frame(0);
        EXPECT_FLOAT_EQ(animator.Elapsed(), c.from);
        EXPECT_EQ(animator.StateName(), "Open");
        EXPECT_EQ(cover.calls, c.calls) << c.from;
    }
    EXPECT_FLOAT_EQ(object.LocalScale().x, 1);
    animator.Play("Close", 0.5f);
    // Only 0.15 s of Close were left. A state without a next keeps its name and stays at 1.
    for (int i = 0; i < 4; ++i) Frame();
    EXPECT_EQ(animator.StateName(), "Close");
    EXPECT_EQ(animator.Elapsed(), 1);
}

TEST_F(AnimatorTest, AnUnknownStateEndsAtOnce) {
    animator.Play("Nothing");
    EXPECT_FALSE(animator.IsPlaying());
    Frame();
    EXPECT_EQ(log, "the animator of \"cover\" has no state \"Nothing\"");
}

TEST_F(AnimatorTest, BadTextsAreRefusedWithTheirLine) {
    // Each text breaks one rule, such as a missing length, a key without a value, two numbers for
    // a scale, keys out of order or an unknown word.
    for (const char* text : {"Open", "  scale 0:0", "Open 1\n  scale 0", "Open 1\n  scale 0:1,2", "Open 1\n  scale 1:0 0:1",
                             "Open 1\n  jump 0:1", "when Open", "when !=2 Open", "Open 1\n  when A=b Open"}) {
        log.clear();
        EXPECT_EQ(AnimationSet::Read("bad", text), nullptr) << text;
        EXPECT_NE(log.find("bad, line"), log.npos) << text;
    }
    log.clear();
    // A state may be named before its own lines come, as in the guest text above, so this message
    // names the parameter that leads there instead of a line.
    EXPECT_EQ(AnimationSet::Read("bad", "Open 1\n  when Wave Waving"), nullptr);
    EXPECT_EQ(log, "animation bad has no state Waving, where Wave leads");
}

}  // namespace
}  // namespace engine
