/*
 * Runs the chat on a table in the backend's database. Connect, Subscribe and Publish hand their
 * work to mood, and what the listener must hear of it is queued as news on the connection. Service
 * is where the listener is called: it tells the news first and then reads the rows newer than the
 * mark kept for a channel. Replacing or dropping the connection silences the old one, since
 * Service tells only the current one.
 */
#include "services/Chat/EmbeddedChat.h"

#include "services/PlayFab/Groups.h"
#include "services/PlayFab/Neighbours.h"

namespace services {

// AUTOINCREMENT never gives out an id again, even after old rows are deleted, so a channel's mark
// can't hide a later message.
static const Tables tables("Chat", {"CREATE TABLE chat(id INTEGER PRIMARY KEY AUTOINCREMENT, channel TEXT NOT NULL, sender TEXT NOT NULL,"
                                    " text TEXT NOT NULL, time INTEGER NOT NULL)",
                                    "CREATE INDEX chatByChannel ON chat(channel, id)"});

void EmbeddedChat::Connect(Listener listener) {
    const auto made = connection =
        std::make_shared<Connection>(Connection{std::move(listener), session->player, State::Connecting, {}, {}});
    mood.Answer([made](Outcome outcome) {
        const bool isConnected = outcome == Outcome::Answered && !made->player.empty();
        made->state = isConnected ? State::Connected : State::Disconnected;
        // The news holds a raw pointer because the connection owns the news: a shared one would
        // keep the connection alive through itself.
        made->news.push_back(
            [made = made.get(), isConnected] { isConnected ? made->listener.connected() : made->listener.disconnected(); });
    });
}

void EmbeddedChat::Service() {
    const auto current = connection;  // what is told may end it
    if (!current) return;
    if (mood.offline && current->state == State::Connected) {
        current->state = State::Disconnected;
        current->channels.clear();
        current->news.push_back([current = current.get()] { current->listener.disconnected(); });
    }
    // Taken out first, so that news added during the telling waits for the next Service instead of
    // changing the vector being walked.
    for (const auto& tell : std::exchange(current->news, {}))
        if (connection == current) tell();
    if (current->channels.empty()) return;

    CatchUp(*session->backend);
    // A copy, because a listener may unsubscribe and so erase from the map during the loop.
    const auto channels = current->channels;
    for (const auto& [channel, newest] : channels) {
        std::vector<ChatMessage> messages;
        int64_t last = newest;
        session->backend->database.Query("SELECT id, sender, text FROM chat WHERE channel=? AND id>? ORDER BY id", {channel, newest},
                                         [&](const Database::Row& row) {
                                             last = row.Number(0);
                                             messages.push_back({row.Text(1), row.Text(2)});
                                         });
        const auto known = current->channels.find(channel);
        if (messages.empty() || connection != current || known == current->channels.end()) continue;
        known->second = last;
        // Membership is checked again when there are new messages: who has left the group isn't
        // told them and loses the channel.
        if (IsMember(session->backend->database, channel, current->player))
            current->listener.received(channel, messages);
        else
            current->channels.erase(channel);
    }
}

void EmbeddedChat::Subscribe(const std::string& channel) {
    if (GetState() != State::Connected) return;
    mood.Answer([=, session = session, current = connection](Outcome outcome) {
        const bool mayRead = outcome == Outcome::Answered && IsMember(session->backend->database, channel, current->player);
        // The mark starts at the highest id of the whole table: at 40, message 41 is told and
        // older ones are not. try_emplace keeps the mark of a repeated subscription.
        if (mayRead)
            session->backend->database.Query("SELECT IFNULL(MAX(id), 0) FROM chat", {},
                                             [&](const Database::Row& row) { current->channels.try_emplace(channel, row.Number(0)); });
        current->news.push_back([=, current = current.get()] { current->listener.subscribed(channel, mayRead); });
    });
}
void EmbeddedChat::Unsubscribe(const std::string& channel) {
    if (connection) connection->channels.erase(channel);
}

void EmbeddedChat::Publish(const std::string& channel, const std::string& text) {
    if (GetState() != State::Connected) return;
    mood.Answer([=, session = session, current = connection](Outcome outcome) {
        Backend& backend = *session->backend;
        // Lost still stores a member's message, and then no failure is told.
        const bool arrives = outcome == Outcome::Answered || outcome == Outcome::Lost;
        const bool isTaken = arrives && IsMember(backend.database, channel, current->player) &&
                             AddToChat(backend.database, channel, {current->player, text}, backend.now());
        if (!isTaken) current->news.push_back([current = current.get()] { current->listener.failed("The message was not taken"); });
    });
}

bool AddToChat(Database& data, const std::string& channel, const ChatMessage& message, engine::DateTime now) {
    data.Run("DELETE FROM chat WHERE time<?", {(now - engine::TimeSpan(engine::TimeSpan::PER_DAY)).Ticks()});
    return data.Run("INSERT INTO chat(channel, sender, text, time) VALUES(?, ?, ?, ?)",
                    {channel, message.sender, message.text, now.Ticks()});
}

}  // namespace services
