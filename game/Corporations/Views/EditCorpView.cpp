#include "game/Corporations/Views/EditCorpView.h"

#include "engine/ui/Button.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Corporations/Views/CorpForm.h"

namespace Kelvane::Orvo {

REFLECT(EditCorpView, corpForm, saveButton)
REFLECT_BASE(EditCorpView, CorpView)
REFLECT_OPERATIONS(EditCorpView, UI_EditCorp)

void EditCorpView::UI_EditCorp() { NOT_BUILT_YET(""); }
void EditCorpView::OnStarted() { NOT_BUILT_YET(""); }
void EditCorpView::OnBackButtonPressedCallBack() { NOT_BUILT_YET(""); }
void EditCorpView::RefreshButton() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
