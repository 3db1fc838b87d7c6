#include "game/Corporations/Views/CorpSearchFilterView.h"

#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "game/Core/NotBuiltYet.h"

namespace Kelvane::Orvo {

REFLECT(CorpSearchFilterView, inputFieldCorpName, inputFieldAveragePlayerLevel, applyButton)
REFLECT_BASE(CorpSearchFilterView, CorpView)
REFLECT_OPERATIONS(CorpSearchFilterView, UI_ApplyFilter)

void CorpSearchFilterView::UI_ApplyFilter() { NOT_BUILT_YET(""); }
void CorpSearchFilterView::OnStarted() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
