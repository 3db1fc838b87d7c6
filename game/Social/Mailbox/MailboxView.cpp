/*
 * Shows the player's letters as a list with one of them open, and carries out what the open letter
 * offers. TransitionIn fills the list from what MailboxSystem already holds, then asks for a
 * refresh whose answer runs ShowLetters again. ShowLetters picks the row to open and hands it to
 * Read, which sets the shared letter field and lets ShowLetter fill the page. The button handlers
 * work on that field, so they need an open letter; deletions and claims lead back to ShowLetters.
 */
#include "game/Social/Mailbox/MailboxView.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Cardulum/Cards/BaseCardData.h"
#include "game/Cardulum/Cards/CardDatabase.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/Events/GameEvents.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/CorpRecords.h"
#include "game/Corporations/Views/CorporationLogo.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/Social/Mailbox/LetterRow.h"
#include "game/Social/Mailbox/MailboxSystem.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/GameWarningMessageView.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(MailboxView, letters, noMail, page, title, message, corpLogo, cardImage, deleteButton, claimButton, viewCorpButton, acceptButton,
        refuseButton)
REFLECT_BASE(MailboxView, QuestionView)
REFLECT_OPERATIONS(MailboxView, UI_DeleteMessage, UI_ClaimCard, UI_ViewCorpInfo, UI_AcceptInvite, UI_RefuseInvite)

void MailboxView::TransitionIn() {
    QuestionView::TransitionIn();
    EventSystem::Dispatch<GameStateEvent::CleanUIGameState>();
    ShowLetters();  // those that are known
    MailboxSystem::Instance()->Refresh(Ask({this, &MailboxView::ShowLetters}));
}

void MailboxView::ShowLetters() {
    const MailboxSystem::Letters& all = MailboxSystem::Instance()->GetLetters();
    const std::vector<LetterRow*> rows = letters->Resize<LetterRow>(all.size());
    for (size_t i = 0; i < rows.size(); ++i) {
        rows[i]->Show(all[i]);
        rows[i]->onViewMessage = {this, &MailboxView::Read};
    }
    SetShown(noMail, all.empty());
    // The open letter is looked up by IsSame and not by pointer, so it is found even if the list
    // holds another object for it. With letters A, B, C and B open, B's row is found again; once B
    // is gone the search ends at rows.end() and the first row opens.
    const auto open = std::ranges::find_if(rows, [&](const LetterRow* row) { return letter && row->GetLetter()->IsSame(*letter); });
    // Cleared only after the search, which still reads it. With an empty list it stays null and
    // the page is hidden.
    letter.reset();
    SetShown(page, !rows.empty());
    if (!rows.empty()) Read(open == rows.end() ? *rows.front() : **open);
}

void MailboxView::Read(LetterRow& row) {
    letter = row.GetLetter();
    if (!letter->IsRead()) MailboxSystem::Instance()->SetAsRead(*letter);
    // Drawn again after SetAsRead, so the row can show the new state.
    row.Show(letter);
    for (LetterRow* const one : letters->Rows<LetterRow>()) one->SetSelected(one == &row);
    ShowLetter();
}

void MailboxView::ShowLetter() {
    SetText(title, letter->GetTitle());
    SetText(message, letter->GetText());
    const CorpData corporation = letter->GetCorporation();
    SetShown(corpLogo, !corporation.CorpName.empty());
    if (corpLogo) corpLogo->SetCorpLogo(corporation);

    const auto card = CardDatabase::GetCardByIdentificationName(letter->content.tradeItemID);
    // Both conditions count: a trade letter without cards is handled as plain mail and gets the
    // delete button instead of the claim button.
    const bool bringsCards = letter->Type() == MessageTypeEnum::TradeItemReceived && letter->CountCards() > 0;
    SetShown(cardImage, bringsCards);
    if (bringsCards && cardImage) cardImage->SetPicture(card->GetImage());

    const bool isInvitation = letter->Type() == MessageTypeEnum::InviteToCorp;
    SetShown(deleteButton, !isInvitation && !bringsCards);
    SetShown(claimButton, bringsCards);
    SetShown(viewCorpButton, !letter->content.groupID.empty());
    SetShown(acceptButton, isInvitation);
    SetShown(refuseButton, isInvitation);
}

void MailboxView::UI_ClaimCard() {
    MailboxSystem::Instance()->Claim(*letter);
    ShowLetters();
}

// The player may have opened another one when the answer comes.
void MailboxView::Delete(const std::shared_ptr<Letter>& gone) {
    MailboxSystem::Instance()->Delete(*gone, Ask({this, &MailboxView::ShowLetters}));
}

void MailboxView::UI_DeleteMessage() { Delete(letter); }

// It can't be answered any more.
static bool IsOver(CorpRefusal why) { return why == CorpRefusal::InvitationGone || why == CorpRefusal::InCorporation; }

void MailboxView::UI_AcceptInvite() {
    // The captured copy shares ownership, so the invitation stays alive even after ShowLetters has
    // reset letter.
    const auto joined = [this, invitation = letter] {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__clan__message__invite_accepted", GameWarningMessageType::Normal);
        Delete(invitation);
    };
    const auto refused = [this, invitation = letter](CorpRefusal why) {
        // Other refusals leave the invitation in the box, so it can be answered again later.
        if (IsOver(why)) Delete(invitation);
    };
    CorpMembership::AcceptInvitation(letter->content.groupID, Ask<void, CorpRefusal>({this, joined}, &CorpRefusals::Show, {this, refused}));
}

void MailboxView::UI_RefuseInvite() {
    // A refused invitation is deleted like an accepted one, but without a message.
    const auto done = [this, invitation = letter] { Delete(invitation); };
    const auto failed = [this, invitation = letter](CorpRefusal why) {
        if (IsOver(why)) Delete(invitation);
    };
    CorpMembership::RefuseInvitation(letter->content.groupID, Ask<void, CorpRefusal>({this, done}, &CorpRefusals::Show, {this, failed}));
}

void MailboxView::UI_ViewCorpInfo() { ViewCorpView::AddOnTop(letter->content.groupID); }

}  // namespace Kelvane::Orvo
