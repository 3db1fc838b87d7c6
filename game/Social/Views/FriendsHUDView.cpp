#include "game/Social/Views/FriendsHUDView.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Social/Friends/PlayerRow.h"

namespace Kelvane::Orvo {

REFLECT(FriendsHUDView, player, peepsAmountText, peepSatisfactionText, peepSatisfactionIcon, returnButton)
REFLECT_BASE(FriendsHUDView, BaseView)
REFLECT_OPERATIONS(FriendsHUDView, ReturnToPark)

void FriendsHUDView::TransitionIn() { NOT_BUILT_YET(""); }
void FriendsHUDView::ReturnToPark() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
