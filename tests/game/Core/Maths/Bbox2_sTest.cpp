/*
 * Checks how a box on the ground plane clamps points and whole park entities.
 */
#include "game/Core/Maths/Bbox2_s.h"

#include <gtest/gtest.h>

namespace Kelvane::Orvo {
namespace {

using engine::Vector2;
using engine::Vector3;

TEST(Bbox2_s, KeepsAMarginOfTiles) {
    const Bbox2_s box{{0, 0}, {100, 100}};
    // One tile is 10 units, so a margin of 1 leaves 10 to 90. A margin of -8 widens the box to -80
    // to 180.
    EXPECT_EQ(box.Clamp(Vector2(-5, 200), 1), Vector2(10, 90));
    EXPECT_EQ(box.Clamp(Vector2(-95, 150), -8), Vector2(-80, 150));
    EXPECT_EQ(box.Clamp(Vector3(-5, 7, 200), 1), Vector3(10, 7, 90));
    EXPECT_EQ(box.Clamp(Vector2(0, 99), 6), Vector2(60, 60));  // too narrow: always the lower edge
}

TEST(Bbox2_s, KeepsEntitiesInsideInWholeUnits) {
    const Bbox2_s box{{0, 0}, {100, 100}};
    // Halves go to the even number: 52.5 to 52, 53.5 to 54. Below, half the size of 20 by 40 units
    // stays inside: 10 and 80.
    EXPECT_EQ(box.ClampParkEntity({52.5f, 0.5f, 53.5f}, {2, 4}), Vector3(52, 0.5f, 54));
    EXPECT_EQ(box.ClampParkEntity({2, 0, 99}, {2, 4}), Vector3(10, 0, 80));
}

}  // namespace
}  // namespace Kelvane::Orvo
