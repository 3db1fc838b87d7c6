/*
 * Settles the number at the first call, so that all callers in a process share it.
 */
#include "tests/Seed.h"

#include <cstdlib>
#include <random>

uint32_t Seed() {
    static const char* const given = std::getenv("SEED");
    static const uint32_t seed = given ? static_cast<uint32_t>(std::strtoul(given, nullptr, 10)) : std::random_device()() % 1'000'000;
    return seed;
}
