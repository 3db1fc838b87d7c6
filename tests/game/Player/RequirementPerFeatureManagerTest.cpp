/*
 * Sets a device and a player against small tables of requirements, first exactly at the limits and
 * then just below them. It also asks about a feature that has no row, where the answers differ by
 * the kind of requirement. The last test reads the game's own tables instead.
 */
#include "game/Player/RequirementPerFeatureManager.h"

#include "game/Backend/PlayerBasicInfo.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Park/BigParkConverter.h"
#include "tests/game/Backend/OnlineTest.h"
#include "tests/game/GameDatabase/TestTables.h"

namespace Kelvane::Orvo {
namespace {

class RequirementPerFeatureManagerTest : public OnlineTest {
protected:
    // One feature has a row for the device and one for the player, so that it can be told apart
    // from those without.
    TestTables tables{
        {"DeviceRequirementPerFeature", R"([{"gameFeature":1,"memoryInGigabytes":2,"fps":20,"fpsSamplingTime":10}])"},
        {"PlayerRequirementPerFeature", R"([{"gameFeature":1,"playerLevel":20,"parkValue":2000,"parkExtensionBought":3}])"},
        {"BigParkPreviewPerEnvironment", R"([{"environment":0,"previewPlayfabId":"DEV"},{"environment":3,"previewPlayfabId":"LIVE"}])"},
        {"FenceLevelUnlock", R"([{"unlockLevel":4}])"}};
    RequirementPerFeatureManager requirements;
};

TEST_F(RequirementPerFeatureManagerTest, OffersTheBigParkToGoodDevicesAndPlayers) {
    using enum GameFeatureEnum;
    requirements.Initialize(tables);
    // The table speaks of 2 gigabytes, which is 2 * 1024 = 2048 megabytes. Exactly that much is
    // enough.
    Host().device.memoryMegabytes = 2048;
    PlayerBasicInfo& player = *PlayerBasicInfo::Instance();
    player.Level = 20;
    player.ParkValue = 2000;
    player.totalOwnedParkExpansions = 3;
    EXPECT_FALSE(requirements.MatchesMemoryRequirement(None));
    // The player meets all the numbers, yet is refused while the feature is switched off.
    EXPECT_FALSE(requirements.MatchesPlayerRequirement(BigPark));
    BigParkConverter::SetIsFeatureActive(true);
    EXPECT_TRUE(requirements.MatchesMemoryRequirement(BigPark));
    EXPECT_TRUE(requirements.MatchesMinimumFps(20, BigPark));
    EXPECT_TRUE(requirements.MatchesPlayerRequirement(BigPark));
    // One megabyte and one expansion too few. Level and park value still fit, so a single
    // shortfall has to be enough for a refusal.
    Host().device.memoryMegabytes = 2047;
    player.totalOwnedParkExpansions = 2;
    EXPECT_FALSE(requirements.MatchesMemoryRequirement(BigPark));
    EXPECT_FALSE(requirements.MatchesMinimumFps(19.9f, BigPark));
    EXPECT_FALSE(requirements.MatchesPlayerRequirement(BigPark));
    // Without a row nothing is asked of the player, while the check of the memory refuses.
    EXPECT_TRUE(requirements.MatchesPlayerRequirement(MegaParkExpansions));
    EXPECT_FALSE(requirements.MatchesMemoryRequirement(MegaParkExpansions));  // it has no row
    EXPECT_EQ(requirements.GetFpsSamplingTime(MegaParkExpansions), 0);
    // Two environments have a row, and the one in use here is that of LIVE.
    EXPECT_EQ(requirements.GetPreviewPlayFabId(BigPark), "LIVE");
}

TEST_F(RequirementPerFeatureManagerTest, ReadsTheRealLevels) {
    requirements.Initialize(system->StaticGameDataProvider());
    // A level of 0 would mean that a value was not found in the tables.
    for (const int32_t level :
         {requirements.GetWaterparkPlayerLevelRequirement(), requirements.GetScenarioPlayerLevelRequirement(),
          requirements.GetParkExpertsLevelRequirementForDisplay(), requirements.GetShopLevelUnlock(), requirements.GetParkHubLevelUnlock(),
          requirements.GetAchievementLevelUnlock(), requirements.GetTrashLevelUnlock(), requirements.GetBuildMenuMemoryLevelUnlock()})
        EXPECT_GT(level, 0);
}

}  // namespace
}  // namespace Kelvane::Orvo
