/*
 * Checks that work given to other threads is completed, both when Finish is called and when the
 * program exits without it. What a work throws ends in the log as an error and does not stop the
 * others.
 */
#include "engine/core/Workers.h"

#include <gtest/gtest.h>

#include <atomic>
#include <chrono>
#include <memory>
#include <thread>

#include "engine/core/Log.h"

namespace engine {
namespace {

TEST(Workers, FinishWaitsForAllWorkAndWhatItHolds) {
    std::atomic<int> errors = 0;
    SetLogSink([&](LogLevel, std::string_view) { ++errors; });
    // Every work holds a copy of this pointer. A count of 1 after Finish shows that the works were
    // destroyed as well as run.
    const auto held = std::make_shared<int>(0);
    std::vector<int> results(200);  // each work writes a place of its own, read here without a lock
    for (size_t i = 0; i < 100; ++i)
        Workers::Run([&results, i, held] {
            results[i] = 1;
            // Work given from inside a work must be waited for too, even if the giver throws right
            // after, as it does for ten values of i.
            Workers::Run([&results, i, held] { results[100 + i] = 1; });
            if (i % 10 == 0) throw std::runtime_error("no luck");
        });
    Workers::Finish();
    EXPECT_EQ(std::count(results.begin(), results.end(), 1), 200);
    EXPECT_EQ(held.use_count(), 1);
    EXPECT_EQ(errors, 10);
    SetLogSink({});
    Workers::Finish();  // with nothing to wait for
}

TEST(WorkersDeathTest, WorkGivenBeforeTheEndOfTheProgramStillRuns) {
    // This style starts the test program afresh for the child, instead of forking a process that
    // may already have threads.
    GTEST_FLAG_SET(death_test_style, "threadsafe");
    const auto end = [] {
        for (int i = 0; i < 8; ++i)
            Workers::Run([i] {
                // The sleep makes it likely that work is still open when std::exit is called.
                std::this_thread::sleep_for(std::chrono::milliseconds(20));
                if (i == 7) LogWarning("the last one ran");
            });
        std::exit(0);
    };
    EXPECT_EXIT(end(), testing::ExitedWithCode(0), "the last one ran");
}

}  // namespace
}  // namespace engine
