#include "game/HUD/MainHUDBubbleButton.h"

#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(MainHUDBubbleButton)

void MainHUDBubbleButton::ShowBubbleView(bool) { NOT_BUILT_YET("the bubbles of the park's screen"); }

}  // namespace Kelvane::Orvo
