/*
 * Checks what the wallet takes in, pays out and refuses, first with little more than the event
 * system around it and then in a running game. In the small tests the fixture listens to the
 * wallet's events and keeps their number and the last transaction, which the checks compare with
 * the amounts. The tests in the game cover what needs saves and views: which amounts outlast a
 * restart, and what the player is told when money is missing.
 */
#include "game/Player/Wallet.h"

#include <algorithm>

#include "game/Core/Events/EventSystem.h"
#include "game/Player/Account.h"
#include "game/Player/WalletSaveData.h"
#include "game/Player/WalletTransactionEventData.h"
#include "game/Shop/Views/ShopView.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "tests/game/Analytics/Reports.h"
#include "tests/game/ParkEditor/EditorTest.h"

namespace Kelvane::Orvo {
namespace {

using enum CurrencyTypeEnum;

// Without the game around it: nothing is saved.
class WalletTest : public EngineTest, public IEventObserver {
protected:
    // The event system has to exist before the fixture can register with it, and the fixture
    // listens before the wallet is created. Both are made anew for each test.
    void SetUp() override {
        EngineTest::SetUp();
        EventSystem::Create({});
        EventSystem::Register<WalletEvents>(this);
        Wallet::Create();
    }
    // Each event is counted, but only one that carries transaction data replaces the last change.
    // After any other event the change is still that of an earlier one.
    void HandleEvent(const Event&, const engine::Data& data) override {
        ++changes;
        if (const auto* const told = data.As<WalletTransactionEventData>()) change = *told;
    }

