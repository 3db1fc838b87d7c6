/*
 * Checks that timers which are not due add little to a frame. Ten updaters and 1,000 waiting
 * timers are registered at one moment, and the manager's update is compared with calling the ten
 * directly.
 */
#include "bench/Bench.h"
#include "game/Core/Time/Timer.h"
#include "game/Core/Time/TimerManager.h"

// Ten timers fire in each frame; a thousand that are not due yet must not show in it.
static void Timers() {
    using namespace Kelvane::Orvo;
    constexpr int FRAMES = 10'000;
    const auto owner = engine::Make<engine::Object>();
    const engine::DateTime now;
    int64_t calls = 0;
    std::vector<std::shared_ptr<Timer>> firing, waiting;
    for (int i = 0; i < 10; ++i) {
        firing.push_back(Timer::CreateUpdater(owner.get(), [&] { ++calls; }));
        TimerManager::RegisterActiveTimer(*firing.back(), now);
    }
    for (int i = 0; i < 1'000; ++i) {
        waiting.push_back(Timer::CreateTimer(
            owner.get(), [&] { ++calls; }, engine::TimeSpan::FromSeconds(1 + i % 77)));
        TimerManager::RegisterActiveTimer(*waiting.back(), now);
    }
    bench::Compare(
        "a frame with 1,000 running timers, to calling the 10 that fire", 1.5,
        [&] {
            // The time passed in stays the moment of registration, so the waiting timers, due 1 to
            // 77 seconds after it, stay idle however many frames run.
            for (int i = 0; i < FRAMES; ++i) TimerManager::Update(now);
        },
        [&] {
            for (int i = 0; i < FRAMES; ++i)
                for (const auto& timer : firing) timer->TryCallCallback(now);
        });
    bench::Keep(calls);
}
static const bench::Bench entry("timers", Timers);
