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

    // ---- For a host whose runs repeat exactly. Work that is held back begins when the host lets it go between two frames, one after the other.
    static void HoldBack(bool isHeldBack);
    static void LetGo();  // what is due in this frame: each may be late (see Lateness)
};

}  // namespace engine
