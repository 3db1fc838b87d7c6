/*
 * Plays the giving of cards within a corporation through the views the player taps, and checks the
 * outcome on both sides. A touch takes the card from the player at once, the mail goes out when
 * the list closes or at a later attempt, and the coins follow only when the game knows that the
 * gift was taken. The tests break this path with lost answers, a missing connection, restarts and
 * a faster member, and expect cards and coins to agree afterwards. Other players act on the
 * backend directly, without views.
 */
#include "game/Corporations/Donations/CardDonations.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Cardulum/Views/BuildMenuCardUI.h"
#include "game/Cardulum/Views/ParkEntityInfoView.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Corporations/Chat/ChatSystem.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/Corporations/Donations/CorpCardDonationView.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/ParkEditor/ParkEntitySelectionView.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/ViewManager.h"
#include "services/Chat/EmbeddedChat.h"
#include "tests/game/Analytics/Reports.h"
#include "tests/game/Corporations/CorporationTest.h"

namespace Kelvane::Orvo {
namespace {

class CardDonationsTest : public CorporationTest {
protected:
    static constexpr const char* CARD = "Flat_Teacups";
    static constexpr int32_t COPIES = 9;

    // Ben and the player are in one corporation, and Ben asks for cards that the player has.
    void OpenWithRequest(int32_t amount) {
        OpenForCorporations();
        ben = LogIn("Ben");
        group = ben.Found("Night Owls");
        Other{Player()}.Join(group);
        Corporations().RefreshGroupId({}, true);
        CardDatabase::GetCardByIdentificationName(CARD)->EnsureCardOwnershipAndLevel(COPIES, 1);
        Pass(3);
        ben.Run("CreateTradeRequest", {{"sharedGroupId", group}, {"itemID", CARD}, {"amount", amount}});
        // Taken before anything is given, as the base from which later totals are reckoned.
        copies = Copies(), coins = Coins(), cardsGiven = Account::Instance()->TotalCorpCardsDonated();
    }
    void OpenDonations() {
        ViewCorpView::Show({group, CorpTab::Donations});
        Pass(3);
    }
    void CloseDonations() { Tap(View::ViewCorpView, "closeButton"); }
    void Give(int count) {
        for (int i = 0; i < count; ++i) Tap(View::ViewCorpView, "btnDonate");
    }
    void TouchCardOfMenu() {
        const auto wanted = CardDatabase::GetCardByIdentificationName(CARD);
        ParkEntitySelectionView::OpenAt(wanted->category, wanted->subCategory, wanted->filter);
        Pass(1);
        auto& menu = *ViewManager::Instance().GetActiveView<ParkEntitySelectionView>(View::ParkEntitySelectionHUDView);
        // Cards without an entity or outside the active scene can't be touched, so only an active
        // one with the wanted name is tapped. If there is none, the test fails here instead of
        // tapping nothing.
        for (const BuildMenuCardUI* const card : menu.Host().GetAllBelow<BuildMenuCardUI>())
            if (card->Entity() && card->Host().IsActiveInScene() && card->Entity()->identificationName == CARD) {
                Host().Tap(card->Rect()->WorldRect().Center());
                PlayScript();
                return Pass(1);
            }
        FAIL() << "the menu lacks the card";
    }
    static int32_t Copies() { return CardDatabase::GetCardByIdentificationName(CARD)->ownedCard->amount; }
    static uint64_t Coins() { return Wallet::Instance()->GetCorpCoins(); }

    // What has come in letters
    static int64_t Received(const Other& who) {
        // The tests don't claim Ben's letters, so this is the total of all that has reached him.
        int64_t cards = 0;
        const engine::Json mails = who.Run("GetUserMessages", {});
        for (const engine::Json& mail : mails.at("receivedMessages").as_array())
            if (services::Number(mail, "messageType") == 4)
                cards += services::Number(*engine::ParseJson(services::Text(mail, "messageContent")), "amount");
        return cards;
    }
    // So many were given: they are Ben's, and the player has what they bring.
    void ExpectGiven(int32_t count) {
        // count is the total since OpenWithRequest, not since the last check: 3 cards and then 6
        // more are checked as 9. Each card brings one coin, and nothing may still be waiting to be
        // sent to Ben.
        EXPECT_EQ(Received(ben), count);
        EXPECT_EQ(Copies(), copies - count);
        EXPECT_EQ(Coins(), coins + static_cast<uint64_t>(count));
        EXPECT_EQ(Account::Instance()->TotalCorpCardsDonated(), cardsGiven + count);
        EXPECT_EQ(CardDonations::Instance().GetGiven(ben.id), 0);
    }

