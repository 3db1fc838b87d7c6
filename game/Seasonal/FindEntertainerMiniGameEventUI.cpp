#include "game/Seasonal/FindEntertainerMiniGameEventUI.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/NotBuiltYet.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/ProgressBar.h"

namespace Kelvane::Orvo {

REFLECT(FindEntertainerMiniGameEventUI, titleText, imgEntertainer, collectedText, progress, claimButton, coolDown, tooltip, descriptionText)
REFLECT_OPERATIONS(FindEntertainerMiniGameEventUI, UI_HandleClaimRewardOnClick, UI_HandleToggleTooltipOnClick)

void FindEntertainerMiniGameEventUI::UI_HandleClaimRewardOnClick() { NOT_BUILT_YET(""); }
void FindEntertainerMiniGameEventUI::UI_HandleToggleTooltipOnClick() { NOT_BUILT_YET(""); }
void FindEntertainerMiniGameEventUI::OnEnabled() { NOT_BUILT_YET(""); }
void FindEntertainerMiniGameEventUI::Refresh() { NOT_BUILT_YET(""); }

}  // namespace Kelvane::Orvo
