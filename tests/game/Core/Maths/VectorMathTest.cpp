/*
 * Checks the pitch and yaw, in degrees, that are derived from a forward vector.
 */
#include "game/Core/Maths/VectorMath.h"

#include <gtest/gtest.h>

namespace Kelvane::Orvo {
namespace {

TEST(VectorMathTest, LooksAlongADirection) {
    struct Case {
        engine::Vector3 forward, angles;
    };
    // Looking down gives positive pitch; straight up has no heading and gives zero angles. Lengths
    // needn't be 1.
    for (const auto& [forward, angles] : {Case{{0, 0, 1}, {0, 0, 0}}, Case{{1, 0, 0}, {0, 90, 0}}, Case{{-1, 0, 0}, {0, -90, 0}},
                                          Case{{0, -1, 1}, {45, 0, 0}}, Case{{0, 3, 3}, {-45, 0, 0}}, Case{{0, 1, 0}, {0, 0, 0}}})
        EXPECT_TRUE(engine::Same(VectorMath::YawPitchFromForward(forward), angles)) << forward.x << " " << forward.y << " " << forward.z;
}

}  // namespace
}  // namespace Kelvane::Orvo
