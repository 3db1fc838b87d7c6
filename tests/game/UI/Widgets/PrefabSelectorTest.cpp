/*
 * Checks that a path is taken from the list by its index, and that entry 1, index 3 past the end
 * and -1 give the default.
 */
#include "game/UI/Widgets/PrefabSelector.h"

#include <gtest/gtest.h>

namespace Kelvane::Orvo {
namespace {

TEST(PrefabSelectorTest, TakesTheDefaultWhereTheListHasNothing) {
    PrefabSelector selector;
    selector.defaultPrefab = "Plain";
    selector.resourcesPrefab = {"Winter", "", "Summer"};
    for (const auto& [index, path] : {std::pair{0, "Winter"}, {1, "Plain"}, {2, "Summer"}, {3, "Plain"}, {-1, "Plain"}})
        EXPECT_EQ(selector.GetPrefabPath(index), path) << index;
}

}  // namespace
}  // namespace Kelvane::Orvo
