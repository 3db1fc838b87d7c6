/*
 * Holds the running timers in two lists: updaters, called on every update, and one-shots, sorted
 * by their end so that the next one due stands last. Registering puts a timer into one list or
 * fires it at once, and Update walks the updaters before the due one-shots. Callbacks may start,
 * interrupt or drop timers during these walks, so the walks hold no iterator or element across a
 * call.
 */
#include "game/Core/Time/TimerManager.h"

#include <algorithm>
#include <vector>

#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "game/Core/DebugTools.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Core/Time/Timer.h"

namespace Kelvane::Orvo {
namespace {

// A timer belongs to its maker; one that was dropped reads as none here.
struct ActiveTimer {
    engine::Ref<Timer> timer;
    // Sorting key, fixed at insertion; a changed duration therefore needs a new insertion.
    engine::DateTime end;
};
struct ActiveTimers {
    std::vector<engine::Ref<Timer>> updaters;      // in order of their start; emptied places are closed after the walk
    std::vector<ActiveTimer> oneShotShortestLast;  // of equals the earlier started stands last
};
engine::PerRun<ActiveTimers> active;

auto FindOneShot(const Timer& timer) {
    return std::ranges::find(active->oneShotShortestLast, &timer, [](const auto& a) { return a.timer.Get(); });
}
auto FindUpdater(const Timer& timer) {
    return std::ranges::find(active->updaters, &timer, [](const auto& t) { return t.Get(); });
}

// Answers whether it was there.
bool Remove(const Timer& timer) {
    // An updater's place is emptied, not erased, because CallUpdaters may be walking by index and
    // would skip the next one if the rest moved up.
    if (const auto updater = FindUpdater(timer); updater != active->updaters.end()) {
        *updater = nullptr;
        return true;
    }
    const auto oneShot = FindOneShot(timer);
    if (oneShot == active->oneShotShortestLast.end()) return false;
    active->oneShotShortestLast.erase(oneShot);
    return true;
}

void InsertOneShot(Timer& timer, engine::DateTime currentTime) {
    auto& timers = active->oneShotShortestLast;
    // Dropped timers go first, or those with a distant end would stay until they reached the back.
    std::erase_if(timers, [](const ActiveTimer& a) { return !a.timer; });
    const engine::DateTime end = currentTime + timer.GetRemainingTime(currentTime);
    // Finds the first end that is not later than the new one. With 12:30, 12:10 and 12:05 waiting,
    // a new 12:10 goes in before the old 12:10, which thus fires first.
    const auto place = std::ranges::lower_bound(timers, end, std::greater(), &ActiveTimer::end);
    timers.insert(place, {engine::Ref<Timer>(&timer), end});
}

// Goes on where it stopped: one that fails is logged and holds up nobody.
template <class Walk>
void WalkToTheEnd(const Walk& walk) {
    // Calls the walk again until it finishes without a failure. The walk must step past a timer
    // before calling it, or a failing one would be repeated forever.
    while (!engine::Guarded("a timer", walk)) {
    }
}

void CallUpdaters(engine::DateTime currentTime) {
    const size_t count = active->updaters.size();  // who is started meanwhile is called from the next update on
    size_t next = 0;
    WalkToTheEnd([&] {
        while (next < count) {
            // Advanced before the call, so that a failure resumes at the next updater.
            const size_t i = next++;
            Timer* const timer = active->updaters[i].Get();
            if (timer && !timer->TryCallCallback(currentTime)) active->updaters[i] = nullptr;
        }
    });
    std::erase(active->updaters, nullptr);
}

void DepleteDueTimers(engine::DateTime currentTime) {
    auto& timers = active->oneShotShortestLast;
    WalkToTheEnd([&] {
        while (!timers.empty()) {
            Timer* const timer = timers.back().timer.Get();
            // The list is sorted, so the first live timer that is not due ends the walk. Dropped
            // ones are popped without a call.
            if (timer && !timer->IsDepleted(currentTime)) return;
            timers.pop_back();  // before its callback, which may start it again
            if (timer) timer->TryCallCallback(currentTime);
        }
    });
}

}  // namespace

void TimerManager::RegisterActiveTimer(Timer& timer, engine::DateTime currentTime) {
    // A restart must not leave the timer listed twice.
    Remove(timer);
    if (timer.IsDepleted(currentTime)) return ForceDepleteTimer(timer, currentTime);
    if (!timer.OnlyCallOnDeplete()) {
        active->updaters.emplace_back(&timer);
        return;
    }
    InsertOneShot(timer, currentTime);
}

void TimerManager::FollowNewDuration(Timer& timer) {
    const auto oneShot = FindOneShot(timer);
    // Updaters have no end to move, so only a waiting one-shot is sorted in anew. A timer under
    // construction also leaves here, before the clock is asked.
    if (oneShot == active->oneShotShortestLast.end()) return;
    active->oneShotShortestLast.erase(oneShot);
    InsertOneShot(timer, TimeManager::Instance().GetDateTime());
}

void TimerManager::InterruptTimer(Timer& timer) {
    if (!Remove(timer))
        DebugTools::LogError("[TimerManager] - Trying to interrupt an inactive timer (inside \"{0}\")", timer.GetCallerFilePath());
}

void TimerManager::ForceDepleteTimer(Timer& timer, engine::DateTime currentTime) {
    Remove(timer);
    // An updater is only taken off the list, without a last call.
    if (timer.OnlyCallOnDeplete()) timer.TryCallCallback(currentTime);
}

bool TimerManager::IsTimerActive(const Timer& timer) {
    return FindUpdater(timer) != active->updaters.end() || FindOneShot(timer) != active->oneShotShortestLast.end();
}

void TimerManager::Update(engine::DateTime currentTime) {
    CallUpdaters(currentTime);
    DepleteDueTimers(currentTime);
}

}  // namespace Kelvane::Orvo
