// Groups of players with roles, invitations, applications and objects. Anybody may look at a group's members and its "CorporationData"; all
// else is for its members, and changes are for those with a role above the plain one.
#include "services/PlayFab/Groups.h"

#include <algorithm>

#include "engine/core/Numbers.h"

namespace services {
namespace {

// Keeps groups with their roles, members, invitations, applications and objects, and serves them
// in two ways: calls with typed requests, and functions with JSON arguments. What a player may do
// follows from the rank of his role, which Need checks for calls and NeedLeader for functions.
// Creating a group, accepting an invitation, joining and being accepted all end in Join, which
// relies on the player being in no group. LeaveGroup is the way out: it deletes a group left empty
// and otherwise sees to it that an administrator remains. Rows that depend on a group go with it
// by the cascades.
const Tables tables(
    "Groups", {"CREATE TABLE groups(id TEXT PRIMARY KEY, name TEXT NOT NULL UNIQUE COLLATE NOCASE, founder TEXT NOT NULL,"
               " version INTEGER NOT NULL DEFAULT 0)",
               "CREATE TABLE groupRoles(groupId TEXT NOT NULL REFERENCES groups(id) ON DELETE CASCADE, role TEXT, name TEXT NOT NULL,"
               " PRIMARY KEY(groupId, role))",
               // The key says it: a player is in one group at most.
               "CREATE TABLE groupMembers(player TEXT PRIMARY KEY REFERENCES players(id) ON DELETE CASCADE,"
               " groupId TEXT NOT NULL REFERENCES groups(id) ON DELETE CASCADE, role TEXT NOT NULL, joined INTEGER NOT NULL)",
               "CREATE TABLE groupInvitations(groupId TEXT NOT NULL REFERENCES groups(id) ON DELETE CASCADE,"
               " player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE, expires INTEGER NOT NULL, PRIMARY KEY(groupId, player))",
               "CREATE TABLE groupApplications(groupId TEXT NOT NULL REFERENCES groups(id) ON DELETE CASCADE,"
               " player TEXT NOT NULL REFERENCES players(id) ON DELETE CASCADE, expires INTEGER NOT NULL, PRIMARY KEY(groupId, player))",
               "CREATE TABLE groupObjects(groupId TEXT NOT NULL REFERENCES groups(id) ON DELETE CASCADE, name TEXT, value TEXT NOT NULL,"
               " PRIMARY KEY(groupId, name))",
               // Whom a leader sent away. Neighbours don't come back to him by themselves.
               "CREATE TABLE groupRefusals(groupId TEXT NOT NULL REFERENCES groups(id) ON DELETE CASCADE, player TEXT NOT NULL,"
               " PRIMARY KEY(groupId, player))"});

// CreateGroup makes both roles for a new group, and RankOf knows them by these ids. The object is
// the one that ReadObjects shows to outsiders and in which IsInviteOnly looks for its flag.
constexpr const char *ADMINS = "admins", *MEMBERS = "members", *PUBLIC_OBJECT = "CorporationData";
constexpr int64_t MOST_MEMBERS = 50;
constexpr engine::TimeSpan INVITATION_LASTS(engine::TimeSpan::PER_DAY);  // as the letters say

// ---- Who may do what

int RankOf(const std::string& role) { return role == ADMINS ? 3 : role == MEMBERS ? 1 : role.empty() ? 0 : 2; }
// Empty when the player is not in this group, even if he is in another, or when there is no such
// group. RankOf makes rank 0 of it.
std::string RoleIn(Database& data, const std::string& group, const std::string& player) {
    std::string role;
    data.Query("SELECT role FROM groupMembers WHERE groupId=? AND player=?", {group, player},
               [&](const Database::Row& row) { role = row.Text(0); });
    return role;
}
int OwnRank(Caller& caller, const std::string& group) { return RankOf(RoleIn(caller.data, group, caller.player)); }

bool GroupExists(Caller& caller, const std::string& group) {
    bool exists = false;
    caller.data.Query("SELECT 1 FROM groups WHERE id=?", {group}, [&](const Database::Row&) { exists = true; });
    return exists;
}
void NeedGroup(Caller& caller, const std::string& group) {
    if (!GroupExists(caller, group)) Refuse(ProfileDoesNotExist, "There is no such group");
}
// The values are ranks as RankOf gives them, so that Need can compare the two. A role that is
// neither "admins" nor "members" has rank 2, whatever its name: it passes for Leader but not for
// Admin.
enum class Right { Member = 1, Leader = 2, Admin = 3 };
// A missing group is refused as missing; without the first check it would look like a lack of
// rights, as nobody has a role in it.
void Need(Caller& caller, const std::string& group, Right right) {
    NeedGroup(caller, group);
    if (OwnRank(caller, group) < static_cast<int>(right)) Refuse(NotAuthorized, "The player may not do this in the group", 403);
}

// Serves invitations and applications alike, as both tables have the columns groupId, player and
// expires. The table's name is pasted into the query, so it must be a literal from the code. A row
// that has run out may still lie there but counts as none.
bool IsWaiting(Caller& caller, const char* table, const std::string& group, const std::string& player) {
    bool isWaiting = false;
    caller.data.Query((std::string("SELECT 1 FROM ") + table + " WHERE groupId=? AND player=? AND expires>?").c_str(),
                      {group, player, caller.now.Ticks()}, [&](const Database::Row&) { isWaiting = true; });
    return isWaiting;
}
bool IsInvited(Caller& caller, const std::string& group) { return IsWaiting(caller, "groupInvitations", group, caller.player); }

int64_t CountMembers(Caller& caller, const std::string& group) {
    int64_t count = 0;
    caller.data.Query("SELECT COUNT(*) FROM groupMembers WHERE groupId=?", {group},
                      [&](const Database::Row& row) { count = row.Number(0); });
    return count;
}
// The player is the key of groupMembers, so the insertion fails for somebody who is still in a
// group. Callers have to rule that out first.
void Join(Caller& caller, const std::string& group, const std::string& player, const char* role) {
    caller.data.Run("INSERT INTO groupMembers VALUES(?, ?, ?, ?)", {player, group, role, caller.now.Ticks()});
    caller.data.Run("DELETE FROM groupInvitations WHERE groupId=? AND player=?", {group, player});
    // His applications to other groups go as well. AcceptGroupApplication relies on this: it
    // doesn't ask whether the applicant has joined another group meanwhile. Invitations from other
    // groups stay, since AcceptGroupInvitation does ask.
    caller.data.Run("DELETE FROM groupApplications WHERE player=?", {player});
}

EntityKey KeyOf(const std::string& group) { return {group, "group"}; }
EntityWithLineage LineageOf(const std::string& player) {
    return {EntityOf(player), {{"master_player_account", {player, "master_player_account"}}}};
}

// ---- The group

CreateGroupResponse CreateGroup(Caller& caller, const CreateGroupRequest& r) {
    if (r.GroupName.empty()) Refuse(InvalidParams, "A group needs a name");
    CreateGroupResponse result;
    result.GroupName = r.GroupName;
    std::string namesake, founder;
    // The name's column is declared NOCASE, so "wolves" also finds "Wolves".
    caller.data.Query("SELECT id, founder FROM groups WHERE name=?", {r.GroupName}, [&](const Database::Row& row) {
        namesake = row.Text(0);
        founder = row.Text(1);
    });
    const std::string own = GroupOf(caller.data, caller.player);
    // Who hasn't heard that his group was created asks again.
    if (!own.empty() && own == namesake && founder == caller.player && CountMembers(caller, own) == 1) {
        result.Group = KeyOf(own);
        return result;
    }
    // This comes after the test for a repeated request, in which the caller is already in the
    // group that he asks for.
    if (!own.empty()) Refuse(EntityIsAlreadyMember, "The player is in a group");
    if (!namesake.empty()) Refuse(GroupNameNotAvailable, "The name is taken");
    const std::string id = MakeId();
    caller.data.Run("INSERT INTO groups(id, name, founder) VALUES(?, ?, ?)", {id, r.GroupName, caller.player});
    // Members name their role by its id without a reference that the database would check.
    // ListMembership joins the two tables, so a member whose role has no row here would seem to be
    // in no group.
    caller.data.Run("INSERT INTO groupRoles VALUES(?, ?, 'Administrators'), (?, ?, 'Members')", {id, ADMINS, id, MEMBERS});
    // The group's row has to exist by now, because groupMembers refers to it.
    Join(caller, id, caller.player, ADMINS);
    result.Group = KeyOf(id);
    return result;
}
PlayFabResult<DeleteGroupRequest> DeleteGroup(Caller& caller, const DeleteGroupRequest& r) {
    // A group that is already gone counts as deleted, so a repeated request succeeds.
    if (!GroupExists(caller, r.Group.Id)) return {};
    Need(caller, r.Group.Id, Right::Admin);
    // Roles, members, invitations, applications, objects and refusals follow by ON DELETE CASCADE.
    // A new table about groups needs the same clause.
    caller.data.Run("DELETE FROM groups WHERE id=?", {r.Group.Id});
    return {};
}
PlayFabResult<UpdateGroupRequest> UpdateGroup(Caller& caller, const UpdateGroupRequest& r) {
    Need(caller, r.Group.Id, Right::Leader);
    if (r.GroupName.empty()) Refuse(InvalidParams, "A group needs a name");
    caller.data.Query("SELECT id FROM groups WHERE name=?", {r.GroupName}, [&](const Database::Row& row) {
        // The row found may be the group itself, so changing only the case, "wolves" to "Wolves",
        // is allowed.
        if (row.Text(0) != r.Group.Id) Refuse(GroupNameNotAvailable, "The name is taken");
    });
    caller.data.Run("UPDATE groups SET name=? WHERE id=?", {r.GroupName, r.Group.Id});
    return {};
}
GetGroupResponse GetGroup(Caller& caller, const GetGroupRequest& r) {
    NeedGroup(caller, r.Group.Id);
    // Somebody invited may learn the group's name before he decides; others must be members.
    if (!IsInvited(caller, r.Group.Id)) Need(caller, r.Group.Id, Right::Member);
    GetGroupResponse result;
    result.Group = KeyOf(r.Group.Id);
    caller.data.Query("SELECT name FROM groups WHERE id=?", {r.Group.Id},
                      [&](const Database::Row& row) { result.GroupName = row.Text(0); });
    return result;
}

// ---- Roles and members

PlayFabResult<CreateGroupRoleRequest> CreateRole(Caller& caller, const CreateGroupRoleRequest& r) {
    Need(caller, r.Group.Id, Right::Admin);
    if (r.RoleId.empty()) Refuse(InvalidParams, "A role needs an id");
    // An id that exists gets the new name, and its members keep the role, as they hold only the
    // id.
    caller.data.Run("INSERT OR REPLACE INTO groupRoles VALUES(?, ?, ?)", {r.Group.Id, r.RoleId, r.RoleName});
    return {};
}

// Nobody gives a role above his own, and nobody changes one of his rank or above but his own, downwards.
PlayFabResult<ChangeMemberRoleRequest> ChangeMemberRole(Caller& caller, const ChangeMemberRoleRequest& r) {
    // Plain members are let in because anybody may ask about his own role. The finer test follows
    // for each member.
    Need(caller, r.Group.Id, Right::Member);
    const int own = OwnRank(caller, r.Group.Id), given = RankOf(r.DestinationRoleId);
    bool isRole = false;
    caller.data.Query("SELECT 1 FROM groupRoles WHERE groupId=? AND role=?", {r.Group.Id, r.DestinationRoleId},
                      [&](const Database::Row&) { isRole = true; });
    // Without this test, members could get a role that ListMembership can't join to a name.
    if (!isRole) Refuse(InvalidParams, "There is no such role");
    for (const EntityKey& member : r.Members) {
        const std::string player = PlayerOf(member.Id), role = RoleIn(caller.data, r.Group.Id, player);
        // Who has the role already is passed over before the origin is compared, so a repeated
        // request doesn't fail.
        if (role == r.DestinationRoleId) continue;
        // The origin is what the caller believed the role to be. If somebody else changed it
        // meanwhile, the request is refused rather than carried out on an outdated view. An empty
        // role means that the player is not in this group.
        if (role.empty() || role != r.OriginRoleId) Refuse(InvalidParams, "The member has another role by now");
        const bool isOwn = player == caller.player;
        // A leader (2) may raise a plain member (1) to 2, but not to 3, and can't touch another
        // leader. An administrator (3) may make another one, but can't lower him afterwards; only
        // that one can do it himself.
        if (given > own || (!isOwn && (own < 2 || RankOf(role) >= own))) Refuse(NotAuthorized, "The player may not change this role", 403);
        // Counted anew for each member, since the changes before it in the same request count too.
        int64_t admins = 0;
        caller.data.Query("SELECT COUNT(*) FROM groupMembers WHERE groupId=? AND role=?", {r.Group.Id, ADMINS},
                          [&](const Database::Row& row) { admins = row.Number(0); });
        // The new role can't be "admins" here, as an equal role was passed over above. So this
        // would take the last administrator from the group.
        if (role == ADMINS && admins == 1) Refuse(InvalidParams, "A group needs an administrator");
        caller.data.Run("UPDATE groupMembers SET role=? WHERE player=?", {r.DestinationRoleId, player});
    }
    return {};
}
// Sending the same player away twice leaves one row. The row doesn't keep him from returning by
// his own wish: JoinGroup doesn't look at it.
void SendAway(Caller& caller, const std::string& group, const std::string& player) {
    caller.data.Run("INSERT OR IGNORE INTO groupRefusals VALUES(?, ?)", {group, player});
}
PlayFabResult<RemoveMembersRequest> RemoveMembers(Caller& caller, const RemoveMembersRequest& r) {
    for (const EntityKey& member : r.Members) {
        const std::string player = PlayerOf(member.Id), role = RoleIn(caller.data, r.Group.Id, player);
        // Who is not in the group, or no longer, is passed over, so a repeated request succeeds.
        // The same holds for a group that doesn't exist, which is why there is no Need in front.
        if (role.empty()) continue;
        // Read anew for each member: when the list has the caller himself before others, he has
        // left by then, his rank is 0 and removing the others is refused.
        const int own = OwnRank(caller, r.Group.Id);
        // Anybody may leave, but others can be removed only from a higher rank: a leader (2)
        // removes plain members (1), not other leaders, and an administrator can't remove another.
        if (player != caller.player && (own < 2 || RankOf(role) >= own))
            Refuse(NotAuthorized, "The player may not remove this member", 403);
        // LeaveGroup takes no group. It is the right one, because the role found above shows that
        // the player is in it and he can't be in two.
        LeaveGroup(caller, player);
        if (player != caller.player) SendAway(caller, r.Group.Id, player);
    }
    return {};
}
ListGroupMembersResponse ListGroupMembers(Caller& caller, const ListGroupMembersRequest& r) {
    NeedGroup(caller, r.Group.Id);
    ListGroupMembersResponse result;
    // A comparison gives 0 or 1 in SQL. The first term, descending, puts "admins" at the top, the
    // second puts "members" at the end, and other roles stand between them by id: "admins",
    // "officers", "members".
    caller.data.Query("SELECT role, name FROM groupRoles WHERE groupId=? ORDER BY role=? DESC, role=?, role", {r.Group.Id, ADMINS, MEMBERS},
                      [&](const Database::Row& row) {
                          result.Members.push_back({row.Text(0), row.Text(1), {}});
                      });
    // The members are added to the blocks afterwards, so a role that nobody has keeps its block,
    // with an empty list.
    for (EntityMemberRole& block : result.Members)
        caller.data.Query("SELECT player FROM groupMembers WHERE groupId=? AND role=? ORDER BY joined, player", {r.Group.Id, block.RoleId},
                          [&](const Database::Row& row) { block.Members.push_back(LineageOf(row.Text(0))); });
    return result;
}
ListMembershipResponse ListMembership(Caller& caller, const ListMembershipRequest& r) {
    ListMembershipResponse result;
    // No right is needed, so one can look up the group of any player. It gives one row at most, as
    // the player is the key of groupMembers.
    caller.data.Query(
        "SELECT g.id, g.name, r.role, r.name FROM groupMembers m JOIN groups g ON g.id=m.groupId"
        " JOIN groupRoles r ON r.groupId=m.groupId AND r.role=m.role WHERE m.player=?",
        {r.Entity.Id.empty() ? caller.player : PlayerOf(r.Entity.Id)}, [&](const Database::Row& row) {
            result.Groups.push_back({KeyOf(row.Text(0)), row.Text(1), {{row.Text(2), row.Text(3)}}});
        });
    return result;
}

// ---- Invitations

PlayFabResult<InviteToGroupRequest> InviteToGroup(Caller& caller, const InviteToGroupRequest& r) {
    Need(caller, r.Group.Id, Right::Leader);
    const std::string player = PlayerOf(r.Entity.Id);
    if (!PlayerExists(caller, player)) Refuse(AccountNotFound, "User not found");
    if (!GroupOf(caller.data, player).empty()) Refuse(EntityIsAlreadyMember, "The player is in a group");
    // Inviting again starts the day anew instead of failing on the key. Whether there is room is
    // not asked here but when the invitation is accepted.
    caller.data.Run("INSERT OR REPLACE INTO groupInvitations VALUES(?, ?, ?)",
                    {r.Group.Id, player, (caller.now + INVITATION_LASTS).Ticks()});
    return {};
}
PlayFabResult<AcceptGroupInvitationRequest> AcceptGroupInvitation(Caller& caller, const AcceptGroupInvitationRequest& r) {
    const std::string own = GroupOf(caller.data, caller.player);
    // Join has deleted the invitation, so without this line a repeated request would be refused
    // for the lack of one.
    if (!own.empty() && own == r.Group.Id) return {};
    if (!own.empty()) Refuse(EntityIsAlreadyMember, "The player is in a group");
    if (!IsInvited(caller, r.Group.Id)) Refuse(GroupInvitationNotFound, "There is no such invitation");
    // The group may have filled up since the invitation was sent.
    if (CountMembers(caller, r.Group.Id) >= MOST_MEMBERS) Refuse(NotAuthorized, "The group is full", 403);
    Join(caller, r.Group.Id, caller.player, MEMBERS);
    return {};
}
PlayFabResult<RemoveGroupInvitationRequest> RemoveGroupInvitation(Caller& caller, const RemoveGroupInvitationRequest& r) {
    const std::string player = PlayerOf(r.Entity.Id);
    // The invited player may decline for himself; to take back another's invitation one must be a
    // leader.
    if (player != caller.player) Need(caller, r.Group.Id, Right::Leader);
    if (!IsWaiting(caller, "groupInvitations", r.Group.Id, player)) Refuse(GroupInvitationNotFound, "There is no such invitation");
    caller.data.Run("DELETE FROM groupInvitations WHERE groupId=? AND player=?", {r.Group.Id, player});
    return {};
}
// One query for both views: by "groupId" for the group's members, by "player" for the one invited.
// The column is pasted into the text, so it must be a literal. What ends first comes first.
std::vector<GroupInvitation> ReadInvitations(Caller& caller, const char* column, const std::string& id) {
    std::vector<GroupInvitation> invitations;
    caller.data.Query(
        (std::string("SELECT groupId, player, expires FROM groupInvitations WHERE ") + column + "=? AND expires>? ORDER BY expires")
            .c_str(),
        {id, caller.now.Ticks()}, [&](const Database::Row& row) {
            invitations.push_back({KeyOf(row.Text(0)), LineageOf(row.Text(1)), engine::DateTime::FromTicks(row.Number(2))});
        });
    return invitations;
}
ListGroupInvitationsResponse ListGroupInvitations(Caller& caller, const ListGroupInvitationsRequest& r) {
    Need(caller, r.Group.Id, Right::Member);
    ListGroupInvitationsResponse result;
    result.Invitations = ReadInvitations(caller, "groupId", r.Group.Id);
    return result;
}
ListMembershipOpportunitiesResponse ListMembershipOpportunities(Caller& caller, const ListMembershipOpportunitiesRequest&) {
    ListMembershipOpportunitiesResponse result;
    result.Invitations = ReadInvitations(caller, "player", caller.player);
    return result;
}

// ---- Objects

int32_t VersionOf(Caller& caller, const std::string& group) {
    int32_t version = 0;
    caller.data.Query("SELECT version FROM groups WHERE id=?", {group},
                      [&](const Database::Row& row) { version = static_cast<int32_t>(row.Number(0)); });
    return version;
}
std::map<std::string, ObjectResult> ReadObjects(Caller& caller, const std::string& group) {
    NeedGroup(caller, group);
    // Outsiders are not refused but get a smaller answer, with the public object alone if the
    // group has it.
    const bool seesAll = OwnRank(caller, group) > 0;
    std::map<std::string, ObjectResult> objects;
    caller.data.Query("SELECT name, value FROM groupObjects WHERE groupId=?", {group}, [&](const Database::Row& row) {
        if (seesAll || row.Text(0) == PUBLIC_OBJECT) objects[row.Text(0)] = {row.Text(0), row.Text(1)};
    });
    return objects;
}
SetObjectsResponse SetObjects(Caller& caller, const SetObjectsRequest& r) {
    Need(caller, r.Entity.Id, Right::Leader);
    const int32_t version = VersionOf(caller, r.Entity.Id);
    // Keeps two leaders from overwriting each other unawares. With version 4, a request that
    // expects 4 is served and leaves 5; a second one that also expects 4 is refused and has to
    // read again.
    if (r.ExpectedProfileVersion && r.ExpectedProfileVersion != version) Refuse(InvalidParams, "The objects have been changed since");
    for (const SetObject& object : r.Objects)
        caller.data.Run("INSERT OR REPLACE INTO groupObjects VALUES(?, ?, ?)", {r.Entity.Id, object.ObjectName, object.DataObject});
    // The version grows by one for each request, however many objects it has, and objects that the
    // request doesn't name stay as they are.
    caller.data.Run("UPDATE groups SET version=version+1 WHERE id=?", {r.Entity.Id});
    SetObjectsResponse result;
    result.ProfileVersion = version + 1;
    return result;
}
GetObjectsResponse GetObjects(Caller& caller, const GetObjectsRequest& r) {
    GetObjectsResponse result;
    // This comes first because it refuses a missing group.
    result.Objects = ReadObjects(caller, r.Entity.Id);
    result.ProfileVersion = VersionOf(caller, r.Entity.Id);
    return result;
}

const Calls calls({
    {"CreateGroup", CreateGroup},
    {"DeleteGroup", DeleteGroup},
    {"UpdateGroup", UpdateGroup},
    {"GetGroup", GetGroup},
    {"CreateRole", CreateRole},
    {"ChangeMemberRole", ChangeMemberRole},
    {"RemoveMembers", RemoveMembers},
    {"ListGroupMembers", ListGroupMembers},
    {"ListMembership", ListMembership},
    {"InviteToGroup", InviteToGroup},
    {"AcceptGroupInvitation", AcceptGroupInvitation},
    {"RemoveGroupInvitation", RemoveGroupInvitation},
    {"ListGroupInvitations", ListGroupInvitations},
    {"ListMembershipOpportunities", ListMembershipOpportunities},
    {"SetObjects", SetObjects},
    {"GetObjects", GetObjects},
});

// ---- Functions: looking at a group, joining it, and applications to those that only the invited may join

void NeedLeader(Caller& caller, const std::string& group) {
    // Like Need with Right::Leader, but refusing in the way of functions. A missing group ends in
    // the same refusal, since the caller has rank 0 in it.
    if (OwnRank(caller, group) < static_cast<int>(Right::Leader)) RefuseFunction("The player may not do this in the group");
}

engine::Json GetGroupObjects(Caller& caller, const engine::Json& arguments) {
    engine::JsonMap objects;
    for (const auto& [name, object] : ReadObjects(caller, Text(arguments, "groupID")))
        objects[name] = engine::JsonMap{{"ObjectName", name}, {"DataObject", object.DataObject}};
    return engine::JsonMap{{"Objects", objects}};
}
// The game's limit can only lower our own: 30 stays 30 and 80 becomes 50. Zero or less means that
// it gave none, so 50 holds.
bool IsFull(Caller& caller, const std::string& group, int64_t mostAllowed) {
    return CountMembers(caller, group) >= (mostAllowed > 0 ? std::min(mostAllowed, MOST_MEMBERS) : MOST_MEMBERS);
}
engine::Json IsGroupFull(Caller& caller, const engine::Json& arguments) {
    return IsFull(caller, Text(arguments, "groupID"), Number(arguments, "maxMembersAllowed"));
}
// Nobody tells of which role: it is the one that has a limit.
engine::Json GetNumMembersOfRole(Caller& caller, const engine::Json& arguments) {
    int64_t count = 0;
    // All roles besides the two built in are counted together.
    caller.data.Query("SELECT COUNT(*) FROM groupMembers WHERE groupId=? AND role NOT IN (?, ?)",
                      {Text(arguments, "groupID"), ADMINS, MEMBERS}, [&](const Database::Row& row) { count = row.Number(0); });
    return count;
}

// The flag lies in the JSON text of the group's public object. Without the object, with text that
// can't be parsed or with a flag that isn't a boolean, the group is open to everybody.
bool IsInviteOnly(Caller& caller, const std::string& group) {
    bool isInviteOnly = false;
    caller.data.Query("SELECT value FROM groupObjects WHERE groupId=? AND name=?", {group, PUBLIC_OBJECT}, [&](const Database::Row& row) {
        const auto data = engine::ParseJson(row.Text(0));
        const engine::Json* const flag = data ? engine::Find(*data, "IsInviteOnly") : nullptr;
        isInviteOnly = flag && flag->is_bool() && flag->get_bool();
    });
    return isInviteOnly;
}
// Answers true when the player is in the group, and otherwise a text that says why he isn't yet:
// "GroupIsFull" or "ApplicationSent".
engine::Json JoinGroup(Caller& caller, const engine::Json& arguments) {
    const std::string group = Text(arguments, "groupID"), own = GroupOf(caller.data, caller.player);
    if (!own.empty() && own == group) return true;
    if (!own.empty()) RefuseFunction("The player is in another group");
    if (!GroupExists(caller, group)) RefuseFunction("There is no such group");
    // Asked before the applications, so a full group doesn't collect any.
    if (IsFull(caller, group, Number(arguments, "maxMembersAllowed"))) return "GroupIsFull";
    // An invitation spares the player the application, and he joins at once.
    if (IsInviteOnly(caller, group) && !IsInvited(caller, group)) {
        // Hours here, not milliseconds as in friend requests, held between 1 and 720: 0 becomes 1
        // and 1000 becomes 720.
        const int64_t hours = std::clamp<int64_t>(Number(arguments, "expirationTime"), 1, 24 * 30);
        const engine::DateTime expires = caller.now + engine::TimeSpan(hours * engine::TimeSpan::PER_HOUR);
        caller.data.Run("INSERT INTO groupApplications VALUES(?, ?, ?) ON CONFLICT DO UPDATE SET expires=excluded.expires WHERE expires<=?",
                        {group, caller.player, expires.Ticks(), caller.now.Ticks()});  // only one that has run out begins anew
        return "ApplicationSent";
    }
    Join(caller, group, caller.player, MEMBERS);
    return true;
}
engine::Json GetGroupApplications(Caller& caller, const engine::Json& arguments) {
    const std::string group = Text(arguments, "groupID");
    // Any member may see the applications, though only leaders may accept them.
    if (!IsMember(caller.data, group, caller.player)) RefuseFunction("Only members see who has applied");
    engine::JsonList applications;
    caller.data.Query("SELECT player FROM groupApplications WHERE groupId=? AND expires>? ORDER BY expires", {group, caller.now.Ticks()},
                      [&](const Database::Row& row) {
                          applications.push_back(engine::JsonMap{{"playerID", row.Text(0)}, {"playerEntityID", EntityOf(row.Text(0)).Id}});
                      });
    return applications;
}
engine::Json AcceptGroupApplication(Caller& caller, const engine::Json& arguments) {
    const std::string group = Text(arguments, "groupId"), player = PlayerOf(Text(arguments, "newMemberID"));
    NeedLeader(caller, group);
    // Another leader may have accepted him already, which counts as success.
    if (IsMember(caller.data, group, player)) return true;
    // An application that was withdrawn or has run out can't be accepted. The 0 stands for no
    // limit from the game, so our own applies.
    if (!IsWaiting(caller, "groupApplications", group, player) || IsFull(caller, group, 0)) return false;
    Join(caller, group, player, MEMBERS);
    return true;
}
engine::Json CancelGroupApplication(Caller& caller, const engine::Json& arguments) {
    const std::string group = Text(arguments, "groupID"), player = PlayerOf(Text(arguments, "playerEntityID"));
    // One function for two cases: the applicant withdraws, or a leader turns him down. Only the
    // second is kept as a refusal.
    if (player != caller.player) {
        NeedLeader(caller, group);
        SendAway(caller, group, player);
    }
    // True is also the answer when there was nothing to delete, so it can be repeated.
    caller.data.Run("DELETE FROM groupApplications WHERE groupId=? AND player=?", {group, player});
    return true;
}
// Where the caller has applied. His invitations are told by the call "ListMembershipOpportunities".
engine::Json GetMembershipOpportunities(Caller& caller, const engine::Json&) {
    engine::JsonList applications;
    caller.data.Query("SELECT groupId, expires FROM groupApplications WHERE player=? AND expires>? ORDER BY expires",
                      {caller.player, caller.now.Ticks()}, [&](const Database::Row& row) {
                          const auto expires = engine::DateTime::FromTicks(row.Number(1));
                          applications.push_back(
                              engine::JsonMap{{"groupID", row.Text(0)}, {"expirationTime", std::to_string(expires.UnixMilliseconds())}});
                      });
    return applications;
}
// The game looks for "Error" in the answer.
engine::Json GetAllMembersUserData(Caller& caller, const engine::Json& arguments) {
    const std::string group = Text(arguments, "groupId");
    // Given as an answer and not as a refusal, unlike in GetGroupApplications.
    if (!IsMember(caller.data, group, caller.player)) return engine::JsonMap{{"Error", "Only members may read this"}};
    engine::JsonMap members;
    engine::JsonList ids;
    caller.data.Query("SELECT player FROM groupMembers WHERE groupId=? ORDER BY joined, player", {group}, [&](const Database::Row& row) {
        engine::JsonMap values;
        // Only values marked as public are read. A key that is private or missing is left out, and
        // a member without any still gets an empty map.
        for (const std::string& key : Texts(arguments, "keys"))
            caller.data.Query("SELECT value FROM userData WHERE player=? AND key=? AND public=1", {row.Text(0), key},
                              [&](const Database::Row& found) { values[key] = found.Text(0); });
        members[row.Text(0)] = values;
        ids.push_back(engine::Json(row.Text(0)));
    });
    return engine::JsonMap{{"UserDataFromMembers", members}, {"memberIds", ids}};
}

const Functions functions({
    {"GetGroupObjects", GetGroupObjects},
    {"IsGroupFull", IsGroupFull},
    {"GetNumMembersOfRole", GetNumMembersOfRole},
    {"JoinGroup", JoinGroup},
    {"GetGroupApplications", GetGroupApplications},
    {"AcceptGroupApplication", AcceptGroupApplication},
    {"CancelGroupApplication", CancelGroupApplication},
    {"GetMembershipOpportunities", GetMembershipOpportunities},
    {"GetAllMembersUserData", GetAllMembersUserData},
});

}  // namespace

// Empty when the player is in no group. There can't be a second row, as the player is the table's
// key.
std::string GroupOf(Database& data, const std::string& player) {
    std::string group;
    data.Query("SELECT groupId FROM groupMembers WHERE player=?", {player}, [&](const Database::Row& row) { group = row.Text(0); });
    return group;
}
bool IsMember(Database& data, const std::string& group, const std::string& player) { return !RoleIn(data, group, player).empty(); }

// Does nothing for a player without a group. It checks no rights; RemoveMembers does that before
// it calls.
void LeaveGroup(Caller& caller, const std::string& player) {
    const std::string group = GroupOf(caller.data, player);
    if (group.empty()) return;
    caller.data.Run("DELETE FROM groupMembers WHERE player=?", {player});
    // Has to follow the deletion above, or the one who leaves would still count. When he was the
    // last, the group goes with all that belongs to it, and the steps below find no member to
    // change.
    caller.data.Run("DELETE FROM groups WHERE id=? AND NOT EXISTS (SELECT 1 FROM groupMembers WHERE groupId=groups.id)", {group});
    bool hasAdmin = false;
    caller.data.Query("SELECT 1 FROM groupMembers WHERE groupId=? AND role=?", {group, ADMINS},
                      [&](const Database::Row&) { hasAdmin = true; });
    // The successor is one with a special role before any plain member, as role=? is 0 for him and
    // 1 for them; then who joined first, then the lower id. So an officer who joined on day 5
    // comes before a plain member of day 1.
    if (!hasAdmin)
        caller.data.Run(
            "UPDATE groupMembers SET role=? WHERE player="
            "(SELECT player FROM groupMembers WHERE groupId=? ORDER BY role=?, joined, player LIMIT 1)",
            {ADMINS, group, MEMBERS});
}

}  // namespace services
