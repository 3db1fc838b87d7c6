#include "game/Corporations/Views/CorpInvitationsPanel.h"

#include "engine/scene/SceneObject.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(CorpInvitationsPanel, applicants, invitations, noApplicantsObject, noInvitationsObject)

void CorpInvitationsPanel::OnEnabled() { NOT_BUILT_YET(""); }
void CorpInvitationsPanel::Answer(CorpPlayerRow&, bool) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
