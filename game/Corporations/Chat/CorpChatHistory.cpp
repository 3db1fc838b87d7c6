#include "game/Corporations/Chat/CorpChatHistory.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void CorpChatHistory::Fetch(const std::string&, engine::Callback<const std::string&, const std::vector<CorpChatMessage>&>) {
    NOT_BUILT_YET("");
}
void CorpChatHistory::Store(const std::string&, const std::vector<CorpChatMessage>&) { NOT_BUILT_YET(""); }
void CorpChatHistory::PruneIfLong(const std::string&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
