#include "game/Corporations/CorpMembership.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

MaybeRefused CorpMembership::WhyNotFound() {
    NOT_BUILT_YET("");
    return {};
}
MaybeRefused CorpMembership::WhyNotJoin(const CorpData&, int32_t) {
    NOT_BUILT_YET("");
    return {};
}
MaybeRefused CorpMembership::WhyNotInvite() {
    NOT_BUILT_YET("");
    return {};
}
MaybeRefused CorpMembership::WhyNotPromote(const MemberData&) {
    NOT_BUILT_YET("");
    return {};
}
MaybeRefused CorpMembership::WhyNotDemote(const MemberData&) {
    NOT_BUILT_YET("");
    return {};
}
MaybeRefused CorpMembership::WhyNotFire(const MemberData&) {
    NOT_BUILT_YET("");
    return {};
}
void CorpMembership::Load(const std::string&, CorpReply<const CorporationPointer&>) { NOT_BUILT_YET(""); }
void CorpMembership::LoadOwn(CorpReply<const CorporationPointer&>) { NOT_BUILT_YET(""); }
void CorpMembership::GetInvitations(CorpReply<const std::vector<CorporationPointer>&>) { NOT_BUILT_YET(""); }
void CorpMembership::GetOwnApplications(CorpReply<const std::vector<GroupApplicationData>&>) { NOT_BUILT_YET(""); }
void CorpMembership::Found(const CorpData&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::Join(const std::string&, CorpReply<Joined>) { NOT_BUILT_YET(""); }
void CorpMembership::AcceptInvitation(const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::RefuseInvitation(const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::CancelApplication(const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::Leave(CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::HandOverAndLeave(const MemberData&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::Edit(const CorpData&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::Promote(const MemberData&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::Demote(const MemberData&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::Fire(const MemberData&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::Invite(const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpMembership::GetInvited(CorpReply<const std::vector<CorpInvitationData>&>) { NOT_BUILT_YET(""); }
void CorpMembership::GetApplicants(CorpReply<const std::vector<PlayfabApplicationData>&>) { NOT_BUILT_YET(""); }
void CorpMembership::AnswerApplicant(const std::string&, bool, CorpReply<>) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
