/*
 * Pulses a label between its original colour and a tint from a coroutine, with a restart beginning
 * at the original colour and a stop restoring it.
 */
#include "game/UI/Animations/FlashingAnimationUIText.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"
#include "game/Core/Time/CoroutineRunner.h"

namespace Kelvane::Orvo {

REFLECT(FlashingAnimationUIText, tintColor, originalColor)
static constexpr float HALF_PULSE = 0.5f;

void FlashingAnimationUIText::OnCreated() {
    text = Host().Get<engine::Label>();
    // CLEAR stands for a colour that was not configured; any other value wins over the label's
    // own.
    if (text && originalColor == engine::Color::CLEAR) originalColor = text->GetColor();
}

void FlashingAnimationUIText::StartHighlightAnimation() {
    highlightAnimation.Stop();
    highlightAnimation = CoroutineRunner::RunCoroutine(Pulse());
}

void FlashingAnimationUIText::StopHighlightAnimation() {
    // Keeps a stop without a pulse from overwriting the label's present colour.
    if (!highlightAnimation.IsRunning()) return;
    highlightAnimation.Stop();
    RemoveTint();
}

engine::Task<> FlashingAnimationUIText::Pulse() {
    engine::Color from = originalColor, to = tintColor;
    // The wait stands in the loop's header, so the first colour is set before the first wait.
    for (float elapsed = 0;; co_await engine::NextFrame()) {
        elapsed += engine::Clock::DeltaTime();
        if (elapsed >= HALF_PULSE) {
            std::swap(from, to);
            elapsed = 0;
        }
        SetTintColor(engine::Lerp(from, to, elapsed / HALF_PULSE).WithAlpha(1));
    }
}

void FlashingAnimationUIText::SetTintColor(const engine::Color& colorToTint) {
    // Without a label the pulse runs on with no effect until it is stopped.
    if (text) text->SetColor(colorToTint);
}

}  // namespace Kelvane::Orvo
