#pragma once
// Answers from outside: what services, loads and workers hand over is delivered on the main thread at the start of a later frame.
#include <functional>

namespace engine {

// Runs `call` on the main thread in the next frame, before any update, in the order given. May be called from any thread.
// Once the program ends (StopLater), nothing is taken or delivered any more.
void Later(std::function<void()> call);

// The engine's own side of it.
void RunLater();
void StopLater();
void ResumeLater();

}  // namespace engine
