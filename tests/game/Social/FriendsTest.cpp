// Friends and gifts, by touches.
#include "game/Backend/PlayFabRequestDispatcher.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Cardulum/Cards/CardInventory.h"
#include "game/Cardulum/Cards/OwnedCard.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/Park/ParkManager.h"
#include "game/Player/Account.h"
#include "game/Player/Wallet.h"
#include "game/SaveManager/Compression.h"
#include "game/Social/Friends/Friends.h"
#include "game/Social/Friends/VisitPark.h"
#include "game/Social/Gifts/Gifts.h"
#include "game/Social/Views/AddFriendCodeDialogView.h"
#include "game/Social/Views/FriendsHUDView.h"
#include "game/Social/Views/SendaGiftDialogView.h"
#include "game/Social/Views/SocialFriendData.h"
#include "game/Social/Views/SocialGiftView.h"
#include "game/Social/Views/SocialView.h"
#include "game/Social/Views/SocialViewButton.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/ViewManager/GameDialog.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "tests/game/Social/SocialTest.h"

namespace Kelvane::Orvo {
namespace {

class FriendsTest : public SocialTest {
protected:
    // An owned card's amount counts the copies beyond the first, hence the + 1: two cards with
    // amounts 0 and 2 make 1 + 3 = 4.
    static int64_t CountCards() {
        int64_t count = 0;
        for (const auto& card : CardInventory::Instance()->Cards())
            if (card->entityData->identificationName != CardDatabase::PARK_ENTITY_PHOTO_BOOTH_ID)
                count += card->amount + 1;  // that comes with a friend
        return count;
    }
};

TEST_F(FriendsTest, AFriendIsMadeByCodeGetsAGiftAndIsLetGo) {
    OpenParkOfLevel(12);
    const std::string ada = Meet("Ada Sprocket", 23, 1'250'000);
    TapHudButton<SocialViewButton>();
    ASSERT_TRUE(IsOpen(View::SocialView));
    Picture("Social1_Nobody");
    TapElement(View::SocialView, "addFriendButton");
    Pass(1);
    ASSERT_TRUE(IsOpen(View::AddFriendCodeDialogView));
    // The friend code is the player's id in two halves with a hyphen between them, typed here in
    // lower case: an id ABCD1234 would be typed as abcd-1234, and the dialog has to take it in
    // that form.
    Host().Type(engine::ToLower(ada.substr(0, 4)) + "-" + engine::ToLower(ada.substr(4)));
    PlayScript();
    Picture("Social2_Code");
    TapElement(View::AddFriendCodeDialogView, "sendButton");
    Pass(2);
    EXPECT_FALSE(IsOpen(View::AddFriendCodeDialogView));
    // So far there is just a request. The friendship begins when Ada accepts it on her side.
    ASSERT_EQ(Friends::Instance()->SentRequests().size(), 1u);
    TapElement(View::SocialView, "closeButton");
    Pass(1);

    // Ada has no game of her own here, so her answer is a call to the backend in her name. The
    // social view is closed before it and opened again after it, and by then the player's game has
    // to know of the friendship.
    Act(ada, "AcceptFriendRequest", {{"friendId", Me()}});
    TapHudButton<SocialViewButton>();
    Pass(3);
    ASSERT_TRUE(Friends::Instance()->IsFriend(ada));
    EXPECT_TRUE(CardInventory::Instance()->IsPhotoBoothCardOwned()) << "it comes with the first friend";
    Picture("Social3_Friend");
    TapFirst<SocialFriendData>(View::SocialView);
    Pass(2);
    ASSERT_TRUE(IsOpen(View::SendaGiftDialogView));
    Picture("Social4_Gift");
    // Read just before sending, so that the difference afterwards is the price of the gift alone,
    // 500 coins.
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    TapElement(View::SendaGiftDialogView, "sendButton");
    Pass(2);
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins - 500);
    // The backend's table is asked as well, not just the game: the row belongs to the one who
    // receives the gift, and its annotation holds the id of the sender.
    EXPECT_EQ(Count("items", "player='" + ada + "' AND annotation='" + Me() + "'"), 1);
    EXPECT_FALSE(IsOpen(View::SendaGiftDialogView));
    Picture("Social5_Sent");
    // The same friend is tapped again right after the gift. The dialog still opens, since a friend
    // can be removed there, but it offers no second gift.
    TapFirst<SocialFriendData>(View::SocialView);
    Pass(2);
    EXPECT_FALSE(IsShown(View::SendaGiftDialogView, "sendButton"));
    Picture("Social6_Wait");
    TapElement(View::SendaGiftDialogView, "removeFriendButton");
    Pass(1);
    Picture("Social7_Remove");
    // Removal is not done by the first tap: a general dialog asks once more, and accepting it
    // there ends the friendship.
    TapElement(View::GameDialogView, "acceptButton");
    Pass(2);
    EXPECT_FALSE(Friends::Instance()->IsFriend(ada));
    EXPECT_TRUE(IsShown(View::SocialView, "noPeople"));
}

TEST_F(FriendsTest, RequestsAreAnsweredAndEachPlayerIsAskedForOnce) {
    OpenParkOfLevel(12);
    CardInventory::Instance()->GivePhotoBoothCard(false);  // else it comes with the first friend
    constexpr int FRIENDS = 40;
    // Level and the third value rise with i, so that the rows differ: Player 0 gets 5 and 123,456,
    // Player 39 gets 44 and 4,938,240.
    for (int i = 0; i < FRIENDS; ++i) Befriend(Meet("Player " + std::to_string(i), 5 + i, (i + 1) * 123'456));
    // Two requests wait for an answer: one is accepted below and the other rejected, so both ways
    // are played and the list has to end empty.
    for (const char* const name : {"Cleo Whistle", "Mila Puddle"})
        Act(Meet(name, 17, 900'000), "AddFriendRequest", {{"friendId", Me()}, {"requestLimit", 50}, {"requestTimeOut", 604'800'000}});
    int asked = 0;
    // The count starts after the friends were made and before the refresh, so it holds what the
    // game asks in order to show them, not what it took to set them up.
    PlayFabRequestDispatcher::RequestSent().Add({this, [&](uint32_t) { ++asked; }});
    Friends::Instance()->Refresh();
    Pass(2);
    Picture("Social8_Requests");
    // The view is opened three times and closed twice, and stays open after the third time for the
    // taps that follow. Coming back must not ask for the same players again.
    for (int i = 0; i < 3; ++i) {
        TapHudButton<SocialViewButton>();
        Pass(8);
        if (i == 2) break;
        TapElement(View::SocialView, "closeButton");
        Pass(1);
    }
    Picture("Social9_Many");
    TapElement(View::SocialView, "categoryButtons");  // the one that is open: nothing changes
    // Index 1 is the second category button below the view, the tab with the requests. The accept
    // and reject buttons used next are found there.
    TapObject(ViewManager::Instance().GetActiveView<BaseView>(View::SocialView)->Host().GetAllBelow<CategoryButton>().at(1)->Host());
    Pass(3);
    Picture("Social10_Requests");
    TapElement(View::SocialView, "acceptButton");
    Pass(2);
    // The 40 friends from the loop and the one just accepted make 41. The rejected one must not be
    // among them.
    EXPECT_EQ(Friends::Instance()->GetIds().size(), FRIENDS + 1u);
    TapElement(View::SocialView, "rejectButton");
    Pass(2);
    Picture("Social11_Answered");
    EXPECT_TRUE(Friends::Instance()->ReceivedRequests().empty());
    // The limit is 40 friends + 2 who asked + 3 = 45 requests. Asking for each friend anew at each
    // of the three visits would already take 120.
    EXPECT_LE(asked, FRIENDS + 2 + 3) << "the rest is the game's own";
}

TEST_F(FriendsTest, WhateverTheBackendAnswersNothingIsLostOrPaidForNothing) {
    AllowErrors();
    OpenParkOfLevel(12);
    const std::string ada = Meet("Ada Sprocket", 23, 1'250'000), ben = Meet("Ben Marble", 12, 250'000);
    Befriend(ada);
    Befriend(ben);
    Friends::Instance()->Refresh();
    Pass(2);
    ASSERT_EQ(Friends::Instance()->GetIds().size(), 2u);
    // The answers range from empty text and a cut-off object to valid JSON of the wrong kind, such
    // as a number, a list, or a text where a list of friends belongs.
    for (const char* const answer : {"", "null", "7", "[]", "\"friends\"", "{", R"({"friends":"all"})"}) {
        for (const char* const function : {"GetFriendCodeUserData", "AddFriendRequest", "RemoveFriend"})
            Server().SetCloudFunction(function, [answer](const std::string&) { return std::string(answer); });
        int answers = 0;
        // Success and failure raise the same counter, so 1 means that the caller heard exactly
        // once, whichever way it went. A reply that never comes gives 0, and one that comes twice
        // gives 2.
        const FriendReply reply({this, [&] { ++answers; }}, {this, [&](FriendCodeErrors) { ++answers; }});
        Friends::Instance()->Remove(ada, reply);
        Pass(1);
        EXPECT_EQ(answers, 1) << answer;
    }
    // With the replaced functions gone the backend answers for itself again. None of the removals
    // reached its real function, so a refresh has to show both friends.
    Server().GetSession()->backend->replacedFunctions.clear();
    Friends::Instance()->Refresh();
    Pass(2);
    EXPECT_EQ(Friends::Instance()->GetIds().size(), 2u);

    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    // Gives true just when the success callback has run by the end of the wait. The failure
    // callback does nothing, so false stands for a refusal as well as for silence.
    const auto send = [&](const std::string& id) {
        bool isSent = false;
        Gifts::Send(id, {{this, [&] { isSent = true; }}, {this, [] {}}});
        Pass(3);
        return isSent;
    };
    // Without a connection the gift is not sent, and its price must not be taken either.
    Server().mood.offline = true;
    EXPECT_FALSE(send(ada));
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins);
    Server().mood = {};
    Pass(5);
    // The backend carries out the request but its answer is lost. The game has to find out by
    // itself that the gift went through: the send succeeds, the price is taken once, and Ada has
    // one row, not two.
    Server().mood.lostAnswers = 1;
    EXPECT_TRUE(send(ada));
    EXPECT_FALSE(send(ada)) << "one a day";
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins - 500);
    EXPECT_EQ(Count("items", "player='" + ada + "'"), 1);

    // With two answers lost the sender gives up without knowing the outcome, though Ben's gift is
    // already in the table. The coins stay untouched until that is settled.
    Server().mood.lostAnswers = 2;
    EXPECT_FALSE(send(ben)) << "nobody knows that it has arrived";
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins - 500);
    // This event makes the game settle the open gift. Its price is taken now, 500 for Ada and 500
    // for Ben making 1000, and Ben still has a single row.
    EventSystem::Dispatch<GameplayEvent::TenMinutesPassed>();
    Pass(3);
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins - 1000);
    EXPECT_EQ(Count("items", "player='" + ben + "'"), 1);
}

TEST_F(FriendsTest, AGiftIsPaidOnceThoughItsAnswerComesInAnotherPark) {
    OpenParkOfLevel(12);
    const std::string ada = Meet("Ada Sprocket", 23, 1'250'000);
    Befriend(ada);
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    // The delay is set for this one request and taken back at once, so the gift's answer is still
    // under way while the trip to the other park runs at normal speed.
    Server().mood.seconds = 40;
    Gifts::Send(ada, {});
    Server().mood = {};
    GoToHub();
    OpenFromHub(GameStatusEnum::WaterPark);
    // Longer than the delay of 40, so the answer arrives while the water park is open.
    Pass(45);
    // The coins were counted in the first park, so the game goes back there before they are
    // compared.
    GoToHub();
    OpenFromHub();
    Pass(5);
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins - 500);
}

TEST_F(FriendsTest, GiftsArriveOnceWhateverIsLost) {
    OpenParkOfLevel(12);
    const std::string ada = Meet("Ada Sprocket", 23, 1'250'000), ben = Meet("Ben Marble", 12, 250'000);
    Befriend(ada);
    Befriend(ben);
    Act(ada, "GiftCardPack", {{"TargetPlayerID", Me()}});
    Act(ben, "GiftCardPack", {{"TargetPlayerID", Me()}});
    // This gift is put straight into the table, and its annotation is a plain text instead of a
    // player's id, so the view also has to show a gift that no friend sent.
    Server().Storage().Run(
        "INSERT INTO items(id, player, itemId, annotation, time) VALUES('T5', ?, 'Gift_Tickets_5', 'Granted via Game Manager', 1)", {Me()});
    // Leaving for the hub and coming back is what brings up the view with the waiting gifts.
    GoToHub();
    OpenFromHub();
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::SocialGiftView); }));
    Pass(6);
    Picture("Gifts1");
    // Both counts are taken after the gifts have arrived and before any is claimed, so that the
    // increase comes from claiming.
    const int64_t cards = CountCards();
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    TapElement(View::SocialGiftView, "claimButton");
    EXPECT_TRUE(IsOpen(View::GameWarningMessageView)) << "nothing tells what was in it";
    Pass(4);
    // One answer is lost while everything is claimed. Cards and tickets have to reach the player
    // all the same.
    Server().mood.lostAnswers = 1;
    TapElement(View::SocialGiftView, "claimAllButton");
    Pass(3);
    Picture("Gifts2_Recap");
    EXPECT_GT(CountCards(), cards);
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 5);
    const int64_t now = CountCards();
    // The backend has not heard of it: all of them come again.
    Server().Storage().Run("UPDATE items SET uses=1", {});
    Reopen();
    Pass(20);
    // Gifts that were given before are recognised after the restart: they are used up at the
    // backend again without a view and without a second payment.
    EXPECT_FALSE(IsOpen(View::SocialGiftView));
    EXPECT_EQ(CountCards(), now);
    EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 5);
    EXPECT_EQ(Count("items", "uses>0"), 0) << "they are used up now";
}

