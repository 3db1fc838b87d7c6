/*
 * Hides its targets and switches them on again one by one from a coroutine, replaying the PopAnim
 * of those that have one; Stop ends this at any moment with all of them shown.
 */
#include "game/UI/Animations/CascadeAnim.h"

#include "engine/core/PerRun.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Time/CoroutineRunner.h"
#include "game/UI/Animations/PopAnim.h"

namespace Kelvane::Orvo {

REFLECT(CascadeAnim, targets, playOnEnable)
static engine::PerRun<engine::Ref<CascadeAnim>> currentAnim;

CascadeAnim* CascadeAnim::CurrentAnim() { return currentAnim->Get(); }

void CascadeAnim::OnEnabled() {
    if (playOnEnable) PlayEntryAnimation();
}

void CascadeAnim::PlayEntryAnimation() {
    // Ends a run in progress, so that two coroutines don't switch the same targets.
    playing.Stop();
    *currentAnim = this;
    playing = CoroutineRunner::RunCoroutine(Play());
}

engine::Task<> CascadeAnim::Play() {
    SetTargetsActive(false);
    for (size_t i = 0; i < targets.size(); ++i) {
        co_await engine::Seconds(DELAY);
        // A target that is gone still costs its delay.
        if (!targets[i]) continue;
        targets[i]->SetActive(true);
        if (auto* const pop = targets[i]->Get<PopAnim>()) pop->Replay();
    }
    // Gives the last target its time too: three targets take about 0.4 seconds.
    if (!targets.empty()) co_await engine::Seconds(DELAY);
    Stop();
}

void CascadeAnim::Stop() {
    playing.Stop();
    SetTargetsActive(true);
    // Another cascade may have started meanwhile, and its entry must stay.
    if (CurrentAnim() == this) *currentAnim = nullptr;
}

void CascadeAnim::SetTargetsActive(bool on) {
    for (const auto& target : targets)
        if (target) target->SetActive(on);
}

}  // namespace Kelvane::Orvo
