#pragma once
#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"
#include "game/Core/Events/IEventObserver.h"
#include "game/Core/Start/Manager.h"
#include "game/Social/Friends/FriendRecords.h"

namespace engine {
class Picture;
}

namespace Kelvane::Orvo {

// The player's friends, and the requests between the player and others. The backend keeps them; here stands its last good answer, which no
// failure ever empties. What a friend tells of themselves is in the UserDataCache soon after.
class Friends final : public engine::Object, public IEventObserver, public Manager<Friends, Lifetime::Login> {
public:
    Friends();
    void Initialize();  // the tables stand and the player is logged in

    // ---- Who they are
    const std::vector<std::string>& GetIds() const { return ids; }  // by code and from a network, each once
    bool IsFriend(const std::string& playerId) const;
    bool IsByCode(const std::string& playerId) const;                                // only these friendships can be ended here
    std::shared_ptr<engine::Picture> GetPicture(const std::string& playerId) const;  // their face at a network; or none
    static std::vector<std::string> GetNames();  // of those whose name is known. None before there is a manager
    const std::vector<FriendRequestInfoItem>& ReceivedRequests() const { return userData.receivedRequests; }
    const std::vector<FriendRequestInfoItem>& SentRequests() const { return userData.sentRequests; }
    int32_t GetTotalOfFriendsAndSentRequests() const;  // of GetMaximumFriendsAllowed. Those from a network don't count
    int32_t GetMaximumFriendsAllowed() const { return limits.friendCountMax; }
    engine::CallbackList<> onChanged;

    // ---- What the player does. Each success has changed the lists before it is heard. It goes on when its screen closes.
    FriendCodeErrors WhyNotAdd(const std::string& playerId) const;  // as far as it is known here
    void Add(const std::string& playerId, FriendReply reply);       // sends a request
    void Accept(const std::string& playerId, FriendReply reply);
    void Reject(const std::string& playerId, FriendReply reply);
    void Withdraw(const std::string& playerId, FriendReply reply);  // a request that was sent
    void Remove(const std::string& playerId, FriendReply reply);    // ends the friendship, for both

    void Refresh(FriendReply reply = {});
    // Those who play among the player's friends at a social network, each with their face there. Without the network there are none.
    void SetNetworkFriends(std::map<std::string, std::shared_ptr<engine::Picture>> faces);

    void HandleEvent(const Event& gameEvent, const engine::Data& data) override;  // ParkEntered, ParkExited

private:
    void Ask(const char* function, const std::string& playerId, FriendReply reply);
    void Take(FriendCodeUserData answer);
    void OnChanged();  // also what follows the number of friends: the achievement and the photo booth's card
    engine::Task<> RefreshEveryFiveMinutes();
    engine::Task<> AskNames();  // of those who have not told theirs in this run, one after the other

    FriendCodeSystemData limits;
    FriendCodeUserData userData;
    std::map<std::string, std::shared_ptr<engine::Picture>> networkFriends;
    std::vector<std::string> ids;
    uint32_t questions = 0;  // only the answer to the last one counts
    engine::TaskHandle refreshing, asking;
};

// How the player is told that it was refused.
namespace FriendRefusals {

std::string GetTextKey(FriendCodeErrors reason);
void Show(FriendCodeErrors reason);

}  // namespace FriendRefusals

}  // namespace Kelvane::Orvo
