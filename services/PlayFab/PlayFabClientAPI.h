#pragma once
#include <functional>
#include <string>

#include "engine/core/Callback.h"
#include "services/Installed.h"
#include "services/PlayFab/AccountRecords.h"
#include "services/PlayFab/GroupRecords.h"
#include "services/PlayFab/InventoryRecords.h"
#include "services/PlayFab/LeaderboardRecords.h"

namespace services {

// A record as the text that it travels as, and back. An answer that says no more than "done" has no fields.
template <class T>
std::string Pack(const T& record) {
    if constexpr (engine::Access::IsDescribed<T>())
        return engine::WriteRecord(record);
    else
        return "{}";
}
template <class T>
std::optional<T> Unpack(std::string_view text) {
    std::optional<T> record(std::in_place);
    if constexpr (engine::Access::IsDescribed<T>())
        if (!engine::ReadRecord(text, *record)) record.reset();
    return record;
}

struct PlayFabSettings {
    std::string TitleId = "orvo";
    std::string Environment = "Release";  // Dev, Testing, Staging or Release
    std::string BaseAddress = "embedded://backend";
};

// The hosted game backend as one player's game calls it. Of the two callbacks of a call exactly one runs, on a later frame. A request
// belongs to whoever was logged in when it was sent.
class PlayFabClientAPI : public Installed<PlayFabClientAPI> {
public:
    template <class Result>
    using Success = engine::Callback<const Result&>;
    using Failure = engine::Callback<const PlayFabError&>;

