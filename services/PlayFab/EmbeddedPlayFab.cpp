#include "services/PlayFab/EmbeddedPlayFab.h"

#include <algorithm>
#include <optional>
#include <random>

#include "engine/codecs/Base64.h"
#include "engine/codecs/Hash.h"
#include "engine/core/Log.h"
#include "engine/records/Json.h"
#include "engine/resources/Assets.h"

namespace services {
namespace {

// Only ever added to: the file counts how many it has seen.
const std::vector<const char*> SCHEMA = {
    "CREATE TABLE IF NOT EXISTS players(id TEXT PRIMARY KEY, name TEXT NOT NULL DEFAULT '', country TEXT NOT NULL DEFAULT '',"
    " created INTEGER NOT NULL, lastLogin INTEGER NOT NULL, spentCents INTEGER NOT NULL DEFAULT 0)",
    "CREATE TABLE IF NOT EXISTS identities(kind TEXT, identity TEXT, player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE,"
    " PRIMARY KEY(kind, identity))",
    "CREATE TABLE IF NOT EXISTS userData(player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE, key TEXT, value TEXT NOT NULL,"
    " public INTEGER NOT NULL, PRIMARY KEY(player, key))",
    "CREATE TABLE IF NOT EXISTS titleData(key TEXT PRIMARY KEY, value TEXT NOT NULL)",
    "CREATE TABLE IF NOT EXISTS titleNews(id TEXT PRIMARY KEY, title TEXT, body TEXT, time INTEGER NOT NULL)",
    "CREATE TABLE IF NOT EXISTS segments(player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE, segment TEXT,"
    " PRIMARY KEY(player, segment))",
    "CREATE TABLE IF NOT EXISTS statistics(player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE, name TEXT,"
    " value INTEGER NOT NULL, PRIMARY KEY(player, name))",
    "DELETE FROM titleData",  // once all of them, now only what differs from the asset
    "CREATE TABLE IF NOT EXISTS events(id INTEGER PRIMARY KEY, player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE,"
    " name TEXT NOT NULL, body TEXT NOT NULL, time INTEGER NOT NULL)",
};

constexpr size_t MOST_KEYS_AN_UPDATE = 10;

PlayFabError MakeError(int code, int http, const char* endpoint, std::string message) {
    PlayFabError error;
    error.Error = code;
    error.HttpCode = http;
    error.ApiEndpoint = endpoint;
    error.ErrorMessage = std::move(message);
    return error;
}

// What the game is told when the database refuses something: neither "there is no such data" nor "it is kept" would be true.
PlayFabError Unavailable() { return MakeError(ServiceUnavailable, 503, "", "The data can't be reached"); }

std::string NewPlayerId() {
    std::random_device source;
    std::string id;
    while (id.size() < 16) id += "0123456789ABCDEF"[source() % 16];
    return id;
}

}  // namespace

EmbeddedPlayFab::EmbeddedPlayFab(const std::string& file, std::function<engine::DateTime()> clock) : database(file), now(std::move(clock)) {
    database.SetSchema(SCHEMA);
    ReadFirstTitleData();
    AddCloudFunctions();
}

void EmbeddedPlayFab::ReadFirstTitleData() {
    const auto text = engine::Assets::ReadFile("Backend/TitleData.json");
    if (!text) return;
    std::string error;
    const auto values = engine::ParseJson(*text, &error);
    if (!values || !values->is_object()) return engine::LogError("The backend's first title data is no map: " + error);
    for (const auto& [key, value] : values->get_object())
        firstTitleData[key] = value.is_string() ? std::string(value.get_string()) : engine::WriteJson(value);
}

// Every call has this shape: the work is done when the answer leaves, so a slow or offline backend has not seen the request yet. It is done
// for whoever was logged in when the request was sent, as a whole or not at all.
template <class Request, class Result>
void EmbeddedPlayFab::Serve(const char* endpoint, Access access, const Request& request, Success<Result> succeeded, Failure failed,
                            Result (EmbeddedPlayFab::*work)(const Request&)) {
    mood.Answer([=, caller = player, this](Outcome outcome) {
        if (outcome == Outcome::Offline) {
            failed(MakeError(ConnectionError, 0, endpoint, "Cannot connect to destination host"));
        } else if (outcome == Outcome::Failed) {
            failed(MakeError(ServiceUnavailable, 503, endpoint, "The service is not available"));
        } else if (access == Access::LoggedIn && caller.empty()) {
            failed(MakeError(NotAuthenticated, 401, endpoint, "Must be logged in to call this method"));
        } else {
            Result result;
            const std::string loggedIn = player;
            if (access == Access::LoggedIn) player = caller;
            std::optional<PlayFabError> refusal;
            try {
                if (!database.Together([&] { result = (this->*work)(request); })) refusal = Unavailable();
            } catch (const PlayFabError& error) {
                refusal = error;
            } catch (const std::exception& error) {
                engine::LogError(std::string("the backend failed at ") + endpoint + ": " + error.what());
                refusal = Unavailable();
            }
            if (loggedIn != caller && access == Access::LoggedIn) player = loggedIn;
            if (refusal) {
                refusal->ApiEndpoint = endpoint;
                failed(*refusal);
                return;
            }
            if constexpr (requires { result.Request; }) result.Request = std::make_shared<Request>(request);
            succeeded(result);
        }
    });
}

void EmbeddedPlayFab::LoginWithAndroidDeviceID(const LoginWithAndroidDeviceIDRequest& r, Success<LoginResult> ok, Failure no) {
    Serve("/Client/LoginWithAndroidDeviceID", Access::Anyone, r, std::move(ok), std::move(no), &EmbeddedPlayFab::DoLoginAndroid);
}
void EmbeddedPlayFab::LoginWithCustomID(const LoginWithCustomIDRequest& r, Success<LoginResult> ok, Failure no) {
    Serve("/Client/LoginWithCustomID", Access::Anyone, r, std::move(ok), std::move(no), &EmbeddedPlayFab::DoLoginCustom);
}
void EmbeddedPlayFab::GetUserData(const GetUserDataRequest& r, Success<GetUserDataResult> ok, Failure no) {
    Serve("/Client/GetUserData", Access::LoggedIn, r, std::move(ok), std::move(no), &EmbeddedPlayFab::DoGetUserData);
}
void EmbeddedPlayFab::UpdateUserData(const UpdateUserDataRequest& r, Success<UpdateUserDataResult> ok, Failure no) {
    Serve("/Client/UpdateUserData", Access::LoggedIn, r, std::move(ok), std::move(no), &EmbeddedPlayFab::DoUpdateUserData);
}
void EmbeddedPlayFab::GetTitleData(const GetTitleDataRequest& r, Success<GetTitleDataResult> ok, Failure no) {
    Serve("/Client/GetTitleData", Access::LoggedIn, r, std::move(ok), std::move(no), &EmbeddedPlayFab::DoGetTitleData);
}
void EmbeddedPlayFab::GetTitleNews(const GetTitleNewsRequest& r, Success<GetTitleNewsResult> ok, Failure no) {
    Serve("/Client/GetTitleNews", Access::LoggedIn, r, std::move(ok), std::move(no), &EmbeddedPlayFab::DoGetTitleNews);
}
void EmbeddedPlayFab::GetPlayerProfile(const GetPlayerProfileRequest& r, Success<GetPlayerProfileResult> ok, Failure no) {
    Serve("/Client/GetPlayerProfile", Access::LoggedIn, r, std::move(ok), std::move(no), &EmbeddedPlayFab::DoGetPlayerProfile);
}
void EmbeddedPlayFab::GetPlayerSegments(const GetPlayerSegmentsRequest& r, Success<GetPlayerSegmentsResult> ok, Failure no) {
    Serve("/Client/GetPlayerSegments", Access::LoggedIn, r, std::move(ok), std::move(no), &EmbeddedPlayFab::DoGetPlayerSegments);
}
void EmbeddedPlayFab::UpdateUserTitleDisplayName(const UpdateUserTitleDisplayNameRequest& r, Success<UpdateUserTitleDisplayNameResult> ok,
                                                 Failure no) {
    Serve("/Client/UpdateUserTitleDisplayName", Access::LoggedIn, r, std::move(ok), std::move(no),
          &EmbeddedPlayFab::DoUpdateUserTitleDisplayName);
}
void EmbeddedPlayFab::UpdatePlayerStatistics(const UpdatePlayerStatisticsRequest& r, Success<UpdatePlayerStatisticsResult> ok, Failure no) {
    Serve("/Client/UpdatePlayerStatistics", Access::LoggedIn, r, std::move(ok), std::move(no), &EmbeddedPlayFab::DoUpdatePlayerStatistics);
}
void EmbeddedPlayFab::GetPlayerStatistics(const GetPlayerStatisticsRequest& r, Success<GetPlayerStatisticsResult> ok, Failure no) {
    Serve("/Client/GetPlayerStatistics", Access::LoggedIn, r, std::move(ok), std::move(no), &EmbeddedPlayFab::DoGetPlayerStatistics);
}
void EmbeddedPlayFab::WritePlayerEvent(const WriteClientPlayerEventRequest& r, Success<WriteEventResponse> ok, Failure no) {
    Serve("/Client/WritePlayerEvent", Access::LoggedIn, r, std::move(ok), std::move(no), &EmbeddedPlayFab::DoWritePlayerEvent);
}
void EmbeddedPlayFab::ExecuteCloudScript(const ExecuteCloudScriptRequest& r, Success<ExecuteCloudScriptResult> ok, Failure no) {
    Serve("/Client/ExecuteCloudScript", Access::LoggedIn, r, std::move(ok), std::move(no), &EmbeddedPlayFab::DoExecuteCloudScript);
}

LoginResult EmbeddedPlayFab::DoLoginAndroid(const LoginWithAndroidDeviceIDRequest& r) {
    return LogIn("android", r.AndroidDeviceId, r.CreateAccount, r.InfoRequestParameters.GetUserAccountInfo);
}
LoginResult EmbeddedPlayFab::DoLoginCustom(const LoginWithCustomIDRequest& r) {
    return LogIn("custom", r.CustomId, r.CreateAccount, r.InfoRequestParameters.GetUserAccountInfo);
}

LoginResult EmbeddedPlayFab::LogIn(const std::string& kind, const std::string& identity, bool createAccount, bool withAccountInfo) {
    if (identity.empty()) throw MakeError(InvalidParams, 400, "", "An identity is needed");
    LoginResult result;
    database.Query("SELECT player FROM identities WHERE kind=? AND identity=?", {kind, identity},
                   [&](const Database::Row& row) { result.PlayFabId = row.Text(0); });
    const int64_t time = now().Ticks();
    if (result.PlayFabId.empty()) {
        if (!createAccount) throw MakeError(AccountNotFound, 400, "", "User not found");
        result.PlayFabId = NewPlayerId();
        result.NewlyCreated = true;
        database.Run("INSERT INTO players(id, created, lastLogin) VALUES(?, ?, ?)", {result.PlayFabId, time, time});
        database.Run("INSERT INTO identities VALUES(?, ?, ?)", {kind, identity, result.PlayFabId});
    }
    if (!database.Run("UPDATE players SET lastLogin=? WHERE id=?", {time, result.PlayFabId})) throw Unavailable();
    result.Entity = {result.PlayFabId + "-title", "title_player_account"};
    if (withAccountInfo) {
        result.AccountInfo = std::make_shared<UserAccountInfo>();
        result.AccountInfo->PlayFabId = result.PlayFabId;
        database.Query("SELECT name FROM players WHERE id=?", {result.PlayFabId},
                       [&](const Database::Row& row) { result.AccountInfo->TitleInfo.DisplayName = row.Text(0); });
    }
    player = result.PlayFabId;
    return result;
}

GetUserDataResult EmbeddedPlayFab::DoGetUserData(const GetUserDataRequest& r) {
    const std::string& owner = r.PlayFabId.empty() ? player : r.PlayFabId;
    GetUserDataResult result;
    const auto take = [&](const Database::Row& row) {
        if (owner == player || row.Number(2)) result.Data[row.Text(0)] = {row.Text(1), row.Number(2) != 0};
    };
    if (r.Keys.empty()) database.Query("SELECT key, value, public FROM userData WHERE player=?", {owner}, take);
    for (const std::string& key : r.Keys)
        database.Query("SELECT key, value, public FROM userData WHERE player=? AND key=?", {owner, key}, take);
    return result;
}

UpdateUserDataResult EmbeddedPlayFab::DoUpdateUserData(const UpdateUserDataRequest& r) {
    if (r.Data.size() + r.KeysToRemove.size() > MOST_KEYS_AN_UPDATE)
        throw MakeError(InvalidParams, 400, "", "No more than 10 keys can be changed at once");
    for (const auto& [key, value] : r.Data)
        database.Run("INSERT OR REPLACE INTO userData VALUES(?, ?, ?, ?)",
                     {player, key, value, r.Permission == UserDataPermission::Public});
    for (const std::string& key : r.KeysToRemove) database.Run("DELETE FROM userData WHERE player=? AND key=?", {player, key});
    return {};
}

GetTitleDataResult EmbeddedPlayFab::DoGetTitleData(const GetTitleDataRequest& r) {
    GetTitleDataResult result;
    result.Data = firstTitleData;
    database.Query("SELECT key, value FROM titleData", {}, [&](const Database::Row& row) { result.Data[row.Text(0)] = row.Text(1); });
    if (!r.Keys.empty())
        std::erase_if(result.Data, [&](const auto& entry) { return std::ranges::find(r.Keys, entry.first) == r.Keys.end(); });
    return result;
}

GetTitleNewsResult EmbeddedPlayFab::DoGetTitleNews(const GetTitleNewsRequest& r) {
    GetTitleNewsResult result;
    database.Query("SELECT * FROM (SELECT id, title, body, time FROM titleNews ORDER BY time DESC LIMIT ?) ORDER BY time", {r.Count},
                   [&](const Database::Row& row) {
                       result.News.push_back({row.Text(0), row.Text(1), row.Text(2), engine::DateTime::FromTicks(row.Number(3))});
                   });
    return result;
}

GetPlayerProfileResult EmbeddedPlayFab::DoGetPlayerProfile(const GetPlayerProfileRequest& r) {
    GetPlayerProfileResult result;
    PlayerProfileModel& profile = result.PlayerProfile;
    database.Query("SELECT id, name, country, created, lastLogin, spentCents FROM players WHERE id=?",
                   {r.PlayFabId.empty() ? player : r.PlayFabId}, [&](const Database::Row& row) {
                       profile.PlayerId = row.Text(0);
                       profile.DisplayName = row.Text(1);
                       if (!row.Text(2).empty()) profile.Locations.push_back(row.Text(2));
                       profile.Created = std::make_shared<engine::DateTime>(engine::DateTime::FromTicks(row.Number(3)));
                       profile.LastLogin = std::make_shared<engine::DateTime>(engine::DateTime::FromTicks(row.Number(4)));
                       profile.TotalValueToDateInUSD = std::make_shared<uint32_t>(static_cast<uint32_t>(row.Number(5)));
                   });
    if (profile.PlayerId.empty()) throw MakeError(AccountNotFound, 400, "", "User not found");
    return result;
}

GetPlayerSegmentsResult EmbeddedPlayFab::DoGetPlayerSegments(const GetPlayerSegmentsRequest&) {
    GetPlayerSegmentsResult result;
    database.Query("SELECT segment FROM segments WHERE player=?", {player},
                   [&](const Database::Row& row) { result.Segments.push_back({row.Text(0)}); });
    return result;
}
UpdateUserTitleDisplayNameResult EmbeddedPlayFab::DoUpdateUserTitleDisplayName(const UpdateUserTitleDisplayNameRequest& r) {
    if (r.DisplayName.empty()) throw MakeError(InvalidParams, 400, "", "A display name is needed");
    database.Run("UPDATE players SET name=? WHERE id=?", {r.DisplayName, player});
    UpdateUserTitleDisplayNameResult result;
    result.DisplayName = r.DisplayName;
    return result;
}
UpdatePlayerStatisticsResult EmbeddedPlayFab::DoUpdatePlayerStatistics(const UpdatePlayerStatisticsRequest& r) {
    for (const StatisticUpdate& s : r.Statistics)
        database.Run("INSERT OR REPLACE INTO statistics VALUES(?, ?, ?)", {player, s.StatisticName, s.Value});
    return {};
}
GetPlayerStatisticsResult EmbeddedPlayFab::DoGetPlayerStatistics(const GetPlayerStatisticsRequest& r) {
    GetPlayerStatisticsResult result;
    database.Query("SELECT name, value FROM statistics WHERE player=?", {player}, [&](const Database::Row& row) {
        if (r.StatisticNames.empty() || std::ranges::find(r.StatisticNames, row.Text(0)) != r.StatisticNames.end())
            result.Statistics.push_back({row.Text(0), static_cast<int32_t>(row.Number(1))});
    });
    return result;
}
WriteEventResponse EmbeddedPlayFab::DoWritePlayerEvent(const WriteClientPlayerEventRequest& r) {
    if (r.EventName.empty()) throw MakeError(InvalidParams, 400, "", "An event needs a name");
    engine::JsonMap body;
    for (const auto& [key, value] : r.Body) body[key] = value;
    database.Run("INSERT INTO events(player, name, body, time) VALUES(?, ?, ?, ?)",
                 {player, r.EventName, engine::WriteJson(body), now().Ticks()});
    // Like the reports of the analytics: the newest thousand.
    database.Run("DELETE FROM events WHERE id <= (SELECT MAX(id) FROM events) - 1000");
    WriteEventResponse result;
    database.Query("SELECT MAX(id) FROM events", {}, [&](const Database::Row& row) { result.EventId = row.Text(0); });
    return result;
}

ExecuteCloudScriptResult EmbeddedPlayFab::DoExecuteCloudScript(const ExecuteCloudScriptRequest& r) {
    ExecuteCloudScriptResult result;
    result.FunctionName = r.FunctionName;
    const auto function = functions.find(r.FunctionName);
    try {
        if (function == functions.end())
            throw ScriptExecutionError{"JavascriptException", "No function named " + r.FunctionName + " was found", ""};
        result.FunctionResult = function->second(r.FunctionParameter);
    } catch (const ScriptExecutionError& error) {
        result.Error = std::make_shared<ScriptExecutionError>(error);
    } catch (const std::exception& error) {
        result.Error = std::make_shared<ScriptExecutionError>(ScriptExecutionError{"JavascriptException", error.what(), ""});
    }
    return result;
}

void EmbeddedPlayFab::AddCloudFunctions() {
    functions["GetDateTime"] = [this](const std::string&) {
        return "{\"messageValue\":\"" + std::to_string(now().UnixMilliseconds()) + "\"}";
    };
    functions["GetFriendCodeUserData"] = [](const std::string&) {
        return std::string(R"({"sentRequests":[],"receivedRequests":[],"friends":[]})");
    };
    functions["DeletePlayerMasterAccount"] = [this](const std::string&) { return DeleteOwnAccount(); };
}

// Whatever the caller passes, only the account that is logged in can go.
std::string EmbeddedPlayFab::DeleteOwnAccount() {
    const bool deleted = database.Run("DELETE FROM players WHERE id=?", {player});
    if (deleted) player.clear();
    return std::string(R"({"hasSucceeded":)") + (deleted ? "true" : "false") + R"(,"response":""})";
}

void EmbeddedPlayFab::SetTitleData(const std::string& key, const std::string& value) {
    database.Run("INSERT OR REPLACE INTO titleData VALUES(?, ?)", {key, value});
}
void EmbeddedPlayFab::ForgetTitleData(const std::vector<std::string>& keys) {
    if (keys.empty()) {
        firstTitleData.clear();
        database.Run("DELETE FROM titleData");
    }
    for (const std::string& key : keys) {
        firstTitleData.erase(key);
        database.Run("DELETE FROM titleData WHERE key=?", {key});
    }
}
bool EmbeddedPlayFab::HasTitleData(const std::string& key) { return DoGetTitleData({.Keys = {key}}).Data.contains(key); }
void EmbeddedPlayFab::PublishTables(const std::string& version, const std::map<std::string, std::string>& tables) {
    const auto hashOf = [](std::string_view text) { return engine::EncodeBase64(engine::Sha1(text)); };
    engine::JsonList entries;
    std::string hashes;
    for (const auto& [key, text] : tables) {
        SetTitleData(key, text);
        entries.push_back(engine::JsonMap{{"key", key}, {"version", engine::JsonMap{{"version", 1}}}, {"hash", hashOf(text)}});
        hashes += hashOf(text);
    }
    SetTitleData("VersionInfo", engine::WriteJson(engine::JsonMap{
                                    {"databaseVersionSerialized", version}, {"entries", entries}, {"hash", hashOf(hashes)}}));
    SetTitleData("DatabaseVersion", version);
}
void EmbeddedPlayFab::AddToSegment(const std::string& playerId, const std::string& segmentId) {
    database.Run("INSERT OR IGNORE INTO segments VALUES(?, ?)", {playerId, segmentId});
}
void EmbeddedPlayFab::AddNews(const TitleNewsItem& news) {
    database.Run("INSERT OR REPLACE INTO titleNews VALUES(?, ?, ?, ?)", {news.NewsId, news.Title, news.Body, news.Timestamp.Ticks()});
}

}  // namespace services
