#include "game/Social/Mailbox/MailboxView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Corporations/Views/CorporationLogo.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(MailboxView, letters, noMail, page, title, message, corpLogo, cardImage, deleteButton, claimButton, viewCorpButton, acceptButton,
        refuseButton)
REFLECT_BASE(MailboxView, QuestionView)
REFLECT_OPERATIONS(MailboxView, UI_DeleteMessage, UI_ClaimCard, UI_ViewCorpInfo, UI_AcceptInvite, UI_RefuseInvite)

void MailboxView::TransitionIn() { NOT_BUILT_YET(""); }
void MailboxView::UI_DeleteMessage() { NOT_BUILT_YET(""); }
void MailboxView::UI_ClaimCard() { NOT_BUILT_YET(""); }
void MailboxView::UI_ViewCorpInfo() { NOT_BUILT_YET(""); }
void MailboxView::UI_AcceptInvite() { NOT_BUILT_YET(""); }
void MailboxView::UI_RefuseInvite() { NOT_BUILT_YET(""); }
void MailboxView::ShowLetters() { NOT_BUILT_YET(""); }
void MailboxView::Read(LetterRow&) { NOT_BUILT_YET(""); }
void MailboxView::ShowLetter() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
