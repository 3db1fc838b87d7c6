#include "game/Corporations/Chat/ChatConnection.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

ChatConnection::ChatConnection(engine::Callback<> onJoined, engine::Callback<const std::vector<services::ChatMessage>&> onReceived)
    : onJoined(std::move(onJoined)), onReceived(std::move(onReceived)) {}
void ChatConnection::Dispose() { NOT_BUILT_YET(""); }
void ChatConnection::Follow(const std::string&) { NOT_BUILT_YET(""); }
bool ChatConnection::Say(const std::string&) {
    NOT_BUILT_YET("");
    return false;
}
engine::Task<> ChatConnection::Serve() {
    NOT_BUILT_YET("");
    co_return;
}
void ChatConnection::Connect() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
