#pragma once
// Accounts at the backend, and the identities that lead to them. A name ends in "Result" or "Response" as it does at the backend; a call
// without an answer of its own gives a PlayFabResult of its request.
#include "services/PlayFab/PlayFabRecords.h"

namespace services {

// ---- Logging in with a sign-in network. The texts are what the network gives the player who has signed in there.

struct LoginWithFacebookRequest {
    std::string TitleId, AccessToken;
    bool CreateAccount = false;
    GetPlayerCombinedInfoRequestParams InfoRequestParameters;
    REFLECTED;
};
struct LoginWithGooglePlayGamesServicesRequest {
    std::string TitleId, ServerAuthCode;
    bool CreateAccount = false;
    GetPlayerCombinedInfoRequestParams InfoRequestParameters;
    REFLECTED;
};
struct LoginWithGoogleAccountRequest {
    std::string TitleId, ServerAuthCode;
    bool CreateAccount = false;
    GetPlayerCombinedInfoRequestParams InfoRequestParameters;
    REFLECTED;
};
struct LoginWithAppleRequest {
    std::string TitleId, IdentityToken;
    bool CreateAccount = false;
    GetPlayerCombinedInfoRequestParams InfoRequestParameters;
    REFLECTED;
};

// ---- Linking. Refused where the identity leads to another account, or the account has one of this kind; with force neither counts.

struct LinkCustomIDRequest {
    std::string CustomId;
    bool ForceLink = false;
    REFLECTED;
};
struct LinkAndroidDeviceIDRequest {
    std::string AndroidDeviceId;
    bool ForceLink = false;
    REFLECTED;
};
struct LinkFacebookAccountRequest {
    std::string AccessToken;
    bool ForceLink = false;
    REFLECTED;
};
struct LinkGooglePlayGamesServicesAccountRequest {
    std::string ServerAuthCode;
    bool ForceLink = false;
    REFLECTED;
};
struct LinkGameCenterAccountRequest {
    std::string GameCenterId;
    bool ForceLink = false;
    REFLECTED;
};
struct LinkAppleRequest {
    std::string IdentityToken;
    bool ForceLink = false;
    REFLECTED;
};

// ---- Unlinking: the account's own identity of the kind. Nothing to unlink is no failure.

struct UnlinkCustomIDRequest {
    REFLECTED;
};
struct UnlinkAndroidDeviceIDRequest {
    REFLECTED;
};
struct UnlinkFacebookAccountRequest {
    REFLECTED;
};
struct UnlinkGoogleAccountRequest {
    REFLECTED;
};
struct UnlinkGameCenterAccountRequest {
    REFLECTED;
};
struct UnlinkAppleRequest {
    REFLECTED;
};

// ---- Whose identity is it?

struct GetPlayFabIDsFromFacebookIDsRequest {
    std::vector<std::string> FacebookIDs;
    REFLECTED;
};
struct FacebookPlayFabIdPair {
    std::string FacebookId, PlayFabId;  // the latter is empty where no account has it
    REFLECTED;
};
struct GetPlayFabIDsFromFacebookIDsResult : PlayFabResult<GetPlayFabIDsFromFacebookIDsRequest> {
    std::vector<FacebookPlayFabIdPair> Data;
    REFLECTED;
};
struct GetPlayFabIDsFromGameCenterIDsRequest {
    std::vector<std::string> GameCenterIDs;
    REFLECTED;
};
struct GameCenterPlayFabIdPair {
    std::string GameCenterId, PlayFabId;
    REFLECTED;
};
struct GetPlayFabIDsFromGameCenterIDsResult : PlayFabResult<GetPlayFabIDsFromGameCenterIDsRequest> {
    std::vector<GameCenterPlayFabIdPair> Data;
    REFLECTED;
};

// ---- What an account is

struct GetAccountInfoRequest {
    std::string PlayFabId;  // empty: the player who asks
    REFLECTED;
};
struct GetAccountInfoResult : PlayFabResult<GetAccountInfoRequest> {
    UserAccountInfo AccountInfo;
    REFLECTED;
};
struct GetPlayerCombinedInfoRequest {
    std::string PlayFabId;  // empty: the player who asks
    GetPlayerCombinedInfoRequestParams InfoRequestParameters;
    REFLECTED;
};
struct GetPlayerCombinedInfoResultPayload {
    std::shared_ptr<UserAccountInfo> AccountInfo;  // only when it was asked for
    REFLECTED;
};
struct GetPlayerCombinedInfoResult : PlayFabResult<GetPlayerCombinedInfoRequest> {
    GetPlayerCombinedInfoResultPayload InfoResultPayload;
    REFLECTED;
};

// Friends that the player has at the social network and who play too.
struct GetFriendsListRequest {
    REFLECTED;
};
struct FriendInfo {
    std::string FriendPlayFabId;
    UserFacebookInfo FacebookInfo;
    REFLECTED;
};
struct GetFriendsListResult : PlayFabResult<GetFriendsListRequest> {
    std::vector<FriendInfo> Friends;
    REFLECTED;
};

// ---- Messages to the player's device

struct SetProfileLanguageRequest {
    EntityKey Entity;
    std::string Language;
    REFLECTED;
};
struct AndroidDevicePushNotificationRegistrationRequest {
    std::string DeviceToken, ConfirmationMessage;
    bool SendPushNotificationConfirmation = false;
    REFLECTED;
};

}  // namespace services
