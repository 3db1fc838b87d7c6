#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "game/Corporations/CorpRecords.h"

namespace Kelvane::Orvo {

// A corporation as it was once loaded. Nobody changes it: who loads it again or changes a member makes a new one. So a screen that shows a
// stranger's corporation never touches the player's own.
class Corporation final : public engine::Object {
public:
    std::string groupId;
    CorpData data;
    std::vector<MemberData> members;  // by rank, the CEO first

    const MemberData* Find(const std::string& playerId) const;  // or none
    std::string RoleOf(const std::string& playerId) const;      // empty: no member
    int32_t CountOf(const std::string& role) const;
    bool operator==(const Corporation& other) const { return groupId == other.groupId && data == other.data && members == other.members; }
};
using CorporationPointer = std::shared_ptr<const Corporation>;

}  // namespace Kelvane::Orvo
