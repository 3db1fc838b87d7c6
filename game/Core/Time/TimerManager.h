#pragma once
#include "engine/core/DateTime.h"

namespace Kelvane::Orvo {

class Timer;

// Runs all timers that are active. The game clock drives it once a frame while it is online. A frame costs one look at each updater and at
// the one-shot timers that are due, however many others wait.
class TimerManager {
public:
    // One that is overdue already fires at once instead. One that is active starts anew.
    static void RegisterActiveTimer(Timer& timer, engine::DateTime currentTime);
    static void InterruptTimer(Timer& timer);
    static void FollowNewDuration(Timer& timer);  // one that is not running stays so
    static void ForceDepleteTimer(Timer& timer, engine::DateTime currentTime);
    static bool IsTimerActive(const Timer& timer);
    static void Update(engine::DateTime currentTime);
};

}  // namespace Kelvane::Orvo
