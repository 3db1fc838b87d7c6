/*
 * Turns a seeded random draw into a delay in frames; until Begin sets a maximum above 0, the delay
 * is 0.
 */
#include "engine/core/Lateness.h"

#include <cmath>

#include "engine/core/PerRun.h"
#include "engine/core/Random.h"

namespace engine {
namespace {

struct Chance {
    int most = 0;
    Random dice;
};
PerRun<Chance> chance;

}  // namespace

void Lateness::Begin(uint64_t seed, int most) { chance = {most, Random(seed)}; }

// The cube favours small delays: with most 3, a draw of 0.5 gives 0 and 0.95 gives 3.
int Lateness::Frames() { return chance->most > 0 ? static_cast<int>((chance->most + 1) * std::pow(chance->dice.Value(), 3)) : 0; }

}  // namespace engine