    int changes = 0;
    WalletTransactionEventData change;
};

TEST_F(WalletTest, EachCurrencyIsGainedAndPaidByItself) {
    Wallet& wallet = *Wallet::Instance();
    const CurrencyTypeEnum held[]{Coin,      Ticket,    Heart,    Fame,           StampCommon,
                                  StampRare, StampEpic, CorpCoin, QuintoraTokens, CorpChallengeStar};
    for (const CurrencyTypeEnum currency : held) {
        SCOPED_TRACE(engine::ToText(currency));
        const bool isStamp = currency == StampCommon || currency == StampRare || currency == StampEpic;
        // Starts the count again for each currency, so that the 2 below are its own gain and its
        // own payment.
        changes = 0;
        wallet.AddCurrencyOfType(currency, 50);
        EXPECT_TRUE(wallet.Buy({{currency, 20}}, [] {}));
        EXPECT_EQ(changes, 2);
        // For stamps only the number of events is checked, not what they say. For the others the
        // last event is the payment: 50 were held, 20 are paid, 30 remain.
        EXPECT_TRUE(isStamp || (change.currencyType == currency && change.previouslyHeldAmount == 50 && change.newHeldAmount == 30));
        EXPECT_TRUE(wallet.HasEnough(currency, 30));
        EXPECT_FALSE(wallet.HasEnough(currency, 31));
    }
    // Read only after all of them have had their turn. A payment that took from a neighbour's
    // amount would show here, though each had looked right by itself.
    for (const CurrencyTypeEnum currency : held) EXPECT_EQ(wallet.GetCurrencyOfType(currency), 30u) << engine::ToText(currency);
}

// A gain that has no room must not wrap around and take what there was, nor a huge price look small.
TEST_F(WalletTest, AmountsNeverWrapAround) {
    Wallet& wallet = *Wallet::Instance();
    // 65,535 is the most that 16 bits hold. One more has to be dropped, as the sum would wrap
    // around to 0.
    wallet.AddCurrencyOfType(QuintoraTokens, 65'535);
    wallet.AddCurrencyOfType(QuintoraTokens, 1);
    EXPECT_EQ(wallet.GetQuintoraTokens(), 65'535u);
    // Cut to 16 bits this price would be 0, and anyone could pay it. The same goes for 2^32 hearts
    // below, cut to 32 bits.
    EXPECT_FALSE(wallet.Buy({{QuintoraTokens, 65'536}}, [] {}));
    // Far more than there is room for, so the amount stops at 2,147,483,647.
    wallet.AddCurrencyOfType(Heart, uint64_t{1} << 40);
    EXPECT_EQ(wallet.GetHeartCurrency(), static_cast<uint64_t>(INT32_MAX));
    EXPECT_FALSE(wallet.Buy({{Heart, uint64_t{1} << 32}}, [] {}));
}

// Read as 0 it would be saved so, and the good copy of the file be lost too.
TEST_F(WalletTest, AFileWithAnAmountThatIsNoneCountsAsDamaged) {
    WalletSaveData record;
    EXPECT_TRUE(record.FromJson(R"({"softCurrencyUL":70,"hardCurrencyUL":3})"));
    // A text, a number beyond any integer type and a negative amount: each has to fail the reading
    // instead of becoming some other number.
    for (const char* const damaged : {R"({"softCurrencyUL":"many"})", R"({"softCurrencyUL":1e300})", R"({"hardCurrencyUL":-5})"})
        EXPECT_FALSE(record.FromJson(damaged)) << damaged;
    // The 70 come from the good text before. A reading that fails must not leave its mark on the
    // record.
    EXPECT_EQ(record.GetSoftCurrency(), 70u);
}

TEST_F(WalletTest, WhatItDoesNotHoldIsRefused) {
    // The expected error is named before the call that raises it.
    ExpectError("\"Dollar\" could not be added");
    Wallet::Instance()->AddCurrencyOfType(Dollar, 1);
    ExpectError("\"Teddy\" cannot be consumed");
    EXPECT_FALSE(Wallet::Instance()->Buy({{Teddy, 1}}, [] {}));
    // A refusal is no change, so no event is sent for either call.
    EXPECT_EQ(changes, 0);
}

class WalletInGameTest : public EditorTest {};

TEST_F(WalletInGameTest, OutlastsTheGame) {
    OpenPark();
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency(), fame = Wallet::Instance()->GetFameCurrency();
    // With no fame at the start, the check after the restart would prove nothing.
    EXPECT_GT(fame, 0u);
    Wallet::Instance()->AddCurrencyOfType(StampRare, 4);
    Wallet::Instance()->AddCurrencyOfType(CorpCoin, 6);
    Wallet::Instance()->Buy({{Coin, 700}}, [] {});
    // All fame is paid here, yet the full amount is expected after the restart, while the 700
    // coins stay gone.
    Wallet::Instance()->Buy({{Fame, fame}}, [] {});
    Reopen();  // in the frame of the last payment
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins - 700);
    EXPECT_EQ(Wallet::Instance()->GetStampsCurrency(CardRarityEnum::Rare), 4u);
    EXPECT_EQ(Wallet::Instance()->GetCorpCoins(), 6u);
    EXPECT_EQ(Wallet::Instance()->GetFameCurrency(), fame) << "without any the water park could never be begun";
}

TEST_F(WalletInGameTest, TooLittleMoneyIsSaidAndTakesNothing) {
    OpenPark();
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    // One coin more than there is: the smallest price that must be refused.
    EXPECT_FALSE(Wallet::Instance()->Buy({{Coin, coins + 1}}, [] {}));
    Frames(2);
    EXPECT_TRUE(IsOpen(View::GameWarningMessageView));
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins);
}

// Once there is a shop, the way to it is offered from some level on.
TEST_F(WalletInGameTest, MissingMoneyIsOfferedInTheShop) {
    Open();
    // Asks for one more than is held, so the refusal does not depend on what the player owns at
    // that moment.
    const auto miss = [](CurrencyTypeEnum currency) {
        EXPECT_FALSE(Wallet::Instance()->Buy({{currency, Wallet::Instance()->GetCurrencyOfType(currency) + 1}}, [] {}));
    };
    miss(Coin);
    Pass(1);
    EXPECT_FALSE(IsOpen(View::GoToShopView)) << "beginners only hear of it";
    // The same miss as before at a higher level, so only the level can make the difference.
    Account::Instance()->playerLevel = 3;
    miss(Coin);
    Pass(1);
    Picture("MissingCoins");
    TapElement(View::GoToShopView, "closeButton");
    Pass(1);
    EXPECT_FALSE(IsOpen(View::GoToShopView));
    // Closing the view without going to the shop is reported as the answer "No".
    EXPECT_EQ(Reported<std::string>("insufficientFunds", "typeOfMissingFunds"), "Coins");
    EXPECT_EQ(Reported<std::string>("insufficientFunds", "insufficientFundsAnswer"), "No");

    GoToHub();  // a new name costs tickets there too
    // The level is still 3, so it is the place that decides now: the plain warning comes instead
    // of the way to the shop.
    miss(Ticket);
    Frames(2);
    EXPECT_TRUE(IsOpen(View::GameWarningMessageView));
    EXPECT_FALSE(IsOpen(View::GoToShopView)) << "there is no shop on the map";
}

}  // namespace
}  // namespace Kelvane::Orvo
