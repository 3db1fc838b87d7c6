/*
 * Names the fields of the records that travel to and from the backend, so that the engine can
 * handle them by field. It also holds the few functions that these records carry. Dates pass
 * through a text form on the way, and a failed call becomes an error record that can be turned
 * into a readable report.
 */
#include "services/PlayFab/PlayFabRecords.h"

#include "services/PlayFab/PlayFabClientAPI.h"

namespace services {

// The first line joins endpoint and message, then each detail gets a line of its own with its
// field repeated. For the details {"Keys": ["a", "b"]} the report ends in "\nKeys: a\nKeys: b". A
// field with an empty list adds nothing.
std::string PlayFabError::GenerateErrorReport() const {
    std::string report = ApiEndpoint + ": " + ErrorMessage;
    for (const auto& [field, messages] : ErrorDetails)
        for (const std::string& message : messages) report += "\n" + field + ": " + message;
    return report;
}

PlayFabError PlayFabClientAPI::Unreadable(const std::string& call) {
    return {.Error = ServiceUnavailable, .ErrorMessage = "The answer can't be read", .ApiEndpoint = "/Client/" + call};
}

// Writing and parsing must share this pattern. Its parts have fixed widths and run from year to
// millisecond, so comparing two texts of this form, as Moment does, also compares their times.
static constexpr std::string_view MOMENT = "yyyy-MM-ddTHH:mm:ss.fffZ";
Moment::Moment(engine::DateTime date) : text(engine::ToText(date, MOMENT)) {}
// Parses anew at each conversion. A failure isn't reported, so the caller can't tell it from a
// real date of the same value.
Moment::operator engine::DateTime() const { return engine::ParseDate(text, MOMENT).value_or(engine::DateTime()); }

// A field added to a record in the header needs its entry here too. The Request that results
// inherit from PlayFabResult stands in none of these lists.
REFLECT(PlayFabError, Error, ErrorMessage, HttpStatus, ApiEndpoint, HttpCode, ErrorDetails)
REFLECT(EntityKey, Id, Type)
REFLECT(GetPlayerCombinedInfoRequestParams, GetUserAccountInfo)
REFLECT(LoginWithAndroidDeviceIDRequest, TitleId, AndroidDeviceId, CreateAccount, InfoRequestParameters)
REFLECT(LoginWithCustomIDRequest, TitleId, CustomId, CreateAccount, InfoRequestParameters)
REFLECT(UserTitleInfo, DisplayName, TitlePlayerAccount)
REFLECT(UserFacebookInfo, FacebookId, FullName)
REFLECT(UserGoogleInfo, GoogleId)
REFLECT(UserGameCenterInfo, GameCenterId)
REFLECT(UserAccountInfo, PlayFabId, TitleInfo, FacebookInfo, GoogleInfo, GameCenterInfo)
REFLECT(LoginResult, PlayFabId, NewlyCreated, AccountInfo, Entity)
REFLECT(GetUserDataRequest, PlayFabId, Keys)
REFLECT(UserDataRecord, Value, IsPublic, LastUpdated)
REFLECT(GetUserDataResult, Data)
REFLECT(UpdateUserDataRequest, Data, KeysToRemove, Permission)
REFLECT(UpdateUserDataResult, DataVersion)
REFLECT(GetTitleDataRequest, Keys)
REFLECT(GetTitleDataResult, Data)
REFLECT(GetTitleNewsRequest, Count)
REFLECT(TitleNewsItem, NewsId, Title, Body, Timestamp)
REFLECT(GetTitleNewsResult, News)
REFLECT(GetPlayerProfileRequest, PlayFabId)
REFLECT(StatisticModel, Name, Value)
REFLECT(PlayerProfileModel, PlayerId, DisplayName, Statistics, Created, LastLogin, Locations, TotalValueToDateInUSD)
REFLECT(GetPlayerProfileResult, PlayerProfile)
REFLECT(GetPlayerSegmentsRequest)
REFLECT(GetSegmentResult, Id)
REFLECT(GetPlayerSegmentsResult, Segments)
REFLECT(UpdateUserTitleDisplayNameRequest, DisplayName)
REFLECT(UpdateUserTitleDisplayNameResult, DisplayName)
REFLECT(StatisticUpdate, StatisticName, Value)
REFLECT(UpdatePlayerStatisticsRequest, Statistics)
REFLECT(UpdatePlayerStatisticsResult)
REFLECT(GetPlayerStatisticsRequest, StatisticNames)
REFLECT(StatisticValue, StatisticName, Value)
REFLECT(GetPlayerStatisticsResult, Statistics)
REFLECT(WriteClientPlayerEventRequest, EventName, Body)
REFLECT(WriteEventResponse, EventId)
REFLECT(ExecuteCloudScriptRequest, FunctionName, FunctionParameter, SpecificRevision)
REFLECT(ExecuteEntityCloudScriptRequest, FunctionName, FunctionParameter, SpecificRevision)
REFLECT(LogStatement, Level, Message)
REFLECT(ScriptExecutionError, Error, Message, StackTrace)
REFLECT(ExecuteCloudScriptResult, FunctionName, FunctionResult, Logs, Error)

}  // namespace services

// The names are qualified because these lists stand outside the namespace. PlayFabError::Error is
// a plain int, so it can also hold a code that isn't listed here.
REFLECT_ENUM(services::UserDataPermission, Private, Public)
REFLECT_ENUM(services::PlayFabErrorCode, ConnectionError, InvalidParams, AccountNotFound, AccountAlreadyLinked, LinkedAccountAlreadyClaimed,
             InvalidFacebookToken, InvalidGoogleToken, ItemNotFound, NotAuthenticated, NotAuthorized, LinkedDeviceAlreadyClaimed,
             DeviceAlreadyLinked, ServiceUnavailable, ActionGroupNotFound, GoogleOAuthNotConfiguredForTitle, ProfileDoesNotExist,
             EntityIsAlreadyMember, GroupInvitationNotFound, GroupNameNotAvailable)
