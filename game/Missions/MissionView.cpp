#include "game/Missions/MissionView.h"

#include "game/Core/NotBuiltYet.h"
#include "game/Missions/ChallengeWidget.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/RowList.h"

REFLECT(Kelvane::Orvo::MissionView, missionsTab, challengeTab, missions, challenge)
REFLECT_BASE(Kelvane::Orvo::MissionView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::MissionView, UI_CloseView)

namespace Kelvane::Orvo {

void MissionView::Open(Tab) { NOT_BUILT_YET(""); }
void MissionView::CloseIfOpen() { NOT_BUILT_YET(""); }
bool MissionView::TransitionIn(const engine::Data&) {
    NOT_BUILT_YET("");
    return false;
}
void MissionView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void MissionView::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void MissionView::OnUpdate() { NOT_BUILT_YET(""); }
void MissionView::SelectTab(const engine::Data&) { NOT_BUILT_YET(""); }
void MissionView::SelectTab(Tab) { NOT_BUILT_YET(""); }
void MissionView::ShowMissions() { NOT_BUILT_YET(""); }
void MissionView::ShowBadges() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
