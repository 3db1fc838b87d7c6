// What is claimed is paid once, whatever happens meanwhile.
#include "game/Cardulum/Views/CeremonyView.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Missions/MissionManager.h"
#include "game/Player/Reward.h"
#include "game/Player/Wallet.h"
#include "tests/game/HUD/HUDTest.h"

namespace Kelvane::Orvo {
namespace {

// Finish stores the coins of the mission it resolves in pay, and the tests add that amount to a
// balance read earlier.
class PaidOnceTest : public HUDTest {
protected:
    static uint64_t Coins() { return Wallet::Instance()->GetSoftCurrency(); }
    static bool Claim(const std::shared_ptr<Mission>& mission) {
        return MissionManager::Instance()->Claim(mission, CameraUtils::ScreenCenter());
    }
    // Done, and not yet claimed.
    std::shared_ptr<Mission> Finish() {
        const auto mission = MissionManager::Instance()->GetMission(0);
        mission->Resolve();
        pay = MissionManager::Instance()->GetReward(*mission).AmountOf(CurrencyTypeEnum::Coin);
        // With nothing to pay, a double payment would go unseen, since before + 0 equals before.
        EXPECT_GT(pay, 0u);
        return mission;
    }
    uint64_t pay = 0;
};

TEST_F(PaidOnceTest, ClaimedTwiceInOneFrame) {
    Open();
    const auto mission = Finish();
    const uint64_t before = Coins();
    EXPECT_TRUE(Claim(mission));
    // The same mission again, with no frame in between: from 100 coins and a pay of 50 the wallet
    // must show 150, not 200.
    EXPECT_FALSE(Claim(mission));
    EXPECT_EQ(Coins(), before + pay);
}

TEST_F(PaidOnceTest, ClaimedWhileAPackOpens) {
    Open();
    const auto mission = Finish();
    Reward{.cardPacks = {"CardPack_02"}}.Give(RewardOrigin::Purchase);
    // The ceremony has to be on the screen before the claim, or the test would prove nothing.
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::CeremonyView); }, 10));
    const uint64_t before = Coins();
    EXPECT_TRUE(Claim(mission));
    Pass(5);
    EXPECT_FALSE(Claim(mission));
    EXPECT_EQ(Coins(), before + pay);
}

TEST_F(PaidOnceTest, ClaimedWhileTheParkIsLeft) {
    Open();
    const auto mission = Finish();
    const uint64_t before = Coins();
    EXPECT_TRUE(Claim(mission));
    GoToHub();
    OpenFromHub();
    // At least the pay, as the way through the hub may add other coins.
    EXPECT_GE(Coins(), before + pay);
    EXPECT_FALSE(Claim(mission));
    EXPECT_NE(MissionManager::Instance()->GetMission(0)->Row().missionId, mission->Row().missionId) << "it would come again";
    // This one stays unclaimed over the trip, and pay now holds its amount.
    const auto next = Finish();
    GoToHub();
    OpenFromHub();
    ASSERT_TRUE(MissionManager::Instance()->GetMission(0)->IsClaimable()) << "what was done can be claimed another time";
    const uint64_t later = Coins();
    // Fetched anew, as the park has been opened again since Finish.
    EXPECT_TRUE(Claim(MissionManager::Instance()->GetMission(0)));
    EXPECT_EQ(Coins(), later + pay);
}

}  // namespace
}  // namespace Kelvane::Orvo
