/*
 * Changes the player's account, reopens the game at once and checks that nothing was lost. One
 * test covers things that are remembered, such as unlocks, dates and offers; the other covers
 * experience, which turns into levels and their rewards.
 */
#include "game/Player/Account.h"

#include "game/Core/Time/TimeManager.h"
#include "game/Player/PlayerLevel.h"
#include "game/Player/Wallet.h"
#include "tests/game/Park/ParkTest.h"

namespace Kelvane::Orvo {
namespace {

class AccountTest : public ParkTest {
protected:
    static Account& Player() { return *Account::Instance(); }
};

TEST_F(AccountTest, RemembersWhatHappensOnce) {
    OpenPark();
    const engine::DateTime now = TimeManager::Instance().GetDateTime();
    Player().AddUnlockedFence(7);
    EXPECT_TRUE(Player().AddUnlockedFrame("Frame_Shells"));
    // Only the first unlocking reports true, so a caller can tell a new frame from one the player
    // already has.
    EXPECT_FALSE(Player().AddUnlockedFrame("Frame_Shells"));
    Player().MarkAsSeen("Flat_Teacups");
    Player().AddActiveOffer("Coins_Truck");
    Player().SetUnlockedBlueprintSlots(CoasterTypeEnum{2}, 3);
    Player().SetDate(&AccountSaveData::lastVideoRewardDateTime, now);
    Player().SetNextProgressionPack(5);
    // A lower number must not take the player back: after 5 and then 3, 5 is kept.
    Player().SetNextProgressionPack(3);
    Player().Set(&AccountSaveData::scenarioResults, {2, -1});
    Reopen();  // in the same frame
    EXPECT_TRUE(Player().IsFenceUnlocked(7));
    EXPECT_FALSE(Player().IsFenceUnlocked(8));
    EXPECT_TRUE(Player().IsFrameUnlocked("Frame_Shells"));
    EXPECT_EQ(std::ranges::count(Player().GetRecord().cardsSeen, "Flat_Teacups"), 1);
    EXPECT_TRUE(Player().IsOfferActive("Coins_Truck"));
    EXPECT_EQ(Player().GetUnlockedBlueprintSlots(CoasterTypeEnum{2}), 3);
    // Up to a second may be lost, as the date need not be stored to the last fraction.
    EXPECT_LT((now - *Player().GetDate(&AccountSaveData::lastVideoRewardDateTime)).TotalSeconds(), 1);
    EXPECT_EQ(Player().GetRecord().nextProgressionPack, 5);
    EXPECT_TRUE(Player().CanAccessScenario()) << "one was completed";
}

// Each level on the way pays, whatever comes over the player before its screen does.
TEST_F(AccountTest, ExperienceBecomesLevelsThatPay) {
    OpenPark();
    ASSERT_EQ(Player().playerLevel, 1);
    const uint64_t fame = Wallet::Instance()->GetFameCurrency();
    // Just enough to reach level 4 with 4 points over. What the player already has is subtracted,
    // so the sum comes out exactly.
    const int32_t left = 4, xp = PlayerLevel::GetPreviousXpNeeded(4) + left - Player().PlayerXP();
    EXPECT_TRUE(Player().WillPlayerLevelUp(xp));
    Player().AddXP(xp);
    Reopen();
    EXPECT_EQ(Player().playerLevel, 4);
    EXPECT_EQ(Player().PlayerXP(), left);
    uint64_t paid = 0;
    // Level 1 is where the player starts and pays nothing here. Levels 2, 3 and 4 each pay,
    // although one single gain jumped over two of them.
    for (int32_t level = 2; level <= 4; ++level)
        paid += static_cast<uint64_t>(PlayerLevel::GetCurrencyLevelRewardsOfType(CurrencyTypeEnum::Fame, level));
    EXPECT_EQ(Wallet::Instance()->GetFameCurrency(), fame + paid);

    // At the last level it is kept for a later one.
    Player().playerLevel = PlayerLevel::GetMaxPlayerLevel();
    EXPECT_FALSE(Player().WillPlayerLevelUp(1'000'000));
    Player().AddXP(1'000'000);
    EXPECT_EQ(Player().playerLevel, PlayerLevel::GetMaxPlayerLevel());
    // The 4 points from before are still there, which makes 1,000,004.
    EXPECT_EQ(Player().PlayerXP(), left + 1'000'000);
}

}  // namespace
}  // namespace Kelvane::Orvo
