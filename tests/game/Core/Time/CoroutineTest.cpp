/*
 * Checks how an operation with callbacks is awaited inside a task. The helpers write the outcome
 * into one string, which shows when the task went on and whether it saw an answer, a refusal or an
 * exception.
 */
#include "game/Core/Time/Coroutine.h"

#include "engine/core/Later.h"
#include "tests/EngineTest.h"

namespace Kelvane::Orvo {
namespace {

struct Refusal {
    int code;
    std::string reason;
};

// An operation with two callbacks, as the services have them.
void Divide(int a, int b, engine::Callback<const std::string&> succeeded, engine::Callback<int, const std::string&> failed) {
    // Thrown during the call itself, while both other outcomes arrive later through a callback.
    if (b < 0) throw std::invalid_argument("not below zero");
    engine::Later([=] { b ? (void)succeeded(std::to_string(a / b)) : (void)failed(7, "by zero"); });
}

class CoroutineTest : public EngineTest {
protected:
    std::string said;
    engine::Callback<> done;
    engine::Task<> Say(int a, int b) {
        Coroutine<std::string, Refusal> quotient([=](auto onSuccess, auto onFailure) { Divide(a, b, onSuccess, onFailure); });
        co_await quotient;
        // Asked first, since the last branch takes whatever is left for a refusal and reads its
        // result.
        if (quotient.HasThrown())
            said = "thrown: " + quotient.ExceptionResult();
        else if (quotient.HasSucceeded())
            said = quotient.SuccessResult();
        else
            said = std::to_string(quotient.FailureResult().code) + quotient.FailureResult().reason;
    }
    engine::Task<> SayOnceDone() {
        Coroutine<> wait([this](auto onDone) { done = onDone; });
        co_await wait;
        said = "done";
    }
};

TEST_F(CoroutineTest, WaitsForTheAnswerAndTellsHowItEnded) {
    engine::StartTask(Say(12, 4));
    EXPECT_EQ(said, "");
    Frames(2);
    EXPECT_EQ(said, "3");
    engine::StartTask(Say(12, 0));
    Frames(2);
    EXPECT_EQ(said, "7by zero");
    engine::StartTask(Say(12, -1));
    // No frame is needed here, because the exception comes before anything is put off.
    EXPECT_EQ(said, "thrown: not below zero");
}

TEST_F(CoroutineTest, CallbacksThatAreDroppedEndTheWaiting) {
    engine::StartTask(SayOnceDone());
    Frames(2);
    EXPECT_EQ(said, "");
    // This lets go of the callback without calling it. The wait has to end even so, or the task
    // would hang forever.
    done = {};
    Frames(2);
    EXPECT_EQ(said, "done");
}

TEST_F(CoroutineTest, AnAnswerAfterItsTaskWasStoppedGoesNowhere) {
    const engine::TaskHandle stopped = engine::StartTask(SayOnceDone());
    Frames(3);
    stopped.Stop();
    Frames();
    // The callback can still be called after its task was stopped. It answers false and leaves the
    // text alone.
    EXPECT_FALSE(done());
    engine::StartTask(SayOnceDone());
    EXPECT_TRUE(done());
    Frames();
    EXPECT_EQ(said, "done");
}

}  // namespace
}  // namespace Kelvane::Orvo
