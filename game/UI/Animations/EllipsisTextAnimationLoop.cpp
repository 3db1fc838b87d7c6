/*
 * Counts down on each update and adds a dot to the label whenever the interval is over, until the
 * maximum is reached and the bare text starts the next round.
 */
#include "game/UI/Animations/EllipsisTextAnimationLoop.h"

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Text.h"

namespace Kelvane::Orvo {

REFLECT(EllipsisTextAnimationLoop, intervalBetweenDotsInSeconds, maxNumberOfDots)

void EllipsisTextAnimationLoop::OnCreated() {
    text = Host().Get<engine::Label>();
    countdownToNextDot = intervalBetweenDotsInSeconds;
    // A text given before creation takes precedence over the label's own.
    if (text && originalStringToDisplay.empty()) originalStringToDisplay = text->GetText();
}

void EllipsisTextAnimationLoop::UpdateTextToDisplay(const std::string& newText) { originalStringToDisplay = newText; }

void EllipsisTextAnimationLoop::RemoveDotsAndResetTimer() {
    ShowWithoutDots();
    countdownToNextDot = intervalBetweenDotsInSeconds;
}

void EllipsisTextAnimationLoop::ShowWithoutDots() {
    if (text) text->SetText(originalStringToDisplay);
    numberOfDotsDisplayed = 0;
}

void EllipsisTextAnimationLoop::OnUpdate() {
    countdownToNextDot -= engine::Clock::DeltaTime();
    if (countdownToNextDot >= 0 || !text) return;
    // With three dots and an interval of one second, dots come after 1, 2 and 3 seconds, and the
    // bare text after 4.
    if (numberOfDotsDisplayed < maxNumberOfDots) {
        // Builds on what the label shows, so a new text has to wait for ShowWithoutDots.
        text->SetText(text->GetText() + DOT_CHARACTER);
        ++numberOfDotsDisplayed;
    } else {
        ShowWithoutDots();
    }
    countdownToNextDot = intervalBetweenDotsInSeconds;
}

}  // namespace Kelvane::Orvo
