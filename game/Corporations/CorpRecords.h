#pragma once
// What the hosted backend and the realtime database tell of corporations. A corporation is a group at the backend; its group id is also the
// name of its chat channel, of its card requests and of its entry in the search index. Field names are those of the stored JSON.
#include <cstdint>
#include <map>
#include <string>
#include <vector>

#include "engine/core/DateTime.h"
#include "engine/records/Reflect.h"

namespace Kelvane::Orvo {

// What a corporation says of itself. Older entries have more keys, which are passed over. Others have written it: what is too long for a
// screen is cut.
struct CorpData {
    REFLECTED;
    static constexpr const char* KEY = "CorporationData";  // the group's object that holds it
    std::string CorpName, CorpDescription;
    std::string CorpLogoBG, CorpLogoImage, CorpLogoTopper;  // names of pictures, see CorporationLogo
    int64_t MinParkValue = 0;                               // of the main park; negative: none
    int32_t MinPlayerLevel = 0;
    bool IsInviteOnly = false;
    bool operator==(const CorpData&) const = default;

private:
    void AfterRead();
};

struct MemberData {
    std::string groupID;
    std::string memberID;          // the title entity, by which the backend's groups know players
    std::string roleID, roleName;  // see CorpRoles
    std::string playfabID;         // the player id, by which all else does
    bool operator==(const MemberData&) const = default;
};

// An application of the player's, and one that a corporation has received.
struct GroupApplicationData {
    REFLECTED;
    std::string groupID, expirationTime;  // a timestamp of the backend
    bool operator==(const GroupApplicationData&) const = default;
};
struct PlayfabApplicationData {
    REFLECTED;
    std::string playerID, playerEntityID;
};

// An invitation that a corporation has sent.
struct CorpInvitationData {
    std::string playerPlayfabID, playerEntityID;
    engine::DateTime expirationDate;  // server time
};

// Saved files of all members, as they are published.
struct GroupMembersUserDataResult {
    std::map<std::string, std::map<std::string, std::string>> UserDataFromMembers;       // by player id and key
    const std::string* Find(const std::string& playerId, const std::string& key) const;  // or none
};

// ---- The search index

struct CorpMemberSearchData {
    REFLECTED;
    std::string PlayfabID;
    int32_t PlayerLevel = 0;
    uint64_t ParkValue = 0;  // of the main park
};
struct CorpSearchData {
    REFLECTED;
    std::string CorpID, CorpName;
    int32_t MemberCount = 0;
    std::vector<CorpMemberSearchData> Members;
    int32_t AveragePlayerLevel = 0;
    uint64_t AverageParkValue = 0;
    CorpData Data;  // "CorpData" in the JSON

    // Count and averages follow from the list. Who is in it already is replaced.
    void AddMember(const CorpMemberSearchData& member);
    void RemoveMember(const std::string& playfabID);

private:
    void Count();
};

// ---- Card requests

// One for each player who asks.
struct TradeRequestItemData {
    REFLECTED;
    std::string requesterID, requesterName;
    std::string tradeItemID;  // the card
    int32_t amountRequested = 0, amountDonated = 0;
    std::string timeCreated;  // a timestamp of the backend
};

}  // namespace Kelvane::Orvo
