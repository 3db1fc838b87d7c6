/*
 * Runs a coroutine that blends a renderer's colour to a tint and back until it is stopped, then
 * restores the colour read at creation.
 */
#include "game/UI/Animations/FlashingAnimation.h"

#include "engine/core/Clock.h"
#include "engine/render/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Time/CoroutineRunner.h"

namespace Kelvane::Orvo {

REFLECT(FlashingAnimation, tintColor, lastNodeTintColor)

void FlashingAnimation::OnCreated() {
    objectRenderer = Host().Get<engine::Renderer>();
    if (objectRenderer) originalColor = objectRenderer->GetColor();
}

void FlashingAnimation::StartHighlightAnimation(bool lastNode) {
    highlightAnimationCoroutine.Stop();
    highlightAnimationCoroutine = CoroutineRunner::RunCoroutine(Pulse(lastNode ? lastNodeTintColor : tintColor));
}

void FlashingAnimation::StopHighlightAnimation() {
    // Without a running pulse the colour is left alone, even one set through SetTintColor.
    if (!highlightAnimationCoroutine.IsRunning()) return;
    highlightAnimationCoroutine.Stop();
    RemoveTint();
}

// Pulse paints through here too, so a renderer that is gone ends the pulse.
void FlashingAnimation::SetTintColor(const engine::Color& colorToTint) {
    if (objectRenderer)
        objectRenderer->SetColor(colorToTint);
    else
        highlightAnimationCoroutine.Stop();
}

engine::Task<> FlashingAnimation::Pulse(engine::Color tint) {
    constexpr float PERIOD = 0.5f;
    engine::Color start = originalColor, end = tint;
    for (float elapsed = 0;;) {
        elapsed += engine::Clock::DeltaTime();
        // Each half takes 0.5 seconds, so the own colour returns once a second. Time beyond the
        // half is dropped, which makes the turn show the exact end colour.
        if (elapsed >= PERIOD) {
            elapsed = 0;
            std::swap(start, end);
        }
        // Opaque while pulsing, whatever alpha the two colours have.
        SetTintColor(engine::Lerp(start, end, elapsed / PERIOD).WithAlpha(1));
        co_await engine::NextFrame();
    }
}

}  // namespace Kelvane::Orvo
