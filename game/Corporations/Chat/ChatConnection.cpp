/*
 * Holds the connection to the chat service for one channel and hands on what arrives there. The
 * constructor starts Serve, which drives the service frame by frame and calls Connect when the
 * line is down and a channel is set. Once connected, the channel is subscribed; the answer to that
 * sets isJoined, and from then on Say can send.
 */
#include "game/Corporations/Chat/ChatConnection.h"

#include "engine/core/Clock.h"
#include "game/Analytics/AnalyticsWrapper.h"
#include "services/Chat/ChatService.h"

namespace Kelvane::Orvo {

namespace {

constexpr float SECONDS_BEFORE_NEXT_TRY = 5;

}  // namespace

ChatConnection::ChatConnection(engine::Callback<> joined, engine::Callback<const std::vector<services::ChatMessage>&> received)
    : onJoined(std::move(joined)), onReceived(std::move(received)) {
    engine::StartTask(Serve());
}

void ChatConnection::Dispose() { services::ChatService::Instance().Disconnect(); }

void ChatConnection::Follow(const std::string& channelName) {
    services::ChatService& chat = services::ChatService::Instance();
    if (channelName == channel) return;
    // Without a connection it is enough to store the name, as the connected callback subscribes to
    // whatever channel is set by then.
    const bool isConnected = chat.GetState() == services::ChatService::State::Connected;
    if (!channel.empty() && isConnected) chat.Unsubscribe(channel);
    channel = channelName;
    // Must fall with the change of channel, or Say would publish to the new one before it is
    // joined.
    isJoined = false;
    if (!channel.empty() && isConnected) chat.Subscribe(channel);
}

bool ChatConnection::Say(const std::string& text) {
    if (isJoined) services::ChatService::Instance().Publish(channel, text);
    return isJoined;
}

engine::Task<> ChatConnection::Serve() {
    double nextTry = 0;
    for (;; co_await engine::NextFrame()) {
        services::ChatService& chat = services::ChatService::Instance();
        chat.Service();
        // A connection still being made also ends the turn here, so no second attempt starts
        // beside it.
        if (chat.GetState() != services::ChatService::State::Disconnected) continue;
        isJoined = false;
        if (channel.empty() || engine::Clock::UnscaledTime() < nextTry) continue;
        // Set before the attempt, so that a failed one has to wait too: after a try at second 100
        // the next comes at 105 or later.
        nextTry = engine::Clock::UnscaledTime() + SECONDS_BEFORE_NEXT_TRY;
        Connect();
    }
}

void ChatConnection::Connect() {
    const auto subscribed = [this](const std::string& name, bool mayRead) {
        // An answer for the former channel can still arrive after Follow; without this check it
        // would mark the new one as joined.
        if (name != channel) return;
        isJoined = mayRead;
        if (mayRead) return (void)onJoined();
        AnalyticsWrapper::SendOnlineResponse(OnlineCall::CorpMessage, false, "The chat of " + name + " may not be read");
    };
    const auto received = [this](const std::string& name, const std::vector<services::ChatMessage>& lines) {
        if (name != channel) return;
        AnalyticsWrapper::SendOnlineResponse(OnlineCall::CorpMessage, true, "Messages of " + name + " have come");
        onReceived(lines);
    };
    const auto failed = [](const std::string& reason) {
        AnalyticsWrapper::SendOnlineResponse(OnlineCall::CorpMessage, false, "Error with Corp Chat: " + reason);
    };
    services::ChatService::Instance().Connect({.connected = {this, [this] { services::ChatService::Instance().Subscribe(channel); }},
                                               .subscribed = {this, subscribed},
                                               .received = {this, received},
                                               .failed = {this, failed}});
}

}  // namespace Kelvane::Orvo
