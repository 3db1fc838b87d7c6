#include "game/Achievements/AchievementsView.h"

#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/RowList.h"

REFLECT(Kelvane::Orvo::AchievementsView, tabs, achievements)
REFLECT_BASE(Kelvane::Orvo::AchievementsView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::AchievementsView, UI_CloseView)

namespace Kelvane::Orvo {

void AchievementsView::Open(AchievementFilterEnum) { NOT_BUILT_YET(""); }
void AchievementsView::OpenAtTrophies() { NOT_BUILT_YET(""); }
bool AchievementsView::TransitionIn(const engine::Data&) {
    NOT_BUILT_YET("");
    return false;
}
void AchievementsView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void AchievementsView::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void AchievementsView::OnUpdate() { NOT_BUILT_YET(""); }
void AchievementsView::ShowTabs() { NOT_BUILT_YET(""); }
void AchievementsView::SelectTab(AchievementFilterEnum) { NOT_BUILT_YET(""); }
void AchievementsView::ShowAchievements() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
