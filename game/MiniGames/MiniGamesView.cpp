#include "game/MiniGames/MiniGamesView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/MiniGames/MiniGame.h"
#include "game/MiniGames/MiniGameGauge.h"
#include "game/MiniGames/MiniGameResultPanel.h"

namespace Kelvane::Orvo {

REFLECT(MiniGamesView, gameParent, gauge, timeText, timeGauge, startOverlay, goalText, counterText, result)
REFLECT_BASE(MiniGamesView, BaseView)
REFLECT_OPERATIONS(MiniGamesView, UI_Tap)

void MiniGamesView::UpdateView(const engine::Data&) { NOT_BUILT_YET(""); }
void MiniGamesView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
engine::Task<> MiniGamesView::Play() {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> MiniGamesView::CountDown() {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> MiniGamesView::RunClock() {
    NOT_BUILT_YET("");
    co_return;
}
engine::Task<> MiniGamesView::OfferDouble(MiniGamesManager::Result) {
    NOT_BUILT_YET("");
    co_return;
}
void MiniGamesView::TakeOverScreen() { NOT_BUILT_YET(""); }
void MiniGamesView::GoBack(const MiniGamesManager::Result&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
