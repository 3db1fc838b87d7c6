/*
 * Fills a backend's world with neighbours, players whom the backend itself plays, and checks how
 * they live beside a real one. They should befriend her, send gifts, chat and join her
 * corporation, and keep leaderboards worth climbing. A test logs Ada in, lets days pass with Wait
 * while she sends a request now and then, and looks at the outcome through the client API or
 * straight in the database. What comes about has to depend on the time that has passed and not on
 * the number of requests.
 */
#include "services/PlayFab/Neighbours.h"

#include "services/RealtimeDatabase/Tree.h"
#include "tests/services/Players.h"

namespace services {
namespace {

class NeighboursTest : public PlayersTest {
protected:
    // Replaces the backend by a new one and logs Ada in there. The flag is set before the login,
    // so that there are neighbours from her first request on.
    std::unique_ptr<Player> MoveIn() {
        backend = std::make_shared<Backend>("", [this] { return Host().UtcNow(); });
        backend->hasNeighbours = true;
        return LogIn("Ada");
    }
    // A player founds a corporation and looks in every so often. Answers how much of each thing he finds after some days.
    std::map<std::string, size_t> PlayAlone(int days, int looksADay) {
        auto ada = MoveIn();
        const EntityKey group = ada->Ask(&PlayFabClientAPI::CreateGroup, {"Night Owls"}).result->Group;
        const engine::JsonMap challenge{{"groupId", group.Id}, {"eventId", "spring"}};
        // What neighbours can respond to has to be there before the days go by: the request for
        // cards, the challenge and the friend request.
        ada->Run("CreateTradeRequest", {{"sharedGroupId", group.Id}, {"itemID", "Flat_Teacups"}, {"amount", 10}});
        ada->Run("GetCorpChallengeEventData", challenge);
        const auto best = ada->Ask(&PlayFabClientAPI::GetLeaderboard, {.StatisticName = "ParkValue"}).result->Leaderboard;
        // Ada hasn't sent a park value yet, so the first on the board is a neighbour whom she can
        // ask.
        ada->Run("AddFriendRequest", {{"friendId", best.at(0).PlayFabId}, {"requestLimit", 50}, {"requestTimeOut", "604800000"}});
        for (int look = 0; look < days * looksADay; ++look) {
            // The days are split evenly among the looks: 4 days at 24 looks make 96 waits of an
            // hour, 4 days at 1 look make 4 waits of a day.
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
    // Without this, two lives in which nothing happened would count as the same.
    for (const auto& [what, count] : life) EXPECT_GT(count, 0u) << what;
    Start();
    EXPECT_EQ(PlayAlone(4, 24), life);
}

TEST_F(NeighboursTest, SendAnotherGiftOnceTheLastIsOpened) {
    const auto life = PlayAlone(12, 1);
    // Ada opens none of her gifts, so after twelve days there may be one from each friend at most.
    EXPECT_LE(life.at("gifts"), life.at("friends"));
}

// What the park of MonthTest's greedy player is worth by the day. Whoever looks at a leaderboard finds somebody to overtake,
// and somebody behind.
TEST_F(NeighboursTest, StandNearAPlayerForAMonth) {
    // Days count from the start of the world and have to ascend, as the test waits for the
    // difference between one row and the next.
    constexpr struct {
        double day;
        int32_t level, thousands;
    } MONTH[]{{0.01, 5, 12},    {0.02, 8, 60},    {0.04, 11, 330},  {1, 14, 480},     {2, 18, 2060},   {3, 19, 2300},   {4, 20, 2550},
              {5, 21, 6690},    {6, 23, 14600},   {7, 24, 21200},   {9, 26, 34000},   {11, 28, 49800}, {14, 32, 70000}, {17, 35, 86300},
              {20, 39, 117000}, {21, 41, 137000}, {23, 43, 165000}, {26, 45, 200000}, {30, 48, 230000}};
    auto ada = MoveIn();
    double today = 0;
    for (const auto& [day, level, thousands] : MONTH) {
        SCOPED_TRACE(level);
        // The exchange returns the day of the row before and stores this one: from day 0.04 to day
        // 1 it waits 0.96 days.
        Wait(day - std::exchange(today, day));
        // Each level has a board of its own besides the common one; at level 14 it is
        // "Level14ParkValue".
        const std::string own = "Level" + std::to_string(level) + "ParkValue";
        ada->Ask(&PlayFabClientAPI::UpdatePlayerStatistics, {{{"ParkValue", thousands}, {own, thousands}}});
        for (const std::string& board : {own, std::string("ParkValue")}) {
            const auto all =
                ada->Ask(&PlayFabClientAPI::GetLeaderboard, {.StatisticName = board, .MaxResultsCount = 50}).result->Leaderboard;
            const auto found = std::ranges::find(all, ada->id, &PlayerLeaderboardEntry::PlayFabId);
            ASSERT_NE(found, all.end());
            // At the top there is nobody to compare with. That is accepted on the common board
            // alone and only after day 21, which means the rows of days 23, 26 and 30.
            if (found == all.begin()) {
                EXPECT_TRUE(board == "ParkValue" && day > 21) << board << ": nobody is left to overtake";
                continue;
            }
            // The board runs from the highest value down, so the entry before Ada's is the next to
            // overtake. With 480 of her own it may have 1200 at most.
            EXPECT_LE((found - 1)->StatValue, 2.5 * thousands) << board << ": the next one is out of reach";
            EXPECT_TRUE(found + 1 != all.end() && (found + 1)->StatValue > 0) << board << ": nobody is behind";
        }
    }
}

TEST_F(NeighboursTest, ReachWhatPlayersReachInOlderWorldsToo) {
    // The best park value soon after a login, for comparing the world before and after it is made
    // older.
    const auto getBest = [&] {
        backend->hasNeighbours = true;
        const auto ada = LogIn("Ada");
        Wait(0.01);
        return ada->Ask(&PlayFabClientAPI::GetLeaderboard, {.StatisticName = "ParkValue"}).result->Leaderboard.at(0).StatValue;
    };
    const int32_t best = getBest();
    // Turns the stored world into an older one: a column is missing, the schema is noted as being
    // at step 2, and the statistics are a hundredth of what they were. Opening it again must make
    // up for all three.
    for (const char* const step : {"ALTER TABLE neighbours DROP COLUMN cardsGiven",
                                   "UPDATE schemaSteps SET known=2 WHERE part='Neighbours'", "UPDATE statistics SET value=value/100"})
        backend->database.Run(step);
    Start();  // in the same file
    backend = std::make_shared<Backend>(folder.Path() + "/Backend.db", [this] { return Host().UtcNow(); });
    EXPECT_EQ(getBest(), best);
}

TEST_F(NeighboursTest, KeepTheRulesOfCorporations) {
    auto ada = MoveIn();
    const auto liveFor = [&](int days) {
        for (int hour = 0; hour < 24 * days; ++hour) {
            Wait(1. / 24);
            ada->Run("GetDateTime");
        }
    };
    // Founds a corporation with a least level for its members and gives the neighbours a day to
    // join. The rule is stored as JSON text in the group's CorporationData.
    const auto found = [&](const char* name, int64_t leastLevel) {
        const EntityKey group = ada->Ask(&PlayFabClientAPI::CreateGroup, {name}).result->Group;
        const std::string rules = engine::WriteJson(engine::JsonMap{{"MinPlayerLevel", leastLevel}, {"MinParkValue", -1}});
        ada->Ask(&PlayFabClientAPI::SetObjects, {group, {{"CorporationData", rules}}});
        liveFor(1);
        return group;
    };
    const auto levels = [&](const EntityKey& group) {  // of the neighbours in it, by their ids
        std::map<std::string, int64_t> found;
        // Joining with the table of neighbours leaves Ada out, who is a member but not one of
        // them.
        backend->database.Query(
            "SELECT player, value FROM groupMembers JOIN neighbours USING(player) JOIN statistics USING(player)"
            " WHERE groupId=? AND name='PlayerLevel'",
            {group.Id}, [&](const Database::Row& row) { found[row.Text(0)] = row.Number(1); });
        return found;
    };

    const EntityKey strict = found("Night Owls", 25);
    const auto members = levels(strict);
    ASSERT_FALSE(members.empty());
    for (const auto& [player, level] : members) EXPECT_GE(level, 25);
    const std::string removed = members.begin()->first;
    ada->Ask(&PlayFabClientAPI::RemoveMembers, {strict, {EntityOf(removed)}});
    liveFor(2);
    EXPECT_FALSE(levels(strict).contains(removed)) << "who was removed stays away";

    // Ada has to leave first, since a member of one group can't found another. The corporation is
    // then without a player, and its neighbours are expected to move on.
    ada->Ask(&PlayFabClientAPI::RemoveMembers, {strict, {EntityOf(ada->id)}});
    const EntityKey second = found("Early Birds", 16);
    EXPECT_GE(levels(second).size(), 4u) << "they leave what players have left";
    EXPECT_TRUE(levels(strict).empty());
}

TEST_F(NeighboursTest, AnEmptyWorldStaysEmpty) {
    auto ada = LogIn("Ada");
    // Without MoveIn nobody has asked for neighbours, so five days must pass without anyone
    // turning up on the board.
    Wait(5);
    EXPECT_TRUE(ada->Ask(&PlayFabClientAPI::GetLeaderboard, {.StatisticName = "ParkValue"}).result->Leaderboard.empty());
}

}  // namespace
}  // namespace services
