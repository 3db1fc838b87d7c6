/*
 * Plays a size curve as a task: a quick growth from `startingScale` to full size, then a wobble
 * that dies away. Play only stores the wanted scale, and OnLateUpdate has Apply write it, as a
 * scale or, with `slide`, as a shift along one axis. UpdatePosition must have taken the rest pose
 * before Replay does anything.
 */
#include "game/UI/Animations/PopAnim.h"

#include <numbers>

#include "engine/core/Clock.h"
#include "engine/scene/SceneObject.h"
#include "engine/ui/RectTransform.h"

namespace Kelvane::Orvo {

REFLECT(PopAnim, replayOnEnable, horizontal, vertical, sign, slide, startingScale, bias)
namespace {

// Makes t run faster than the clock: the growth takes 0.2 / 1.5, about 0.13 seconds, and the
// wobble about 0.67.
constexpr float SPEED = 1.5f;
constexpr float DECAY = 8, GROWING = 0.2f, WOBBLING = 1.01f, AMPLITUDE = 5;
constexpr float W = 4 * std::numbers::pi_v<float>;  // twice a second

}  // namespace

// ---- At rest

void PopAnim::OnEnabled() {
    // As long as the rest pose is not taken, Replay returns early and leaves `first` set, so that
    // OnUpdate can start the play.
    if (replayOnEnable) Replay();
}

// Until the first play, in the next update, it is not seen.
void PopAnim::OnStarted() {
    if (positionUpdated) return;
    UpdatePosition();
    Apply();
}

void PopAnim::UpdatePosition(bool) {
    const engine::Vector3 scale = Host().LocalScale();
    // An element scaled to zero would otherwise pop up to nothing, so 1 counts as its full size.
    maxScale = engine::Same(scale, engine::Vector3(0)) ? engine::Vector3(1) : scale;
    localPosition = Host().LocalPosition();
    size = Rect() ? Rect()->GetRect().Size() : engine::Vector2(0, 0);
    const float length = glm::length(size);
    // With a bias of 200 a diagonal of 1000 gives 1 and one of 100 gives 10; without a size the
    // fixed value avoids a division by zero.
    mag = length > 0 ? bias / (0.2f * length) : AMPLITUDE;
    positionUpdated = true;
}

// ---- Playing

void PopAnim::OnUpdate() {
    // The first play comes even with `replayOnEnable` off.
    if (first) Replay();
}

void PopAnim::OnLateUpdate() {
    if (first) Replay();
    if (hasToUpdate) Apply();
}

void PopAnim::Replay() {
    if (!positionUpdated) return;
    first = false;
    Stop();
    if (IsEnabled() && Host().IsActiveInScene()) StartTask(Play());
}

void PopAnim::Stop() {
    if (isPlaying) {
        Host().SetLocalScale(maxScale);
        if (slide) PutOnSlide({0, 0, 0});
        // A pending scale is dropped too, else the next late update would undo the rest pose.
        isPlaying = hasToUpdate = false;
    }
    StopAllTasks();
}

engine::Task<> PopAnim::Play() {
    isPlaying = true;
    SetScale(startingScale * maxScale);
    co_await engine::NextFrame();
    float t = engine::Clock::DeltaTime() * SPEED;
    for (; t < GROWING; t += engine::Clock::DeltaTime() * SPEED) {
        SetScale(engine::Lerp(startingScale * maxScale, maxScale, t / GROWING));
        co_await engine::NextFrame();
    }
    // Carries the overshoot over: a growth that ends at t = 0.23 starts the wobble at 0.03.
    for (t -= GROWING; t < WOBBLING; t += engine::Clock::DeltaTime() * SPEED) {
        // The sine is 0 at t = 0, so the wobble sets in at full size; with `mag` 5 it stands about
        // 17 percent above that at t = 0.1.
        SetScale(maxScale * (1 + mag * std::sin(W * t) / (W * std::exp(DECAY * t))));
        co_await engine::NextFrame();
    }
    Stop();
}

void PopAnim::SetScale(const engine::Vector3& scale) {
    localScale = scale;
    hasToUpdate = true;
}

void PopAnim::Apply() {
    hasToUpdate = false;
    // At full scale the shift is zero; from a starting scale of 0 and a full one of 1 it begins
    // one whole size away.
    if (slide) return PutOnSlide(maxScale - localScale);
    const bool both = horizontal && vertical;
    Host().SetLocalScale({both || horizontal ? localScale.x : maxScale.x, both || !horizontal ? localScale.y : maxScale.y, localScale.z});
}

// By so much of its size on its way.
void PopAnim::PutOnSlide(const engine::Vector3& shift) {
    engine::Vector3 position = Host().LocalPosition();
    if (horizontal)
        position.x = localPosition.x + size.x * sign * shift.x;
    else if (vertical)
        position.y = localPosition.y + size.y * sign * shift.y;
    Host().SetLocalPosition(position);
}

}  // namespace Kelvane::Orvo
