#pragma once
#include "engine/core/Clock.h"

namespace Kelvane::Orvo {

// Gathers a burst of changes into one action: ready once more than the set seconds of real time have passed since the last change. Its
// owner asks it every frame, then acts and clears it.
class DelayedDirtyTrigger {
public:
    explicit DelayedDirtyTrigger(float waitInSeconds) : triggerAfterInSeconds(waitInSeconds) {}

    void SetDirty() {  // the wait starts over; not while it is paused
        elapsed = 0;
        isRunning = !isPaused;
        startedAt = engine::Clock::UnscaledTime();
    }
    bool IsDirty() const { return isRunning || elapsed > 0; }
    bool ShouldTrigger() const { return Elapsed() > triggerAfterInSeconds; }
    void Clear() {
        elapsed = 0;
        isRunning = false;
    }
    void Pause() {
        elapsed = Elapsed();
        isRunning = false;
        isPaused = true;
    }
    void Resume() {  // also starts a clean one
        elapsed = Elapsed();
        startedAt = engine::Clock::UnscaledTime();
        isRunning = true;
        isPaused = false;
    }

private:
    double Elapsed() const { return elapsed + (isRunning ? engine::Clock::UnscaledTime() - startedAt : 0); }

    float triggerAfterInSeconds;
    double elapsed = 0, startedAt = 0;
    bool isRunning = false, isPaused = false;
};

}  // namespace Kelvane::Orvo
