#pragma once
#include <string>
#include <vector>

#include "engine/core/Callback.h"

namespace Kelvane::Orvo {

// The chat service, with one channel for each corporation.
class IChatWrapper : public engine::Object {
public:
    using Listener = engine::Callback<const std::string&, const std::vector<std::string>&>;  // the channel and its new messages

    virtual void Connect(engine::Callback<> onChatConnectionSuccess) = 0;
    virtual void Disconnect() = 0;
    virtual void Reconnect() = 0;
    virtual void JoinChannel(const std::string& channelName, engine::Callback<const std::string&> onJoinChannel) = 0;
    virtual void LeaveChannel(const std::string& channelName) = 0;
    virtual void SendMessage(const std::string& channelName, const std::string& chatMessage) = 0;
    virtual void AddChatListener(Listener listener) = 0;
    virtual void RemoveChatListener(const Listener& listener) = 0;
};

}  // namespace Kelvane::Orvo
