#pragma once
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "services/Installed.h"

namespace services {

struct ChatMessage {
    std::string sender;  // the player id, as the service knows it and not as the text may claim
    std::string text;
};

// The realtime chat as the player who is logged in at the backend. Whoever connects services it once a frame, and it speaks only then.
class ChatService : public Installed<ChatService> {
public:
    enum class State { Disconnected, Connecting, Connected };
    struct Listener {
        engine::Callback<> connected, disconnected;             // `disconnected` also where no connection came about
        engine::Callback<const std::string&, bool> subscribed;  // the channel, and whether the player may read it
        engine::Callback<const std::string&, const std::vector<ChatMessage>&>
            received;                                 // the channel and its new messages, the player's too
        engine::Callback<const std::string&> failed;  // a message that was not taken, and why
    };
    virtual void Connect(Listener listener) = 0;
    virtual void Disconnect() = 0;  // nobody hears of it
    virtual State GetState() const = 0;
    virtual void Service() = 0;
    // A channel has the name of the group whose members may read it and write to it.
    virtual void Subscribe(const std::string& channel) = 0;
    virtual void Unsubscribe(const std::string& channel) = 0;
    virtual void Publish(const std::string& channel, const std::string& text) = 0;
};

}  // namespace services
