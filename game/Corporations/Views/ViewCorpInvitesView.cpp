/*
 * Lists the invitations that the player has received and lets each be accepted, refused or looked
 * at. They are asked for once, at the start; afterwards the list only shrinks, by one row for each
 * refusal that went through. The rows find their corporation again by the group id they carry.
 */
#include "game/Corporations/Views/ViewCorpInvitesView.h"

#include "engine/scene/SceneObject.h"
#include "game/Corporations/CorpUIManager.h"
#include "game/Corporations/Views/CorpRow.h"
#include "game/Corporations/Views/ViewCorpView.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(ViewCorpInvitesView, corporations, noInvitationsObject)
REFLECT_BASE(ViewCorpInvitesView, CorpView)

void ViewCorpInvitesView::OnStarted() {
    CorpMembership::GetInvitations(Ask<const std::vector<CorporationPointer>&>({this, &ViewCorpInvitesView::ShowInvitations},
                                                                               {this, [this](CorpRefusal) { Close(); }}));
}

void ViewCorpInvitesView::ShowInvitations(const std::vector<CorporationPointer>& invitations) {
    SetShown(noInvitationsObject, invitations.empty());
    for (const CorporationPointer& one : invitations)
        if (auto* const row = corporations->Add<CorpRow>()) {
            row->Show(*one);
            row->onJoin = {this, &ViewCorpInvitesView::Accept};
            row->onRefuse = {this, &ViewCorpInvitesView::Refuse};
            row->onVisit = {this, [](CorpRow& visited) { ViewCorpView::AddOnTop(visited.GroupId()); }};
        }
}

void ViewCorpInvitesView::Accept(CorpRow& row) {
    // This answer carries no result, unlike that of a join, so the outcome is supplied here: who
    // accepts an invitation is a member at once.
    const auto joined = [] { CorpUIManager::OnJoined(CorpMembership::Joined::AsMember); };
    CorpMembership::AcceptInvitation(row.GroupId(), Ask({this, joined}));
}

void ViewCorpInvitesView::Refuse(CorpRow& row) {
    // A reference that can be tested is kept instead of the plain row, which may be gone by the
    // time the answer comes.
    const auto refused = [this, refusedRow = engine::Ref<CorpRow>(&row)] {
        if (refusedRow) corporations->Remove(*refusedRow);
        // Looked at after the removal, so that refusing the last invitation brings up the text for
        // an empty list.
        SetShown(noInvitationsObject, corporations->Rows<CorpRow>().empty());
    };
    CorpMembership::RefuseInvitation(row.GroupId(), Ask({this, refused}));
}

}  // namespace Kelvane::Orvo
