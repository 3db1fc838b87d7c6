/*
 * Checks callbacks that belong to an owner, lists of them and replies, above all when owners leave
 * or lists change in the middle of a call. An owner that is let go counts as gone at once, yet its
 * memory stays until FreeRetired, so an operation still running can finish. Replies that nobody
 * answered go through the Later queue, which the fixture opens again before each test.
 */
#include "engine/core/Callback.h"

#include <gtest/gtest.h>

#include "engine/core/Later.h"
#include "engine/core/Reply.h"

namespace engine {
namespace {

class CallbackTest : public testing::Test {
protected:
    CallbackTest() {
        ResumeLater();
        SetLogSink([this](LogLevel, std::string_view line) { log += line; });
    }
    ~CallbackTest() override {
        // Frees the owners that have left while the sink can still write to this fixture's log.
        FreeRetired();
        SetLogSink({});
    }
    std::string log;
};

struct Bell : Object {
    std::string heard;
    void Ring(int times) { heard += std::to_string(times) + " "; }
    void Mute(int) { heard += "mute "; }
};

TEST_F(CallbackTest, FallsSilentWithItsOwnerAndEqualsByOperation) {
    auto bell = Make<Bell>();
    auto other = Make<Bell>();
    const Callback<int> ring(bell.get(), &Bell::Ring);
    EXPECT_TRUE(ring == Callback<int>(bell.get(), &Bell::Ring));
    EXPECT_FALSE(ring == Callback<int>(bell.get(), &Bell::Mute));
    EXPECT_FALSE(ring == Callback<int>(other.get(), &Bell::Ring));
    // The bare pointer is fine here: the callback is not run once its owner, the same bell, has
    // gone.
    const Callback<int> lambda(bell.get(), [b = bell.get()](int n) { b->Ring(n); });
    const Callback<int> copy = lambda;
    // Two lambdas cannot be compared by what they do, but a copy equals the callback it was made
    // from.
    EXPECT_TRUE(copy == lambda);
    EXPECT_TRUE(ring(1) && lambda(2));
    EXPECT_EQ(bell->heard, "1 2 ");
    bell.reset();
    // A call returns whether anything was run, which is false for a missing owner and for an empty
    // callback alike.
    EXPECT_FALSE(ring(3) || lambda(4) || ring || Callback<int>()(5));
}

// Drops itself, its callback and the list's owner inside its own call.
struct Ending : Object {
    // Keeps the object alive by itself once the test has let go of it, until End lets go too.
    std::shared_ptr<Ending> self;
    Callback<> callback;
    std::string text = "still readable";
    std::string* heard = nullptr;
    void End() {
        callback = nullptr;
        self.reset();
        EXPECT_TRUE(HasLeft());
        *heard = text;
    }
};

TEST_F(CallbackTest, AnOwnerMayDropItselfInItsOwnCall) {
    std::string heard;
    auto ending = Make<Ending>();
    const Ref<Ending> ref(ending);
    ending->heard = &heard;
    ending->self = ending;
    ending->callback = {ending.get(), &Ending::End};
    // Calls through a bare pointer, so that nothing outside holds the object during the call.
    Ending* plain = ending.get();
    ending.reset();
    EXPECT_TRUE(ref);
    plain->callback();
    EXPECT_EQ(heard, "still readable");
    EXPECT_FALSE(ref);
    // The reference throws instead of handing out an object that has left.
    EXPECT_THROW((void)ref->text, Missing);
}

TEST_F(CallbackTest, AListThatChangesWhileItRuns) {
    auto bell = Make<Bell>();
    auto leaving = Make<Bell>();
    CallbackList<int> list;
    const Callback<int> ring(bell.get(), &Bell::Ring);
    list.Add({bell.get(), [&](int n) {
                  if (n != 1) return;
                  list.Remove(ring);                    // the last one added, which has not run yet
                  list.Add({bell.get(), &Bell::Mute});  // heard from the next run on
                  leaving.reset();
                  throw std::runtime_error("broken");
              }});
    list.Add(ring);
    list.Add({leaving.get(), [](int) { ADD_FAILURE() << "its owner has left"; }});
    list.Add(ring);
    // The first callback throws, but the ring after it still hears 1. The second ring is removed
    // before its turn, and the one whose owner left stays silent. The first callback, one ring and
    // the new Mute remain.
    EXPECT_TRUE(list(1));
    EXPECT_EQ(std::exchange(bell->heard, {}), "1 ");
    EXPECT_EQ(log, "a callback failed: broken");
    EXPECT_EQ(list.Size(), 3u);
    list(2);
    EXPECT_EQ(bell->heard, "2 mute ");
    list.Add({bell.get(), [&](int) { list.Clear(); }});
    list.Add(ring);
    // Ring and Mute come before the Clear and are heard; the ring added behind it is not.
    list(3);
    EXPECT_EQ(bell->heard, "2 mute 3 mute ");
    EXPECT_TRUE(list.Empty());
}

TEST_F(CallbackTest, AnOperationAnswersOnce) {
    auto bell = Make<Bell>();
    const auto make = [&] { return Reply<int, int>({bell.get(), &Bell::Ring}, {bell.get(), &Bell::Mute}); };
    {
        const auto reply = make();
        const auto copy = reply;
        // Copies share one answer, so the failure reported through the other one is only logged.
        copy.Succeed(7);
        reply.Fail(1);
    }
    EXPECT_EQ(std::exchange(bell->heard, {}), "7 ");
    EXPECT_EQ(log, "an operation answered twice; the first answer counts");
    make();  // dropped
    make().Forget();
    // The dropped reply does not fail on the spot but at the next RunLater; the forgotten one
    // never answers, so just one "mute" follows.
    EXPECT_EQ(bell->heard, "");
    RunLater();
    EXPECT_EQ(std::exchange(bell->heard, {}), "mute ");

    StopLater();  // the program ends
    // Dropped while the queue is stopped, the failure is not kept for later: opening the queue
    // again brings nothing.
    make();
    ResumeLater();
    RunLater();
    EXPECT_EQ(bell->heard, "");
}

}  // namespace
}  // namespace engine
