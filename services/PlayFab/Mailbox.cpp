// The players' mailboxes. Everybody may write to anybody, and reads and deletes only what is his own, whatever player a request names.
#include "services/PlayFab/Mailbox.h"

namespace services {
namespace {

// Keeps the letters as rows that belong to their receiver, and offers the client functions to
// send, list, mark and delete them. Sending ends in Deliver, which stores the letter and then
// clears out old ones, so a mailbox is trimmed only when something arrives. Ids grow and are not
// used again, so their order is the order of delivery, and a repeated delete can't hit a newer
// letter. `seen` stays NULL until the letter is read.
const Tables tables(
    "Mailbox", {"CREATE TABLE mails(id INTEGER PRIMARY KEY AUTOINCREMENT, player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE,"
                " type INTEGER NOT NULL, title TEXT NOT NULL, content TEXT NOT NULL, delivered INTEGER NOT NULL, seen INTEGER)"});

constexpr int MOST_KEPT = 200;  // a player; the oldest go first. Letters with cards don't count, and hold for
constexpr engine::TimeSpan CARDS_HOLD(30 * engine::TimeSpan::PER_DAY);

engine::Json SendMessage(Caller& caller, const engine::Json& arguments) {
    const std::string player = Text(arguments, "playerID"), content = Text(arguments, "content");
    if (!PlayerExists(caller, player)) RefuseFunction("User not found", "CloudScriptAPIRequestError");
    const auto record = engine::ParseJson(content);
    // The content is parsed only for this check and is stored as it came. If it isn't JSON or
    // names no sender, it passes.
    const std::string sender = record ? Text(*record, "senderID") : "";
    if (!sender.empty() && sender != caller.player) RefuseFunction("The message names another sender");
    const int64_t type = Number(arguments, "messageType");
    // Letters of this type are exempt from MOST_KEPT, so players can't send them. Server code
    // reaches Deliver directly.
    if (type == CARDS_RECEIVED) RefuseFunction("Only a donation brings cards");
    Deliver(caller, player, type, Text(arguments, "title"), content);
    return true;
}
engine::Json GetUserMessages(Caller& caller, const engine::Json&) {
    engine::JsonList messages;
    caller.data.Query("SELECT id, type, title, content, delivered, seen FROM mails WHERE player=? ORDER BY id DESC", {caller.player},
                      [&](const Database::Row& row) {
                          // Whether a letter is read follows from `seen` having a value; there is
                          // no separate flag.
                          messages.push_back(engine::JsonMap{{"messageID", row.Number(0)},
                                                             {"messageType", row.Number(1)},
                                                             {"isRead", !row.IsNone(5)},
                                                             {"messageTitle", row.Text(2)},
                                                             {"messageContent", row.Text(3)},
                                                             {"timeDelivered", row.Text(4)},
                                                             {"timeSeen", row.Text(5)}});
                      });
    return engine::JsonMap{{"receivedMessages", messages}};
}
engine::Json SetMessageAsRead(Caller& caller, const engine::Json& arguments) {
    // IFNULL keeps the time of the first reading when the call is repeated. An id that isn't the
    // player's changes nothing and is still answered with true.
    caller.data.Run("UPDATE mails SET seen=IFNULL(seen, ?) WHERE id=? AND player=?",
                    {caller.now.UnixMilliseconds(), Number(arguments, "messageID"), caller.player});
    return true;
}

// Both answer the id of a message that is gone now. It may have been gone before.
engine::Json Delete(Caller& caller, int64_t id) {
    caller.data.Run("DELETE FROM mails WHERE id=? AND player=?", {id, caller.player});
    return id;
}
engine::Json DeleteMessage(Caller& caller, const engine::Json& arguments) { return Delete(caller, Number(arguments, "messageToDeleteID")); }
engine::Json DeleteMessages(Caller& caller, const engine::Json& arguments) {
    const engine::Json* const ids = engine::Find(arguments, "messagesToDelete");
    // Without a list the answer is -1, and for an empty one 0. Entries that aren't whole numbers
    // are skipped: 5, "x", 9 deletes 5 and 9 and answers 9.
    if (!ids || !ids->is_array()) return -1;
    engine::Json last = 0;
    for (const engine::Json& id : ids->get_array())
        if (id.is_int64()) last = Delete(caller, id.get_int64());
    return last;
}

const Functions functions({
    {"SendMessage", SendMessage},
    {"GetUserMessages", GetUserMessages},
    {"SetMessageAsRead", SetMessageAsRead},
    {"DeleteMessage", DeleteMessage},
    {"DeleteMessages", DeleteMessages},
});

}  // namespace

void Deliver(Caller& caller, const std::string& player, int64_t type, const std::string& title, const std::string& content) {
    caller.data.Run("INSERT INTO mails(player, type, title, content, delivered) VALUES(?, ?, ?, ?, ?)",
                    {player, type, title, content, caller.now.UnixMilliseconds()});
    // Runs after the insert, so the new letter is among those counted. A player with 200 ordinary
    // letters who gets another loses the one with the lowest id. Both conditions on the type are
    // needed: the inner one keeps card letters from taking up places, the outer one from being
    // deleted here.
    caller.data.Run(
        "DELETE FROM mails WHERE player=? AND type!=? AND id NOT IN"
        " (SELECT id FROM mails WHERE player=? AND type!=? ORDER BY id DESC LIMIT ?)",
        {player, CARDS_RECEIVED, player, CARDS_RECEIVED, MOST_KEPT});
    // Card letters go by age alone, however many there are. `delivered` is in Unix milliseconds,
    // so the limit must be too.
    caller.data.Run("DELETE FROM mails WHERE player=? AND type=? AND delivered<?",
                    {player, CARDS_RECEIVED, (caller.now - CARDS_HOLD).UnixMilliseconds()});
}

}  // namespace services
