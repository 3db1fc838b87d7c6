#include "game/Park/EasterEggs/FlyingMotion.h"

#include "engine/core/Clock.h"
#include "engine/core/Random.h"
#include "engine/scene/SceneObject.h"

namespace Kelvane::Orvo {

REFLECT(FlyingMotion, meshParent, playing, random, speed, rotate, duration, delay)

void FlyingMotion::OnStarted() {
    startPosition = Host().LocalPosition();
    startRotation = Host().LocalRotation();
    Restart();
}

void FlyingMotion::Restart() {
    Host().SetLocalPosition(startPosition);
    Host().SetLocalRotation(startRotation);
    Host().Translate({random * (2 * engine::Random::Shared().FloatValue() - 1), 0, 0});
    elapse = 0;
}

// Between two flights it rests unseen. No task waits for that: its object is switched off while the player builds, which would end it.
void FlyingMotion::OnUpdate() {
    if (!playing) return;
    const float step = engine::Clock::DeltaTime();
    elapse += step;
    if (meshParent) meshParent->SetActive(elapse >= 0);
    if (elapse < 0) return;
    Host().Rotate({0, step * rotate, 0});
    Host().Translate({0, 0, step * speed});
    if (elapse <= duration) return;
    Restart();
    elapse = -delay;
}

}  // namespace Kelvane::Orvo
