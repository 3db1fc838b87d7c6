/*
 * Forwards the start of a drag to InputSystem with the position of the press.
 */
#include "game/ViewManager/FloatingView.h"

#include "game/Core/Device/InputSystem.h"

namespace Kelvane::Orvo {

REFLECT(FloatingView)
REFLECT_BASE(FloatingView, BaseView)

void FloatingView::OnBeginDrag(const engine::PointerEvent& event) { InputSystem::ForceInputStartedOnUI(false, event.pressPosition); }

}  // namespace Kelvane::Orvo
