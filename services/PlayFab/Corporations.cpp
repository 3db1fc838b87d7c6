// What the members of a group do together: they ask each other for cards and donate them, and add stars to its challenges.
#include <algorithm>

#include "services/PlayFab/Groups.h"
#include "services/PlayFab/Mailbox.h"

namespace services {
namespace {

// Stars refer to the group and not to the member, so they stay when he leaves and go with the
// group. Answers to donations go with the giver's account, and since their key includes the
// player, two players may use the same id.
const Tables tables(
    "Corporations",
    // One request a member, which goes when he leaves.
    {"CREATE TABLE cardRequests(player TEXT PRIMARY KEY REFERENCES groupMembers(player) ON DELETE CASCADE, item TEXT NOT NULL,"
     " amount INTEGER NOT NULL, donated INTEGER NOT NULL DEFAULT 0, time INTEGER NOT NULL)",
     "CREATE TABLE challengeStars(groupId TEXT NOT NULL REFERENCES groups(id) ON DELETE CASCADE, eventId TEXT, player TEXT,"
     " name TEXT NOT NULL, stars INTEGER NOT NULL, PRIMARY KEY(groupId, eventId, player))",
     "CREATE TABLE donations(player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE, id TEXT, answer TEXT NOT NULL,"
     " time INTEGER NOT NULL, PRIMARY KEY(player, id))"});

// After that time other members may take a request away.
constexpr engine::TimeSpan REQUEST_LASTS(8 * engine::TimeSpan::PER_HOUR);
constexpr engine::TimeSpan ANSWER_LASTS(60 * engine::TimeSpan::PER_DAY);  // who was away asks once more what became of his gift
constexpr int64_t MOST_CARDS = 10, MOST_STARS = 10'000;                   // that anybody asks for, or adds, at once
// DonateItem returns these bare numbers in place of its answer object. They aren't stored, so the
// same "donationID" can be tried again after one.
constexpr int CANNOT_DONATE_TO_SELF = 1, REQUEST_EXPIRED = 2;

// Throws, so within a function Run also undoes what was written before the check.
void NeedMember(Caller& caller, const std::string& group) {
    if (!IsMember(caller.data, group, caller.player)) RefuseFunction("Only members may do this");
}

// ---- Cards

PlayFabResult<CreateSharedGroupRequest> CreateSharedGroup(Caller& caller, const CreateSharedGroupRequest& r) {
    // This is a call and not a function, so it refuses with Refuse and a status of 403 rather than
    // through NeedMember.
    if (!IsMember(caller.data, r.SharedGroupId, caller.player)) Refuse(NotAuthorized, "Only members may do this", 403);
    return {};  // the requests stand with the members
}

// A member has one row, so a new request overwrites the old one. With 4 of 10 cards donated,
// asking for the same 10 after three hours keeps the 4 and starts the eight hours anew; after nine
// hours, or for another card or amount, donated returns to 0.
engine::Json CreateTradeRequest(Caller& caller, const engine::Json& arguments) {
    NeedMember(caller, Text(arguments, "sharedGroupId"));
    const std::string item = Text(arguments, "itemID");
    // 25 is cut to 10, while a missing or unreadable amount becomes 0 and is refused below.
    const int64_t amount = std::min(Number(arguments, "amount"), MOST_CARDS);
    if (item.empty() || amount < 1) RefuseFunction("A request needs a card and an amount");
    // Who hasn't heard that his request stands asks again, and keeps what he has got.
    caller.data.Run(
        "INSERT INTO cardRequests(player, item, amount, time) VALUES(?, ?, ?, ?) ON CONFLICT DO UPDATE SET"
        " donated=CASE WHEN item=excluded.item AND amount=excluded.amount AND excluded.time-time<? THEN donated ELSE 0 END,"
        " item=excluded.item, amount=excluded.amount, time=excluded.time",
        {caller.player, item, amount, caller.now.Ticks(), REQUEST_LASTS.Ticks()});
    return true;
}
engine::Json GetTradeRequests(Caller& caller, const engine::Json& arguments) {
    NeedMember(caller, Text(arguments, "sharedGroupId"));
    engine::JsonList requests;
    // A request doesn't store its group; the join with groupMembers finds it. Neither age nor
    // completion is filtered, so old and fully donated requests are listed too.
    caller.data.Query(
        "SELECT player, players.name, item, amount, donated, time FROM cardRequests JOIN groupMembers USING(player)"
        " JOIN players ON players.id=player WHERE groupId=? ORDER BY time DESC",
        {Text(arguments, "sharedGroupId")}, [&](const Database::Row& row) {
            // Stored in ticks, but sent as Unix milliseconds in text.
            const auto time = engine::DateTime::FromTicks(row.Number(5));
            requests.push_back(engine::JsonMap{{"requesterID", row.Text(0)},
                                               {"requesterName", row.Text(1)},
                                               {"tradeItemID", row.Text(2)},
                                               {"amountRequested", row.Number(3)},
                                               {"amountDonated", row.Number(4)},
                                               {"timeCreated", std::to_string(time.UnixMilliseconds())}});
        });
    return requests;
}
// The letter that brings the cards, which no player can write himself.
void MailCards(Caller& caller, const std::string& group, const std::string& receiver, const std::string& item, int64_t amount) {
    // The group's name, which goes out under "corpID". It stays empty if the group has no row.
    std::string corporation;
    caller.data.Query("SELECT name FROM groups WHERE id=?", {group}, [&](const Database::Row& row) { corporation = row.Text(0); });
    const engine::JsonMap content{{"senderID", caller.player},
                                  {"senderNickname", NameOf(caller, caller.player)},
                                  {"corpID", corporation},
                                  {"tradeItemID", item},
                                  {"amount", amount}};
    Deliver(caller, receiver, CARDS_RECEIVED, "view__mailbox__desc_rewards_subject", engine::WriteJson(content));
}
// Who hasn't heard the answer sends the same "donationID" again.
engine::Json DonateItem(Caller& caller, const engine::Json& arguments) {
    const std::string id = Text(arguments, "donationID");
    // A stored answer is returned before any other check, so a repeat neither counts nor mails the
    // cards again, even if the request or the membership has gone since.
    std::optional<engine::Json> given;
    caller.data.Query("SELECT answer FROM donations WHERE player=? AND id=?", {caller.player, id},
                      [&](const Database::Row& row) { given = engine::ParseJson(row.Text(0)); });
    if (given) return *given;
    const std::string group = Text(arguments, "sharedGroupId"), requester = Text(arguments, "tradeRequestID");
    const std::string item = Text(arguments, "tradeItemID");
    NeedMember(caller, group);
    if (requester == caller.player) return CANNOT_DONATE_TO_SELF;
    // Stays 0 when the requester has no request, asks for another card or is in another group.
    // These cases and a completed request all end in REQUEST_EXPIRED. Age isn't looked at: a
    // request takes gifts for as long as its row exists.
    int64_t missing = 0;
    caller.data.Query("SELECT amount-donated FROM cardRequests JOIN groupMembers USING(player) WHERE player=? AND groupId=? AND item=?",
                      {requester, group, item}, [&](const Database::Row& row) { missing = row.Number(0); });
    if (missing < 1) return REQUEST_EXPIRED;
    // With 7 of 10 donated, 3 are missing: an offer of 5 gives 3, and an offer of 0 or none gives
    // 1. The check above keeps the upper bound at 1 or more, which clamp requires.
    const int64_t amount = std::clamp<int64_t>(Number(arguments, "amount"), 1, missing);
    // The player alone identifies the row, as he has just one request; its group and card were
    // checked by the query above.
    caller.data.Run("UPDATE cardRequests SET donated=donated+? WHERE player=?", {amount, requester});
    MailCards(caller, group, requester, item, amount);
    const engine::JsonMap answer{{"requesterID", requester}, {"tradeItemID", item}, {"amountDonated", amount}};
    // Clears the outdated answers of all players, not just the caller's. An id whose answer is
    // gone counts as a new donation.
    caller.data.Run("DELETE FROM donations WHERE time<?", {(caller.now - ANSWER_LASTS).Ticks()});
    // A donation without an id is carried out but can't be recognised when it is repeated. Run's
    // savepoint keeps the raised count and the stored answer together: if this insert throws, both
    // are undone.
    if (!id.empty())
        caller.data.Run("INSERT INTO donations VALUES(?, ?, ?, ?)", {caller.player, id, engine::WriteJson(answer), caller.now.Ticks()});
    return answer;
}
engine::Json RemoveTradeRequest(Caller& caller, const engine::Json& arguments) {
    const std::string group = Text(arguments, "sharedGroupId");
    for (const std::string& requester : Texts(arguments, "keys")) {
        // His own request can go at any age, and without a check of membership.
        if (requester == caller.player) {
            caller.data.Run("DELETE FROM cardRequests WHERE player=?", {requester});
            continue;
        }
        // Throws at the first foreign key if the caller is no member, and Run then restores his
        // own request if it was removed earlier in the loop. For a member, a request made at 08:00
        // can go from 16:00 on; a younger one, or one from another group, is passed over and the
        // answer is still true.
        NeedMember(caller, group);
        caller.data.Run(
            "DELETE FROM cardRequests WHERE player=? AND time<=? AND player IN (SELECT player FROM groupMembers WHERE groupId=?)",
            {requester, (caller.now - REQUEST_LASTS).Ticks(), group});
    }
    return true;
}

// ---- Challenges. The game looks for "Error" in the answers.

engine::Json GetCorpChallengeEventData(Caller& caller, const engine::Json& arguments) {
    const std::string group = Text(arguments, "groupId"), event = Text(arguments, "eventId");
    if (!IsMember(caller.data, group, caller.player)) return engine::JsonMap{{"Error", "Only members may read this"}};
    // Who looks at a challenge takes part in it.
    caller.data.Run("INSERT OR IGNORE INTO challengeStars VALUES(?, ?, ?, ?, 0)",
                    {group, event, caller.player, NameOf(caller, caller.player)});
    engine::JsonMap participants;
    // Rows with 0 stars are left out, so whoever has only looked isn't listed yet.
    caller.data.Query(
        "SELECT player, name, stars FROM challengeStars WHERE groupId=? AND eventId=? AND stars>0 ORDER BY stars DESC, player",
        {group, event}, [&](const Database::Row& row) {
            participants[row.Text(0)] =
                engine::JsonMap{{"playerId", row.Text(0)}, {"playerName", row.Text(1)}, {"starsContributed", row.Number(2)}};
        });
    // While nobody has stars the answer is an empty object, without "Data".
    if (participants.empty()) return engine::JsonMap();
    return engine::JsonMap{{"Data", engine::JsonMap{{"versionNumber", 0}, {"eventId", event}, {"participantDataById", participants}}}};
}
// The new total, so it may be sent twice.
engine::Json UpdateMemberStarContribution(Caller& caller, const engine::Json& arguments) {
    const std::string group = Text(arguments, "groupId"), event = Text(arguments, "eventId");
    const int64_t stars = Number(arguments, "starContribution");
    if (!IsMember(caller.data, group, caller.player)) return engine::JsonMap{{"Error", "Only members may contribute"}};
    // Stays 0 without a row, so a first contribution is measured from zero.
    int64_t known = 0;
    caller.data.Query("SELECT stars FROM challengeStars WHERE groupId=? AND eventId=? AND player=?", {group, event, caller.player},
                      [&](const Database::Row& row) { known = row.Number(0); });
    // With 50 known, a repeated 50 and anything up to 10050 pass, while 49 and 10051 are refused.
    // Stored totals are never negative, so once stars is at least known the subtraction can't
    // overflow.
    if (event.empty() || stars < known || stars - known > MOST_STARS)
        return engine::JsonMap{{"Error", "A contribution only grows, and step by step"}};
    // Replacing the row also renews the name kept in it, which merely looking at the challenge
    // doesn't do for an existing row.
    caller.data.Run("INSERT OR REPLACE INTO challengeStars VALUES(?, ?, ?, ?, ?)",
                    {group, event, caller.player, NameOf(caller, caller.player), stars});
    return engine::JsonMap{{"starContribution", stars}};
}

const Calls calls({{"CreateSharedGroup", CreateSharedGroup}});
// Entered under the names that the game sends as FunctionName. Run gives each its savepoint, which
// the call entered above doesn't get from Serve.
const Functions functions({
    {"CreateTradeRequest", CreateTradeRequest},
    {"GetTradeRequests", GetTradeRequests},
    {"DonateItem", DonateItem},
    {"RemoveTradeRequest", RemoveTradeRequest},
    {"GetCorpChallengeEventData", GetCorpChallengeEventData},
    {"UpdateMemberStarContribution", UpdateMemberStarContribution},
});

}  // namespace
}  // namespace services
