#pragma once
#include <cstdint>

// What a test leaves to chance follows from this number. It is another one each time, unless the environment gives it:
// SEED=n repeats a run.
uint32_t Seed();
