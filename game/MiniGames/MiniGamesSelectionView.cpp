#include "game/MiniGames/MiniGamesSelectionView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/HUD/MainHudInfoBar.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/PageDot.h"
#include "game/UI/Widgets/RowList.h"

namespace Kelvane::Orvo {

REFLECT(MiniGamesSelectionView, coinBar, ticketBar, miniGames, scroll, pageDots, eventPromotion, eventTimer, teddyCount)
REFLECT_BASE(MiniGamesSelectionView, BaseView)
REFLECT_OPERATIONS(MiniGamesSelectionView, UI_OpenLeaderboard, UI_ShowHelp, UI_CloseView)

void MiniGamesSelectionView::TransitionIn() { NOT_BUILT_YET(""); }
void MiniGamesSelectionView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void MiniGamesSelectionView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void MiniGamesSelectionView::UI_OpenLeaderboard() { NOT_BUILT_YET(""); }
void MiniGamesSelectionView::UI_ShowHelp() { NOT_BUILT_YET(""); }
void MiniGamesSelectionView::UI_CloseView() { NOT_BUILT_YET(""); }
void MiniGamesSelectionView::OnPressed(MiniGamePanel&) { NOT_BUILT_YET(""); }
void MiniGamesSelectionView::ShowEvent() { NOT_BUILT_YET(""); }
void MiniGamesSelectionView::ScrollTo(MiniGameTypeEnum) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
