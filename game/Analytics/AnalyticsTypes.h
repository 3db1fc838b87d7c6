#pragma once
#include <cstdint>

namespace Kelvane::Orvo {

// The groups that reported errors fall into.
enum class GameErrorCode : int32_t {
Unknown, Visit, PlayFabError, Coaster, Scenario, Seasonal, ParkEntity, Save, CardInventory, Store, Database, Debug, Events, WebShop
};

// The calls to the backend whose success and failure are reported.
enum class OnlineCall : int32_t {
AcceptApplication, AppleSignIn, ApplyCorp, CancelApplication, ChangeMemberRole, CorpCreated, CorpInitialization, CorpLoaded, CorpMessage, CreateGroup, CreateTradeGroup, CreateTradeRequest, DeleteMessage, DeltaDNAEngagement, DonateItem, FacebookAccountLinking, FacebookAccountUnlinking, FacebookShare, FetchData, FetchMessage, FetchPlayerId, FetchServerTime, FirebaseQuery, FriendsUserData, GetTradeRequest, GetUserData, GroupFetched, GroupFull, GroupUpdated, InvitedPlayers, InvitePlayer, IronsourceAd, JoinCorp, LeaveGroup, LinkGooglePlayGamesAccount, LoadTitleData, LoginToFacebook, LoginToGamingNetwork, LoginToGoogle, LoginToGooglePlayGames, LogoutAppleSignIn, MembersLoaded, PendingApplicants, PlayfabAcceptInvitationToGroup, PlayfabAddMembersToGroup, PlayfabCall, PlayfabCreateGroupRole, PlayfabDeleteGroup, PlayfabGetEntityId, PlayfabGetFriendsList, PlayfabGetGroup, PlayfabGetGroupApplicationsForPlayer, PlayfabGetGroupData, PlayfabGetGroupForPlayer, PlayfabGetGroupInvitesForPlayer, PlayfabGetGroupMembers, PlayfabGetIDsFromFacebookIds, PlayfabGetIDsFromGameCenterIds, PlayfabGetMemberRole, PlayfabGetNumberOfMembersOfRole, PlayfabGetPlayersWithApplicationsToGroup, PlayfabGetPlayersWithInvitationsToGroup, PlayfabGetTitleData, PlayfabGetTitleNews, PlayfabLinkAndroidDeviceId, PlayfabLinkAppleSignIn, PlayfabLinkCustomId, PlayfabLinkGameCenterAccount, PlayfabLinkGoogleAccount, PlayfabLinkIOSDeviceId, PlayfabLogin, PlayfabRefuseInvitationToGroup, PlayfabRemoveApplicationToGroup, PlayfabUnlinkAndroidDeviceId, PlayfabUnlinkAppleSignIn, PlayfabUnlinkGameCenterAccount, PlayfabUnlinkGoogleAccount, PlayfabUnlinkIOSDeviceId, PlayfabUpdateGroupData, PlayfabUpdateGroupName, PlayfabUpdatePlayerStatistics, PlayfabUpdateUserData, PlayfabUpdateUserTitleDisplayName, RejectApplication, RemoteProcedureCall, RemoveMember, RemoveTradeRequest, SendGameVersion, SendMessage, SetMessageAsRead, SetNickname, SetUserData, TapjoyOfferwall, TradeRequest, UploadData, VisitPark
};

// The moments that advertising partners hear of, each once.
enum class ConversionValuesEvents : int32_t {
FirstMapLoaded, MadePurchase, MonetizedAdViewed, TutorialCompleted, ReachedLevelFive, OpenedStore
};

// How far the player got in a step of the tutorial. Sent by name.
enum class StepStatus : int32_t {
Started, Completed, Skipped
};

// How a pop-up was left. Sent by name.
enum class PopupResponseTypes : int32_t {
Closed, Interacted
};

}  // namespace Kelvane::Orvo
