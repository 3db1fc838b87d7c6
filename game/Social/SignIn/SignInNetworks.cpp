#include "game/Social/SignIn/SignInNetworks.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void SignInNetworks::SignIn() { NOT_BUILT_YET("the sign-in networks: the player is signed out of all"); }
void SignInNetworks::LeaveBeforeReload() { NOT_BUILT_YET("leaving a sign-in network before a reload"); }
void SignInNetworks::TakeSaveOfNetwork() { NOT_BUILT_YET("taking the save of a sign-in network's account"); }
void SignInNetworks::KeepLocalSave() { NOT_BUILT_YET("keeping the local save for a sign-in network's account"); }
void SignInNetworks::Leave() { NOT_BUILT_YET("leaving the sign-in network that asked"); }

}  // namespace Kelvane::Orvo
