#include "game/Corporations/Chat/ChatSystem.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

ChatSystem::ChatSystem() = default;
void ChatSystem::Dispose() { NOT_BUILT_YET(""); }
void ChatSystem::MarkAsRead() { NOT_BUILT_YET(""); }
void ChatSystem::Say(const std::string&) { NOT_BUILT_YET(""); }
void ChatSystem::TellOfNewRank(const std::string&, const std::string&, bool) { NOT_BUILT_YET(""); }
void ChatSystem::TellWhoLeft(const std::string&) { NOT_BUILT_YET(""); }
void ChatSystem::SetImportantMessage(const std::string&, CorpReply<>) { NOT_BUILT_YET(""); }
void ChatSystem::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void ChatSystem::FollowCorporation() { NOT_BUILT_YET(""); }
void ChatSystem::OnJoined() { NOT_BUILT_YET(""); }
void ChatSystem::OnReceived(const std::vector<services::ChatMessage>&) { NOT_BUILT_YET(""); }
void ChatSystem::OnHistory(const std::string&, const std::vector<CorpChatMessage>&) { NOT_BUILT_YET(""); }
bool ChatSystem::Take(CorpChatMessage) {
    NOT_BUILT_YET("");
    return false;
}
void ChatSystem::Send(ChatMessageTypeEnum, const std::string&, std::vector<std::string>) { NOT_BUILT_YET(""); }
void ChatSystem::FetchImportantMessage() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
