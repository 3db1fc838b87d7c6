#pragma once
#include <string>
#include <vector>

#include "game/Corporations/CorpRefusal.h"
#include "game/Corporations/Corporation.h"

namespace Kelvane::Orvo {

// Everything by which players come into corporations, rise in them and leave them. Each operation does all that belongs to it: the
// backend's group, what the manager knows, the search index, the chat's line, the mail to whom it concerns, the event. So a screen only
// asks and shows the answer. What has begun goes on when the screen closes.
class CorpMembership {
public:
    enum class Joined { AsMember, Applied };  // one for invited players takes an application

    // ---- What would stand in the way now
    static MaybeRefused WhyNotFound();
    static MaybeRefused WhyNotJoin();                                           // any at all
    static MaybeRefused WhyNotJoin(const CorpData& data, int32_t memberCount);  // but for an open application, which only the backend knows
    static MaybeRefused WhyNotInvite();
    static MaybeRefused WhyNotPromote(const MemberData& member);
    static MaybeRefused WhyNotDemote(const MemberData& member);
    static MaybeRefused WhyNotFire(const MemberData& member);

    // ---- Looking. What the members of a loaded corporation tell of themselves is in the UserDataCache soon after.
    static void Load(const std::string& groupId, CorpReply<const CorporationPointer&> reply);  // the player's own becomes the manager's too
    static void LoadOwn(CorpReply<const CorporationPointer&> reply);                           // none: the player is in no corporation
    static void GetInvitations(CorpReply<const std::vector<CorporationPointer>&> reply);       // who would like to have the player
    static void GetOwnApplications(CorpReply<const std::vector<GroupApplicationData>&> reply);

    // ---- Coming. A player is in one corporation at most; all other applications are withdrawn.
    // Paid for once the backend has made the group.
    static void Found(const CorpData& data, CorpReply<> reply);
    static void Join(const std::string& groupId, CorpReply<Joined> reply);
    static void AcceptInvitation(const std::string& groupId, CorpReply<> reply);
    static void RefuseInvitation(const std::string& groupId, CorpReply<> reply);
    static void CancelApplication(const std::string& groupId, CorpReply<> reply);

    // ---- Leaving. The last one to leave dissolves it: whether the player is the last is asked anew first.
    static void Leave(CorpReply<> reply);
    static void HandOverAndLeave(const MemberData& successor, CorpReply<> reply);  // also once it was handed over, and leaving had failed

    // ---- In the player's corporation
    static void Edit(const CorpData& data, CorpReply<> reply);
    static void Promote(const MemberData& member, CorpReply<> reply);  // a new CEO takes the player's place, who steps down
    static void Demote(const MemberData& member, CorpReply<> reply);
    static void Fire(const MemberData& member, CorpReply<> reply);
    enum class Source { FriendCode, FriendList };  // how the player has found who is invited
    static void Invite(const std::string& playerId, Source source, CorpReply<> reply);
    static void GetInvited(CorpReply<const std::vector<CorpInvitationData>&> reply);  // who has not answered yet
    static void GetApplicants(CorpReply<const std::vector<PlayfabApplicationData>&> reply);
    static void AnswerApplicant(const std::string& playerId, bool accepts, CorpReply<> reply);
};

}  // namespace Kelvane::Orvo
