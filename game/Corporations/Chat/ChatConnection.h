#pragma once
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/core/Task.h"

namespace services {
struct ChatMessage;
}

namespace Kelvane::Orvo {

// The line to the chat service, for one channel at a time. While this lives it services the connection each frame; one that breaks off is
// made again after a moment, and the channel joined anew. Its end hangs up.
class ChatConnection final : public engine::Object {
public:
    ChatConnection(engine::Callback<> onJoined, engine::Callback<const std::vector<services::ChatMessage>&> onReceived);
    void Dispose();

    // The corporation's id; empty: none. What still comes from the channel before is dropped.
    void Follow(const std::string& channelName);
    bool Say(const std::string& text);  // false, with nothing sent, while the channel is not joined

private:
    engine::Task<> Serve();
    void Connect();

    engine::Callback<> onJoined;
    engine::Callback<const std::vector<services::ChatMessage>&> onReceived;
    std::string channel;
    bool isJoined = false;
};

}  // namespace Kelvane::Orvo
