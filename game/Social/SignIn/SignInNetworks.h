#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/Core/Start/Manager.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

enum class SignInNetworkEnum : int32_t { Gaming, Social, Apple };

// The networks at which a player may have an account. It is one more way to the player's account at the backend, so they find their park on
// another device, and at the social network their friends. The device itself always logs in by its own identity. Where a network's account
// belongs to another park the player decides: the device then leads there, the game loads again,
// and the save manager asks which of the two parks to keep.
class SignInNetworks final : public engine::Object, public ManagerOnDemand<SignInNetworks> {
public:
    static bool IsAvailable(SignInNetworkEnum network);          // this device has it
    bool IsConnected(SignInNetworkEnum network) const;           // the player has signed in there
    std::string GetPlayerName(SignInNetworkEnum network) const;  // their name there; empty while they are not connected
    std::shared_ptr<engine::Picture> GetPlayerPicture(SignInNetworkEnum network) const;  // or none
    engine::CallbackList<> onChanged;

    // ---- What a press does. Each asks and tells the player all that belongs to it. While one is under way others do nothing.
    void Connect(SignInNetworkEnum network);
    void Disconnect(SignInNetworkEnum network);

    // ---- The account's side
    // Before the device logs in: makes it lead to the account that the player has chosen or, at the first start of all, to the one that
    // their gaming network knows. Where that fails it leads where it did.
    engine::Task<> PrepareLogin();
    void SignInAgain();  // to those of the last run, when the game has started
    void SignOut();      // of all: the account was deleted
    // Tells those who run the game of friends and networks: at the first park of a run, and after each connection.
    void ReportConnections() const;

private:
    void Begin(engine::Task<> change);  // covers the screen until it has ended
    engine::Task<> Cover(engine::Task<> change);
    engine::Task<> ConnectTo(SignInNetworkEnum network);
    engine::Task<> DisconnectFrom(SignInNetworkEnum network);
    engine::Task<> SignInAgainTo(SignInNetworkEnum network);
    void OnConnected(SignInNetworkEnum network);
    void Leave(SignInNetworkEnum network);  // here, whatever the backend knows
    void AskForOtherPark(SignInNetworkEnum network);
    engine::Task<> ChangeAccount(SignInNetworkEnum network);  // the game loads again and logs in there
    engine::Task<> TakeAccountOf(SignInNetworkEnum network);

    std::optional<SignInNetworkEnum> chosenAccount;  // that the next login takes
    bool isBusy = false;
};

}  // namespace Kelvane::Orvo
