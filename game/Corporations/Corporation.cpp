/*
 * Looks members up by linear search: Find returns a pointer into `members`, which is valid only as
 * long as the Corporation itself, and RoleOf builds on it.
 */
#include "game/Corporations/Corporation.h"

#include <algorithm>

namespace Kelvane::Orvo {

const MemberData* Corporation::Find(const std::string& playerId) const {
    const auto member = std::ranges::find(members, playerId, &MemberData::playfabID);
    return member == members.end() ? nullptr : &*member;
}

std::string Corporation::RoleOf(const std::string& playerId) const {
    const MemberData* const member = Find(playerId);
    return member ? member->roleID : std::string();
}

int32_t Corporation::CountOf(const std::string& role) const {
    return static_cast<int32_t>(std::ranges::count(members, role, &MemberData::roleID));
}

}  // namespace Kelvane::Orvo
