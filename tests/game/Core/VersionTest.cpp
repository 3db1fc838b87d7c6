/*
 * Checks which texts are accepted as versions and that versions compare number by number.
 */
#include "game/Core/Version.h"

#include <gtest/gtest.h>

using namespace Kelvane::Orvo;

TEST(VersionTest, HasTwoToFourNumbers) {
    for (const char* text : {"2.4", "2.4.3", "0.0.0.1"}) {
        ASSERT_TRUE(Version::Parse(text)) << text;
        EXPECT_EQ(Version::Parse(text)->ToString(), text);
    }
    // 4294967296 is 2^32, one more than 32 bits can hold.
    for (const char* text : {"", "2", "2.", "2.4.3.1.5", "2.x", "2.-4", "2. 4", "2.4294967296", "+1.2"})
        EXPECT_FALSE(Version::Parse(text)) << text;
}

TEST(VersionTest, AreOrderedByTheirNumbers) {
    // As text, "1.10" would come before "1.6"; as numbers, 10 follows 6. With equal numbers the
    // shorter version is the smaller.
    const char* const ascending[] = {"1.6", "1.6.30", "1.6.41", "1.10", "2.0", "2.0.0"};
    for (size_t i = 1; i < std::size(ascending); ++i)
        EXPECT_LT(Version::Parse(ascending[i - 1]), Version::Parse(ascending[i])) << ascending[i];
}
