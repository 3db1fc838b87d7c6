#include "game/Corporations/Views/ViewCorpView.h"

#include "engine/ui/Button.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Corporations/Chat/CorpChat.h"
#include "game/Corporations/Donations/CorpCardDonations.h"
#include "game/Corporations/Views/CorpInvitationsPanel.h"
#include "game/Corporations/Views/ViewCorpInfo.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(ViewCorpView, tabButtons, information, members, chat, donations, invitations, btnEditCorp, btnInviteMembers, btnLeaveCorp, btnJoin)
REFLECT_BASE(ViewCorpView, CorpView)
REFLECT_OPERATIONS(ViewCorpView, UI_SelectTab, UI_EditCorp, UI_InvitePlayer, UI_JoinCorp, UI_Leave)

void ViewCorpView::Show(const Opening&) { NOT_BUILT_YET(""); }
void ViewCorpView::AddOnTop(const std::string&) { NOT_BUILT_YET(""); }
void ViewCorpView::TransitionIn() { NOT_BUILT_YET(""); }
void ViewCorpView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void ViewCorpView::UI_SelectTab(CorpTab) { NOT_BUILT_YET(""); }
void ViewCorpView::UI_EditCorp() { NOT_BUILT_YET(""); }
void ViewCorpView::UI_InvitePlayer() { NOT_BUILT_YET(""); }
void ViewCorpView::UI_JoinCorp() { NOT_BUILT_YET(""); }
void ViewCorpView::UI_Leave() { NOT_BUILT_YET(""); }
void ViewCorpView::OnLoaded(const CorporationPointer&) { NOT_BUILT_YET(""); }
void ViewCorpView::FollowOwn() { NOT_BUILT_YET(""); }
void ViewCorpView::Refresh() { NOT_BUILT_YET(""); }
void ViewCorpView::ShowMembers() { NOT_BUILT_YET(""); }
void ViewCorpView::OpenMemberCard(CorpPlayerRow&) { NOT_BUILT_YET(""); }
void ViewCorpView::OnLeft() { NOT_BUILT_YET(""); }
bool ViewCorpView::IsOwn() const {
    NOT_BUILT_YET("");
    return false;
}

}  // namespace Kelvane::Orvo
