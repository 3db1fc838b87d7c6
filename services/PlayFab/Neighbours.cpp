// The neighbours' table tells who they are, and how often a day each does what. Their time goes in turns of ten minutes, each with a seed
// of its own: the same world and the same clock give the same life, however often somebody looks.
#include "services/PlayFab/Neighbours.h"

#include <algorithm>
#include <cmath>

#include "engine/codecs/Hash.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "services/Chat/EmbeddedChat.h"
#include "services/PlayFab/Groups.h"
#include "services/PlayFab/Mailbox.h"
#include "services/RealtimeDatabase/Tree.h"

namespace services {
namespace {

const Tables tables("Neighbours",
                    {"CREATE TABLE neighbours(player TEXT PRIMARY KEY)", "CREATE TABLE neighbourhood(lastTurn INTEGER NOT NULL)",
                     "ALTER TABLE neighbours ADD COLUMN cardsGiven INTEGER NOT NULL DEFAULT 0",
                     // They move in anew, with parks that are worth what players reach.
                     "DELETE FROM neighbours", "DELETE FROM neighbourhood"});

constexpr engine::TimeSpan TURN(10 * engine::TimeSpan::PER_MINUTE);
constexpr int64_t TURNS_A_DAY = engine::TimeSpan::PER_DAY / TURN.Ticks(), MOST_TURNS = 3 * TURNS_A_DAY;  // who was away longer misses some
constexpr int64_t HIGHEST_LEVEL = 60, FIRST_RANKED_LEVEL = 5, LARGEST_CORPORATION = 12;

// One of them for one turn. He calls the backend as any player does, and has no right that others lack.
struct Neighbour {
    Caller caller;
    const engine::Json& table;   // of all neighbours
    const engine::Json& habits;  // his own row
    engine::Random random;

