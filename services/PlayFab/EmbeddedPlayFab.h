#pragma once
#include <functional>
#include <map>

#include "services/PlayFab/PlayFabClientAPI.h"
#include "services/ServiceMood.h"
#include "services/Storage/Database.h"

namespace services {

// The game backend inside this process: accounts, player data and title data in one database file, which is not the game's. Its
// title data are those of the asset "Backend/TitleData.json" (texts by key, where any other value stands for its JSON) and what was set since.
class EmbeddedPlayFab final : public PlayFabClientAPI {
public:
    // `now` tells the server's time, in UTC.
    EmbeddedPlayFab(const std::string& file, std::function<engine::DateTime()> now);

    ServiceMood mood;
    Database& Storage() { return database; }
    void SetTitleData(const std::string& key, const std::string& value);
    void ForgetTitleData(const std::vector<std::string>& keys);  // none: all of them
    bool HasTitleData(const std::string& key);
    // A version of the game data, as its operators publish it: its tables by key, their list with hashes, and the version's number.
    void PublishTables(const std::string& version, const std::map<std::string, std::string>& tables);
    void AddToSegment(const std::string& playerId, const std::string& segmentId);
    void AddNews(const TitleNewsItem& news);
    // What a cloud function answers: JSON text for its arguments' JSON text. It may throw a ScriptExecutionError.
    using CloudFunction = std::function<std::string(const std::string& parameter)>;
    void SetCloudFunction(const std::string& name, CloudFunction function) { functions[name] = std::move(function); }
    const std::string& PlayerId() const { return player; }
    void LogOut() { player.clear(); }

    const PlayFabSettings& Settings() const override { return settings; }
    bool IsClientLoggedIn() const override { return !player.empty(); }
    void LoginWithAndroidDeviceID(const LoginWithAndroidDeviceIDRequest& request, Success<LoginResult> succeeded, Failure failed) override;
    void LoginWithCustomID(const LoginWithCustomIDRequest& request, Success<LoginResult> succeeded, Failure failed) override;
    void GetUserData(const GetUserDataRequest& request, Success<GetUserDataResult> succeeded, Failure failed) override;
    void UpdateUserData(const UpdateUserDataRequest& request, Success<UpdateUserDataResult> succeeded, Failure failed) override;
    void GetTitleData(const GetTitleDataRequest& request, Success<GetTitleDataResult> succeeded, Failure failed) override;
    void GetTitleNews(const GetTitleNewsRequest& request, Success<GetTitleNewsResult> succeeded, Failure failed) override;
    void GetPlayerProfile(const GetPlayerProfileRequest& request, Success<GetPlayerProfileResult> succeeded, Failure failed) override;
    void GetPlayerSegments(const GetPlayerSegmentsRequest& request, Success<GetPlayerSegmentsResult> succeeded, Failure failed) override;
    void UpdateUserTitleDisplayName(const UpdateUserTitleDisplayNameRequest& request, Success<UpdateUserTitleDisplayNameResult> succeeded,
                                    Failure failed) override;
    void UpdatePlayerStatistics(const UpdatePlayerStatisticsRequest& request, Success<UpdatePlayerStatisticsResult> succeeded,
                                Failure failed) override;
    void GetPlayerStatistics(const GetPlayerStatisticsRequest& request, Success<GetPlayerStatisticsResult> succeeded,
                             Failure failed) override;
    void WritePlayerEvent(const WriteClientPlayerEventRequest& request, Success<WriteEventResponse> succeeded, Failure failed) override;
    void ExecuteCloudScript(const ExecuteCloudScriptRequest& request, Success<ExecuteCloudScriptResult> succeeded, Failure failed) override;

private:
    enum class Access { Anyone, LoggedIn };
    template <class Request, class Result>
    void Serve(const char* endpoint, Access access, const Request& request, PlayFabClientAPI::Success<Result> succeeded, Failure failed,
               Result (EmbeddedPlayFab::*work)(const Request&));

    LoginResult LogIn(const std::string& kind, const std::string& identity, bool createAccount, bool withAccountInfo);
    LoginResult DoLoginAndroid(const LoginWithAndroidDeviceIDRequest& request);
    LoginResult DoLoginCustom(const LoginWithCustomIDRequest& request);
    GetUserDataResult DoGetUserData(const GetUserDataRequest& request);
    UpdateUserDataResult DoUpdateUserData(const UpdateUserDataRequest& request);
    GetTitleDataResult DoGetTitleData(const GetTitleDataRequest& request);
    GetTitleNewsResult DoGetTitleNews(const GetTitleNewsRequest& request);
    GetPlayerProfileResult DoGetPlayerProfile(const GetPlayerProfileRequest& request);
    GetPlayerSegmentsResult DoGetPlayerSegments(const GetPlayerSegmentsRequest& request);
    UpdateUserTitleDisplayNameResult DoUpdateUserTitleDisplayName(const UpdateUserTitleDisplayNameRequest& request);
    UpdatePlayerStatisticsResult DoUpdatePlayerStatistics(const UpdatePlayerStatisticsRequest& request);
    GetPlayerStatisticsResult DoGetPlayerStatistics(const GetPlayerStatisticsRequest& request);
    WriteEventResponse DoWritePlayerEvent(const WriteClientPlayerEventRequest& request);
    ExecuteCloudScriptResult DoExecuteCloudScript(const ExecuteCloudScriptRequest& request);
    void ReadFirstTitleData();
    void AddCloudFunctions();
    std::string DeleteOwnAccount();

    PlayFabSettings settings;
    Database database;
    std::function<engine::DateTime()> now;
    std::map<std::string, CloudFunction> functions;
    std::map<std::string, std::string> firstTitleData;
    std::string player;  // who is logged in
};

}  // namespace services
