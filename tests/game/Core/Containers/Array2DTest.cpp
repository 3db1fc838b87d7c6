/*
 * Checks a grid that keeps its rows one after another and can be addressed by index or by
 * position. Bad addresses read as 0 and writes to them are ignored.
 */
#include "game/Core/Containers/Array2D.h"

#include <gtest/gtest.h>

namespace Kelvane::Orvo {
namespace {

struct Array2DTest : testing::Test {
    Array2DTest() {
        grid.Setup(5, 3);
        grid.Create();
        // Starting at 100 keeps each stored value apart from the 0 that stands for empty.
        for (int32_t i = 0; i < grid.Length(); ++i) grid.Set(i, i + 100);
    }
    Array2D<int> grid;
};

TEST_F(Array2DTest, StandsRowAfterRow) {
    // With a width of 5, index 7 is 1 * 5 + 2, so column 2 of row 1.
    EXPECT_EQ(grid.Coord(7), Point(2, 1));
    EXPECT_EQ(grid.Coord(Point{2, 1}), 7);
    grid.Set(2, 1, 5);
    EXPECT_EQ(grid.Get(7), 5);
    EXPECT_EQ(grid.Get(Point{2, 1}), 5);
}

TEST_F(Array2DTest, OutsideIsEmptyAndStaysSo) {
    for (const int32_t index : {-1, 15}) {
        grid.Set(index, 1);
        EXPECT_EQ(grid.Get(index), 0) << index;
    }
    // Each of these would be another tile's place in the storage.
    for (const Point position : {Point{5, 0}, Point{-1, 1}, Point{0, 3}, Point{7, -1}}) {
        // Both coordinates need their own check: (5, 0) would give index 5, which is tile (0, 1).
        grid.Set(position, 1);
        EXPECT_EQ(grid.Get(position), 0) << position.ToString();
    }
    for (int32_t i = 0; i < 15; ++i) EXPECT_EQ(grid.Get(i), i + 100);
}

TEST_F(Array2DTest, ASizeAloneMakesNoStorage) {
    grid.Setup(50, 30);
    grid.Set(20, 20, 1);
    EXPECT_EQ(grid.Get(20, 20), 0);
    grid.Clear();
    EXPECT_EQ(Point(grid.Width(), grid.Height()), Point::ZERO);
    EXPECT_EQ(grid.Length(), 0);
    // With a width of 0 there is nothing to divide by, so the answer is the zero point.
    EXPECT_EQ(grid.Coord(7), Point::ZERO);
    grid.Setup(2, 2);
    EXPECT_EQ(grid.Get(1, 1), 0);
}

}  // namespace
}  // namespace Kelvane::Orvo
