#include "game/Corporations/Views/ViewCorpInvitesView.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(ViewCorpInvitesView, corporations, noInvitationsObject)
REFLECT_BASE(ViewCorpInvitesView, CorpView)

void ViewCorpInvitesView::OnStarted() { NOT_BUILT_YET(""); }
void ViewCorpInvitesView::ShowInvitations(const std::vector<CorporationPointer>&) { NOT_BUILT_YET(""); }
void ViewCorpInvitesView::Accept(CorpRow&) { NOT_BUILT_YET(""); }
void ViewCorpInvitesView::Refuse(CorpRow&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
