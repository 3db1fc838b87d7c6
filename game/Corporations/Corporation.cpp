#include "game/Corporations/Corporation.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

const MemberData* Corporation::Find(const std::string&) const {
    NOT_BUILT_YET("");
    return nullptr;
}
std::string Corporation::RoleOf(const std::string&) const {
    NOT_BUILT_YET("");
    return {};
}
int32_t Corporation::CountOf(const std::string&) const {
    NOT_BUILT_YET("");
    return 0;
}

}  // namespace Kelvane::Orvo
