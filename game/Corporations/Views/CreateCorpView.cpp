#include "game/Corporations/Views/CreateCorpView.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Corporations/Views/CorpForm.h"

namespace Kelvane::Orvo {

REFLECT(CreateCorpView, corpForm, createButton, corpCreationCost)
REFLECT_BASE(CreateCorpView, CorpView)
REFLECT_OPERATIONS(CreateCorpView, UI_CreateCorp, UI_Cancel)

void CreateCorpView::UI_CreateCorp() { NOT_BUILT_YET(""); }
void CreateCorpView::UI_Cancel() { NOT_BUILT_YET(""); }
void CreateCorpView::OnStarted() { NOT_BUILT_YET(""); }
void CreateCorpView::RefreshButton() { NOT_BUILT_YET(""); }
void CreateCorpView::OnFounded() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
