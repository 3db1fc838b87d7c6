#pragma once
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "game/Core/Start/Manager.h"

namespace Kelvane::Orvo {

// Hands the addresses that open the game on to who subscribed, unchanged. Those that come before the game has started wait until then.
// Any other program can send one, so a subscriber checks what it says before acting on it.
class DeepLinkManager final : public engine::Object, public Manager<DeepLinkManager> {
public:
    using OnDeepLinkActivated = engine::Callback<const std::string&>;

    DeepLinkManager();
    void Subscribe(const engine::Object& subscriber, OnDeepLinkActivated onDeepLinkActivated);
    void Unsubscribe(const engine::Object& subscriber, const OnDeepLinkActivated& actionToUnsubscribe);
    void Start();  // once, when the game can act on addresses

private:
    struct Subscriber {
        engine::Ref<const engine::Object> object;
        std::vector<OnDeepLinkActivated> callbacks;
    };
    void RegisterURLRequest(const std::string& url);
    void InvokeSubscribers(const std::string& url);
    bool IsSubscribed(const Subscriber& subscriber, const OnDeepLinkActivated& callback) const;

    std::vector<Subscriber> subscribers;
    std::vector<std::string> urlRequests;
};

}  // namespace Kelvane::Orvo
