#pragma once
#include <string>

#include "engine/core/Callback.h"
#include "services/Installed.h"
#include "services/PlayFab/PlayFabRecords.h"

namespace services {

struct PlayFabSettings {
    std::string TitleId = "orvo";
    std::string Environment = "Release";  // Dev, Testing, Staging or Release
    std::string BaseAddress = "embedded://backend";
};

// The hosted game backend as the game calls it. Of the two callbacks of a call exactly one runs, on a later frame.
class PlayFabClientAPI : public Installed<PlayFabClientAPI> {
public:
    template <class Result>
    using Success = engine::Callback<const Result&>;
    using Failure = engine::Callback<const PlayFabError&>;

    virtual const PlayFabSettings& Settings() const = 0;
    virtual bool IsClientLoggedIn() const = 0;

    virtual void LoginWithAndroidDeviceID(const LoginWithAndroidDeviceIDRequest& request, Success<LoginResult> succeeded,
                                          Failure failed) = 0;
    virtual void LoginWithCustomID(const LoginWithCustomIDRequest& request, Success<LoginResult> succeeded, Failure failed) = 0;

    // Any player's data by keys; of another player only what is public.
    virtual void GetUserData(const GetUserDataRequest& request, Success<GetUserDataResult> succeeded, Failure failed) = 0;
    virtual void UpdateUserData(const UpdateUserDataRequest& request, Success<UpdateUserDataResult> succeeded, Failure failed) = 0;
    virtual void GetTitleData(const GetTitleDataRequest& request, Success<GetTitleDataResult> succeeded, Failure failed) = 0;
    virtual void GetTitleNews(const GetTitleNewsRequest& request, Success<GetTitleNewsResult> succeeded, Failure failed) = 0;
    virtual void GetPlayerProfile(const GetPlayerProfileRequest& request, Success<GetPlayerProfileResult> succeeded, Failure failed) = 0;
    virtual void GetPlayerSegments(const GetPlayerSegmentsRequest& request, Success<GetPlayerSegmentsResult> succeeded, Failure failed) = 0;
    virtual void UpdateUserTitleDisplayName(const UpdateUserTitleDisplayNameRequest& request,
                                            Success<UpdateUserTitleDisplayNameResult> succeeded, Failure failed) = 0;
    // Each keeps the last value sent.
    virtual void UpdatePlayerStatistics(const UpdatePlayerStatisticsRequest& request, Success<UpdatePlayerStatisticsResult> succeeded,
                                        Failure failed) = 0;
    virtual void GetPlayerStatistics(const GetPlayerStatisticsRequest& request, Success<GetPlayerStatisticsResult> succeeded,
                                     Failure failed) = 0;
    // Something that the player did, for those who run the game.
    virtual void WritePlayerEvent(const WriteClientPlayerEventRequest& request, Success<WriteEventResponse> succeeded, Failure failed) = 0;
    virtual void ExecuteCloudScript(const ExecuteCloudScriptRequest& request, Success<ExecuteCloudScriptResult> succeeded,
                                    Failure failed) = 0;
};

// Error codes of the backend that callers act on.
enum PlayFabErrorCode {
    AccountNotFound = 1001,
    NotAuthenticated = 1074,
    InvalidParams = 1000,
    ServiceUnavailable = 1123,
    ConnectionError = 2
};

}  // namespace services
