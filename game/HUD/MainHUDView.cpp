#include "game/HUD/MainHUDView.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

void MainHUDView::RefreshEntityRedBadge() { NOT_BUILT_YET("the count of new cards on the park's screen"); }
void MainHUDView::ClearScreen() { NOT_BUILT_YET("taking the park's screen back to its normal state"); }

}  // namespace Kelvane::Orvo
