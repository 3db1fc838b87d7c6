/*
 * Checks a sparse tile map that stores values only for tiles that were written. Values can be
 * reached by tile or by their index in the storage, which follows the order of first writes.
 * QuadTreeArray does the same with a fixed number of slots for each tile.
 */
#include "game/Core/Containers/QuadTree.h"

#include <gtest/gtest.h>

namespace Kelvane::Orvo {
namespace {

TEST(QuadTree, KeepsEveryTileApart) {
    constexpr Point SIZE{100, 60};
    QuadTree<int> tree(SIZE);
    // A stride without common factors visits all tiles in a mixed order.
    const auto tile = [=](int32_t i) { return Point(i * 7919 % 6000 % SIZE.x, i * 7919 % 6000 / SIZE.x); };
    for (int32_t i = 0; i < 6000; ++i) {
        ASSERT_EQ(tree.Get(tile(i)), 0);
        tree.Set(tile(i), i + 1);
    }
    EXPECT_EQ(tree.DataLength(), 6000);
    for (int32_t i = 0; i < 6000; ++i) {
        ASSERT_EQ(tree.Get(tile(i)), i + 1);
        ASSERT_EQ(tree.Get(i), i + 1);  // stored in the order of the first writes
    }
}

TEST(QuadTree, OnlyAFirstWriteAddsAValue) {
    QuadTree<int> tree({64, 64});
    EXPECT_EQ(tree.Get({3, 3}), 0);
    EXPECT_EQ(tree.DataLength(), 0);
    // Writing a 0 also claims storage; the second write to the tile reuses it.
    tree.Set({3, 3}, 0);
    tree.Set({3, 3}, 5);
    EXPECT_EQ(tree.DataLength(), 1);
    tree.Set(0, 6);
    // Only index 0 exists, so this write is dropped and adds nothing.
    tree.Set(1, 7);
    EXPECT_EQ(tree.Get({3, 3}), 6);
    EXPECT_EQ(tree.Get(1), 0);
}

TEST(QuadTree, NothingIsOutside) {
    const struct {
        Point size;
        int32_t side;
    } cases[] = {{{100, 60}, 128}, {{64, 64}, 64}, {{1, 1}, 1}};
    // The tree covers a square whose side is the next power of two: 100 x 60 gives 128. Tiles up
    // to side - 1 can be used, even beyond the size asked for.
    for (const auto& [size, side] : cases) {
        QuadTree<int> tree(size);
        for (const Point outside : {Point{side, 0}, Point{0, side}, Point{-1, 0}, Point{0, -1}}) {
            tree.Set(outside, 1);
            EXPECT_EQ(tree.Get(outside), 0);
        }
        EXPECT_EQ(tree.DataLength(), 0);
        tree.Set({side - 1, side - 1}, 4);
        EXPECT_EQ(tree.Get({side - 1, side - 1}), 4);
    }
}

TEST(QuadTreeArray, GivesEachTileItsSlots) {
    QuadTreeArray<int> tree({20, 20}, 2);
    for (const int32_t slot : {-1, 2}) {
        tree.Set({1, 1}, slot, 9);
        EXPECT_EQ(tree.Get({1, 1}, slot), 0);
    }
    // A wrong slot is turned away before the tile gets any storage.
    EXPECT_EQ(tree.DataLength(), 0);
    tree.Set({1, 1}, 1, 5);
    tree.Set({2, 1}, 0, 6);
    // The first write to a tile claims both its slots, so two tiles take 4 values.
    EXPECT_EQ(tree.DataLength(), 4);
    EXPECT_EQ(tree.Get({1, 1}, 0), 0);
    EXPECT_EQ(tree.Get({1, 1}, 1), 5);
    EXPECT_EQ(tree.Get({1, 1}, 2), 0);  // not the neighbour's first
    EXPECT_EQ(tree.Get({2, 1}, 0), 6);
    EXPECT_EQ(tree.Get({5, 5}, 1), 0);
}

}  // namespace
}  // namespace Kelvane::Orvo
