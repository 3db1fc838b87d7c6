/*
 * Checks that a read-only view follows its list and refuses bad indexes.
 */
#include "game/Core/Containers/ReadOnlyList.h"

#include <gtest/gtest.h>

#include <stdexcept>

namespace Kelvane::Orvo {
namespace {

TEST(ReadOnlyList, ShowsWhatItsOwnerChanges) {
    std::vector<int> list{1, 2};
    const ReadOnlyList<int> view = list;
    EXPECT_THROW(view[2], std::out_of_range);
    // Growing to 100 normally moves the elements, so the view must refer to the list, not to its
    // old storage.
    list.assign(100, 7);
    EXPECT_EQ(view.Count(), 100);
    EXPECT_EQ(view[99], 7);
    EXPECT_FALSE(view.Contains(1));
    EXPECT_THROW(view[-1], std::out_of_range);
}

}  // namespace
}  // namespace Kelvane::Orvo
