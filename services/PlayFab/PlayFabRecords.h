#pragma once
// What travels between the game and its hosted backend. Field names are those of the backend's own records.
#include <cstdint>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/records/Reflect.h"

namespace services {

// A moment in UTC. It travels as a text, such as "2026-12-24T18:30:05.125Z".
class Moment {
public:
    Moment() = default;
    Moment(engine::DateTime date);
    operator engine::DateTime() const;  // the first moment of all for a text that is no date
    auto operator<=>(const Moment&) const = default;

private:
    std::string text;
};

}  // namespace services

template <>
inline constexpr engine::Codec engine::codec<services::Moment> = engine::codec<std::string>;  // which is all that it holds

namespace services {

// Why a call failed. Codes that the game acts on are named beside the calls that give them.
struct PlayFabError {
    int Error = 0;
    std::string ErrorMessage, HttpStatus, ApiEndpoint;
    int HttpCode = 0;
    std::map<std::string, std::vector<std::string>> ErrorDetails;  // by field of the request
    REFLECTED;
    std::string GenerateErrorReport() const;
};

// A result echoes the request that it answers.
template <class R>
struct PlayFabResult {
    std::shared_ptr<const R> Request;
};

struct EntityKey {
    std::string Id, Type;
    REFLECTED;
};

struct GetPlayerCombinedInfoRequestParams {
    bool GetUserAccountInfo = false;
    REFLECTED;
};
struct LoginWithAndroidDeviceIDRequest {
    std::string TitleId, AndroidDeviceId;
    bool CreateAccount = false;
    GetPlayerCombinedInfoRequestParams InfoRequestParameters;
    REFLECTED;
};
struct LoginWithCustomIDRequest {
    std::string TitleId, CustomId;
    bool CreateAccount = false;
    GetPlayerCombinedInfoRequestParams InfoRequestParameters;
    REFLECTED;
};
struct UserTitleInfo {
    std::string DisplayName;
    EntityKey TitlePlayerAccount;
    REFLECTED;
};
struct UserFacebookInfo {
    std::string FacebookId, FullName;
    REFLECTED;
};
struct UserGoogleInfo {
    std::string GoogleId;
    REFLECTED;
};
struct UserGameCenterInfo {
    std::string GameCenterId;
    REFLECTED;
};
struct UserAccountInfo {
    std::string PlayFabId;
    UserTitleInfo TitleInfo;
    std::shared_ptr<UserFacebookInfo> FacebookInfo;  // this and the next two: none where the account has no such identity
    std::shared_ptr<UserGoogleInfo> GoogleInfo;
    std::shared_ptr<UserGameCenterInfo> GameCenterInfo;
    REFLECTED;
};
struct LoginResult {
    std::string PlayFabId;
    bool NewlyCreated = false;
    std::shared_ptr<UserAccountInfo> AccountInfo;  // only when it was asked for
    EntityKey Entity;                              // the player's own, of type "title_player_account"
    REFLECTED;
};

struct GetUserDataRequest {
    std::string PlayFabId;  // empty: the player who asks
    std::vector<std::string> Keys;
    REFLECTED;
};
struct UserDataRecord {
    std::string Value;
    bool IsPublic = false;
    Moment LastUpdated;
    REFLECTED;
};
struct GetUserDataResult : PlayFabResult<GetUserDataRequest> {
    std::map<std::string, UserDataRecord> Data;  // a key that the player lacks is absent
    REFLECTED;
};
enum class UserDataPermission { Private, Public };
struct UpdateUserDataRequest {
    std::map<std::string, std::string> Data;  // at most 10 keys
    std::vector<std::string> KeysToRemove;
    UserDataPermission Permission = UserDataPermission::Private;
    REFLECTED;
};
struct UpdateUserDataResult : PlayFabResult<UpdateUserDataRequest> {
    uint32_t DataVersion = 0;
    REFLECTED;
};

struct GetTitleDataRequest {
    std::vector<std::string> Keys;  // none: all
    REFLECTED;
};
struct GetTitleDataResult : PlayFabResult<GetTitleDataRequest> {
    std::map<std::string, std::string> Data;
    REFLECTED;
};
struct GetTitleNewsRequest {
    int Count = 10;
    REFLECTED;
};
struct TitleNewsItem {
    std::string NewsId, Title, Body;
    Moment Timestamp;
    REFLECTED;
};
struct GetTitleNewsResult : PlayFabResult<GetTitleNewsRequest> {
    std::vector<TitleNewsItem> News;
    REFLECTED;
};

struct GetPlayerProfileRequest {
    std::string PlayFabId;
    REFLECTED;
};
struct StatisticModel {
    std::string Name;
    int32_t Value = 0;
    REFLECTED;
};
struct PlayerProfileModel {
    std::string PlayerId, DisplayName;
    std::vector<StatisticModel> Statistics;  // only on leaderboards
    std::optional<Moment> Created, LastLogin;
    std::vector<std::string> Locations;             // country codes
    std::optional<uint32_t> TotalValueToDateInUSD;  // in cents
    REFLECTED;
};
struct GetPlayerProfileResult : PlayFabResult<GetPlayerProfileRequest> {
    PlayerProfileModel PlayerProfile;
    REFLECTED;
};

struct GetPlayerSegmentsRequest {
    REFLECTED;
};
struct GetSegmentResult {
    std::string Id;
    REFLECTED;
};
struct GetPlayerSegmentsResult : PlayFabResult<GetPlayerSegmentsRequest> {
    std::vector<GetSegmentResult> Segments;  // that the player who asks belongs to
    REFLECTED;
};
struct UpdateUserTitleDisplayNameRequest {
    std::string DisplayName;
    REFLECTED;
};
struct UpdateUserTitleDisplayNameResult : PlayFabResult<UpdateUserTitleDisplayNameRequest> {
    std::string DisplayName;
    REFLECTED;
};
struct StatisticUpdate {
    std::string StatisticName;
    int32_t Value = 0;
    REFLECTED;
};
struct UpdatePlayerStatisticsRequest {
    std::vector<StatisticUpdate> Statistics;
    REFLECTED;
};
struct UpdatePlayerStatisticsResult : PlayFabResult<UpdatePlayerStatisticsRequest> {
    REFLECTED;
};
struct GetPlayerStatisticsRequest {
    std::vector<std::string> StatisticNames;  // none: all
    REFLECTED;
};
struct StatisticValue {
    std::string StatisticName;
    int32_t Value = 0;
    REFLECTED;
};
struct GetPlayerStatisticsResult : PlayFabResult<GetPlayerStatisticsRequest> {
    std::vector<StatisticValue> Statistics;  // one that was never set is absent
    REFLECTED;
};
struct WriteClientPlayerEventRequest {
    std::string EventName;
    std::map<std::string, std::string> Body;
    REFLECTED;
};
struct WriteEventResponse : PlayFabResult<WriteClientPlayerEventRequest> {
    std::string EventId;
    REFLECTED;
};

struct ExecuteCloudScriptRequest {
    std::string FunctionName;
    std::string FunctionParameter;  // the JSON text of one record; empty: none
    int SpecificRevision = 0;       // 0: the latest
    REFLECTED;
};
struct ExecuteEntityCloudScriptRequest {
    std::string FunctionName;
    std::string FunctionParameter;
    int SpecificRevision = 0;
    REFLECTED;
};
struct LogStatement {
    std::string Level, Message;
    REFLECTED;
};
struct ScriptExecutionError {
    std::string Error, Message, StackTrace;
    REFLECTED;
};
struct ExecuteCloudScriptResult : PlayFabResult<ExecuteCloudScriptRequest> {
    std::string FunctionName;
    std::string FunctionResult;                   // JSON text; empty where the script failed
    std::vector<LogStatement> Logs;               // what the script wrote
    std::shared_ptr<ScriptExecutionError> Error;  // a script that fails does so inside a successful answer
    REFLECTED;
};

}  // namespace services