TEST_F(FriendsTest, EachKindOfGiftIsGiven) {
    OpenParkOfLevel(12);
    int64_t number = 0;
    // The ids differ by item and the times run from 1 to 5, so the gifts have a fixed order. The
    // last kind is unknown to the game and has to stay unused, which is the one row counted below.
    for (const char* const item : {"Gift_Hearts_5", "Gift_Level_15", "Gift_Marketing_Campaign", "Gift_Admin_Stamps", "Gift_Of_Tomorrow"})
        Server().Storage().Run("INSERT INTO items(id, player, itemId, annotation, time) VALUES(?, ?, ?, '', ?)",
                               {std::string("G") + item, Me(), item, ++number});
    // Writes a gift of cards into the player's own data as compressed text, then enters the park
    // again and tells whether the gift view came up. The second card is unknown and has neither
    // level nor amount; it must not spoil the first.
    const auto giveCards = [&] {
        services::Caller office = As(Me());
        const std::string cards = R"({"items":[{"cardId":"Flat_SkySwings","cardLevel":3,"cardAmount":2},{"cardId":"Card_Of_Tomorrow"}]})";
        services::Order(office, "UpdateUserPublisherData",
                        services::UpdateUserDataRequest{
                            {{"CustomGift", Compression::Compress64String(cards)}}, {}, services::UserDataPermission::Private});
        GoToHub();
        OpenFromHub();
        return PassUntil([] { return IsOpen(View::SocialGiftView); });
    };
    ASSERT_TRUE(giveCards());
    Pass(1);
    Picture("Gifts3_Kinds");
    const Wallet& wallet = *Wallet::Instance();
    const uint64_t hearts = wallet.GetHeartCurrency(), stamps = wallet.GetStampsCurrency(CardRarityEnum::Common);
    TapElement(View::SocialGiftView, "claimAllButton");
    Pass(2);
    EXPECT_GE(wallet.GetHeartCurrency(), hearts + 5);
    EXPECT_GE(wallet.GetStampsCurrency(CardRarityEnum::Common), stamps + 3);  // levels bring some too
    // The park began at level 12, so the level gift lifts the player to the level in its name.
    EXPECT_EQ(Account::GetPlayerLevel(), 15);
    const auto swings = CardInventory::Instance()->GetOwnedCardById("Flat_SkySwings");
    ASSERT_TRUE(swings);
    EXPECT_EQ(swings->entityData->GetLevel(), 3);
    EXPECT_EQ(Count("items", "uses>0"), 1) << "a newer game knows that one";
    PassCelebrations();
    // The content is the same as before, but it was given anew, so it must not be mistaken for the
    // gift already claimed.
    EXPECT_TRUE(giveCards()) << "the same cards once more";
}

