#include "game/Social/Gifts/PlayerGiftingInfo.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void PlayerGiftingInfo::Load() { NOT_BUILT_YET(""); }
void PlayerGiftingInfo::Dispose() { NOT_BUILT_YET(""); }
engine::DateTime PlayerGiftingInfo::GetNextGiftTime(const std::string&) const {
    NOT_BUILT_YET("");
    return {};
}
bool PlayerGiftingInfo::CanGiftPlayer(const std::string&) const {
    NOT_BUILT_YET("");
    return false;
}
bool PlayerGiftingInfo::HasReachedGiftingLimit() const {
    NOT_BUILT_YET("");
    return false;
}
int32_t PlayerGiftingInfo::GetNumberOfGiftedPlayers() const {
    NOT_BUILT_YET("");
    return 0;
}
int32_t PlayerGiftingInfo::CountGiftableFriends() {
    NOT_BUILT_YET("");
    return 0;
}
std::optional<engine::DateTime> PlayerGiftingInfo::GetLastGiftFrom(const std::string&) const {
    NOT_BUILT_YET("");
    return {};
}
void PlayerGiftingInfo::AddPlayerGifted(const std::string&) { NOT_BUILT_YET(""); }
void PlayerGiftingInfo::AddGiftingPlayer(const std::string&) { NOT_BUILT_YET(""); }
void PlayerGiftingInfo::WriteRecord() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
