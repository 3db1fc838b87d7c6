#pragma once
#include <memory>

#include "game/Backend/IChatWrapper.h"
#include "game/Backend/IDatabaseWrapper.h"
#include "game/Backend/IGroupWrapper.h"
#include "game/Backend/IMessagingWrapper.h"

namespace Kelvane::Orvo {

// The game's one way to its hosted services. Each is a wrapper that the start-up installs anew at every connection; groups, chat, mailbox
// and realtime database only while corporations are switched on. What is asked of a wrapper that isn't there fails with an error line.
class GameServiceFacade {
public:
    using Done = IGroupWrapper::Done;
    using TextAnswer = IGroupWrapper::TextAnswer;
    template <class Row>
    using Rows = IGroupWrapper::Rows<Row>;
    using Texts = IDatabaseWrapper::Texts;
    using DatabaseFailure = IDatabaseWrapper::Failure;

    static bool IsFirebaseActive();
    static void SetIsFirebaseActive(bool isActive);
    static void SetCloudDatabaseWrapper(std::shared_ptr<ICloudDatabaseWrapper> wrapper);
    static const std::shared_ptr<ICloudDatabaseWrapper>& GetCloudDatabaseWrapper();
    static void SetGroupWrapper(std::shared_ptr<IGroupWrapper> wrapper);
    static void SetMessagingWrapper(std::shared_ptr<IMessagingWrapper> wrapper);
    static void SetChatWrapper(std::shared_ptr<IChatWrapper> wrapper);
    // Starts it too; while the realtime database is not active it is dropped.
    static void SetDatabaseWrapper(std::shared_ptr<IDatabaseWrapper> wrapper);

    // ---- Title data, players' data, and settings of the player's account
    static void GetCloudDataset(std::vector<std::string> keys, engine::Callback<const DataEntries&> onSuccess, BackendFailure onFail);
    static void GetCloudUserDataset(const std::string& playerId, std::vector<std::string> keys,
                                    engine::Callback<const std::string&, const DataEntries&> onSuccess, ServerFailure onFail,
                                    float delay = 0);
    static void UploadUserData(const DataEntries& data, Done continuation, Done failureContinuation);
    static void SetCurrentPlayerStatistic(const std::string& name, int32_t value, Done onSuccess, BackendFailure onFail);
    static void UpdateCurrentPlayerDisplayName(const std::string& displayName, TextAnswer onSuccess, BackendFailure onFail);
    static void GetPlayerSegments(Rows<std::string> onSuccess, BackendFailure onFail);

    // ---- The realtime database
    static void SaveData(const std::string& table, const std::string& key, const std::string& data);
    static void FetchData(const std::string& table, const std::string& key, TextAnswer onSuccess, DatabaseFailure onFail);
    static void FetchLatestData(const std::string& path, const std::string& key, int32_t limit, Texts onSuccess, DatabaseFailure onFail);
    static void FetchDataByValue(const std::string& table, const std::string& key, double value, int32_t limit, Texts onSuccess,
                                 DatabaseFailure onFail);
    static void FetchDataByName(const std::string& table, const std::string& key, const std::string& name, int32_t limit, Texts onSuccess,
                                DatabaseFailure onFail);
    static void DeleteEarliestData(const std::string& path, const std::string& key, int32_t limit, Done onSuccess, DatabaseFailure onFail);
    static void DeleteData(const std::string& table, const std::string& key);

