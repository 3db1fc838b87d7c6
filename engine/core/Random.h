#pragma once
#include <array>
#include <cstdint>

namespace engine {

// A source of random numbers: the same seed gives the same numbers on every machine.
class Random {
public:
    Random();  // differs from run to run
    explicit Random(uint64_t seed) { Seed(seed); }
    void Seed(uint64_t seed);

    uint64_t Next();  // all 64 bits
    // An integer from `low` up to but without `high`, each as likely; `low` when there is none.
    int32_t Range(int32_t low, int32_t high);
    double Value();             // 0 up to but without 1
    float FloatValue();         // the same as a float
    float FloatValueWithOne();  // 0 to 1, both included

    // The one that the whole engine and game draw from.
    static Random& Shared();

private:
    std::array<uint64_t, 4> state;
};

}  // namespace engine
