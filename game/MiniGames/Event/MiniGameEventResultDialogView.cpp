#include "game/MiniGames/Event/MiniGameEventResultDialogView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(MiniGameEventResultDialogView, gameIcon, messageText, finalPositionText, trophies, advisorProud, advisor)
REFLECT_BASE(MiniGameEventResultDialogView, BaseView)
REFLECT_OPERATIONS(MiniGameEventResultDialogView, UI_ClaimRewards)

void MiniGameEventResultDialogView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void MiniGameEventResultDialogView::UI_ClaimRewards() { NOT_BUILT_YET(""); }
engine::Task<> MiniGameEventResultDialogView::ShowPosition() {
    NOT_BUILT_YET("");
    co_return;
}

}  // namespace Kelvane::Orvo
