#include "game/Corporations/Mall/CorpMallView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(CorpMallView, cards, resetTimer, refreshButton, refreshCost, corpCoins, tickets, parkValue, noCorporationPanel)
REFLECT_BASE(CorpMallView, CorpView)
REFLECT_OPERATIONS(CorpMallView, UI_Refresh, UI_GoToCorp)

void CorpMallView::UI_Refresh() { NOT_BUILT_YET(""); }
void CorpMallView::UI_GoToCorp() { NOT_BUILT_YET(""); }
void CorpMallView::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void CorpMallView::OnStarted() { NOT_BUILT_YET(""); }
void CorpMallView::OnDisabled() { NOT_BUILT_YET(""); }
void CorpMallView::ShowOffers(bool) { NOT_BUILT_YET(""); }
void CorpMallView::ShowMoney() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
