#include "game/Player/Settings/CustomerSupportView.h"

#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CustomerSupportView, playerId)
REFLECT_BASE(CustomerSupportView, BaseView)
REFLECT_OPERATIONS(CustomerSupportView, UI_CopyPlayerId, UI_CloseView)

void CustomerSupportView::UI_CopyPlayerId() { NOT_BUILT_YET(""); }
void CustomerSupportView::TransitionIn() { NOT_BUILT_YET(""); }
void CustomerSupportView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
