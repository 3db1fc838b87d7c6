/*
 * Checks when rewards read from JSON reach the wallet. Those without a dialog are paid while
 * frames pass in the main park, and those with a popupValue wait for the accept button. The first
 * fixture runs the reward system on a wallet and panels alone; the second plays the whole game, to
 * see that an offer outlasts leaving the park and restarting.
 */
#include "game/Engagement/EngagementRewardSystem.h"

#include "game/Player/Wallet.h"
#include "tests/game/Engagement/EngagementGame.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

class EngagementRewardSystemTest : public EngagementGame {
protected:
    void SetUp() override {
        EngagementGame::SetUp();
        Wallet::Create();
        rewards = EngagementRewardSystem::Create(panels);
    }
    // A failed assertion in here leaves just this helper, and the test that called it runs on.
    void Add(std::string_view json) {
        const auto requests = EngagementRewardSystem::TryGetRewardRequestListFromJson(json);
        ASSERT_TRUE(requests);
        rewards->AddRewardRequests(*requests);
    }
    // Coins, tickets and hearts in this order, with a space after each: 500 coins, 4 tickets and 2
    // hearts give "500 4 2 ".
    std::string Money() const {
        std::string all;
        for (const auto currency : {CurrencyTypeEnum::Coin, CurrencyTypeEnum::Ticket, CurrencyTypeEnum::Heart})
            all += std::to_string(Wallet::Instance()->GetCurrencyOfType(currency)) + " ";
        return all;
    }
    std::shared_ptr<EngagementRewardSystem> rewards;
};

TEST_F(EngagementRewardSystemTest, PaysInTheMainPark) {
    system->SetCurrentGameStatus(GameStatusEnum::Scenario);
    ExpectError("RewardRequest is composed by invalid data ");
    // Three of the six entries count here: 500 coins, 4 tickets and 2 hearts. The entry without a
    // type, the one with -3 and the one of type 8 add nothing to these currencies.
    Add(R"({"requests":[{"rewardType":1,"amount":500},{"amount":9},{"rewardType":2,"amount":-3},{"rewardType":2,"amount":4},
                        {"rewardType":8,"amount":7},{"rewardType":3,"amount":2}]})");
    Frames(2);
    EXPECT_EQ(Money(), "0 0 0 ");
    system->SetCurrentGameStatus(GameStatusEnum::MainPark);
    Frames(2);
    EXPECT_EQ(Money(), "500 4 2 ");
}

TEST_F(EngagementRewardSystemTest, CountsPacks) {
    RewardRequest two;
    two.rewardType = RewardEnum::CardPack;
    // The amount becomes that many entries in the list of packs, not one entry with a count.
    two.amount = 2;
    two.cardPackIdentificationName = "Pack_Reward_Large";
    EXPECT_EQ(two.GetReward().cardPacks.size(), 2u);
}

TEST_F(EngagementRewardSystemTest, PaysWhatHasADialogOnlyWhenThePlayerAccepts) {
    constexpr const char* OFFER =
        R"({"requests":[{"rewardType":1,"amount":5,"popupValue":"{\"title\":\"Yours\",\"acceptButtonString\":\"Yes\"}"}]})";
    // Two equal offers tell closing from accepting: closing the first pays nothing and a dialog is
    // open again, and accepting that one pays 5.
    Add(OFFER);
    Add(OFFER);
    EXPECT_EQ(Title(), "Yours");
    Press("closeButton");
    Frames(2);
    EXPECT_EQ(Money(), "0 0 0 ");
    EXPECT_EQ(Title(), "Yours");
    Press("acceptButton");
    EXPECT_EQ(Money(), "5 0 0 ");

    // A popupValue that cannot be read as a dialog does not cost the player the reward: it is paid
    // without one, so 5 and 5 make 10.
    ExpectError("Failed to parse JSON");
    Add(R"({"requests":[{"rewardType":1,"amount":5,"popupValue":"Yours"}]})");
    EXPECT_EQ(Title(), "");
    EXPECT_EQ(Money(), "10 0 0 ");
}

class EngagementRewardsTest : public EditorTest {};

TEST_F(EngagementRewardsTest, WaitUntilThePlayerHasThemAndComeOnce) {
    OpenPark();
    const auto isOffered = [] { return IsOpen(View::GameDialogView); };
    EngagementRewardSystem::Instance()->AddRewardRequest(
        {.amount = 7, .rewardType = RewardEnum::Ticket, .popupValue = R"({"title":"For you","acceptButtonString":"Thanks"})"});
    ASSERT_TRUE(PassUntil(isOffered, 30));
    GoToHub();
    OpenFromHub();
    ASSERT_TRUE(PassUntil(isOffered, 30)) << "the park was left before its button was touched";
    Reopen();
    ASSERT_TRUE(PassUntil(isOffered, 30)) << "the game was";
    // Read after the last restart, so that the check measures what the button alone adds.
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    TapElement(View::GameDialogView, "acceptButton");
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 7);
    Reopen();
    // This wait has to run out: an accepted reward must not come back with the next start.
    EXPECT_FALSE(PassUntil(isOffered, 15));
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 7);
}

}  // namespace
}  // namespace Kelvane::Orvo
