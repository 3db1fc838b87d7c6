#include "game/Corporations/Views/ChooseNewCEOView.h"

#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(ChooseNewCEOView, members)
REFLECT_BASE(ChooseNewCEOView, CorpView)

void ChooseNewCEOView::OnStarted() { NOT_BUILT_YET(""); }
void ChooseNewCEOView::Choose(CorpPlayerRow&) { NOT_BUILT_YET(""); }
void ChooseNewCEOView::OnLeft() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
