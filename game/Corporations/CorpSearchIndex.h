#pragma once
#include <string>
#include <vector>

#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/CorpRefusal.h"

namespace Kelvane::Orvo {

// The backend can't search its groups, so the realtime database has an entry for each corporation. CorpMembership keeps it. Others write it
// too: entries are read with care, and written only under the id that was asked for.
// Changes of one entry from this device follow one another.
class CorpSearchIndex {
public:
    using Found = CorpReply<const std::vector<CorpSearchData>&>;
    static void FindByAveragePlayerLevel(int32_t playerLevel, Found reply);  // from one below it upwards
    static void FindByName(const std::string& name, Found reply);            // and those behind it in the alphabet

    static void Create(const std::string& groupId, const CorpData& data);  // with the player as its only member
    static void Change(const std::string& groupId, const CorpData& data);
    static void AddMember(const std::string& groupId, const CorpMemberSearchData& member);
    static void RemoveMember(const std::string& groupId, const std::string& playerId);
    static void Delete(const std::string& groupId);

    static CorpMemberSearchData GetPlayer();  // what the player adds to the averages
};

}  // namespace Kelvane::Orvo
