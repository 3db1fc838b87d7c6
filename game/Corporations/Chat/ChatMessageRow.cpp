/*
 * Shows one chat message in a row of the list, as the player's own bubble, another member's bubble
 * or a status line. PrepareForRevealAt fills the row for a message, and a task started by
 * OnEnabled then keeps the age of the message up to date.
 */
#include "game/Corporations/Chat/ChatMessageRow.h"

#include "engine/ui/Text.h"
#include "game/Backend/PlayerNicknameHandler.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/CorpRoles.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(ChatMessageRow, mainPlayerMessageBubble, otherPlayerMessageBubble, statusLine, txtChatSender, txtCorpRank, txtChatMessage,
        txtTimeSent)
REFLECT_OPERATIONS(ChatMessageRow, UI_PressChatMessage)

// The bubbles show the same; only one of them is seen.
static void SetTexts(const std::vector<engine::Label*>& labels, const std::string& text) {
    for (engine::Label* const label : labels) SetText(label, text);
}

void ChatMessageRow::PrepareForRevealAt(int32_t index, const CorpChatMessage& element) {
    currentIndex = index;
    message = element;
    // Decided by the sender's id and not by the nickname, which is only for display.
    const bool isOwn = message.senderID == SocialPlatformsManager::GetPlayerPlayfabId();
    SetShown(mainPlayerMessageBubble, message.IsTyped() && isOwn);
    SetShown(otherPlayerMessageBubble, message.IsTyped() && !isOwn);
    SetShown(statusLine, !message.IsTyped());
    const std::string name = PlayerNicknameHandler::RemoveRandomIDFromNickname(message.senderNickname);
    // If nothing is left of the nickname, the sender's id is shown, so that the line doesn't stand
    // without a name.
    SetTexts(txtChatSender, isOwn ? Localized("view__clan_chat__you") : name.empty() ? message.senderID : name);
    SetTexts(txtCorpRank, isOwn ? std::string() : CorpRoles::GetName(message.corpRank));
    const bool hasJoined = isOwn && message.chatMessageType == ChatMessageTypeEnum::JoinCorp;
    SetTexts(txtChatMessage, hasJoined ? Localized("view__clan_chat__log__you_joined") : message.GetText());
    // A row that is already active gets its age task here, with the new timestamp. An inactive one
    // gets it when it is enabled.
    if (Host().IsActiveInScene()) OnEnabled();
}

void ChatMessageRow::OnEnabled() {
    // Both a new message and enabling lead here; without the stop each would add another endless
    // loop to the same labels.
    StopAllTasks();
    StartTask(RefreshAge());
}

engine::Task<> ChatMessageRow::RefreshAge() {
    // The wait stands in the loop's step, so the age is written at once and then again every 60
    // seconds.
    for (;; co_await engine::RealSeconds(60)) {
        const double seconds = (TimeManager::Instance().GetDateTime() - engine::DateTime::FromTicks(message.timestamp)).TotalSeconds();
        // A timestamp slightly ahead of this clock gives a negative age: -3 seconds is shown as 1.
        SetTexts(txtTimeSent, Localization::Instance()->StringFormatSeconds(std::max(1.0, seconds), true));
    }
}

void ChatMessageRow::UI_PressChatMessage() { EventSystem::Dispatch<CorporationEvent::ChatMessagePressed>(this); }

}  // namespace Kelvane::Orvo
