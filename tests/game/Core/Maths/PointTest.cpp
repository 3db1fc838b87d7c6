/*
 * Checks the arithmetic, text form, hashes and index access of a point with whole-number
 * coordinates.
 */
#include "game/Core/Maths/Point.h"

#include <gtest/gtest.h>

#include <limits>
#include <stdexcept>

namespace Kelvane::Orvo {
namespace {

TEST(Point, MeasuresAndWrites) {
    EXPECT_EQ(Point(3, 4).Magnitude(), 5);
    EXPECT_EQ(Point(1, 1).GetSqrDistance({4, 5}), 25);
    EXPECT_EQ(Point(-3, 4).ToString(), "-3,4");
    EXPECT_EQ(engine::Vector2(Point(-3, 4)), engine::Vector2(-3, 4));
}

TEST(Point, SumsWrapAround) {
    constexpr auto MOST = std::numeric_limits<int32_t>::max(), LEAST = std::numeric_limits<int32_t>::min();
    // One step past the highest number gives the lowest, and the reverse when subtracting.
    EXPECT_EQ(Point(MOST, 0) + Point(1, 2), Point(LEAST, 2));
    EXPECT_EQ(Point(LEAST, 0) - Point(1, 2), Point(MOST, -2));
}

TEST(Point, HasTwoHashes) {
    // The values fit 2 * 1024 + 5 and 5 * 65536 + 2, so the two hashes cannot stand in for each
    // other.
    EXPECT_EQ(Point(2, 5).GetHashCode(), 2053);
    EXPECT_EQ(PointComparer::GetHashCode({2, 5}), 327682);
}

TEST(Point, IsReadAndWrittenByIndex) {
    Point point{7, 8};
    point[1] = 9;
    EXPECT_EQ(point, Point(7, 9));
    EXPECT_EQ(std::as_const(point)[0], 7);
    // Only 0 and 1 are valid, for reading and for writing.
    EXPECT_THROW(point[2] = 1, std::out_of_range);
    EXPECT_THROW(std::as_const(point)[-1], std::out_of_range);
}

}  // namespace
}  // namespace Kelvane::Orvo
