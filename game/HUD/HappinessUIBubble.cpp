/*
 * Copies the three guest values kept by the main HUD into the bubble's gauges and labels, once a
 * second.
 */
#include "game/HUD/HappinessUIBubble.h"

#include "engine/core/Clock.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/HUD/HUDElements.h"
#include "game/HUD/MainHUDView.h"
#include "game/L10N/Localization.h"
#include "game/ViewManager/ScreenParts.h"

namespace Kelvane::Orvo {

REFLECT(HappinessUIBubble, funStat, satietyStat, hygieneStat, funStatNumber, satietyStatNumber, hygieneStatNumber)
REFLECT_BASE(HappinessUIBubble, BasicUIBubble)

void HappinessUIBubble::OnUpdate() {
    // The wait starts at 0, so the first update fills the bubble at once. It is set again before
    // the HUD is looked up, so without a HUD the next try comes a second later.
    if ((untilUpdate -= engine::Clock::DeltaTime()) > 0) return;
    untilUpdate = 1;
    const MainHUDView* const hud = MainHUDView::Instance();
    if (!hud) return;
    const auto show = [](engine::Slider* gauge, engine::Label* number, int32_t percentage) {
        // The cast keeps the fraction: 45 gives 0.45, where whole-number division would give 0.
        ShowGauge(gauge, static_cast<float>(percentage) / 100);
        SetText(number, Localization::Instance()->StringFormatIntPercentage(percentage));
    };
    show(funStat, funStatNumber, hud->GetPreviousPeepFun());
    show(satietyStat, satietyStatNumber, hud->GetPreviousPeepFood());
    show(hygieneStat, hygieneStatNumber, hud->GetPreviousPeepHygiene());
}

}  // namespace Kelvane::Orvo
