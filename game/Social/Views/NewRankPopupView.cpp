#include "game/Social/Views/NewRankPopupView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(NewRankPopupView, titleText, messageText, rankImages, closeButton)
REFLECT_BASE(NewRankPopupView, BaseView)
REFLECT_OPERATIONS(NewRankPopupView, UI_CloseView)

void NewRankPopupView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void NewRankPopupView::UI_CloseView() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
