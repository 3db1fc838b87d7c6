/*
 * Lists the players who applied and those who were invited, and lets the player accept or refuse
 * an applicant. Enabling the panel starts two separate requests through the CorpView above it;
 * each reply fills only its own list, so their order doesn't matter. Answering an applicant ends
 * in the same reading of both lists.
 */
#include "game/Corporations/Views/CorpInvitationsPanel.h"

#include "engine/scene/SceneObject.h"
#include "game/Corporations/CorpMembership.h"
#include "game/Corporations/Views/CorpPlayerRow.h"
#include "game/Corporations/Views/CorpView.h"
#include "game/UI/Widgets/RowList.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(CorpInvitationsPanel, applicants, invitations, noApplicantsObject, noInvitationsObject)

void CorpInvitationsPanel::OnEnabled() {
    auto* const screen = Host().GetAbove<CorpView>();
    if (!screen) return;
    // Both notes stay hidden until the replies come, as a list that is still loading must not
    // claim to be empty.
    SetShown(noApplicantsObject, false);
    SetShown(noInvitationsObject, false);
    CorpMembership::GetApplicants(screen->Ask<const std::vector<PlayfabApplicationData>&>({this, &CorpInvitationsPanel::ShowApplicants}));
    CorpMembership::GetInvited(screen->Ask<const std::vector<CorpInvitationData>&>({this, &CorpInvitationsPanel::ShowInvited}));
}

void CorpInvitationsPanel::ShowApplicants(const std::vector<PlayfabApplicationData>& waiting) {
    const auto rows = applicants->Resize<CorpPlayerRow>(waiting.size());
    for (size_t i = 0; i < rows.size(); ++i) {
        rows[i]->ShowPlayer(waiting[i].playerID);
        // The callbacks work with the row they are handed and not with the index, so they read the
        // player whom that row shows at the press.
        rows[i]->onPressed = {this, [this](CorpPlayerRow& row) { Answer(row, true); }};
        rows[i]->onRefused = {this, [this](CorpPlayerRow& row) { Answer(row, false); }};
    }
    SetShown(noApplicantsObject, waiting.empty());
}

void CorpInvitationsPanel::ShowInvited(const std::vector<CorpInvitationData>& invited) {
    const auto rows = invitations->Resize<CorpPlayerRow>(invited.size());
    for (size_t i = 0; i < rows.size(); ++i) {
        rows[i]->ShowPlayer(invited[i].playerPlayfabID);
        rows[i]->ShowExpiration(invited[i].expirationDate);
    }
    SetShown(noInvitationsObject, invited.empty());
}

void CorpInvitationsPanel::Answer(CorpPlayerRow& row, bool accepts) {
    auto* const screen = Host().GetAbove<CorpView>();
    const auto refresh = [this] { OnEnabled(); };
    // A refusal refreshes too, since the applicant may no longer be waiting and the list would
    // then be out of date.
    CorpMembership::AnswerApplicant(row.PlayerId(), accepts, screen->Ask({this, refresh}, {this, [refresh](CorpRefusal) { refresh(); }}));
}

}  // namespace Kelvane::Orvo
