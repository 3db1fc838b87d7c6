#include "game/Corporations/Views/CorpApplicationPendingView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CorpApplicationPendingView, panelContent, txtProcessingRequest, cancelButton)
REFLECT_BASE(CorpApplicationPendingView, CorpView)
REFLECT_OPERATIONS(CorpApplicationPendingView, UI_CancelRequest)

void CorpApplicationPendingView::Show(const GroupApplicationData&) { NOT_BUILT_YET(""); }
void CorpApplicationPendingView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void CorpApplicationPendingView::UI_CancelRequest() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
