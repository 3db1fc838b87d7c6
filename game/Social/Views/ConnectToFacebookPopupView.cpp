#include "game/Social/Views/ConnectToFacebookPopupView.h"

#include "engine/ui/Button.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(ConnectToFacebookPopupView, connectButton, closeButton)
REFLECT_BASE(ConnectToFacebookPopupView, BaseView)
REFLECT_OPERATIONS(ConnectToFacebookPopupView, UI_ConnectToFacebook, UI_CloseView)

void ConnectToFacebookPopupView::UI_ConnectToFacebook() { NOT_BUILT_YET(""); }
void ConnectToFacebookPopupView::UI_CloseView() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
