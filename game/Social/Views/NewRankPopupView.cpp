/*
 * Announces a new place on a leaderboard. UpdateView takes the rank and the board from the data,
 * shows the one matching image and words the message for the world or for the player's level.
 */
#include "game/Social/Views/NewRankPopupView.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Social/Friends/ParkRanking.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(NewRankPopupView, titleText, messageText, rankImages, closeButton)
REFLECT_BASE(NewRankPopupView, BaseView)
REFLECT_OPERATIONS(NewRankPopupView, UI_CloseView)

void NewRankPopupView::UpdateView(const engine::Data& data) {
    const auto* const news = data.As<ParkRanking::NewRank>();
    if (!news) return;
    // Ranks 1 to 3 have an image each and all later ones share the fourth: rank 2 gives index 1,
    // rank 7 is clamped to 4 and gives index 3.
    const size_t image = static_cast<size_t>(std::clamp(news->rank, 1, 4)) - 1;
    for (size_t i = 0; i < rankImages.size(); ++i) SetShown(rankImages[i], i == image);
    const bool isOfAll = news->type == ParkRanking::Board::Global;
    SetText(messageText, Localization::Instance()->GetFormatted(
                             isOfAll ? "view__leaderboard__new_rank_world" : "view__leaderboard__new_rank_level", news->rank));
}

void NewRankPopupView::UI_CloseView() { Close(); }

}  // namespace Kelvane::Orvo
