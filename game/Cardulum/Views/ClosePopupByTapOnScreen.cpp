/*
 * Hides its panel when the button loses the selection, after the base class has done its own part.
 */
#include "game/Cardulum/Views/ClosePopupByTapOnScreen.h"

#include "engine/scene/SceneObject.h"
#include "game/ViewManager/ScreenParts.h"

REFLECT(Kelvane::Orvo::ClosePopupByTapOnScreen, PopupView)
REFLECT_BASE(Kelvane::Orvo::ClosePopupByTapOnScreen, engine::Selectable)

namespace Kelvane::Orvo {

void ClosePopupByTapOnScreen::OnDeselected() {
    Selectable::OnDeselected();
    SetShown(PopupView, false);
}

}  // namespace Kelvane::Orvo
