#include "game/Social/SignIn/SignInNetworks.h"

#include "engine/records/Enum.h"
#include "game/Core/NotBuiltYet.h"

REFLECT_ENUM(Kelvane::Orvo::SignInNetworkEnum, Gaming, Social, Apple)

namespace Kelvane::Orvo {

engine::Task<> SignInNetworks::PrepareLogin() {
    NOT_BUILT_YET("the sign-in networks: the player is signed out of all");
    co_return;
}
void SignInNetworks::SignInAgain() {}
void SignInNetworks::SignOut() {}
void SignInNetworks::ReportConnections() const {}

bool SignInNetworks::IsAvailable(SignInNetworkEnum) {
    NOT_BUILT_YET("");
    return false;
}
bool SignInNetworks::IsConnected(SignInNetworkEnum) const {
    NOT_BUILT_YET("");
    return false;
}
std::string SignInNetworks::GetPlayerName(SignInNetworkEnum) const {
    NOT_BUILT_YET("");
    return {};
}
std::shared_ptr<engine::Picture> SignInNetworks::GetPlayerPicture(SignInNetworkEnum) const {
    NOT_BUILT_YET("");
    return {};
}
void SignInNetworks::Connect(SignInNetworkEnum) { NOT_BUILT_YET(""); }
void SignInNetworks::Disconnect(SignInNetworkEnum) { NOT_BUILT_YET(""); }
void SignInNetworks::Begin(engine::Task<>) { NOT_BUILT_YET(""); }
engine::Task<> SignInNetworks::Cover(engine::Task<>) {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> SignInNetworks::ConnectTo(SignInNetworkEnum) {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> SignInNetworks::DisconnectFrom(SignInNetworkEnum) {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> SignInNetworks::SignInAgainTo(SignInNetworkEnum) {
    NOT_BUILT_YET("");
    co_return;
}
void SignInNetworks::OnConnected(SignInNetworkEnum) { NOT_BUILT_YET(""); }
void SignInNetworks::Leave(SignInNetworkEnum) { NOT_BUILT_YET(""); }
void SignInNetworks::AskForOtherPark(SignInNetworkEnum) { NOT_BUILT_YET(""); }
engine::Task<> SignInNetworks::ChangeAccount(SignInNetworkEnum) {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> SignInNetworks::TakeAccountOf(SignInNetworkEnum) {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
