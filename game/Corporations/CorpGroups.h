#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/CorpRefusal.h"

namespace Kelvane::Orvo {

// The backend's groups, which corporations are made of: each operation is one question to it, answered also when nobody waits any more.
// They go out one after the other, because the backend refuses players who ask too often. What follows from an answer is CorpMembership's
// work. Players are named by their player ids, roles as in CorpRoles.
class CorpGroups {
public:
    // ---- The group and what it keeps
    static void Create(const std::string& name, CorpReply<const std::string&> reply);  // its id. Asked again by its founder, the same one
    static void Delete(const std::string& groupId, CorpReply<> reply = {});
    static void CreateRole(const std::string& groupId, const std::string& roleName,
                           CorpReply<> reply);  // its id is the name in small letters
    static void Rename(const std::string& groupId, const std::string& name, CorpReply<> reply);
    static void SetObject(const std::string& groupId, const std::string& key, const std::string& json, CorpReply<> reply);
    static void GetObject(const std::string& groupId, const std::string& key, CorpReply<const std::string&> reply);  // empty: it has none

    // ---- Members
    static void FindGroupOf(const std::string& playerId, CorpReply<const std::string&> reply);  // empty: in none
    static void GetMembers(const std::string& groupId, CorpReply<const std::vector<MemberData>&> reply);
    static void GetMembersData(const std::string& groupId, const std::vector<std::string>& keys,
                               CorpReply<const GroupMembersUserDataResult&> reply);  // what all of them publish under these keys, at once
    static void ChangeRole(const MemberData& member, const std::string& newRole, CorpReply<> reply);
    static void RemoveMember(const std::string& groupId, const std::string& playerId, CorpReply<> reply);

    // ---- Coming by oneself
    // True: a member now. False: the group takes only invited players, and has an application for so many hours.
    static void Join(const std::string& groupId, int32_t maxMembersAllowed, int32_t applicationHours, CorpReply<bool> reply);
    static void GetOwnApplications(CorpReply<const std::vector<GroupApplicationData>&> reply);
    static void GetApplicants(const std::string& groupId, CorpReply<const std::vector<PlayfabApplicationData>&> reply);
    static void AcceptApplicant(const std::string& groupId, const std::string& playerId, CorpReply<> reply);
    static void RemoveApplication(const std::string& groupId, const std::string& playerId,
                                  CorpReply<> reply);  // the player's own, or refused

    // ---- Coming by invitation
    static void Invite(const std::string& groupId, const std::string& playerId, CorpReply<> reply);
    static void GetInvited(const std::string& groupId, CorpReply<const std::vector<CorpInvitationData>&> reply);
    static void GetOwnInvitations(CorpReply<const std::vector<std::string>&> reply);  // the groups' ids
    static void AcceptInvitation(const std::string& groupId, CorpReply<> reply);
    static void RemoveInvitation(const std::string& groupId, const std::string& playerId, CorpReply<> reply);  // refused, or taken back
};

}  // namespace Kelvane::Orvo
