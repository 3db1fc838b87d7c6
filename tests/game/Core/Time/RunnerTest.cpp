/*
 * Checks what calls code later or again: the runner for every frame, delayed calls, the trigger
 * for changes and actions tied to a view. Most tests let callbacks add letters to a story, so that
 * order, repetition and silence can be read from one string.
 */
#include "game/Core/Time/Runner.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/Core/Time/DelayedDirtyTrigger.h"
#include "game/Core/Time/SafeAction.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

struct Walker : engine::Object {
    std::string* story;
    char name;
    bool stopsItself = false;
    Walker(std::string& s, char n) : story(&s), name(n) {}
    void Step() {
        *story += name;
        // Stops itself in the middle of the runner's round, which mustn't disturb those who come
        // after it.
        if (stopsItself) Runner::Stop({this, &Walker::Step}, Runner::ExecutionTime::LateUpdate);
    }
    // Object, method and time together name a registration, so Stop has to give the same three.
    void Run(int priority) { Runner::Run({this, &Walker::Step}, priority, Runner::ExecutionTime::LateUpdate); }
    void Stop() { Runner::Stop({this, &Walker::Step}, Runner::ExecutionTime::LateUpdate); }
};

class RunnerTest : public EngineTest {
protected:
    // Clears the story first and so returns the letters of this one frame.
    std::string AFrame() {
        story.clear();
        Frames();
        return story;
    }
    std::string story;
};

TEST_F(RunnerTest, CallsByPriorityWhoeverIsRegisteredAcrossScenes) {
    Walker a(story, 'a'), b(story, 'b'), c(story, 'c');
    b.Stop();  // nothing runs yet
    a.Run(0);
    b.Run(20);
    c.Run(30);
    // A second registration neither doubles the call nor takes the new priority. With 50 it would
    // come after c.
    b.Run(50);  // keeps its place
    EXPECT_EQ(AFrame(), "abc");
    b.Stop();
    EXPECT_EQ(AFrame(), "ac");
    ExpectError("");  // the scene has no file
    const auto load = engine::SceneWorld::Get().Load("Elsewhere");
    ASSERT_TRUE(PassUntil([&] { return load->IsDone(); }));
    // After a real stop the priority counts anew, and 20 puts it between a and c again. The other
    // two have outlived the change of scene.
    b.Run(20);
    EXPECT_EQ(AFrame(), "abc");
    a.stopsItself = true;
    // In this frame a is still called and stops itself; the next one is without it.
    AFrame();
    EXPECT_EQ(AFrame(), "bc");
}

TEST_F(RunnerTest, OneThatLeftWithoutAWordMakesRoomForTheNextAtItsAddress) {
    alignas(Walker) char place[sizeof(Walker)];
    auto* walker = new (place) Walker(story, 'a');
    walker->Run(0);
    walker->~Walker();
    // Has the same address and method as the one that went without stopping. It mustn't be taken
    // for already registered, or nobody would be called.
    walker = new (place) Walker(story, 'b');
    walker->Run(0);
    EXPECT_EQ(AFrame(), "b");
    walker->~Walker();
}

TEST_F(RunnerTest, DelayedCallsKeepTheirOwnCallbacks) {
    CoroutineRunner::DelayedInvocation({this, [this] { story += 'a'; }}, 1);
    CoroutineRunner::DelayedInvocation({this, [this] { story += 'b'; }}, 0.5f);
    CoroutineRunner::RunAfterFrames(0, {this, [this] { story += '0'; }});
    // Zero frames means at once, before the call returns.
    EXPECT_EQ(story, "0");
    CoroutineRunner::RunAfterFrames(2, {this, [this] { story += '2'; }});
    Frames();
    EXPECT_EQ(story, "0");
    Frames();
    EXPECT_EQ(story, "02");
    Pass(5);
    // The shorter delay comes first although it was asked for second.
    EXPECT_EQ(story, "02ba");
}

TEST_F(RunnerTest, TheDirtyTriggerIsReadyAWhileAfterTheLastChange) {
    DelayedDirtyTrigger trigger(2);
    Pass(3);
    EXPECT_FALSE(trigger.IsDirty() || trigger.ShouldTrigger());
    trigger.SetDirty();
    EXPECT_TRUE(trigger.IsDirty());
    Pass(1.5);
    trigger.SetDirty();  // starts over
    Pass(1);
    // One of the two seconds has gone by. The ten seconds of the pause don't count, so 0.9 more
    // make 1.9 and the last 0.2 go past the limit.
    trigger.Pause();
    Pass(10);
    EXPECT_FALSE(trigger.ShouldTrigger());
    trigger.Resume();
    Pass(0.9);
    EXPECT_FALSE(trigger.ShouldTrigger());
    Pass(0.2);
    EXPECT_TRUE(trigger.ShouldTrigger());
    trigger.Clear();
    EXPECT_FALSE(trigger.IsDirty() || trigger.ShouldTrigger());
}

TEST_F(RunnerTest, ASafeActionIsDroppedWhileItsViewIsSwitchedOff) {
    struct View : engine::Component {
        int shown = 0;
        void Show(const int& value) { shown = value; }
    };
    auto& view = engine::SceneObject::Create("View").Add<View>();
    const auto answer = SafeActionScenelet<const int&>(&view, &View::Show);
    answer(1);
    view.Host().SetActive(false);
    // Dropped for good and not kept until the view is switched on again.
    answer(2);
    EXPECT_EQ(view.shown, 1);
    view.Host().SetActive(true);
    answer(3);
    EXPECT_EQ(view.shown, 3);
    view.Host().Destroy();
    Frames();
    // Once the view is destroyed the action reports false and touches nothing.
    EXPECT_FALSE(answer(4));
}

}  // namespace
}  // namespace Kelvane::Orvo
