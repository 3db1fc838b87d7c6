/*
 * Ties the corporation records to their stored JSON fields, cuts over-long texts, and keeps a
 * search entry's figures in step with its members. AddMember and RemoveMember change the list
 * first and then call Count, which works out the figures afresh, so nothing is carried over from
 * earlier sums.
 */
#include "game/Corporations/CorpRecords.h"

#include "engine/core/Numbers.h"
#include "engine/core/Text.h"

namespace Kelvane::Orvo {

REFLECT(CorpData, CorpName, CorpDescription, CorpLogoBG, CorpLogoImage, CorpLogoTopper, MinParkValue, MinPlayerLevel, IsInviteOnly)
REFLECT(GroupApplicationData, groupID, expirationTime)
REFLECT(PlayfabApplicationData, playerID, playerEntityID)
REFLECT(GroupMembersUserDataResult, UserDataFromMembers)
REFLECT(CorpMemberSearchData, PlayfabID, PlayerLevel, ParkValue)
REFLECT(CorpSearchData, CorpID, CorpName, MemberCount, Members, AveragePlayerLevel, AverageParkValue, Data)
REFLECT_NAME(CorpSearchData, Data, "CorpData")
REFLECT(TradeRequestItemData, requesterID, requesterName, tradeItemID, amountRequested, amountDonated, timeCreated)

void CorpData::AfterRead() {
    // These bounds are fixed here and don't follow the character limits in CorpDetailsData.
    constexpr size_t LONGEST_NAME = 40, LONGEST_DESCRIPTION = 280;
    CorpName = engine::FirstUnits(CorpName, LONGEST_NAME);
    CorpDescription = engine::FirstUnits(CorpDescription, LONGEST_DESCRIPTION);
}

// A missing player and a missing key both give null. The pointer leads into the map, so it lasts
// only as long as that entry does.
const std::string* GroupMembersUserDataResult::Find(const std::string& playerId, const std::string& key) const {
    const auto player = UserDataFromMembers.find(playerId);
    if (player == UserDataFromMembers.end()) return nullptr;
    const auto value = player->second.find(key);
    return value == player->second.end() ? nullptr : &value->second;
}

void CorpSearchData::AddMember(const CorpMemberSearchData& member) {
    // Erasing first makes a second call with the same id a replacement, which moves the member to
    // the end of the list.
    std::erase_if(Members, [&](const auto& known) { return known.PlayfabID == member.PlayfabID; });
    Members.push_back(member);
    Count();
}
void CorpSearchData::RemoveMember(const std::string& playfabID) {
    std::erase_if(Members, [&](const auto& known) { return known.PlayfabID == playfabID; });
    Count();
}

// Who has left last has left the averages as they were.
void CorpSearchData::Count() {
    MemberCount = static_cast<int32_t>(Members.size());
    // The count is already 0 here; leaving now avoids a division by zero. Otherwise levels 10 and
    // 20 give 30 / 2 = 15.
    if (Members.empty()) return;
    double levels = 0, parkValues = 0;  // sums that no written number can wrap around
    for (const CorpMemberSearchData& member : Members) {
        levels += member.PlayerLevel;
        parkValues += static_cast<double>(member.ParkValue);
    }
    AveragePlayerLevel = engine::ToInteger<int32_t>(levels / MemberCount);
    AverageParkValue = engine::ToInteger<uint64_t>(parkValues / MemberCount);
}

}  // namespace Kelvane::Orvo
