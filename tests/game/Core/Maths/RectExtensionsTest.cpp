/*
 * Checks rectangle helpers with rectangles written as x, y, width and height: extending, merging,
 * containing and splitting along an axis.
 */
#include "game/Core/Maths/RectExtensions.h"

#include <gtest/gtest.h>

namespace Kelvane::Orvo {
namespace {

using namespace RectExtensions;

TEST(RectExtensionsTest, JoinsOnlyWhatMakesARectangle) {
    const Rect rect{0, 0, 4, 2};
    struct Case {
        Rect other;
        bool extends;
    };
    // Extending needs a whole shared edge: width 5 against 4, a gap at y 3 or a shift to y 1 each
    // rule it out.
    for (const auto& [other, extends] : {Case{{0, 2, 4, 3}, true}, Case{{0, 2, 5, 3}, false}, Case{{0, 3, 4, 1}, false},
                                         Case{{4, 0, 1, 2}, true}, Case{{-3, 0, 3, 2}, true}, Case{{4, 1, 1, 2}, false}}) {
        EXPECT_EQ(CanExtend(rect, other), extends) << other.x << " " << other.y;
        EXPECT_TRUE(Contains(Merge(rect, other), other));
    }
    EXPECT_EQ(Merge(rect, {2, 1, 4, 4}), (Rect{0, 0, 6, 5}));
    EXPECT_FALSE(Contains(rect, {1, 1, 1, 2}));
}

TEST(RectExtensionsTest, SplitsInsideAndBeside) {
    const Rect rect{1, 1, 4, 2};
    EXPECT_EQ(SplitX(rect, 2, true), (Rect{1, 1, 1, 2}));
    EXPECT_EQ(SplitX(rect, 2, false), (Rect{2, 1, 3, 2}));
    // The cut at 0 lies before the rectangle's start at 1, so the first part has no height.
    EXPECT_EQ(SplitY(rect, 0, true), (Rect{1, 0, 4, 0}));
    EXPECT_EQ(SplitY(rect, 0, false), rect);
    EXPECT_TRUE(DoesSplitX(rect, 2));
    EXPECT_FALSE(DoesSplitX(rect, 1));
    EXPECT_FALSE(DoesSplitY(rect, 3));
}

}  // namespace
}  // namespace Kelvane::Orvo
