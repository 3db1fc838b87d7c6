#include "game/Engagement/EngagementRewardSystem.h"

#include "game/Player/Wallet.h"
#include "tests/game/Engagement/EngagementGame.h"

namespace Kelvane::Orvo {
namespace {

class EngagementRewardSystemTest : public EngagementGame {
protected:
    void SetUp() override {
        EngagementGame::SetUp();
        Wallet::Create();
        rewards = EngagementRewardSystem::Create(panels);
    }
    void Add(std::string_view json) {
        const auto requests = EngagementRewardSystem::TryGetRewardRequestListFromJson(json);
        ASSERT_TRUE(requests);
        rewards->AddRewardRequests(*requests);
    }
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
    two.amount = 2;
    two.cardPackIdentificationName = "Pack_Reward_Large";
    EXPECT_EQ(two.GetReward().cardPacks.size(), 2u);
}

TEST_F(EngagementRewardSystemTest, PaysWhatHasADialogOnlyWhenThePlayerAccepts) {
    constexpr const char* OFFER =
        R"({"requests":[{"rewardType":1,"amount":5,"popupValue":"{\"title\":\"Yours\",\"acceptButtonString\":\"Yes\"}"}]})";
    Add(OFFER);
    Add(OFFER);
    EXPECT_EQ(Title(), "Yours");
    Press("closeButton");
    Frames(2);
    EXPECT_EQ(Money(), "0 0 0 ");
    EXPECT_EQ(Title(), "Yours");
    Press("acceptButton");
    EXPECT_EQ(Money(), "5 0 0 ");

    ExpectError("Failed to parse JSON");
    Add(R"({"requests":[{"rewardType":1,"amount":5,"popupValue":"Yours"}]})");
    EXPECT_EQ(Title(), "");
    EXPECT_EQ(Money(), "10 0 0 ");
}

}  // namespace
}  // namespace Kelvane::Orvo
