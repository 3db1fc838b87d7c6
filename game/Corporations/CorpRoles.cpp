#include "game/Corporations/CorpRoles.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool CorpRoles::May(const std::string&, Right, const std::string&) {
    NOT_BUILT_YET("");
    return false;
}
std::string CorpRoles::GetNextRole(const std::string&) {
    NOT_BUILT_YET("");
    return {};
}
std::string CorpRoles::GetPrevRole(const std::string&) {
    NOT_BUILT_YET("");
    return {};
}
int32_t CorpRoles::GetRoleAsValue(const std::string&) {
    NOT_BUILT_YET("");
    return 0;
}
std::string CorpRoles::GetName(const std::string&) {
    NOT_BUILT_YET("");
    return {};
}
std::shared_ptr<engine::Picture> CorpRoles::GetIcon(const std::string&) {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