// The power may fail in any frame: then the gift was given before, or it comes again.
TEST_F(FriendsTest, AGiftIsGivenOnceWheneverTheGameIsKilled) {
    Open();
    const uint64_t tickets = Wallet::Instance()->GetHardCurrency();
    uint64_t gifts = 0;
    // The number of frames that run between the claim and the loss of power, 0 meaning that the
    // game dies before another frame.
    for (const int frames : {0, 1, 3}) {
        SCOPED_TRACE(frames);
        Server().Storage().Run("INSERT INTO items(id, player, itemId, annotation, time) VALUES(?, ?, 'Gift_Tickets_5', '', 1)",
                               {"T" + std::to_string(++gifts), Me()});
        Reopen();
        const auto isShown = [] { return IsOpen(View::SocialGiftView); };
        ASSERT_TRUE(PassUntil(isShown, 30));
        // Called directly instead of by a touch, so that the frames are counted from the claim
        // itself.
        ViewManager::Instance().GetActiveView<SocialGiftView>(View::SocialGiftView)->UI_ClaimAll();
        Frames(frames);
        LosePower();
        // Both outcomes are allowed: no view if the gift was saved in time, or the view again, and
        // then it is claimed once more. The sum below must be the same.
        if (PassUntil(isShown, 10)) ViewManager::Instance().GetActiveView<SocialGiftView>(View::SocialGiftView)->UI_ClaimAll();
        Pass(1);
        EXPECT_EQ(Wallet::Instance()->GetHardCurrency(), tickets + 5 * gifts);
    }
}

