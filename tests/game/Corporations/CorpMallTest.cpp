/*
 * Plays a member's dealings with the mall from start to finish, tapping its view and reading
 * CorpMall, Wallet and the card database to see what came of it. The stages build on each other: a
 * stranger's visit, founding, a purchase without coins, buying a slot empty, a restart, a refill,
 * two redraws and a change of day. Offers, coins and tickets left by one stage are what the next
 * one expects, so they can't be reordered.
 */
#include "game/Corporations/Mall/CorpMall.h"

#include <set>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Corporations/CorpUIManager.h"
#include "game/Corporations/Mall/CorpMallView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialog.h"
#include "tests/game/Corporations/CorporationTest.h"

namespace Kelvane::Orvo {
namespace {

class CorpMallTest : public CorporationTest {
protected:
    void OpenMall() {
        CorpUIManager::OpenCorpMall();
        Pass(2);
    }
    static const CorpMall::CorpMallCard& Offer(size_t slot) { return CorpMall::Instance()->GetGeneratedCorpMallCards().at(slot); }
    static int32_t Copies(const std::string& card) {
        const auto& owned = CardDatabase::GetCardByIdentificationName(card)->ownedCard;
        return owned ? owned->amount : 0;
    }
};

TEST_F(CorpMallTest, MembersBuyRefillAndDrawAnew) {
    OpenForCorporations();
    OpenMall();
    Picture("Mall-stranger");
    Tap(View::CorpMallView, "go");
    CloseAll();
    Found("Duck Patrol");
    Pass(2);
    CloseAll();
    OpenMall();
    // A set drops duplicates: with five slots, one repeated card would leave four entries and fail
    // the comparison.
    std::set<std::string> different;
    for (const CorpMall::CorpMallCard& card : CorpMall::Instance()->GetGeneratedCorpMallCards()) different.insert(card.cardID);
    EXPECT_EQ(different.size(), CorpMall::Instance()->Slots().size());

    Tap(View::CorpMallView, "purchaseButton");
    Picture("Mall-short");
    EXPECT_TRUE(IsOpen(View::GameDialogView)) << "the coins come from gifts";
    Accept();
    EXPECT_TRUE(IsOpen(View::ViewCorpView));
    CloseAll();

    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::CorpCoin, 100);
    OpenMall();
    Picture("Mall");
    // Taken by value, since each purchase lowers the mall's own amountLeft and the starting amount
    // is needed to the end.
    const CorpMall::CorpMallCard offer = Offer(0);
    const int32_t copies = Copies(offer.cardID);
    for (int32_t left = offer.amountLeft; left > 0; --left) {
        EXPECT_EQ(Offer(0).amountLeft, left);
        Tap(View::CorpMallView, "purchaseButton");
    }
    // A copy costs 3 coins, so an offer of 4 leaves 100 - 12 = 88.
    const uint64_t coins = 100 - 3 * static_cast<uint64_t>(offer.amountLeft), tickets = Tickets();
    EXPECT_EQ(Wallet::Instance()->GetCorpCoins(), coins);
    EXPECT_EQ(Copies(offer.cardID), copies + offer.amountLeft);
    Picture("Mall-sold-out");

    Reopen();  // in the moment after
    EXPECT_EQ(Offer(0), (CorpMall::CorpMallCard{offer.cardID, 0}));
    EXPECT_EQ(Wallet::Instance()->GetCorpCoins(), coins);
    EXPECT_EQ(Copies(offer.cardID), copies + offer.amountLeft);

    OpenMall();
    Tap(View::CorpMallView, "purchaseButton");
    Accept();
    EXPECT_EQ(Offer(0).amountLeft, offer.amountLeft);
    EXPECT_EQ(Tickets(), tickets - 10);
    // These are totals, not prices: the first redraw costs 2 and the second 4, which makes 6.
    for (const uint64_t spent : {2, 6}) {
        Tap(View::CorpMallView, "refreshButton");
        Accept();
        EXPECT_EQ(Tickets(), tickets - 10 - spent);
    }
    Picture("Mall-new-cards");
    CloseAll();
    hoursLater = 24;
    Reopen();
    OpenMall();
    EXPECT_EQ(CorpMall::Instance()->GetRerollCost(), 2) << "a new day has begun";
}

}  // namespace
}  // namespace Kelvane::Orvo
