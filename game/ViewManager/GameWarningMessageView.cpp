/*
 * Shows a short message, holds it for a moment, fades it out and closes. The static methods open
 * the view with a GameWarningMessageObject; UpdateView sets text and colour from it, and OnStarted
 * begins the countdown. PlaySound judges the kind of message by the label's colour, so UpdateView
 * has to come before it.
 */
#include "game/ViewManager/GameWarningMessageView.h"

#include "engine/core/Clock.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/L10N/Localization.h"
#include "game/Sound/SoundManager.h"
#include "game/ViewManager/ViewManager.h"

namespace Kelvane::Orvo {

REFLECT(GameWarningMessageView, backImage, warningText, warningColor, errorColor, defaultColor, closeButton)
REFLECT_BASE(GameWarningMessageView, BaseView)
namespace {
constexpr float SECONDS_SHOWN = 2;
}

void GameWarningMessageView::ShowGameWarningMessage(const std::string& message, MessageType messageType, float fadeOutTimeInSeconds) {
    if (auto* const shown = ViewManager::Instance().GetActiveView<GameWarningMessageView>(View::GameWarningMessageView)) {
        // The same text again is ignored, and the running countdown is not restarted.
        if (shown->warningText && shown->warningText->GetText() == message) return;
        shown->Close();  // the newer one is about what the player has just done
    }
    ViewManager::Instance().AddView(View::GameWarningMessageView, GameWarningMessageObject{message, messageType, fadeOutTimeInSeconds});
}
void GameWarningMessageView::ShowGameWarningLocalizedMessage(const std::string& locId, MessageType messageType) {
    ShowGameWarningMessage(Localized(locId), messageType);
}

void GameWarningMessageView::UpdateView(const engine::Data& data) {
    // A bare string replaces the text alone; colour and fade time stay as they are.
    if (const auto* text = data.As<std::string>(); text && warningText) warningText->SetText(*text);
    const auto* const shown = data.As<GameWarningMessageObject>();
    if (!shown) return;
    fadeOutTimeInSeconds = shown->fadeOutTimeInSeconds;
    if (!warningText) return;
    warningText->SetText(shown->message);
    const bool warns = shown->messageType == MessageType::Warning, isError = shown->messageType == MessageType::Error;
    // Error and Warning have their own colours; the rest gets the default.
    warningText->SetColor(isError ? errorColor : warns ? warningColor : defaultColor);
}

void GameWarningMessageView::OnStarted() {
    StartTask(CloseAfterAWhile());
    InitButton(closeButton, {this, &BaseView::Close});
}

void GameWarningMessageView::PlaySound() const {
    // Without a label the message doesn't count as normal, and Negation is played.
    const bool isNormal = warningText && engine::Same(warningText->GetColor(), defaultColor);
    SoundManager::Play(isNormal ? &SoundBank::Lift : &SoundBank::Negation);
}

// With the default fade of 1 second the view closes about 3 seconds after it started: 2 at full
// strength, 1 fading.
engine::Task<> GameWarningMessageView::CloseAfterAWhile() {
    PlaySound();
    co_await engine::Seconds(SECONDS_SHOWN);
    if (warningText) {
        // The starting alphas are kept, because each step scales from them and not from the alpha
        // already lowered.
        const engine::Color text = warningText->GetColor(), ground = backImage ? backImage->GetColor() : engine::Color::CLEAR;
        // A fade time of 0 skips the loop, and with it the division by that time.
        for (float elapsed = 0; elapsed < fadeOutTimeInSeconds;) {
            elapsed += engine::Clock::DeltaTime();
            // With a fade of 1 second, 0.25 elapsed leaves 0.75 of the alpha. The clamp makes the
            // last step end at exactly 0 when a frame overshoots.
            const float left = 1 - std::clamp(elapsed / fadeOutTimeInSeconds, 0.f, 1.f);
            warningText->SetAlpha(text.a * left);
            if (backImage) backImage->SetAlpha(ground.a * left);
            co_await engine::NextFrame();
        }
    }
    Close();
}

// Also when the whole canvas is hidden. A newer message that came since is not its concern.
void GameWarningMessageView::OnDisabled() {
    const ViewManager& views = ViewManager::Instance();
    // Both tests matter: the id may no longer be active, or may already belong to the instance
    // that replaced this one.
    if (views.IsActiveView(viewID()) && views.GetActiveView<GameWarningMessageView>(viewID()) == this) Close();
}

}  // namespace Kelvane::Orvo
