#include "game/Seasonal/SeasonalEventInfoView.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/Seasonal/SeasonalEventAd.h"
#include "game/Shop/Views/PackPrice.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/MilestoneBar.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalEventInfoView, viewTitle, eventDescription, seasonTimer, logo, background, banner, milestones, missionsDone, ad,
        seasonPassActive, seasonPassLocked, buySeasonPassButton, seasonPassPrice, help)
REFLECT_BASE(SeasonalEventInfoView, BaseView)
REFLECT_OPERATIONS(SeasonalEventInfoView, UI_BuySeasonPass, UI_GoToMission, UI_OpenShop, UI_ShowHelp, UI_CloseButton)

void SeasonalEventInfoView::Show() { NOT_BUILT_YET(""); }
void SeasonalEventInfoView::TransitionIn() { NOT_BUILT_YET(""); }
void SeasonalEventInfoView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void SeasonalEventInfoView::HandleEvent(const Event&, const engine::Data&) { NOT_BUILT_YET(""); }
void SeasonalEventInfoView::UI_BuySeasonPass() { NOT_BUILT_YET(""); }
void SeasonalEventInfoView::UI_GoToMission() { NOT_BUILT_YET(""); }
void SeasonalEventInfoView::UI_OpenShop() { NOT_BUILT_YET(""); }
void SeasonalEventInfoView::UI_ShowHelp() { NOT_BUILT_YET(""); }
void SeasonalEventInfoView::UI_CloseButton() { NOT_BUILT_YET(""); }
void SeasonalEventInfoView::ShowLook() { NOT_BUILT_YET(""); }
void SeasonalEventInfoView::ShowSeasonPass() { NOT_BUILT_YET(""); }
void SeasonalEventInfoView::ShowMilestones() { NOT_BUILT_YET(""); }
engine::Task<> SeasonalEventInfoView::BuySeasonPass() {
    NOT_BUILT_YET("");
    co_return;
}
void SeasonalEventInfoView::OnRewardTapped(size_t, RewardTrack) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
