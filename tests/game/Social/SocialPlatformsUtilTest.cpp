/*
 * Checks that a key counts as public when a registered name occurs anywhere in it, not only at its
 * start, and that a name registered twice is gone after one removal.
 */
#include "game/Social/SocialPlatformsUtil.h"

#include "tests/EngineTest.h"

using namespace Kelvane::Orvo;

class SocialPlatformsUtilTest : public EngineTest {};

TEST_F(SocialPlatformsUtilTest, AKeyIsPublicWhenARegisteredNameStandsInIt) {
    EXPECT_FALSE(SocialPlatformsUtil::KeyIsPublic("Park.gd0"));
    SocialPlatformsUtil::AddPublicKey("Park.gd");
    SocialPlatformsUtil::AddPublicKey("Park.gd");
    EXPECT_TRUE(SocialPlatformsUtil::KeyIsPublic("WaterPark/Park.gd0"));
    EXPECT_FALSE(SocialPlatformsUtil::KeyIsPublic("Park.g"));
    SocialPlatformsUtil::RemovePublicKey("Park.gd");
    EXPECT_FALSE(SocialPlatformsUtil::KeyIsPublic("Park.gd0"));
}
