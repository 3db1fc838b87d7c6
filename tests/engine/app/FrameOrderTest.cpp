/*
 * Lets one component set off a delayed call, a tween, a task and a clip in its first update, and
 * reads the order in which they are heard from a story shared by all of them. Tween and clip show
 * in the same frame, before the late update, while the delayed call waits for the next frame and
 * comes before its update.
 */
#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/core/Later.h"
#include "engine/scene/SceneObject.h"
#include "tests/EngineTest.h"

namespace engine {
namespace {

std::string story;

// Sets one thing of each kind going in its first update.
class Beginner : public Component {
public:
    REFLECTED;
    void OnClip() { story += "clip "; }

protected:
    void OnStarted() override { story += "started "; }
    void OnUpdate() override {
        story += "update ";
        // Only the first update sets things going; the second frame then shows just what was left
        // over.
        if (std::exchange(hasBegun, true)) return;
        Later([] { story += "answer "; });
        StartTween(*this, 0, [](float) { story += "tween "; });
        StartTask(Wait());
        Host().Get<Animator>()->Play("Clip");
    }
    void OnLateUpdate() override {
        story += "late ";
        if (!going) (going = &SceneObject::Create("going"))->Destroy();
    }

private:
    Task<> Wait() {
        story += "task1 ";
        co_await EndOfFrame();
        // The reference is empty once the object destroyed in the late update has been removed, so
        // "end" proves that removal comes before the end of the frame.
        story += going ? "early " : "end ";
        co_await NextFrame();
        story += "task2 ";
    }
    bool hasBegun = false;
    Ref<SceneObject> going;
};
REFLECT(Beginner)
REFLECT_OPERATIONS(Beginner, OnClip)

class FrameOrderTest : public EngineTest {};

TEST_F(FrameOrderTest, WhatOneStepDecidesTheNextOnesShow) {
    story.clear();
    SceneObject& object = SceneObject::Create("object");
    object.Add<Animator>().SetAnimations(AnimationSet::Read("test", "Rest 0\nClip 0\n  at 0 OnClip"));
    object.Add<Beginner>();
    Frames();
    EXPECT_EQ(std::exchange(story, {}), "started update task1 tween clip late end ");
    Frames();
    EXPECT_EQ(std::exchange(story, {}), "answer update task2 late ");
}

}  // namespace
}  // namespace engine
