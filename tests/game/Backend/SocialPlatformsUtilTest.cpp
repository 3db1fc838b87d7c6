/*
 * Feeds single characters to ValidateSocialDisplayName, which returns an accepted one unchanged
 * and 0 for a refused one.
 */
#include "game/Backend/SocialPlatformsUtil.h"

#include "tests/EngineTest.h"

using namespace Kelvane::Orvo;

class SocialPlatformsUtilTest : public EngineTest {};

TEST_F(SocialPlatformsUtilTest, NamesHoldLettersAndDigitsOfAnyScript) {
    // The literal's closing zero is visited too, and passes in both lists.
    for (const char32_t good : U"aZ7_- éЖ好놀ゆ٣") EXPECT_EQ(SocialPlatformsUtil::ValidateSocialDisplayName(good), good) << uint32_t{good};
    for (const char32_t bad : U"#!.\n😀★ℹ©") EXPECT_EQ(SocialPlatformsUtil::ValidateSocialDisplayName(bad), 0u) << uint32_t{bad};
}
