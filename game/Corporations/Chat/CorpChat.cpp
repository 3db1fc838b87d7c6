/*
 * Shows the chat on the screen and passes on what the player writes. Enabling it subscribes to the
 * ChatSystem and fills the list one frame later; changes then go through ShowMessages, which marks
 * all as read and rebuilds the rows only if their ids differ. Written text goes through the
 * profanity check before the ChatSystem gets it. Disabling ends the subscriptions and reports the
 * time and the counts. A set viewOpeningTime means that there is an opening to report.
 */
#include "game/Corporations/Chat/CorpChat.h"

#include <algorithm>

#include "engine/core/Text.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/Analytics/AnalyticsEvent.h"
#include "game/Backend/SocialPlatformsManager.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Time/TimeManager.h"
#include "game/Corporations/Chat/ChatPlayerInteractionPanel.h"
#include "game/Corporations/Chat/ChatSystem.h"
#include "game/Corporations/CorpRoles.h"
#include "game/Corporations/CorporationManager.h"
#include "game/Corporations/CorporationTypes.h"
#include "game/Corporations/Views/CorpView.h"
#include "game/L10N/Localization.h"
#include "game/Social/IProfanityFinder.h"
#include "game/Social/ProfanityDialog.h"
#include "game/Sound/SoundManager.h"
#include "game/Tutorial/TutorialTypes.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpChat, pooledScroller, txtNoConversationOngoing, chatInputField, btnSendChatMessage, txtImportantMessage, btnImportantMessage,
        importantMessageInputField, chatPlayerInteractionPanel, profanityDialog)
REFLECT_OPERATIONS(CorpChat, UI_SendChatMessage, UI_ToggleImportantMessageField, UI_UpdateImportantMessage)
REFLECT(ChatMessageScroller, prefabTemplate, spacer)

bool ChatMessageScroller::IsAtEnd() const {
    // Position 0 is the end. A list at 0.015 still counts as being there, one at 0.05 does not.
    constexpr float NEARLY = 0.02f;
    if (!scrollRect || !scrollRect->Content()) return true;
    // A list that fits into its window can't be scrolled, so its position would tell nothing.
    const bool isAllSeen = scrollRect->Content()->WorldRect().height <= scrollRect->Viewport()->WorldRect().height;
    return isAllSeen || scrollRect->VerticalNormalizedPosition() <= NEARLY;
}

// ---- Its life

void CorpChat::OnCreated() {
    const CorpChatParams& rules = CorporationManager::Instance()->Rules().chat;
    if (chatInputField) {
        chatInputField->SetCharacterLimit(rules.characterLimit);
        chatInputField->SetPlaceholder(Localized("view__clan__write"));
        chatInputField->OnEntered().Add({this, &CorpChat::UI_SendChatMessage});
    }
    if (importantMessageInputField) {
        importantMessageInputField->SetCharacterLimit(rules.importantMessageCharacterLimit);
        importantMessageInputField->OnEntered().Add({this, &CorpChat::UI_UpdateImportantMessage});
    }
}

void CorpChat::OnEnabled() {
    EventSystem::Register<CorporationEvent>(this);
    ChatSystem* const chat = ChatSystem::Instance();
    // Without a chat viewOpeningTime stays unset, by which OnDisabled knows that there is nothing
    // to remove or report.
    if (!chat) return;
    chat->onMessagesChanged.Add({this, &CorpChat::ShowMessages});
    viewOpeningTime = TimeManager::Instance().GetDateTime();
    messagesSentCount = messagesReceivedCount = 0;
    AnalyticsEvent::SendCorporationEvent("corpChatViewOpened");

    const bool mayEdit = CorpRoles::May(CorporationManager::Instance()->OwnRole(), CorpRoles::Right::EditCorpInfo);
    SetShown(btnImportantMessage, mayEdit);
    SetShown(importantMessageInputField, false);
    if (mayEdit) EventSystem::Dispatch<TutorialEvent::Tutorial>("CorpChatImportantMessageVisible");
    StartTask(ShowMessagesFromNextFrameOn());
}

engine::Task<> CorpChat::ShowMessagesFromNextFrameOn() {
    co_await engine::NextFrame();  // the window has its size
    // Makes the next call a first showing: the rows are built anew even for the same lines, the
    // list goes to its end, and no sound is played.
    shownMessages.clear();
    ShowMessages();
}

void CorpChat::OnDisabled() {
    EventSystem::UnregisterFromAll(this);
    // This also empties the panel's sender id. Otherwise the next press on the same sender's line
    // would close the panel instead of opening it.
    if (chatPlayerInteractionPanel) chatPlayerInteractionPanel->Hide();
    ChatSystem* const chat = ChatSystem::Instance();
    if (!chat || viewOpeningTime == engine::DateTime()) return;
    chat->onMessagesChanged.Remove({this, &CorpChat::ShowMessages});
    // The exchange unsets the time, so one opening is reported once. The cast below drops
    // fractions: 12.9 seconds are reported as 12.
    const double seconds = (TimeManager::Instance().GetDateTime() - std::exchange(viewOpeningTime, {})).TotalSeconds();
    AnalyticsEvent::SendCorporationEvent("corpChatViewClosed", {{"timeSpentInCorpChatWindow", static_cast<int32_t>(seconds)},
                                                                {"corpChatMessagesSentCount", messagesSentCount},
                                                                {"corpChatMessagesReceivedCount", messagesReceivedCount}});
}

