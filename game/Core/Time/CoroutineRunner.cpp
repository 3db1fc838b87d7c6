/*
 * Runs a callback later by wrapping it in a small task that waits for seconds or frames and then
 * calls it.
 */
#include "game/Core/Time/CoroutineRunner.h"

namespace Kelvane::Orvo::CoroutineRunner {
namespace {

engine::Task<> InvokeLater(engine::Callback<> function, float delay) {
    co_await engine::Seconds(delay);
    function();
}
engine::Task<> InvokeAfterFrames(int frameCount, engine::Callback<> function) {
    // With 2 it waits twice and calls in the second frame; with 0 it never waits, so the call
    // happens inside RunAfterFrames.
    for (; frameCount > 0; --frameCount) co_await engine::NextFrame();
    function();
}

}  // namespace

void DelayedInvocation(engine::Callback<> delayedFunction, float delay) { RunCoroutine(InvokeLater(std::move(delayedFunction), delay)); }
void RunAfterFrames(int frameCount, engine::Callback<> functionToExecute) {
    RunCoroutine(InvokeAfterFrames(frameCount, std::move(functionToExecute)));
}

}  // namespace Kelvane::Orvo::CoroutineRunner
