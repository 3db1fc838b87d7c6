/*
 * Drives coroutine tasks by hand, frame by frame, and compares the order of their steps with a
 * text they write to. StartTask runs a task up to its first wait; after that, StepTasks and
 * StepEndOfFrameTasks resume it once its wait is over. The tests cover timed waits, tasks waiting
 * for tasks, failures, stopping, objects that go away under their tasks, and work on other
 * threads. The story and the clock are shared by the tasks of a test, so the order of calls
 * decides the result.
 */
#include "engine/core/Task.h"

#include <gtest/gtest.h>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/core/Workers.h"

namespace engine {
namespace {

class TaskTest : public testing::Test {
protected:
    // Tasks hold references to the story and the log sink captures the fixture, so both must be
    // gone before the fixture is destroyed.
    void TearDown() override {
        StopAllTasks();
        FreeRetired();
        ResetPerRun();
        SetLogSink({});
    }
    // The clock moves first, so that waits are measured against the new time. End-of-frame tasks
    // come after the ordinary ones, and retired things are freed when no step is running.
    void Frame(double seconds = 0.1) {
        Clock::Advance(seconds);
        StepTasks();
        StepEndOfFrameTasks();
        FreeRetired();
    }
    std::string story;
};

// The name is taken by value because the coroutine outlives the call; a reference to a temporary
// would dangle after the first wait. The story is a reference and must outlive the task.
Task<> Tell(std::string& story, std::string name, float wait) {
    story += name + "1 ";
    co_await Seconds(wait);
    story += name + "2 ";
}

TEST_F(TaskTest, FirstStepRunsInTheCallAndWaitsEndInOrderOfTheirStart) {
    // With frames of 0.1 seconds, a wait of 0.15 ends in the second one. Waits of 0 and 0.05 both
    // end in the first, in the order they were started.
    const TaskHandle a = StartTask(Tell(story, "a", 0.15f));
    StartTask(Tell(story, "b", 0));
    StartTask(Tell(story, "c", 0.05f));
    EXPECT_EQ(story, "a1 b1 c1 ");
    StepTasks();  // still the frame in which they began to wait
    EXPECT_EQ(story, "a1 b1 c1 ");
    Frame();
    EXPECT_EQ(story, "a1 b1 c1 b2 c2 ");
    EXPECT_TRUE(a.IsRunning());
    Frame();
    EXPECT_EQ(story, "a1 b1 c1 b2 c2 a2 ");
    EXPECT_FALSE(a.IsRunning());
    EXPECT_EQ(RunningTaskCount(), 0u);
}

TEST_F(TaskTest, ScaledWaitsStandStillWithTheTimeScaleAndRealOnesGoOn) {
    Clock::SetTimeScale(0);
    StartTask(Tell(story, "scaled", 0.05f));
    // The story comes in as a parameter, not a capture: captures live in the lambda object,
    // parameters in the coroutine itself.
    const auto real = [](std::string& s) -> Task<> {
        co_await RealSeconds(0.05f);
        s += "real";
    };
    StartTask(real(story));
    Frame();
    EXPECT_EQ(story, "scaled1 real");
}

Task<int> Answer(bool fails) {
    co_await NextFrame();
    if (fails) throw std::runtime_error("no answer");
    co_return 42;
}
Task<> Ask(std::string& story, bool fails) {
    // Both ways out of the awaited task arrive at the co_await: its value as the result, its
    // exception as a throw that can be caught here.
    auto answer = Answer(fails);
    try {
        story += std::to_string(co_await answer);
    } catch (const std::runtime_error& e) {
        story += e.what();
    }
}

TEST_F(TaskTest, ATaskWaitedForHandsOverItsValueOrWhatItThrew) {
    StartTask(Ask(story, false));
    StartTask(Ask(story, true));
    Frame();
    EXPECT_EQ(story, "42no answer");
}

TEST_F(TaskTest, AFailingTaskEndsAloneAndIsLogged) {
    SetLogSink([&](LogLevel, std::string_view text) { story += text; });
    // Nobody waits for this task, so its exception goes to the log. It started first, hence the
    // message stands before "other2", and the other task still gets its step in that same frame.
    StartTask(Answer(true));
    StartTask(Tell(story, "other", 0));
    Frame();
    EXPECT_EQ(story, "other1 a task failed: no answerother2 ");
}

struct Shop : Object {
    std::string* story;
    explicit Shop(std::string* s) : story(s) {}
    Task<> Sell() {
        co_await NextFrame();
        *story += "sold ";
    }
    Task<int> Count() {
        co_await NextFrame();
        co_return 1;
    }
};
// Holding a Ref does not keep the shop alive: the test's reset ends it while this task waits. The
// dropped Count task then reaches its waiter as TaskStopped.
Task<> Customer(std::string& story, Ref<Shop> shop) {
    auto count = shop->Count();
    try {
        co_await count;
    } catch (const TaskStopped&) {
        story += "closed ";
    }
}

TEST_F(TaskTest, AMethodsTaskIsDroppedWithItsObject) {
    auto shop = Make<Shop>(&story);
    StartTask(shop->Sell());
    StartTask(Customer(story, shop));
    shop.reset();
    Frame();
    EXPECT_EQ(story, "closed ");
    EXPECT_EQ(RunningTaskCount(), 0u);
}

// The handle is a reference because it is still empty when the task starts; the test assigns it
// once StartTask returns. The first wait makes sure it is set before it is used.
Task<> StopItself(const TaskHandle& self, std::string& story) {
    co_await NextFrame();
    // Stop does not cut off the running step. The line after it still runs, and the task ends at
    // the next co_await.
    self.Stop();
    story += "the step returns ";
    co_await NextFrame();
    story += "never";
}
Task<> WaitForEnd(TaskHandle other, std::string& story) {
    const TaskEnd end(other);
    co_await end;
    story += "ended ";
}

TEST_F(TaskTest, StoppingFromInsideAndOutsideWakesWhoWaits) {
    TaskHandle self, never = StartTask(Tell(story, "x", 100));
    self = StartTask(StopItself(self, story));
    StartTask(WaitForEnd(self, story));
    StartTask(WaitForEnd(never, story));
    never.Stop();
    // A second Stop must change nothing: the waiter still writes "ended" once.
    never.Stop();
    Frame();
    EXPECT_EQ(story, "x1 the step returns ended ended ");
    EXPECT_EQ(RunningTaskCount(), 0u);
}

Task<> StopInItsTest(const TaskHandle& self, std::string& story) {
    // The test is first asked inside StartTask, while the handle is empty, and so answers false.
    // In the next frame it stops its own task and answers true, yet the task must not go on, nor
    // be asked again in the frame after.
    co_await Until([&] {
        story += "asked ";
        self.Stop();
        return self != TaskHandle();
    });
    story += "never";
}

TEST_F(TaskTest, AWaitsOwnTestMayStopItsTask) {
    TaskHandle self;
    self = StartTask(StopInItsTest(self, story));
    Frame();
    Frame();
    EXPECT_EQ(story, "asked asked ");
    EXPECT_EQ(RunningTaskCount(), 0u);
}

Task<> AtTheEnd(std::string& story) {
    co_await EndOfFrame();
    story += "end1 ";
    co_await EndOfFrame();
    story += "end2 ";
}

TEST_F(TaskTest, EndOfFrameComesLastAndOnceAFrame) {
    // The parts of a frame are called one by one here, to show that StepTasks leaves the task
    // waiting. The second EndOfFrame must not be met by the same end of frame as the first.
    Clock::Advance(0.1);
    StartTask(AtTheEnd(story));
    StepTasks();
    EXPECT_EQ(story, "");
    StepEndOfFrameTasks();
    EXPECT_EQ(story, "end1 ");
    Frame();
    EXPECT_EQ(story, "end1 end2 ");
}

Task<> Pack(std::string& story) {
    auto packed = InBackground([] { return std::string("packed"); });
    story += co_await packed;
    // The return type has to be written out, since a body that just throws would be deduced as
    // void.
    auto broken = InBackground([]() -> int { throw std::runtime_error("broken"); });
    co_await broken;
}

TEST_F(TaskTest, BackgroundWorkHandsOverItsValueOrItsFailure) {
    SetLogSink([&](LogLevel, std::string_view text) { story += text; });
    const TaskHandle task = StartTask(Pack(story));
    // Finish waits for the background work, so that the next frame can hand it over. The limit of
    // ten rounds keeps a task that never ends from hanging the test.
    for (int i = 0; i < 10 && task.IsRunning(); ++i) {
        Workers::Finish();
        Frame();
    }
    EXPECT_EQ(story, "packeda task failed: broken");
}

}  // namespace
}  // namespace engine
