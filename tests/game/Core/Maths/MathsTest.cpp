/*
 * Checks rounding down to int32_t, including values that do not fit.
 */
#include "game/Core/Maths/Maths.h"

#include <gtest/gtest.h>

namespace Kelvane::Orvo {
namespace {

TEST(MathExtension, FloorToIntStaysWithinTheRange) {
    constexpr auto ENDLESS = std::numeric_limits<float>::infinity();
    constexpr auto MOST = std::numeric_limits<int32_t>::max(), LEAST = std::numeric_limits<int32_t>::min();
    // Finite values beyond the range stop at its nearer end, but positive infinity gives the
    // lowest number, not the highest. -0.5 becomes -1, as it is floored, not cut off.
    const std::pair<float, int32_t> cases[] = {{-0.5f, -1},     {2.99f, 2},       {1e20f, MOST},
                                               {-1e20f, LEAST}, {ENDLESS, LEAST}, {-ENDLESS, LEAST}};
    for (const auto& [value, floored] : cases) EXPECT_EQ(MathExtension::FloorToInt(value), floored) << value;
}

}  // namespace
}  // namespace Kelvane::Orvo
