#pragma once

namespace Kelvane::Orvo {

// The networks at which the player may sign in, to find the same park on another device.
class SignInNetworks {
public:
    static void SignIn();             // at the start, to those of the last run
    static void LeaveBeforeReload();  // ends a sign-in that is under way
    // When a network's account has a save of its own, the player chooses.
    static void TakeSaveOfNetwork();
    static void KeepLocalSave();
    static void Leave();  // nothing changes
};

}  // namespace Kelvane::Orvo
