/*
 * Hands the draws to the engine's shared source; the fractional ranges are scaled here from a
 * single draw of Value.
 */
#include "game/Core/Maths/RandomNumberGenerator.h"

#include <cmath>

#include "engine/core/Random.h"

namespace Kelvane::Orvo {

namespace {
template <class F>
F Between(F min, F max) {
    // An empty or reversed range takes no number from the source, so later draws are not shifted
    // by it.
    if (min >= max) return min;
    // From 2 to 6, a draw of 0.25 gives 4 * 0.25 + 2 = 3.
    const auto value = static_cast<F>((double{max} - min) * RandomNumberGenerator::Value() + min);
    return value < max ? value : std::nextafter(max, min);  // rounding may reach the end
}
}  // namespace

double RandomNumberGenerator::Value() { return engine::Random::Shared().Value(); }
int32_t RandomNumberGenerator::Range(int32_t min, int32_t max) { return engine::Random::Shared().Range(min, max); }
float RandomNumberGenerator::Range(float min, float max) { return Between(min, max); }
double RandomNumberGenerator::Range(double min, double max) { return Between(min, max); }

}  // namespace Kelvane::Orvo
