#include "game/Social/Mailbox/MailboxView.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Events/EventSystem.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Core/Start/StartUp.h"
#include "game/Core/Start/SystemManager.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/Views/CorporationLogo.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/Social/Mailbox/LetterRow.h"
#include "game/Social/Mailbox/MailboxSystem.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/GameWarningMessageView.h"

namespace Kelvane::Orvo {

REFLECT(MailboxView, letters, noMail, page, title, message, corpLogo, cardImage, deleteButton, claimButton, viewCorpButton, acceptButton,
        refuseButton)
REFLECT_BASE(MailboxView, QuestionView)
REFLECT_OPERATIONS(MailboxView, UI_DeleteMessage, UI_ClaimCard, UI_ViewCorpInfo, UI_AcceptInvite, UI_RefuseInvite)

void MailboxView::TransitionIn() {
    QuestionView::TransitionIn();
    ShowLetters();  // those that are known
    MailboxSystem::Instance()->Refresh(Ask({this, &MailboxView::ShowLetters}));
}

void MailboxView::ShowLetters() {
    const MailboxSystem::Letters& all = MailboxSystem::Instance()->GetLetters();
    letters->Clear();
    for (const auto& one : all)
        if (auto* const row = letters->Add<LetterRow>()) {
            row->Show(one);
            row->onViewMessage = {this, &MailboxView::Read};
        }
    noMail->SetActive(all.empty());
    const std::vector<LetterRow*> rows = letters->Rows<LetterRow>();
    const auto open = std::ranges::find(rows, letter, &LetterRow::GetLetter);
    letter.reset();
    if (!rows.empty()) Read(open == rows.end() ? *rows.front() : **open);
    page->SetActive(letter != nullptr);
}

void MailboxView::UI_ClaimCard() {
    MailboxSystem::Instance()->Claim(*letter);
    ShowLetters();
}

void MailboxView::UI_AcceptInvite() {
    const auto joined = [this] {
        GameWarningMessageView::ShowGameWarningLocalizedMessage("view__clan__message__invite_accepted", GameWarningMessageType::Normal);
        UI_DeleteMessage();
    };
    const auto refused = [this](CorpRefusal why) {
        if (why == CorpRefusal::InvitationGone || why == CorpRefusal::InCorporation) UI_DeleteMessage();  // it can't be accepted any more
    };
    CorpMembership::AcceptInvitation(letter->content.groupID, Ask<void, CorpRefusal>({this, joined}, &CorpRefusals::Show, {this, refused}));
}

void MailboxView::UI_DeleteMessage() { MailboxSystem::Instance()->Delete(*letter, Ask({this, &MailboxView::ShowLetters})); }

void MailboxView::UI_ViewCorpInfo() { ViewCorpView::AddOnTop(letter->content.groupID); }

void MailboxView::UI_RefuseInvite() { NOT_BUILT_YET(""); }
void MailboxView::Read(LetterRow&) { NOT_BUILT_YET(""); }
void MailboxView::ShowLetter() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
