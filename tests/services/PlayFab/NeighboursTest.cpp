#include "services/PlayFab/Neighbours.h"

#include "services/RealtimeDatabase/Tree.h"
#include "tests/services/Players.h"

namespace services {
namespace {

class NeighboursTest : public PlayersTest {
protected:
    // A player founds a corporation and looks in every so often. Answers how much of each thing he finds after some days.
    std::map<std::string, size_t> PlayAlone(int days, int looksADay) {
        backend = std::make_shared<Backend>("", [this] { return Host().UtcNow(); });
        backend->hasNeighbours = true;
        auto ada = LogIn("Ada");
        const EntityKey group = ada->Ask(&PlayFabClientAPI::CreateGroup, {"Night Owls"}).result->Group;
        const engine::JsonMap challenge{{"groupId", group.Id}, {"eventId", "spring"}};
        ada->Run("CreateTradeRequest", {{"sharedGroupId", group.Id}, {"itemID", "Flat_Teacups"}, {"amount", 10}});
        ada->Run("GetCorpChallengeEventData", challenge);
        const auto best = ada->Ask(&PlayFabClientAPI::GetLeaderboard, {.StatisticName = "ParkValue"}).result->Leaderboard;
        ada->Run("AddFriendRequest", {{"friendId", best.at(0).PlayFabId}, {"requestLimit", 50}, {"requestTimeOut", "604800000"}});
        for (int look = 0; look < days * looksADay; ++look) {
            Wait(1. / looksADay);
            ada->Run("GetDateTime");
        }
        const engine::Json friends = ada->Read("GetFriendCodeUserData"), stars = ada->Read("GetCorpChallengeEventData", challenge);
        const engine::Json index = ReadTree(backend->database, "CorpDB/" + group.Id);
        const engine::Json lines = ReadTree(backend->database, "CorpChatHistory/" + group.Id + "/chatHistory");
        const auto count = [](const engine::Json& value) { return value.is_array() ? value.as_array().size() : value.as_object().size(); };
        return {{"friends", count(friends.at("friends"))},
                {"friend requests", count(friends.at("receivedRequests"))},
                {"gifts", ada->Ask(&PlayFabClientAPI::GetUserInventory).result->Inventory.size()},
                {"members in the search index", count(index.at("Members"))},
                {"lines of chat", count(lines)},
                {"mails with cards", count(ada->Read("GetUserMessages").at("receivedMessages"))},
                {"card requests", count(ada->Read("GetTradeRequests", {{"sharedGroupId", group.Id}}))},
                {"contributors of stars", count(stars.at("Data").at("participantDataById"))}};
    }
};

TEST_F(NeighboursTest, LiveTheSameLifeHoweverOftenSomebodyLooks) {
    const auto life = PlayAlone(4, 1);
    for (const auto& [what, count] : life) EXPECT_GT(count, 0u) << what;
    Start();
    EXPECT_EQ(PlayAlone(4, 24), life);
}

TEST_F(NeighboursTest, AnEmptyWorldStaysEmpty) {
    auto ada = LogIn("Ada");
    Wait(5);
    EXPECT_TRUE(ada->Ask(&PlayFabClientAPI::GetLeaderboard, {.StatisticName = "ParkValue"}).result->Leaderboard.empty());
}

}  // namespace
}  // namespace services
