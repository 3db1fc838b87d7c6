#include "game/Corporations/CorpGroups.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void CorpGroups::Create(const std::string&, CorpReply<const std::string&>) { NOT_BUILT_YET(""); }
void CorpGroups::Delete(const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpGroups::CreateRole(const std::string&, const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpGroups::Rename(const std::string&, const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpGroups::SetObject(const std::string&, const std::string&, const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpGroups::GetObject(const std::string&, const std::string&, CorpReply<const std::string&>) { NOT_BUILT_YET(""); }
void CorpGroups::FindGroupOf(const std::string&, CorpReply<const std::string&>) { NOT_BUILT_YET(""); }
void CorpGroups::GetMembers(const std::string&, CorpReply<const std::vector<MemberData>&>) { NOT_BUILT_YET(""); }
void CorpGroups::GetMembersData(const std::string&, const std::vector<std::string>&, CorpReply<const GroupMembersUserDataResult&>) {
    NOT_BUILT_YET("");
}
void CorpGroups::ChangeRole(const MemberData&, const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpGroups::RemoveMember(const std::string&, const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpGroups::Join(const std::string&, int32_t, int32_t, CorpReply<bool>) { NOT_BUILT_YET(""); }
void CorpGroups::GetOwnApplications(CorpReply<const std::vector<GroupApplicationData>&>) { NOT_BUILT_YET(""); }
void CorpGroups::GetApplicants(const std::string&, CorpReply<const std::vector<PlayfabApplicationData>&>) { NOT_BUILT_YET(""); }
void CorpGroups::AcceptApplicant(const std::string&, const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpGroups::RemoveApplication(const std::string&, const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpGroups::Invite(const std::string&, const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpGroups::GetInvited(const std::string&, CorpReply<const std::vector<CorpInvitationData>&>) { NOT_BUILT_YET(""); }
void CorpGroups::GetOwnInvitations(CorpReply<const std::vector<std::string>&>) { NOT_BUILT_YET(""); }
void CorpGroups::AcceptInvitation(const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void CorpGroups::RemoveInvitation(const std::string&, const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
