/*
 * Lets a hidden figure wave at random and be found by a tap. The waving runs as a task of its own,
 * while a tap on the collider plays sound and effect, hides the figure and then tells the
 * listeners.
 */
#include "game/Seasonal/SeasonalEntertainer.h"

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/physics/Collider.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"
#include "game/Core/Maths/CameraUtils.h"
#include "game/Sound/SoundManager.h"

namespace Kelvane::Orvo {

REFLECT(SeasonalEntertainer, entertainerAnimator, foundEffect)

void SeasonalEntertainer::OnStarted() { StartTask(WaveNowAndThen()); }

engine::Task<> SeasonalEntertainer::WaveNowAndThen() {
    constexpr float SECONDS_BETWEEN = 8;
    while (entertainerAnimator) {
        // The wait comes first, so no wave starts within eight seconds of the start.
        co_await engine::Seconds(SECONDS_BETWEEN);
        if (engine::Random::Shared().Range(0, 2) == 0) entertainerAnimator->Trigger("IdleWave");
    }
}

void SeasonalEntertainer::OnTap(engine::Vector2 screenPoint) {
    if (!CameraUtils::ScreenToCollider(screenPoint, Host().Get<engine::Collider>())) return;
    SoundManager::Play(&SoundBank::CoinsCollect);
    if (foundEffect) foundEffect->Instantiate(Host().Position());
    Host().SetActive(false);  // so he is found once
    onFound(*this);
}

}  // namespace Kelvane::Orvo
