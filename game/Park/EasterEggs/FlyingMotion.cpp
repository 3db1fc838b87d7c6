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

void FlyingMotion::OnUpdate() {
    if (!playing) return;
    const float step = engine::Clock::DeltaTime();
    elapse += step;
    Host().Rotate({0, step * rotate, 0});
    Host().Translate({0, 0, step * speed});
    if (elapse > duration) StartTask(ResetAndDelay());
}

engine::Task<> FlyingMotion::ResetAndDelay() {
    playing = false;
    if (meshParent) meshParent->SetActive(false);
    Restart();
    if (delay > 0) co_await engine::Seconds(delay);
    playing = true;
    if (meshParent) meshParent->SetActive(true);
}

}  // namespace Kelvane::Orvo
