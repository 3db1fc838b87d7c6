/*
 * Produces random numbers from 256 bits of state. Seed fills the state, Next advances it, and the
 * other draws scale one result of Next, so each moves the sequence on by one step, except Range
 * when it has nothing to choose from.
 */
#include "engine/core/Random.h"

#include <bit>
#include <chrono>
#include <random>

#include "engine/core/PerRun.h"

namespace engine {

Random::Random() {
    std::random_device device;
    Seed(uint64_t{device()} << 32 | device());
}

void Random::Seed(uint64_t seed) {
    // SplitMix64 spreads any seed, 0 too, over the whole state.
    for (uint64_t& part : state) {
        seed += 0x9E3779B97F4A7C15;
        uint64_t mixed = seed;
        mixed = (mixed ^ mixed >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        part = mixed ^ mixed >> 31;
    }
}

uint64_t Random::Next() {
    // xoshiro256**
    const uint64_t result = std::rotl(state[1] * 5, 7) * 9;
    const uint64_t shifted = state[1] << 17;
    state[2] ^= state[0];
    state[3] ^= state[1];
    state[1] ^= state[2];
    state[0] ^= state[3];
    state[2] ^= shifted;
    state[3] = std::rotl(state[3], 45);
    return result;
}

int32_t Random::Range(int32_t low, int32_t high) {
    if (low >= high) return low;
    // Widened first, since the distance may not fit 32 bits. From -2 to 3 the count is 5, and a
    // draw of 2^63 gives -2 + 2 = 0.
    const auto count = static_cast<uint64_t>(int64_t{high} - low);
    // The upper half of the product: 2^64 steps over at most 2^32 results favour none that anyone could notice.
    return static_cast<int32_t>(low + static_cast<int64_t>(static_cast<unsigned __int128>(Next()) * count >> 64));
}

// Keeps 53 bits, as many as a double holds exactly, so rounding cannot reach 1.
double Random::Value() { return static_cast<double>(Next() >> 11) * 0x1p-53; }
float Random::FloatValue() { return static_cast<float>(Next() >> 40) * 0x1p-24f; }
// Dividing by the largest 24-bit value lets the top draw give exactly 1.
float Random::FloatValueWithOne() { return static_cast<float>(Next() >> 40) / 16'777'215.f; }

Random& Random::Shared() {
    // ResetPerRun puts a freshly seeded generator in its place, so a reference must not be kept
    // across a reset.
    static PerRun<Random> shared;
    return *shared;
}

}  // namespace engine
