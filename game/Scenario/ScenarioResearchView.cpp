#include "game/Scenario/ScenarioResearchView.h"

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/RowList.h"

REFLECT(Kelvane::Orvo::ScenarioResearchCard, title, time, amount, cost, icon, coinIcon, ticketIcon, vipIcon, researchButton)
REFLECT(Kelvane::Orvo::ScenarioResearchView, offers)
REFLECT_BASE(Kelvane::Orvo::ScenarioResearchView, Kelvane::Orvo::BaseView)
REFLECT_OPERATIONS(Kelvane::Orvo::ScenarioResearchView, UI_CloseView)

namespace Kelvane::Orvo {

void ScenarioResearchCard::Show(const ScenarioResearchTable&) { NOT_BUILT_YET(""); }
void ScenarioResearchCard::OnCreated() { NOT_BUILT_YET(""); }

void ScenarioResearchView::TransitionIn() { NOT_BUILT_YET(""); }
void ScenarioResearchView::TransitionOut(ViewTransitionComplete) { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
