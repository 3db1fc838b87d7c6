#pragma once
#include <cstdint>

namespace engine {

// By how many frames the world outside, workers and services, answers later than it could. In the program by none. A test host makes them
// late by chance, with each seed in another order, so that nobody gets to rely on one.
class Lateness {
public:
    static void Begin(uint64_t seed, int most);
    static int Frames();  // of the next answer: few as a rule, now and then the most
};

}  // namespace engine
