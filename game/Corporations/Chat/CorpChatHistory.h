#pragma once
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "game/Corporations/Chat/CorpChatMessage.h"

namespace Kelvane::Orvo {

// The chat service forgets what it has delivered. So each member keeps his own messages in the realtime database, for those who were away.
// How many there are is only about right, since members count at the same time: it tells when the oldest may go.
class CorpChatHistory {
public:
    // The newest ones, the oldest of them first. Where they can't be had, none.
    static void Fetch(const std::string& channelName, engine::Callback<const std::string&, const std::vector<CorpChatMessage>&> onFetched);
    static void Store(const std::string& channelName, const std::vector<CorpChatMessage>& ownMessages);
    static void PruneIfLong(const std::string& channelName);
};

}  // namespace Kelvane::Orvo
