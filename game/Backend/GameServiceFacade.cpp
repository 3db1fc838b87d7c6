#include "game/Backend/GameServiceFacade.h"

#include "engine/core/PerRun.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/DebugTools.h"
#include "services/PlayFab/PlayFabRecords.h"

namespace Kelvane::Orvo {
namespace {

using services::PlayFabError;

constexpr int ACTION_GROUP_NOT_FOUND = 1250, HTTP_SERVER_ERROR = 500;

struct Wrappers {
    std::shared_ptr<ICloudDatabaseWrapper> cloudDatabaseWrapper;
    std::shared_ptr<IGroupWrapper> groupWrapper;
    std::shared_ptr<IMessagingWrapper> messagingWrapper;
    std::shared_ptr<IChatWrapper> chatWrapper;
    std::shared_ptr<IDatabaseWrapper> databaseWrapper;
    bool isFirebaseActive = false;
};
engine::PerRun<Wrappers> installed;

constexpr const char* NOT_INSTALLED = "The service that was asked is not connected";

PlayFabError NotInstalledError() {
    PlayFabError error;
    error.ErrorMessage = NOT_INSTALLED;
    return error;
}
void Refuse(const ServerFailure& onFail) { onFail(ServerError::UnknownError, NotInstalledError()); }
void Refuse(const BackendFailure& onFail) { onFail(NotInstalledError()); }
void Refuse(const engine::Callback<>& onFail) { onFail(); }
void Refuse(const engine::Callback<const std::string&>& onFail) { onFail(NOT_INSTALLED); }
void Refuse(const IDatabaseWrapper::Failure& onFail) {
    FirebaseError error;
    error.Result = NOT_INSTALLED;
    onFail(error);
}

// The wrapper to pass a call on to. Without one the caller has its failure, and the answer is none.
template <class Wrapper, class... Failure>
Wrapper* Find(const std::shared_ptr<Wrapper>& wrapper, const Failure&... onFail) {
    if (wrapper) return wrapper.get();
    DebugTools::LogError(NOT_INSTALLED);
    (Refuse(onFail), ...);
    return nullptr;
}

}  // namespace

bool GameServiceFacade::IsFirebaseActive() { return installed->isFirebaseActive; }
void GameServiceFacade::SetIsFirebaseActive(bool isActive) { installed->isFirebaseActive = isActive; }
void GameServiceFacade::SetCloudDatabaseWrapper(std::shared_ptr<ICloudDatabaseWrapper> wrapper) {
    installed->cloudDatabaseWrapper = std::move(wrapper);
}
const std::shared_ptr<ICloudDatabaseWrapper>& GameServiceFacade::GetCloudDatabaseWrapper() { return installed->cloudDatabaseWrapper; }
void GameServiceFacade::SetGroupWrapper(std::shared_ptr<IGroupWrapper> wrapper) { installed->groupWrapper = std::move(wrapper); }
void GameServiceFacade::SetMessagingWrapper(std::shared_ptr<IMessagingWrapper> wrapper) {
    installed->messagingWrapper = std::move(wrapper);
}
void GameServiceFacade::SetChatWrapper(std::shared_ptr<IChatWrapper> wrapper) { installed->chatWrapper = std::move(wrapper); }
void GameServiceFacade::SetDatabaseWrapper(std::shared_ptr<IDatabaseWrapper> wrapper) {
    if (!installed->isFirebaseActive) return;
    installed->databaseWrapper = std::move(wrapper);
    installed->databaseWrapper->Initialize();
}

// ---- Data by key

void GameServiceFacade::GetCloudDataset(std::vector<std::string> keys, engine::Callback<const DataEntries&> onSuccess,
                                        BackendFailure onFail) {
    if (auto* const wrapper = Find(installed->cloudDatabaseWrapper, onFail))
        wrapper->GetDataset(std::move(keys), std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetCloudUserDataset(const std::string& playerId, std::vector<std::string> keys,
                                            engine::Callback<const std::string&, const DataEntries&> onSuccess, ServerFailure onFail,
                                            float delay) {
    if (auto* const wrapper = Find(installed->cloudDatabaseWrapper, onFail))
        wrapper->GetUserDataset(playerId, std::move(keys), std::move(onSuccess), std::move(onFail), delay);
}
void GameServiceFacade::UploadUserData(const DataEntries& data, Done continuation, Done failureContinuation) {
    if (auto* const wrapper = Find(installed->cloudDatabaseWrapper, failureContinuation))
        wrapper->UploadUserData(data, std::move(continuation), std::move(failureContinuation));
}
void GameServiceFacade::SetCurrentPlayerStatistic(const std::string& name, int32_t value, Done onSuccess, BackendFailure onFail) {
    if (auto* const wrapper = Find(installed->cloudDatabaseWrapper, onFail))
        wrapper->SetCurrentPlayerStatistic(name, value, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::UpdateCurrentPlayerDisplayName(const std::string& displayName, TextAnswer onSuccess, BackendFailure onFail) {
    if (auto* const wrapper = Find(installed->cloudDatabaseWrapper, onFail))
        wrapper->UpdateCurrentPlayerDisplayName(displayName, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetPlayerSegments(Rows<std::string> onSuccess, BackendFailure onFail) {
    if (auto* const wrapper = Find(installed->cloudDatabaseWrapper, onFail))
        wrapper->GetPlayerSegments(std::move(onSuccess), std::move(onFail));
}

// ---- The realtime database

void GameServiceFacade::SaveData(const std::string& table, const std::string& key, const std::string& data) {
    if (auto* const wrapper = Find(installed->databaseWrapper)) wrapper->SaveData(table, key, data);
}
void GameServiceFacade::FetchData(const std::string& table, const std::string& key, TextAnswer onSuccess, DatabaseFailure onFail) {
    if (auto* const wrapper = Find(installed->databaseWrapper, onFail))
        wrapper->FetchData(table, key, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::FetchLatestData(const std::string& path, const std::string& key, int32_t limit, Texts onSuccess,
                                        DatabaseFailure onFail) {
    if (auto* const wrapper = Find(installed->databaseWrapper, onFail))
        wrapper->FetchLatestData(path, key, limit, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::FetchDataByValue(const std::string& table, const std::string& key, double value, int32_t limit, Texts onSuccess,
                                         DatabaseFailure onFail) {
    if (auto* const wrapper = Find(installed->databaseWrapper, onFail))
        wrapper->FetchDataByValue(table, key, value, limit, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::FetchDataByName(const std::string& table, const std::string& key, const std::string& name, int32_t limit,
                                        Texts onSuccess, DatabaseFailure onFail) {
    if (auto* const wrapper = Find(installed->databaseWrapper, onFail))
        wrapper->FetchDataByName(table, key, name, limit, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::DeleteEarliestData(const std::string& path, const std::string& key, int32_t limit, Done onSuccess,
                                           DatabaseFailure onFail) {
    if (auto* const wrapper = Find(installed->databaseWrapper, onFail))
        wrapper->DeleteEarliestData(path, key, limit, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::DeleteData(const std::string& table, const std::string& key) {
    if (auto* const wrapper = Find(installed->databaseWrapper)) wrapper->DeleteData(table, key);
}

// ---- Groups

void GameServiceFacade::CreateGroup(const std::string& groupName, TextAnswer onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->CreateGroup(groupName, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::DeleteGroup(const std::string& groupId, Done onSuccess, Done onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail)) wrapper->DeleteGroup(groupId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::CreateGroupRole(const std::string& groupId, const std::string& roleName, Done onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->CreateGroupRole(groupId, roleName, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::UpdateGroupName(const std::string& groupId, const std::string& newName, Done onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->UpdateGroupName(groupId, newName, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::UpdateGroupData(const std::string& groupId, const std::string& key, const std::string& value, Done onSuccess,
                                        ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->UpdateGroupData(groupId, key, value, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::UpdateGroupData(const std::string& groupId, const GroupObject& object, Done onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->UpdateGroupData(groupId, object, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetGroup(const std::string& groupId, engine::Callback<const CorpData&> onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail)) wrapper->GetGroup(groupId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetGroupData(const std::string& groupId, const std::string& dataKey,
                                     engine::Callback<const std::string&, int32_t> onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->GetGroupData(groupId, dataKey, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetGroupData(const std::string& groupId, TextAnswer onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->GetGroupData(groupId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetGroupForPlayer(const std::string& playerId, TextAnswer onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->GetGroupForPlayer(playerId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetGroupMembers(const std::string& groupId, Rows<MemberData> onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->GetGroupMembers(groupId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetGroupMembersUserData(const std::string& groupId, std::vector<std::string> keys,
                                                engine::Callback<const GroupMembersUserDataResult&> onSuccess, TextAnswer onFailure) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFailure))
        wrapper->GetGroupMembersUserData(groupId, std::move(keys), std::move(onSuccess), std::move(onFailure));
}
void GameServiceFacade::ChangeMemberRole(const std::string& groupId, const std::string& memberId, const std::string& oldRole,
                                         const std::string& newRole, Done onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->ChangeMemberRole(groupId, memberId, oldRole, newRole, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetMemberRole(const std::string& memberId, TextAnswer onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->GetMemberRole(memberId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::RemoveMemberFromGroup(const std::string& groupId, const std::string& playerId, Done onSuccess,
                                              ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->RemoveMemberFromGroup(groupId, playerId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::InvitePlayerToGroup(const std::string& groupId, const std::string& playerId, Done onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->InvitePlayerToGroup(groupId, playerId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::JoinGroup(const std::string& groupId, const std::string& playerId, int32_t maxMembersAllowed,
                                  int32_t expirationTime, Done onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->JoinGroup(groupId, playerId, maxMembersAllowed, expirationTime, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetGroupInvitesForPlayer(const std::string& playerId, Rows<std::string> onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->GetGroupInvitesForPlayer(playerId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::AcceptInvitationToGroup(const std::string& groupId, Done onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->AcceptInvitationToGroup(groupId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::RefuseInvitationToGroup(const std::string& groupId, const std::string& playerId, Done onSuccess,
                                                ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->RefuseInvitationToGroup(groupId, playerId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetPlayersWithInvitationsToGroup(const std::string& groupId, Rows<CorpInvitationData> onSuccess,
                                                         ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->GetPlayersWithInvitationsToGroup(groupId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetPlayersWithApplicationsToGroup(const std::string& groupId, Rows<PlayfabApplicationData> onSuccess,
                                                          ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->GetPlayersWithApplicationsToGroup(groupId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::AcceptApplicationToGroup(const std::string& playerId, const std::string& groupId, Done onSuccess,
                                                 ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->AcceptApplicationToGroup(playerId, groupId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::RemoveApplicationToGroup(const std::string& playerId, const std::string& groupId, Done onSuccess,
                                                 ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->RemoveApplicationToGroup(playerId, groupId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetGroupApplicationsForPlayer(const std::string& playerId, Rows<GroupApplicationData> onSuccess,
                                                      ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->GetGroupApplicationsForPlayer(playerId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::IsGroupFull(const std::string& groupId, int32_t maxMembersAllowed, engine::Callback<bool> onSuccess,
                                    ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->IsGroupFull(groupId, maxMembersAllowed, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::GetNumMembersOfRole(const std::string& groupId, const std::string& roleId, engine::Callback<int32_t> onSuccess,
                                            ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->groupWrapper, onFail))
        wrapper->GetNumMembersOfRole(groupId, roleId, std::move(onSuccess), std::move(onFail));
}

// ---- The mailbox

void GameServiceFacade::SendMessage(const std::string& playerId, int32_t messageType, const std::string& title, const std::string& content,
                                    Done onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->messagingWrapper, onFail))
        wrapper->SendMessage(playerId, messageType, title, content, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::FetchMailboxMessages(const std::string& playerId, engine::Callback<const UserMailboxMessageData&> onSuccess,
                                             ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->messagingWrapper, onFail))
        wrapper->FetchMessages(playerId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::SetMailboxMessageAsRead(const std::string& playerId, int32_t messageId, Done onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->messagingWrapper, onFail))
        wrapper->SetMessageAsRead(playerId, messageId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::DeleteMailboxMessage(const std::string& playerId, int32_t messageId, engine::Callback<int32_t> onSuccess,
                                             ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->messagingWrapper, onFail))
        wrapper->DeleteMessage(playerId, messageId, std::move(onSuccess), std::move(onFail));
}
void GameServiceFacade::DeleteMailboxMessages(const std::string& playerId, std::vector<int32_t> messageIds,
                                              engine::Callback<int32_t> onSuccess, ServerFailure onFail) {
    if (auto* const wrapper = Find(installed->messagingWrapper, onFail))
        wrapper->DeleteMessages(playerId, std::move(messageIds), std::move(onSuccess), std::move(onFail));
}

// ---- Chat

void GameServiceFacade::ConnectToChat(Done onChatConnectionSuccess) {
    if (auto* const wrapper = Find(installed->chatWrapper)) wrapper->Connect(std::move(onChatConnectionSuccess));
}
void GameServiceFacade::DisconnectFromChat() {
    if (auto* const wrapper = Find(installed->chatWrapper)) wrapper->Disconnect();
}
void GameServiceFacade::SendMessage(const std::string& channelName, const std::string& chatMessage) {
    if (auto* const wrapper = Find(installed->chatWrapper)) wrapper->SendMessage(channelName, chatMessage);
}
void GameServiceFacade::AddChatListener(IChatWrapper::Listener listener) {
    if (auto* const wrapper = Find(installed->chatWrapper)) wrapper->AddChatListener(std::move(listener));
}
void GameServiceFacade::RemoveChatListener(const IChatWrapper::Listener& listener) {
    if (auto* const wrapper = Find(installed->chatWrapper)) wrapper->RemoveChatListener(listener);
}
void GameServiceFacade::JoinChannel(const std::string& channelName, TextAnswer onJoinChannel) {
    if (auto* const wrapper = Find(installed->chatWrapper)) wrapper->JoinChannel(channelName, std::move(onJoinChannel));
}
void GameServiceFacade::LeaveChannel(const std::string& channelName) {
    if (auto* const wrapper = Find(installed->chatWrapper)) wrapper->LeaveChannel(channelName);
}

// ---- What the facade does itself

void GameServiceFacade::GetPlayfabGroupId(TextAnswer onSuccess) {
    SocialPlatformsManager* const player = SocialPlatformsManager::Instance();
    GetGroupForPlayer(SocialPlatformsManager::GetPlayerPlayfabId(), onSuccess,
                      {player, [onSuccess](ServerError, const PlayFabError&) { onSuccess({}); }});
}

void GameServiceFacade::EmulateGroupNotFoundPlayfabError(const std::string& errorMessage, ServerFailure onFail) {
    PlayFabError error;
    error.ErrorMessage = errorMessage;
    error.HttpCode = HTTP_SERVER_ERROR;
    error.Error = ACTION_GROUP_NOT_FOUND;
    onFail(static_cast<ServerError>(HTTP_SERVER_ERROR), error);
}

void GameServiceFacade::ClearRequests() {
    if (installed->groupWrapper) installed->groupWrapper->ClearRequests();
}

}  // namespace Kelvane::Orvo
