#include "engine/animation/Animator.h"

#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/scene/SceneWorld.h"
#include "engine/ui/CanvasGroup.h"

namespace engine {
namespace {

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
        SetLogSink([&](LogLevel, std::string_view line) { log += line; });
        animator.SetAnimations(AnimationSet::Read("test", SET));
    }
    ~AnimatorTest() override { SetLogSink({}); }
    void Frame(double seconds = 0.1) {
        Clock::Advance(seconds);
        Animator::StepAll();
        world.RemoveDoomed();
    }
    SceneWorld world;
    SceneObject& object = SceneObject::Create("cover");
    Cover& cover = object.Add<Cover>();
    Animator& animator = object.Add<Animator>();
    std::string log;
};

TEST_F(AnimatorTest, BeginsByItselfAndGoesOnToTheNextState) {
    object.SetLocalPosition({1, 0, 0});
    Animator::StepAll();
    EXPECT_EQ(object.LocalScale(), Vector3(0));
    EXPECT_FLOAT_EQ(object.Get<CanvasGroup>()->Alpha(), 0.5f);
    Frame(0.25);
    EXPECT_FLOAT_EQ(object.LocalScale().x, 1);
    EXPECT_EQ(cover.calls, "covered ");
    object.SetLocalPosition(object.LocalPosition() + Vector3(5, 0, 0));  // others may move it meanwhile
    Frame(0.3);
    EXPECT_EQ(cover.calls, "covered done ");
    EXPECT_TRUE(Same(object.LocalPosition(), {6, 10, 0}));
    EXPECT_FLOAT_EQ(object.LocalScale().x, 2);
    for (int i = 0; i < 20; ++i) Frame();
    EXPECT_TRUE(animator.IsPlaying());
    EXPECT_TRUE(animator.HasParameter("Paused") && !animator.HasParameter("paused"));
    EXPECT_EQ(log, "");
}

TEST_F(AnimatorTest, StopsAndGoesOnAlsoFromItsOwnEvents) {
    cover.onCovered = [&] { animator.Stop(); };
    for (int i = 0; i < 20; ++i) Frame();
    EXPECT_EQ(cover.calls, "covered ");
    animator.GoOn();
    animator.SetEnabled(false);
    for (int i = 0; i < 20; ++i) Frame();
    EXPECT_EQ(cover.calls, "covered ");
    animator.SetEnabled(true);
    for (int i = 0; i < 5; ++i) Frame();
    EXPECT_EQ(cover.calls, "covered done ");

    object.SetActive(false);
    object.SetActive(true);  // anew
    cover.onCovered = [&] { animator.Play("Close"); };
    for (int i = 0; i < 7; ++i) Frame();
    EXPECT_EQ(cover.calls, "covered done covered done ");
    EXPECT_FALSE(animator.IsPlaying());

    animator.Play("Open");
    cover.onCovered = [&] { object.Destroy(), object.SetActive(false); };
    for (int i = 0; i < 7; ++i) Frame();
    EXPECT_EQ(log, "");
}

TEST_F(AnimatorTest, AnUnknownStateEndsAtOnce) {
    animator.Play("Nothing");
    EXPECT_FALSE(animator.IsPlaying());
    Frame();
    EXPECT_EQ(log, "the animator of \"cover\" has no state \"Nothing\"");
}

TEST_F(AnimatorTest, BadTextsAreRefusedWithTheirLine) {
    for (const char* text :
         {"Open", "  scale 0:0", "Open 1\n  scale 0", "Open 1\n  scale 0:1,2", "Open 1\n  scale 1:0 0:1", "Open 1\n  jump 0:1"}) {
        log.clear();
        EXPECT_EQ(AnimationSet::Read("bad", text), nullptr) << text;
        EXPECT_NE(log.find("bad, line"), log.npos) << text;
    }
}

}  // namespace
}  // namespace engine
