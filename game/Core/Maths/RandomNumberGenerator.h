#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// Random numbers as the game draws them, from the engine's one source. Main thread only, like the source.
class RandomNumberGenerator {
public:
    static double Value();  // 0 up to but without 1
    // From `min` up to but without `max`; `min` when there is nothing between them.
    static int32_t Range(int32_t min, int32_t max);
    static float Range(float min, float max);
    static double Range(double min, double max);
};

}  // namespace Kelvane::Orvo
