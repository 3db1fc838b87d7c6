// What the player gives to others, or gets from them, stands in two places: in the game's records and at the backend. The game may be
// killed in any frame between the two, and answers may be lost: together they hold the same as before. EVERY_FRAME=1 tries them all.
#include <cstdlib>
#include <map>

#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Corporations/Challenge/CorpChallengeProgress.h"
#include "game/Corporations/Challenge/CorpChallengeService.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/Donations/CardDonations.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/SaveManager.h"
#include "game/Shop/Store/QuelmIAPManager.h"
#include "game/Social/Gifts/Gifts.h"
#include "game/Social/Gifts/PlayerGiftingInfo.h"
#include "game/Social/Mailbox/MailboxSystem.h"
#include "tests/game/Corporations/CorporationTest.h"
#include "tests/game/Park/DiskPhotograph.h"

namespace Kelvane::Orvo {
namespace {

using Sums = std::map<std::string, int64_t>;

// Runs deals between the game and the backend and compares sums taken before and after. Each sum
// adds up both sides in such a way that a finished deal leaves it unchanged, while half a deal
// shows up as a difference.
class BothSidesTest : public CorporationTest {
protected:
    static constexpr const char* CARD = "Flat_Teacups";
    static constexpr int64_t TICKETS_IN_ROLL = 40;
    static constexpr int TO_THE_END = 50;  // frames, in which all is done and written

    // With a tenth of a second for each frame, TO_THE_END amounts to five seconds.
    BothSidesTest() { secondsAFrame = 0.1; }

    // prepare brings about what the deal needs and is over before the first count. begin only sets
    // it going, and count must give the same whether the deal happened or not.
    struct Deal {
        const char* name;
        std::function<void()> prepare, begin;
        std::function<Sums()> count;  // both sides together
    };
    std::vector<Deal> Deals();

    // Gives the first column of the last row, or 0 when no row comes.
    static int64_t Ask(const char* question, std::initializer_list<services::Database::Value> values = {}) {
        int64_t answer = 0;
        Client().Storage().Query(question, values, [&](const services::Database::Row& row) { answer = row.Number(0); });
        return answer;
    }
    static int64_t Money(CurrencyTypeEnum currency) { return static_cast<int64_t>(Wallet::Instance()->GetCurrencyOfType(currency)); }
    static int64_t Copies() { return CardDatabase::GetCardByIdentificationName(CARD)->ownedCard->amount; }
    static int64_t CardsInLetters(const std::string& player) {
        int64_t cards = 0;
        const engine::Json mails = Other{player}.Run("GetUserMessages", {});
        // The content is itself JSON within a string, so it is parsed a second time.
        for (const engine::Json& mail : mails.at("receivedMessages").as_array())
            if (services::Number(mail, "messageType") == 4)
                cards += services::Number(*engine::ParseJson(services::Text(mail, "messageContent")), "amount");
        return cards;
    }
    void AskForCards(const Other& who) const {
        // An earlier request is withdrawn first, so that each round starts with a new one for
        // three cards.
        who.Run("RemoveTradeRequest", {{"sharedGroupId", group}, {"keys", engine::JsonList{who.id}}});
        who.Run("CreateTradeRequest", {{"sharedGroupId", group}, {"itemID", CARD}, {"amount", 3}});
    }
    // Cards in letters count as much as owned ones, so neither giving nor claiming may change the
    // sum.
    int64_t CountCards() const { return Copies() + CardsInLetters(ben.id) + CardsInLetters(Player()); }
    void JoinBen() {
        // Two deals call this in the same round, so it joins only when the backend lists the
        // player in no corporation. The joining goes past the game, which must then fetch its
        // group anew.
        if (Ask("SELECT COUNT(*) FROM groupMembers WHERE player=?", {Player()}) == 0) Other{Player()}.Join(group);
        Corporations().RefreshGroupId({}, true);
        Pass(1);
    }
    static Sums Own() {
        return {{"coins", Money(CurrencyTypeEnum::Coin)},
                {"tickets", Money(CurrencyTypeEnum::Ticket)},
                {"stars", Money(CurrencyTypeEnum::CorpChallengeStar)},
                {"cards", Copies()}};
    }
    void Run(const Deal& deal, int frames, int lostAnswers);