// ---- Reading

void CorpChat::ShowMessages() {
    ChatSystem& chat = *ChatSystem::Instance();
    ShowNotice();
    // Has to come before MarkAsRead, which sets the count to zero. What was unread at the opening
    // is included: 3 waiting lines and 2 that arrive later make 5.
    messagesReceivedCount += chat.UnreadCount();
    chat.MarkAsRead();
    const std::vector<CorpChatMessage>& messages = chat.Messages();
    SetShown(txtNoConversationOngoing, messages.empty());
    // The call may be due to the notice alone. With the same ids in the same order the rows stay
    // as they are, and so does the place the player has scrolled to.
    if (!pooledScroller || std::ranges::equal(messages, shownMessages, {}, &CorpChatMessage::messageID)) return;

    const std::string player = SocialPlatformsManager::GetPlayerPlayfabId();
    const bool isFirst = shownMessages.empty(), hasSpoken = !messages.empty() && messages.back().senderID == player;
    // The list goes to its end on the first showing, after the player's own line, or if he was
    // there already; whoever reads older lines is not pulled away. This must be worked out before
    // the clearing below, which changes what it looks at.
    const bool follows = isFirst || hasSpoken || pooledScroller->IsAtEnd();
    shownMessages.clear();
    pooledScroller->Clear();
    for (const CorpChatMessage& message : messages) {
        shownMessages.push_back(message.messageID);
        pooledScroller->AddElementToList(message);
    }
    follows ? pooledScroller->ScrollToEnd() : pooledScroller->Refresh();
    if (!isFirst) SoundManager::Play(&SoundBank::PopupOpen);
}

void CorpChat::ShowNotice() {
    const std::string& notice = ChatSystem::Instance()->ImportantMessage();
    SetText(txtImportantMessage, notice.empty() ? Localized("view__clan_chat__error__no_message") : notice);
}

void CorpChat::HandleEvent(const Event& gameEvent, const engine::Data& data) {
    // The registration is for the whole CorporationEvent family, including the unread count that
    // ShowMessages itself changes. Only a press that brings its row goes on.
    const ChatMessageRow* const row = gameEvent.Need<CorporationEvent::ChatMessagePressed>(data);
    if (!row || !chatPlayerInteractionPanel) return;
    const CorpChatMessage& message = row->Message();
    if (message.IsTyped() && message.senderID != SocialPlatformsManager::GetPlayerPlayfabId())
        chatPlayerInteractionPanel->Toggle(message.senderID, row->Host().Position());
}

// ---- Writing

bool CorpChat::IsClean(engine::InputField& field) const {
    std::vector<std::string> words;
    if (!IProfanityFinder::Instance()->ContainsProfanity(std::string(engine::Trim(field.GetText())), words)) return true;
    if (profanityDialog) profanityDialog->DisplayRejectedTextPopup(words);
    // The field loses the whole text, not just the rejected words. Callers must stop on false, as
    // there is nothing left to send.
    field.SetText("");
    return false;
}

void CorpChat::UI_SendChatMessage() {
    if (!chatInputField || !ChatSystem::HasInstance()) return;
    // A copy, since the field is emptied before Say gets the text.
    const std::string text = chatInputField->GetText();
    if (engine::Trim(text).empty()) return chatInputField->Select();  // there the words are missing
    if (!IsClean(*chatInputField)) return;
    chatInputField->SetText("");
    ++messagesSentCount;
    ChatSystem::Instance()->Say(text);
}

void CorpChat::UI_ToggleImportantMessageField() {
    if (!importantMessageInputField) return;
    const bool opens = !importantMessageInputField->Host().IsActive();
    // Editing starts from the present notice each time, so a draft left in the closed field is
    // replaced.
    if (opens) importantMessageInputField->SetText(ChatSystem::Instance()->ImportantMessage());
    SetShown(importantMessageInputField, opens);
}

void CorpChat::UI_UpdateImportantMessage() {
    auto* const screen = Host().GetAbove<CorpView>();
    // The screen above is needed for the reply that SetImportantMessage takes. Empty text is not
    // held back here as it is for a chat line: it takes the notice away, and ShowNotice then puts
    // a localized text in its place.
    if (!importantMessageInputField || !screen || !IsClean(*importantMessageInputField)) return;
    SetShown(importantMessageInputField, false);
    ChatSystem::Instance()->SetImportantMessage(importantMessageInputField->GetText(), screen->Ask());
}

}  // namespace Kelvane::Orvo
