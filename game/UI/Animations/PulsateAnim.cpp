/*
 * Lets a gameplay timer call Step, which punches the scale whenever `delayBetweenPulses` has
 * passed since the last pulse. StopAnim ends the round and runs the end callback, whether the
 * condition, a caller or disabling led there.
 */
#include "game/UI/Animations/PulsateAnim.h"

#include "engine/animation/Tween.h"
#include "engine/core/Clock.h"
#include "game/Core/Time/Timer.h"

namespace Kelvane::Orvo {

REFLECT(PulsateAnim, autoPlay, punch, duration, vibrato, elasticity, delayBetweenPulses)

void PulsateAnim::OnEnabled() {
    if (autoPlay) PlayAnim();
}

void PulsateAnim::PlayAnimUntil(EndCondition endCondition, engine::Callback<> onEnd) {
    if (isPlayingAnim) return;
    isPlayingAnim = true;
    endAnimCondition = std::move(endCondition);
    onAnimEnd = std::move(onEnd);
    if (!animTimer) animTimer = Timer::CreateUpdater(this, &PulsateAnim::Step);
    animTimer->StartGameplayTimer();
}

void PulsateAnim::Step() {
    const float now = engine::Clock::Time();
    if (now - lastAnimLoopTime < delayBetweenPulses) return;
    bool ends = false;
    // Asked only when a pulse is due, so the end may come up to one delay after the condition
    // holds.
    endAnimCondition(ends);
    if (ends) return StopAnim();
    engine::PunchScale(Host(), engine::Vector3(punch), duration, vibrato, elasticity);
    lastAnimLoopTime = now;
}

void PulsateAnim::StopAnim() {
    if (!isPlayingAnim) return;
    animTimer->Interrupt();
    isPlayingAnim = false;
    // Lets the next round pulse at once, provided the clock itself is past one delay.
    lastAnimLoopTime = 0;
    // Emptied before the call, so a callback that starts a new round does not lose the one it
    // sets.
    std::exchange(onAnimEnd, {})();
}

}  // namespace Kelvane::Orvo
