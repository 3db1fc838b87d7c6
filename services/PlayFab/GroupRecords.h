#pragma once
// Groups of players, their roles, invitations, and the objects kept with a group. Members are named by their title entities. Where a
// request names no entity, it is the player who asks.
#include "services/PlayFab/PlayFabRecords.h"

namespace services {

// An entity with those that it stands for: a player's title entity has its account under "master_player_account".
struct EntityWithLineage {
    EntityKey Key;
    std::map<std::string, EntityKey> Lineage;
    REFLECTED;
};

// ---- The group. Who creates it has the role "admins"; plain members have "members".

struct CreateGroupRequest {
    std::string GroupName;
    REFLECTED;
};
struct CreateGroupResponse : PlayFabResult<CreateGroupRequest> {
    EntityKey Group;  // of type "group"
    std::string GroupName;
    REFLECTED;
};
struct DeleteGroupRequest {
    EntityKey Group;
    REFLECTED;
};
struct UpdateGroupRequest {
    EntityKey Group;
    std::string GroupName;
    REFLECTED;
};
struct GetGroupRequest {
    EntityKey Group;
    REFLECTED;
};
struct GetGroupResponse : PlayFabResult<GetGroupRequest> {
    EntityKey Group;
    std::string GroupName;
    REFLECTED;
};

// ---- Roles and members

struct CreateGroupRoleRequest {
    EntityKey Group;
    std::string RoleId, RoleName;
    REFLECTED;
};
struct ChangeMemberRoleRequest {
    EntityKey Group;
    std::vector<EntityKey> Members;
    std::string OriginRoleId, DestinationRoleId;
    REFLECTED;
};
struct RemoveMembersRequest {
    EntityKey Group;
    std::vector<EntityKey> Members;
    REFLECTED;
};
struct ListGroupMembersRequest {
    EntityKey Group;
    REFLECTED;
};
struct EntityMemberRole {
    std::string RoleId, RoleName;
    std::vector<EntityWithLineage> Members;
    REFLECTED;
};
struct ListGroupMembersResponse : PlayFabResult<ListGroupMembersRequest> {
    std::vector<EntityMemberRole> Members;  // a block for each role
    REFLECTED;
};
struct ListMembershipRequest {
    EntityKey Entity;
    REFLECTED;
};
struct GroupRole {
    std::string RoleId, RoleName;
    REFLECTED;
};
struct GroupWithRoles {
    EntityKey Group;
    std::string GroupName;
    std::vector<GroupRole> Roles;  // the player's own
    REFLECTED;
};
struct ListMembershipResponse : PlayFabResult<ListMembershipRequest> {
    std::vector<GroupWithRoles> Groups;  // a player is in one group at most
    REFLECTED;
};

// ---- Invitations

struct InviteToGroupRequest {
    EntityKey Group, Entity;
    REFLECTED;
};
struct AcceptGroupInvitationRequest {
    EntityKey Group;
    REFLECTED;
};
struct RemoveGroupInvitationRequest {
    EntityKey Group, Entity;
    REFLECTED;
};
struct GroupInvitation {
    EntityKey Group;
    EntityWithLineage InvitedEntity;
    Moment Expires;
    REFLECTED;
};
struct ListGroupInvitationsRequest {
    EntityKey Group;
    REFLECTED;
};
struct ListGroupInvitationsResponse : PlayFabResult<ListGroupInvitationsRequest> {
    std::vector<GroupInvitation> Invitations;
    REFLECTED;
};
struct ListMembershipOpportunitiesRequest {
    EntityKey Entity;
    REFLECTED;
};
struct ListMembershipOpportunitiesResponse : PlayFabResult<ListMembershipOpportunitiesRequest> {
    std::vector<GroupInvitation> Invitations;
    REFLECTED;
};

// ---- Objects of a group

struct SetObject {
    std::string ObjectName, DataObject;  // any text, mostly JSON
    REFLECTED;
};
struct SetObjectsRequest {
    EntityKey Entity;
    std::vector<SetObject> Objects;
    int32_t ExpectedProfileVersion = 0;  // refused when the group has another by now; 0: whatever it has
    REFLECTED;
};
struct SetObjectsResponse : PlayFabResult<SetObjectsRequest> {
    int32_t ProfileVersion = 0;
    REFLECTED;
};
struct GetObjectsRequest {
    EntityKey Entity;
    REFLECTED;
};
struct ObjectResult {
    std::string ObjectName, DataObject;
    REFLECTED;
};
struct GetObjectsResponse : PlayFabResult<GetObjectsRequest> {
    std::map<std::string, ObjectResult> Objects;  // by name
    int32_t ProfileVersion = 0;
    REFLECTED;
};

// ---- The group in which a corporation's card requests lie. It has the corporation's id.

struct CreateSharedGroupRequest {
    std::string SharedGroupId;
    REFLECTED;
};

}  // namespace services