    virtual const PlayFabSettings& Settings() const = 0;
    virtual bool IsClientLoggedIn() const = 0;

#define CALL(Name, Request, Result)                                                \
    void Name(const Request& request, Success<Result> succeeded, Failure failed) { \
        Post<Result>(#Name, request, std::move(succeeded), std::move(failed));     \
    }
#define ORDER(Name, Request) CALL(Name, Request, PlayFabResult<Request>)  // one that has no more to answer than "done"

    // ---- Accounts
    CALL(LoginWithCustomID, LoginWithCustomIDRequest, LoginResult)
    CALL(LoginWithAndroidDeviceID, LoginWithAndroidDeviceIDRequest, LoginResult)
    CALL(LoginWithFacebook, LoginWithFacebookRequest, LoginResult)
    CALL(LoginWithGooglePlayGamesServices, LoginWithGooglePlayGamesServicesRequest, LoginResult)
    CALL(LoginWithGoogleAccount, LoginWithGoogleAccountRequest, LoginResult)
    CALL(LoginWithApple, LoginWithAppleRequest, LoginResult)
    ORDER(LinkCustomID, LinkCustomIDRequest)
    ORDER(LinkAndroidDeviceID, LinkAndroidDeviceIDRequest)
    ORDER(LinkFacebookAccount, LinkFacebookAccountRequest)
    ORDER(LinkGooglePlayGamesServicesAccount, LinkGooglePlayGamesServicesAccountRequest)
    ORDER(LinkGameCenterAccount, LinkGameCenterAccountRequest)
    ORDER(LinkApple, LinkAppleRequest)
    ORDER(UnlinkCustomID, UnlinkCustomIDRequest)
    ORDER(UnlinkAndroidDeviceID, UnlinkAndroidDeviceIDRequest)
    ORDER(UnlinkFacebookAccount, UnlinkFacebookAccountRequest)
    ORDER(UnlinkGoogleAccount, UnlinkGoogleAccountRequest)
    ORDER(UnlinkGameCenterAccount, UnlinkGameCenterAccountRequest)
    ORDER(UnlinkApple, UnlinkAppleRequest)
    CALL(GetPlayFabIDsFromFacebookIDs, GetPlayFabIDsFromFacebookIDsRequest, GetPlayFabIDsFromFacebookIDsResult)
    CALL(GetPlayFabIDsFromGameCenterIDs, GetPlayFabIDsFromGameCenterIDsRequest, GetPlayFabIDsFromGameCenterIDsResult)
    CALL(GetAccountInfo, GetAccountInfoRequest, GetAccountInfoResult)
    CALL(GetPlayerCombinedInfo, GetPlayerCombinedInfoRequest, GetPlayerCombinedInfoResult)
    CALL(GetPlayerProfile, GetPlayerProfileRequest, GetPlayerProfileResult)
    CALL(GetFriendsList, GetFriendsListRequest, GetFriendsListResult)
    CALL(GetPlayerSegments, GetPlayerSegmentsRequest, GetPlayerSegmentsResult)
    CALL(UpdateUserTitleDisplayName, UpdateUserTitleDisplayNameRequest, UpdateUserTitleDisplayNameResult)
    ORDER(SetProfileLanguage, SetProfileLanguageRequest)
    ORDER(AndroidDevicePushNotificationRegistration, AndroidDevicePushNotificationRegistrationRequest)

    // ---- Data by key: of any player, but of another one only what is public; and of the title
    CALL(GetUserData, GetUserDataRequest, GetUserDataResult)
    CALL(UpdateUserData, UpdateUserDataRequest, UpdateUserDataResult)
    CALL(GetUserPublisherData, GetUserDataRequest, GetUserDataResult)  // what the operators write to the player; the player clears it
    CALL(UpdateUserPublisherData, UpdateUserDataRequest, UpdateUserDataResult)
    CALL(GetTitleData, GetTitleDataRequest, GetTitleDataResult)
    CALL(GetTitleNews, GetTitleNewsRequest, GetTitleNewsResult)

    // ---- Statistics. Each keeps the last value sent, but for those that the backend's "Leaderboards" say add up.
    CALL(UpdatePlayerStatistics, UpdatePlayerStatisticsRequest, UpdatePlayerStatisticsResult)
    CALL(GetPlayerStatistics, GetPlayerStatisticsRequest, GetPlayerStatisticsResult)
    CALL(GetLeaderboard, GetLeaderboardRequest, GetLeaderboardResult)
    CALL(GetLeaderboardAroundPlayer, GetLeaderboardAroundPlayerRequest, GetLeaderboardAroundPlayerResult)

    // ---- Inventory
    CALL(GetCatalogItems, GetCatalogItemsRequest, GetCatalogItemsResult)
    CALL(GetUserInventory, GetUserInventoryRequest, GetUserInventoryResult)
    CALL(ConsumeItem, ConsumeItemRequest, ConsumeItemResult)

    // ---- Groups
    CALL(CreateGroup, CreateGroupRequest, CreateGroupResponse)
    ORDER(DeleteGroup, DeleteGroupRequest)
    ORDER(UpdateGroup, UpdateGroupRequest)
    CALL(GetGroup, GetGroupRequest, GetGroupResponse)
    ORDER(CreateRole, CreateGroupRoleRequest)
    ORDER(ChangeMemberRole, ChangeMemberRoleRequest)
    ORDER(RemoveMembers, RemoveMembersRequest)
    CALL(ListGroupMembers, ListGroupMembersRequest, ListGroupMembersResponse)
    CALL(ListMembership, ListMembershipRequest, ListMembershipResponse)
    ORDER(InviteToGroup, InviteToGroupRequest)
    ORDER(AcceptGroupInvitation, AcceptGroupInvitationRequest)
    ORDER(RemoveGroupInvitation, RemoveGroupInvitationRequest)
    CALL(ListGroupInvitations, ListGroupInvitationsRequest, ListGroupInvitationsResponse)
    CALL(ListMembershipOpportunities, ListMembershipOpportunitiesRequest, ListMembershipOpportunitiesResponse)
    CALL(SetObjects, SetObjectsRequest, SetObjectsResponse)
    CALL(GetObjects, GetObjectsRequest, GetObjectsResponse)
    ORDER(CreateSharedGroup, CreateSharedGroupRequest)

    // ---- The backend's own functions, and something that the player did, for those who run the game
    CALL(ExecuteCloudScript, ExecuteCloudScriptRequest, ExecuteCloudScriptResult)
    CALL(ExecuteEntityCloudScript, ExecuteEntityCloudScriptRequest, ExecuteCloudScriptResult)
    CALL(WritePlayerEvent, WriteClientPlayerEventRequest, WriteEventResponse)

#undef ORDER
#undef CALL

protected:
    // A call on its way, with the JSON text of its record. The answer's text has the record that the call promises.
    struct Call {
        std::string name, request;
        std::function<void(std::string_view answer)> succeeded;
        Failure failed;
    };
    virtual void Send(Call call) = 0;

private:
    template <class Result, class Request>
    void Post(const char* name, const Request& request, Success<Result> succeeded, Failure failed) {
        const auto read = [name, request, succeeded = std::move(succeeded), failed](std::string_view answer) {
            std::optional<Result> result = Unpack<Result>(answer);
            if (!result) return (void)failed(Unreadable(name));
            if constexpr (requires { result->Request = std::make_shared<Request>(request); })
                result->Request = std::make_shared<Request>(request);
            succeeded(*result);
        };
        Send({name, Pack(request), read, std::move(failed)});
    }
    static PlayFabError Unreadable(const std::string& call);
};

// Error codes of the backend that callers act on.
enum PlayFabErrorCode {
    ConnectionError = 2,
    InvalidParams = 1000,
    AccountNotFound = 1001,
    AccountAlreadyLinked = 1011,
    LinkedAccountAlreadyClaimed = 1012,
    InvalidFacebookToken = 1013,
    InvalidGoogleToken = 1026,
    ItemNotFound = 1047,
    NotAuthenticated = 1074,
    NotAuthorized = 1089,
    LinkedDeviceAlreadyClaimed = 1118,
    DeviceAlreadyLinked = 1119,
    ServiceUnavailable = 1123,
    ActionGroupNotFound = 1250,
    GoogleOAuthNotConfiguredForTitle = 1270,
    ProfileDoesNotExist = 1298,
    EntityIsAlreadyMember = 1359,
    GroupInvitationNotFound = 1361,
    GroupNameNotAvailable = 1368,
};

}  // namespace services
