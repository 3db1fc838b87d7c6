#include "game/Social/Mailbox/Letter.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

bool Letter::IsRead() const {
    NOT_BUILT_YET("");
    return false;
}
std::string Letter::GetTitle() const {
    NOT_BUILT_YET("");
    return {};
}
std::string Letter::GetText() const {
    NOT_BUILT_YET("");
    return {};
}
std::optional<engine::DateTime> Letter::GetExpiry() const {
    NOT_BUILT_YET("");
    return {};
}
int32_t Letter::CountCards() const {
    NOT_BUILT_YET("");
    return 0;
}
std::vector<std::pair<std::string, int32_t>> Letter::GetDonors() const {
    NOT_BUILT_YET("");
    return {};
}

}  // namespace Kelvane::Orvo
