#pragma once
#include <functional>
#include <map>
#include <memory>

#include "engine/core/DateTime.h"
#include "services/Chat/ChatService.h"
#include "services/ServiceMood.h"

namespace services {

class Database;
struct Session;

// A new message for all who have subscribed to the channel. Older ones are kept for a day: who wants more keeps them himself.
bool AddToChat(Database& data, const std::string& channel, const ChatMessage& message, engine::DateTime now);

// Its channels are those of the backend's groups, whose file it shares: players of two games talk to each other.
class EmbeddedChat final : public ChatService {
public:
    explicit EmbeddedChat(std::shared_ptr<Session> s) : session(std::move(s)) {}
    ServiceMood mood;  // one that goes offline loses its connection

    void Connect(Listener listener) override;
    void Disconnect() override { connection.reset(); }
    State GetState() const override { return connection ? connection->state : State::Disconnected; }
    void Service() override;
    void Subscribe(const std::string& channel) override;
    void Unsubscribe(const std::string& channel) override;
    void Publish(const std::string& channel, const std::string& text) override;

private:
    struct Connection {
        Listener listener;
        std::string player;
        State state = State::Connecting;
        std::vector<std::function<void()>> news;  // told when it is serviced
        std::map<std::string, int64_t> channels;  // with the newest message that was told
    };
    std::shared_ptr<Session> session;
    std::shared_ptr<Connection> connection;
};

}  // namespace services