TEST_F(FriendsTest, NobodysParkCanBeVisitedAndWhoAsksIsTold) {
    OpenParkOfLevel(12);
    const std::string ada = Meet("Ada Sprocket", 23, 1'250'000);
    VisitPark::VisitPlayerPark(ada);
    Pass(0.3);
    EXPECT_TRUE(IsOpen(View::GameWarningMessageView));

    // What would follow: their park with a screen of its own, and the way back to the player's.
    const uint64_t coins = Wallet::Instance()->GetSoftCurrency();
    const size_t buildings = Park::Instance()->GetParkEntities().size();
    // The visit is started directly, since asking for it by a player's id ends in the message
    // above.
    ParkManager::Instance()->OpenFriendlyPark(nullptr);
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::FriendsHUDView); }, 60));
    Pass(4);
    Picture("Visit");
    EXPECT_FALSE(IsOpen(View::MainHUDView));
    TapElement(View::FriendsHUDView, "returnButton");
    ASSERT_TRUE(PassUntil([] { return IsOpen(View::MainHUDView); }, 60));
    Pass(3);
    Picture("Visit_Back");
    // Coins and number of buildings must be the same after the return: nothing of the visit may be
    // carried into the player's own park.
    EXPECT_EQ(Wallet::Instance()->GetSoftCurrency(), coins);
    EXPECT_EQ(Park::Instance()->GetParkEntities().size(), buildings);
}

}  // namespace
}  // namespace Kelvane::Orvo
