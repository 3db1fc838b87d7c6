#include "game/MiniGames/Event/MiniGameEventLeaderboardView.h"

#include "engine/records/Enum.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Social/Friends/LeaderboardList.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/Countdown.h"

REFLECT_ENUM(Kelvane::Orvo::MiniGameEventManager::Week, Current, Previous)

namespace Kelvane::Orvo {

REFLECT(MiniGameEventLeaderboardView, tabButtons, title, gameIcon, eventTimer, board, loading, noResults, howToTakePart, playButton)
REFLECT_BASE(MiniGameEventLeaderboardView, BaseView)
REFLECT_OPERATIONS(MiniGameEventLeaderboardView, UI_SelectWeek, UI_Play, UI_ShowHelp, UI_CloseView)

void MiniGameEventLeaderboardView::Open() { NOT_BUILT_YET(""); }
void MiniGameEventLeaderboardView::TransitionIn() { NOT_BUILT_YET(""); }
void MiniGameEventLeaderboardView::UI_SelectWeek(MiniGameEventManager::Week) { NOT_BUILT_YET(""); }
void MiniGameEventLeaderboardView::UI_Play() { NOT_BUILT_YET(""); }
void MiniGameEventLeaderboardView::UI_ShowHelp() { NOT_BUILT_YET(""); }
void MiniGameEventLeaderboardView::UI_CloseView() { NOT_BUILT_YET(""); }
void MiniGameEventLeaderboardView::Load() { NOT_BUILT_YET(""); }
void MiniGameEventLeaderboardView::Show(MiniGameEventManager::Week, const Leaderboard&) { NOT_BUILT_YET(""); }
void MiniGameEventLeaderboardView::ShowOwn(MiniGameEventManager::Week, const Leaderboard&) { NOT_BUILT_YET(""); }
const MiniGameEventLeaderboardDescriptions* MiniGameEventLeaderboardView::GetPrize(int32_t) {
    NOT_BUILT_YET("");
    return nullptr;
}

}  // namespace Kelvane::Orvo