    Other ben;
    std::string group;
    int32_t copies = 0, cardsGiven = 0;
    uint64_t coins = 0;
};

TEST_F(CardDonationsTest, CardsAreGivenByTouchesAndMailed) {
    // Ten are asked for and the player has nine, so the copies run out before the request is
    // filled.
    OpenWithRequest(10);
    OpenDonations();
    Picture("Donations");
    Give(3);
    Picture("Donations-given");
    EXPECT_EQ(Copies(), copies - 3);
    EXPECT_EQ(Received(ben), 0) << "they go when the list closes";
    CloseDonations();
    Pass(3);
    ExpectGiven(3);
    OpenDonations();
    Give(COPIES - 3);
    EXPECT_EQ(Copies(), copies - COPIES);
    // The tenth touch finds no copy and brings up a dialog instead.
    Give(1);
    EXPECT_TRUE(IsOpen(View::GameDialogView)) << "there are none left";
    Picture("Donations-none-left");
    Tap(View::GameDialogView, "closeButton");
    CloseDonations();
    Pass(3);
    ExpectGiven(COPIES);
}

// Others were faster: what was not taken comes back.
TEST_F(CardDonationsTest, WhatIsNotTakenComesBack) {
    // Four are wanted. The player hands over three, but Cleo's two arrive first, so only two of
    // them are taken and one returns: 9 - 3 + 1 = 7 copies, with coins and points for two.
    OpenWithRequest(4);
    const Other cleo = LogIn("Cleo");
    cleo.Join(group);
    OpenDonations();
    Give(3);
    cleo.Run("DonateItem", {{"sharedGroupId", group}, {"tradeRequestID", ben.id}, {"tradeItemID", CARD}, {"amount", 2}});
    CloseDonations();
    Pass(3);
    EXPECT_EQ(Received(ben), 4);
    EXPECT_EQ(Copies(), copies - 2);
    EXPECT_EQ(Coins(), coins + 2);
    EXPECT_EQ(CardDonations::Instance().GetPointsGivenTo(ben.id), 2);
}

// What was given and said in the meantime arrives afterwards, once, and the player is where he was.
TEST_F(CardDonationsTest, AnHourWithoutAConnectionLosesNothing) {
    AllowErrors();
    OpenWithRequest(10);
    OpenDonations();
    Give(3);
    // The chat has a connection of its own, which is cut and restored separately from the
    // client's.
    auto& chat = static_cast<services::EmbeddedChat&>(services::ChatService::Instance());
    Client().mood.offline = chat.mood.offline = true;
    CloseDonations();
    ChatSystem::Instance()->Say("Is anybody there?");
    int32_t refusals = 0;
    // Unlike the gift and the chat line, leaving is not kept for later: it is refused once, and
    // the player is still a member at the end.
    CorpMembership::Leave({{}, {this, [&](CorpRefusal) { ++refusals; }}});
    Pass(30);
    EXPECT_EQ(refusals, 1);
    // Twelve rounds of 299 seconds asleep and one awake make up the hour of 3,600 seconds.
    for (int minute = 0; minute < 60; minute += 5) {
        Host().Sleep(299);
        Pass(1);
    }
    // The cards stay taken while nothing can be sent, but the coins wait for the answer.
    EXPECT_EQ(Copies(), copies - 3);
    EXPECT_EQ(Coins(), coins);
    Client().mood = {};
    chat.mood = {};
    Pass(20);
    // Has the waiting gift sent again without ten minutes having to pass.
    EventSystem::Dispatch<GameplayEvent::TenMinutesPassed>();
    Pass(5);
    ExpectGiven(3);
    EXPECT_EQ(Role(), "members of Night Owls");
    EXPECT_EQ(Corporations().playerGroupID, group);
    int64_t lines = 0;
    Client().Storage().Query("SELECT COUNT(*) FROM chat WHERE instr(text, 'Is anybody there?')>0", {},
                             [&](const services::Database::Row& row) { lines = row.Number(0); });
    EXPECT_EQ(lines, 1);
}

// Lost answers, no connection, the game closed before, between and after, the park left: the gift arrives and is paid for once.
TEST_F(CardDonationsTest, AGiftArrivesOnceWhateverHappens) {
    AllowErrors();
    OpenWithRequest(9);
    OpenDonations();
    Give(1);
    Client().mood.lostAnswers = 2;  // both times that it is sent at once
    CloseDonations();
    // A lost answer doesn't undo the work: the letter is there, once, although the gift was sent
    // twice. The game can't tell, so it has not added the coin.
    EXPECT_EQ(Received(ben), 1);
    EXPECT_EQ(Coins(), coins) << "nobody knows yet";
    // The gift has to outlast the restart as an open one, so that it can be settled without a
    // second letter.
    Reopen();
    Pass(5);
    ExpectGiven(1);

    OpenDonations();
    Give(2);
    // No tap closes the list here, so the two touches themselves must have been kept.
    Reopen();  // with the list open
    Pass(5);
    ExpectGiven(3);

    OpenDonations();
    Give(1);
    // The attempt at closing fails, so Ben still has 3 until the event brings the next one.
    Client().mood.offline = true;
    CloseDonations();
    Pass(5);
    EXPECT_EQ(Received(ben), 3);
    Client().mood.offline = false;
    EventSystem::Dispatch<GameplayEvent::TenMinutesPassed>();
    Pass(5);
    ExpectGiven(4);

    OpenDonations();
    Give(1);
    Client().mood.offline = true;
    CloseDonations();
    // The connection returns only after the attempt at closing has failed, so the gift is still
    // waiting when the park is left.
    Client().mood.offline = false;
    GoToHub();
    CardDonations::Instance().Send();
    Pass(5);
    EXPECT_EQ(Received(ben), 5);
    EXPECT_EQ(Coins(), coins + 4) << "the park is where they are paid";
    Reopen();
    Pass(5);
    ExpectGiven(5);
    Pass(5);
    // One more start must not pay again for what is settled.
    Reopen();
    Pass(5);
    ExpectGiven(5);
}

// An epic card is as much as one member may have from another, and three of them are a day's.
TEST_F(CardDonationsTest, ADayHasItsLimit) {
    static constexpr const char* EPIC = "Flat_GrandWheel";
    OpenWithRequest(1);
    CardDatabase::GetCardByIdentificationName(EPIC)->EnsureCardOwnershipAndLevel(COPIES, 1);
    // Counts the copies that have gone from the player: 9 - 6 = 3 after three gifts.
    const auto left = [] { return COPIES - CardDatabase::GetCardByIdentificationName(EPIC)->ownedCard->amount; };
    std::vector<Other> members{ben};
    for (const char* const name : {"Cleo", "Dora", "Eve"}) members.push_back(LogIn(name));
    for (const Other& member : members) {
        // Ben founded the group and is in it already.
        if (member.id != ben.id) member.Join(group);
        member.Run("CreateTradeRequest", {{"sharedGroupId", group}, {"itemID", EPIC}, {"amount", 1}});
    }
    OpenDonations();
    Picture("Donations-epic");
    // Each member asks for one such card, so the three touches serve three members. The fourth
    // request is still open, but the day's limit has taken its button away.
    Give(3);
    Pass(2);
    Picture("Donations-day-over");
    EXPECT_EQ(left(), 3);
    EXPECT_FALSE(IsShown(View::ViewCorpView, "btnDonate"));
    EXPECT_EQ(CountReports("corpDailyCardDonationLimitReached"), 1);
}

TEST_F(CardDonationsTest, ACardIsAskedForAndTheNextOnePaidFor) {
    AllowErrors();
    OpenWithRequest(1);
    // Ben does the asking, so this is the request as the backend shows it to another member, or
    // null when the player has none. The return type is spelled out because the two returns differ
    // in type.
    const auto ownRequest = [&]() -> engine::Json {
        const engine::Json requests = ben.Run("GetTradeRequests", {{"sharedGroupId", group}});
        for (const engine::Json& request : requests.as_array())
            if (services::Text(request, "requesterID") == Player()) return request;
        return nullptr;
    };
    OpenDonations();
    Tap(View::ViewCorpView, "requestButton");
    EXPECT_TRUE(IsOpen(View::CorpCardDonationView));
    EXPECT_TRUE(IsOpen(View::ParkEntitySelectionHUDView));
    Picture("ChooseCard");
    // Closing this view takes the menu along, and no request is made.
    Tap(View::CorpCardDonationView, "closeButton");
    EXPECT_FALSE(IsOpen(View::ParkEntitySelectionHUDView));
    EXPECT_TRUE(ownRequest().is_null());

    OpenDonations();
    Tap(View::ViewCorpView, "requestButton");
    TouchCardOfMenu();
    Picture("ChooseCard-card");
    Tap(View::ParkEntityInfoView, "actionButton");
    Pass(5);
    EXPECT_FALSE(IsOpen(View::CorpCardDonationView));
    EXPECT_EQ(services::Text(ownRequest(), "tradeItemID"), CARD);
    // The first request has used up the free one, so the next must be paid for.
    EXPECT_FALSE(CardDonations::Instance().CanRequestForFree());
    Picture("Donations-own");

    const uint64_t tickets = Tickets();
    Tap(View::ViewCorpView, "requestButton");
    Picture("Donations-pay");
    // The first attempt to pay gets no answer: both the tickets and the old request must remain.
    Client().mood.offline = true;
    Accept();
    Client().mood.offline = false;
    EXPECT_EQ(Tickets(), tickets) << "without an answer it costs nothing";
    EXPECT_FALSE(ownRequest().is_null());
    Pass(5);
    // This time it costs 10 tickets, the old request goes, and the view for choosing a card opens.
    Tap(View::ViewCorpView, "requestButton");
    Accept();
    EXPECT_EQ(Tickets(), tickets - 10);
    EXPECT_TRUE(ownRequest().is_null());
    EXPECT_TRUE(IsOpen(View::CorpCardDonationView));
    // The restart comes after paying and before a card is chosen, and the right to ask must not be
    // lost with the open view.
    Reopen();
    EXPECT_TRUE(CardDonations::Instance().CanRequestForFree()) << "it was paid for";
}

}  // namespace
}  // namespace Kelvane::Orvo
