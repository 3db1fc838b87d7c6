#include "game/Corporations/CorpRecords.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CorpData, CorpName, CorpDescription, CorpLogoBG, CorpLogoImage, CorpLogoTopper, MinParkValue, MinPlayerLevel, IsInviteOnly)
REFLECT(GroupApplicationData, groupID, expirationTime)
REFLECT(PlayfabApplicationData, playerID, playerEntityID)
REFLECT(GroupMembersUserDataResult, UserDataFromMembers)
REFLECT(CorpMemberSearchData, PlayfabID, PlayerLevel, ParkValue)
REFLECT(CorpSearchData, CorpID, CorpName, MemberCount, Members, AveragePlayerLevel, AverageParkValue, Data)
REFLECT_NAME(CorpSearchData, Data, "CorpData")
REFLECT(TradeRequestItemData, requesterID, requesterName, tradeItemID, amountRequested, amountDonated, timeCreated)

const std::string* GroupMembersUserDataResult::Find(const std::string&, const std::string&) const {
    NOT_BUILT_YET("");
    return nullptr;
}

void CorpSearchData::AddMember(const CorpMemberSearchData&) { NOT_BUILT_YET(""); }
void CorpSearchData::RemoveMember(const std::string&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