    // ---- Groups
    static void CreateGroup(const std::string& groupName, TextAnswer onSuccess, ServerFailure onFail);
    static void DeleteGroup(const std::string& groupId, Done onSuccess, Done onFail);
    static void CreateGroupRole(const std::string& groupId, const std::string& roleName, Done onSuccess, ServerFailure onFail);
    static void UpdateGroupName(const std::string& groupId, const std::string& newName, Done onSuccess, ServerFailure onFail);
    static void UpdateGroupData(const std::string& groupId, const std::string& key, const std::string& value, Done onSuccess,
                                ServerFailure onFail);
    static void UpdateGroupData(const std::string& groupId, const GroupObject& object, Done onSuccess, ServerFailure onFail);
    static void GetGroup(const std::string& groupId, engine::Callback<const CorpData&> onSuccess, ServerFailure onFail);
    static void GetGroupData(const std::string& groupId, const std::string& dataKey,
                             engine::Callback<const std::string&, int32_t> onSuccess, ServerFailure onFail);
    static void GetGroupData(const std::string& groupId, TextAnswer onSuccess, ServerFailure onFail);
    static void GetGroupForPlayer(const std::string& playerId, TextAnswer onSuccess, ServerFailure onFail);
    static void GetGroupMembers(const std::string& groupId, Rows<MemberData> onSuccess, ServerFailure onFail);
    static void GetGroupMembersUserData(const std::string& groupId, std::vector<std::string> keys,
                                        engine::Callback<const GroupMembersUserDataResult&> onSuccess, TextAnswer onFailure);
    static void ChangeMemberRole(const std::string& groupId, const std::string& memberId, const std::string& oldRole,
                                 const std::string& newRole, Done onSuccess, ServerFailure onFail);
    static void GetMemberRole(const std::string& memberId, TextAnswer onSuccess, ServerFailure onFail);
    static void RemoveMemberFromGroup(const std::string& groupId, const std::string& playerId, Done onSuccess, ServerFailure onFail);
    static void InvitePlayerToGroup(const std::string& groupId, const std::string& playerId, Done onSuccess, ServerFailure onFail);
    static void JoinGroup(const std::string& groupId, const std::string& playerId, int32_t maxMembersAllowed, int32_t expirationTime,
                          Done onSuccess, ServerFailure onFail);
    static void GetGroupInvitesForPlayer(const std::string& playerId, Rows<std::string> onSuccess, ServerFailure onFail);
    static void AcceptInvitationToGroup(const std::string& groupId, Done onSuccess, ServerFailure onFail);
    static void RefuseInvitationToGroup(const std::string& groupId, const std::string& playerId, Done onSuccess, ServerFailure onFail);
    static void GetPlayersWithInvitationsToGroup(const std::string& groupId, Rows<CorpInvitationData> onSuccess, ServerFailure onFail);
    static void GetPlayersWithApplicationsToGroup(const std::string& groupId, Rows<PlayfabApplicationData> onSuccess, ServerFailure onFail);
    static void AcceptApplicationToGroup(const std::string& playerId, const std::string& groupId, Done onSuccess, ServerFailure onFail);
    static void RemoveApplicationToGroup(const std::string& playerId, const std::string& groupId, Done onSuccess, ServerFailure onFail);
    static void GetGroupApplicationsForPlayer(const std::string& playerId, Rows<GroupApplicationData> onSuccess, ServerFailure onFail);
    static void IsGroupFull(const std::string& groupId, int32_t maxMembersAllowed, engine::Callback<bool> onSuccess, ServerFailure onFail);
    static void GetNumMembersOfRole(const std::string& groupId, const std::string& roleId, engine::Callback<int32_t> onSuccess,
                                    ServerFailure onFail);
    // The signed-in player's group; empty when there is none or it can't be told.
    static void GetPlayfabGroupId(TextAnswer onSuccess);
    // The answer for a group whose id is known to be of no use, at once.
    static void EmulateGroupNotFoundPlayfabError(const std::string& errorMessage, ServerFailure onFail);
    // Drops the calls about groups that still wait to be sent.
    static void ClearRequests();

    // ---- The mailbox
    static void SendMessage(const std::string& playerId, int32_t messageType, const std::string& title, const std::string& content,
                            Done onSuccess, ServerFailure onFail);
    static void FetchMailboxMessages(const std::string& playerId, engine::Callback<const UserMailboxMessageData&> onSuccess,
                                     ServerFailure onFail);
    static void SetMailboxMessageAsRead(const std::string& playerId, int32_t messageId, Done onSuccess, ServerFailure onFail);
    static void DeleteMailboxMessage(const std::string& playerId, int32_t messageId, engine::Callback<int32_t> onSuccess,
                                     ServerFailure onFail);
    static void DeleteMailboxMessages(const std::string& playerId, std::vector<int32_t> messageIds, engine::Callback<int32_t> onSuccess,
                                      ServerFailure onFail);

    // ---- Chat
    static void ConnectToChat(Done onChatConnectionSuccess);
    static void DisconnectFromChat();
    static void SendMessage(const std::string& channelName, const std::string& chatMessage);
    static void AddChatListener(IChatWrapper::Listener listener);
    static void RemoveChatListener(const IChatWrapper::Listener& listener);
    static void JoinChannel(const std::string& channelName, TextAnswer onJoinChannel);
    static void LeaveChannel(const std::string& channelName);
};

}  // namespace Kelvane::Orvo
