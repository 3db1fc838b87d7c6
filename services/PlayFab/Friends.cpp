// Friendships by friend codes. A code is the player's id.
#include <algorithm>

#include "services/PlayFab/Backend.h"

namespace services {
namespace {

// Keeps friend requests and friendships in two tables and answers the six functions registered at
// the end. A request is a row with the tick at which it runs out, and HasAsked sees it only until
// then. The functions that change something find the other player through ReadFriend, compare the
// present state and return an Answer. AcceptFriendRequest turns a request into two rows of
// friends, and RemoveFriend deletes both again.
const Tables tables("Friends",
                    {"CREATE TABLE friendRequests(sender TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE,"
                     " receiver TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE, time INTEGER NOT NULL, expires INTEGER NOT NULL,"
                     " PRIMARY KEY(sender, receiver))",
                     // Both directions have a row.
                     "CREATE TABLE friends(player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE,"
                     " friend TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE, PRIMARY KEY(player, friend))"});

// What the game is told; it knows some more that it finds out itself.
enum Answer {
    // The functions return these values as their answer, so the numbers must stay as they are.
    Done = 0,
    AlreadyFriends = 2,
    SentRequestAlreadyExists = 3,
    AlreadyHasReceivedRequest = 4,
    RequestNoLongerExists = 5,
    NotFriends = 6,
    AlreadyAccepted = 7,
    AlreadyCancelled = 8,
    InvalidArguments = 9,
    TooManyRequests = 10,
};

bool AreFriends(Caller& caller, const std::string& other) {
    bool areFriends = false;
    caller.data.Query("SELECT 1 FROM friends WHERE player=? AND friend=?", {caller.player, other},
                      [&](const Database::Row&) { areFriends = true; });
    return areFriends;
}
// The comparison is strict: a request that ends at this very tick is over, and a row that Forget
// has set to 0 counts as none.
bool HasAsked(Caller& caller, const std::string& sender, const std::string& receiver) {
    bool hasAsked = false;
    caller.data.Query("SELECT 1 FROM friendRequests WHERE sender=? AND receiver=? AND expires>?", {sender, receiver, caller.now.Ticks()},
                      [&](const Database::Row&) { hasAsked = true; });
    return hasAsked;
}
// It stays as one that was answered, so that a neighbour doesn't ask again.
void Forget(Caller& caller, const std::string& sender, const std::string& receiver) {
    caller.data.Run("UPDATE friendRequests SET expires=0 WHERE sender=? AND receiver=?", {sender, receiver});
}
// An unknown id is refused here, before an insertion could break the references to players.
std::string ReadFriend(Caller& caller, const engine::Json& arguments) {
    const std::string player = Text(arguments, "friendId");
    if (!PlayerExists(caller, player)) RefuseFunction("User not found", "CloudScriptAPIRequestError");
    return player;
}

engine::Json GetFriendCodeUserData(Caller& caller, const engine::Json&) {
    // Column names can't be bound as parameters, so they are pasted into the text; pass literals
    // only. With own="sender" and other="receiver" the caller's requests are found and the
    // receivers' names joined to them.
    const auto readRequests = [&](const char* own, const char* other) {
        engine::JsonList requests;
        const std::string select = std::string("SELECT players.id, players.name, time FROM friendRequests JOIN players ON players.id=") +
                                   other + " WHERE " + own + "=? AND expires>? ORDER BY time";
        caller.data.Query(select.c_str(), {caller.player, caller.now.Ticks()}, [&](const Database::Row& row) {
            const auto time = engine::DateTime::FromTicks(row.Number(2));
            // In both lists playerId is the caller and friendId the other one; only the list tells
            // who asked whom.
            requests.push_back(engine::JsonMap{{"playerId", caller.player},
                                               {"friendId", row.Text(0)},
                                               {"friendNickname", row.Text(1)},
                                               {"timestamp", std::to_string(time.UnixMilliseconds())}});
        });
        return requests;
    };
    engine::JsonList friends;
    caller.data.Query("SELECT friend FROM friends WHERE player=? ORDER BY rowid", {caller.player},
                      [&](const Database::Row& row) { friends.push_back(engine::Json(row.Text(0))); });
    return engine::JsonMap{{"sentRequests", readRequests("sender", "receiver")},
                           {"receivedRequests", readRequests("receiver", "sender")},
                           {"friends", friends}};
}

engine::Json AddFriendRequest(Caller& caller, const engine::Json& arguments) {
    const std::string player = ReadFriend(caller, arguments);
    if (player == caller.player) return InvalidArguments;
    if (AreFriends(caller, player)) return AlreadyFriends;
    // A request that still runs is not prolonged by asking again.
    if (HasAsked(caller, caller.player, player)) return SentRequestAlreadyExists;
    // Requests that cross don't make a friendship by themselves: the caller has to accept the one
    // he received.
    if (HasAsked(caller, player, caller.player)) return AlreadyHasReceivedRequest;
    int64_t waiting = 0;
    caller.data.Query("SELECT COUNT(*) FROM friendRequests WHERE receiver=? AND expires>?", {player, caller.now.Ticks()},
                      [&](const Database::Row& row) { waiting = row.Number(0); });
    // Only requests that still run count. The limit is held between 1 and 100, so 0 works as 1 and
    // 500 as 100.
    if (waiting >= std::clamp<int64_t>(Number(arguments, "requestLimit"), 1, 100)) return TooManyRequests;
    // The time comes in milliseconds and is cut to whole hours, from 1 up to 720 (30 days):
    // 5'400'000 gives 1 hour, and so does 0.
    const int64_t hours = std::clamp<int64_t>(Number(arguments, "requestTimeOut") / 3'600'000, 1, 24 * 30);
    // A request that ran out or was answered still holds the key (sender, receiver), so a plain
    // INSERT would fail on it.
    caller.data.Run(
        "INSERT OR REPLACE INTO friendRequests VALUES(?, ?, ?, ?)",
        {caller.player, player, caller.now.Ticks(), (caller.now + engine::TimeSpan(hours * engine::TimeSpan::PER_HOUR)).Ticks()});
    return Done;
}
engine::Json AcceptFriendRequest(Caller& caller, const engine::Json& arguments) {
    const std::string player = ReadFriend(caller, arguments);
    // Accepting twice is no error, though the request is gone after the first time.
    if (AreFriends(caller, player)) return Done;
    if (!HasAsked(caller, player, caller.player)) return AlreadyCancelled;
    Forget(caller, player, caller.player);
    // AreFriends asks for the caller's own direction only, so each of the two needs a row.
    caller.data.Run("INSERT INTO friends VALUES(?, ?), (?, ?)", {caller.player, player, player, caller.player});
    return Done;
}
// Here the caller is the receiver; in DeleteFriendRequest he is the sender who takes his request
// back.
engine::Json RejectFriendRequest(Caller& caller, const engine::Json& arguments) {
    const std::string player = ReadFriend(caller, arguments);
    if (!HasAsked(caller, player, caller.player)) return RequestNoLongerExists;
    Forget(caller, player, caller.player);
    return Done;
}
engine::Json DeleteFriendRequest(Caller& caller, const engine::Json& arguments) {
    const std::string player = ReadFriend(caller, arguments);
    // This has to be asked first: accepting also ends the request, which would otherwise be told
    // as one that no longer exists.
    if (AreFriends(caller, player)) return AlreadyAccepted;
    if (!HasAsked(caller, caller.player, player)) return RequestNoLongerExists;
    Forget(caller, caller.player, player);
    return Done;
}
engine::Json RemoveFriend(Caller& caller, const engine::Json& arguments) {
    const std::string player = ReadFriend(caller, arguments);
    if (!AreFriends(caller, player)) return NotFriends;
    // Both directions go together, or the other player would still see the friendship.
    caller.data.Run("DELETE FROM friends WHERE (player=? AND friend=?) OR (player=? AND friend=?)",
                    {caller.player, player, player, caller.player});
    return Done;
}

const Functions functions({
    {"GetFriendCodeUserData", GetFriendCodeUserData},
    {"AddFriendRequest", AddFriendRequest},
    {"AcceptFriendRequest", AcceptFriendRequest},
    {"RejectFriendRequest", RejectFriendRequest},
    {"DeleteFriendRequest", DeleteFriendRequest},
    {"RemoveFriend", RemoveFriend},
});

}  // namespace
}  // namespace services
