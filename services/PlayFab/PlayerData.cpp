// What the backend keeps for players and for the title, by key, and the news.
#include <algorithm>

#include "engine/codecs/Base64.h"
#include "engine/codecs/Hash.h"
#include "services/PlayFab/EmbeddedPlayFab.h"

namespace services {
namespace {

// The order counts: the last two steps add a column to tables made further up. They and the plain
// CREATE TABLE of publisherData would fail if repeated on the same database, so a later change
// belongs at the end as a new step. Rows from before the time column get 0. Update fills its rows
// by position, which makes the column order player, key, value, public, time.
const Tables tables("PlayerData",
                    {"CREATE TABLE IF NOT EXISTS userData(player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE, key TEXT,"
                     " value TEXT NOT NULL, public INTEGER NOT NULL, PRIMARY KEY(player, key))",
                     "CREATE TABLE publisherData(player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE, key TEXT,"
                     " value TEXT NOT NULL, public INTEGER NOT NULL, PRIMARY KEY(player, key))",
                     "CREATE TABLE IF NOT EXISTS titleData(key TEXT PRIMARY KEY, value TEXT NOT NULL)",
                     "CREATE TABLE IF NOT EXISTS titleNews(id TEXT PRIMARY KEY, title TEXT, body TEXT, time INTEGER NOT NULL)",
                     "CREATE TABLE IF NOT EXISTS segments(player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE, segment TEXT,"
                     " PRIMARY KEY(player, segment))",
                     "CREATE TABLE IF NOT EXISTS events(id INTEGER PRIMARY KEY, player TEXT NOT NULL REFERENCES players(id)"
                     " ON DELETE CASCADE, name TEXT NOT NULL, body TEXT NOT NULL, time INTEGER NOT NULL)",
                     "ALTER TABLE userData ADD COLUMN time INTEGER NOT NULL DEFAULT 0",
                     "ALTER TABLE publisherData ADD COLUMN time INTEGER NOT NULL DEFAULT 0"});

constexpr size_t MOST_KEYS_AN_UPDATE = 10;
// Named arrays, because a string literal can't be a template argument for a const char*.
constexpr char USER_DATA[] = "userData", PUBLISHER_DATA[] = "publisherData";

// Serves both player data and publisher data, which differ only in their table. Another player's
// private records are left out without an error, so to the one who asks they look the same as keys
// that don't exist.
template <const char* TABLE>
GetUserDataResult Read(Caller& caller, const GetUserDataRequest& r) {
    const std::string& owner = r.PlayFabId.empty() ? caller.player : r.PlayFabId;
    GetUserDataResult result;
    const auto take = [&](const Database::Row& row) {
        // The columns are key, value, public and time, as in the SELECT below. The owner sees each
        // row, others only those whose public column isn't 0.
        if (owner == caller.player || row.Number(2))
            result.Data[row.Text(0)] = {row.Text(1), row.Number(2) != 0, engine::DateTime::FromTicks(row.Number(3))};
    };
    // SQL can't bind a table's name as a parameter, so it is joined into the text. It comes from
    // the template argument alone, while owner and key are bound.
    const std::string select = std::string("SELECT key, value, public, time FROM ") + TABLE + " WHERE player=?";
    // Without keys one query fetches the lot and the loop below does nothing. Otherwise there is
    // one query for each key, and a key named twice just fills the same entry again.
    if (r.Keys.empty()) caller.data.Query(select.c_str(), {owner}, take);
    for (const std::string& key : r.Keys) caller.data.Query((select + " AND key=?").c_str(), {owner, key}, take);
    return result;
}
// Changes only the caller's own records, whoever else may read them. Keys that the request doesn't
// mention stay as they are.
template <const char* TABLE>
UpdateUserDataResult Update(Caller& caller, const UpdateUserDataRequest& r) {
    // Writes and removals count together: 6 and 4 pass, 6 and 5 are refused. The check stands
    // ahead of the first write.
    if (r.Data.size() + r.KeysToRemove.size() > MOST_KEYS_AN_UPDATE) Refuse(InvalidParams, "No more than 10 keys can be changed at once");
    const std::string table(TABLE);
    // Replaces the whole row, so an existing key also takes on this request's permission and time.
    // A public record becomes private when it is written again with the default permission.
    for (const auto& [key, value] : r.Data)
        caller.data.Run(("INSERT OR REPLACE INTO " + table + " VALUES(?, ?, ?, ?, ?)").c_str(),
                        {caller.player, key, value, r.Permission == UserDataPermission::Public, caller.now.Ticks()});
    // Runs after the writes, so a key that is in both lists ends up removed.
    for (const std::string& key : r.KeysToRemove)
        caller.data.Run(("DELETE FROM " + table + " WHERE player=? AND key=?").c_str(), {caller.player, key});
    return {};
}

// Lays the stored rows over a copy of the backend's first title data, so a stored value wins. With
// first data A=1, B=2 and a stored A=5, the outcome is A=5, B=2, and asking for B alone leaves
// B=2.
std::map<std::string, std::string> ReadTitleData(Backend& backend, const std::vector<std::string>& keys) {
    auto data = backend.firstTitleData;
    backend.database.Query("SELECT key, value FROM titleData", {}, [&](const Database::Row& row) { data[row.Text(0)] = row.Text(1); });
    // Filters only after the merge, so that both sources are covered. A key that neither has is
    // simply absent.
    if (!keys.empty()) std::erase_if(data, [&](const auto& entry) { return std::ranges::find(keys, entry.first) == keys.end(); });
    return data;
}
GetTitleDataResult GetTitleData(Caller& caller, const GetTitleDataRequest& r) {
    GetTitleDataResult result;
    result.Data = ReadTitleData(caller.backend, r.Keys);
    return result;
}
// What the operators have written, and the asset's news, which each player gets on the same day of his own.
GetTitleNewsResult GetTitleNews(Caller& caller, const GetTitleNewsRequest& r) {
    GetTitleNewsResult result;
    caller.data.Query("SELECT id, title, body, time FROM titleNews", {}, [&](const Database::Row& row) {
        result.News.push_back({row.Text(0), row.Text(1), row.Text(2), engine::DateTime::FromTicks(row.Number(3))});
    });
    // The asset's news counts its days from here. For a player created on 1 March at 10:00, an
    // item of day 3 appears on 4 March at 10:00.
    engine::DateTime created;
    caller.data.Query("SELECT created FROM players WHERE id=?", {caller.player},
                      [&](const Database::Row& row) { created = engine::DateTime::FromTicks(row.Number(0)); });
    if (const engine::Json& table = ReadTable("News"); table.is_array())
        for (const engine::Json& one : table.get_array())
            if (const auto time = created + engine::TimeSpan(Number(one, "day") * engine::TimeSpan::PER_DAY); time <= caller.now)
                result.News.push_back({Text(one, "id"), Text(one, "title"), Text(one, "body"), time});
    // Oldest first. Being stable, the sort keeps the operators' items ahead of the asset's where
    // the times are equal.
    std::ranges::stable_sort(result.News, {}, &TitleNewsItem::Timestamp);
    // Drops from the front, so the newest stay: with 5 items and a Count of 3 the first 2 go. A
    // negative Count is taken as 0 and leaves none.
    if (std::ssize(result.News) > std::max(r.Count, 0)) result.News.erase(result.News.begin(), result.News.end() - std::max(r.Count, 0));
    return result;
}

GetPlayerSegmentsResult GetPlayerSegments(Caller& caller, const GetPlayerSegmentsRequest&) {
    GetPlayerSegmentsResult result;
    caller.data.Query("SELECT segment FROM segments WHERE player=?", {caller.player},
                      [&](const Database::Row& row) { result.Segments.push_back({row.Text(0)}); });
    return result;
}
WriteEventResponse WritePlayerEvent(Caller& caller, const WriteClientPlayerEventRequest& r) {
    if (r.EventName.empty()) Refuse(InvalidParams, "An event needs a name");
    engine::JsonMap body;
    for (const auto& [key, value] : r.Body) body[key] = value;
    // The id is left out, so the database assigns the next one.
    caller.data.Run("INSERT INTO events(player, name, body, time) VALUES(?, ?, ?, ?)",
                    {caller.player, r.EventName, engine::WriteJson(body), caller.now.Ticks()});
    // Like the reports of the analytics: the newest thousand.
    caller.data.Run("DELETE FROM events WHERE id <= (SELECT MAX(id) FROM events) - 1000");
    WriteEventResponse result;
    // The pruning spares the newest row: with a highest id of 1500 it deletes those up to 500. The
    // highest id is therefore still that of the event just written. The thousand are shared by all
    // players, not kept for each.
    caller.data.Query("SELECT MAX(id) FROM events", {}, [&](const Database::Row& row) { result.EventId = row.Text(0); });
    return result;
}

// Ties the name of a call to its handler. The user and publisher calls share their templates, so a
// change to Read or Update affects both kinds of data.
const Calls calls({
    {"GetUserData", Read<USER_DATA>},
    {"UpdateUserData", Update<USER_DATA>},
    {"GetUserPublisherData", Read<PUBLISHER_DATA>},
    {"UpdateUserPublisherData", Update<PUBLISHER_DATA>},
    {"GetTitleData", GetTitleData},
    {"GetTitleNews", GetTitleNews},
    {"GetPlayerSegments", GetPlayerSegments},
    {"WritePlayerEvent", WritePlayerEvent},
});

}  // namespace

// ---- What the operators do

void EmbeddedPlayFab::SetTitleData(const std::string& key, const std::string& value) {
    Storage().Run("INSERT OR REPLACE INTO titleData VALUES(?, ?)", {key, value});
}
// An empty list means everything. Both sources have to be emptied, since ReadTitleData would
// otherwise bring the first value back once the stored row is gone.
void EmbeddedPlayFab::ForgetTitleData(const std::vector<std::string>& keys) {
    if (keys.empty()) {
        session->backend->firstTitleData.clear();
        Storage().Run("DELETE FROM titleData");
    }
    for (const std::string& key : keys) {
        session->backend->firstTitleData.erase(key);
        Storage().Run("DELETE FROM titleData WHERE key=?", {key});
    }
}

// Stores each table under its own key, then an index of them, and the version last, so
// DatabaseVersion changes only after the tables are in. Tables from an earlier publication that
// are missing now keep their rows but drop out of the index.
void EmbeddedPlayFab::PublishTables(const std::string& version, const std::map<std::string, std::string>& published) {
    const auto hashOf = [](std::string_view text) { return engine::EncodeBase64(engine::Sha1(text)); };
    engine::JsonList entries;
    std::string hashes;
    for (const auto& [key, text] : published) {
        SetTitleData(key, text);
        entries.push_back(engine::JsonMap{{"key", key}, {"version", engine::JsonMap{{"version", 1}}}, {"hash", hashOf(text)}});
        // The map is sorted by key, so the same tables give the same joined hashes, and thus the
        // same overall hash. The version in each entry is fixed at 1, which leaves the hash to
        // show that a table has changed.
        hashes += hashOf(text);
    }
    SetTitleData("VersionInfo", engine::WriteJson(engine::JsonMap{
                                    {"databaseVersionSerialized", version}, {"entries", entries}, {"hash", hashOf(hashes)}}));
    SetTitleData("DatabaseVersion", version);
}
void EmbeddedPlayFab::AddToSegment(const std::string& playerId, const std::string& segmentId) {
    // The primary key covers player and segment, so adding a player twice changes nothing.
    Storage().Run("INSERT OR IGNORE INTO segments VALUES(?, ?)", {playerId, segmentId});
}
void EmbeddedPlayFab::AddNews(const TitleNewsItem& news) {
    // News with an id that is already stored replaces the old item, which makes this the way to
    // edit one too.
    Storage().Run("INSERT OR REPLACE INTO titleNews VALUES(?, ?, ?, ?)",
                  {news.NewsId, news.Title, news.Body, engine::DateTime(news.Timestamp).Ticks()});
}

}  // namespace services
