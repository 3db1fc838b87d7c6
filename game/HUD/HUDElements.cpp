/*
 * Fills a gauge and colours it by how full it is, for example 0.33 rose, 0.5 sun and 0.67 grass; a
 * missing gauge is passed over, and a colour unknown to the theme gives white.
 */
#include "game/HUD/HUDElements.h"

#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Theme.h"

namespace Kelvane::Orvo {

void ShowGauge(engine::Slider* gauge, float share) {
    if (!gauge) return;
    gauge->SetNormalizedValue(share);
    auto* const fill = gauge->FillRect() ? gauge->FillRect()->Host().Get<engine::Image>() : nullptr;
    const char* const color = share < 0.34f ? "rose" : share < 0.67f ? "sun" : "grass";
    if (fill) fill->SetColor(engine::Theme::Current().FindColor(color).value_or(engine::Color::WHITE));
}

}  // namespace Kelvane::Orvo
