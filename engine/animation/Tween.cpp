#include "engine/animation/Tween.h"

#include <numbers>

#include "engine/core/Clock.h"
#include "engine/core/Log.h"
#include "engine/core/PerRun.h"
#include "engine/records/Enum.h"
#include "engine/scene/SceneObject.h"

REFLECT_ENUM(engine::Ease, Linear, InFlash, OutSine, InOutSine, OutCubic, InBack, OutBack, InOutBack)

namespace engine {
namespace {

PerRun<std::vector<TweenPointer>> tweens;

// Goes back a little before it goes on.
float Back(float share, float overshoot) { return share * share * ((overshoot + 1) * share - overshoot); }

float Eased(Ease ease, float share, float overshoot) {
    const float left = 1 - share;
    switch (ease) {
        case Ease::Linear:
            return share;
        case Ease::InFlash:
            return share * share;
        case Ease::OutSine:
            return std::sin(share * std::numbers::pi_v<float> / 2);
        case Ease::InOutSine:
            return (1 - std::cos(share * std::numbers::pi_v<float>)) / 2;
        case Ease::OutCubic:
            return 1 - left * left * left;
        case Ease::InBack:
            return Back(share, overshoot);
        case Ease::OutBack:
            return 1 - Back(left, overshoot);
        case Ease::InOutBack:
            // Each half has half the way, so it swings further out to be seen as much.
            return share < 0.5f ? Back(2 * share, overshoot * 1.525f) / 2 : 1 - Back(2 * left, overshoot * 1.525f) / 2;
    }
    return share;
}

}  // namespace

Tween::Tween(Object& t, float s, std::function<void(float)> a)
    : target(&t), start(Clock::TimeAsDouble()), seconds(s), apply(std::move(a)) {}

Tween& Tween::SetEase(Ease e, float backOvershoot) {
    ease = e;
    overshoot = backOvershoot;
    return *this;
}
Tween& Tween::OnComplete(Callback<> callback) {
    completed = std::move(callback);
    return *this;
}

// The same sums as those of a task that waits: whoever waits as long as a tween lasts finds it at its goal.
void Tween::Step() {
    if (IsDone()) return;
    const double now = Clock::TimeAsDouble();
    const bool atGoal = now >= start + seconds;
    if (!Guarded("a tween", [&] { apply(atGoal ? 1 : Eased(ease, static_cast<float>((now - start) / seconds), overshoot)); })) Kill();
    if (!atGoal || ended) return;
    ended = true;
    Guarded("the end of a tween", [&] { completed(); });
}

TweenPointer StartTween(Object& target, float seconds, std::function<void(float)> apply) {
    return tweens->emplace_back(Make<Tween>(target, seconds, std::move(apply)));
}

TweenPointer MoveTo(SceneObject& object, const Vector3& position, float seconds) {
    return StartTween(object, seconds, [&object, position, from = std::optional<Vector3>()](float share) mutable {
        if (!from) from = object.LocalPosition();
        object.SetLocalPosition(share == 1 ? position : *from + (position - *from) * share);
    });
}

TweenPointer TurnTo(SceneObject& object, const Quaternion& rotation, float seconds) {
    return StartTween(object, seconds, [&object, rotation, from = std::optional<Quaternion>()](float share) mutable {
        if (!from) from = object.LocalRotation();
        object.SetLocalRotation(share == 1 ? rotation : glm::slerp(*from, rotation, share));
    });
}

TweenPointer TurnBy(SceneObject& object, const Vector3& degrees, float seconds) {
    return StartTween(object, seconds, [&object, degrees, from = std::optional<Quaternion>()](float share) mutable {
        if (!from) from = object.LocalRotation();
        object.SetLocalRotation(*from * FromEulerAngles(degrees * share));
    });
}

TweenPointer ScaleTo(SceneObject& object, const Vector3& scale, float seconds) {
    return StartTween(object, seconds, [&object, scale, from = std::optional<Vector3>()](float share) mutable {
        if (!from) from = object.LocalScale();
        object.SetLocalScale(share == 1 ? scale : *from + (scale - *from) * share);
    });
}

TweenPointer PunchScale(SceneObject& object, const Vector3& size, float seconds, int swings, float elasticity) {
    return StartTween(object, seconds, [=, &object, from = std::optional<Vector3>()](float share) mutable {
        if (!from) from = object.LocalScale();
        const float swing = std::sin(share * static_cast<float>(std::max(swings, 1)) * std::numbers::pi_v<float>) * (1 - share);
        object.SetLocalScale(share == 1 ? *from : *from + size * (swing < 0 ? swing * elasticity : swing));
    });
}

void ReserveTweens(size_t count) { tweens->reserve(count); }

void StepTweens() {
    // Those started by a callback begin with the next frame; the list may grow meanwhile.
    const size_t count = tweens->size();
    for (size_t i = 0; i < count; ++i) {
        const TweenPointer tween = (*tweens)[i];
        tween->Step();
    }
    std::erase_if(*tweens, [](const TweenPointer& tween) { return tween->IsDone(); });
}

}  // namespace engine
