/*
 * Lists the members of the enumerations that analytics uses, so that the engine can give them as
 * text. That text is what payloads and logs tell: a member put into an AnalyticsPayloadValue is
 * turned into its name at once, and PlayfabCallFailure logs the name of its OnlineCall.
 */
#include "game/Analytics/AnalyticsTypes.h"

#include "engine/records/Enum.h"

// The lists stand outside the namespace and so use full names. A member must be spelled here as in
// its enumeration, and one that is added or renamed there has to be changed here as well. Since
// events carry the names, a new spelling also changes what readers of the events get:
// StepStatus::Skipped travels as "Skipped", and a filter on that text would no longer find it
// under another name.
REFLECT_ENUM(Kelvane::Orvo::GameErrorCode, Unknown, Visit, PlayFabError, Coaster, Scenario, Seasonal, ParkEntity, Save, CardInventory,
             Store, Database, Debug, Events, WebShop)
REFLECT_ENUM(Kelvane::Orvo::OnlineCall, AcceptApplication, AppleSignIn, ApplyCorp, CancelApplication, ChangeMemberRole, CorpCreated,
             CorpInitialization, CorpLoaded, CorpMessage, CreateGroup, CreateTradeGroup, CreateTradeRequest, DeleteMessage,
             DeltaDNAEngagement, DonateItem, FacebookAccountLinking, FacebookAccountUnlinking, FacebookShare, FetchData, FetchMessage,
             FetchPlayerId, FetchServerTime, FirebaseQuery, FriendsUserData, GetTradeRequest, GetUserData, GroupFetched, GroupFull,
             GroupUpdated, InvitedPlayers, InvitePlayer, IronsourceAd, JoinCorp, LeaveGroup, LinkGooglePlayGamesAccount, LoadTitleData,
             LoginToFacebook, LoginToGamingNetwork, LoginToGoogle, LoginToGooglePlayGames, LogoutAppleSignIn, MembersLoaded,
             PendingApplicants, PlayfabAcceptInvitationToGroup, PlayfabAddMembersToGroup, PlayfabCall, PlayfabCreateGroupRole,
             PlayfabDeleteGroup, PlayfabGetEntityId, PlayfabGetFriendsList, PlayfabGetGroup, PlayfabGetGroupApplicationsForPlayer,
             PlayfabGetGroupData, PlayfabGetGroupForPlayer, PlayfabGetGroupInvitesForPlayer, PlayfabGetGroupMembers,
             PlayfabGetIDsFromFacebookIds, PlayfabGetIDsFromGameCenterIds, PlayfabGetMemberRole, PlayfabGetNumberOfMembersOfRole,
             PlayfabGetPlayersWithApplicationsToGroup, PlayfabGetPlayersWithInvitationsToGroup, PlayfabGetTitleData, PlayfabGetTitleNews,
             PlayfabLinkAndroidDeviceId, PlayfabLinkAppleSignIn, PlayfabLinkCustomId, PlayfabLinkGameCenterAccount,
             PlayfabLinkGoogleAccount, PlayfabLinkIOSDeviceId, PlayfabLogin, PlayfabRefuseInvitationToGroup,
             PlayfabRemoveApplicationToGroup, PlayfabUnlinkAndroidDeviceId, PlayfabUnlinkAppleSignIn, PlayfabUnlinkGameCenterAccount,
             PlayfabUnlinkGoogleAccount, PlayfabUnlinkIOSDeviceId, PlayfabUpdateGroupData, PlayfabUpdateGroupName,
             PlayfabUpdatePlayerStatistics, PlayfabUpdateUserData, PlayfabUpdateUserTitleDisplayName, RejectApplication,
             RemoteProcedureCall, RemoveMember, RemoveTradeRequest, SendGameVersion, SendMessage, SetMessageAsRead, SetNickname,
             SetUserData, TapjoyOfferwall, TradeRequest, UploadData, VisitPark)
REFLECT_ENUM(Kelvane::Orvo::ConversionValuesEvents, FirstMapLoaded, MadePurchase, MonetizedAdViewed, TutorialCompleted, ReachedLevelFive,
             OpenedStore)
REFLECT_ENUM(Kelvane::Orvo::StepStatus, Started, Completed, Skipped)
REFLECT_ENUM(Kelvane::Orvo::PopupResponseTypes, Closed, Interacted)
