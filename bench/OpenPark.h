#pragma once
#include <functional>
#include <vector>

#include "engine/app/Engine.h"
#include "engine/host/TestHost.h"

namespace bench {

// The whole game in a new player's park. It throws where the park does not open. With a surface a bench may draw what it measures.
class OpenPark {
public:
    explicit OpenPark(double secondsAFrame = 1. / 30, bool hasSurface = false);

    void Frame() { game.Frame(); }
    // What each frame has cost the main thread, in seconds. It throws when there was none to measure, and after two minutes. FRAMES prints
    // the slow ones.
    std::vector<double> PassUntil(const std::function<bool()>& isOver);
    std::vector<double> Pass(double seconds);
    // Over the map, and back until the loading screen has gone.
    void GoToMap();
    std::vector<double> OpenFromMap();
    static bool IsOpen();

private:
    engine::TestHost host;
    engine::Engine game;
};

}  // namespace bench
