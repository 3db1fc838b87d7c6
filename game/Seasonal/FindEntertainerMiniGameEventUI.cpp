/*
 * Shows how far the season's search for entertainers has come, and hides its own object when no
 * search is on. OnEnabled sets what stays the same for the season and subscribes Refresh to the
 * manager's onChanged; Refresh repaints what follows the score and state. A claim is only passed
 * on to the manager and changes nothing on the panel by itself.
 */
#include "game/Seasonal/FindEntertainerMiniGameEventUI.h"

#include <algorithm>

#include "engine/scene/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Seasonal/SeasonalLook.h"
#include "game/Seasonal/SeasonalManager.h"
#include "game/Seasonal/SeasonalMiniGameManager.h"
#include "game/Sound/SoundManager.h"
#include "game/UI/Widgets/Countdown.h"
#include "game/UI/Widgets/ProgressBar.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(FindEntertainerMiniGameEventUI, titleText, imgEntertainer, collectedText, progress, claimButton, coolDown, tooltip, descriptionText)
REFLECT_OPERATIONS(FindEntertainerMiniGameEventUI, UI_HandleClaimRewardOnClick, UI_HandleToggleTooltipOnClick)

using State = SeasonalMiniGameManager::State;

// Null both without a manager and while its search is off, so callers have one case to test.
static SeasonalMiniGameManager* Search() {
    SeasonalMiniGameManager* const manager = SeasonalMiniGameManager::Instance();
    return manager && manager->IsOn() ? manager : nullptr;
}

void FindEntertainerMiniGameEventUI::OnEnabled() {
    SeasonalMiniGameManager* const search = Search();
    if (!search) return Host().SetActive(false);
    // The panel can be enabled many times; removing first keeps it to one subscription, and so to
    // one Refresh for each change.
    search->onChanged.Remove({this, &FindEntertainerMiniGameEventUI::Refresh});
    search->onChanged.Add({this, &FindEntertainerMiniGameEventUI::Refresh});
    const SeasonalLook& look = SeasonalLook::Of(SeasonalManager::Instance()->CurrentSeason());
    SetText(titleText, Localization::Instance()->GetFormatted("view__find_entertainer__title", Localized(look.entertainers)));
    SeasonalLook::Show(imgEntertainer, look.entertainer);
    if (progress) progress->SetProgressBarColor(look.color);
    SetShown(tooltip, false);
    Refresh();
}

void FindEntertainerMiniGameEventUI::Refresh() {
    const SeasonalMiniGameManager* const search = Search();
    // Asked again, since the search may have ended since the panel was enabled.
    if (!search) return Host().SetActive(false);
    const State state = search->GetState();
    const int32_t score = search->GetScore(), target = search->GetTarget();
    SetText(collectedText, engine::Format("{0} / {1}", score, target));
    // 4 of 10 fills 0.4. The lower bound of 1 keeps a target of 0 from dividing by zero.
    if (progress) progress->SetProgressBarFill(static_cast<float>(score) / static_cast<float>(std::max(1, target)));
    // Searching shows the bar alone, Found the bar with the claim button, Claimed only the
    // countdown to the next start.
    SetShown(progress, state != State::Claimed);
    SetShown(claimButton, state == State::Found);
    SetShown(coolDown, state == State::Claimed);
    if (coolDown && state == State::Claimed) coolDown->CountTo(search->GetNextStart());
    SetText(descriptionText,
            Localized(state == State::Searching ? "view__find_entertainer__searching" : "view__find_entertainer__all_found"));
}

void FindEntertainerMiniGameEventUI::UI_HandleClaimRewardOnClick() {
    SoundManager::Play(&SoundBank::ButtonClick);
    // The search is looked up at the click, as it may be over by then; the click then only makes
    // its sound.
    if (SeasonalMiniGameManager* const search = Search()) search->ClaimReward(Host().Position());
}

void FindEntertainerMiniGameEventUI::UI_HandleToggleTooltipOnClick() {
    if (!tooltip) return;
    // Read before the switch, because it decides the sound as well.
    const bool opens = !tooltip->IsActive();
    SetShown(tooltip, opens);
    SoundManager::Play(opens ? &SoundBank::MenuOpen : &SoundBank::MenuClose);
}

}  // namespace Kelvane::Orvo
