/*
 * Turns the outcome of a backend call into the name of the analytics event to send, handing out
 * each name once for each kind of call and outcome. A constant table holds the names and is
 * indexed directly by the number of the call, so its order is part of the logic and is checked
 * while compiling. TakeEvent picks one of two bitsets by the outcome, looks up the bit of the
 * call, sets it and returns the name from the table. The bits are never cleared here, so a name
 * that has been taken stays taken for the life of the object.
 */
#include "game/Analytics/OnlineResponseEvent.h"

#include <iterator>

namespace Kelvane::Orvo {
namespace {

// One row of the table: a kind of call and the two names it can report. The names are written out
// because they can't be derived from the member: the endings vary between Success, Successfully,
// Succeeded and others, and some differ altogether, as FriendsUserData, which reports
// getFriendCodeSuccess. Renaming a member therefore leaves the reported name as it was.
struct Names {
    // TakeEvent doesn't read this field. It is there so that InOrder can compare the row's
    // position with the member it is meant for.
    OnlineCall call;
    // Views of string literals, which live as long as the program, so TakeEvent can return them
    // without copying and the caller may hold on to them. No name in the table may be empty,
    // because an empty view is how TakeEvent says that there is nothing to send.
    std::string_view success, failure;
};
// In the order of the members. Both ways of linking an account report under the same names.
constexpr Names EVENTS[] = {
    {OnlineCall::AcceptApplication, "acceptApplicationSuccessfully", "acceptApplicationFailure"},
    {OnlineCall::AppleSignIn, "appleSignInSuccess", "appleSignInFailure"},
    {OnlineCall::ApplyCorp, "applyCorpSuccess", "applyCorpFailure"},
    {OnlineCall::CancelApplication, "cancelApplicationSuccess", "cancelApplicationFailure"},
    {OnlineCall::ChangeMemberRole, "changeRoleSuccessfully", "changeRoleFailure"},
    {OnlineCall::CorpCreated, "corpCreatedSuccess", "corpCreatedFailure"},
    {OnlineCall::CorpInitialization, "initializeCorpsSuccess", "initializeCorpsFailure"},
    {OnlineCall::CorpLoaded, "corpsLoadedSuccess", "corpsLoadedFailure"},
    {OnlineCall::CorpMessage, "corpMessageSentSuccessfully", "corpMessageSentFailure"},
    {OnlineCall::CreateGroup, "groupCreatedSuccessfully", "groupCreatedFailure"},
    {OnlineCall::CreateTradeGroup, "createTradeGroupSuccess", "createTradeGroupFailure"},
    {OnlineCall::CreateTradeRequest, "createTradeRequestSuccess", "createTradeRequestFailure"},
    {OnlineCall::DeleteMessage, "deleteMessageSuccess", "deleteMessageFailure"},
    {OnlineCall::DeltaDNAEngagement, "deltaDNAOnEngagementSucceeded", "deltaDNAOnEngagementFailed"},
    {OnlineCall::DonateItem, "donateItemSucceed", "donateItemFail"},
    {OnlineCall::FacebookAccountLinking, "accountFacebookUnlinkingSuccess", "accountFacebookUnlinkingFailure"},
    {OnlineCall::FacebookAccountUnlinking, "accountFacebookUnlinkingSuccess", "accountFacebookUnlinkingFailure"},
    {OnlineCall::FacebookShare, "facebookShareSuccess", "facebookShareFailure"},
    {OnlineCall::FetchData, "fetchDataSuccess", "fetchDataFailure"},
    {OnlineCall::FetchMessage, "fetchMessageSuccessfully", "fetchMessageFailure"},
    {OnlineCall::FetchPlayerId, "fetchPlayerIDSuccess", "fetchPlayerIDFailure"},
    {OnlineCall::FetchServerTime, "fetchServerTimeSuccess", "fetchServerTimeFailure"},
    {OnlineCall::FirebaseQuery, "firebaseQuerySucceeded", "firebaseQueryTimedOut"},
    {OnlineCall::FriendsUserData, "getFriendCodeSuccess", "getFriendCodeFailure"},
    {OnlineCall::GetTradeRequest, "getTradeRequestSuccess", "getTradeRequestFailure"},
    {OnlineCall::GetUserData, "getUserDataSuccess", "getUserDataFailure"},
    {OnlineCall::GroupFetched, "groupFetchedSuccessful", "groupFetchedFailure"},
    {OnlineCall::GroupFull, "groupFullSuccess", "groupFullFailure"},
    {OnlineCall::GroupUpdated, "groupUpdatedSuccessfully", "groupUpdatedFailure"},
    {OnlineCall::InvitedPlayers, "getInvitedPlayersSuccess", "getInvitedPlayersFailure"},
    {OnlineCall::InvitePlayer, "invitePlayerSuccess", "invitePlayerFailure"},
    {OnlineCall::IronsourceAd, "ironSourceAdSuccess", "ironSourceAdFailure"},
    {OnlineCall::JoinCorp, "joinCorpSuccess", "joinCorpFailure"},
    {OnlineCall::LeaveGroup, "leaveGroupSuccess", "leaveGroupFailure"},
    {OnlineCall::LinkGooglePlayGamesAccount, "linkGooglePlayGamesSuccess", "linkGooglePlayGamesFailure"},
    {OnlineCall::LoadTitleData, "loadTitleDataSuccess", "loadTitleDataFailure"},
    {OnlineCall::LoginToFacebook, "loginFacebookSuccess", "loginFacebookFailure"},
    {OnlineCall::LoginToGamingNetwork, "loginGamingNetworkSuccess", "loginGamingNetworkFailure"},
    {OnlineCall::LoginToGoogle, "loginGoogleSuccess", "loginGoogleFailure"},
    {OnlineCall::LoginToGooglePlayGames, "loginGooglePlayGamesSuccess", "loginGooglePlayGamesFailure"},
    {OnlineCall::LogoutAppleSignIn, "appleSignInLogOutSuccess", "appleSignInLogOutFailure"},
    {OnlineCall::MembersLoaded, "memberLoadedSuccess", "memberLoadedFailure"},
    {OnlineCall::PendingApplicants, "pendingApplicantsSuccessfully", "pendingApplicantsFailure"},
    {OnlineCall::PlayfabAcceptInvitationToGroup, "playfabAcceptInvitationToGroupSucceeded", "playfabAcceptInvitationToGroupFailed"},
    {OnlineCall::PlayfabAddMembersToGroup, "playfabAddMembersToGroupSucceeded", "playfabAddMembersToGroupFailed"},
    {OnlineCall::PlayfabCall, "playfabCallSucceeded", "playfabCallFailed"},
    {OnlineCall::PlayfabCreateGroupRole, "playfabCreateGroupRoleSucceeded", "playfabCreateGroupRoleFailed"},
    {OnlineCall::PlayfabDeleteGroup, "playfabGroupDeleteSucceeded", "playfabGroupDeleteFailed"},
    {OnlineCall::PlayfabGetEntityId, "playfabEntityIdSucceeded", "playfabEntityIdFailed"},
    {OnlineCall::PlayfabGetFriendsList, "playfabGetFriendsListSucceeded", "playfabGetFriendsListFailed"},
    {OnlineCall::PlayfabGetGroup, "playfabGetGroupSucceeded", "playfabGetGroupFailed"},
    {OnlineCall::PlayfabGetGroupApplicationsForPlayer, "playfabGetGroupApplicationsForPlayerSucceeded",
     "playfabGetGroupApplicationsForPlayerFailed"},
    {OnlineCall::PlayfabGetGroupData, "playfabGetGroupDataSucceeded", "playfabGetGroupDataFailed"},
    {OnlineCall::PlayfabGetGroupForPlayer, "playfabGetGroupForPlayerSucceeded", "playfabGetGroupForPlayerFailed"},
    {OnlineCall::PlayfabGetGroupInvitesForPlayer, "playfabGetGroupInvitesForPlayerSucceeded", "playfabGetGroupInvitesForPlayerFailed"},
    {OnlineCall::PlayfabGetGroupMembers, "playfabGetGroupMembersSucceeded", "playfabGetGroupMembersFailed"},
    {OnlineCall::PlayfabGetIDsFromFacebookIds, "playfabGetIDsFromFacebookIDsSucceeded", "playfabGetIDsFromFacebookIDsFailed"},
    {OnlineCall::PlayfabGetIDsFromGameCenterIds, "playfabGetIDsFromGameCenterIDsSucceeded", "playfabGetIDsFromGameCenterIDsFailed"},
    {OnlineCall::PlayfabGetMemberRole, "playfabGetMemberRoleSucceeded", "playfabGetMemberRoleFailed"},
    {OnlineCall::PlayfabGetNumberOfMembersOfRole, "playfabGetNumberOfMembersOfRoleSucceeded", "playfabGetNumberOfMembersOfRoleFailed"},
    {OnlineCall::PlayfabGetPlayersWithApplicationsToGroup, "playfabGetPlayersWithApplicationsToGroupSucceeded",
     "playfabGetPlayersWithApplicationsToGroupFailed"},
    {OnlineCall::PlayfabGetPlayersWithInvitationsToGroup, "playfabGetPlayersWithInvitationsToGroupSucceeded",
     "playfabGetPlayersWithInvitationsToGroupFailed"},
    {OnlineCall::PlayfabGetTitleData, "playfabGetTitleDataSucceeded", "playfabGetTitleDataFailed"},
    {OnlineCall::PlayfabGetTitleNews, "playfabGetTitleNewsSucceeded", "playfabGetTitleNewsFailed"},
    {OnlineCall::PlayfabLinkAndroidDeviceId, "playfabLinkAndroidDeviceIdSucceeded", "playfabLinkAndroidDeviceIdFailed"},
    {OnlineCall::PlayfabLinkAppleSignIn, "playfabLinkAppleSignInSucceeded", "playfabLinkAppleSignInFailed"},
    {OnlineCall::PlayfabLinkCustomId, "playfabLinkCustomIdSucceeded", "playfabLinkCustomIdFailed"},
    {OnlineCall::PlayfabLinkGameCenterAccount, "playfabLinkGameCenterAccountSucceeded", "playfabLinkGameCenterAccountFailed"},
    {OnlineCall::PlayfabLinkGoogleAccount, "playfabLinkGoogleAccountSucceeded", "playfabLinkGoogleAccountFailed"},
    {OnlineCall::PlayfabLinkIOSDeviceId, "playfabLinkIOSDeviceIdSucceeded", "playfabLinkIOSDeviceIdFailed"},
    {OnlineCall::PlayfabLogin, "playfabLoginSucceeded", "playfabLoginFailed"},
    {OnlineCall::PlayfabRefuseInvitationToGroup, "playfabRefuseInvitationToGroupSucceeded", "playfabRefuseInvitationToGroupFailed"},
    {OnlineCall::PlayfabRemoveApplicationToGroup, "playfabRemoveApplicationToGroupSucceeded", "playfabRemoveApplicationToGroupFailed"},
    {OnlineCall::PlayfabUnlinkAndroidDeviceId, "playfabUnlinkAndroidDeviceIDSucceeded", "playfabUnlinkAndroidDeviceIDFailed"},
    {OnlineCall::PlayfabUnlinkAppleSignIn, "playfabUnlinkAppleSignInSucceeded", "playfabUnlinkAppleSignInFailed"},
    {OnlineCall::PlayfabUnlinkGameCenterAccount, "playfabUnlinkGameCenterAccountSucceeded", "playfabUnlinkGameCenterAccountFailed"},
    {OnlineCall::PlayfabUnlinkGoogleAccount, "playfabUnlinkGoogleAccountSucceeded", "playfabUnlinkGoogleAccountFailed"},
    {OnlineCall::PlayfabUnlinkIOSDeviceId, "playfabUnlinkIOSDeviceIDSucceeded", "playfabUnlinkIOSDeviceIDFailed"},
    {OnlineCall::PlayfabUpdateGroupData, "playfabUpdateGroupDataSucceeded", "playfabUpdateGroupDataFailed"},
    {OnlineCall::PlayfabUpdateGroupName, "playfabUpdateGroupNameSucceeded", "playfabUpdateGroupNameFailed"},
    {OnlineCall::PlayfabUpdatePlayerStatistics, "playfabUpdatePlayerStatisticsSucceeded", "playfabUpdatePlayerStatisticsFailed"},
    {OnlineCall::PlayfabUpdateUserData, "playfabUpdateUserDataSucceeded", "playfabUpdateUserDataFailed"},
    {OnlineCall::PlayfabUpdateUserTitleDisplayName, "playfabUpdateUserTitleDisplayNameSucceeded",
     "playfabUpdateUserTitleDisplayNameFailed"},
    {OnlineCall::RejectApplication, "rejectApplicationSuccessfully", "rejectApplicationFailure"},
    {OnlineCall::RemoteProcedureCall, "remoteProcedureCallSucceeded", "remoteProcedureCallFailure"},
    {OnlineCall::RemoveMember, "removeMemberSuccess", "removeMemberFailure"},
    {OnlineCall::RemoveTradeRequest, "removeTradeSuccess", "removeTradeFailure"},
    {OnlineCall::SendGameVersion, "sendGameVersionSuccess", "sendGameVersionFailure"},
    {OnlineCall::SendMessage, "sendMessageSuccess", "sendMessageFailure"},
    {OnlineCall::SetMessageAsRead, "setMessageReadSuccess", "setMessageReadFailure"},
    {OnlineCall::SetNickname, "setNicknameSuccess", "setNicknameFailure"},
    {OnlineCall::SetUserData, "setUserDataSuccessful", "setUserDataFailure"},
    {OnlineCall::TapjoyOfferwall, "tapJoyOfferwallSuccess", "tapJoyOfferwallFailure"},
    {OnlineCall::TradeRequest, "tradeRequestSuccess", "tradeRequestFailure"},
    {OnlineCall::UploadData, "uploadDataSuccess", "uploadDataFailure"},
    {OnlineCall::VisitPark, "visitParkSuccess", "visitParkFailure"},
};
// Tells whether each row stands at the index equal to its member's number, which lets TakeEvent
// index the table instead of searching it. If the rows of AppleSignIn (1) and ApplyCorp (2) were
// swapped, the loop would find 2 at index 1 and return false. Being constexpr, it can run inside
// the static_assert below, so a misplaced row stops the build instead of reporting one call under
// the name of another.
constexpr bool InOrder() {
    // The length comes from the table itself, so the loop needs no change when a row is added. It
    // doesn't notice rows missing at the end; the count in the static_assert covers that.
    for (size_t i = 0; i < std::size(EVENTS); ++i)
        if (static_cast<size_t>(EVENTS[i].call) != i) return false;
    return true;
}
// Both halves are needed. The order alone would accept a table that lacks its last rows, and the
// count alone would accept two rows that are swapped. Together they prove one row for each number
// from 0 to CALL_COUNT - 1. CALL_COUNT is taken from VisitPark, so that member has to stay the
// last one, or CALL_COUNT has to name the new last member. A member added before it needs its row
// at the same position here.
static_assert(InOrder() && std::size(EVENTS) == OnlineResponseEvent::CALL_COUNT);

}  // namespace

// Asking is also taking: the mark is set before the name is returned, so a caller that gets a name
// and doesn't send it won't be given it again. For SendMessage, a first success returns
// "sendMessageSuccess", a second success returns an empty view, and a later failure still returns
// "sendMessageFailure", since the two outcomes are marked apart.
std::string_view OnlineResponseEvent::TakeEvent(OnlineCall call, bool isSuccess) {
    // The same number serves as the position of the bit and as the row of the table, which is
    // right only as long as the static_assert above holds.
    const auto index = static_cast<size_t>(call);
    // It must be a reference: with a plain auto the mark would be set in a copy and the same event
    // would be handed out on each call.
    auto& sent = isSuccess ? successResponseSent : failureResponseSent;
    // The test comes before the table is read. For a number of CALL_COUNT or more, test throws
    // std::out_of_range, so the index can't reach past the end of EVENTS below.
    if (sent.test(index)) return {};
    sent.set(index);
    // The outcome that chose the bitset also chooses the name, so the two choices have to stay in
    // step; otherwise a success would use up the mark of a failure.
    return isSuccess ? EVENTS[index].success : EVENTS[index].failure;
}

}  // namespace Kelvane::Orvo
