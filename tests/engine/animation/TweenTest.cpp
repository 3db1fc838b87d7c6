/*
 * Runs tweens frame by frame on a clock moved by hand and compares the places, sizes and colours
 * they set with worked-out values. Frame steps the tweens before the tasks and removes destroyed
 * objects last, the order that the tests of waiting and of vanishing objects rely on. Tweens,
 * tasks and the log sink are shared by the whole program, so the fixture clears them after each
 * test.
 */
#include "engine/animation/Tween.h"

#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/Numbers.h"
#include "engine/core/PerRun.h"
#include "engine/records/Enum.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"

namespace engine {
namespace {

class TweenTest : public testing::Test {
protected:
    // Runs while the world, the object and the story still exist, so tasks and a sink that refer
    // to them are gone before they are.
    void TearDown() override {
        StopAllTasks();
        ResetPerRun();
        SetLogSink({});
    }
    void Frame(double seconds = 0.1) {
        Clock::Advance(seconds);
        // Tweens come before tasks, so a task that wakes in this frame finds the values of this
        // frame.
        StepTweens();
        StepTasks();
        world.RemoveDoomed();
    }
    SceneWorld world;
    SceneObject& object = SceneObject::Create("tweened");
    std::string story;
};

TEST_F(TweenTest, GoesFromWhatItFindsToItsGoal) {
    ScaleTo(object, Vector3(0), 0.4f)->OnComplete({&object, [&] { story += "done"; }});
    // Set after the tween was made but before its first step: the tween starts from the 4 it finds
    // then, not from the scale at the time of the call.
    object.SetLocalScale({4, 4, 4});
    auto& group = object.Add<CanvasGroup>();
    auto& image = object.Add<Image>();
    FadeTo(group, 0, 0.2f)->SetEase(Ease::InFlash);
    FadeTo(image, 0.5f, 0.2f);
    // Half of the 0.2 s has passed. The group with its quadratic start has done a quarter of its
    // way from 1 to 0, the image half of its way from 1 to 0.5, and both stand at 0.75. The scale
    // is a quarter of the way from 4 to 0.
    Frame();
    EXPECT_FLOAT_EQ(object.LocalScale().x, 3);
    EXPECT_FLOAT_EQ(group.Alpha(), 0.75f);
    EXPECT_FLOAT_EQ(image.GetColor().a, 0.75f);
    // Tweens follow the scaled clock, so the scale stays at 3 while it stands.
    Clock::SetTimeScale(0);
    Frame();  // counts from the next frame on
    Frame();
    EXPECT_FLOAT_EQ(object.LocalScale().x, 3);
    Clock::SetTimeScale(1);
    for (int i = 0; i < 4; ++i) Frame();
    EXPECT_EQ(object.LocalScale(), Vector3(0));
    EXPECT_EQ(group.Alpha(), 0);
    EXPECT_EQ(image.GetColor().a, 0.5f);
    EXPECT_EQ(story, "done");
}

TEST_F(TweenTest, APunchSwingsToBothSidesAndComesBack) {
    object.SetLocalScale({2, 2, 2});
    PunchScale(object, Vector3(0.2f), 0.5f, 5, 1);
    // Both begin at the resting size, so each moves only if the swing really passes it on that
    // side.
    float least = 2, most = 2;
    for (int i = 0; i < 60; ++i) {
        Frame(0.01);
        least = std::min(least, object.LocalScale().x);
        most = std::max(most, object.LocalScale().x);
    }
    EXPECT_GT(most, 2.1f);
    EXPECT_LT(least, 1.9f);
    // The 0.6 s outlast the punch, and the size must be the old one again, not just near it.
    EXPECT_EQ(object.LocalScale(), Vector3(2));
}

TEST_F(TweenTest, AnotherSwingInTheMiddleOfOneEndsAtTheSameRest) {
    object.SetLocalPosition({1, 2, 3});
    // Each punch begins while the one before is 0.08 s under way and the object is larger than at
    // rest. Taking that size for the rest would let the object grow with each round.
    for (int i = 0; i < 3; ++i) {
        PunchScale(object, Vector3(0.5f), 0.5f, 3);
        Frame(0.04);
        Frame(0.04);
        EXPECT_GT(object.LocalScale().x, 1.1f);
    }
    for (int i = 0; i < 2; ++i) {
        Shake(object, {8, 0, 0}, 0.5f);
        Frame(0.02);
        Frame(0.02);
        EXPECT_GT(object.LocalPosition().x, 4);
    }
    // 0.6 s, longer than the last punch or shake of 0.5 s.
    for (int i = 0; i < 6; ++i) Frame();
    EXPECT_EQ(object.LocalScale(), Vector3(1));
    EXPECT_EQ(object.LocalPosition(), Vector3(1, 2, 3));
}

TEST_F(TweenTest, MovesAndTurnsBesideItsParent) {
    // Far from the origin, so that mixing up local and world places would show at once.
    SceneObject::Create("parent").SetPosition({100, 0, 0});
    object.SetParent(world.ActiveScene().Root("parent"), Keep::Local);
    object.SetLocalPosition({0, 2, 0});
    MoveTo(object, {0, 4, 8}, 0.4f);
    TurnTo(object, FromEulerAngles({0, 300, 0}), 0.4f);
    SceneObject& wheel = SceneObject::Create("wheel");
    TurnBy(wheel, {0, 0, 720}, 0.4f);
    // A quarter of the time: y goes from 2 to 2.5 and z from 0 to 2. The turn to 300 degrees goes
    // back by 60, so a quarter of it is -15, read as 345. TurnBy keeps its full two turns, a
    // quarter of which is 180.
    Frame();
    EXPECT_TRUE(Same(object.LocalPosition(), {0, 2.5f, 2}));
    EXPECT_NEAR(object.LocalEulerAngles().y, 345, 0.01f);  // the shorter way
    EXPECT_NEAR(wheel.LocalEulerAngles().z, 180, 0.01f);
    for (int i = 0; i < 4; ++i) Frame();
    EXPECT_EQ(object.LocalPosition(), Vector3(0, 4, 8));
    EXPECT_NEAR(object.LocalEulerAngles().y, 300, 0.01f);
    // Two full turns end where they began. The direction is compared, since an angle close to that
    // may read as nearly 0 or nearly 360.
    EXPECT_NEAR(AngleBetween(wheel.Up(), UP), 0, 0.01f);
}

TEST_F(TweenTest, EasesSwingOutWhereTheirNamesSay) {
    // The values at half follow from the curves: OutQuad gives 1 - 0.5 * 0.5 = 0.75, OutCubic 1 -
    // 0.125 = 0.875. OutBack with an overshoot of 3 gives 1 + 0.25 * (4 * -0.5 + 3) = 1.25, which
    // is also its highest point.
    const struct {
        Ease ease;
        float overshoot, least, most;  // of a way from 0 to 1
        float atHalf;
    } cases[] = {{Ease::Linear, 0, 0, 1, 0.5f},
                 {Ease::InSine, 0, 0, 1, 0.2929f},
                 {Ease::OutQuad, 0, 0, 1, 0.75f},
                 {Ease::OutCubic, 0, 0, 1, 0.875f},
                 {Ease::InOutCubic, 0, 0, 1, 0.5f},
                 {Ease::InCirc, 0, 0, 1, 0.134f},
                 {Ease::OutBounce, 0, 0, 1, 0.7656f},
                 {Ease::InBack, DEFAULT_OVERSHOOT, -0.1f, 1, -0.0877f},
                 {Ease::OutBack, DEFAULT_OVERSHOOT, 0, 1.1f, 1.0877f},
                 {Ease::OutBack, 3, 0, 1.25f, 1.25f},
                 {Ease::InOutBack, DEFAULT_OVERSHOOT, -0.1f, 1.1f, 0.5f}};
    for (const auto& c : cases) {
        // The case before has left the object at 1.
        object.SetLocalPosition({0, 0, 0});
        MoveTo(object, {1, 0, 0}, 1)->SetEase(c.ease, c.overshoot);
        float least = 0, most = 0, atHalf = 0;
        for (int i = 1; i <= 128; ++i) {
            // 1/128 has an exact binary form, so 64 steps add up to exactly half a second and 128
            // to exactly one.
            Frame(1.0 / 128);
            const float x = object.LocalPosition().x;
            least = std::min(least, x);
            most = std::max(most, x);
            if (i == 64) atHalf = x;
        }
        const std::string_view name = NameOf(c.ease);
        EXPECT_NEAR(least, c.least, 0.002f) << name;
        EXPECT_NEAR(most, c.most, 0.005f) << name;
        EXPECT_NEAR(atHalf, c.atHalf, 0.001f) << name;
        // Whatever the curve did on the way, the end is the goal itself and not a rounded
        // neighbour.
        EXPECT_EQ(object.LocalPosition().x, 1) << name;
    }
}

TEST_F(TweenTest, RoundsGoWhereTheirKindSays) {
    const struct {
        Loop loop;
        int rounds;
        std::vector<float> places;  // after each tenth of a second, from 0 to 4 in 0.2 s
        // Counted over all rounds: 0.1 s of two rounds of 0.2 s is 0.25, of three it is 1/6. An
        // endless tween counts within a round, which gives 0.5.
        float elapsed;              // after the first of them
        // The end of the last round: back at 0 after two rounds to and fro, at 4 after three, at 8
        // when the rounds add up. An endless tween goes back to its start.
        float completed;            // where it is put when that is asked for then
    } cases[] = {{Loop::Forward, 2, {2, 0, 2, 4, 4}, 0.25f, 4},
                 {Loop::BackAndForth, 2, {2, 4, 2, 0, 0}, 0.25f, 0},
                 {Loop::BackAndForth, 3, {2, 4, 2, 0, 2, 4, 4}, 1 / 6.f, 4},
                 {Loop::AddingUp, 2, {2, 4, 6, 8, 8}, 0.25f, 8},
                 {Loop::Forward, ENDLESS, {2, 0, 2, 0, 2, 0, 2}, 0.5f, 0},
                 {Loop::BackAndForth, ENDLESS, {2, 4, 2, 0, 2, 4, 2}, 0.5f, 0}};
    for (const auto& c : cases) {
        const std::string name = ToText(static_cast<int>(c.loop)) + " " + ToText(c.rounds);
        int heard = 0;
        // Leaves the tween 0.1 s into its first round, after checking that nothing moves during
        // the delay.
        const auto start = [&] {
            object.SetLocalPosition({0, 0, 0});
            const TweenPointer tween = MoveTo(object, {4, 0, 0}, 0.2f);
            tween->SetDelay(0.2f).SetLoops(c.loop, c.rounds).OnComplete({&object, [&] { ++heard; }});
            Frame();
            EXPECT_EQ(object.LocalPosition().x, 0) << name;
            // The extra 0.0001 s puts later frames just behind the turn of a round, so a forward
            // tween reads 0 there and not 4, whichever way the sums are rounded.
            Frame(0.1001);
            Frame();
            EXPECT_NEAR(tween->Elapsed(), c.elapsed, 0.001f) << name;
            return tween;
        };
        TweenPointer tween = start();
        for (size_t i = 0; i < c.places.size(); ++i, Frame())
            EXPECT_NEAR(object.LocalPosition().x, c.places[i], 0.01f) << name << ", " << i;
        EXPECT_EQ(tween->IsDone(), c.rounds != ENDLESS) << name;
        // The count is compared with a bool: exactly one call for a tween that ends, none for an
        // endless one.
        EXPECT_EQ(heard, c.rounds != ENDLESS) << name;
        // An endless tween would go on moving the object during the second start.
        KillTweens(object);
        heard = 0;
        tween = start();
        tween->Complete();
        // Completing it again must neither move it nor call back a second time.
        tween->Complete();
        Frame();
        EXPECT_EQ(object.LocalPosition().x, c.completed) << name;
        EXPECT_EQ(heard, 1) << name;
    }
}

// The coroutine keeps its arguments in its own frame while it waits, so the tween is held by
// value; the story must outlive the wait.
Task<> WaitForTween(TweenPointer tween, std::string* story) {
    co_await WaitFor(tween);
    *story += "waited ";
}
// Waits as long as the tween lasts without knowing of it, and finds the goal only if tweens are
// stepped before tasks.
Task<> WaitAsLong(SceneObject* object, std::string* story) {
    co_await Seconds(0.3f);
    *story += object->LocalScale() == Vector3(5) ? "at its goal " : "too early ";
}

TEST_F(TweenTest, ATaskGoesOnInTheFrameInWhichItEnds) {
    const TweenPointer tween = ScaleTo(object, Vector3(5), 0.3f);
    StartTask(WaitForTween(tween, &story));
    StartTask(WaitAsLong(&object, &story));
    // These make 0.29 s; the last frame is a little longer than needed so that rounding cannot
    // leave the sum short of 0.3.
    for (int i = 0; i < 29; ++i) Frame(0.01);
    EXPECT_EQ(story, "");
    Frame(0.011);
    EXPECT_EQ(story, "waited at its goal ");
}

TEST_F(TweenTest, EndsWithItsObjectAndByItself) {
    SetLogSink([&](LogLevel, std::string_view line) { story += line; });
    SceneObject& going = SceneObject::Create("going");
    const TweenPointer first = ScaleTo(going, Vector3(2), 0.2f);
    // This callback names no owner, so only the end of the tween together with its object keeps it
    // from being called.
    first->OnComplete([] { ADD_FAILURE() << "its object has gone"; });
    going.Destroy();

    TweenPointer second = ScaleTo(object, Vector3(2), 0.1f);
    // Inside its own callback the tween is killed, gets another callback and loses its pointer to
    // a new tween. That new one still reaches 7, although the object is inactive from here on.
    second->OnComplete({&object, [&] {
                            second->Kill();
                            second->OnComplete(nullptr);
                            second = ScaleTo(object, Vector3(7), 0.1f);
                            object.SetActive(false);
                        }});
    // Killed before their first step, these must never run; each that did would add a line to the
    // story.
    for (int i = 0; i < 200; ++i) StartTween(object, 0.1f, [](float) { throw std::runtime_error("broken"); })->Kill();
    // A step that throws ends its own tween and is logged once, while the others go on.
    const TweenPointer broken = StartTween(object, 1, [](float) { throw std::runtime_error("broken"); });
    for (int i = 0; i < 5; ++i) Frame();
    EXPECT_TRUE(first->IsDone() && second->IsDone() && broken->IsDone());
    SceneObject& other = SceneObject::Create("other");
    const TweenPointer spared = ScaleTo(other, Vector3(2), 1), killed = ScaleTo(object, Vector3(2), 1);
    // Completing and killing the tween from within its own completion must not start it over.
    spared->OnComplete({&other, [&] { spared->Complete(), KillTweens(other); }});
    KillTweens(object);
    EXPECT_TRUE(killed->IsDone() && !spared->IsDone());
    for (int i = 0; i < 11; ++i) Frame();
    EXPECT_EQ(other.LocalScale(), Vector3(2));
    // The tween killed above would have brought it to 2.
    EXPECT_EQ(object.LocalScale(), Vector3(7));
    EXPECT_EQ(story, "a tween failed: broken");
}

}  // namespace
}  // namespace engine
