/*
 * Checks that text is cut and cleaned by whole characters, also where one takes several units.
 */
#include "game/Core/StringExtensions.h"

#include <gtest/gtest.h>

namespace Kelvane::Orvo {
namespace {

using List = std::vector<std::string>;

TEST(StringExtensionsTest, CutsBetweenCharactersOnly) {
    EXPECT_EQ(StringExtensions::Subdivide("0123456789", 4), (List{"0123", "4567", "89"}));
    EXPECT_EQ(StringExtensions::Subdivide("0123", 4), List{"0123"});
    EXPECT_EQ(StringExtensions::Subdivide("", 4), List());
    // The roller coaster takes more than one unit and doesn't fit beside the a. With a limit of 1
    // it stays whole all the same.
    EXPECT_EQ(StringExtensions::Subdivide("a🎢b🎢", 2), (List{"a", "🎢", "b", "🎢"}));
    EXPECT_EQ(StringExtensions::Subdivide("🎢b", 1), (List{"🎢", "b"}));
}

TEST(StringExtensionsTest, RemovesBlanksOfAllKinds) { EXPECT_EQ(StringExtensions::RemoveWhitespaces(" a\t\r\nb\u00A0 é\u3000🎢 "), "abé🎢"); }

}  // namespace
}  // namespace Kelvane::Orvo
