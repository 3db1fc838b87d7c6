#pragma once
#include <functional>

namespace engine {

// A few threads for closed work on values of its own, such as packing or writing a file. They start with the first work given.
class Workers {
public:
    // May be called from any thread. Work that throws is logged. What was given before the program ends still runs to its end.
    static void Run(std::function<void()> work);
    // Blocks until all work has ended, also what the work itself gave. Not to be called by a worker.
    static void Finish();
};

}  // namespace engine
