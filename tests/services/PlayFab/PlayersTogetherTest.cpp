// What players do to each other through the backend: friends, gifts, mail, leaderboards and the identities of their accounts.
#include "services/SignIn/SignInNetwork.h"
#include "tests/services/Players.h"

namespace services {
namespace {

// Both players sign in anew for each test, into a database file in the fixture's own folder. What
// one sees of the other has therefore passed through the backend, never through shared objects of
// the test.
class PlayersTogetherTest : public PlayersTest {
protected:
    void SetUp() override {
        // This comes first because it creates the backend that LogIn hands to each player's
        // session.
        PlayersTest::SetUp();
        ada = LogIn("Ada");
        ben = LogIn("Ben");
    }
    // Answers what Run answers: the function's JSON text, such as "0" for success, or "failed: "
    // with the reason. Read as milliseconds, the time-out is 7 * 24 * 3600 * 1000, seven days, so
    // a wait of eight days outlasts it.
    std::string Befriend(const char* function, Player& by, Player& other) {
        return by.Run(function, {{"friendId", other.id}, {"requestLimit", "50"}, {"requestTimeOut", "604800000"}});
    }
    std::vector<ItemInstance> Inventory(Player& player) { return player.Ask(&PlayFabClientAPI::GetUserInventory).result->Inventory; }
    std::unique_ptr<Player> ada, ben;
};

TEST_F(PlayersTogetherTest, AFriendshipSurvivesLostAnswers) {
    // A lost answer means that the backend does the work but the caller gets an error. The next
    // try therefore meets the request that the first one stored and answers "3" instead of sending
    // a second.
    ada->client.mood.lostAnswers = 1;
    EXPECT_EQ(Befriend("AddFriendRequest", *ada, *ben), "failed: 2");
    EXPECT_EQ(Befriend("AddFriendRequest", *ada, *ben), "3") << "it was sent once";
    // Ada's request is still open, so one in the other direction gets an answer of its own.
    EXPECT_EQ(Befriend("AddFriendRequest", *ben, *ada), "4");
    EXPECT_EQ(ben->Read("GetFriendCodeUserData").at("receivedRequests").at(0).at("friendNickname"), "Ada");
    // The first acceptance takes effect unheard. Its repetition must answer "0" like a success,
    // and must not enter the friend twice, which the size of Ada's list shows.
    ben->client.mood.lostAnswers = 1;
    Befriend("AcceptFriendRequest", *ben, *ada);
    EXPECT_EQ(Befriend("AcceptFriendRequest", *ben, *ada), "0");
    EXPECT_EQ(ada->Read("GetFriendCodeUserData").at("friends").as_array().size(), 1u);
    // The acceptance used up the request, so there is none left to delete.
    EXPECT_EQ(Befriend("DeleteFriendRequest", *ada, *ben), "7");
    EXPECT_EQ(Befriend("RemoveFriend", *ada, *ben), "0");
    // Ada removed the friendship, yet it must be gone from Ben's list as well.
    EXPECT_TRUE(ben->Read("GetFriendCodeUserData").at("friends").as_array().empty());
    // Here the call itself succeeds and the function reports the error, so Run gives a name. The
    // lost answer above had no result at all and gave a number.
    EXPECT_EQ(ada->Run("AddFriendRequest", {{"friendId", "NOBODY"}}), "failed: CloudScriptAPIRequestError");
    EXPECT_EQ(Befriend("AddFriendRequest", *ada, *ben), "0");
    Wait(8);
    EXPECT_EQ(Befriend("AcceptFriendRequest", *ben, *ada), "8") << "it has run out";
}

TEST_F(PlayersTogetherTest, AGiftComesOnceAndIsUsedUpOnce) {
    EXPECT_EQ(ada->Run("GiftCardPack", {{"TargetPlayerID", ben->id}}), "failed: JavascriptException") << "they don't know each other";
    Befriend("AddFriendRequest", *ada, *ben);
    Befriend("AcceptFriendRequest", *ben, *ada);
    // The first gift arrives although its answer is lost. The second call also says "true", but
    // Ben's inventory must hold a single pack.
    ada->client.mood.lostAnswers = 1;
    ada->Run("GiftCardPack", {{"TargetPlayerID", ben->id}});
    EXPECT_EQ(ada->Run("GiftCardPack", {{"TargetPlayerID", ben->id}}), "true");
    ASSERT_EQ(Inventory(*ben).size(), 1u);
    // A copy, because Inventory returns a temporary vector and a reference into it would dangle.
    const ItemInstance gift = Inventory(*ben)[0];
    EXPECT_EQ(gift.Annotation, ada->id);
    const auto catalogue = ben->Ask(&PlayFabClientAPI::GetCatalogItems, {gift.CatalogVersion}).result->Catalog;
    ASSERT_FALSE(catalogue.empty());
    EXPECT_EQ(catalogue[0].Container->ItemContents, std::vector<std::string>{"Pack_Friend"});

    // Knowing the id of an item isn't enough: Ada can't use up what lies in Ben's inventory.
    EXPECT_EQ(ada->Ask(&PlayFabClientAPI::ConsumeItem, {gift.ItemInstanceId}).error, ItemNotFound);
    // The item is gone after the first call, but the repetition must still bring a result, or a
    // client that tries again would take a used gift for a failed one.
    ben->client.mood.lostAnswers = 1;
    ben->Ask(&PlayFabClientAPI::ConsumeItem, {gift.ItemInstanceId});
    EXPECT_TRUE(ben->Ask(&PlayFabClientAPI::ConsumeItem, {gift.ItemInstanceId}).result);
    EXPECT_TRUE(Inventory(*ben).empty());
    // A day later the same call is a new gift and no longer a repetition of the last.
    Wait(1);
    ada->Run("GiftCardPack", {{"TargetPlayerID", ben->id}});
    EXPECT_EQ(Inventory(*ben).size(), 1u);
}

TEST_F(PlayersTogetherTest, AMailboxIsItsOwnersAlone) {
    // Ada makes the call in every case. The sender is only what the content claims, so passing
    // Ben's id is an attempt to write in his name.
    const auto send = [&](int type, const std::string& sender) {
        return ada->Run("SendMessage",
                        {{"playerID", ben->id}, {"messageType", type}, {"title", "t"}, {"content", R"({"senderID":")" + sender + "\"}"}});
    };
    EXPECT_EQ(send(1, ada->id), "true");
    EXPECT_EQ(send(1, ben->id), "failed: JavascriptException") << "a sender is who he is";
    EXPECT_EQ(send(4, ada->id), "failed: JavascriptException") << "cards come from members of the group";
    // Reads the mailbox anew at each use, so every expectation below sees the state after the
    // steps before it.
    const auto mails = [&] { return ben->Read("GetUserMessages").at("receivedMessages").as_array(); };
    ASSERT_EQ(mails().size(), 1u);
    EXPECT_EQ(mails()[0].at("isRead"), false);
    const auto id = mails()[0].at("messageID");
    EXPECT_TRUE(ada->Read("GetUserMessages", {{"playerID", ben->id}}).at("receivedMessages").as_array().empty());
    // This deletion must have no effect. Its answer isn't looked at; the mail that is still there
    // two lines further down is the proof.
    ada->Run("DeleteMessage", {{"playerID", ben->id}, {"messageToDeleteID", id}});
    ben->Run("SetMessageAsRead", {{"messageID", id}});
    ASSERT_EQ(mails().size(), 1u);
    EXPECT_EQ(mails()[0].at("isRead"), true);
    EXPECT_EQ(ben->Run("DeleteMessages", {{"messagesToDelete", engine::JsonList{id}}}), engine::WriteJson(id));
    EXPECT_TRUE(mails().empty());
}

TEST_F(PlayersTogetherTest, EachWeekOfTheMiniGameEventHasItsOwnRanksAndPrizes) {
    // Sends the same value to both statistics, so that any difference between them comes from how
    // the backend combines values.
    const auto score = [](Player& player, int value) {
        player.Ask(&PlayFabClientAPI::UpdatePlayerStatistics, {{{"MiniGameEvent", value}, {"ParkValue", value}}});
    };
    // Writes the board as "position name value; " for each entry. Version -1 stands for the
    // running week: after the reset it is empty, while the old version still shows the old ranks.
    const auto ranks = [&](int version) {
        const auto board = ada->Ask(&PlayFabClientAPI::GetLeaderboard, {.StatisticName = "MiniGameEvent", .Version = version}).result;
        std::string text;
        for (const PlayerLeaderboardEntry& entry : board->Leaderboard)
            text += std::to_string(entry.Position) + " " + entry.DisplayName + " " + std::to_string(entry.StatValue) + "; ";
        return text;
    };
    score(*ada, 5);
    score(*ben, 9);
    // The event adds up: 5 + 6 = 11 puts Ada ahead of Ben's 9. ParkValue keeps her last 6, so Ben
    // leads there.
    score(*ada, 6);
    EXPECT_EQ(ranks(-1), "0 Ada 11; 1 Ben 9; ");
    const auto board = ben->Ask(&PlayFabClientAPI::GetLeaderboard, {.StatisticName = "MiniGameEvent"}).result;
    EXPECT_EQ(engine::DateTime(*board->NextReset).GetDayOfWeek(), engine::DayOfWeek::Monday);
    const auto others = ben->Ask(&PlayFabClientAPI::GetLeaderboard, {.StatisticName = "ParkValue"}).result;
    EXPECT_EQ(others->Leaderboard[0].StatValue, 9) << "all others keep the last value";
    EXPECT_FALSE(others->NextReset);

    // One second past the reset ends the week. The board was fetched before that, so its Version
    // still names the week that is over.
    Host().Sleep((engine::DateTime(*board->NextReset) - Host().UtcNow()).TotalSeconds() + 1);
    Frames();
    EXPECT_EQ(Inventory(*ada).at(0).ItemId, "VozivudChallenge_01");
    EXPECT_EQ(Inventory(*ben).at(0).ItemId, "VozivudChallenge_02");
    EXPECT_EQ(Inventory(*ben).size(), 1u) << "once";
    EXPECT_EQ(ranks(-1), "");
    EXPECT_EQ(ranks(board->Version), "0 Ada 11; 1 Ben 9; ");
    // Ben has no score in the new week, but is still found around himself, with 0.
    const auto around = ben->Ask(&PlayFabClientAPI::GetLeaderboardAroundPlayer, {.StatisticName = "MiniGameEvent", .MaxResultsCount = 1});
    EXPECT_EQ(around.result->Leaderboard.at(0).PlayFabId, ben->id);
    EXPECT_EQ(around.result->Leaderboard.at(0).StatValue, 0);
}

TEST_F(PlayersTogetherTest, AnIdentityLeadsToOneAccount) {
    const std::string token = EmbeddedNetwork<SocialNetwork>::TokenOf("ada@network");
    const auto logIn = [&] { return ben->Ask(&PlayFabClientAPI::LoginWithFacebook, {.AccessToken = token}); };
    EXPECT_EQ(logIn().error, AccountNotFound);
    EXPECT_EQ(ada->Ask(&PlayFabClientAPI::LinkFacebookAccount, {"made up"}).error, InvalidFacebookToken);
    EXPECT_EQ(ada->Ask(&PlayFabClientAPI::LinkFacebookAccount, {token}).error, 0);
    // Linking the same identity to the same account again is no error; only another account is
    // refused.
    EXPECT_EQ(ada->Ask(&PlayFabClientAPI::LinkFacebookAccount, {token}).error, 0);
    EXPECT_EQ(ben->Ask(&PlayFabClientAPI::LinkFacebookAccount, {token}).error, LinkedAccountAlreadyClaimed);
    EXPECT_EQ(ben->Ask(&PlayFabClientAPI::GetPlayFabIDsFromFacebookIDs, {{"ada@network"}}).result->Data[0].PlayFabId, ada->id);
    EXPECT_EQ(ada->Ask(&PlayFabClientAPI::GetAccountInfo).result->AccountInfo.FacebookInfo->FacebookId, "ada@network");
    // Others may look up Ada's account, but don't see her identity in it.
    EXPECT_FALSE(ben->Ask(&PlayFabClientAPI::GetAccountInfo, {ada->id}).result->AccountInfo.FacebookInfo);
    EXPECT_EQ(logIn().result->PlayFabId, ada->id);
    // The login has turned Ben's client into Ada's, while ben->id keeps the old id. The unlinking
    // below therefore acts on Ada's account.
    EXPECT_EQ(ben->client.PlayerId(), ada->id);
    EXPECT_EQ(ben->Ask(&PlayFabClientAPI::UnlinkFacebookAccount).error, 0);
    EXPECT_EQ(logIn().error, AccountNotFound);
}

// As two games do that run on one machine.
TEST_F(PlayersTogetherTest, TwoProcessesShareTheFile) {
    // A second Backend on the same file while the fixture's own is open. Cleo uses this one and
    // Ada the other, so they meet only in the file.
    auto other = std::make_shared<Backend>(folder.Path() + "/Backend.db", [this] { return Host().UtcNow(); });
    Player cleo{*this, EmbeddedPlayFab(std::make_shared<Session>(Session{other, ""})), ""};
    cleo.id = cleo.Ask(&PlayFabClientAPI::LoginWithCustomID, {.CustomId = "cleo", .CreateAccount = true}).result->PlayFabId;
    EXPECT_EQ(Befriend("AddFriendRequest", *ada, cleo), "0");
    EXPECT_EQ(Befriend("AcceptFriendRequest", cleo, *ada), "0");
    EXPECT_EQ(ada->Read("GetFriendCodeUserData").at("friends").at(0), engine::Json(cleo.id));
    // Deleting an account through one backend must also clear it from the friends that are read
    // through the other.
    ada->Run("DeletePlayerMasterAccount");
    EXPECT_TRUE(cleo.Read("GetFriendCodeUserData").at("friends").as_array().empty());
}

}  // namespace
}  // namespace services
