/*
 * Checks shuffling, removal that ignores order, and searching part of a list. Removal fills the
 * gap with the last element, which saves moving the rest.
 */
#include "game/Core/Containers/ListExtensions.h"

#include <gtest/gtest.h>

#include <map>
#include <stdexcept>
#include <vector>

namespace Kelvane::Orvo::ListExtensions {
namespace {

using List = std::vector<char>;

TEST(ListExtensions, ShuffleMakesEveryOrderAlike) {
    // A fixed seed makes the counts the same on every run.
    engine::Random::Shared().Seed(3);
    std::map<List, int> orders;
    for (int i = 0; i < 6000; ++i) {
        List list{'a', 'b', 'c'};
        Shuffle(list);
        ++orders[list];
    }
    EXPECT_EQ(orders.size(), 6u);
    // Three items have 6 orders, so 6000 shuffles give about 1000 each. The standard deviation is
    // near 29, so 150 leaves wide room.
    for (const auto& [order, count] : orders) EXPECT_NEAR(count, 1000, 150);
}

TEST(ListExtensions, RemovingPutsTheLastInTheGap) {
    List list{'a', 'b', 'c', 'b', 'd'};
    EXPECT_THROW(RemoveAtSwapWithLast(list, 5), std::out_of_range);
    EXPECT_THROW(RemoveAtSwapWithLast(list, -1), std::out_of_range);
    RemoveAtSwapWithLast(list, 0);
    EXPECT_EQ(list, (List{'d', 'b', 'c', 'b'}));
    // The last element has nothing to take its place and is simply dropped.
    RemoveAtSwapWithLast(list, 3);
    EXPECT_EQ(list, (List{'d', 'b', 'c'}));
    // A value that is not in the list changes nothing.
    RemoveSwapWithLast(list, 'x');
    RemoveSwapWithLast(list, 'd');
    EXPECT_EQ(list, (List{'c', 'b'}));
    List empty;
    EXPECT_THROW(RemoveAtSwapWithLast(empty, -1), std::out_of_range);
}

TEST(ListExtensions, RemoveAllTakesOneForEachGiven) {
    List list{'a', 'b', 'a', 'b', 'a'};
    RemoveAll(list, List{'a', 'b', 'a', 'x'});
    // Sorted first, because the removals may leave any order.
    std::sort(list.begin(), list.end());
    EXPECT_EQ(list, (List{'a', 'b'}));
}

TEST(ListExtensions, RangeContainsLooksOnlyAtTheRange) {
    const std::vector<bool> days{true, true, false};
    EXPECT_FALSE(RangeContains(days, 0, 2, false));
    EXPECT_TRUE(RangeContains(days, 0, 3, false));
    // An empty range answers false even from a start outside the list, while one running past the
    // end throws.
    EXPECT_FALSE(RangeContains(days, 9, 0, false));
    EXPECT_THROW(RangeContains(days, 0, 4, 7), std::out_of_range);
}

}  // namespace
}  // namespace Kelvane::Orvo::ListExtensions
