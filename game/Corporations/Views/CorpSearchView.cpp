#include "game/Corporations/Views/CorpSearchView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(CorpSearchView, filterButton, corporations, txtEmptySearchResults)
REFLECT_BASE(CorpSearchView, CorpView)
REFLECT_OPERATIONS(CorpSearchView, UI_OpenFilter)

void CorpSearchView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void CorpSearchView::UI_OpenFilter() { NOT_BUILT_YET(""); }
void CorpSearchView::ShowFound(const std::vector<CorpSearchData>&) { NOT_BUILT_YET(""); }
void CorpSearchView::Join(CorpRow&) { NOT_BUILT_YET(""); }
void CorpSearchView::OnJoined(CorpMembership::Joined) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
