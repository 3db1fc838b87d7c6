/*
 * Compares the cost of a frame with 10,000 suspended tasks to one in which 100 tasks resume. Both
 * kinds go through the same loop, which moves the clock and steps the tasks, and the fastest of
 * ten turns of each goes into the ratio.
 */
#include <chrono>

#include "bench/Bench.h"
#include "engine/core/Clock.h"
#include "engine/core/Task.h"

using namespace engine;

// A batch moves the clock by 1000 * 0.01 = 10 seconds, so this wait never ends within it.
static Task<> Wait() { co_await Seconds(1e9f); }
static Task<> Run() {
    for (int steps = 0;; ++steps) {
        bench::Keep(steps);
        co_await NextFrame();
    }
}

static void Waiting() {
    const auto frame = [] {
        Clock::Advance(0.01);
        StepTasks();
    };
    // Both kinds at once would share the runner's frame, so each has it to itself and is stopped before the other's turn.
    const auto frames = [&](int count, Task<> (*make)()) {
        for (int i = 0; i < count; ++i) StartTask(make());
        const auto start = std::chrono::steady_clock::now();
        for (int i = 0; i < 1000; ++i) frame();
        const std::chrono::duration<double> time = std::chrono::steady_clock::now() - start;
        StopAllTasks();
        FreeRetired();
        return time.count();
    };
    double waiting = 1, running = 1;
    for (int turn = 0; turn < 10; ++turn) {
        waiting = std::min(waiting, frames(10'000, Wait));
        running = std::min(running, frames(100, Run));
    }
    bench::Report("a frame of 10,000 tasks that wait, to one of 100 that run", 1, waiting / running);
}

static const bench::Bench waiting("waiting tasks", Waiting);