    static Deal Join(std::vector<Deal> deals);

    Other ben;
    std::string group, friendId;
};

std::vector<BothSidesTest::Deal> BothSidesTest::Deals() {
    using enum CurrencyTypeEnum;
    const auto join = [this] { JoinBen(); };
    return {
        {"tickets for money", [] {},
         [] {
             auto purchase = QuelmIAPManager::Instance()->PurchaseItem("Tickets_Roll");
             // Nobody waits for the purchase. The task runs on in later frames, where the kill may
             // hit it.
             engine::StartTask(std::move(purchase));
         },
         [] {
             // seq is the highest number yet given to a purchase, and each purchase brings 40
             // tickets. With 10,000 tickets at first, 10,000 - 0 and 10,040 - 40 are the same.
             return Sums{{"tickets", Money(Ticket) - TICKETS_IN_ROLL * Ask("SELECT seq FROM sqlite_sequence WHERE name='purchases'")}};
         }},
        {"stars for the corporation",
         [join] {
             join();
             Wallet::Instance()->AddCurrencyOfType(CorpChallengeStar, 5);
         },
         [] { CorpChallengeProgress::Instance()->Contribute({}); },
         [] {
             // Stars move from the wallet to the player's rows at the backend, as from 5 + 0 to 0
             // + 5.
             return Sums{{"stars", Money(CorpChallengeStar) + Ask("SELECT SUM(stars) FROM challengeStars WHERE player=?", {Player()})}};
         }},
        {"a gift for a friend",
         [this] {
             Host().Sleep(24 * 3600);  // only so many friends get one a day
             Pass(1);
             // The number of players so far makes the name a new one in each round.
             friendId = LogIn("Friend" + std::to_string(Ask("SELECT COUNT(*) FROM players"))).id;
         },
         [this] { Gifts::Send(friendId, {}); },
         [] {
             // One price paid is matched by one item that bears the player's annotation.
             const int64_t price = PlayerGiftingInfo::Instance()->Rules().giftCostValue;
             return Sums{{"money", Money(PlayerGiftingInfo::Instance()->Rules().giftCostType) +
                                       price * Ask("SELECT COUNT(*) FROM items WHERE annotation=?", {Player()})}};
         }},
        {"cards for a member",
         [this, join] {
             Host().Sleep(24 * 3600);  // only so many may be given in a day
             Pass(1);
             join();
             AskForCards(ben);
         },
         [this] {
             const TradeRequestItemData request{.requesterID = ben.id, .tradeItemID = CARD, .amountRequested = 3};
             for (int i = 0; i < 2; ++i) CardDonations::Instance().Give(request);
             CardDonations::Instance().Send();
         },
         [this] {
             // Two cards given lower the copies by 2 and raise Ben's letters by 2. The 2 coins
             // earned are offset by the same letters.
             return Sums{{"cards", CountCards()}, {"coins", Money(CorpCoin) - CardsInLetters(ben.id)}};
         }},
        {"a letter with cards",
         [this, join] {
             join();
             AskForCards({Player()});
             // Ben's three cards lie in the letter before the first count, and claiming only moves
             // them to the owned ones.
             ben.Run("DonateItem", {{"sharedGroupId", group}, {"tradeRequestID", Player()}, {"tradeItemID", CARD}, {"amount", 3}});
             MailboxSystem::Instance()->Refresh();
             Pass(1);
         },
         [] {
             const auto letters = MailboxSystem::Instance()->GetLetters();
             for (const auto& letter : letters) MailboxSystem::Instance()->Claim(*letter);
         },
         [this] {
             return Sums{{"cards", CountCards()}};
         }},
        {"a corporation of the player's own",
         [this] {
             // The count takes a membership for one price paid, so the player has to start outside
             // any corporation.
             if (Corporations().IsMember()) CorpMembership::Leave({});
             Pass(2);
         },
         [] { CorpMembership::Found({.CorpName = "Early Birds", .CorpDescription = "We feed the ducks first."}, {}); },
         [] {
             const CorpDetailsData& details = Corporations().Rules().details;
             return Sums{{"money", Money(details.currencyToCreate) +
                                       details.costToCreate * Ask("SELECT COUNT(*) FROM groupMembers WHERE player=?", {Player()})}};
         }},
    };
}

// All of them in the same frame.
BothSidesTest::Deal BothSidesTest::Join(std::vector<Deal> deals) {
    // The three functions and their copies share this one list and keep it alive.
    const auto all = std::make_shared<std::vector<Deal>>(std::move(deals));
    return {"all at once",
            [all] {
                for (const Deal& deal : *all) deal.prepare();
            },
            [all] {
                for (const Deal& deal : *all) deal.begin();
            },
            [all] {
                Sums sums;
                // The deal's name is part of the key because two deals count "cards", and one
                // would overwrite the other.
                for (const Deal& deal : *all)
                    for (const auto& [what, sum] : deal.count()) sums[std::string(deal.name) + ": " + what] = sum;
                return sums;
            }};
}

void BothSidesTest::Run(const Deal& deal, int frames, int lostAnswers) {
    SCOPED_TRACE(std::string(deal.name) + ", killed after " + std::to_string(frames) +
                 " frames, with lost answers: " + std::to_string(lostAnswers));
    deal.prepare();
    // The starting state has to be on disk, or a kill would also take back what prepare did and
    // the sums would differ for that reason.
    SaveManager::Instance()->WriteQueue();
    Pass(1);
    const Sums before = deal.count(), own = Own();
    Client().mood.lostAnswers = lostAnswers;
    deal.begin();
    Frames(frames);
    if (frames < TO_THE_END) {
        // Taken before End, so that PutBack undoes whatever closing the game still writes and the
        // next start finds the disk as it was at the kill.
        const DiskPhotograph killed(Host());
        End();
        killed.PutBack();
        OpenPark(true);
        Pass(3);
    }
    // Unfinished deals get up to three chances to be completed, and the loop stops as soon as the
    // sums agree.
    for (int i = 0; i < 3 && deal.count() != before; ++i) {
        EventSystem::Dispatch<GameplayEvent::TenMinutesPassed>();
        Pass(5);
    }
    EXPECT_EQ(deal.count(), before);
    // Equal sums would also come from a deal that did nothing. So a full run without lost answers
    // must have changed the player's own holdings.
    EXPECT_TRUE(frames < TO_THE_END || lostAnswers > 0 || Own() != own) << "nothing was given or got";
    EXPECT_EQ(Corporations().IsMember(), !Role().empty());
    if (!Corporations().IsMember()) return;
    bool isLoaded = false;
    CorpMembership::LoadOwn({{this, [&](const CorporationPointer& own) { isLoaded = own != nullptr; }}, {}});
    EXPECT_TRUE(PassUntil([&] { return isLoaded; }, 5)) << "the player's corporation can't be opened";
}

TEST_F(BothSidesTest, HoldTheSameWheneverTheGameIsKilled) {
    AllowErrors();
    OpenPark(true);
    OpenForCorporations();
    Account::Instance()->SaveAccount();
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Coin, 1'000'000);
    Wallet::Instance()->AddCurrencyOfType(CurrencyTypeEnum::Ticket, 10'000);
    CardDatabase::GetCardByIdentificationName(CARD)->EnsureCardOwnershipAndLevel(200, 1);
    CardInventory::Instance()->SaveCardInventory();
    ben = LogIn("Ben");
    group = ben.Found("Night Owls");
    std::vector<Deal> deals = Deals();
    const Deal founding = deals.back();  // who founds one is in no other
    deals.pop_back();
    const Deal others = Join(deals);
    // These two runs are made each time: one killed after 2 frames, one left to finish. Founding
    // is tried only with EVERY_FRAME.
    Run(others, 2, 0);
    Run(others, TO_THE_END, 0);
    if (!getenv("EVERY_FRAME")) return;
    // 21 moments to kill the game, each with and without a lost answer, make 42 rounds.
    for (int frames = 0; frames <= 20; ++frames)
        for (const int lostAnswers : {0, 1}) {
            Run(others, frames, lostAnswers);
            Run(founding, frames, lostAnswers);
            founding.prepare();  // leaves it again, or the others would not be in theirs
        }
}

}  // namespace
}  // namespace Kelvane::Orvo
