#include "game/Social/Friends/Friends.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

Friends::Friends() = default;
void Friends::Initialize() { NOT_BUILT_YET(""); }
bool Friends::IsFriend(const std::string&) const {
    NOT_BUILT_YET("");
    return false;
}
bool Friends::IsByCode(const std::string&) const {
    NOT_BUILT_YET("");
    return false;
}
std::shared_ptr<engine::Picture> Friends::GetPicture(const std::string&) const {
    NOT_BUILT_YET("");
    return {};
}
std::vector<std::string> Friends::GetNames() {
    NOT_BUILT_YET("");
    return {};
}
int32_t Friends::GetTotalOfFriendsAndSentRequests() const {
    NOT_BUILT_YET("");
    return 0;
}
FriendCodeErrors Friends::WhyNotAdd(const std::string&) const {
    NOT_BUILT_YET("");
    return {};
}
void Friends::Add(const std::string&, FriendReply) { NOT_BUILT_YET(""); }
void Friends::Accept(const std::string&, FriendReply) { NOT_BUILT_YET(""); }
void Friends::Reject(const std::string&, FriendReply) { NOT_BUILT_YET(""); }
void Friends::Withdraw(const std::string&, FriendReply) { NOT_BUILT_YET(""); }
void Friends::Remove(const std::string&, FriendReply) { NOT_BUILT_YET(""); }
void Friends::Refresh(FriendReply) { NOT_BUILT_YET(""); }
void Friends::SetNetworkFriends(std::map<std::string, std::shared_ptr<engine::Picture>>) { NOT_BUILT_YET(""); }
void Friends::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void Friends::Ask(const char*, const std::string&, FriendReply) { NOT_BUILT_YET(""); }
void Friends::Take(FriendCodeUserData) { NOT_BUILT_YET(""); }
void Friends::OnChanged() { NOT_BUILT_YET(""); }
engine::Task<> Friends::RefreshEveryFiveMinutes() {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> Friends::AskNames() {
    NOT_BUILT_YET("");
    co_return;
}

std::string FriendRefusals::GetTextKey(FriendCodeErrors) {
    NOT_BUILT_YET("");
    return {};
}
void FriendRefusals::Show(FriendCodeErrors) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
