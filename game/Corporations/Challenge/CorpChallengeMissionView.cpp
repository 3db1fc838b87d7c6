#include "game/Corporations/Challenge/CorpChallengeMissionView.h"

#include "engine/records/Enum.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/HUD/MainHudInfoBar.h"
#include "game/UI/Widgets/CategoryButton.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/RowList.h"

REFLECT_ENUM(Kelvane::Orvo::CorpChallengeMissionView::Tab, Daily, Event)

namespace Kelvane::Orvo {

REFLECT(CorpChallengeMissionView, tabButtons, missions, noMissions, dailyHeaderInfoText, dailyMissionTimer, dailyMissionRefreshButton,
        dailyMissionRefreshCostText, enterCorpParkButton, starBar, ticketBar, eventTimer, eventTimerTitle, marketingCampaignIcon,
        marketingCampaignSprites)
REFLECT_BASE(CorpChallengeMissionView, BaseView)
REFLECT_OPERATIONS(CorpChallengeMissionView, UI_SelectTab, UI_RefreshDailyMissions, UI_EnterPark, UI_ShowHelp, UI_CloseView)

void CorpChallengeMissionView::TransitionIn() { NOT_BUILT_YET(""); }
void CorpChallengeMissionView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }
void CorpChallengeMissionView::UI_SelectTab(Tab) { NOT_BUILT_YET(""); }
void CorpChallengeMissionView::UI_RefreshDailyMissions() { NOT_BUILT_YET(""); }
void CorpChallengeMissionView::UI_EnterPark() { NOT_BUILT_YET(""); }
void CorpChallengeMissionView::UI_ShowHelp() { NOT_BUILT_YET(""); }
void CorpChallengeMissionView::UI_CloseView() { NOT_BUILT_YET(""); }
void CorpChallengeMissionView::Refresh() { NOT_BUILT_YET(""); }
void CorpChallengeMissionView::Claim(CorpChallengeMissionElement&) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
