/*
 * Counts a displayed currency from its old to its new amount and pulses its icon when a flying
 * reward arrives. StartRefreshLerpCurrency starts the Count task on the text, which may first wait
 * for On2DVFXStarted or a time limit. Two flags, one for waiting and one for counting, tell other
 * code when it must leave the number alone. Reset ends both states and is also the first step of
 * each new count.
 */
#include "game/HUD/CurrencyCelebrationController.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Core/Time/AtEnd.h"
#include "game/L10N/Localization.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {
namespace {

constexpr float SHORT_WAIT = 1.2f, LONG_WAIT = 2.2f, COUNT_DURATION = 0.5f, COUNT_STEP = 0.1f;  // seconds
constexpr float PULSE_SCALE = 0.15f, PULSE_DURATION = 0.2f;
constexpr int PULSES = 4;

}  // namespace

CurrencyCelebrationController::CurrencyCelebrationController(engine::Image* icon, engine::Label* valueText)
    : icon(icon), valueText(valueText) {}

void CurrencyCelebrationController::Reset() {
    if (isLerpingCurrency) Write(newAmount);  // its display was hidden before the count had ended
    counting.Stop();
    isLerpingCurrency = shouldWaitForVfxTiming = false;
}

void CurrencyCelebrationController::StartRefreshLerpCurrency(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait,
                                                             engine::Callback<> onLerpCurrencyDone) {
    Reset();
    // Without a visible text there is nothing to count, so the callback comes at once and no task
    // is started.
    if (!valueText || !valueText->Host().IsActiveInScene()) return (void)onLerpCurrencyDone();
    newAmount = newCurrency;
    // Set after Reset, which clears it, and before the task starts, so that the wait holds from
    // its beginning.
    shouldWaitForVfxTiming = wait != CountWait::None;
    counting = valueText->StartTask(Count(lastCurrency, newCurrency, wait, std::move(onLerpCurrencyDone)));
}

engine::Task<> CurrencyCelebrationController::Count(uint64_t lastCurrency, uint64_t newCurrency, CountWait wait,
                                                    engine::Callback<> onLerpCurrencyDone) {
    // It lives as long as the task's frame, so the callback also comes if the count is stopped
    // halfway.
    const AtEnd done(std::move(onLerpCurrencyDone));
    // For PlayingVfx the limit is so far off that only the arrival ends the wait. With None the
    // flag is already false and the limit plays no part.
    const double longest = wait == CountWait::ShortWait ? SHORT_WAIT : wait == CountWait::LongWait ? LONG_WAIT : 1e9;
    const double latest = engine::Clock::TimeAsDouble() + longest;
    co_await engine::Until([this, latest] { return !shouldWaitForVfxTiming || engine::Clock::TimeAsDouble() >= latest; });
    shouldWaitForVfxTiming = false;
    isLerpingCurrency = true;

    // Signed arithmetic in double lets the number count down too, where subtracting the unsigned
    // amounts would wrap around.
    const double start = engine::Clock::TimeAsDouble(), from = static_cast<double>(lastCurrency), to = static_cast<double>(newCurrency);
    // From 100 to 200 it writes about 100, 120, 140, 160 and 180, one every 0.1 seconds. The share
    // comes from the clock, so slow frames skip values and do not lengthen the count.
    for (double share = 0; share < 1; share = (engine::Clock::TimeAsDouble() - start) / COUNT_DURATION) {
        Write(static_cast<uint64_t>(std::max(0., from + (to - from) * share)));
        co_await engine::Seconds(COUNT_STEP);
    }
    // Writes the exact integer, as the steps above are rounded down and never reach the end.
    Write(newCurrency);
    isLerpingCurrency = false;
}

void CurrencyCelebrationController::Write(uint64_t amount) const {
    if (valueText) valueText->SetText(Localization::Instance()->StringFormatGameCurrency(amount));
}

void CurrencyCelebrationController::On2DVFXStarted() {
    // Comes before the check of the icon, so a count goes on even where no icon can pulse.
    shouldWaitForVfxTiming = false;
    if (!icon || !icon->Host().IsActiveInScene()) return;
    if (SoundManager* const sound = SoundManager::Instance(); sound && audioClip) sound->PlaySoundFX(audioClip);
    engine::SceneObject& object = icon->Host();
    // The resting size is read just below; taken in the middle of a pulse, it would leave the icon
    // enlarged for good.
    if (pulsing) pulsing->Complete();  // back at its own size
    pulsing = engine::StartTween(object, PULSE_DURATION / 2, [&object, rest = object.LocalScale()](float share) {
        object.SetLocalScale(rest + engine::Vector3(PULSE_SCALE * share));
    });
    // Each pulse takes two runs, out and back: 8 runs of 0.1 seconds make 0.8 seconds. The even
    // number brings the icon back to its resting size.
    pulsing->SetLoops(engine::Loop::BackAndForth, 2 * PULSES);
}

}  // namespace Kelvane::Orvo
