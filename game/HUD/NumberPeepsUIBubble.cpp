/*
 * Writes the guest counts of the current park into the bubble's three labels, and right after that
 * refreshes the main HUD view.
 */
#include "game/HUD/NumberPeepsUIBubble.h"

#include "engine/core/Clock.h"
#include "engine/ui/Text.h"
#include "game/AI/PeepSpawner.h"
#include "game/HUD/MainHUDView.h"
#include "game/Park/Park.h"
#include "game/ViewManager/ScreenParts.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(NumberPeepsUIBubble, kidsAmountValue, teensAmountValue, adultsAmountValue)
REFLECT_BASE(NumberPeepsUIBubble, BasicUIBubble)

void NumberPeepsUIBubble::OnUpdate() {
    // The countdown starts at 0, so the first frame that finds a park writes the numbers at once.
    // Without a park it isn't set back to 1.
    if ((untilUpdate -= engine::Clock::DeltaTime()) > 0 || !Park::Instance()) return;
    untilUpdate = 1;
    const auto [kids, teens, adults] = Park::Instance()->GetPeepSpawner().GetAmountOfPeepsDistribution();
    SetText(kidsAmountValue, std::to_string(kids));
    SetText(teensAmountValue, std::to_string(teens));
    SetText(adultsAmountValue, std::to_string(adults));
    ViewManager::Instance().UpdateView(View::MainHUDView, {});  // its counter, which else follows slowly, shows their sum
}

}  // namespace Kelvane::Orvo