    std::string name() const { return Text(habits, "name"); }
    std::string Pick(const engine::Json& list) {
        const engine::JsonList& texts = list.as_array();
        return std::string(texts[static_cast<size_t>(random.Range(0, static_cast<int32_t>(texts.size())))].as_string());
    }
    // In the language of who plays here, and if possible nothing that was said lately.
    std::string FindWords(const char* list, const std::string& group) {
        const engine::Json& talk = table.at("talk");
        const std::string language = First("SELECT substr(language, 1, 2) FROM devices WHERE language!='' ORDER BY player", {});
        const engine::Json* const known = engine::Find(talk, language.c_str());
        const engine::Json& texts = (known ? *known : talk.at("en")).at(list);
        std::string text = Pick(texts);
        for (int attempt = 0; attempt < 5 && !First("SELECT 1 FROM chat WHERE channel=? AND instr(text, ?)>0", {group, text}).empty();
             ++attempt)
            text = Pick(texts);
        return text;
    }
    // What the query gives in its first column, e.g. players. Sorted by names and times, since ids differ from world to world.
    std::vector<std::string> List(const char* sql, std::initializer_list<Database::Value> values) {
        std::vector<std::string> texts;
        caller.data.Query(sql, values, [&](const Database::Row& row) { texts.push_back(row.Text(0)); });
        return texts;
    }
    std::string First(const char* sql, std::initializer_list<Database::Value> values) {
        const auto texts = List(sql, values);
        return texts.empty() ? "" : texts.front();
    }
    int64_t Statistic(const char* statistic) {
        return std::atoll(
            First("SELECT value FROM statistics WHERE name=? AND version=0 AND player=?", {statistic, caller.player}).c_str());
    }
    int64_t CardsGiven() { return std::atoll(First("SELECT cardsGiven FROM neighbours WHERE player=?", {caller.player}).c_str()); }
    std::string Group() { return GroupOf(caller.data, caller.player); }
    // His group, if somebody real is in it: among themselves they need not bother.
    std::string GroupWithPlayers() {
        return First(
            "SELECT groupId FROM groupMembers WHERE player=? AND EXISTS(SELECT 1 FROM groupMembers others"
            " WHERE others.groupId=groupMembers.groupId AND others.player NOT IN (SELECT player FROM neighbours))",
            {caller.player});
    }
};

std::string IdOf(const std::string& name) { return engine::ToUpperHex(engine::Sha1("neighbour " + name)).substr(0, 16); }

// ---- What everybody sees of them

// In thousands, as the leaderboards count. Beginners take no part.
int32_t AsScore(int64_t level, double parkValue) {
    return level < FIRST_RANKED_LEVEL ? -1 : static_cast<int32_t>(std::min(parkValue / 1000, 2e9));
}
std::string BoardOf(int64_t level) { return "Level" + std::to_string(level) + "ParkValue"; }

void ShowProgress(Neighbour& me, int64_t level, int64_t parkValue) {
    const bool isVip = engine::Find(me.habits, "vip") != nullptr;
    const int32_t score = AsScore(level, static_cast<double>(parkValue));
    Order(me.caller, "UpdatePlayerStatistics",
          UpdatePlayerStatisticsRequest{
              {{"ParkValue", score}, {BoardOf(level), score}, {"PlayerLevel", static_cast<int32_t>(level)}, {"IsVIP", isVip}}});
    const engine::JsonMap information{{"playerName", me.name()},
                                      {"hasCustomNickname", true},
                                      {"playerLevel", level},
                                      {"parkValueUL", parkValue},
                                      {"mainParkValue", parkValue},
                                      {"VIP", isVip},
                                      {"totalCorpCardsDonated", me.CardsGiven()}};
    Order(me.caller, "UpdateUserData",
          UpdateUserDataRequest{{{"PlayerBasicInfoSaveData.gd0", engine::WriteJson(information)}}, {}, UserDataPermission::Public});
}

// What a player's park is worth on his way through the levels, by the table's pairs of both. Between them it grows evenly.
double ParkValueAt(const engine::Json& table, double level) {
    const engine::JsonList& steps = table.at("parkValues").as_array();
    const auto at = [&](size_t step, size_t column) { return steps[step].as_array()[column].to_number<double>(); };
    size_t next = 1;
    while (next + 1 < steps.size() && at(next, 0) < level) ++next;
    const double share = (level - at(next - 1, 0)) / (at(next, 0) - at(next - 1, 0));
    return at(next - 1, 1) * std::pow(at(next, 1) / at(next - 1, 1), share);
}
// Each level has a board of its own, where everybody stays with the park that he had then. So there is always somebody before and behind
// who comes by: some left a level early, others late, each a share of this span after the one before, round and round.
void LeaveMarks(Neighbour& me, int64_t level) {
    constexpr double EARLIEST = -1.6, LATEST = 1.6;  // levels
    constexpr double APART = 0.618;
    const engine::JsonList& all = me.table.at("neighbours").as_array();
    const double place = static_cast<double>(&all.back() - &me.habits) * APART;
    UpdatePlayerStatisticsRequest marks;
    for (int64_t passed = FIRST_RANKED_LEVEL; passed < level; ++passed) {
        const double left = static_cast<double>(passed) + EARLIEST + (LATEST - EARLIEST) * (place - std::floor(place));
        marks.Statistics.push_back({BoardOf(passed), AsScore(passed, ParkValueAt(me.table, left))});
    }
    Order(me.caller, "UpdatePlayerStatistics", marks);
}

// The search index, which each member's game keeps up to date: the neighbours' entries in it, and the sums over all.
void ShowInSearch(Neighbour& me, const std::string& group) {
    const std::string name = me.First("SELECT name FROM groups WHERE id=?", {group});
    if (name.empty()) return WriteTree(me.caller.data, "CorpDB/" + group, nullptr);  // the last one has left
    engine::Json record = ReadTree(me.caller.data, "CorpDB/" + group);
    if (!record.is_object()) record = engine::JsonMap();
    engine::JsonMap& fields = record.get_object();
    engine::JsonList members;
    if (const engine::Json* const known = engine::Find(record, "Members"); known && known->is_array())
        for (const engine::Json& member : known->get_array())
            if (me.First("SELECT 1 FROM neighbours WHERE player=?", {Text(member, "PlayfabID")}).empty()) members.push_back(member);
    me.caller.data.Query(
        "SELECT player, l.value, p.value FROM groupMembers JOIN neighbours USING(player)"
        " JOIN statistics l USING(player) JOIN statistics p USING(player) WHERE groupId=? AND l.name='PlayerLevel' AND p.name='ParkValue'",
        {group}, [&](const Database::Row& row) {
            members.push_back(engine::JsonMap{
                {"PlayfabID", row.Text(0)}, {"PlayerLevel", row.Number(1)}, {"ParkValue", std::max<int64_t>(row.Number(2), 0) * 1000}});
        });
    int64_t levels = 0, parkValues = 0;
    for (const engine::Json& member : members) {
        levels += Number(member, "PlayerLevel");
        parkValues += Number(member, "ParkValue");
    }
    const auto count = static_cast<int64_t>(members.size());
    fields["CorpID"] = group;
    fields["CorpName"] = name;
    fields["MemberCount"] = count;
    fields["AveragePlayerLevel"] = count ? levels / count : 0;
    fields["AverageParkValue"] = count ? parkValues / count : 0;
    fields["CorpData"] =
        engine::ParseJson(me.First("SELECT value FROM groupObjects WHERE groupId=? AND name='CorporationData'", {group})).value_or(nullptr);
    fields["Members"] = members;
    WriteTree(me.caller.data, "CorpDB/" + group, record);
}

// ---- Habits

void AcceptFriends(Neighbour& me) {
    for (const std::string& friendId : me.List("SELECT sender FROM friendRequests WHERE receiver=? AND expires>? ORDER BY time",
                                               {me.caller.player, me.caller.now.Ticks()}))
        Run(me.caller, "AcceptFriendRequest", engine::JsonMap{{"friendId", friendId}});
}
// Asks somebody whom he has never asked.
void Welcome(Neighbour& me) {
    const std::string player = me.First(
        "SELECT player FROM identities WHERE player NOT IN (SELECT receiver FROM friendRequests WHERE sender=?)"
        " AND player NOT IN (SELECT friend FROM friends WHERE player=?) ORDER BY identity",
        {me.caller.player, me.caller.player});
    if (player.empty()) return;
    Run(me.caller, "AddFriendRequest", engine::JsonMap{{"friendId", player}, {"requestLimit", 50}, {"requestTimeOut", 7 * 24 * 3'600'000}});
}
// Who has not opened the last one yet gets no other: after a long absence there would be hundreds.
void SendGift(Neighbour& me) {
    const auto friends = me.List(
        "SELECT friend FROM friends JOIN players ON id=friend WHERE player=? AND friend NOT IN (SELECT player FROM neighbours)"
        " AND friend NOT IN (SELECT player FROM items WHERE annotation=? AND uses>0) ORDER BY name",
        {me.caller.player, me.caller.player});
    if (friends.empty()) return;
    const std::string& target = friends[static_cast<size_t>(me.random.Range(0, static_cast<int32_t>(friends.size())))];
    Run(me.caller, "GiftCardPack", engine::JsonMap{{"TargetPlayerID", target}});
}

void Say(Neighbour& me, const char* list);
void AskForCards(Neighbour& me);

// By the rules that the game has for all: the level for corporations, and what this one asks for.
// Who was sent away once needs an invitation.
bool MayJoin(Neighbour& me, const std::string& group) {
    const auto rules =
        engine::ParseJson(me.First("SELECT value FROM groupObjects WHERE groupId=? AND name='CorporationData'", {group})).value_or(nullptr);
    return me.Statistic("PlayerLevel") >= Number(rules, "MinPlayerLevel") &&
           me.Statistic("ParkValue") * 1000 >= Number(rules, "MinParkValue") &&
           me.First("SELECT 1 FROM groupRefusals WHERE groupId=? AND player=?", {group, me.caller.player}).empty();
}
std::string FindCorporation(Neighbour& me) {
    for (const std::string& group : me.List("SELECT DISTINCT groupId FROM groupMembers JOIN groups ON groups.id=groupId"
                                            " WHERE player NOT IN (SELECT player FROM neighbours) ORDER BY name",
                                            {}))
        if (MayJoin(me, group)) return group;
    return "";
}

// Follows an invitation, or looks for a corporation in which somebody real is. One that players have left is left too.
void LookForCorporation(Neighbour& me) {
    const std::string old = me.Group();
    if (me.Statistic("PlayerLevel") < Number(me.table, "corporationsFromLevel") || !me.GroupWithPlayers().empty()) return;
    const std::string invitation = me.First("SELECT groupId FROM groupInvitations WHERE player=? AND expires>? ORDER BY expires",
                                            {me.caller.player, me.caller.now.Ticks()});
    const std::string group = invitation.empty() ? FindCorporation(me) : invitation;
    if (group.empty()) return;
    if (!old.empty()) {
        LeaveGroup(me.caller, me.caller.player);
        ShowInSearch(me, old);
    }
    if (!invitation.empty())
        Order(me.caller, "AcceptGroupInvitation", AcceptGroupInvitationRequest{{group, "group"}});
    else
        Run(me.caller, "JoinGroup",
            engine::JsonMap{{"groupID", group}, {"maxMembersAllowed", LARGEST_CORPORATION}, {"expirationTime", 72}});
    if (!IsMember(me.caller.data, group, me.caller.player)) return;
    ShowInSearch(me, group);
    Say(me, "hellos");
    AskForCards(me);
}

// Also where only neighbours are: who comes new finds a corporation that is lived in.
void Say(Neighbour& me, const char* list) {
    const std::string group = me.Group();
    if (group.empty()) return;
    std::string id = "00000000-0000-4000-8000-000000000000";
    for (char& digit : id)
        if (digit == '0') digit = "0123456789abcdef"[me.random.Range(0, 16)];
    const engine::JsonMap message{{"messageID", id},
                                  {"senderID", me.caller.player},
                                  {"senderNickname", me.name()},
                                  {"chatMessageType", 1},
                                  {"message", me.FindWords(list, group)},
                                  {"timestamp", me.caller.now.Ticks()},
                                  {"corpRank", me.First("SELECT role FROM groupMembers WHERE player=?", {me.caller.player})},
                                  {"chatMessageParams", engine::JsonList()}};
    AddToChat(me.caller.data, group, {me.caller.player, engine::WriteJson(message)}, me.caller.now);
    // As each member's game does with its own lines.
    const std::string history = "CorpChatHistory/" + group;
    const engine::Json count = ReadTree(me.caller.data, history + "/messageCount");
    WriteTree(me.caller.data, history + "/chatHistory/" + id, message);
    constexpr int64_t MOST = 1'000'000;  // whatever somebody has written there
    WriteTree(me.caller.data, history + "/messageCount", std::clamp<int64_t>(count.is_int64() ? count.get_int64() : 0, 0, MOST) + 1);
}
void Chat(Neighbour& me) { Say(me, "lines"); }

// ---- Who leads a corporation looks after its door

void WriteLetter(Neighbour& me, const std::string& player, int64_t type, const char* title) {
    const std::string group = me.Group();
    const engine::JsonMap content{
        {"senderID", me.caller.player},
        {"senderNickname", me.name()},
        {"groupID", group},
        {"corpData", me.First("SELECT value FROM groupObjects WHERE groupId=? AND name='CorporationData'", {group})}};
    Run(me.caller, "SendMessage",
        engine::JsonMap{{"playerID", player}, {"messageType", type}, {"title", title}, {"content", engine::WriteJson(content)}});
}
void OpenDoor(Neighbour& me) {
    for (const std::string& player : me.List("SELECT player FROM groupApplications WHERE groupId=? AND expires>? ORDER BY expires",
                                             {me.Group(), me.caller.now.Ticks()})) {
        Run(me.caller, "AcceptGroupApplication", engine::JsonMap{{"groupId", me.Group()}, {"newMemberID", player}});
        WriteLetter(me, player, APPLICATION_ACCEPTED, "view__clan__title__request_accepted");
        ShowInSearch(me, me.Group());
    }
}
// Somebody real who has the level for corporations, and neither one nor an invitation.
void InviteNewcomer(Neighbour& me) {
    const std::string player = me.First(
        "SELECT player FROM statistics WHERE name='PlayerLevel' AND value>=? AND player NOT IN (SELECT player FROM neighbours)"
        " AND player NOT IN (SELECT player FROM groupMembers) AND player NOT IN (SELECT player FROM groupInvitations WHERE expires>?)"
        " ORDER BY player",
        {Number(me.table, "corporationsFromLevel"), me.caller.now.Ticks()});
    if (player.empty()) return;
    Order(me.caller, "InviteToGroup", InviteToGroupRequest{{me.Group(), "group"}, EntityOf(player)});
    WriteLetter(me, player, INVITATION, "view__clan__title__invitation");
}

// ---- Cards and stars

void AskForCards(Neighbour& me) {
    const std::string group = me.Group();
    if (group.empty() || !me.First("SELECT 1 FROM cardRequests WHERE player=? AND time>?",
                                   {me.caller.player, (me.caller.now - engine::TimeSpan(8 * engine::TimeSpan::PER_HOUR)).Ticks()})
                              .empty())
        return;
    Run(me.caller, "CreateTradeRequest",
        engine::JsonMap{{"sharedGroupId", group}, {"itemID", me.Pick(me.table.at("cards"))}, {"amount", me.random.Range(4, 11)}});
}
void DonateCards(Neighbour& me) {
    const std::string group = me.GroupWithPlayers();
    const std::string requester = me.First(
        "SELECT player FROM cardRequests JOIN groupMembers USING(player) WHERE groupId=? AND donated<amount AND player!=?"
        " ORDER BY player IN (SELECT player FROM neighbours), time",
        {group, me.caller.player});
    if (requester.empty()) return;
    const int64_t amount = me.random.Range(1, 3);
    Run(me.caller, "DonateItem",
        engine::JsonMap{{"sharedGroupId", group},
                        {"tradeRequestID", requester},
                        {"tradeItemID", me.First("SELECT item FROM cardRequests WHERE player=?", {requester})},
                        {"amount", amount}});
    me.caller.data.Run("UPDATE neighbours SET cardsGiven=cardsGiven+? WHERE player=?", {amount, me.caller.player});
}
// To the challenge that members looked at last.
void AddStars(Neighbour& me) {
    const std::string group = me.GroupWithPlayers();
    const std::string event = me.First("SELECT eventId FROM challengeStars WHERE groupId=? ORDER BY rowid DESC", {group});
    if (event.empty()) return;
    const int64_t stars = std::atoll(
        me.First("SELECT stars FROM challengeStars WHERE groupId=? AND eventId=? AND player=?", {group, event, me.caller.player}).c_str());
    Run(me.caller, "UpdateMemberStarContribution",
        engine::JsonMap{{"groupId", group}, {"eventId", event}, {"starContribution", stars + me.random.Range(1, 6)}});
}

void PlayMiniGame(Neighbour& me) {
    Order(me.caller, "UpdatePlayerStatistics", UpdatePlayerStatisticsRequest{{{"MiniGameEvent", me.random.Range(2, 25)}}});
}
void Build(Neighbour& me) {
    const int64_t level = me.Statistic("PlayerLevel"), thousands = std::max<int64_t>(me.Statistic("ParkValue"), 4);
    ShowProgress(me, std::min<int64_t>(level + (me.random.Range(0, 10) == 0), HIGHEST_LEVEL),
                 1000 * (thousands + 1 + thousands * me.random.Range(0, 3) / 100));
    if (const std::string group = me.Group(); !group.empty()) ShowInSearch(me, group);
    // Gifts and mail are opened, whatever is in them.
    me.caller.data.Run("DELETE FROM items WHERE player=?", {me.caller.player});
    me.caller.data.Run("DELETE FROM mails WHERE player=?", {me.caller.player});
}

const struct {
    const char* name;  // in the table, where it has the times a day
    void (*act)(Neighbour&);
} HABITS[] = {
    {"accepts", AcceptFriends}, {"welcomes", Welcome},       {"gifts", SendGift},   {"joins", LookForCorporation}, {"chats", Chat},
    {"opens", OpenDoor},        {"invites", InviteNewcomer}, {"asks", AskForCards}, {"donates", DonateCards},      {"stars", AddStars},
    {"plays", PlayMiniGame},    {"builds", Build},
};

// ---- Time

// A refusal is no news: a group was full, or a friend had changed his mind.
void Try(Neighbour& me, void (*act)(Neighbour&)) {
    try {
        act(me);
    } catch (const PlayFabError&) {
    } catch (const ScriptExecutionError&) {
    }
}

void MoveIn(Neighbour& me) {
    me.caller.data.Run("INSERT OR IGNORE INTO neighbours(player) VALUES(?)", {me.caller.player});
    me.caller.data.Run("INSERT OR IGNORE INTO players(id, name, country, created, lastLogin) VALUES(?, ?, 'CA', ?, ?)",
                       {me.caller.player, me.name() + "#", me.caller.now.Ticks(), me.caller.now.Ticks()});
    const int64_t level = std::max(Number(me.habits, "level"), me.Statistic("PlayerLevel"));
    ShowProgress(me, level, std::max(Number(me.habits, "parkValue"), 1000 * me.Statistic("ParkValue")));
    LeaveMarks(me, level);
    const std::string corporation = Text(me.habits, "corporation");
    if (corporation.empty()) return;
    std::string group = me.First("SELECT id FROM groups WHERE name=?", {corporation});
    if (group.empty()) {
        group = Ask<CreateGroupResponse>(me.caller, "CreateGroup", CreateGroupRequest{corporation}).Group.Id;
        Order(me.caller, "CreateRole", CreateGroupRoleRequest{{group, "group"}, "vp", "VP"});
        for (const engine::Json& data : me.table.at("corporations").as_array())
            if (Text(data, "CorpName") == corporation)
                Order(me.caller, "SetObjects", SetObjectsRequest{{group, "group"}, {{"CorporationData", engine::WriteJson(data)}}});
    } else {
        Run(me.caller, "JoinGroup", engine::JsonMap{{"groupID", group}});
    }
    ShowInSearch(me, group);
}

void Live(Backend& backend, const engine::Json& table, int64_t turn) {
    const auto now = engine::DateTime::FromTicks(turn * TURN.Ticks());
    uint64_t number = 0;
    for (const engine::Json& habits : table.at("neighbours").as_array()) {
        Neighbour me{
            {backend, IdOf(Text(habits, "name")), now}, table, habits, engine::Random(static_cast<uint64_t>(turn) * 1000 + ++number)};
        if (me.First("SELECT 1 FROM neighbours WHERE player=?", {me.caller.player}).empty()) {
            Try(me, MoveIn);
            continue;
        }
        for (const auto& habit : HABITS) {
            const engine::Json* const timesADay = engine::Find(habits, habit.name);
            if (timesADay && me.random.Value() * static_cast<double>(TURNS_A_DAY) < timesADay->to_number<double>()) Try(me, habit.act);
        }
    }
}

// Whoever real has the last word in a chat is answered within some minutes, and who has just come in is greeted. One of them does it.
void AnswerPlayers(Backend& backend, const engine::Json& table, int64_t minute) {
    constexpr int64_t TYPED = 1, HAS_JOINED = 5;  // the chat's kinds of lines
    const auto now = engine::DateTime::FromTicks(minute * engine::TimeSpan::PER_MINUTE);
    std::vector<std::pair<std::string, std::string>> lines;
    backend.database.Query(
        "SELECT channel, text FROM chat WHERE id IN (SELECT MAX(id) FROM chat GROUP BY channel) AND time>? AND time<?"
        " AND sender NOT IN (SELECT player FROM neighbours)",
        {(now - engine::TimeSpan(engine::TimeSpan::PER_HOUR)).Ticks(), now.Ticks()},
        [&](const Database::Row& row) { lines.emplace_back(row.Text(0), row.Text(1)); });
    const engine::JsonList& neighbours = table.at("neighbours").as_array();
    engine::Random random(static_cast<uint64_t>(minute));
    for (const auto& [group, text] : lines) {
        const int64_t kind = Number(engine::ParseJson(text).value_or(nullptr), "chatMessageType");
        if (kind != TYPED && kind != HAS_JOINED) continue;
        const auto first = static_cast<size_t>(random.Range(0, static_cast<int32_t>(neighbours.size())));
        for (size_t i = 0; i < neighbours.size(); ++i) {
            const engine::Json& habits = neighbours[(first + i) % neighbours.size()];
            Neighbour me{{backend, IdOf(Text(habits, "name")), now}, table, habits, random};
            if (me.Group() != group) continue;
            Say(me, kind == HAS_JOINED ? "greetings" : "answers");
            if (kind == HAS_JOINED) Try(me, AskForCards);  // so that there is something to do
            break;
        }
    }
}

}  // namespace

void CatchUp(Backend& backend) {
    const int64_t minute = backend.now().Ticks() / engine::TimeSpan::PER_MINUTE, turn = backend.now().Ticks() / TURN.Ticks();
    if (!backend.hasNeighbours || minute <= backend.neighboursKnownUntil) return;
    backend.neighboursKnownUntil = minute;
    const engine::Json& table = ReadTable("Neighbours");
    if (!table.is_object()) return;
    try {
        backend.database.Together([&] {
            int64_t last = 0;
            backend.database.Query("SELECT lastTurn FROM neighbourhood", {}, [&](const Database::Row& row) { last = row.Number(0); });
            if (!last) {
                Live(backend, table, turn);
                backend.database.Run("INSERT INTO neighbourhood VALUES(?)", {turn});
                return;
            }
            for (int64_t next = std::max(last + 1, turn - MOST_TURNS); next <= turn; ++next) Live(backend, table, next);
            if (turn > last) backend.database.Run("UPDATE neighbourhood SET lastTurn=?", {turn});
            AnswerPlayers(backend, table, minute);
        });
    } catch (const std::exception& error) {
        engine::LogError(std::string("the neighbours' table can't be followed: ") + error.what());
    }
}

}  // namespace services
