#include "game/Corporations/Views/CorpCreateOrJoinDialogView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CorpCreateOrJoinDialogView, createButton, joinACorpButton, corpCreationCost, txtTickets, corpCreationLock)
REFLECT_BASE(CorpCreateOrJoinDialogView, CorpView)
REFLECT_OPERATIONS(CorpCreateOrJoinDialogView, UI_Create, UI_Join)

void CorpCreateOrJoinDialogView::UI_Create() { NOT_BUILT_YET(""); }
void CorpCreateOrJoinDialogView::UI_Join() { NOT_BUILT_YET(""); }
void CorpCreateOrJoinDialogView::OnStarted() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
