/*
 * Passes opened addresses through two phases. Until Start, the engine's event feeds a queue, with
 * the launch address at its head; Start swaps the handler for one that calls the subscribers and
 * then plays the queue back in order. Subscriptions are grouped by object, so one object may hold
 * several callbacks.
 */
#include "game/Core/Start/DeepLinkManager.h"

#include <algorithm>

#include "engine/app/Engine.h"
#include "game/Analytics/AnalyticsWrapper.h"

namespace Kelvane::Orvo {
namespace {

auto FindSubscriber(auto& subscribers, const engine::Object* object) {
    return std::ranges::find_if(subscribers, [=](const auto& s) { return s.object == object; });
}

}  // namespace

DeepLinkManager::DeepLinkManager() {
    if (const std::string address = engine::Engine::Get().GetHost().LaunchAddress(); !address.empty()) RegisterURLRequest(address);
    engine::Engine::Get().linkOpened.Add({this, &DeepLinkManager::RegisterURLRequest});
}

void DeepLinkManager::RegisterURLRequest(const std::string& url) { urlRequests.push_back(url); }

void DeepLinkManager::Subscribe(const engine::Object& subscriber, OnDeepLinkActivated onDeepLinkActivated) {
    // Drops entries whose object is gone. This must precede the search, as erasing would
    // invalidate the iterator found.
    std::erase_if(subscribers, [](const Subscriber& s) { return !s.object; });
    auto found = FindSubscriber(subscribers, &subscriber);
    if (found == subscribers.end()) found = subscribers.insert(found, {engine::Ref(&subscriber), {}});
    // Subscribing the same callback twice has no effect, so an address reaches it once.
    if (std::ranges::find(found->callbacks, onDeepLinkActivated) == found->callbacks.end())
        found->callbacks.push_back(std::move(onDeepLinkActivated));
}

void DeepLinkManager::Unsubscribe(const engine::Object& subscriber, const OnDeepLinkActivated& actionToUnsubscribe) {
    const auto found = FindSubscriber(subscribers, &subscriber);
    if (found == subscribers.end()) return;
    std::erase(found->callbacks, actionToUnsubscribe);
    if (found->callbacks.empty()) subscribers.erase(found);
}

void DeepLinkManager::Start() {
    engine::Engine::Get().linkOpened.Remove({this, &DeepLinkManager::RegisterURLRequest});
    engine::Engine::Get().linkOpened.Remove({this, &DeepLinkManager::InvokeSubscribers});  // from before the game was loaded again
    engine::Engine::Get().linkOpened.Add({this, &DeepLinkManager::InvokeSubscribers});
    // The queue is emptied before the first call, so a later Start doesn't deliver these addresses
    // again.
    for (const std::string& url : std::exchange(urlRequests, {})) InvokeSubscribers(url);
}

// One that throws keeps this address from those after it; the next address reaches all again.
void DeepLinkManager::InvokeSubscribers(const std::string& url) {
    // Works on a copy, since a callback may subscribe or unsubscribe. One removed during the round
    // is skipped by the check against the live list; one added waits for the next address.
    const std::vector<Subscriber> heard = subscribers;
    try {
        for (const Subscriber& subscriber : heard)
            for (const OnDeepLinkActivated& callback : subscriber.callbacks)
                if (IsSubscribed(subscriber, callback)) callback(url);
    } catch (const std::exception& e) {
        AnalyticsWrapper::SendGameError(GameErrorCode::Debug,
                                        std::string("Exception occurred while executing deepLink code. Details:\n") + e.what());
    }
}

bool DeepLinkManager::IsSubscribed(const Subscriber& subscriber, const OnDeepLinkActivated& callback) const {
    const auto found = FindSubscriber(subscribers, subscriber.object.Get());
    return found != subscribers.end() && std::ranges::find(found->callbacks, callback) != found->callbacks.end();
}

}  // namespace Kelvane::Orvo
