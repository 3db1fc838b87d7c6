#pragma once
#include "engine/core/Callback.h"
#include "engine/core/Task.h"

// Runs frame-stepped tasks for plain objects, whichever scene is open.
namespace Kelvane::Orvo::CoroutineRunner {

// The first step runs inside the call.
template <class T>
engine::TaskHandle RunCoroutine(engine::Task<T> method) {
    return engine::StartTask(std::move(method));
}
inline void StopCoroutine(const engine::TaskHandle& coroutine) { coroutine.Stop(); }

// Waits `delay` seconds of scaled frame time first.
void DelayedInvocation(engine::Callback<> delayedFunction, float delay);

// With 0 frames or fewer it is called at once.
void RunAfterFrames(int frameCount, engine::Callback<> functionToExecute);

}  // namespace Kelvane::Orvo::CoroutineRunner
