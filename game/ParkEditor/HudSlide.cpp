/*
 * Slides a group of buttons down by a fixed way and back up, and ignores a request for the state
 * it already has.
 */
#include "game/ParkEditor/HudSlide.h"

#include "engine/ui/RectTransform.h"

namespace Kelvane::Orvo {

static constexpr float WAY = 260;  // the buttons are lower than that

void HudSlide::SetHidden(engine::RectTransform* buttons, bool hidden, float seconds) {
    if (!buttons || isHidden == hidden) return;
    isHidden = hidden;
    // Taken only once, because a later reading could catch the buttons halfway through a slide.
    // From 40 they hide at 40 - 260 = -220.
    if (!shownAt) shownAt = buttons->AnchoredPosition().y;
    if (tween) tween->Kill();
    // A slide that was cut short turns round from where the buttons are now, without a jump.
    const float from = buttons->AnchoredPosition().y, to = hidden ? *shownAt - WAY : *shownAt;
    tween = engine::StartTween(*buttons, seconds, [buttons, from, to](float share) {
        buttons->SetAnchoredPosition({buttons->AnchoredPosition().x, from + (to - from) * share});
    });
    tween->SetEase(hidden ? engine::Ease::InCubic : engine::Ease::OutCubic);
}

}  // namespace Kelvane::Orvo
