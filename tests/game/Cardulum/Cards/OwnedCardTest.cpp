/*
 * Follows an owned card through its upgrades: what an upgrade asks for and takes, and how levels
 * and placing limits are kept in range. The costs and the number of levels come from the tables of
 * CardGame, while the two rides are added here. Each test gets a fresh wallet, so the sums left
 * over after an upgrade are exact.
 */
#include "game/Cardulum/Cards/OwnedCard.h"

#include "tests/game/Cardulum/Cards/CardGame.h"

using namespace Kelvane::Orvo;
using enum CurrencyTypeEnum;

class OwnedCardTest : public CardGame {
protected:
    void SetUp() override {
        CardGame::SetUp();
        // Five limits are listed, but this rarity has only three levels, so 4 and 5 are never
        // reached. Special has a rarity without a row of levels.
        tables["ParkEntityRides"] = R"({"identificationName":"Ride","isIn":true,"cardRarity":1,"placingLimitation":[1,2,3,4,5]},
                                       {"identificationName":"Special","isIn":true,"cardRarity":5})";
        OpenPark();
    }
};

TEST_F(OwnedCardTest, TakesCoinsCopiesAndStampsForAnUpgrade) {
    const auto owned = Own("Ride", 2);
    // One coin short of the 500 that level 2 costs.
    Wallet::Instance()->AddCurrencyOfType(Coin, 499);
    EXPECT_FALSE(owned->IsUpgradable()) << "no stamps";
    Wallet::Instance()->AddCurrencyOfType(StampCommon, 2);
    // CanUpgrade is content with copies and stamps and does not look at the coins. Only
    // TryUpgradeCard finds that one is missing, and then it takes nothing.
    EXPECT_TRUE(owned->CanUpgrade());
    ExpectError("GameWarningMessageView");  // this test has no screens
    EXPECT_FALSE(owned->TryUpgradeCard()) << "a coin is missing";
    EXPECT_EQ(owned->amount, 2);

    Wallet::Instance()->AddCurrencyOfType(Coin, 1);
    EXPECT_TRUE(owned->TryUpgradeCard());
    EXPECT_EQ(owned->Level(), 2);
    EXPECT_EQ(owned->amount, 0);
    EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(Coin), 0u);
    EXPECT_EQ(Wallet::Instance()->GetCurrencyOfType(StampCommon), 0u);
    EXPECT_FALSE(owned->TryUpgradeCard()) << "no copies";
}

// Here the price is paid in Fame. Level 2 asks for 2 copies, but one is enough; the amount stops
// at 0 and does not become -1.
TEST_F(OwnedCardTest, NeedsNoCopiesInTheWaterPark) {
    system->SetCurrentGameStatus(GameStatusEnum::WaterPark);
    const auto owned = Own("Ride", 1);
    Wallet::Instance()->AddCurrencyOfType(Fame, 500);
    Wallet::Instance()->AddCurrencyOfType(StampCommon, 2);
    EXPECT_TRUE(owned->TryUpgradeCard());
    EXPECT_EQ(owned->amount, 0) << "it takes what there is";
}

// As after a change of the tables.
TEST_F(OwnedCardTest, KeepsALevelThatItHasNoMore) {
    // The constructor keeps level 9 although there are three, so a saved level is not lost. Limits
    // are read as for the last level, and no further upgrade is offered.
    const auto owned = Own("Ride", 99, 9);
    EXPECT_EQ(owned->Level(), 9);
    EXPECT_EQ(owned->GetPlacingLimitations(), (OwnedCard::Limits{3, 3}));
    EXPECT_FALSE(owned->CanUpgrade());
}

TEST_F(OwnedCardTest, StaysWithinItsLevelsAndLimits) {
    const auto owned = Own("Ride", 1);
    // SetLevel, unlike the constructor, brings the level into range: 0 becomes 1, and 9 becomes 3.
    owned->SetLevel(0);
    EXPECT_EQ(owned->Level(), 1);
    // The first number is the limit at the present level, the second the one at the last level. A
    // level asked for beyond the last counts as the last.
    EXPECT_EQ(owned->GetPlacingLimitations(), (OwnedCard::Limits{1, 3}));
    owned->SetLevel(9);
    EXPECT_EQ(owned->Level(), 3);
    EXPECT_EQ(owned->GetPlacingLimitations(9), (OwnedCard::Limits{3, 3}));
    EXPECT_EQ(OwnedCard::GetPlacingLimitations(1, nullptr), (OwnedCard::Limits{0, 0}));
    const auto special = Own("Special", 1);
    special->SetLevel(5);
    EXPECT_EQ(special->Level(), 1);
    EXPECT_FALSE(special->IsUpgradable());
}
