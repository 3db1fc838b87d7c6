/*
 * An interface for making and renaming groups, storing data in them, and bringing players in
 * through invitations, applications and direct joining. Its operations return nothing and answer
 * through the callbacks passed in, so a result has to be used from there. Most failures carry a
 * ServerError together with the backend's own error, but a few differ. Ids and names are all plain
 * strings and their order varies between operations, so the compiler can't catch two that are
 * swapped.
 */
#pragma once
#include "game/Backend/ICloudDatabaseWrapper.h"

namespace Kelvane::Orvo {

// Declarations are enough here, as these types appear only by reference or inside callback types.
// Code that reads their fields in a callback needs the full definitions.
struct CorpData;
struct CorpInvitationData;
struct GroupApplicationData;
struct GroupMembersUserDataResult;
class GroupObject;
struct MemberData;
struct PlayfabApplicationData;

// The backend's groups, which corporations are made of. Players are named by their player ids, members by their entities' ids.
class IGroupWrapper : public engine::Object {
public:
    using Done = engine::Callback<>;
    using TextAnswer = engine::Callback<const std::string&>;
    // Rows<MemberData>, for example, is a callback that takes a const std::vector<MemberData>&.
    // The list comes by reference, so a receiver that needs it after the callback should copy it.
    template <class Row>
    using Rows = engine::Callback<const std::vector<Row>&>;

    virtual void CreateGroup(const std::string& groupName, TextAnswer onSuccess, ServerFailure onFail) = 0;  // the new group's id
    // Both callbacks have the same type, so swapping them still compiles, and the failure says
    // nothing of its cause.
    virtual void DeleteGroup(const std::string& groupId, Done onSuccess, Done onFail) = 0;
    virtual void CreateGroupRole(const std::string& groupId, const std::string& roleName, Done onSuccess, ServerFailure onFail) = 0;
    virtual void UpdateGroupName(const std::string& groupId, const std::string& newName, Done onSuccess, ServerFailure onFail) = 0;
    // This overload takes a whole GroupObject and four arguments in all; the next one takes a key
    // and its value as two texts, five in all.
    virtual void UpdateGroupData(const std::string& groupId, const GroupObject& object, Done onSuccess, ServerFailure onFail) = 0;
    virtual void UpdateGroupData(const std::string& groupId, const std::string& key, const std::string& value, Done onSuccess,
                                 ServerFailure onFail) = 0;
    virtual void GetGroup(const std::string& groupId, engine::Callback<const CorpData&> onSuccess, ServerFailure onFail) = 0;
    // The stored object's JSON, empty when there is none, and the version of the group's profile.
    virtual void GetGroupData(const std::string& groupId, const std::string& dataKey,
                              engine::Callback<const std::string&, int32_t> onSuccess, ServerFailure onFail) = 0;
    virtual void GetGroupData(const std::string& groupId, TextAnswer onSuccess, ServerFailure onFail) = 0;        // the JSON of all objects
    virtual void GetGroupForPlayer(const std::string& playerId, TextAnswer onSuccess, ServerFailure onFail) = 0;  // empty: in none
    virtual void GetGroupMembers(const std::string& groupId, Rows<MemberData> onSuccess, ServerFailure onFail) = 0;
    // The failure is a single text here, so a handler written for ServerFailure doesn't fit.
    virtual void GetGroupMembersUserData(const std::string& groupId, std::vector<std::string> keys,
                                         engine::Callback<const GroupMembersUserDataResult&> onSuccess, TextAnswer onFailure) = 0;
    // The member is named by the entity's id, and the old role comes before the new one.
    virtual void ChangeMemberRole(const std::string& groupId, const std::string& memberId, const std::string& oldRole,
                                  const std::string& newRole, Done onSuccess, ServerFailure onFail) = 0;
    virtual void GetMemberRole(const std::string& memberId, TextAnswer onSuccess, ServerFailure onFail) = 0;
    // Takes the player id, although the name speaks of a member; ChangeMemberRole and
    // GetMemberRole take the member's id instead.
    virtual void RemoveMemberFromGroup(const std::string& groupId, const std::string& playerId, Done onSuccess, ServerFailure onFail) = 0;
    virtual void InvitePlayerToGroup(const std::string& groupId, const std::string& playerId, Done onSuccess, ServerFailure onFail) = 0;
    virtual void JoinGroup(const std::string& groupId, const std::string& playerId, int32_t maxMembersAllowed, int32_t expirationTime,
                           Done onSuccess, ServerFailure onFail) = 0;
    virtual void GetGroupInvitesForPlayer(const std::string& playerId, Rows<std::string> onSuccess, ServerFailure onFail) = 0;
    virtual void AcceptInvitationToGroup(const std::string& groupId, Done onSuccess, ServerFailure onFail) = 0;
    virtual void RefuseInvitationToGroup(const std::string& groupId, const std::string& playerId, Done onSuccess, ServerFailure onFail) = 0;
    virtual void GetPlayersWithInvitationsToGroup(const std::string& groupId, Rows<CorpInvitationData> onSuccess, ServerFailure onFail) = 0;
    virtual void GetPlayersWithApplicationsToGroup(const std::string& groupId, Rows<PlayfabApplicationData> onSuccess,
                                                   ServerFailure onFail) = 0;
    // Here and in RemoveApplicationToGroup the player comes first and the group second, the
    // reverse of the invitation calls above.
    virtual void AcceptApplicationToGroup(const std::string& playerId, const std::string& groupId, Done onSuccess,
                                          ServerFailure onFail) = 0;
    virtual void RemoveApplicationToGroup(const std::string& playerId, const std::string& groupId, Done onSuccess,
                                          ServerFailure onFail) = 0;
    virtual void GetGroupApplicationsForPlayer(const std::string& playerId, Rows<GroupApplicationData> onSuccess, ServerFailure onFail) = 0;
    // A full group is an answer like any other and comes through onSuccess as true. The limit is
    // the caller's to give, as in JoinGroup.
    virtual void IsGroupFull(const std::string& groupId, int32_t maxMembersAllowed, engine::Callback<bool> onSuccess,
                             ServerFailure onFail) = 0;
    virtual void GetNumMembersOfRole(const std::string& groupId, const std::string& roleId, engine::Callback<int32_t> onSuccess,
                                     ServerFailure onFail) = 0;
    // Not pure, so an implementation without a queue can leave it out. Since dropped requests run
    // neither callback, whoever calls this has to reset anything that waits for one.
    virtual void ClearRequests() {}  // those that still wait to be sent; nobody is answered
};

}  // namespace Kelvane::Orvo
