#pragma once
#include "engine/core/Callback.h"

namespace Kelvane::Orvo {

// Tells when the game goes to the background, comes back and quits, by two callbacks and by ApplicationStateEvent.
class ApplicationStateMonitor {
public:
    // Calls `onStart` at once, and again at each return. Any of the three may be empty. Belongs to the run.
    static void Initialize(engine::Callback<> onStart, engine::Callback<> onShutdown, engine::Callback<> onFirstTimeActive);

private:
    class Monitor;
};

}  // namespace Kelvane::Orvo
