#pragma once
#include <functional>
#include <vector>

#include "engine/app/Engine.h"
#include "engine/host/TestHost.h"

namespace bench {

// The whole game in a new player's park, without drawing. It throws where the park does not open.
class OpenPark {
public:
    explicit OpenPark(double secondsAFrame = 1. / 30);

    void Frame() { game.Frame(); }
    // What each frame has cost the main thread, in seconds.
    std::vector<double> PassUntil(const std::function<bool()>& isOver);  // after two minutes it gives up. FRAMES prints the slow ones
    std::vector<double> Pass(double seconds);

private:
    engine::TestHost host;
    engine::Engine game;
};

}  // namespace bench
